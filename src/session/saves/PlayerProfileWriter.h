/*
 * Declares the writer that makes a save's record from the live contexts. It holds references and
 * no state of its own, so each call of WriteData gives a fresh snapshot, and the contexts,
 * settings and clock must outlive it.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "features/board/HangarContext.h"
#include "features/board/ItemContext.h"
#include "features/cards/CardContext.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/PlayerMigratable.h"
#include "features/skills/SkillContext.h"
#include "features/unit_shop/UnitShopContext.h"
#include "settings/GameSettingsDatabase.h"

namespace session {

// Reads the player's progress off the entities.
class PlayerProfileWriter : public core::Writer<progress::PlayerMigratable> {
 public:
  PlayerProfileWriter(profile::PlayerProfileContext& player, board::HangarContext& hangars,
                      board::ItemContext& items, economy::WorkingUnitContext& workingUnits,
                      unit_shop::UnitShopContext& unitShop, economy::CurrencyContext& currencies,
                      skills::SkillContext& skills, cards::CardContext& cards,
                      const settings::GameSettingsDatabase& settings, core::ITimeProvider& time)
      : _player(player),
        _hangars(hangars),
        _items(items),
        _workingUnits(workingUnits),
        _unitShop(unitShop),
        _currencies(currencies),
        _skills(skills),
        _cards(cards),
        _settings(settings),
        _time(time) {}

  // Marks the present shape of the record. Migrations are keyed by the version that a save starts
  // from, so a change of shape needs a higher number here and a migration from the old one.
  int Version() const override { return 5; }

 protected:
  progress::PlayerMigratable WriteData() const override;

 private:
  // Expects a record whose lists are still empty: the limit for queued boxes is compared with the
  // size of the list itself.
  void WriteBoard(progress::PlayerMigratable& record) const;
  void WriteCoaches(progress::PlayerMigratable& record) const;

  profile::PlayerProfileContext& _player;
  board::HangarContext& _hangars;
  board::ItemContext& _items;
  economy::WorkingUnitContext& _workingUnits;
  unit_shop::UnitShopContext& _unitShop;
  economy::CurrencyContext& _currencies;
  skills::SkillContext& _skills;
  cards::CardContext& _cards;
  // Read anew at each write, for the number of queued boxes to keep.
  const settings::GameSettingsDatabase& _settings;
  core::ITimeProvider& _time;
};

}  // namespace session
