/*
 * Registers the wallet's parts with a scope in two steps. BindWalletProject brings in the settings
 * and the system that derives the longest input; BindWalletGame declares the signals and then
 * binds the windows, controllers and views.
 */
#include "features/wallet/WalletBindings.h"

#include "features/wallet/WalletSignals.h"
#include "features/wallet/inside/DepositMaxCharactersAddedSystem.h"
#include "features/wallet/view/DepositController.h"
#include "features/wallet/view/WithdrawalController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace wallet {

void BindWalletProject(engine::Scope& scope) {
  settings::BindAssets<DepositSettingsDatabase>(scope);
  ecs::BindSystems<DepositMaxCharactersAddedSystem>(scope);
}

void BindWalletGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalDepositSwap, SignalDepositMax>();
  ui::BindWindow<WithdrawalWindow>(scope);
  ui::BindWindow<DepositWindow>(scope);
  ui::BindUiView<WithdrawalController, WithdrawalView>(scope);
  ui::BindUiView<DepositController, DepositView>(scope);
}

}  // namespace wallet
