/*
 * Turns a saved PlayerMigratable into live entities through one public call, SetPlayerProfile,
 * with private steps for the parts of the save. The contexts and services take in what is
 * restored, while the three databases only supply limits, replacement values and ranks. Nothing
 * here is owned: the references, and the shop if there is one, must outlive this object.
 */
#pragma once

#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/progress/IPlayerProfileInitializer.h"
#include "features/unit_shop/IUnitShopService.h"

namespace session {

// What can't come back, such as a cat that the catalogue no longer has, is logged and left out.
class PlayerProfileInitializer : public progress::IPlayerProfileInitializer {
 public:
  PlayerProfileInitializer(profile::PlayerProfileContext& player, economy::CurrencyContext& currencies,
                           unit_shop::UnitShopContext& unitShop, progress::CommandContext& commands,
                           board::IBoxService& boxes, board::IItemService& items,
                           economy::IWorkingUnitService& workingUnits, board::IHangarsService& hangars,
                           const profile::LevelsDatabase& levels, const board::ItemsDatabase& catalogue,
                           const memberships::StatusesMembershipDatabase& memberships,
                           unit_shop::IUnitShopService* shop)
      : _player(player),
        _currencies(currencies),
        _unitShop(unitShop),
        _commands(commands),
        _boxes(boxes),
        _items(items),
        _workingUnits(workingUnits),
        _hangars(hangars),
        _levels(levels),
        _catalogue(catalogue),
        _memberships(memberships),
        _shop(shop) {}

  void SetPlayerProfile(const progress::PlayerMigratable& save) override;

 private:
  // Takes the record by value because it corrects levels, amounts and the membership in it; the
  // other steps still read the save as it came.
  void SetProfile(progress::PlayerMigratable save);
  void SetBoard(const progress::PlayerMigratable& save);
  void SetHangar(const board::HangarState& hangar);
  // Throws std::out_of_range for an id that the shop doesn't have; RestoreEach catches that, logs
  // it and goes on with the next purchase.
  void SetBoughtCount(const unit_shop::BoughtItemState& item);
  void SetShop(const progress::PlayerMigratable& save);
  void SetCurrency(const economy::CurrencyState& currency);

  // Also read for a membership that the player already has before the save is applied.
  profile::PlayerProfileContext& _player;
  economy::CurrencyContext& _currencies;
  unit_shop::UnitShopContext& _unitShop;
  progress::CommandContext& _commands;
  board::IBoxService& _boxes;
  board::IItemService& _items;
  economy::IWorkingUnitService& _workingUnits;
  board::IHangarsService& _hangars;
  const profile::LevelsDatabase& _levels;
  const board::ItemsDatabase& _catalogue;
  const memberships::StatusesMembershipDatabase& _memberships;
  // May be null, in which case the fast-buy cat and the timer for free cats aren't restored;
  // bought counts still are, as they go through _unitShop.
  unit_shop::IUnitShopService* const _shop;
};

}  // namespace session
