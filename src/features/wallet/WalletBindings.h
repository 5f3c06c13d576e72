/*
 * Offers the two entry points that register the wallet's parts.
 */
#pragma once

namespace engine {
class Scope;
}

namespace wallet {

void BindWalletProject(engine::Scope& scope);
void BindWalletGame(engine::Scope& scope);

}  // namespace wallet
