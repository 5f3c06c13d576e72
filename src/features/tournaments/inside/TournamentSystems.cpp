/*
 * Reacts to changes of the tournament's entities, in two directions. Towards the player, a changed
 * component wakes a system, its Filter drops entities that no longer fit, and Execute passes the
 * state on to the tab or the window. Towards the server, a clock without its timer leads to a
 * request or to the sending of points, and the answer sets the clock anew. Requests for info,
 * places and reward are repeated by a timer in case they get lost. Several systems also run their
 * step in Initialize, so that what is there at the start is shown or asked for too.
 */
#include "features/tournaments/inside/TournamentSystems.h"

#include <deque>

#include "ecs/ReactiveSystemPooled.h"
#include "features/notifications/NotificationSignals.h"
#include "features/tournaments/ITournamentController.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/inside/TournamentEventsService.h"
#include "net/LostRequest.h"

namespace tournaments {

namespace {

using Batch = ecs::Batch<GroupTournamentEntity>;

// Of the running tournament, which is there since the start.
class TournamentSystem : public ecs::ReactiveSystemPooled<GroupTournamentEntity> {
 protected:
  // A subclass picks the one change that wakes it; the Filter below then keeps out entities
  // without a tournament id.
  TournamentSystem(GroupTournamentContext& context, const ecs::Trigger<GroupTournamentEntity>& trigger)
      : ReactiveSystemPooled(context, {trigger}), _context(context) {}

  bool Filter(const GroupTournamentEntity& entity) override {
    return !entity.IsDestroyed() && entity.HasTournamentId();
  }
  GroupTournamentEntity* Tournament() { return _context.ActiveTournamentEntity(); }

  GroupTournamentContext& _context;
};

// Where the player takes part, and whether there are rivals yet.
class TournamentStatusSystem : public TournamentSystem {
 protected:
  TournamentStatusSystem(GroupTournamentContext& context, const ecs::Trigger<GroupTournamentEntity>& trigger,
                         const net::IWebSockets& webSockets, IGroupTournamentTabHandler& tab)
      : TournamentSystem(context, trigger), _webSockets(webSockets), _tab(tab) {}

  // The batch is ignored, as the status is read afresh from the active tournament whatever woke
  // the system.
  void Execute(const Batch&) override { ShowStatus(); }
  void ShowStatus() {
    if (!Tournament()) return;
    const int appId = Tournament()->RegisteredAppId().Value;
    // An id other than this app's counts as another game, and then it plays no part whether the
    // pool has started.
    if (appId == _webSockets.AppId()) {
      _tab.SetPoolActivity(Tournament()->IsPoolStarted());
    } else {
      _tab.SetCrossGameStatus(appId);
    }
  }

 private:
  const net::IWebSockets& _webSockets;
  IGroupTournamentTabHandler& _tab;
};

class TournamentRegisteredAppIdInitializeSystem : public TournamentStatusSystem {
 public:
  TournamentRegisteredAppIdInitializeSystem(GroupTournamentContext& context,
                                            const net::IWebSockets& webSockets,
                                            IGroupTournamentTabHandler& tab)
      : TournamentStatusSystem(context, GroupTournamentMatcher::RegisteredAppId.Added(), webSockets, tab) {}
  void Initialize() override { ShowStatus(); }
};

// Shares ShowStatus with the system above, so that the tab ends up the same whichever comes last,
// the app id or the start of the pool.
class TournamentPoolStartedAddedSystem : public TournamentStatusSystem {
 public:
  TournamentPoolStartedAddedSystem(GroupTournamentContext& context, const net::IWebSockets& webSockets,
                                   IGroupTournamentTabHandler& tab)
      : TournamentStatusSystem(context, GroupTournamentMatcher::PoolStarted.Added(), webSockets, tab) {}
};

// Acts on clocks that have run out. Execute only queues them, and Update works the queue off,
// where the components of a clock tell what it stands for: the tournament, the sending of points
// or the refreshing of places.
class TournamentCooldownFinishedSystem : public ecs::ReactiveSystemPooled<GroupTournamentEntity> {
 public:
  TournamentCooldownFinishedSystem(GroupTournamentContext& context, net::IWebSockets& webSockets,
                                   ITournamentEventsService& events,
                                   const TournamentSettingsDatabase& settings, engine::Timers& timers,
                                   core::Random& random)
      : ReactiveSystemPooled(context, {GroupTournamentMatcher::Timer.Removed()}),
        _context(context),
        _webSockets(webSockets),
        _events(events),
        _settings(settings),
        _timers(timers),
        _random(random) {}

