#pragma once

namespace community {

// Asks players who have just got something good to rate the game, now and then.
class IReviewService {
 public:
  virtual ~IReviewService() = default;
  // Leads to the store.
  virtual void StartReview() = 0;
  // Asks, unless the player was asked not long ago.
  virtual void StartReviewSuggestion() = 0;
};

}  // namespace community
