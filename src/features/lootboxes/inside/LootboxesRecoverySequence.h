/*
 * Declares the recovery of lootboxes, which writes to the entity context and reads settings, time
 * and two groups of waiting commands. The two style tables serve only to find out whether a
 * lootbox can be shown.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "features/cards/CardStyles.h"
#include "features/lootboxes/ILootboxRecoverySequence.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/progress/CommandContext.h"

namespace lootboxes {

class LootboxesRecoverySequence : public ILootboxRecoverySequence {
 public:
  LootboxesRecoverySequence(LootboxContext& lootboxes, progress::CommandContext& commands,
                            const LootboxSettingsDatabase& settings, const LootboxesStyleDatabase& styles,
                            const cards::CardStyleDatabase& cardStyles, core::ITimeProvider& time)
      : _lootboxes(lootboxes),
        _gifts(commands.GetGroup(progress::CommandMatcher::AddLootboxAmount)),
        _openings(commands.GetGroup(progress::CommandMatcher::OpenLootbox)),
        _settings(settings),
        _styles(styles),
        _cardStyles(cardStyles),
        _time(time) {}

  void CreateLootboxes() override;
  void UpdateLootboxes(const LootboxesInfoValue& info, std::int64_t periodEnd) override;

 private:
  // Throws when this version of the game can't show it.
  void CheckLook(const LootboxSettingsVo& settings) const;
  // The settings must know the lootbox's id. `periodEnd` is in the same unit as lastOpenTime and
  // Cooldown, since one of them is compared with the clock in place of the other.
  void Update(LootboxEntity& lootbox, const CooldownedLootbox& free, std::int64_t periodEnd);
  // `amount` is what should be there once the waiting commands are done, so the stored number can
  // differ from it.
  void SetAmount(LootboxEntity& lootbox, int amount);

  LootboxContext& _lootboxes;
  // The group follows the context, so each SetAmount sees the commands that exist at that moment.
  // Destroyed ones are still filtered out there.
  const ecs::Group<progress::CommandEntity> _gifts;
  const ecs::Group<progress::CommandEntity> _openings;
  const LootboxSettingsDatabase& _settings;
  const LootboxesStyleDatabase& _styles;
  const cards::CardStyleDatabase& _cardStyles;
  core::ITimeProvider& _time;
};

}  // namespace lootboxes
