/*
 * Keeps two jackpot pools, the lootboxes' and the bingo's, moving between the server's replies.
 * One set of templates does the work; LootboxPool and BingoPool tell it which context, commands
 * and requests to use. A screen's signal starts the asking, and each reply becomes an update
 * command. That command either sets a new goal for the shown amount or, after a win, issues a
 * start command that begins below the pool. An interval system then adds a step at a time until
 * the goal is met, and a new time of the last win brings a request for the winners.
 */
#include "features/lootboxes/inside/JackpotPools.h"

#include "core/AIntervalExecuteSystem.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/bingo/BingoJackpotContext.h"
#include "features/bingo/IBingoController.h"
#include "features/lootboxes/JackpotContext.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/inside/IJackpotInappPanelController.h"
#include "features/progress/ACommandSystem.h"
#include "net/IWebSockets.h"

namespace lootboxes {

namespace {

using engine::Decimal;
using progress::ACommandSystem;
using progress::CommandContext;
using progress::CommandEntity;
using progress::CommandMatcher;

// Both jackpots work alike, each with names of its own.

struct LootboxPool {
  using Context = JackpotContext;
  using Entity = JackpotEntity;
  using IScreen = IJackpotInappPanelController;
  using SignalGet = SignalGetJackpotPool;
  using SignalPool = SignalJackpotPool;

  // Pointers to members, which the templates apply with .* to a context or a command. Shown is the
  // amount on the screen, Actual the goal it moves to, and Step what each interval adds.
  static constexpr auto Settings = &JackpotsVo::LootboxJackpotVo;
  static constexpr auto Shown = &Context::JackpotPool;
  static constexpr auto SetShown = &Context::ReplaceJackpotPool;
  static constexpr auto Actual = &Context::JackpotActualPool;
  static constexpr auto SetActual = &Context::ReplaceJackpotActualPool;
  static constexpr auto Step = &Context::JackpotPoolIntervalPart;
  static constexpr auto SetStep = &Context::ReplaceJackpotPoolIntervalPart;
  static constexpr auto LastWin = &Context::JackpotLastWinTimeS;
  static constexpr auto SetLastWin = &Context::ReplaceJackpotLastWinTimeS;
  static constexpr auto HasLastWin = JackpotMatcher::JackpotLastWinTimeS;

  // The commands: Update carries a reply to AJackpotPollUpdateSystem, which may pass the pool on
  // in Start to AJackpotPoolStartUpdateSystem.
  static constexpr auto HasUpdate = CommandMatcher::JackpotPoolUpdate;
  static constexpr auto Update = &CommandEntity::JackpotPoolUpdate;
  static constexpr auto AddUpdate = &CommandEntity::AddJackpotPoolUpdate;
  static constexpr auto HasStart = CommandMatcher::JackpotPoolStartUpdate;
  static constexpr auto Start = &CommandEntity::JackpotPoolStartUpdate;
  static constexpr auto AddStart = &CommandEntity::AddJackpotPoolStartUpdate;

  static void Listen(IScreen& screen) { screen.JackpotPoolListen(); }
  // Neither request returns anything; the pool comes back later as SignalPool.
  static void AskForPool(net::IWebSockets& webSockets) { webSockets.GetLootboxJackpotPool(); }
  static void AskForWinners(net::IWebSockets& webSockets) { webSockets.GetLootboxJackpotWinnersInfo(); }
};

// Each name in LootboxPool needs its counterpart here, because the same templates are instantiated
// with both.
struct BingoPool {
  using Context = bingo::BingoJackpotContext;
  using Entity = bingo::BingoJackpotEntity;
  using IScreen = bingo::IBingoController;
  using SignalGet = SignalGetBingoJackpotPool;
  using SignalPool = SignalBingoJackpotPool;

  static constexpr auto Settings = &JackpotsVo::BingoJackpotVo;
  static constexpr auto Shown = &Context::BingoJackpotPool;
  static constexpr auto SetShown = &Context::ReplaceBingoJackpotPool;
  static constexpr auto Actual = &Context::BingoJackpotActualPool;
  static constexpr auto SetActual = &Context::ReplaceBingoJackpotActualPool;
  static constexpr auto Step = &Context::BingoJackpotPoolIntervalPart;
  static constexpr auto SetStep = &Context::ReplaceBingoJackpotPoolIntervalPart;
  static constexpr auto LastWin = &Context::BingoJackpotLastWinTimeS;
  static constexpr auto SetLastWin = &Context::ReplaceBingoJackpotLastWinTimeS;
  static constexpr auto HasLastWin = bingo::BingoJackpotMatcher::BingoJackpotLastWinTimeS;

