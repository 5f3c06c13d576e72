#pragma once

namespace wallet {

// The player has pressed these buttons of the conversion window.
struct SignalDepositSwap {};
struct SignalDepositMax {};

}  // namespace wallet
