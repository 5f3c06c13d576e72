/*
 * Declares the wallet tab: a view that binds its elements by name, the controller that fills them,
 * and the window type that joins the controller to its window name and screen parts. The
 * controller keeps no balances of its own and reads them from the currency service at each update.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "features/economy/ICurrencyService.h"
#include "features/tutorial/ElementViews.h"
#include "settings/UrlSettings.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace wallet {

class WithdrawalView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::ScrollArea Scroll{this, "scroll"};
  ui::Text TotalHardCurrency{this, "totalHardCurrency"};
  ui::Text GameHardCurrency{this, "gameHardCurrency"};
  ui::Text BonusHardCurrency{this, "bonusHardCurrency"};
  ui::Button BonusInfo{this, "bonusInfo"};
  ui::Object BonusInfoWindow{this, "bonusInfoWindow"};
  ui::Button Deposit{this, "deposit"};
  // Declared after Deposit, whose address it takes, so the button is constructed first.
  tutorial::SelectElementView DepositSelectElement{&Deposit};
  ui::Button TirnovaWalletURL{this, "tirnovaWalletUrl"};
  ui::Button QuelURL{this, "quelUrl"};
  ui::Button VoKexURL{this, "voKexUrl"};
};

// The wallet tab.
class WithdrawalController : public ui::UiController<WithdrawalView>, public engine::IInitializable {
 public:
  WithdrawalController(WithdrawalView& view, engine::SignalBus& bus, economy::ICurrencyService& currencies,
                       const settings::UrlSettings& urls, engine::IDevice& device)
      : UiController(view), _bus(bus), _currencies(currencies), _urls(urls), _device(device) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Reads the balances anew at each call, so it needs no arguments and can be repeated freely.
  void UpdateBalance();

  engine::SignalBus& _bus;
  economy::ICurrencyService& _currencies;
  const settings::UrlSettings& _urls;
  engine::IDevice& _device;
  // The callbacks capture the controller, so their subscriptions are kept in it and go when it
  // goes.
  engine::Subscriptions _subscriptions;
};

struct WithdrawalWindow
    : ui::WindowOf<ui::WindowNames::WITHDRAWAL, WithdrawalController, ui::EScreenPart::TutorialFinger,
                   ui::EScreenPart::Currencies, ui::EScreenPart::TabBar> {};

}  // namespace wallet
