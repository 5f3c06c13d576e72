/*
 * Runs the tournament window around its three tabs. Initialize links the view to the active
 * tournament, whose remaining time then reaches the timer through a listener, and writes the texts
 * that depend on the language. After that, signals drive it: one rewrites the texts, another
 * selects a tab.
 */
#include "features/tournaments/view/TournamentController.h"

#include "core/DateTimeHelper.h"
#include "core/StringExtensions.h"
#include "engine/Log.h"
#include "features/economy/EconomySignals.h"

namespace tournaments {

void TournamentView::Listen(GroupTournamentEntity& entity) {
  entity.AddGroupTournamentTimerTimeLeftAddedListener(*this);
  // A time that is already set is shown at once, without waiting for the next tick.
  if (entity.HasTimerTimeLeft()) OnTimerTimeLeftAdded(entity, entity.TimerTimeLeft().Seconds);
}

void TournamentView::OnTimerTimeLeftAdded(GroupTournamentEntity&, std::int64_t seconds) {
  // A negative rest counts as zero, so -5 seconds reads like 0.
  TimerText.Set(
      core::DateTimeHelper::ToSpaceString_DD_HH_MM(std::chrono::seconds(std::max<std::int64_t>(seconds, 0))));
}

void TournamentController::Initialize() {
  // A start without a tournament never gets this far.
  if (GroupTournamentEntity* tournament = _tournament.ActiveTournamentEntity()) View.Link(*tournament);
  View.SelectElement.Initialize(_bus, "TournamentWindow");
  ShowTexts();
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowTexts(); });
  _subscriptions += _bus.Subscribe<SignalOpenTournamentTab>([this](const SignalOpenTournamentTab& signal) {
    // The signal's tab serves as an index, so the handlers must stand in the order of
    // ETournamentTab.
    Tabs.Select(Handlers.at(static_cast<size_t>(signal.Tab))->Tab());
  });
}

void TournamentController::OnShow() {
  AThemedUiTabController::OnShow();
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Profile});
}

void TournamentController::SetTournamentType(ETournamentConditionType conditionType) {
  // Another type is logged, and the text for Merge is shown all the same.
  if (conditionType != ETournamentConditionType::Merge) {
    engine::Log::Error("[TournamentController] Could not process tournament with condition type " +
                       std::to_string(static_cast<int>(conditionType)));
  }
  View.TournamentTypeText.Set(_texts.Find("UI.Tournament.TournamentType.Merge"));
}

void TournamentController::ShowTexts() {
  const auto refreshEvery = [this](ui::Text& text, int seconds) {
    // Whole minutes, with the rest dropped: 330 seconds gives 5.
    text.Set(core::Format(_texts.Find("UI.Tournament.RefreshEvery"), {std::to_string(seconds / 60)}));
  };
  const LeaderboardSettingVo& settings = _settings.LeaderboardSetting;
  refreshEvery(View.GroupTab.RefreshTimeText, settings.GroupLeaderboardUpdateIntervalSec);
  refreshEvery(View.HardTab.RefreshTimeText, settings.HardLeaderboardUpdateIntervalSec);
  refreshEvery(View.SoftTab.RefreshTimeText, settings.SoftLeaderboardUpdateIntervalSec);
  // Without an active tournament the type text stays as it is.
  if (GroupTournamentEntity* tournament = _tournament.ActiveTournamentEntity()) {
    SetTournamentType(tournament->Type().Value);
  }
}

}  // namespace tournaments
