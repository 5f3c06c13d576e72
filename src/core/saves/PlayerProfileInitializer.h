/*
 * Holds what it takes to put a PlayerMigratable back into the running game. Some parts are reached
 * directly as contexts (player, currencies, unit shop), while items, hangars, boxes and working
 * units go through their services. SetPlayerProfile is the one public entry besides the
 * constructor.
 */
#pragma once

#include "core/CommandContext.h"
#include "core/IPlayerProfileInitializer.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/unit_shop/UnitShopContext.h"

namespace core {

// The reverse of PlayerProfileWriter. What can't be made again is logged and left out; the rest comes back.
class PlayerProfileInitializer : public IPlayerProfileInitializer {
 public:
  // Binds references and does nothing else, so no progress comes back until SetPlayerProfile is
  // called. The eight objects are not owned and must outlive this one.
  PlayerProfileInitializer(profile::PlayerProfileContext& player, economy::CurrencyContext& currencies,
                           unit_shop::UnitShopContext& unitShop, CommandContext& commands,
                           board::IItemService& items, board::IHangarsService& hangars,
                           board::IBoxService& boxes, economy::IWorkingUnitService& workingUnits)
      : _player(player),
        _currencies(currencies),
        _unitShop(unitShop),
        _commands(commands),
        _items(items),
        _hangars(hangars),
        _boxes(boxes),
        _workingUnits(workingUnits) {}

  void SetPlayerProfile(const PlayerMigratable& save) override;

 private:
  profile::PlayerProfileContext& _player;
  economy::CurrencyContext& _currencies;
  unit_shop::UnitShopContext& _unitShop;
  CommandContext& _commands;
  board::IItemService& _items;
  board::IHangarsService& _hangars;
  board::IBoxService& _boxes;
  economy::IWorkingUnitService& _workingUnits;
};

}  // namespace core
