/*
 * Gives each kind of countdown a pair of systems, one for initializing its timer and one for its
 * replacement, and binds them all. The work is done in the two core templates; the structs add
 * only a name and the context they work on, and inherit the constructors so that a scope can build
 * them with the same arguments. In gameOrder each Initialize system stands above its Replaced
 * partner.
 */
#include "app/TimerSystems.h"

#include "core/TimerSystems.h"
#include "engine/Scope.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/cards/CardContext.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/skills/SkillContext.h"
#include "features/streak/DayStreakContext.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/unit_shop/UnitShopContext.h"

namespace app {

namespace {

// Classes of their own, since a system finds its place in the run order by its class's name.
struct UnitShopTimerInitializeSystem : core::ATimerInitializeSystem<unit_shop::UnitShopContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct UnitShopTimerReplacedSystem : core::ATimerReplacedSystem<unit_shop::UnitShopContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
// The class says "Nft" where the context says "NFT". The run order has the class's spelling, so
// that one counts.
struct BingoNftTimerInitializeSystem : core::ATimerInitializeSystem<bingo::BingoNFTContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct BingoNftTimerReplacedSystem : core::ATimerReplacedSystem<bingo::BingoNFTContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
// Coaches have no context of their own here: their timers run on the cards' context.
struct CoachTimerInitializeSystem : core::ATimerInitializeSystem<cards::CardContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct CoachTimerReplacedSystem : core::ATimerReplacedSystem<cards::CardContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
struct LootboxTimerInitializeSystem : core::ATimerInitializeSystem<lootboxes::LootboxContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct LootboxTimerReplacedSystem : core::ATimerReplacedSystem<lootboxes::LootboxContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
struct StreakTimerInitializeSystem : core::ATimerInitializeSystem<streak::DayStreakContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct StreakTimerReplacedSystem : core::ATimerReplacedSystem<streak::DayStreakContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
struct TournamentTimerInitializeSystem : core::ATimerInitializeSystem<tournaments::GroupTournamentContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct TournamentTimerReplacedSystem : core::ATimerReplacedSystem<tournaments::GroupTournamentContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};
// This pair has its place far down in gameOrder, below the boss fight's victory and defeat
// systems, while the other timers come before those.
struct SkillTimerInitializeSystem : core::ATimerInitializeSystem<skills::SkillContext> {
  using ATimerInitializeSystem::ATimerInitializeSystem;
};
struct SkillTimerReplacedSystem : core::ATimerReplacedSystem<skills::SkillContext> {
  using ATimerReplacedSystem::ATimerReplacedSystem;
};

}  // namespace

// The order of this list doesn't set the order of running; gameOrder does. A new countdown
// therefore takes three steps: its two structs, their entries here and their names in gameOrder.
// If the last is forgotten, the systems are bound but InRunOrder leaves them out.
void BindTimerSystems(engine::Scope& scope) {
  ecs::BindSystems<UnitShopTimerInitializeSystem, UnitShopTimerReplacedSystem, BingoNftTimerInitializeSystem,
                   BingoNftTimerReplacedSystem, CoachTimerInitializeSystem, CoachTimerReplacedSystem,
                   LootboxTimerInitializeSystem, LootboxTimerReplacedSystem, StreakTimerInitializeSystem,
                   StreakTimerReplacedSystem, TournamentTimerInitializeSystem, TournamentTimerReplacedSystem,
                   SkillTimerInitializeSystem, SkillTimerReplacedSystem>(scope);
}

}  // namespace app
