/*
 * Fills the cards of the two tabs from the models of the quest and achievement services. Each
 * Refresh drops what is completed, sorts the rest and passes every card a text, a reward, a road
 * from QuestRoads and a callback that claims. The quests tab splits its list into the member's own
 * quests and the common ones, and also shows the time left and the referral code. The achievements
 * tab gives its list a function that fills a card by index.
 */
#include "features/quests/view/QuestsTabs.h"

#include "core/StringExtensions.h"
#include "features/memberships/MembershipSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace quests {

void QuestsTab::Initialize() {
  // The time runs down without any signal, so the text is renewed between refreshes too.
  _subscriptions += _timers.Every(1, [this] { ShowTimeLeft(); });
  _subscriptions += View.CopyButton.OnClick([this] {
    _device.CopyText(_player.ReferralCode().Value);
    _analytics.Event(net::EventKey::ShareReferral, {{"share", "copy"}});
    _bus.Fire(ui::SignalGameplayNotification{"Ui.Quests.CodeCopied"});
  });
  _subscriptions += View.TransactionsButton.OnClick([this] {
    ui::OpenWindow(_bus, _player.IsAuthorized() ? ui::WindowNames::TRANSACTIONS_LIST_WINDOW
                                                : ui::WindowNames::AUTHORIZATION_OFFER);
  });
}

void QuestsTab::Refresh() {
  std::vector<const QuestModel*> quests;
  for (const QuestModel& quest : _quests.Quests()) {
    if (!quest.IsCompleted) quests.push_back(&quest);
  }
  // The dearest memberships first, and what can be claimed before what can't. What the player's own doesn't
  // bring comes at the end.
  const auto order = [this](const QuestModel* quest) {
    // Tuples compare from left to right, and false comes before true. For a player of level 2, a
    // quest of level 2 gives (false, -2, ...), one of level 0 (false, 0, ...) and one of level 3
    // (true, -3, ...), so they stand in this order. The reward id settles ties.
    return std::tuple(IsLocked(*quest), -quest->StatusLevel, !quest->CanClaim(), quest->QuestRewardId);
  };
  std::stable_sort(quests.begin(), quests.end(),
                   [&](const QuestModel* a, const QuestModel* b) { return order(a) < order(b); });
  // This split relies on the sort above. For a player of level 2, the levels 2, 1, 0, 3 are cut
  // before the 0: two premium cards, then two common ones, the last of them locked. If nothing
  // matches, the common list is empty.
  const auto common = std::find_if(quests.begin(), quests.end(), [this](const QuestModel* quest) {
    return quest->StatusLevel == 0 || IsLocked(*quest);
  });
  Show(View.QuestsPremium, {quests.begin(), common});
  Show(View.QuestCommon, {common, quests.end()});
  View.QuestsPremium.SetActive(View.QuestsPremium.Count() > 0);
  // Unlocked quests are sorted to the front, so a locked first one means that the player has none
  // left to do.
  View.AllDone.SetActive((quests.empty() || IsLocked(*quests.front())) && _quests.TimeLeft());
  ShowTimeLeft();
  ShowReferrals();
}

// Cards keep their places, so that a finger finds the one that it has pressed.
void QuestsTab::Show(ui::UiPooledCollection<QuestAchievementView>& cards,
                     const std::vector<const QuestModel*>& quests) {
  // Cards are removed from the end only. With 5 cards and 3 quests, the cards 4 and 3 go, and 0 to
  // 2 are filled again.
  const int count = static_cast<int>(quests.size());
  while (cards.Count() > count) cards.Despawn(cards[cards.Count() - 1]);
  while (cards.Count() < count) cards.Create();
  for (int i = 0; i < count; ++i) Fill(cards[i], *quests[static_cast<size_t>(i)]);
}

void QuestsTab::Fill(QuestAchievementView& card, const QuestModel& quest) {
  const QuestRewardVo& reward = _rewards.GetQuestRewardById(quest.QuestRewardId);
  card.Description.Set(_texts.Find(_database.GetQuest(quest.Id).LocalizationKey));
  // The claim callback copies the id, since it runs at a later press and must not rely on the
  // model still being there.
  _cards.Fill(card, quest, {reward.RewardIconName, _pay.GetText(reward.RewardType, quest.Reward)},
              _roads.ForQuest(quest.Id), [this, id = quest.Id] { return _quests.Claim(id); });
  card.GoImage.Set(_roads.IconForQuest(quest.Id));
  if (quest.StatusLevel > 0) ShowStatus(card, quest);
}

bool QuestsTab::IsLocked(const QuestModel& quest) const {
  // An equal level is enough: level 2 opens the quests of levels 1 and 2, but not of 3.
  return _membership.CurrentStatusLevel() < quest.StatusLevel;
}

