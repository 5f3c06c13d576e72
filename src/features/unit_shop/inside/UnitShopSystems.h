#pragma once

namespace engine {
class Scope;
}

namespace unit_shop {

// Keep prices, ways of sale and the list of units up to date. When they run is told in app/RunOrder.cpp.
void BindUnitShopSystems(engine::Scope& scope);

}  // namespace unit_shop
