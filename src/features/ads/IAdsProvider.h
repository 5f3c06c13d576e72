#pragma once

#include <functional>

namespace ads {

class IAdsProvider {
 public:
  virtual ~IAdsProvider() = default;
  // Calls `onReward` once the video has been watched, or `onError` at once when there is none.
  // Nothing is called when the player closes it early.
  virtual void ShowRewardedAd(std::function<void()> onReward, std::function<void()> onError) = 0;
  virtual bool IsPlaying() const = 0;
};

}  // namespace ads
