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
  _start = _bus.Subscribe<core::SignalApplicationPause>(this, &GameService::StartGame);
  _signUp = _bus.Subscribe<account::SignalOnSignUp>([this] {
    // The server answers them only once it has told who the player is now.
    _authorized =
        _bus.Subscribe<profile::SignalPlayerProfileAuthorized>(this, &GameService::SendAuthorizedRequests);
  });
}

void GameService::Dispose() {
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
