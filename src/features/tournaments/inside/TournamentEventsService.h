#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/board/BoardSignals.h"
#include "features/board/GameContext.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/inside/TournamentEntities.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "ui/GameContent.h"

namespace tournaments {

class ITournamentEventsService {
 public:
  virtual ~ITournamentEventsService() = default;
  // Sends the merges since the last time.
  virtual void AddPoints() = 0;
};

// Turns merges into a registration, and then into points. Each merge counts once, whatever is lost on the
// way: what was sent is kept until it's known that the server has it.
class TournamentEventsService : public ITournamentEventsService, public engine::IInitializable {
 public:
  TournamentEventsService(engine::SignalBus& bus, GroupTournamentContext& tournament,
                          GroupTournamentEventContext& events, board::GameContext& game,
                          core::IDataService& data, core::ITimeProvider& time, net::IWebSockets& webSockets,
                          engine::Timers& timers, core::Random& random)
      : _bus(bus),
        _tournament(tournament),
        _events(events),
        _game(game),
        _data(data),
        _time(time),
        _webSockets(webSockets),
        _timers(timers),
        _random(random),
        _waiting(GetAllEvents(events)) {}

  void Initialize() override;
  void AddPoints() override;

 private:
  struct EventData {
    int level = 0;
    int count = 0;

    JSON_FIELDS(level, count)
  };
  struct TournamentData {
    std::vector<EventData> units;

    JSON_FIELDS(units)
  };
  struct SentPoints {
    int TournamentId = 0;
    std::string Data;
    std::int64_t Score = 0;  // the player's, before they were sent

    JSON_FIELDS(TournamentId, Data, Score)
  };

  void OnMerge(const board::SignalMergeUnit& signal);
  void CountForRegistration(int score);
  void OnRequestEnded(const net::SignalRequestEnded& signal);

  // After a loss the server's list of places tells what it has.
  void AskWhatTheServerHas();
  void OnInfo(const SignalOnGetTournamentInfo& signal);
  void OnPool(const SignalOnGetMyPull& signal);
  void SettleSent();
  SentPoints TakeSent();
  void Restore(const std::string& data);

  void SaveEvents();
  void StoreEvents();
  void LoadEvents();
  void RemoveEventPrefs();
  std::string WriteEvents() const;
  void DestroyEvents();
  // There since the start.
  GroupTournamentEntity& Tournament() { return *_tournament.ActiveTournamentEntity(); }

  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  GroupTournamentEventContext& _events;
  board::GameContext& _game;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  engine::Timers& _timers;
  core::Random& _random;
  const ecs::Group<GroupTournamentEventEntity> _waiting;

  bool _isTournamentUnlocked = false;
  std::string _registration;          // the request that has no answer yet
  std::string _sending;               // the same for points
  std::int64_t _bookedSincePool = 0;  // points that the shown places don't have yet
  engine::Subscription _again;        // asks until the server's places have come; till then nothing is sent
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
