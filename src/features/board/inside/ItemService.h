/*
 * Declares the factory and the lookups for board items, which work on a shared item context, a
 * read-only catalogue and a uid generator.
 */
#pragma once

#include "core/IUidGenerator.h"
#include "engine/Scope.h"
#include "features/board/BoardEntities.h"
#include "features/board/IItemService.h"

namespace board {

using ItemUids = engine::Identified<core::IUidGenerator, core::EUidGeneratorInjectionType::Item>;

class ItemService : public IItemService {
 public:
  ItemService(ItemContext& items, const ItemsDatabase& catalogue, ItemUids uids)
      : _items(items), _catalogue(catalogue), _uids(uids) {}

  ItemEntity& CreateUnitById(int unitId) override;
  ItemEntity& CreateUnitByLevel(int level) override;
  ItemEntity& CreateBox(int unitId, EBoxType boxType) override;
  // The overloads with a uid are for an item whose uid is already settled; the others draw a new
  // one.
  ItemEntity& CreateUnitById(int unitId, core::Uid uid) override;
  ItemEntity& CreateBox(int unitId, EBoxType boxType, core::Uid uid) override;

  Pair GetTutorialMergeable() override;
  // The finders return one match out of possibly several, or nullptr, so callers must check.
  ItemEntity* FindIdleUnit() override;
  ItemEntity* FindWorkingUnit() override;
  ItemEntity* FindBox() override;

 private:
  ItemContext& _items;
  const ItemsDatabase& _catalogue;
  ItemUids _uids;
};

}  // namespace board
