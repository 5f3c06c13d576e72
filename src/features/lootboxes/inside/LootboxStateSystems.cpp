/*
 * These four ECS systems carry changes in lootbox entities on to the shop and to listeners on the
 * signal bus. At start, lootboxes that exist already are offered to the shop, and one command
 * entity flagged CheckLootboxesAmount is created. After that the work runs on reactions: the
 * removal of a timer makes a free lootbox available, which replaces its amounts and clears its
 * cooldown, and those changes wake the systems that redraw the shop and fire
 * SignalFreeLootboxAvailable.
 */
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/inside/ILootboxControllers.h"
#include "features/lootboxes/inside/LootboxSystems.h"
#include "features/progress/CommandContext.h"

namespace lootboxes {

namespace {

class LootboxInitializeSystem : public ecs::System {
 public:
  LootboxInitializeSystem(LootboxContext& lootboxes, progress::CommandContext& commands,
                          IInAppLootboxesCategoryController& shop)
      : _all(lootboxes.GetGroup(LootboxMatcher::Id)), _commands(commands), _shop(shop) {}

  void Initialize() override {
    // LinkView returns at once while the shop has no shelf, and Fill links the same lootboxes
    // later, so either may come first.
    for (LootboxEntity& lootbox : _all) _shop.LinkView(lootbox);
    _commands.CreateEntity().IsCheckLootboxesAmount(true);
  }

 private:
  const ecs::Group<LootboxEntity> _all;
  progress::CommandContext& _commands;
  IInAppLootboxesCategoryController& _shop;
};

class FreeLootboxCooldownFinishedSystem : public ecs::ReactiveSystemPooled<LootboxEntity> {
 public:
  explicit FreeLootboxCooldownFinishedSystem(LootboxContext& lootboxes)
      : ReactiveSystemPooled(lootboxes, {LootboxMatcher::Timer.Removed()}) {}

 private:
  // A lootbox whose timer was removed and set again before this system ran is turned away by
  // HasTimer and goes on waiting.
  bool Filter(const LootboxEntity& lootbox) override {
    return !lootbox.IsDestroyed() && lootbox.IsFree() && !lootbox.HasTimer() && !lootbox.HasTimerTimeLeft();
  }
  void Execute(LootboxEntity& lootbox) override {
    // The amount is set to 1, not raised by 1, so a second run can't make it 2.
    lootbox.ReplaceAmount(1).ReplaceAvailableInStock(1).IsCooldown(false);
  }
};

class HideSidebarButtonSystem : public ecs::ReactiveSystemPooled<LootboxEntity> {
 public:
  HideSidebarButtonSystem(LootboxContext& lootboxes, engine::SignalBus& bus)
      : ReactiveSystemPooled(lootboxes, {LootboxMatcher::Cooldown.AddedOrRemoved()}), _bus(bus) {}

 private:
  bool Filter(const LootboxEntity& lootbox) override { return !lootbox.IsDestroyed() && lootbox.IsFree(); }
  void Execute(const ecs::Batch<LootboxEntity>& lootboxes) override {
    bool isAvailable = false;
    // One ready lootbox in the batch is enough: one cooling and one ready give true.
    for (const LootboxEntity& lootbox : lootboxes) isAvailable |= !lootbox.IsCooldown();
    _bus.Fire(SignalFreeLootboxAvailable{isAvailable});
  }

  engine::SignalBus& _bus;
};

class LootboxAmountUpdatedSystem : public ecs::ReactiveSystemPooled<LootboxEntity> {
 public:
  LootboxAmountUpdatedSystem(LootboxContext& lootboxes, IInAppLootboxesCategoryController& shop)
      : ReactiveSystemPooled(lootboxes,
                             {LootboxMatcher::AvailableInStock.Added(), LootboxMatcher::Amount.Added()}),
        _shop(shop) {}

 private:
  bool Filter(const LootboxEntity& lootbox) override { return !lootbox.IsDestroyed(); }
  void Execute(LootboxEntity& lootbox) override { _shop.UpdateAvailableInStock(lootbox); }

  IInAppLootboxesCategoryController& _shop;
};

}  // namespace

void BindLootboxStateSystems(engine::Scope& scope) {
  ecs::BindSystems<LootboxInitializeSystem, FreeLootboxCooldownFinishedSystem, HideSidebarButtonSystem,
                   LootboxAmountUpdatedSystem>(scope);
}

}  // namespace lootboxes
