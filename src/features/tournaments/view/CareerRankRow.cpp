#include "features/tournaments/view/CareerRankRow.h"

#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/LeaderboardRows.h"
#include "ui/NotificationSignals.h"

namespace tournaments {

void CareerRankRow::Initialize() {
  profile::CareerRowView& row = _career.AddRow(
      profile::ECareerTab::Profile, {"icons/tournament", "Ui.Career.Rank", [this] { OpenLeaderboard(); }});
  row.Value.Set(PlaceText(0));
  _places = _bus.Subscribe<SignalLeaderboardList>([&row](const SignalLeaderboardList& reply) {
    if (reply.Value.status.IsSuccess()) row.Value.Set(PlaceText(reply.Value.MyPlace.Place));
  });
}

void CareerRankRow::OpenLeaderboard() {
  std::string notice;
  int level = 0;
  if (_contents.CheckUnlockedContent(ui::EGameContentType::Tournament, notice, level)) {
    OpenTournament(_bus, ETournamentTab::SoftLeaderboard);
  } else {
    _bus.Fire(ui::SignalGameplayNotification{notice, {std::to_string(level)}});
  }
}

}  // namespace tournaments
