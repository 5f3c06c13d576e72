/*
 * Adds a row with the player's rank to the profile tab of the career window, refreshes it from
 * leaderboard answers and opens the leaderboard on a press.
 */
#include "features/tournaments/view/CareerRankRow.h"

#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/LeaderboardRows.h"

namespace tournaments {

void CareerRankRow::Initialize() {
  profile::CareerRowView& row = _career.AddRow(
      profile::ECareerTab::Profile, {"icons/tournament", "Ui.Career.Rank", [this] { OpenLeaderboard(); }});
  // Place 0 stands in until the first successful answer; failed ones keep the last rank.
  row.Value.Set(PlaceText(0));
  _places = _bus.Subscribe<SignalLeaderboardList>([&row](const SignalLeaderboardList& reply) {
    if (reply.Value.status.IsSuccess()) row.Value.Set(PlaceText(reply.Value.MyPlace.Place));
  });
}

void CareerRankRow::OpenLeaderboard() {
  if (!_contents.TellIfLocked(ui::EGameContentType::Tournament)) {
    OpenTournament(_bus, ETournamentTab::SoftLeaderboard);
  }
}

}  // namespace tournaments
