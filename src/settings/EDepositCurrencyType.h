#pragma once

namespace settings {

// The two sides of a conversion. The server knows them by these names.
enum class EDepositCurrencyType { GAME, WALLET };

}  // namespace settings
