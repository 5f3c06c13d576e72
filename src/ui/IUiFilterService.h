#pragma once

#include <vector>

namespace ui {

// Decides what takes touches.
class IUiFilterService {
 public:
  virtual ~IUiFilterService() = default;
  // From now on only the nodes with these numbers, with all that belongs to them, and those of earlier calls.
  // Nothing at all with {-1}.
  virtual void SetFilter(const std::vector<int>& ids) = 0;
  virtual void DropFilter() = 0;
  // While this is on, nothing takes touches, whatever the filter says. What is dragged falls out of the hand.
  virtual void BlockAll(bool isBlocked) = 0;
};

}  // namespace ui
