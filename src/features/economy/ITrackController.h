#pragma once

namespace economy {

// The signs along the track that show how many of its places are taken.
class ITrackController {
 public:
  virtual ~ITrackController() = default;
  // There are more places now.
  virtual void SetPlaces() = 0;
  // Others are taken.
  virtual void SetBusyPlace() = 0;
};

}  // namespace economy
