#pragma once

namespace engine {
class Scope;
}

namespace shop {

// The phone's store and its catalogue.
void BindShopProject(engine::Scope& scope);
// The windows in which something is sold, and those that ask about a purchase.
void BindShop(engine::Scope& scope);

}  // namespace shop
