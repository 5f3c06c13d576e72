#pragma once

#include "engine/Subscription.h"

namespace ads {

// An ad network's kit on the phone, as far as the game uses it.
class IVideoNetwork {
 public:
  virtual ~IVideoNetwork() = default;
  virtual void Start(const std::string& appKey) = 0;
  virtual bool HasVideo() const = 0;
  virtual void LoadVideo() = 0;
  virtual void ShowVideo() = 0;
  virtual bool IsPlaying() const = 0;

  engine::CallList<> Started;
  engine::CallList<> Rewarded;  // a video was watched to its end
  engine::CallList<bool> IsVideoReady;
};

}  // namespace ads
