#pragma once

#include "features/economy/EconomyRecords.h"
#include "features/economy/EconomyValues.h"

namespace economy {

// The server agreed to a purchase for hard currency. It may say so more than once.
struct SignalBuyProduct {
  std::string RequestId;
  std::string SkillPurchaseKey;
  std::int64_t Price = 0;  // before the price coefficient
};
struct SignalOnBuyScience {
  BuyScienceValue Value;
};
// The player has the science that he paid for. Told once.
struct SignalScienceBought {};
struct SignalSpeedBoostActivate {};

// Replies of the server, whatever their status.
struct SignalHardPriceReply {
  QarnPriceValue Value;
};
struct SignalBalancesWithRounding {
  BalancesWithRoundingValue Value;
};
struct SignalBalanceConvert {
  BalanceConvertValue Value;
};
struct SignalFreeSpeedBoost {
  SpeedBoostTimeValue Value;
};
struct SignalAdSpeedBoost {
  SpeedBoostTimeValue Value;
};

// The track

class WorkingUnitEntity;
enum class TrackActionType { None, Add, Remove };
struct SignalTrackUnit {
  TrackActionType Type = TrackActionType::None;
  WorkingUnitEntity* WorkingUnit = nullptr;
};
struct SignalTrackIsFull {};
// What a lap has earned.
struct SignalItemProfit {
  core::BigInteger Reward;
  bool IsCrit = false;
};
// What was earned while nobody played.
struct SignalOfflineEarningClaimed {
  core::BigInteger Amount;
};

// Balances

enum class ECurrenciesHudType { Profile, Science, Freeze };
// Which counters the currency bar shows.
struct SignalShowCurrencies {
  ECurrenciesHudType Type = ECurrenciesHudType::Profile;
};
struct SignalNotEnoughHard {
  core::Decimal Value;  // how much is missing
};
struct SignalNotEnoughScience {
  std::int64_t MissingAmount = 0;
};
struct SignalEarnScience {
  std::int64_t Value = 0;
};
struct SignalSpendScience {
  std::int64_t Value = 0;
};
struct SignalEarnQarn {};
// The player has confirmed a purchase for hard currency.
struct SignalSpendQarn {};
// The sums of the hard balances are new.
struct SignalBalanceWithRoundingUpdate {};

}  // namespace economy
