#pragma once

#include "engine/Color.h"
#include "engine/Subscription.h"
#include "engine/ui/Node.h"

namespace bingo {

// The card of a bingo item, large and in motion. There is only one: whoever shows it puts it where it is to
// be seen,
//
//   _viewer.CardTransform().SetParent(&View.CardPlace);
class IBingoNftCardViewerView {
 public:
  // The clips
  static constexpr const char* Detail = "BingoNftCardDetailAnimation";
  static constexpr const char* LootboxOpening = "BingoNftLootboxOpeningAnimation";  // the back turns away
  static constexpr const char* LootboxOpened = "BingoNftLootboxOpenedAnimation";    // and the front comes

  virtual ~IBingoNftCardViewerView() = default;
  virtual ui::Node& CardTransform() = 0;
  virtual void SetCardData(const std::string& icon, engine::Color color) = 0;
  virtual void SetBackCardData(engine::Color color) = 0;
  // Either the back is to be seen or the front.
  virtual void SetBackActive(bool isActive) = 0;
  virtual void PlayAnimation(const std::string& clip) = 0;
  // 1 is normal. It stays until it is set again.
  virtual void SetAnimationSpeed(double speed) = 0;
  virtual engine::Subscription OnAnimationEnd(const std::string& clip, std::function<void()> callback) = 0;
};

}  // namespace bingo
