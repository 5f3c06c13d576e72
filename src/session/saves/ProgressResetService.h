/*
 * Declares the reset after a victory, which rests on one optional stock kept between calls. The
 * game state starts the stock, profit signals add to it and ResetProgress uses it up. The contexts
 * and services are held by reference and must outlive this object.
 */
#pragma once

#include "core/IProgressResetService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/BoardListeners.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemInteractService.h"
#include "features/board/IItemService.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "settings/GameSettingsDatabase.h"

namespace session {

// A victory clears the board, and the coins with it. What was won or bought, but came only during the fight,
// stays.
class ProgressResetService : public core::IProgressResetService,
                             public engine::IInitializable,
                             public board::IGameStateListener {
 public:
  ProgressResetService(engine::SignalBus& bus, board::HangarContext& hangars, board::ItemContext& items,
                       progress::CommandContext& commands, profile::PlayerProfileContext& player,
                       const settings::GameSettingsDatabase& settings,
                       board::IItemInteractService& interactions, board::IItemService& itemService,
                       board::IBoxService& boxes, board::IHangarsService& hangarsService,
                       unit_shop::IUnitShopService& unitShop, economy::ICurrencyService& currencies)
      : _bus(bus),
        _hangars(hangars),
        _items(items),
        _commands(commands),
        _player(player),
        _settings(settings),
        _interactions(interactions),
        _itemService(itemService),
        _boxes(boxes),
        _hangarsService(hangarsService),
        _unitShop(unitShop),
        _currencies(currencies) {}

  void Initialize() override;
  // Each entry into the fight overwrites the stock, so a second try starts from a fresh count.
  void OnGameState(board::EGameState gameState) override;
  // The level only picks the shop item whose price, times a multiplier from the settings, becomes
  // the starting coins. The unit that is handed out has the player's highest level instead.
  void ResetProgress(int lowerUnitLevel) override;

 private:
  // Serves both as the stock at the fight's start and as the holdings at the reset, so that one
  // can be taken from the other: coins by subtraction, boxes by Uid and Id together.
  struct Belongings {
    core::BigInteger Coins;
    std::vector<board::BoxState> Boxes;
  };
  // Simple boxes are left out, so they are never among those given back.
  Belongings Count() const;

  engine::SignalBus& _bus;
  board::HangarContext& _hangars;
  board::ItemContext& _items;
  progress::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  const settings::GameSettingsDatabase& _settings;
  board::IItemInteractService& _interactions;
  board::IItemService& _itemService;
  board::IBoxService& _boxes;
  board::IHangarsService& _hangarsService;
  unit_shop::IUnitShopService& _unitShop;
  economy::ICurrencyService& _currencies;
  // Empty until the first fight; after that it stays set until a reset takes it.
  std::optional<Belongings> _doomed;  // since the fight has begun
  // Its handler uses _doomed. Being declared later, it is destroyed first.
  engine::Subscription _profits;
};

}  // namespace session
