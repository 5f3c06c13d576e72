/*
 * Fills two popups, the rewards of a league and the results of the last tournament, each from one
 * signal that carries what to show. Initialize subscribes Fill to that signal and ties the close
 * button to going back one window. Fill then writes the whole view anew, so nothing from an
 * earlier showing has to be reset elsewhere.
 */
#include "features/tournaments/view/TournamentPopups.h"

#include <QUrl>

namespace tournaments {

void GroupTournamentLeaguesRewardInfoController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalSetLeaguesRewardInfo>(this, &GroupTournamentLeaguesRewardInfoController::Fill);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void GroupTournamentLeaguesRewardInfoController::Fill(const SignalSetLeaguesRewardInfo& signal) {
  const GroupTournamentLeagueStyleVo& style = _styles.GetLeagueSettings(signal.LeagueType);
  View.LeagueImage.Set(style.Sprite);
  View.RibbonImage.Set(style.RibbonSprite);
  View.LeagueHeaderText.Set(_texts.Find(style.LocalizationKey));
  // The view outlives a single showing, so the scroll goes back to the start and the old rows are
  // dropped before new ones are made.
  View.Scroll.ScrollTo(engine::Vector2{});
  View.Collection.Clear();
  const GroupTournamentLeagueEntity* league = _leagues.GetEntityWithLeagueId(signal.LeagueType);
  // Without a record for the league the popup still has its crest, ribbon and title, and the list
  // stays empty.
  if (!league) return;
  for (const auto& [place, items] : league->Rewards().Value) {
    GroupTournamentLeaguesRewardInfoItemView& row = View.Collection.Create();
    row.MedalImage.Set(_prizes.Medal(place));
    row.RewardImage.Set(_prizes.Picture(items));
    row.RewardAmountText.Set(_prizes.Text(items));
  }
}

void LastTournamentController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLastTournamentStats>(this, &LastTournamentController::Fill);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void LastTournamentController::Fill(const SignalLastTournamentStats& signal) {
  std::vector<PreviousTournamentEntry> top = signal.Value.Top;
  // Works on a copy, since the signal is const. Entries that share a place keep the order in which
  // they came.
  std::stable_sort(top.begin(), top.end(), [](const auto& a, const auto& b) { return a.Place < b.Place; });
  // Taken before the call below, because the list is moved into the row callback there and that
  // callback owns it from then on.
  const int count = static_cast<int>(top.size());
  View.LastTournamentItems.Show(count, [this, top = std::move(top)](LastTournamentItemView& row, int index) {
    const PreviousTournamentEntry& entry = top[static_cast<size_t>(index)];
    // Places 1 to 3 have a medal picture; place 4 hides the medal and has only its number.
    const bool hasMedal = entry.Place >= 1 && entry.Place <= 3;
    const std::string reward = QUrl::fromPercentEncoding(entry.Reward.c_str()).toStdString();
    row.Medal.SetActive(hasMedal);
    if (hasMedal) row.Medal.Set(_icons.Get("LeaderPlace" + std::to_string(entry.Place)));
    row.Place.Set(std::to_string(entry.Place));
    row.NickName.Set(entry.Nickname);
    row.ScoreSpend.Set(_prices.RoundValue(economy::NuvelUtils::ToDecimal(entry.Score)).ToString());
    // Keeps what stands before the first space: "25%20QARN" is decoded to "25 QARN" and shown as
    // "25". Without a space, find gives npos and the whole text stays.
    row.ScoreEarning.Set(reward.substr(0, reward.find(' ')));
  });
}

}  // namespace tournaments
