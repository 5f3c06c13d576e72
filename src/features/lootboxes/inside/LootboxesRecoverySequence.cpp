/*
 * Builds the lootbox entities from the settings, then brings them in line with what the server
 * reports. CreateLootboxes has to come first, because UpdateLootboxes changes only entities it
 * finds by id and passes over the rest. Every amount that UpdateLootboxes stores goes through
 * SetAmount, which corrects it for the commands still waiting.
 */
#include "features/lootboxes/inside/LootboxesRecoverySequence.h"

#include "engine/Log.h"

namespace lootboxes {

void LootboxesRecoverySequence::CreateLootboxes() {
  for (const LootboxSettingsVo& settings : _settings.LootboxSettingsVos) {
    // The server's table may have one that is younger than this version of the game.
    engine::Guard(typeid(*this), [&] {
      // Comes before CreateEntity, so that a throw leaves no half-made entity behind and the loop
      // goes on with the next lootbox.
      CheckLook(settings);
      _lootboxes.CreateEntity()
          .AddId(settings.Id)
          .AddName(settings.Name)
          .AddRarity(settings.Rarity)
          .AddPrice(settings.Price)
          .AddMaxInStock(settings.MaxAvailable)
          .AddAvailableInStock(settings.MaxAvailable)
          .AddAmount(0)
          .IsFree(settings.Cooldown != 0);
    });
  }
}

void LootboxesRecoverySequence::CheckLook(const LootboxSettingsVo& settings) const {
  // The results of these lookups are dropped; only whether they throw matters.
  _styles.GetLootboxStyle(settings.Id);
  for (const CardRewardSettingsVo& cards : settings.Rewards.CardRewards) {
    _cardStyles.GetByRarity(cards.Rarity);
  }
  // What is sold is described by its rarest cards.
  if (settings.Cooldown == 0) _settings.GetMostRareCardLimits(settings.Id);
}

void LootboxesRecoverySequence::UpdateLootboxes(const LootboxesInfoValue& info, std::int64_t periodEnd) {
  for (const CooldownedLootbox& free : info.CooldownedLootboxes) {
    if (LootboxEntity* lootbox = _lootboxes.GetEntityWithId(free.LootboxId)) {
      Update(*lootbox, free, periodEnd);
    }
  }
  for (const UsualLootbox& owned : info.UsualLootboxes) {
    if (LootboxEntity* lootbox = _lootboxes.GetEntityWithId(owned.LootboxId)) {
      SetAmount(*lootbox, owned.amount);
    }
  }
}

void LootboxesRecoverySequence::Update(LootboxEntity& lootbox, const CooldownedLootbox& free,
                                       std::int64_t periodEnd) {
  const LootboxSettingsVo& settings = _settings.Get(free.LootboxId);
  // After the last opening of a period the wait lasts until the period ends, not for one cooldown.
  // With MaxAvailable 3, Cooldown 1000 and lastOpenTime 5000, an openedAmount of 2 ends the wait
  // at 6000, and one of 3 ends it at periodEnd.
  const bool isLast = free.openedAmount == settings.MaxAvailable;
  const std::int64_t end = isLast ? periodEnd : free.lastOpenTime + settings.Cooldown;
  const bool isCooling = _time.NetworkTimeMM().Value() < end;
  lootbox.IsCooldown(isCooling);
  SetAmount(lootbox, isCooling ? 0 : 1);
  if (isCooling) {
    // The division drops the remainder: an end of 61999 gives a timer of 61.
    lootbox.ReplaceTimer(end / 1000);
  } else if (lootbox.HasTimer()) {
    // FreeLootboxCooldownFinishedSystem reacts to this removal but turns away a lootbox that still
    // has TimerTimeLeft, so both have to go.
    lootbox.RemoveTimer();
    if (lootbox.HasTimerTimeLeft()) lootbox.RemoveTimerTimeLeft();
  }
}

// The server has counted in already what commands are still to change.
void LootboxesRecoverySequence::SetAmount(LootboxEntity& lootbox, int amount) {
  const int id = lootbox.Id().Value;
  // With 5 passed in, two gifts and one opening waiting for this id, 4 is stored: 5 - 2 + 1.
  for (const progress::CommandEntity& gift : _gifts) {
    if (!gift.IsDestroyed() && gift.AddLootboxAmount().LootboxId == id) --amount;
  }
  for (const progress::CommandEntity& opening : _openings) {
    if (!opening.IsDestroyed() && opening.OpenLootbox().Rewards.LootboxId == id) ++amount;
  }
  lootbox.ReplaceAmount(amount);
}

}  // namespace lootboxes
