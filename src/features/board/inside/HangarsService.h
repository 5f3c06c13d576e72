/*
 * Declares the service that creates hangars and puts items into them or takes them out. The uid
 * generator is picked by its Hangar tag, while indexes come from a counter of its own, so a
 * hangar's place in the order doesn't depend on its uid.
 */
#pragma once

#include "core/IUidGenerator.h"
#include "engine/Scope.h"
#include "features/board/BoardEntities.h"
#include "features/board/IHangarsService.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"

namespace board {

using HangarUids = engine::Identified<core::IUidGenerator, core::EUidGeneratorInjectionType::Hangar>;

class HangarsService : public IHangarsService {
 public:
  HangarsService(HangarContext& hangars, ItemContext& items, HangarUids uids,
                 const boss_fight::BossFightSettingsDatabase& bossFight)
      : _hangars(hangars), _items(items), _uids(uids), _bossFight(bossFight) {}

  HangarEntity& CreateHangar(EHangarType hangarType) override;
  HangarEntity& CreateHangar(core::Uid hangarUid, EHangarType hangarType) override;
  // Throws if the item already has a hangar.
  HangarEntity& CreateHangar(core::Uid hangarUid, EHangarType hangarType, core::Uid itemUid,
                             EItemAdditionType itemAdditionType) override;
  void CreateBossFightHangars() override;

  void Occupy(HangarEntity& hangar, ItemEntity& item, EItemAdditionType itemAdditionType) override;
  // Throws if there is no hangar with this uid.
  void Occupy(core::Uid hangarUid, ItemEntity& item, EItemAdditionType itemAdditionType) override;
  // Does nothing for an item that is in no hangar.
  void RemoveItem(ItemEntity& item) override;

  bool CheckFreeDefaultHangarExists() override;
  HangarEntity* FindFreeDefaultHangar() override;

 private:
  HangarContext& _hangars;
  ItemContext& _items;
  HangarUids _uids;
  const boss_fight::BossFightSettingsDatabase& _bossFight;
  int _nextIndex = 0;  // for hangars of all types, and never used again
};

}  // namespace board
