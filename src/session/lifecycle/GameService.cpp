#include "session/lifecycle/GameService.h"

namespace session {

void GameService::Initialize() {
  _saves.Initialize();
  _webSockets.GetAllAchievement();
  _webSockets.GetFreeSpeedBoostTime();
  _webSockets.GetAdSpeedBoostTime();
  _webSockets.NewsDate();
  _webSockets.GetSoftLeaderboardStats();
  _webSockets.GetSpinRewards();
  _webSockets.GetCurrentTasks();
  _webSockets.GetTournamentLeaderboardStats();
  SendAuthorizedRequests();
  // A player who stays for days, or comes back after them, finds what is new, too.
  const auto askForNews = [this] {
    _webSockets.NewsDate();
    SendAuthorizedRequests();
  };
  _news += _bus.Subscribe<core::SignalTimeUpdated>(askForNews);  // after each return and reconnect
  _news += _timers.Every(60 * 60, askForNews);
  _start = _bus.Subscribe<core::SignalApplicationPause>(this, &GameService::StartGame);
  _signUp = _bus.Subscribe<account::SignalOnSignUp>([this] {
    // The server answers them only once it has told who the player is now.
    _authorized =
        _bus.Subscribe<profile::SignalPlayerProfileAuthorized>(this, &GameService::SendAuthorizedRequests);
  });
}

void GameService::Dispose() {
  _news.Clear();
  _start.End();
  _signUp.End();
  _authorized.End();
  _saves.Dispose();
}

void GameService::SendAuthorizedRequests() {
  if (!_player.IsAuthorized()) return;
  _webSockets.PollHistory();
  _webSockets.GetReferrals();
}

void GameService::StartGame() {
  _start.End();
  _analytics.Event(net::EventKey::NewUiOpened);
  _bonuses.RecalculateParameters();
  _game.IsActive(true);
  _sounds.PlayMusic("MainSoundtrack");
}

}  // namespace session
