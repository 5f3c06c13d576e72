/*
 * Gives each analytics event a constant, so that the features reporting it agree on one spelling.
 * A value is passed as the key of IAnalytics::Event and goes from there to the managers; it is the
 * value that gets reported, and the constant's own name may differ from it. Two constants with one
 * value would merge their events without a compiler error. None of the values has an underscore,
 * so they stay distinct when SecondaryAnalyticsManager replaces their points: "shop.buy" becomes
 * "shop_buy".
 */
#pragma once

namespace net {

// The names of all analytics events.
struct EventKey {
  static constexpr const char* TEST_SERVER = "nuveltrafic";
  static constexpr const char* Test = "test";
  static constexpr const char* AnalyticsCollector = "analyticscollector.initialize";
  static constexpr const char* FirstStartAuth = "first.start.auth";
  static constexpr const char* FirstStartNonAuth = "first.start.nonauth";
  // A key of its own and also the start of the next three, so filtering reports by this prefix
  // takes in all four.
  static constexpr const char* AdImpression = "ad.impression";
  static constexpr const char* AdImpressionVast = "ad.impression.vast";
  static constexpr const char* AdImpressionMma = "ad.impression.mma";
  static constexpr const char* AdImpressionInterstitial = "ad.impression.interstitial";
  static constexpr const char* UnlinkError = "unlink.error";
  // LevelUp in code is "player.level" in the reports, and "player_level" in those of
  // SecondaryAnalyticsManager.
  static constexpr const char* LevelUp = "player.level";
  static constexpr const char* ShopBuy = "shop.buy";
  static constexpr const char* HardCountClick = "hard.count.click";
  // The capital letter belongs to the key: the managers change points at most, never case.
  static constexpr const char* ClickButton = "Click.button";
  static constexpr const char* ClickAdButton = "Click.ad";
  static constexpr const char* HardCount = "hard.count.gain";
  static constexpr const char* BonusFree = "bonus.free";
  // Reported in exactly this spelling; another spelling would be another event.
  static constexpr const char* AchievementGain = "achivements.gain";
  static constexpr const char* Tutorial = "game.tutorial.step";
  static constexpr const char* SpinReward = "game.spin";
  static constexpr const char* StatusMembership = "game.status";
  static constexpr const char* Notification = "notification";
  static constexpr const char* AdExternalIP = "ad.external.ip";
  static constexpr const char* PollfishRejected = "pollfish.rejected";
  static constexpr const char* PollfishNotEligible = "pollfish.noteligible";
  // The value speaks of a level and not of a new unit, so "unit.levelUp" is what to look for in
  // the reports. The share event below extends it.
  static constexpr const char* NewUnitOpened = "unit.levelUp";
  static constexpr const char* ShareNewUnitOpened = "unit.levelUp.share";
  static constexpr const char* QuestCompleted = "quest.completed";
  static constexpr const char* ChangedNickName = "social.changedNickName";
  static constexpr const char* ShareReferral = "social.sharereferral";
  static constexpr const char* OpenSite = "social.opensite";
  static constexpr const char* UserLogin = "account.login";
  static constexpr const char* UserRegistration = "account.registration";
  static constexpr const char* Withdrawal = "wallet.withdrawal";
  static constexpr const char* Deposit = "wallet.deposit";
  // Also the start of "offers.buttons.window", so only a comparison of whole keys tells the two
  // apart.
  static constexpr const char* OfferButtons = "offers.buttons";
  static constexpr const char* OfferWindowButtons = "offers.buttons.window";
  static constexpr const char* OfferWatchingTime = "offers.watchingtime";
  static constexpr const char* OfferState = "offers.state";
  static constexpr const char* LootboxOpenByType = "lootboxes.openByType";
  static constexpr const char* LootboxBoughtByType = "lootboxes.boughtByType";
  static constexpr const char* LootboxBoughtByUser = "lootboxes.boughtByUser";
  static constexpr const char* LootboxInfo = "lootboxes.infoOpen";
  static constexpr const char* LootboxRewardsByType = "lootboxes.rewards";
  static constexpr const char* JackpotReward = "jackpot";
  static constexpr const char* HardCurrencyReward = "hardCurrency";
  static constexpr const char* BingoItemReward = "bingoItem";
  static constexpr const char* LootboxShop = "lootboxes.openShop";
  static constexpr const char* CardActivate = "cards.activate";
  static constexpr const char* CardLevelUp = "cards.levelUp";
  static constexpr const char* CardInfoOpen = "cards.infoOpen";
  static constexpr const char* LoadingProcessFocus = "loading.focus";
  static constexpr const char* LoadingProcessQuit = "loading.quit";
  static constexpr const char* IOSRateUs = "ios.rateus";
  static constexpr const char* InappBuy = "inapp.buy";
  // This value and the next two share no prefix; only the constants' names show that they belong
  // together.
  static constexpr const char* BingoBySeason = "bingo";
  static constexpr const char* BingoReadyForCraft = "readyForCraft";
  static constexpr const char* BingoCrafted = "crafted";
  static constexpr const char* GameAppsAd = "appsAd";
  // From here to the end no value has a point, so SecondaryAnalyticsManager reports these keys
  // unchanged.
  static constexpr const char* NewUiOpened = "newUiOpened";
  static constexpr const char* SessionTime = "sessionTime";
  // Six pairs follow, each with one key for the click and one for the collected reward, so the two
  // can be counted against each other.
  static constexpr const char* OfflineEarningAdClick = "offlineEarningAdClicked";
  static constexpr const char* OfflineEarningAdReward = "offlineEarningAdRewardCollected";
  // The words change places: FreeUnitUpgrade in code, freeUpgradeUnit in the value.
  static constexpr const char* FreeUnitUpgradeAdClick = "freeUpgradeUnitAdClicked";
  static constexpr const char* FreeUnitUpgradeAdReward = "freeUpgradeUnitAdRewardCollected";
  static constexpr const char* AirdropAdClick = "airdropAdClicked";
  static constexpr const char* AirdropAdReward = "airdropAdRewardCollected";
  static constexpr const char* RiradoDhopAdClick = "riradoDhopAdClicked";
  static constexpr const char* RiradoDhopAdReward = "riradoDhopAdRewardCollected";
  static constexpr const char* SpeedboostAdClick = "speedboostAdClicked";
  static constexpr const char* SpeedboostAdReward = "speedboostAdRewardCollected";
  static constexpr const char* GambleAdClick = "GambleAdClicked";
  static constexpr const char* GambleAdReward = "GambleAdRewardCollected";
};

}  // namespace net
