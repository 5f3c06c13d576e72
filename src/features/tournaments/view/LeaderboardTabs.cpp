/*
 * Turns the leaderboard replies from the signal bus into rows on the two tabs. Each handler keeps
 * the last successful reply in _stats and draws from that copy, so a new name or language needs no
 * new request. The tab for gems also redraws when the prices change, and it draws the player's own
 * row first, then the prizes, then the list.
 */
#include "features/tournaments/view/LeaderboardTabs.h"

#include "core/StringExtensions.h"
#include "features/tournaments/LeaderboardPrizes.h"
#include "features/tournaments/LeaderboardSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tournaments {

void SoftLeaderboardTabHandler::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLeaderboardList>([this](const SignalLeaderboardList& reply) {
    // A failed reply leaves the former stats and rows as they were.
    if (!reply.Value.status.IsSuccess()) return;
    _stats = reply.Value;
    Fill();
  });
}

void SoftLeaderboardTabHandler::Fill() {
  const int maxPlace = _game.GameSetting.LeaderboardMaxPlace;
  const int myPlace = _stats.MyPlace.Place;
  const std::string& myNick = _player.Nick().Value;
  View.CupPlace.Set(PlaceText(myPlace));
  // A place below 1 counts as none, and the row then shows dashes for place and score.
  if (myPlace > 0) {
    // With a minimum of 5, place 5 hides this extra row and place 6 shows it.
    View.MyLeaderboardPlace.SetActive(myPlace > _settings.TournamentSettings.MinVisibleTournamentUserPlace);
    View.MyLeaderboardPlace->UpdateMyPlace(myPlace, _stats.MyPlace.Score, myNick, maxPlace);
  } else {
    View.MyLeaderboardPlace->ResetMyPlace(myNick);
  }
  // The two places are captured by value, since references to these locals would dangle if the
  // list filled a row after Fill returns.
  View.LeaderboardCollection.Show(static_cast<int>(_stats.Top.size()),
                                  [this, myPlace, maxPlace](LeaderboardItemView& row, int index) {
                                    const LeaderboardTopEntry& entry = _stats.Top[static_cast<size_t>(index)];
                                    row.SetItemView(entry, myPlace, _icons, maxPlace);
                                    // The profile's name replaces the one in the reply, so a
                                    // rename shows without waiting for the next reply.
                                    if (entry.Place == myPlace) row.NickName.Set(_player.Nick().Value);
                                  });
}

void HardLeaderboardTabHandler::Initialize() {
  // Until the first reply the player's row has his name, with dashes for place and score.
  View.MyLeaderboardPlace->ResetMyPlace(_player.Nick().Value);
  View.LastTournamentButton.SetActive(ui::HasWindow(_scope, ui::WindowNames::LAST_TOURNAMENT));
  _subscriptions += View.LastTournamentButton.OnClick([this] {
    // The request goes out before the window that follows is opened.
    _webSockets.GetPreviousTournamentStats();
    ui::OpenWindow(_bus, ui::WindowNames::LAST_TOURNAMENT);
  });
  // The new state is ignored, so the signal is fired whichever way the toggle changes.
  _subscriptions += View.TabStateToggle.OnChange([this](bool) { _bus.Fire<SignalHardLeaderboardClicked>(); });
  _subscriptions +=
      _manager.TimeLeft().Subscribe([this](const std::string& timeLeft) { View.TimeLeft.Set(timeLeft); });
  _subscriptions += _bus.Subscribe<SignalHardCurrencyLeaderboardList>(
      [this](const SignalHardCurrencyLeaderboardList& reply) {
        if (!reply.Value.status.IsSuccess()) return;
        _stats = reply.Value;
        Fill();
        // Sent after Fill, so that listeners find the tab already redrawn. A place of -1 is not
        // passed on.
        if (_stats.MyPlace.Place != -1) _bus.Fire(SignalSetUserLeaderboardPlace{_stats.MyPlace.Place});
      });
  _subscriptions += _prices.OnUpdate([this] { FillAgain(); });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { FillAgain(); });
}

