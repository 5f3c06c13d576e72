/*
 * Declares the deposit popup: its view, the two balance panels inside it and the controller that
 * runs them. Each panel is linked to one currency entity and rewrites its amount when that entity
 * reports a new one, while the controller decides which entity belongs to which panel. The window
 * type at the end ties the controller to its name and screen part.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/community/IReviewService.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/tutorial/ElementViews.h"
#include "features/wallet/DepositContext.h"
#include "features/wallet/inside/DepositSettingsDatabase.h"
#include "net/IWebSockets.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace wallet {

// One side of a conversion. It follows its balance.
class DepositCurrencyView : public ui::UiView,
                            public ecs::LinkableView<economy::CurrencyEntity>,
                            public economy::IFractionalCurrencyAmountAddedListener {
 public:
  using UiView::UiView;
  ui::Text amountText{this, "amountText"};
  ui::Text balanceNameText{this, "balanceNameText"};  // a text's key

  void OnFractionalCurrencyAmountAdded(economy::CurrencyEntity&, const core::Decimal& value) override {
    amountText.Set(value.ToString());
  }

 private:
  // Writes the present amount at once, or after a swap the panel would keep the other side's
  // number until its new balance next reports one.
  void Listen(economy::CurrencyEntity& balance) override {
    balance.AddFractionalCurrencyAmountAddedListener(*this);
    amountText.Set(balance.FractionalCurrencyAmount().Value.ToString());
  }
  // The old amount stays in the text; the next Listen overwrites it.
  void Clear() override {}
};

class DepositView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button backButton{this, "backButton"};
  ui::Button swapButton{this, "swapButton"};
  ui::Button okButton{this, "okButton"};
  ui::Button maxButton{this, "maxButton"};
  ui::Nested<DepositCurrencyView> from{this, "from"};
  ui::Nested<DepositCurrencyView> to{this, "to"};
  ui::InputField currencyField{this, "currencyField"};
  // The three select elements are declared after the buttons whose addresses they take, so the
  // buttons are constructed first.
  tutorial::SelectElementView swapSelectElement{&swapButton};
  tutorial::SelectElementView maxSelectElement{&maxButton};
  tutorial::SelectElementView okSelectElement{&okButton};
};

// Moves hard currency between the game and the wallet.
class DepositController : public ui::UiController<DepositView>, public engine::IInitializable {
 public:
  // The services, limits and settings are kept by reference, so they have to outlive the
  // controller.
  DepositController(DepositView& view, engine::SignalBus& bus, net::IWebSockets& webSockets,
                    DepositContext& limits, const DepositSettingsDatabase& settings,
                    economy::ICurrencyService& currencies, community::IReviewService& review)
      : UiController(view),
        _bus(bus),
        _webSockets(webSockets),
        _limits(limits),
        _settings(settings),
        _currencies(currencies),
        _review(review) {}

  void Initialize() override;

 private:
  using ESide = settings::EDepositCurrencyType;

  void ShowSides();
  void OnInput(const std::string& text);
  void Put(const std::string& text);
  void OnSwitchTransfer();
  void OnMaxClick();
  void OnOkClick();
  void OnBalanceConvert(const economy::SignalBalanceConvert& signal);
  core::Decimal SourceBalance() const;

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  DepositContext& _limits;
  const DepositSettingsDatabase& _settings;
  economy::ICurrencyService& _currencies;
  community::IReviewService& _review;
  // The opposite of _to: they start as WALLET and GAME and change only by being swapped. The
  // balance on this side is the most that can be converted.
  ESide _from = ESide::WALLET;
  ESide _to = ESide::GAME;
  std::string _text;     // what the field holds, before the player changes it
  // Empty when none is pending, which is what lets OnOkClick send.
  std::string _request;  // the conversion that waits for its reply
  // Declared last, so it is destroyed before the texts that its callbacks use.
  engine::Subscriptions _subscriptions;
};

struct DepositWindow
    : ui::PopUpOf<ui::WindowNames::DEPOSIT, DepositController, ui::EScreenPart::TutorialFinger> {};

}  // namespace wallet
