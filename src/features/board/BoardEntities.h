// How the things on the board are made and found. Groups have no order that means anything: hangars and what
// stands in them are ordered by their index.
#pragma once

#include "features/board/GameContext.h"
#include "features/board/HangarContext.h"
#include "features/board/InputContext.h"
#include "features/board/ItemContext.h"
#include "features/board/ItemsDatabase.h"

namespace board {

// New items stand in no hangar yet.
ItemEntity& CreateUnit(ItemContext& items, const ItemVo& itemInfo, core::Uid uid);
ItemEntity& CreateBox(ItemContext& items, int unitId, EBoxType type, core::Uid uid);

// Units in hangars, also those that are out on the track.
ecs::Group<ItemEntity> GetUnitGroup(ItemContext& items);
ecs::Group<ItemEntity> GetWorkingUnitGroup(ItemContext& items);
ecs::Group<ItemEntity> GetIdleUnitGroup(ItemContext& items);
ecs::Group<ItemEntity> GetHangarBoxGroup(ItemContext& items);
// Boxes that wait for a free hangar.
ecs::Group<ItemEntity> GetQueueBoxGroup(ItemContext& items);

HangarEntity& CreateHangar(HangarContext& hangars, core::Uid hangarUid, int index, EHangarType type);

ecs::Group<HangarEntity> GetHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetFreeHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetOccupiedHangarGroup(HangarContext& hangars);
// The board's own.
ecs::Group<HangarEntity> GetDefaultHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetFreeDefaultHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetOccupiedDefaultHangarGroup(HangarContext& hangars);
// The platforms of the boss fight.
ecs::Group<HangarEntity> GetBossBattleHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetFreeBossBattleHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetBossFightHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetFreeBossFightHangarGroup(HangarContext& hangars);
ecs::Group<HangarEntity> GetOccupiedBossFightHangarGroup(HangarContext& hangars);
// Those that the dragged unit could merge in.
ecs::Group<HangarEntity> GetSameHangarGroup(HangarContext& hangars);

std::vector<HangarEntity*> InOrder(const ecs::Group<HangarEntity>& hangars);

// False for every state before the game scene has started.
bool IsGameState(GameContext& game, EGameState state);

InputEntity& CreateDrag(InputContext& input, core::Uid originId, engine::Vector2 position);
// The drags that go on or have ended in this frame; at most one of them hasn't ended.
ecs::Group<InputEntity> GetDragGroup(InputContext& input);
// The item's drag, rather the one that goes on than one that has ended. Throws when there is none.
InputEntity& GetByOrigin(InputContext& input, core::Uid originId);

}  // namespace board
