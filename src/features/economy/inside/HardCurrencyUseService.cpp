/*
 * Runs the callback at once for an authorized profile and otherwise opens the authorization offer,
 * dropping the callback.
 */
#include "features/economy/inside/HardCurrencyUseService.h"

#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace economy {

void HardCurrencyUseService::UseHardCurrency(const std::function<void()>& onSuccess) {
  if (_profile.IsAuthorized()) {
    onSuccess();
  } else {
    ui::OpenWindow(_bus, ui::WindowNames::AUTHORIZATION_OFFER);
  }
}

}  // namespace economy