  void Update() override {
    // Goes first, since it fills the queue through Execute.
    ReactiveSystemPooled::Update();
    // With a clock for places, the tournament and the sending clock queued in this order, the
    // first two are handled now and the third stays for the next frame. Each is popped before it
    // is handled, so that none is taken twice from one entry.
    while (!_finished.empty()) {
      GroupTournamentEntity& clock = *_finished.front();
      _finished.pop_front();
      // Those behind the end of a tournament or a sending wait for the next frame, and may run again by then.
      if (Filter(clock) && EndsFrame(clock)) return;
    }
  }
  // The queue goes together with the collected changes, so that no clock from before is handled
  // afterwards.
  void Clear() override {
    ReactiveSystemPooled::Clear();
    _finished.clear();
  }

 private:
  bool Filter(const GroupTournamentEntity& clock) override {
    // A clock has run out when it has neither a timer nor time left. Update asks this a second
    // time, because a queued clock may have been set again while it waited.
    return !clock.IsDestroyed() && !clock.HasTimer() && !clock.HasTimerTimeLeft();
  }
  // Also called by the timer of AskAgainLater, which puts the clock back into the queue for the
  // next Update to judge.
  void Execute(GroupTournamentEntity& clock) override { _finished.push_back(&clock); }

  // The answer sets the clock. One that still stands by then has got none.
  void AskAgainLater(GroupTournamentEntity& clock) {
    // The clock is captured by reference, which relies on its living as long as the scene.
    _again = _timers.After(net::AskAgainAfter(_random), [this, &clock] { Execute(clock); });
  }
  // Returns true if the remaining clocks have to wait for the next frame. Asking for places
  // returns false, so the queue goes on.
  bool EndsFrame(GroupTournamentEntity& clock) {
    if (clock.HasTournamentId()) {
      _webSockets.GetTournamentInfo();
      AskAgainLater(clock);
      return true;
    }
    if (clock.HasEventSendingInterval()) {
      _events.AddPoints();
      return true;
    }
    const GroupTournamentEntity* tournament = _context.ActiveTournamentEntity();
    // Places are asked for only if the player is registered and more time is left than the
    // threshold: with a threshold of 60, 61 seconds still ask and 60 don't. The check for time
    // left comes before its value is read. If a condition fails, the clock just leaves the queue
    // and no repeat is planned.
    if (clock.HasUpdatePoolDate() && tournament && tournament->IsRegistered() &&
        tournament->HasTimerTimeLeft() &&
        tournament->TimerTimeLeft().Seconds > _settings.TournamentSettings.MinThresholdForUserPoolSec) {
      _webSockets.GetMyPull();
      AskAgainLater(clock);
    }
    return false;
  }

