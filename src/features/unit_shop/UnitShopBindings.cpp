#include "features/unit_shop/UnitShopBindings.h"

#include "features/ads/AdvertisementSettingsDatabase.h"
#include "features/unit_shop/ShopDatabase.h"
#include "features/unit_shop/UnitShopInitializationService.h"
#include "features/unit_shop/UnitShopService.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "features/unit_shop/UnitShopSystems.h"
#include "settings/Assets.h"

namespace unit_shop {

void BindUnitShop(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalNewFastBuyUnit, SignalGetFreeUnit, SignalBuyUnit, SignalUnitShopTutorialOpened>();
  settings::BindAssets<ShopDatabase, tutorial::UnitBuyTutorialSettings, ads::AdvertisementSettingsDatabase>(
      scope);
  scope.Bind<UnitShopInitializationService>();
  scope.Bind<UnitShopService>().As<IUnitShopService>();
  BindUnitShopSystems(scope);
}

}  // namespace unit_shop
