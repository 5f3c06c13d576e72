#pragma once

namespace cards {

class ICardService {
 public:
  virtual ~ICardService() = default;
  // Cards can be had from a certain location on.
  virtual void UpdateCardsStates(int locationLevel) = 0;
};

}  // namespace cards
