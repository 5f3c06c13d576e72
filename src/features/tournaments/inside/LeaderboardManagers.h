#pragma once

#include "core/ITimeProvider.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/IHardLeaderboardManager.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/TournamentSignals.h"
#include "net/IWebSockets.h"

namespace tournaments {

// Tells the server how much the player has earned since his first day, and asks who has earned the most.
class LeaderboardManager : public engine::IInitializable {
 public:
  LeaderboardManager(engine::SignalBus& bus, net::IWebSockets& webSockets, engine::Timers& timers,
                     profile::PlayerProfileContext& player, const LeaderboardSettingDatabase& settings)
      : _bus(bus), _webSockets(webSockets), _timers(timers), _player(player), _settings(settings) {}

  void Initialize() override;

 private:
  void ShareScore();

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  engine::Timers& _timers;
  profile::PlayerProfileContext& _player;
  const LeaderboardSettingDatabase& _settings;
  engine::Subscription _start;
  engine::Subscriptions _subscriptions;
};

// Asks who has spent the most gems, and counts down to the end of the period.
class HardLeaderboardManager : public IHardLeaderboardManager, public engine::IInitializable {
 public:
  HardLeaderboardManager(engine::SignalBus& bus, net::IWebSockets& webSockets, engine::Timers& timers,
                         core::ITimeProvider& time, const LeaderboardSettingDatabase& settings)
      : _bus(bus), _webSockets(webSockets), _timers(timers), _time(time), _settings(settings) {}

  void Initialize() override;
  engine::Property<std::string>& TimeLeft() override { return _timeLeft; }

 private:
  void OnList(const SignalHardCurrencyLeaderboardList& reply);
  void CountDown(std::int64_t now);

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  engine::Timers& _timers;
  core::ITimeProvider& _time;
  const LeaderboardSettingDatabase& _settings;
  std::int64_t _end = 0;  // in server milliseconds
  bool _isCounting = false;
  engine::Property<std::string> _timeLeft;
  engine::Subscription _nextPeriod;
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
