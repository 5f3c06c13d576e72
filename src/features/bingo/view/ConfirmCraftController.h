/*
 * Declares the window that shows the reward of a craft and waits for an answer. The controller
 * holds one alert's callback at a time and a short pause; Show sets both, and OnOk uses up the
 * callback.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/bingo/BingoSignals.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/NuvelUtils.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bingo {

class ConfirmCraftView : public ui::UiView {
 public:
  // The sheet takes hits itself, so that a tap on it doesn't count as one beside it.
  explicit ConfirmCraftView(ui::Node* parent) : UiView(parent) { _sheet.SetHitTarget(true); }

  ui::Button Beside{this, "beside"};
  ui::Text RewardAmountText{this, "rewardAmountText"};
  ui::Text DescriptionText{this, "descriptionText"};
  ui::Button OkButton{this, "okButton"};

 private:
  ui::Object _sheet{this, "sheet"};
};

// What a craft brings, before it costs the items. A tap beside it declines.
class ConfirmCraftController : public ui::UiController<ConfirmCraftView>, public engine::IInitializable {
 public:
  ConfirmCraftController(ConfirmCraftView& view, engine::SignalBus& bus,
                         const ui::ILocalizationProvider& texts,
                         economy::IHardCurrencyUseService& hardCurrency, const economy::NuvelUtils& prices,
                         engine::Timers& timers)
      : UiController(view),
        _bus(bus),
        _texts(texts),
        _hardCurrency(hardCurrency),
        _prices(prices),
        _timers(timers) {}

  void Initialize() override;

 private:
  void Show(const SignalConfirmCraftAlert& alert);
  // Closes the window before the callback runs, so that the closing can't hit a window the
  // callback opens.
  void OnOk();

  engine::SignalBus& _bus;
  const ui::ILocalizationProvider& _texts;
  economy::IHardCurrencyUseService& _hardCurrency;
  const economy::NuvelUtils& _prices;
  engine::Timers& _timers;
  // Empty until the first alert and after OK. Declining leaves it set, but only OnOk calls it, and
  // the next Show replaces it.
  std::function<void()> _callback;
  // While it is active a tap beside is ignored; OK works at once.
  engine::Subscription _pause;
  engine::Subscriptions _subscriptions;
};

struct ConfirmCraftWindow : ui::PopUpOf<ui::WindowNames::CONFIRM_CRAFT, ConfirmCraftController> {};

}  // namespace bingo