  static constexpr auto HasUpdate = CommandMatcher::BingoJackpotPoolUpdate;
  static constexpr auto Update = &CommandEntity::BingoJackpotPoolUpdate;
  static constexpr auto AddUpdate = &CommandEntity::AddBingoJackpotPoolUpdate;
  static constexpr auto HasStart = CommandMatcher::BingoJackpotPoolStartUpdate;
  static constexpr auto Start = &CommandEntity::BingoJackpotPoolStartUpdate;
  static constexpr auto AddStart = &CommandEntity::AddBingoJackpotPoolStartUpdate;

  static void Listen(IScreen& screen) { screen.BingoJackpotPoolListen(); }
  static void AskForPool(net::IWebSockets& webSockets) { webSockets.GetBingoJackpotPool(); }
  static void AskForWinners(net::IWebSockets& webSockets) { webSockets.GetBingoJackpotWinnersInfo(); }
};

// Asks for the pool while a screen shows it.
template <class TPool>
class AJackpotService : public engine::IInitializable {
 public:
  AJackpotService(engine::SignalBus& bus, engine::Timers& timers, CommandContext& commands,
                  net::IWebSockets& webSockets, const JackpotsDatabase& jackpots)
      : _bus(bus), _timers(timers), _commands(commands), _webSockets(webSockets), _jackpots(jackpots) {}

  void Initialize() override {
    // A reply isn't applied at once but becomes a command, which leaves changes of the context to
    // the systems.
    _subscriptions +=
        _bus.Subscribe<typename TPool::SignalPool>([this](const typename TPool::SignalPool& signal) {
          (_commands.CreateEntity().*TPool::AddUpdate)(signal.Pool, signal.LastWinTimeS);
        });
    _subscriptions +=
        _bus.Subscribe<typename TPool::SignalGet>([this](const typename TPool::SignalGet& signal) {
          // Ends the running timer first, so that a second signal to listen restarts the asking
          // instead of doubling it. Signals aren't counted: the latest one decides.
          _asking = {};
          if (!signal.IsListen) return;
          // The setting is in seconds and goes to the timer unconverted. It is read at each signal
          // to listen.
          _asking = _timers.Every((_jackpots.JackpotsVo.*TPool::Settings).RequestRetryTimeMs,
                                  [this] { TPool::AskForPool(_webSockets); });
          // The screen shouldn't have to wait a whole interval for its first amount.
          TPool::AskForPool(_webSockets);
        });
  }

 private:
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  CommandContext& _commands;
  net::IWebSockets& _webSockets;
  const JackpotsDatabase& _jackpots;
  // Owns the repeated request; empty while nobody listens.
  engine::Subscription _asking;
  engine::Subscriptions _subscriptions;
};
// A class of its own for each pool gives the scope something to bind; the constructor is
// inherited.
struct JackpotService : AJackpotService<LootboxPool> {
  using AJackpotService::AJackpotService;
};
struct BingoJackpotService : AJackpotService<BingoPool> {
  using AJackpotService::AJackpotService;
};

// Puts the four values at 0 before the first reply, since the systems below read them without
// asking whether they are there.
template <class TPool>
class AJackpotInitializeSystem : public ecs::System {
 public:
  AJackpotInitializeSystem(typename TPool::Context& jackpot, typename TPool::IScreen* screen)
      : _jackpot(jackpot), _screen(screen) {}

  void Initialize() override {
    (_jackpot.*TPool::SetShown)(0);
    (_jackpot.*TPool::SetActual)(0);
    (_jackpot.*TPool::SetStep)(0);
    (_jackpot.*TPool::SetLastWin)(0);
    // Comes last, because a screen that listens needs the pool to exist. Without a screen the
    // pointer is null and the values are set all the same.
    if (_screen) TPool::Listen(*_screen);
  }

