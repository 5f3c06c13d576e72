/*
 * Registers the shop with a scope in two halves: first the signals, tables, service and entity
 * systems, then the window and the home screen's fast-buy button. The halves meet through
 * interfaces: IUnitShopService is bound in the first, IShopController in the second.
 */
#include "features/unit_shop/UnitShopBindings.h"

#include "features/home/IHomePlaces.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "features/unit_shop/inside/UnitShopInitializationService.h"
#include "features/unit_shop/inside/UnitShopService.h"
#include "features/unit_shop/inside/UnitShopSystems.h"
#include "features/unit_shop/view/FastBuyController.h"
#include "features/unit_shop/view/UnitShopController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace unit_shop {

void BindUnitShop(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalNewFastBuyUnit, SignalGetFreeUnit, SignalBuyUnit, SignalUnitShopTutorialOpened>();
  settings::BindAssets<ShopDatabase, tutorial::UnitBuyTutorialSettings>(scope);
  scope.Bind<UnitShopInitializationService>();
  scope.Bind<UnitShopService>().As<IUnitShopService>();
  BindUnitShopSystems(scope);
}

void BindUnitShopViews(engine::Scope& scope) {
  settings::BindAssets<UnitShopStylesDatabase, UnitLevelColorDatabase>(scope);
  scope.Bind<UnitShopStatusPainter>().AsSelf();
  ui::BindWindow<UnitShopWindow>(scope);
  ui::BindUiView<UnitShopController, UnitShopView>(scope).As<IShopController, economy::ICurrencyObserver>();
  // This view gets a node that belongs to the home screen instead of making its own, so
  // IHomePlaces must be obtainable from the scope in which the view is created.
  scope.Bind<FastBuyButtonView>().AsSelf().From([](engine::Scope& own) {
    return new FastBuyButtonView(&own.Get<home::IHomePlaces>().FastBuyButton());
  });
  scope.Bind<FastBuyController>();
}

}  // namespace unit_shop
