#pragma once

#include "engine/Json.h"

namespace settings {

// The game's general numbers. Times are in seconds where the name doesn't say otherwise.
struct GameSettingVo {
  float NuvelDollarPrice = 0;
  int IntervalDropBoxes = 0;            // also between two openings of queued boxes
  int BoxQueueSaveLimit = 0;            // how many waiting boxes are saved
  float MinIntervalShowHelpFinger = 0;  // without a touch, until the finger shows what to do
  float MiddleIntervalShowHelpFinger = 0;
  float MaxIntervalShowHelpFinger = 0;
  int ActiveHelpFingerMiddleLevel = 0;  // from this player level on, the middle interval counts
  int ActiveHelpFingerMaxLevel = 0;
  int MinimumNickSize = 0;
  int MaximumNickSize = 0;
  int MinimumPasswordSize = 0;
  int MaximumPasswordSize = 0;
  int NeedStatusForDeposit = 0;
  int DelayBeforeFirstOpeningBoxes = 0;
  int NeedLvlProfileForStartSpeedTutorial = 0;
  int GameSaveFrequency = 0;
  int DelayRequestUpdateStatusAfterPurchase = 0;
  float PopupAppearanceDelay = 0;  // until a queued popup opens
  int IosMembershipCategoryActive = 0;
  int IosOfferActive = 0;
  int KeepAliveFrequency = 0;  // between attempts to reconnect
  int KeepAliveAttemptsAmount = 0;
  // Cats this far below the best one can be hidden; a new location begins as far below its own level.
  int LowerCatLevelIfHide = 0;
  int CoinsMultiplierOnProgressReset = 0;  // a new location's first coins, in prices of its first cat
  int CatLevelNeededForIosRateUs = 0;
  int RateUsCooldown = 0;  // hours
  int MaxReferredAmount = 0;
  int ReferralRewardAmount = 0;
  int ReferralRewardPercent = 0;
  std::int64_t EmailExpirationTimeS = 0;
  std::int64_t EmailResendConfirmationCodeS = 0;
  int RegistrationStepHashExparationTimeS = 0;
  int RegistrationConfirmationCodeResendTimeS = 0;
  int LeaderboardMaxPlace = 0;  // places beyond it show as "999+"
  int BossFightDurationTimeS = 0;
  int GameAdKey = 0;

  JSON_FIELDS(NuvelDollarPrice, IntervalDropBoxes, BoxQueueSaveLimit, MinIntervalShowHelpFinger,
              MiddleIntervalShowHelpFinger, MaxIntervalShowHelpFinger, ActiveHelpFingerMiddleLevel,
              ActiveHelpFingerMaxLevel, MinimumNickSize, MaximumNickSize, MinimumPasswordSize,
              MaximumPasswordSize, NeedStatusForDeposit, DelayBeforeFirstOpeningBoxes,
              NeedLvlProfileForStartSpeedTutorial, GameSaveFrequency, DelayRequestUpdateStatusAfterPurchase,
              PopupAppearanceDelay, IosMembershipCategoryActive, IosOfferActive, KeepAliveFrequency,
              KeepAliveAttemptsAmount, LowerCatLevelIfHide, CoinsMultiplierOnProgressReset,
              CatLevelNeededForIosRateUs, RateUsCooldown, MaxReferredAmount, ReferralRewardAmount,
              ReferralRewardPercent, EmailExpirationTimeS, EmailResendConfirmationCodeS,
              RegistrationStepHashExparationTimeS, RegistrationConfirmationCodeResendTimeS,
              LeaderboardMaxPlace, BossFightDurationTimeS, GameAdKey)
};

struct GameSettingsDatabase {
  GameSettingVo GameSetting;

  void Describe(engine::json::Fields& f) { f("setting", GameSetting); }
};

}  // namespace settings
