/*
 * Creates units and boxes in the item context and looks some of them up again. Creation goes
 * through the catalogue and takes a uid from the generator or from the caller. The finders give
 * nullptr, and the tutorial search an empty pair, when nothing fits.
 */
#include "features/board/inside/ItemService.h"

namespace board {

namespace {

ItemEntity* FirstOf(ecs::Group<ItemEntity> group) {
  for (ItemEntity& item : group) return &item;
  return nullptr;
}

}  // namespace

ItemEntity& ItemService::CreateUnitById(int unitId) {
  return CreateUnit(_items, _catalogue.Get(unitId), _uids->Next());
}
ItemEntity& ItemService::CreateUnitByLevel(int level) {
  return CreateUnit(_items, _catalogue.GetByLevel(level), _uids->Next());
}
// A box with a unit that doesn't exist could never be opened, and would keep its hangar for ever.
ItemEntity& ItemService::CreateBox(int unitId, EBoxType boxType) {
  // The qualifier is needed: inside the class a plain CreateBox would find the member functions,
  // not the free one.
  return board::CreateBox(_items, _catalogue.Get(unitId).Id, boxType, _uids->Next());
}
ItemEntity& ItemService::CreateUnitById(int unitId, core::Uid uid) {
  // This uid comes from the caller, so the generator is told of it before the unit is made.
  _uids->Reserve(uid);
  return CreateUnit(_items, _catalogue.Get(unitId), uid);
}
ItemEntity& ItemService::CreateBox(int unitId, EBoxType boxType, core::Uid uid) {
  _uids->Reserve(uid);
  return board::CreateBox(_items, _catalogue.Get(unitId).Id, boxType, uid);
}

// With the units in hangar order, the first one that has an equal further on is paired with its
// nearest equal. Levels 2, 1, 3, 1 give the second and the fourth unit.
IItemService::Pair ItemService::GetTutorialMergeable() {
  std::vector<ItemEntity*> units = GetIdleUnitGroup(_items).Entities();
  std::stable_sort(units.begin(), units.end(), [](const ItemEntity* a, const ItemEntity* b) {
    return a->HangarIndex().Value < b->HangarIndex().Value;
  });
  for (auto origin = units.begin(); origin != units.end(); ++origin) {
    const auto target = std::find_if(origin + 1, units.end(), [origin](const ItemEntity* unit) {
      return unit->ItemLevel().Value == (*origin)->ItemLevel().Value;
    });
    if (target != units.end()) return {*origin, *target};
  }
  return {};
}

ItemEntity* ItemService::FindIdleUnit() { return FirstOf(GetIdleUnitGroup(_items)); }
ItemEntity* ItemService::FindWorkingUnit() { return FirstOf(GetWorkingUnitGroup(_items)); }
ItemEntity* ItemService::FindBox() { return FirstOf(GetHangarBoxGroup(_items)); }

}  // namespace board
