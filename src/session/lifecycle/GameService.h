/*
 * Requests the game scene's data from the server, asks again for what may be new, and starts play.
 * Initialize sets up the saves before it sends requests, then subscribes; the first
 * SignalApplicationPause runs StartGame, which switches on the game and its music. Dispose ends
 * the subscriptions and then the saves.
 */
#pragma once

#include "core/IProgressSaveService.h"
#include "core/LifecycleSignals.h"
#include "core/TimeSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/account/AccountSignals.h"
#include "features/board/GameContext.h"
#include "features/economy/IBonusCatService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace session {

// Gets the game scene its data, and begins play when the start is over.
class GameService : public engine::IInitializable, public engine::IDisposable {
 public:
  GameService(board::GameContext& game, profile::PlayerProfileContext& player, engine::SignalBus& bus,
              engine::Timers& timers, net::IWebSockets& webSockets, net::IAnalyticsWrapper& analytics,
              core::IProgressSaveService& saves, ui::ISoundsPoolManager& sounds,
              economy::IBonusCatService& bonuses)
      : _game(game),
        _player(player),
        _bus(bus),
        _timers(timers),
        _webSockets(webSockets),
        _analytics(analytics),
        _saves(saves),
        _sounds(sounds),
        _bonuses(bonuses) {}

  void Initialize() override;
  void Dispose() override;

 private:
  // Does nothing while the player isn't authorized, so it can be called on each round of news.
  void SendAuthorizedRequests();
  void StartGame();

  board::GameContext& _game;
  profile::PlayerProfileContext& _player;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  core::IProgressSaveService& _saves;
  ui::ISoundsPoolManager& _sounds;
  economy::IBonusCatService& _bonuses;
  engine::Subscriptions _news;
  // Ended by StartGame itself, so later pauses and returns don't begin play a second time.
  engine::Subscription _start;
  engine::Subscription _signUp;
  // Empty until a sign-up, which sets it.
  engine::Subscription _authorized;
};

}  // namespace session