void QuestsTab::ShowStatus(QuestAchievementView& card, const QuestModel& quest) {
  constexpr int FirstMembership = 2;  // the statuses that are sold follow it, in the order of their ranks
  // Quests count membership levels from 1, the statuses further on: level 1 is status 3. Styles
  // are looked up by the level, names and details by the status.
  const int status = quest.StatusLevel + FirstMembership;
  const QuestStyleVo& style = _styles.GetByType(quest.StatusLevel);
  card.PremiumBack.SetColor(style.BackgroundColor);
  card.LockImage.Set(style.LockIcon);
  // This is a text key, not yet a text: a status named Gold gives "Ui.Status.Gold", which the next
  // line translates and puts into the sentence.
  const std::string name = core::Format("Ui.Status.{0}", {_statuses.GetStatus(status).Name});
  card.LockText.Set(core::Format(_texts.Find("Ui.Quests.ForMembers"), {_texts.Find(name)}));
  card.LockButton.SetActive(IsLocked(quest));
  if (IsLocked(quest)) {
    card.Progress.SetActive(false);
    card.ClaimButton.SetActive(false);
  }
  card.Listening += card.LockButton.OnClick([this, status] {
    // Sent before the window opens, to tell which membership it is about.
    _bus.Fire(memberships::SignalSetMembershipDetailsData{status});
    ui::OpenWindow(_bus, ui::WindowNames::MEMBERSHIP_DETAILS);
  });
}

void QuestsTab::ShowTimeLeft() {
  const std::optional<core::TimeSpan> left = _quests.TimeLeft();
  View.QuestCommonTimer.Set(left ? core::Format(_texts.Find("Ui.Quests.TimeLeft"),
                                                {core::DateTimeHelper::ToSpaceString_HH_MM(*left)})
                                 : _texts.Find("Ui.GameplayHud.ButtonQuests"));
}

void QuestsTab::ShowReferrals() {
  const bool isOpen =
      _player.IsAuthorized() && _contents.CheckUnlockedContent(ui::EGameContentType::Referrals);
  View.ReferralCode.Set(isOpen ? _player.ReferralCode().Value : "");
  View.Referrals.SetActive(isOpen);
  View.ReferalLock.SetActive(!isOpen);
}

// What can be collected stands at the top. A player who comes back from a popup keeps his place.
void AchievementsTab::OnShow() {
  const int claims = _achievements.GetClaimCount();
  // The exchange stores the new count even when it is lower. After 3 claims seen, a visit with 2
  // doesn't scroll but is remembered, so the next visit with 3 does.
  if (claims > std::exchange(_claimsSeen, claims)) View.Achievements.ScrollTo(engine::Vector2{});
}

void AchievementsTab::Refresh() {
  std::vector<const AchievementModel*> open;
  for (const AchievementModel& achievement : _achievements.Achievements()) {
    if (!achievement.IsCompleted) open.push_back(&achievement);
  }
  // Both groups keep the order that the service gave them.
  std::stable_partition(open.begin(), open.end(),
                        [](const AchievementModel* achievement) { return achievement->CanClaim(); });
  // A list with no achievements at all, as before any have come, doesn't count as all done.
  View.AllDone.SetActive(open.empty() && !_achievements.Achievements().empty());
  const int count = static_cast<int>(open.size());
  // The list keeps this function and calls it for cards that scrolling brings in. It holds
  // pointers to the service's models, so it has to be replaced by a new Refresh when those are.
  View.Achievements.Show(count, [this, open = std::move(open)](QuestAchievementView& card, int index) {
    Fill(card, *open[static_cast<size_t>(index)]);
  });
}

void AchievementsTab::Fill(QuestAchievementView& card, const AchievementModel& achievement) {
  const std::string language = engine::EnumName(_language.CurrentLanguage());
  const auto& texts = achievement.Description;
  const auto own = std::find_if(texts.begin(), texts.end(),
                                [&](const Translation& text) { return text.Language == language; });
  // Falls back to the first translation, then to no text.
  card.Description.Set(own != texts.end() ? own->Text : texts.empty() ? "" : texts.front().Text);
  const bool isHard = achievement.RewardType == ERewardType::Hard;
  const std::string amount =
      _pay.GetText(AchievementRewardService::TypeOf(achievement.RewardType), achievement.Reward);
  // The first event alone decides the road, and without events there is none.
  _cards.Fill(card, achievement, {isHard ? "QuestHard" : "QuestSoft", amount},
              achievement.Events.empty() ? nullptr : _roads.ForAchievement(achievement.Events.front().Key),
              [this, key = achievement.Key] { return _achievements.Claim(key); });
}

}  // namespace quests
