/*
 * Gathers the state of several contexts into one PlayerMigratable, the record that is then saved.
 * WriteData returns the record by value, and the two private helpers fill in the one they are
 * given. The writer owns none of its sources and keeps no copy of the progress.
 */
#pragma once

#include "core/PlayerMigratable.h"
#include "features/board/HangarContext.h"
#include "features/board/ItemContext.h"
#include "features/cards/CardContext.h"
#include "features/cards/SkillContext.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/unit_shop/UnitShopContext.h"
#include "settings/GameSettingsDatabase.h"

namespace core {

// Reads the player's progress off the entities.
class PlayerProfileWriter : public Writer<PlayerMigratable> {
 public:
  PlayerProfileWriter(profile::PlayerProfileContext& player, board::HangarContext& hangars,
                      board::ItemContext& items, economy::WorkingUnitContext& workingUnits,
                      unit_shop::UnitShopContext& unitShop, economy::CurrencyContext& currencies,
                      cards::SkillContext& skills, cards::CardContext& cards,
                      const settings::GameSettingsDatabase& settings)
      : _player(player),
        _hangars(hangars),
        _items(items),
        _workingUnits(workingUnits),
        _unitShop(unitShop),
        _currencies(currencies),
        _skills(skills),
        _cards(cards),
        _settings(settings) {}

  // Migrations are keyed by the version they start from, so a change of the layout that raises
  // this to 6 also needs a migration under 5.
  int Version() const override { return 5; }

 protected:
  PlayerMigratable WriteData() const override;

 private:
  void WriteBoard(PlayerMigratable& record) const;
  void WriteCoaches(PlayerMigratable& record) const;

  // References stay non-const inside const methods: the compiler won't stop WriteData from
  // changing these entities.
  profile::PlayerProfileContext& _player;
  board::HangarContext& _hangars;
  board::ItemContext& _items;
  economy::WorkingUnitContext& _workingUnits;
  unit_shop::UnitShopContext& _unitShop;
  economy::CurrencyContext& _currencies;
  cards::SkillContext& _skills;
  cards::CardContext& _cards;
  const settings::GameSettingsDatabase& _settings;
};

}  // namespace core
