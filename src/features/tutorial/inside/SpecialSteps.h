#pragma once

#include "engine/SignalBus.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/cards/ICardService.h"
#include "features/economy/ISpeedBoost.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/inside/TutorialBase.h"
#include "features/unit_shop/IUnitShopService.h"
#include "ui/IWindow.h"

namespace tutorial {

// The elements between which the finger moves; none when it only taps.
struct FingerStepDataVo {
  std::string StartPosition;
  std::string EndPosition;
};

// Some steps are found by their names: only when they begin does it show which cat they are about, or whether
// they can be done at all.
class SpecialSteps {
 public:
  SpecialSteps(engine::SignalBus& bus, board::IItemService& items, board::IHangarsService& hangars,
               board::IBoxService& boxes, unit_shop::IUnitShopService& unitShop,
               profile::PlayerProfileContext& player, cards::CardContext& cards,
               cards::ICardService* cardService, lootboxes::LootboxContext& lootboxes,
               const lootboxes::LootboxSettingsDatabase& lootboxSettings, economy::ISpeedBoost* speedBoost,
               const ui::IWindowState& windows)
      : _bus(bus),
        _items(items),
        _hangars(hangars),
        _boxes(boxes),
        _unitShop(unitShop),
        _player(player),
        _cards(cards),
        _cardService(cardService),
        _lootboxes(lootboxes),
        _lootboxSettings(lootboxSettings),
        _speedBoost(speedBoost),
        _windows(windows) {}

  // Completes the step. False when there is nothing to do for it, which ends the tutorial.
  bool Begin(StepVo& step, FingerStepDataVo& way);

 private:
  bool BeginMerge(StepVo& step, FingerStepDataVo& way);
  bool BeginRunway(StepVo& step, FingerStepDataVo& way);
  bool BeginBackUnit(StepVo& step);
  bool BeginSelectCoach(StepVo& step);
  bool BeginActivateCoach(StepVo& step);
  bool BeginOpenLootboxInfo();

  engine::SignalBus& _bus;
  board::IItemService& _items;
  board::IHangarsService& _hangars;
  board::IBoxService& _boxes;
  unit_shop::IUnitShopService& _unitShop;
  profile::PlayerProfileContext& _player;
  cards::CardContext& _cards;
  cards::ICardService* const _cardService;
  lootboxes::LootboxContext& _lootboxes;
  const lootboxes::LootboxSettingsDatabase& _lootboxSettings;
  economy::ISpeedBoost* const _speedBoost;
  const ui::IWindowState& _windows;
};

}  // namespace tutorial
