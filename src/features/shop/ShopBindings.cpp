/*
 * Splits the shop's registrations in two. One function binds the catalogue, the prices, the
 * category order and the phone's store; the other binds the windows, their controllers and the
 * painter that fills the shelves. The second group takes its constructor arguments from the first,
 * so a scope given to BindShop has to reach those bindings as well.
 */
#include "features/shop/ShopBindings.h"

#include "features/shop/inside/ShopCategoryDatabase.h"
#include "features/shop/view/ConfirmPurchaseController.h"
#include "features/shop/view/InappController.h"
#include "features/shop/view/NotEnoughCurrencyController.h"
#include "features/shop/view/PackCategories.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace shop {

void BindShopProject(engine::Scope& scope) {
  settings::BindAssets<InAppDatabase, StorePrices, ShopCategoryDatabase>(scope);
  net::BindRemoteConfig<InAppDatabase>(scope, net::EConfigType::InApps);
  net::BindRemoteConfig<ShopCategoryDatabase>(scope, net::EConfigType::ShopCategories);
  scope.Bind<PhoneStore>().AsSelf();
}

void BindShop(engine::Scope& scope) {
  scope.Signals().Declare<SignalConfirmPurchaseAlert>();
  scope.Bind<PackPainter>().AsSelf();
  ui::BindWindow<ConfirmPurchaseWindow>(scope);
  ui::BindUiView<ConfirmPurchaseController, ConfirmPurchaseView>(scope);
  ui::BindWindow<InappWindow>(scope);
  ui::BindUiView<InappController, InappView>(scope);
  // Bound by their interface, since InappController takes the categories together as one vector.
  scope.Bind<InAppNuvelCategoryController>().As<IInAppCategoryController>();
  scope.Bind<InAppScienceCategoryController>().As<IInAppCategoryController>();
  ui::BindWindow<NotEnoughCurrencyWindow>(scope);
  ui::BindUiView<NotEnoughCurrencyController, NotEnoughCurrencyView>(scope);
}

}  // namespace shop
