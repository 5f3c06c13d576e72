/*
 * Draws one kind of lootbox in the shop and keeps its cooldown text up to date. Once linked to a
 * lootbox entity, the view registers itself as a listener, and each time left that is reported
 * goes through SetTimer to the buy button's text. The name, pictures, lock and notification are
 * public members for the owner to fill.
 */
#pragma once

#include "core/DateTimeHelper.h"
#include "ecs/LinkableView.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/lootboxes/view/LootboxView.h"
#include "features/tutorial/ElementViews.h"
#include "ui/NotificationDotView.h"

namespace lootboxes {

inline std::string CooldownText(std::int64_t seconds) {
  return core::DateTimeHelper::ToString(std::chrono::seconds(seconds),
                                        core::DateTimeHelper::TimeColon_HH_MM_SS);
}

// A kind in the shop. It follows the countdown by itself, the category draws the rest.
class LootboxShopItemView : public ui::UiView,
                            public ecs::LinkableView<LootboxEntity>,
                            private ILootboxTimerTimeLeftAddedListener {
 public:
  using UiView::UiView;
  ui::Text LootboxName{this, "lootboxName"};
  ui::Text LootboxDescription{this, "lootboxDescription"};
  // The type is written with its namespace because the member bears the same name.
  ui::Nested<lootboxes::LootboxView> LootboxView{this, "lootboxView"};
  ui::Object Lock{this, "lock"};
  ui::NotificationDotView AmountNotification{this, "amountNotification"};
  ui::Button ShowInfoButton{this, "showInfoButton"};
  ui::Text BuyButtonText{this, "buyButtonText"};
  ui::Image NuvelImage{this, "nuvelImage"};
  tutorial::SelectElementView SelectElement{&ShowInfoButton};

  void SetTimer(std::int64_t seconds) {
    // With no time left nothing is touched, so the button keeps its last text until someone else
    // redraws it.
    if (seconds <= 0) return;
    NuvelImage.SetActive(false);
    BuyButtonText.Set(CooldownText(seconds));
  }

  template <class TPress>
  void OnPress(TPress press) {
    // The subscription is kept in the view, and another call overwrites the one before.
    _press = ShowInfoButton.OnClick(std::move(press));
  }

 private:
  void Listen(LootboxEntity& lootbox) override { lootbox.AddLootboxTimerTimeLeftAddedListener(*this); }
  void Clear() override {}
  void OnTimerTimeLeftAdded(LootboxEntity&, std::int64_t seconds) override { SetTimer(seconds); }

  engine::Subscription _press;
};

}  // namespace lootboxes
