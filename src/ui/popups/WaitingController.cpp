/*
 * Opens the waiting window on request and closes it when one of the listed signals arrives,
 * whether that brings a result or an error.
 */
#include "ui/popups/WaitingController.h"

#include "features/account/AccountSignals.h"
#include "features/bingo/BingoSignals.h"
#include "features/cards/CardSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/quests/QuestSignals.h"
#include "net/NetSignals.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void WaitingWindow::AddControllers() { AddController<WaitingController>(); }

void WaitingController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOpenWaiting>([this] { OpenWindow<WaitingWindow>(_bus); });
  // An action that opens the window needs a signal in this list to close it again, either one of
  // its own or SignalCloseWaiting.
  CloseOn<SignalCloseWaiting, net::SignalWebsocketsError, profile::SignalOnAdventureMapLevelUp,
          cards::SignalCardLevelUp, lootboxes::SignalLootboxBought, lootboxes::SignalLootboxOpened,
          lootboxes::SignalNotEnoughLootboxes, lootboxes::SignalNoAvailableLootboxesInStock,
          quests::SignalQuestReward, quests::SignalOnAchievementComplete, economy::SignalOnBuyScience,
          account::SignalOnNickNameChangePrice, bingo::SignalBingoData>();
}

template <class... TSignals>
void WaitingController::CloseOn() {
  // One handler serves all the signal types and takes no argument, so what a signal carries plays
  // no part in the closing.
  const auto close = [this] {
    // The signal is handed over as a callback instead of being fired on the next line, so
    // CloseWindow determines when it goes out.
    CloseWindow<WaitingWindow>(_bus, [this] { _bus.Fire<SignalWaitingWindowClosed>(); });
  };
  ((_subscriptions += _bus.Subscribe<TSignals>(close)), ...);
}

}  // namespace ui
