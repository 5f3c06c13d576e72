/*
 * Rebuilds the player's state from a loaded save. The profile comes first, then the board in the
 * order that its parts refer to each other, then shop counts, currency, skills and coaches. The
 * records are only read; the factories and contexts passed to this class make the entities.
 */
#include "core/saves/PlayerProfileInitializer.h"

#include "engine/Log.h"
#include "features/economy/CurrencyEntities.h"
#include "features/economy/CurrencyVo.h"
#include "features/profile/PlayerProfile.h"

namespace core {

namespace {

template <class TRecord, class TRestore>
void RestoreEach(const std::vector<TRecord>& records, TRestore restore) {
  for (const TRecord& record : records) {
    engine::Guard(typeid(PlayerProfileInitializer), [&] { restore(record); });
  }
}

}  // namespace

void PlayerProfileInitializer::SetPlayerProfile(const PlayerMigratable& save) {
  // The profile entity is used unchecked, so it must exist before this call.
  profile::UpdatePlayerProfile(*_player.PlayerProfileEntity(), save);

  // The items before the hangars that they stand in, and both before the track.
  RestoreEach(save.Units, [this](const board::UnitState& unit) { _items.CreateUnitById(unit.Id, unit.Uid); });
  RestoreEach(save.Boxs,
              [this](const board::BoxState& box) { _items.CreateBox(box.Id, box.TypeBox, box.Uid); });
  RestoreEach(save.Hangars, [this](const board::HangarState& hangar) {
    if (hangar.Uid == Uid::Empty) return;
    // Uid::Empty as the item means that nothing stands in the hangar; any other value must name a
    // unit or box created above.
    if (hangar.ItemId == Uid::Empty) {
      _hangars.CreateHangar(hangar.Uid, board::EHangarType::Common);
    } else {
      _hangars.CreateHangar(hangar.Uid, board::EHangarType::Common, hangar.ItemId,
                            board::EItemAdditionType::None);
    }
  });
  RestoreEach(save.BoxsQueue,
              [this](const board::BoxState& box) { _boxes.CreateBoxForQueue(box.Id, box.TypeBox); });
  RestoreEach(save.WorkingUnits, [this](const economy::WorkingUnitState& unit) {
    _workingUnits.CreateWorkingUnit(unit.Uid, unit.Progress);
  });

  RestoreEach(save.BuyedItems, [this](const unit_shop::BoughtItemState& item) {
    // The catalogue may have changed since.
    if (auto* shopItem = _unitShop.GetEntityWithId(item.Id)) shopItem->ReplaceBoughtCount(item.Count);
  });
  RestoreEach(save.Currencies, [this](const economy::CurrencyState& currency) {
    // Only the soft currency is taken from this list; records of other types are skipped.
    if (currency.Type != economy::ECurrencyType::Soft) return;
    const economy::CurrencyVo soft = economy::CurrencyVo::Deserialize(currency);
    economy::CreateEntityWithType(_currencies, soft.Value, soft.Type);
  });
  RestoreEach(save.Skills,
              [this](const cards::SkillState& skill) { _commands.CreateEntity().AddRecoverySkill(skill); });
  RestoreEach(save.ActiveCoaches,
              [this](const cards::CardState& coach) { _commands.CreateEntity().AddRecoveryCoach(coach); });
}

}  // namespace core