 private:
  typename TPool::Context& _jackpot;
  typename TPool::IScreen* const _screen;
};
struct JackpotInitializeSystem : AJackpotInitializeSystem<LootboxPool> {
  using AJackpotInitializeSystem::AJackpotInitializeSystem;
};
struct BingoJackpotInitializeSystem : AJackpotInitializeSystem<BingoPool> {
  using AJackpotInitializeSystem::AJackpotInitializeSystem;
};

// Moves the pool from `from` to `to` until the server is asked again.
template <class TPool>
void Climb(typename TPool::Context& jackpot, const JackpotsDatabase& jackpots, const Decimal& from,
           const Decimal& to) {
  (jackpot.*TPool::SetShown)(from);
  (jackpot.*TPool::SetActual)(to);
  (jackpot.*TPool::SetStep)((jackpots.JackpotsVo.*TPool::Settings).GetPoolIntervalAmount(from, to));
}

// What the server told.
template <class TPool>
class AJackpotPollUpdateSystem : public ACommandSystem {
 public:
  AJackpotPollUpdateSystem(CommandContext& commands, typename TPool::Context& jackpot,
                           const JackpotsDatabase& jackpots)
      : ACommandSystem(commands, TPool::HasUpdate),
        _commands(commands),
        _jackpot(jackpot),
        _jackpots(jackpots) {}

 private:
  void Run(const CommandEntity& command) override {
    const auto [pool, lastWin] = (command.*TPool::Update)();
    // The exchange has to stand first: behind the comparison it would be skipped whenever the
    // times differ, and the flag would survive the first reply. That reply always goes this way,
    // or else the amount would climb up from the initial 0. Actual stays untouched here, as the
    // start command sets it.
    if (std::exchange(_isFirstUpdate, false) || lastWin != (_jackpot.*TPool::LastWin)().Value) {
      (_jackpot.*TPool::SetLastWin)(lastWin);
      (_commands.CreateEntity().*TPool::AddStart)(pool);
    } else {
      // Starts from the last goal, not from the amount shown, so a screen that lags behind catches
      // up at once. With a goal of 1000, a new pool of 1030, 30 seconds between requests and 2
      // between steps, there are 30 / 2 = 15 steps of 30 / 15 = 2. The Decimal is a copy on
      // purpose: Climb takes it by reference and replaces Actual before it works out the step.
      Climb<TPool>(_jackpot, _jackpots, Decimal((_jackpot.*TPool::Actual)().Value), pool);
    }
  }

  CommandContext& _commands;
  typename TPool::Context& _jackpot;
  const JackpotsDatabase& _jackpots;
  // The time in the context can't tell this, because its initial 0 may also mean that nobody has
  // won yet.
  bool _isFirstUpdate = true;
};
struct JackpotPollUpdateSystem : AJackpotPollUpdateSystem<LootboxPool> {
  using AJackpotPollUpdateSystem::AJackpotPollUpdateSystem;
};
struct BingoJackpotPollUpdateSystem : AJackpotPollUpdateSystem<BingoPool> {
  using AJackpotPollUpdateSystem::AJackpotPollUpdateSystem;
};

// After a win, and when the pool is first seen, it grows from a little below.
template <class TPool>
class AJackpotPoolStartUpdateSystem : public ACommandSystem {
 public:
  AJackpotPoolStartUpdateSystem(CommandContext& commands, typename TPool::Context& jackpot,
                                const JackpotsDatabase& jackpots)
      : ACommandSystem(commands, TPool::HasStart), _jackpot(jackpot), _jackpots(jackpots) {}

 private:
  void Run(const CommandEntity& command) override {
    const Decimal pool = (command.*TPool::Start)().Pool;
    // With a rollback of 3 percent the share is 0.03, so a pool of 1000 starts at 970; 15 steps of
    // 2 then lead back to 1000. A rollback of 0 shows the whole pool at once, with a step of 0.
    const Decimal start = pool * (1 - (_jackpots.JackpotsVo.*TPool::Settings).RollbackShare());
    Climb<TPool>(_jackpot, _jackpots, start, pool);
  }

