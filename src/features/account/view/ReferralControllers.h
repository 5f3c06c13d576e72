/*
 * Declares the popup that lists referred friends with the transactions they brought, and the popup
 * that suggests inviting them. Showing the list asks the server for fresh data over the web
 * socket, and the answer comes back later as a signal on the bus, not as a return value. The
 * suggestion asks the server for nothing: it reads the player, the unlocked content and a stored
 * preference. Each popup type at the end of its group joins a window name to its controller.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/Hooks.h"
#include "engine/ui/LongList.h"
#include "features/account/AccountSignals.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/profile/PlayerProfileContext.h"
#include "net/IWebSockets.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

// Friends whom the player has brought.
namespace account {

// One row of the transactions tab, filled from one ReferralTransaction when the list asks for that
// index.
class TransactionListItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Date{this, "date"};
  ui::Text Nickname{this, "nickname"};
  ui::Text Sum{this, "sum"};
};

// One row of the friends tab. Its number is the place in the reply, counted from 1, and not an
// identifier.
class ReferralsListItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Number{this, "number"};
  ui::Text Nickname{this, "nickname"};
};

class TransactionListView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Object Headers{this, "headers"};  // of use only when friends have earned something
  ui::Toggle ReferralsListToggle{this, "referralsListToggle"};
  ui::Toggle TransactionsListToggle{this, "transactionsListToggle"};
  ui::LongList<ReferralsListItemView> ReferralsListTab{this, "referralsListTab"};
  ui::LongList<TransactionListItemView> TransactionsListTab{this, "transactionsListTab"};
  // Follows the list of friends alone: it is shown when that is empty, whichever tab is open.
  ui::Object Nobody{this, "nobody"};
};

// Who they are, and what they have earned for the player.
class TransactionListController : public ui::UiController<TransactionListView>,
                                  public engine::IInitializable {
 public:
  TransactionListController(TransactionListView& view, engine::SignalBus& bus, net::IWebSockets& webSockets)
      : UiController(view), _bus(bus), _webSockets(webSockets) {}

  void Initialize() override;

 protected:
  // Until the answer comes, the list is the last one.
  void OnShow() override { _webSockets.GetReferrals(); }

 private:
  // Replaces the contents of both tabs, also of the hidden one, so switching tabs needs no new
  // request.
  void SetLists(const SignalReferralsList& signal);
  // Expects one of the two header toggles of View, since it tells them apart by address.
  void Select(const ui::Toggle& header);

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  engine::Subscriptions _subscriptions;
};

struct TransactionsListWindow
    : ui::PopUpOf<ui::WindowNames::TRANSACTIONS_LIST_WINDOW, TransactionListController> {};

class ReferralSuggestionView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Button Later{this, "later"};
  ui::Button InvateFriend{this, "invateFriend"};
};

// Tells a player once that he can bring friends. A button on the home screen leads here.
class ReferralSuggestionController : public ui::UiController<ReferralSuggestionView>,
                                     public engine::IInitializable {
 public:
  // Both the player and the unlocked content are needed because either can hold the offer back.
  ReferralSuggestionController(ReferralSuggestionView& view, engine::SignalBus& bus, core::IDataService& data,
                               profile::PlayerProfileContext& player,
                               content_unlocking::IGameContentUnlockedService& contents)
      : UiController(view), _bus(bus), _data(data), _player(player), _contents(contents) {}

  void Initialize() override;

 private:
  // Only fires the badge signal with 1 or 0 and does not open the window, so it can be called as
  // often as needed.
  void ShowOffer();
  // Runs after any of the three buttons, so putting the offer off counts as having seen it.
  void OnClose();

  engine::SignalBus& _bus;
  core::IDataService& _data;
  profile::PlayerProfileContext& _player;
  content_unlocking::IGameContentUnlockedService& _contents;
  engine::Subscriptions _subscriptions;
};

struct ReferralSuggestionWindow
    : ui::PopUpOf<ui::WindowNames::REFERRAL_SUGGESTION_WINDOW, ReferralSuggestionController> {};

}  // namespace account
