#pragma once

#include "core/IDataService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardSignals.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/quests/QuestDatabases.h"
#include "features/quests/QuestSignals.h"
#include "features/quests/inside/GameEventManager.h"
#include "features/tournaments/LeaderboardSignals.h"
#include "features/tournaments/TournamentSignals.h"

namespace quests {

// Turns what happens in the game into counters. Its rows are the words in which quests, achievements and
// tutorials are written: a feature whose signal counts adds a row.
class GameEventsCollector : public engine::IInitializable {
 public:
  GameEventsCollector(engine::SignalBus& bus, engine::Timers& timers, GameEventManager& events,
                      core::IDataService& data, const QuestsDatabase& quests,
                      economy::IWorkingUnitService& track, cards::CardContext& cards)
      : _bus(bus),
        _timers(timers),
        _events(events),
        _data(data),
        _quests(quests),
        _track(track),
        _cards(cards) {}

  void Initialize() override;

 private:
  // Saved counts reach the device at once, the others with the next save of the game.
  enum EKept { WithNextSave, AtOnce };

  template <class TSignal>
  void Count(
      std::vector<std::string> keys, EKept kept = WithNextSave,
      std::int64_t (*amount)(const TSignal&) = [](const TSignal&) -> std::int64_t { return 1; });
  // For keys that depend on the signal.
  template <class TSignal>
  void CountAs(std::string (*key)(const TSignal&));
  void OnQuests(const SignalQuestsReply& reply);
  void CountWhatIsThere();
  void OnCardsProgress(const cards::SignalCardsProgress& signal);
  void OnLeaderboardPlace(const tournaments::SignalSetUserLeaderboardPlace& signal);
  void OnNewLeague(const tournaments::SignalNewTournamentLeague& signal);
  void OnTelegramQuests(const SignalTelegramDataReply& reply);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  GameEventManager& _events;
  core::IDataService& _data;
  const QuestsDatabase& _quests;
  economy::IWorkingUnitService& _track;
  cards::CardContext& _cards;
  engine::Subscriptions _subscriptions;
};

// Counts how often each window opens and closes, during a session.
class WindowEventsCollector : public engine::IInitializable {
 public:
  WindowEventsCollector(engine::SignalBus& bus, IGameEventManager& events) : _bus(bus), _events(events) {}

  void Initialize() override;

 private:
  template <class TSignal>
  void Count(std::string what);

  engine::SignalBus& _bus;
  IGameEventManager& _events;
  engine::Subscriptions _subscriptions;
};

}  // namespace quests