  GroupTournamentContext& _context;
  net::IWebSockets& _webSockets;
  ITournamentEventsService& _events;
  const TournamentSettingsDatabase& _settings;
  engine::Timers& _timers;
  core::Random& _random;
  std::deque<GroupTournamentEntity*> _finished;  // clocks live as long as the scene
  engine::Subscription _again;  // one is enough: at a tournament's end nobody waits for its places any more
};

class CurrentLeagueInitializeSystem : public ecs::ReactiveSystemPooled<GroupTournamentLeagueEntity> {
 public:
  // Listens to removals as well, so that the tab also hears when no league is current any more.
  CurrentLeagueInitializeSystem(GroupTournamentLeagueContext& leagues, IGroupTournamentTabHandler& tab)
      : ReactiveSystemPooled(leagues, {GroupTournamentLeagueMatcher::CurrentLeague.AddedOrRemoved()}),
        _leagues(leagues),
        _tab(tab) {}
  void Initialize() override { ShowLeague(); }

 private:
  bool Filter(const GroupTournamentLeagueEntity& league) override { return !league.IsDestroyed(); }
  void Execute(const ecs::Batch<GroupTournamentLeagueEntity>&) override { ShowLeague(); }
  void ShowLeague() {
    const GroupTournamentLeagueEntity* current = _leagues.CurrentLeagueEntity();
    // No current league becomes nullopt, which equals no league item in the tab, so none is
    // highlighted.
    _tab.OnCurrentLeagueChanged(current ? std::optional(current->LeagueId().Value) : std::nullopt);
  }

  GroupTournamentLeagueContext& _leagues;
  IGroupTournamentTabHandler& _tab;
};

class TournamentRewardInitializeSystem : public TournamentSystem {
 public:
  // The subscription to the answer ends the repeating on any reward signal, even on one that
  // leaves the mark false.
  TournamentRewardInitializeSystem(GroupTournamentContext& context, net::IWebSockets& webSockets,
                                   engine::SignalBus& bus, engine::Timers& timers, core::Random& random)
      : TournamentSystem(context, GroupTournamentMatcher::RewardNotificationReceived.Added()),
        _webSockets(webSockets),
        _timers(timers),
        _random(random),
        _answer(bus.Subscribe<SignalOnGetTournamentReward>([this] { _again.End(); })) {}
  void Initialize() override { AskForReward(); }

 private:
  void Execute(const Batch&) override { AskForReward(); }
  void AskForReward() {
    // Checked at each repeat too, so the asking stops once the mark is true.
    if (!Tournament() || Tournament()->RewardNotificationReceived().Value) return;
    _webSockets.GetTournamentReward();
    // Planned with each request, so that a lost one is followed by another until an answer ends
    // it.
    _again = _timers.After(net::AskAgainAfter(_random), [this] { AskForReward(); });
  }

  net::IWebSockets& _webSockets;
  engine::Timers& _timers;
  core::Random& _random;
  engine::Subscription _again;
  engine::Subscription _answer;
};

class TournamentRemovePlaceSystem : public ecs::ReactiveSystemPooled<GroupTournamentEntity> {
 public:
  TournamentRemovePlaceSystem(GroupTournamentContext& context, IGroupTournamentTabHandler& tab)
      : ReactiveSystemPooled(context, {GroupTournamentMatcher::Destroyed.Added()}), _tab(tab) {}

 private:
  // Here the destroyed mark is required, where the other systems shut it out. The check for a
  // place keeps out clocks and the like, as Execute reads the place number.
  bool Filter(const GroupTournamentEntity& row) override { return row.IsDestroyed() && row.HasPlace(); }
  void Execute(const Batch& rows) override {
    for (const GroupTournamentEntity& row : rows) _tab.RemovePlace(row.Place().Value);
    // The strip with the player's own place goes with the rows; RelinkUserPlaceView decides anew
    // whether to show it.
    _tab.SwitchUserPlaceActive(false);
  }

  IGroupTournamentTabHandler& _tab;
};

class TournamentPlaceInitializeSystem : public ecs::ReactiveSystemPooled<GroupTournamentEntity> {
 public:
  TournamentPlaceInitializeSystem(GroupTournamentContext& context, IGroupTournamentTabHandler& tab)
      : ReactiveSystemPooled(context, {GroupTournamentMatcher::Place.Added()}),
        _context(context),
        _places(GetAllPlaces(context)),
        _tab(tab) {}
  // Shows the places that came before the systems started.
  void Initialize() override { Create(_places.Entities()); }

