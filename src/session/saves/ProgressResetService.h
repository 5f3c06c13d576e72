#pragma once

#include "core/IProgressResetService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemInteractService.h"
#include "features/board/IItemService.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "settings/GameSettingsDatabase.h"

namespace session {

class ProgressResetService : public core::IProgressResetService {
 public:
  ProgressResetService(board::HangarContext& hangars, board::ItemContext& items,
                       progress::CommandContext& commands, profile::PlayerProfileContext& player,
                       const settings::GameSettingsDatabase& settings,
                       board::IItemInteractService& interactions, board::IItemService& itemService,
                       board::IHangarsService& hangarsService, unit_shop::IUnitShopService& unitShop,
                       economy::ICurrencyService& currencies)
      : _hangars(hangars),
        _items(items),
        _commands(commands),
        _player(player),
        _settings(settings),
        _interactions(interactions),
        _itemService(itemService),
        _hangarsService(hangarsService),
        _unitShop(unitShop),
        _currencies(currencies) {}

  void ResetProgress(int lowerUnitLevel) override;

 private:
  board::HangarContext& _hangars;
  board::ItemContext& _items;
  progress::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  const settings::GameSettingsDatabase& _settings;
  board::IItemInteractService& _interactions;
  board::IItemService& _itemService;
  board::IHangarsService& _hangarsService;
  unit_shop::IUnitShopService& _unitShop;
  economy::ICurrencyService& _currencies;
};

}  // namespace session