void HardLeaderboardTabHandler::OnShow() {
  _bus.Fire<SignalOpenLeaderboardTab>();
  FillAgain();
}

void HardLeaderboardTabHandler::FillAgain() {
  // An empty sum serves as the sign that no reply is stored yet. It also keeps FillPrizes from
  // converting an empty text on this path.
  if (!_stats.OverallSpentSum.empty()) Fill();
}

void HardLeaderboardTabHandler::Fill() {
  FillMyPlace();
  FillPrizes();
  View.HardLeaderboardCollection.Show(
      static_cast<int>(_stats.Top.size()), [this](HardLeaderboardItemView& row, int index) {
        const TournamentTopEntry& entry = _stats.Top[static_cast<size_t>(index)];
        // The player's entry is found by its place, not by its name.
        const bool isMine = entry.Place == _stats.MyPlace.Place;
        row.SetItemView(entry.Place, economy::NuvelUtils::ToDecimal(entry.Score),
                        isMine ? _player.Nick().Value : entry.Nickname, isMine, _icons, _prices);
        const bool isMember = entry.MembershipId > 0;
        if (isMember) row.MembershipIcon.Set(_icons.Get(_statuses.GetStatus(entry.MembershipId).Icon));
        // Runs for non-members too, so a row that showed a member before loses the badge.
        row.MembershipIcon.SetActive(isMember);
      });
}

void HardLeaderboardTabHandler::FillMyPlace() {
  const CompetitionPlace& mine = _stats.MyPlace;
  View.MyLeaderboardPlace.SetActive(mine.Place > _settings.TournamentSettings.MinVisibleTournamentUserPlace);
  HardLeaderboardItemView& row = *View.MyLeaderboardPlace;
  row.SetItemView(mine.Place, economy::NuvelUtils::ToDecimal(mine.Score), _player.Nick().Value, true, _icons,
                  _prices);
  const std::string& status = _membership.CurrentStatus().Icon;
  if (!status.empty()) row.MembershipIcon.Set(_icons.Get(status));
}

void HardLeaderboardTabHandler::FillPrizes() {
  constexpr int GoldPlaces = 10;
  const auto& percentages = _stats.HardCurrencyRewardsPercentage;
  const engine::Decimal sum = economy::NuvelUtils::ToDecimal(_stats.OverallSpentSum);
  auto& rows = View.HardLeaderboardRewardInfoCollection;
  // Rows are reused while there are enough prizes for them. With 10 rows and 15 percentages, 10
  // are refilled and 5 created; with 20 rows and 15 percentages, all are cleared and 15 created.
  if (rows.Count() > static_cast<int>(percentages.size())) rows.Clear();
  for (int i = 0; i < static_cast<int>(percentages.size()); ++i) {
    HardLeaderboardRewardInfoView& row = i < rows.Count() ? rows[i] : rows.Create();
    const float percent = percentages[static_cast<size_t>(i)];
    row.HardRewardAmount.Set(_prices.RoundValue(HardPrize(sum, percent)).ToString());
    row.HardRewardPercent.Set(
        core::Format("({0}{1})", {ToText(percent), _texts.Find("UI.Tournament.Earning")}));
    // The index starts at 0, so 0 to 9 are places 1 to 10 and get gold; index 10, place 11, is the
    // first with silver.
    const bool isGold = i < GoldPlaces;
    const float days =
        isGold ? _stats.GoldMembershipDaysRewardAmount : _stats.SilverMembershipDaysRewardAmount;
    row.StatusRewardIcon.Set(_icons.Get(isGold ? "StatusGold" : "StatusSilver"));
    // The localized text is itself the pattern into which the number of days is put.
    row.StatusRewardAmount.Set(core::Format(_texts.Find("UI.Tournament.Day"), {ToText(days)}));
    row.PlaceIcon.SetActive(i < 3);
    if (i < 3) row.PlaceIcon.Set(_icons.Get("LeaderPlace" + std::to_string(i + 1)));
    row.PlaceText.Set(std::to_string(i + 1));
  }
}

}  // namespace tournaments
