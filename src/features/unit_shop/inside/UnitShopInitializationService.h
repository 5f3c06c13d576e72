#pragma once

#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/ParameterContext.h"
#include "features/unit_shop/UnitShopContext.h"

namespace unit_shop {

// Puts all units on sale whenever the game scene starts, before the save is applied to them.
class UnitShopInitializationService : public engine::IInitializable {
 public:
  UnitShopInitializationService(UnitShopContext& shop, const board::ItemsDatabase& items,
                                economy::ParameterContext& parameters, core::ISettingsService& settings)
      : _shop(shop), _items(items), _parameters(parameters), _settings(settings) {}

  void Initialize() override;

 private:
  void CreateUnitShopEntity(const board::ItemVo& item);

  UnitShopContext& _shop;
  const board::ItemsDatabase& _items;
  economy::ParameterContext& _parameters;
  core::ISettingsService& _settings;
};

}  // namespace unit_shop
