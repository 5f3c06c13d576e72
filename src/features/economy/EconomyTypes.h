// The kinds that money, rewards and bonuses come in.
#pragma once

namespace economy {

enum class ECurrencyType {
  Soft,
  Game,
  Ads,  // Paid by watching a video: a way to pay, never a balance.
  Science,
  StreakFreeze,
  Free,  // A way to pay too.
  Wallet,
  Total,  // Game and Wallet together.
};

enum class EHardCurrencyType { Hard, PHard, WHard, PwHard, BHard };

enum class ERewardType {
  Unknown = -1,
  Science,
  Hard_Currency,
  Card,
  Jackpot,
  Lootbox,
  SpeedBoost,
  IncomeBoost,
  TimeWarp,
  UnitsDrop,
  Soft_Currency,
};

// The values that bonuses change for the whole game.
enum class EParameterType {
  Speed,
  Income,
  UnitShopDiscount,
  OfflineEarning,
  TrackEarningCritAmount,
  TrackEarningCritChance,
  MapLocationIncomeEarning,
  AdditionalHangars,
};

enum class EOperationType { Add, Multiply };

}  // namespace economy
