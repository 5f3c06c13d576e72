/*
 * Carries out commands that arrive as entities in the CommandContext by passing their uids to the
 * board's services. A system runs when the component it names has been added to a command. The
 * board may have changed since the command was given, so the removal systems look their uids up
 * again before they act. Removing an item may create a further command, for a working unit, and is
 * followed by an attempt to fill the free room.
 */
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/board/IBoxService.h"
#include "features/board/IFreeUpgradeController.h"
#include "features/board/IHangarsFieldController.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemInteractService.h"
#include "features/board/inside/AutoMergeService.h"
#include "features/board/inside/BoardSystems.h"
#include "features/board/inside/UseItemService.h"
#include "features/boss_fight/IBossFightService.h"
#include "features/progress/ACommandSystem.h"

namespace board {

namespace {

using progress::ACommandSystem;
using progress::CommandContext;
using progress::CommandEntity;
using progress::CommandMatcher;

// Takes the batch as a whole instead of going through ACommandSystem, which hands over one command
// at a time. Three requests in one batch lead to a single call of OnAutoMerge.
class ExecuteAutoMergeSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  ExecuteAutoMergeSystem(CommandContext& commands, AutoMergeService& autoMerge)
      : ReactiveSystemPooled(commands, {CommandMatcher::ExecuteAutoMerge.Added()}), _autoMerge(autoMerge) {}

 private:
  bool Filter(const CommandEntity& command) override { return !command.IsDestroyed(); }
  // One pass over the board, however many have asked for it.
  void Execute(const ecs::Batch<CommandEntity>& commands) override {
    // The requests are used up before the pass starts, so an exception from it doesn't leave them
    // live.
    for (CommandEntity& command : commands) command.IsDestroyed(true);
    _autoMerge.OnAutoMerge();
  }

  AutoMergeService& _autoMerge;
};

class MoveUnitSystem : public ACommandSystem {
 public:
  MoveUnitSystem(CommandContext& commands, IItemInteractService& items)
      : ACommandSystem(commands, CommandMatcher::MoveItem), _items(items) {}

 private:
  void Run(const CommandEntity& command) override {
    // ItemInteractService::Move does nothing if the hangar has been filled or the item has left
    // the board in the meantime.
    _items.Move(command.MoveItem().OriginItemUid, command.MoveItem().TargetHangarUid);
  }

  IItemInteractService& _items;
};

class SwapUnitSystem : public ACommandSystem {
 public:
  SwapUnitSystem(CommandContext& commands, IItemInteractService& items)
      : ACommandSystem(commands, CommandMatcher::SwapItem), _items(items) {}

 private:
  void Run(const CommandEntity& command) override {
    _items.Swap(command.SwapItem().OriginItemUid, command.SwapItem().TargetItemUid);
  }

  IItemInteractService& _items;
};

class MergeUnitSystem : public ACommandSystem {
 public:
  MergeUnitSystem(CommandContext& commands, IItemInteractService& items)
      : ACommandSystem(commands, CommandMatcher::MergeUnit), _items(items) {}

 private:
  void Run(const CommandEntity& command) override {
    // The order of the uids matters: the merged unit takes the hangar of the target, and the
    // origin's hangar is left empty.
    _items.MergeUnit(command.MergeUnit().OriginUnitUid, command.MergeUnit().TargetUnitUid);
  }

  IItemInteractService& _items;
};

class FreeUpgradeUnitSystem : public ACommandSystem {
 public:
  FreeUpgradeUnitSystem(CommandContext& commands, IFreeUpgradeController* freeUpgrade)
      : ACommandSystem(commands, CommandMatcher::FreeUpgradeUnit), _freeUpgrade(freeUpgrade) {}

 private:
  void Run(const CommandEntity& command) override {
    // The controller is optional, and without it the command has no effect here.
    if (_freeUpgrade) _freeUpgrade->OnFreeUpgradeUnit(command.FreeUpgradeUnit().UnitUid);
  }

  IFreeUpgradeController* _freeUpgrade;
};

class UseItemSytem : public ACommandSystem {
 public:
  UseItemSytem(CommandContext& commands, UseItemService& items)
      : ACommandSystem(commands, CommandMatcher::UseItem), _items(items) {}

 private:
  void Run(const CommandEntity& command) override { _items.UseItem(command.UseItem().UnitUid); }

  UseItemService& _items;
};

class RemoveItemSystem : public ACommandSystem {
 public:
  RemoveItemSystem(CommandContext& commands, ItemContext& items, GameContext& game, IHangarsService& hangars,
                   IBoxService& boxes, boss_fight::IBossFightService* bossFight)
      : ACommandSystem(commands, CommandMatcher::RemoveItem),
        _commands(commands),
        _items(items),
        _game(game),
        _hangars(hangars),
        _boxes(boxes),
        _bossFight(bossFight) {}

 private:
  void Execute(const ecs::Batch<CommandEntity>& commands) override {
    // The whole batch goes through Run first, so that the queue sees the hangars freed by all of
    // it. A merge gives two RemoveItem commands, and if both are in one batch the queue is tried
    // once.
    ReactiveSystemPooled::Execute(commands);
    _boxes.SpawnBoxesFromQueue();
    if (_bossFight && IsGameState(_game, EGameState::BossFight)) _bossFight->SpawnUnitsInHangars();
  }
  void Run(const CommandEntity& command) override {
    ItemEntity* item = _items.GetEntityWithItemUid(command.RemoveItem().ItemUid);
    // Two commands may name the same item. The second one finds it gone or destroyed and stops
    // here, so a working unit isn't reported twice.
    if (!item || item->IsDestroyed()) return;
    if (item->IsWorkingItem()) _commands.CreateEntity().AddRemoveWorkingUnit(item->ItemUid().Value);
    // Does nothing for an item that MergeUnit or RemoveUnit has already taken out of its hangar,
    // so a new owner of that hangar stays in place.
    _hangars.RemoveItem(*item);
    item->IsDestroyed(true);
  }

  CommandContext& _commands;
  ItemContext& _items;
  GameContext& _game;
  IHangarsService& _hangars;
  IBoxService& _boxes;
  boss_fight::IBossFightService* _bossFight;
};

class RemoveHangarSystem : public ACommandSystem {
 public:
  RemoveHangarSystem(CommandContext& commands, HangarContext& hangars, IHangarsFieldController& field)
      : ACommandSystem(commands, CommandMatcher::RemoveHangar), _hangars(hangars), _field(field) {}

 private:
  // A hangar that is skipped here stays on the board until UpdateHangarsAmount counts again and
  // gives new commands.
  void Run(const CommandEntity& command) override {
    HangarEntity* hangar = _hangars.GetEntityWithHangarUid(command.RemoveHangar().HangarUid);
    // Something may have come in since the command was given.
    if (!hangar || hangar->IsDestroyed() || hangar->HasItemUid()) return;
    _field.RemoveHangar(hangar->HangarUid().Value, hangar->HangarType().Value);
    hangar->IsDestroyed(true);
  }

  HangarContext& _hangars;
  IHangarsFieldController& _field;
};

}  // namespace

void BindCommandSystems(engine::Scope& scope) {
  ecs::BindSystems<ExecuteAutoMergeSystem, MoveUnitSystem, SwapUnitSystem, MergeUnitSystem,
                   FreeUpgradeUnitSystem, UseItemSytem, RemoveHangarSystem, RemoveItemSystem>(scope);
}

}  // namespace board