 private:
  bool Filter(const GroupTournamentEntity& row) override {
    // A row needs its place, score and nickname together; one that lacks any of them is left out.
    return !row.IsDestroyed() && row.HasPlace() && row.HasScore() && row.HasNickname();
  }
  void Execute(const Batch& rows) override {
    std::vector<GroupTournamentEntity*> created;
    for (GroupTournamentEntity& row : rows) created.push_back(&row);
    Create(created);
  }
  void Create(const std::vector<GroupTournamentEntity*>& rows) {
    // Both the start and later changes pass through here, so no row is made before the pool has
    // started. TournamentService therefore sets that mark before it updates the places.
    if (_context.IsPoolStarted()) _tab.CreatePlaces(rows);
  }

  GroupTournamentContext& _context;
  const ecs::Group<GroupTournamentEntity> _places;
  IGroupTournamentTabHandler& _tab;
};

class TournamentUserPlaceAddedSystem : public ecs::ReactiveSystemPooled<GroupTournamentEntity> {
 public:
  TournamentUserPlaceAddedSystem(GroupTournamentContext& context, IGroupTournamentTabHandler& tab)
      : ReactiveSystemPooled(context, {GroupTournamentMatcher::UserPlace.Added()}), _tab(tab) {}

 private:
  bool Filter(const GroupTournamentEntity& row) override {
    // The mark may have moved to another row before the system runs, so only a row that still has
    // it is linked.
    return !row.IsDestroyed() && row.IsUserPlace() && row.HasPlace();
  }
  void Execute(GroupTournamentEntity& row) override { _tab.RelinkUserPlaceView(row); }

  IGroupTournamentTabHandler& _tab;
};

class TournamentTypeAddedSystem : public TournamentSystem {
 public:
  TournamentTypeAddedSystem(GroupTournamentContext& context, ITournamentController& window)
      : TournamentSystem(context, GroupTournamentMatcher::Type.Added()), _window(window) {}
  // Hands over a type that was set before the start; without a tournament there is nothing to tell
  // yet.
  void Initialize() override {
    if (Tournament()) Execute(*Tournament());
  }

 private:
  void Execute(GroupTournamentEntity& tournament) override {
    _window.SetTournamentType(tournament.Type().Value);
  }

  ITournamentController& _window;
};

// Calls off the notification of the tournament's start once the player is registered.
class TournamentRegisteredAddedSystem : public TournamentSystem {
 public:
  TournamentRegisteredAddedSystem(GroupTournamentContext& context, engine::SignalBus& bus)
      : TournamentSystem(context, GroupTournamentMatcher::Registered.Added()), _bus(bus) {}

 private:
  bool Filter(const GroupTournamentEntity& tournament) override {
    // Also asks for the mark itself, so that a registration taken back before the system runs
    // cancels nothing.
    return TournamentSystem::Filter(tournament) && tournament.IsRegistered();
  }
  // One signal does for the whole batch, as it names only the kind of notification.
  void Execute(const Batch&) override {
    _bus.Fire(notifications::SignalNotificationCancel{notifications::EAlertType::TournamentStart});
  }

  engine::SignalBus& _bus;
};

}  // namespace

void BindTournamentSystems(engine::Scope& scope) {
  ecs::BindSystems<TournamentRegisteredAppIdInitializeSystem, TournamentPoolStartedAddedSystem,
                   TournamentCooldownFinishedSystem, CurrentLeagueInitializeSystem,
                   TournamentRewardInitializeSystem, TournamentRemovePlaceSystem,
                   TournamentPlaceInitializeSystem, TournamentUserPlaceAddedSystem, TournamentTypeAddedSystem,
                   TournamentRegisteredAddedSystem>(scope);
}

}  // namespace tournaments
