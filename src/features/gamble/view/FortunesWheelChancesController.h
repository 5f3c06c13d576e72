/*
 * Declares the screen that lists the chances of the wheel's prizes: a row, the scrolling view that
 * holds the rows, the controller that creates them, and the pop-up window around it all. The
 * controller keeps no list of its own; it builds the rows anew from the databases for each signal.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/gamble/GambleSignals.h"
#include "features/gamble/inside/SpinRewardsInfoDatabase.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace gamble {

// One row per available prize. The strings are the names under which the parts are looked up in
// the layout.
class FortunesWheelChancesItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image LootboxIcon{this, "lootboxIcon"};
  ui::Text ChanceText{this, "chanceText"};
  ui::Text NameText{this, "nameText"};
};

class FortunesWheelChancesView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<FortunesWheelChancesItemView> Collection{this, "collection"};
};

// How likely each prize is.
class FortunesWheelChancesController : public ui::UiController<FortunesWheelChancesView>,
                                       public engine::IInitializable {
 public:
  FortunesWheelChancesController(FortunesWheelChancesView& view, engine::SignalBus& bus,
                                 const SpinRewardsDatabase& rewards, const SpinRewardsInfoDatabase& looks,
                                 const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _rewards(rewards), _looks(looks), _texts(texts) {}

  void Initialize() override;

 private:
  // Replaces all rows, so it can be called again for another type of spin.
  void SpawnChanceItems(const SignalSpinTypeInfo& signal);

  engine::SignalBus& _bus;
  const SpinRewardsDatabase& _rewards;
  const SpinRewardsInfoDatabase& _looks;
  const ui::ILocalizationProvider& _texts;
  // Holds the click and signal handlers, which call back into this object.
  engine::Subscriptions _subscriptions;
};

struct FortunesWheelChancesWindow
    : ui::PopUpOf<ui::WindowNames::FORTUNESWHEEL_CHANCES, FortunesWheelChancesController> {};

}  // namespace gamble
