/*
 * Keeps the quests window and its counters in step with the rest of the game. Initialize ties
 * signals to a refresh on the next frame, to the choice of a tab, or to a request for fresh
 * Telegram data. Refresh then fills both tabs and sends the number of claimable goals to the two
 * headers and to the HUD. OnShow refreshes at once, without waiting for a frame.
 */
#include "features/quests/view/QuestsController.h"

#include "features/account/AccountSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/memberships/MembershipSignals.h"
#include "features/profile/ProfileSignals.h"

namespace quests {

void QuestsController::Initialize() {
  const auto refresh = [this] { RefreshSoon(); };
  _subscriptions += _bus.Subscribe<SignalGoalsChanged>(refresh);
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(refresh);
  _subscriptions += _bus.Subscribe<ui::SignalContentUnlocked>(refresh);
  _subscriptions += _bus.Subscribe<memberships::SignalStatusChange>(refresh);
  _subscriptions += _bus.Subscribe<profile::SignalPlayerProfileAuthorized>(refresh);
  _subscriptions += _prices.OnUpdate(refresh);

  _subscriptions += _bus.Subscribe<SignalOpenDailyQuests>([this] { Tabs.Select(View.QuestsTab); });
  _subscriptions += _bus.Subscribe<account::SignalOpenReferral>([this] {
    Tabs.Select(View.QuestsTab);
    // The first time, the list above finds its height only when it is drawn.
    _scrolling = _timers.NextFrame(
        [this] { View.QuestsTab.ScrollQuests.ScrollTo(View.QuestsTab.TransactionsButton); });
  });

  // The handler outlives this call and keeps only the pointer to place, so pass string literals.
  const auto countPress = [this](ui::Toggle& header, const char* place) {
    _subscriptions += header.OnClick([this, place] {
      _analytics.Event(net::EventKey::ClickButton, {{"place", place}});
    });
  };
  countPress(View.QuestsToggle, "quest");
  countPress(View.AchieveToggle, "achievement");
  _subscriptions += View.AchieveToggle.OnClick([this] { _achievementsTab.OnShow(); });

  // At once: whoever scrolls fills more cards, from the achievements that were there at the last refresh.
  _subscriptions += _bus.Subscribe<SignalAchievementsListReply>([this] { Refresh(); });
  // Some quests are done outside the game.
  _subscriptions += _bus.Subscribe<SignalQuestsReply>([this] { _webSockets.GetTelegramData(); });
  _subscriptions += _bus.Subscribe<core::SignalAppFocus>([this](const core::SignalAppFocus& signal) {
    if (signal.IsFocus) _webSockets.GetTelegramData();
  });
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        // When the game is paused, the notification is asked for only if quests are unlocked and
        // something waits to be claimed.
        if (signal.IsPause && _contents.CheckUnlockedContent(ui::EGameContentType::Quests) &&
            ClaimCount() > 0) {
          _bus.Fire<SignalQuestRewardAppNotification>();
        }
      });
}

void QuestsController::OnShow() {
  AThemedUiTabController::OnShow();
  Refresh();
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
}

void QuestsController::RefreshSoon() {
  // The new call takes the place of the one that _refresh held, so five signals in a frame still
  // fill the cards once.
  _refresh = _timers.NextFrame([this] { Refresh(); });
}

void QuestsController::Refresh() {
  _questsTab.Refresh();
  _achievementsTab.Refresh();
  // ClaimCount covers both tabs, so the achievements are taken off for the quests' header. With 3
  // quests and 2 achievements to claim, the headers show 5 - 2 = 3 and 2, and the HUD gets 5.
  const int achievements = _achievements.GetClaimCount();
  View.QuestNotification.SetCount(ClaimCount() - achievements);
  View.AchieveNotification.SetCount(achievements);
  _bus.Fire(
      home::SignalNotificationHud{home::EHudTab::Quest, home::NotificationImagePlace::Quest, ClaimCount()});
}

int QuestsController::ClaimCount() const {
  // Quests are counted for the player's present membership level, so a change of status can change
  // the sum.
  return _quests.GetQuestClaimCount(_membership.CurrentStatusLevel()) + _achievements.GetClaimCount();
}

}  // namespace quests
