/*
 * Connects the contexts to two scopes, the project's and the game scene's. For each scope it binds
 * the contexts, adds one EventSystems per context, and last binds a MainBootstrap, which receives
 * the scope's own contexts and its systems sorted by a run order.
 */
#include "app/EcsInstallers.h"

#include "app/Contexts.h"
#include "app/MainBootstrap.h"
#include "app/RunOrder.h"
#include "app/TimerSystems.h"
#include "ecs/EventSystems.h"
#include "engine/Scope.h"

namespace app {

namespace {

// The order is that of the end of a frame, when each context lets go of its destroyed entities.
template <class... TContexts>
void BindContexts(engine::Scope& scope, TContexts&... contexts) {
  (scope.BindInstance<TContexts, ecs::AnyContext>(contexts), ...);
  (scope.Bind<ecs::EventSystems>().As<ecs::System>().From(
       [&contexts](engine::Scope&) { return new ecs::EventSystems(contexts); }),
   ...);
}

// The span doesn't own the names and is read only when the factory runs, so the array behind it
// must still exist then.
void BindBootstrap(engine::Scope& scope, std::span<const char* const> order) {
  scope.Bind<MainBootstrap>().As<core::IBootstrap>().From([order](engine::Scope& own) {
    return new MainBootstrap(own.AllOwn<ecs::AnyContext>(), InRunOrder(order, own.AllOwn<ecs::System>()));
  });
}

}  // namespace

void InstallProjectEcs(engine::Scope& scope, Contexts& c) {
  // Here Currency lets go of its destroyed entities first and Gamble last.
  BindContexts(scope, c.Currency, c.Command, c.Action, c.PlayerProfile, c.Card, c.Skill, c.Parameter,
               c.Lootbox, c.BingoNFT, c.BingoNFTRecipe, c.WorkingUnit, c.Hangar, c.Item, c.Input, c.Holder,
               c.Tutorial, c.UnitShop, c.DayStreak, c.GroupTournament, c.GroupTournamentEvent,
               c.GroupTournamentLeague, c.Advertisement, c.Deposit, c.Gamble);
  BindBootstrap(scope, ProjectRunOrder());
}

void InstallGameEcs(engine::Scope& scope, Contexts& contexts) {
  BindContexts(scope, contexts.Game, contexts.Jackpot, contexts.BingoJackpot, contexts.BossFight);
  BindTimerSystems(scope);
  BindBootstrap(scope, GameRunOrder());
}

}  // namespace app
