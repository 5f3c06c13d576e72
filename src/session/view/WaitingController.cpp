/*
 * Opens the waiting window on request and closes it on the signals that stand for an answer, an
 * error or a new connection. After closing, SignalWaitingWindowClosed is fired, so others can go
 * on from there.
 */
#include "session/view/WaitingController.h"

#include "features/account/AccountSignals.h"
#include "features/cards/CardSignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/profile/ProfileSignals.h"
#include "net/NetSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowSignals.h"

namespace session {

void WaitingController::Initialize() {
  _subscriptions += _bus.Subscribe<ui::SignalOpenWaiting>([this] { ui::OpenWindow<WaitingWindow>(_bus); });
  // The replies that they wait for won't come any more.
  _subscriptions += _bus.Subscribe<net::SignalConnectionOpened>([this] {
    // IsOpen isn't looked at, so a failed attempt to connect closes the window just as a
    // successful one does.
    ui::CloseWindows<WaitingWindow>(_bus, [this] { _bus.Fire<ui::SignalWaitingWindowClosed>(); });
  });
  // A reply that should end the waiting by a signal of its own has to be added to this list.
  CloseOn<ui::SignalCloseWaiting, net::SignalWebsocketsError, profile::SignalOnAdventureMapLevelUp,
          cards::SignalCardLevelUp, lootboxes::SignalLootboxBought, lootboxes::SignalLootboxOpened,
          lootboxes::SignalNotEnoughLootboxes, lootboxes::SignalNoAvailableLootboxesInStock,
          account::SignalOnNickNameChangePrice>();
}

// Can stand outside the header as long as only this file calls it.
template <class... TSignals>
void WaitingController::CloseOn() {
  const auto close = [this] {
    ui::CloseWindow<WaitingWindow>(_bus, [this] { _bus.Fire<ui::SignalWaitingWindowClosed>(); });
  };
  ((_subscriptions += _bus.Subscribe<TSignals>(close)), ...);
}

}  // namespace session
