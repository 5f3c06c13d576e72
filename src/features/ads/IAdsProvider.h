#pragma once

#include <functional>

namespace ads {

class IAdsProvider {
 public:
  virtual ~IAdsProvider() = default;
  // Calls `onReward` once the video has been watched, or `onError` at once when there is none.
  virtual void ShowRewardedAd(std::function<void()> onReward, std::function<void()> onError) = 0;
};

}  // namespace ads
