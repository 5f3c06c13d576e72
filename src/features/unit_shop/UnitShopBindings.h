#pragma once

namespace engine {
class Scope;
}

namespace unit_shop {

// What is on sale, its prices and the service that sells it.
void BindUnitShop(engine::Scope& scope);
// The shop's window, and the fast-buy button on the home screen.
void BindUnitShopViews(engine::Scope& scope);

}  // namespace unit_shop
