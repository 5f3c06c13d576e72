/*
 * Declares the view and the controller for changing a nickname. The window is entered through
 * Open; the rest happens in answer to signals from the server and events of the view. What has to
 * last between these calls lies in three fields: the current name, the price and the id of the
 * request that is waited for.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/account/AccountSignals.h"
#include "features/account/IChangeNicknameController.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/NuvelUtils.h"
#include "features/profile/ICareerController.h"
#include "features/profile/PlayerProfileContext.h"
#include "net/IAnalyticsWrapper.h"
#include "net/Journal.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace account {

// The strings are the ids that tie the members to elements, so a renamed element needs its string
// changed here too.
class ChangeNicknameView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Placeholder{this, "placeholder"};
  ui::InputField Input{this, "input"};
  ui::Button ContinueButton{this, "continueButton"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Text PriceText{this, "priceText"};
  ui::Object Ribbon{this, "ribbon"};  // with the price, when there is one
};

class ChangeNicknameController : public ui::UiController<ChangeNicknameView>,
                                 public engine::IInitializable,
                                 public IChangeNicknameController {
 public:
  ChangeNicknameController(ChangeNicknameView& view, engine::SignalBus& bus, net::IWebSockets& webSockets,
                           net::Journal& journal, net::IAnalyticsWrapper& analytics,
                           economy::ICurrencyService& currencies, economy::IHardShopService& hardShop,
                           const economy::NuvelUtils& prices, const settings::GameSettingsDatabase& settings,
                           profile::PlayerProfileContext& profile, profile::ICareerController& career)
      : UiController(view),
        _bus(bus),
        _webSockets(webSockets),
        _journal(journal),
        _analytics(analytics),
        _currencies(currencies),
        _hardShop(hardShop),
        _prices(prices),
        _settings(settings),
        _profile(profile),
        _career(career) {}

  void Initialize() override;
  // Sends a player who isn't authorized to the offer window instead, and asks for no price then.
  void Open() override;

 private:
  // Until this has stored a price the button stays off, whatever is typed.
  void OnPrice(const SignalOnNickNameChangePrice& signal);
  void OnInput(const std::string& text);
  // Checks, notes and sends, in this order, and gives up at the first step that fails. Must not be
  // called while _price is empty.
  void Change();
  // The key of what is wrong with the name, or nullptr.
  const char* FaultOf(const std::string& nick) const;
  // Leaves the balance and the name alone unless the server agreed and the journal knows the
  // request.
  void OnChanged(const SignalOnChangeNickname& signal);
  void Tell(const std::string& key);

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  net::Journal& _journal;
  net::IAnalyticsWrapper& _analytics;
  economy::ICurrencyService& _currencies;
  economy::IHardShopService& _hardShop;
  const economy::NuvelUtils& _prices;
  const settings::GameSettingsDatabase& _settings;
  profile::PlayerProfileContext& _profile;
  profile::ICareerController& _career;
  // Read from the profile when the window opens and again when the price comes, to spot a name
  // that wasn't changed. OnChanged doesn't update it, as the next Open reads it anew.
  std::string _currentNick;
  std::optional<core::Decimal> _price;  // not before the server has told it
  std::string _request;                 // the one that the player waits for
  engine::Subscriptions _subscriptions;
};

struct ChangeNicknameWindow : ui::PopUpOf<ui::WindowNames::NICKNAME_CHANGE, ChangeNicknameController> {};

}  // namespace account