  typename TPool::Context& _jackpot;
  const JackpotsDatabase& _jackpots;
};
struct JackpotPoolStartUpdateSystem : AJackpotPoolStartUpdateSystem<LootboxPool> {
  using AJackpotPoolStartUpdateSystem::AJackpotPoolStartUpdateSystem;
};
struct BingoJackpotPoolStartUpdateSystem : AJackpotPoolStartUpdateSystem<BingoPool> {
  using AJackpotPoolStartUpdateSystem::AJackpotPoolStartUpdateSystem;
};

// Adds one step to the shown amount at each interval, whether or not a screen listens.
template <class TPool>
class AUpdateJackpotPoolSystem : public core::AIntervalExecuteSystem {
 public:
  AUpdateJackpotPoolSystem(core::ITimeProvider& time, typename TPool::Context& jackpot,
                           const JackpotsDatabase& jackpots)
      : AIntervalExecuteSystem(time), _jackpot(jackpot) {
    // Climb derives the step from this same setting. Both have to agree, or the climb won't last
    // just until the next request.
    SetInterval(static_cast<float>((jackpots.JackpotsVo.*TPool::Settings).PoolUpdateFrequencyMs));
  }

 private:
  void UpdateInterval() override {
    // A growing pool stops at its goal, even if the next reply is late: from 1029 a step of 2
    // would give 1031, and min makes it 1030.
    const Decimal next = (_jackpot.*TPool::Shown)().Value + (_jackpot.*TPool::Step)().Value;
    (_jackpot.*TPool::SetShown)(std::min(next, (_jackpot.*TPool::Actual)().Value));
  }

  typename TPool::Context& _jackpot;
};
struct UpdateJackpotPoolSystem : AUpdateJackpotPoolSystem<LootboxPool> {
  using AUpdateJackpotPoolSystem::AUpdateJackpotPoolSystem;
};
struct BingoUpdateJackpotPoolSystem : AUpdateJackpotPoolSystem<BingoPool> {
  using AUpdateJackpotPoolSystem::AUpdateJackpotPoolSystem;
};

// Asks for the winners when the time of the last win is set. Replies that bring no new win leave
// that time alone, and so cause no request.
template <class TPool>
class AJackpotWinnersRequestSystem : public ecs::ReactiveSystemPooled<typename TPool::Entity> {
 public:
  AJackpotWinnersRequestSystem(typename TPool::Context& jackpot, net::IWebSockets& webSockets)
      : ecs::ReactiveSystemPooled<typename TPool::Entity>(jackpot, {TPool::HasLastWin.Added()}),
        _jackpot(jackpot),
        _webSockets(webSockets) {}

 private:
  // The entity may have been destroyed between the change and this run.
  bool Filter(const typename TPool::Entity& jackpot) override { return !jackpot.IsDestroyed(); }
  void Execute(typename TPool::Entity&) override {
    // AJackpotInitializeSystem sets the time too, to 0, and that must not cause a request: without
    // a win there are no winners to ask for.
    if ((_jackpot.*TPool::LastWin)().Value != 0) TPool::AskForWinners(_webSockets);
  }

  typename TPool::Context& _jackpot;
  net::IWebSockets& _webSockets;
};
struct JackpotWinnersRequestSystem : AJackpotWinnersRequestSystem<LootboxPool> {
  using AJackpotWinnersRequestSystem::AJackpotWinnersRequestSystem;
};
struct BingoJackpotWinnersRequestSystem : AJackpotWinnersRequestSystem<BingoPool> {
  using AJackpotWinnersRequestSystem::AJackpotWinnersRequestSystem;
};

}  // namespace

// Binds the same set for each pool: a service that talks to the server, and five systems, named in
// the order in which a reply passes through them. Whatever is added for one pool has to be added
// for the other by hand.
void BindJackpotPools(engine::Scope& scope) {
  scope.Bind<JackpotService>();
  scope.Bind<BingoJackpotService>();
  ecs::BindSystems<JackpotInitializeSystem, JackpotPollUpdateSystem, JackpotPoolStartUpdateSystem,
                   UpdateJackpotPoolSystem, JackpotWinnersRequestSystem>(scope);
  ecs::BindSystems<BingoJackpotInitializeSystem, BingoJackpotPollUpdateSystem,
                   BingoJackpotPoolStartUpdateSystem, BingoUpdateJackpotPoolSystem,
                   BingoJackpotWinnersRequestSystem>(scope);
}

}  // namespace lootboxes
