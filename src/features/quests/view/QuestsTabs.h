/*
 * Declares the views and handlers of the two tabs in the quests window. Both handlers turn models
 * into cards of the same type through the shared GoalCards and QuestRoads. QuestsTab listens to
 * its own buttons and a timer once Initialize has run, while AchievementsTab subscribes to nothing
 * itself. Neither notices a change in the models: QuestsController calls their Refresh.
 */
#pragma once

#include "engine/ui/LongList.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/quests/inside/RewardServices.h"
#include "features/quests/view/GoalCards.h"
#include "features/quests/view/QuestRoads.h"
#include "features/quests/view/QuestStylesDatabase.h"
#include "ui/UiTabs.h"
#include "ui/localization/ILocalization.h"

namespace quests {

class QuestsTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  // QuestsController scrolls this to TransactionsButton when the referral page is asked for.
  ui::ScrollArea ScrollQuests{this, "scrollQuests"};
  ui::Text QuestCommonTimer{this, "questCommonTimer"};
  ui::Object AllDone{this, "allDone"};
  // Holds the unlocked quests of the player's membership levels, and is hidden when there are
  // none.
  ui::UiPooledCollection<QuestAchievementView> QuestsPremium{this, "questsPremium"};
  // Takes the quests of level 0, then the locked ones of higher memberships.
  ui::UiPooledCollection<QuestAchievementView> QuestCommon{this, "questCommon"};

  ui::Object Referrals{this, "referrals"};
  // Stands in for Referrals: one of the two is active, never both.
  ui::Object ReferalLock{this, "referalLock"};
  ui::Text ReferralCode{this, "referralCode"};
  ui::Button CopyButton{this, "copyButton"};
  ui::Button TransactionsButton{this, "transactionsButton"};
};

// The day's quests, and below them the code for friends.
class QuestsTab : public ui::ATabHandler<QuestsTabView>, public engine::IInitializable {
 public:
  QuestsTab(QuestsTabView& view, engine::SignalBus& bus, engine::Timers& timers, QuestsService& quests,
            const QuestsDatabase& database, const QuestsRewardsDatabase& rewards, TaskRewardService& pay,
            GoalCards& cards, const QuestRoads& roads, const QuestStylesDatabase& styles,
            const memberships::IMembershipService& membership, const memberships::StatusesDatabase& statuses,
            profile::PlayerProfileContext& player, content_unlocking::IGameContentUnlockedService& contents,
            engine::IDevice& device, const ui::ILocalizationProvider& texts,
            net::IAnalyticsWrapper& analytics)
      : ATabHandler(view),
        _bus(bus),
        _timers(timers),
        _quests(quests),
        _database(database),
        _rewards(rewards),
        _pay(pay),
        _cards(cards),
        _roads(roads),
        _styles(styles),
        _membership(membership),
        _statuses(statuses),
        _player(player),
        _contents(contents),
        _device(device),
        _texts(texts),
        _analytics(analytics) {}

  void Initialize() override;
  // Fills all cards anew.
  void Refresh();

 private:
  // Makes the number of cards match the quests, then fills them in order. The pointers are used
  // only during the call.
  void Show(ui::UiPooledCollection<QuestAchievementView>& cards,
            const std::vector<const QuestModel*>& quests);
  void Fill(QuestAchievementView& card, const QuestModel& quest);
  // Members have quests of their own. The others see what they miss.
  void ShowStatus(QuestAchievementView& card, const QuestModel& quest);
  // True if the quest asks for a higher membership level than the player has now. Sorting, the
  // split into two lists and the look of a card all depend on it.
  bool IsLocked(const QuestModel& quest) const;
  // Runs from the timer and from Refresh, so it must cope with there being no time left to show.
  void ShowTimeLeft();
  // The code is shown only to an authorized player who has unlocked referrals, and is blanked for
  // others.
  void ShowReferrals();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  QuestsService& _quests;
  const QuestsDatabase& _database;
  const QuestsRewardsDatabase& _rewards;
  TaskRewardService& _pay;
  GoalCards& _cards;
  const QuestRoads& _roads;
  const QuestStylesDatabase& _styles;
  const memberships::IMembershipService& _membership;
  const memberships::StatusesDatabase& _statuses;
  profile::PlayerProfileContext& _player;
  content_unlocking::IGameContentUnlockedService& _contents;
  engine::IDevice& _device;
  const ui::ILocalizationProvider& _texts;
  net::IAnalyticsWrapper& _analytics;
  // Holds the timer and the button handlers, which capture this.
  engine::Subscriptions _subscriptions;
};

class AchievementsTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  // Given a count and a function that fills the card at an index, instead of ready cards.
  ui::LongList<QuestAchievementView> Achievements{this, "achievements"};
  ui::Object AllDone{this, "allDone"};
};

class AchievementsTab : public ui::ATabHandler<AchievementsTabView> {
 public:
  AchievementsTab(AchievementsTabView& view, AchievementsService& achievements, TaskRewardService& pay,
                  GoalCards& cards, const QuestRoads& roads, const ui::ILocalizationLanguage& language)
      : ATabHandler(view),
        _achievements(achievements),
        _pay(pay),
        _cards(cards),
        _roads(roads),
        _language(language) {}

  // Scrolls to the top only if more can be claimed than at the last call. QuestsController also
  // calls it when the tab's header is pressed.
  void OnShow() override;
  void Refresh();

 private:
  // Takes the description in the player's language where there is one.
  void Fill(QuestAchievementView& card, const AchievementModel& achievement);

  AchievementsService& _achievements;
  TaskRewardService& _pay;
  GoalCards& _cards;
  const QuestRoads& _roads;
  const ui::ILocalizationLanguage& _language;
  // The claim count at the last OnShow. It starts at 0, so the first call scrolls up if anything
  // can be claimed.
  int _claimsSeen = 0;
};

}  // namespace quests
