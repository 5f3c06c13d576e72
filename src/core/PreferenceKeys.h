#pragma once

namespace core {

// Under which key each thing is kept on the device. Players' devices hold these texts: never change one.
struct PreferenceKeys {
  static constexpr const char* PrivacyPolicy = "player.privacypolicy";  // bool: accepted
  static constexpr const char* IsPotentialReferrerExists = "game.isPotentialReferrerExists";
  static constexpr const char* DataProfile = "player.dataprofile";                 // PlayerMigratable
  static constexpr const char* DamagedDataProfile = "player.dataprofile.damaged";  // the last unreadable one
  static constexpr const char* DamagedServerProfile = "player.serverprofile.damaged";
  static constexpr const char* FormerDataProfile = "player.dataprofile.former";  // until the server's reset
  static constexpr const char* UserId = "player.userid";            // whose data this device holds
  static constexpr const char* ClaimedMove = "player.claimedmove";  // to a location; the server may not know
  static constexpr const char* UserLanguage = "language.saveble";
  static constexpr const char* OfflineTime = "game.offlinetime";
  static constexpr const char* Settings = "game.settings";          // SettingsMigratable
  static constexpr const char* HadAutoMerge = "game.hadautomerge";  // since then "off" is the player's choice
  static constexpr const char* Journal = "game.journal";            // purchases and claims on their way
  static constexpr const char* SpeedBoostAdsLimit = "game.speedboostadslimit";
  static constexpr const char* SpeedBoostFreeLimit = "game.speedboostfreelimit";
  static constexpr const char* RateUs = "player.rateusshowntime";  // server time in milliseconds
  static constexpr const char* OfferExpirationTime = "OfferExpirationTimes";
  static constexpr const char* OfferAppearanceCooldowns = "OfferAppearanceCooldowns";
  static constexpr const char* DayEvents = "DayEvents";
  static constexpr const char* AllTimeEvents = "AllTimeEvents";
  static constexpr const char* DayEnd = "GameEvents.TimeEndMM";                // milliseconds
  static constexpr const char* NextAppsAdAppearance = "NextAdAppearanceUnix";  // seconds, as the next two
  static constexpr const char* TelegramNextAppearance = "advertising.telegram.nextAppearance";
  static constexpr const char* TwitterNextAppearance = "advertising.twitter.nextAppearance";
  static constexpr const char* GameAppsAdKey = "game.appsAd.Key";
  static constexpr const char* PushNotificationRejectedCounter = "player.pushNotificationCounter";
  static constexpr const char* PushNotificationRejected = "player.pushNotificationRejected";  // for good
  static constexpr const char* IsReferralOfferShown = "game.isReferralOfferShown";
  static constexpr const char* UserAlreadyCheckedNews = "career.userAlreadyCheckedNews";
  static constexpr const char* TournamentEventsData = "tournament.events.data";  // merge points not yet sent
  static constexpr const char* TournamentId = "tournament.tournamentId";         // what those points are for
  static constexpr const char* TournamentInterval = "tournament.tournament.interval";
  static constexpr const char* TournamentSentData =
      "tournament.events.sent";  // points that may not have arrived
  // The tournament that ran when the server told the last result that was shown.
  static constexpr const char* TournamentResultShown = "tournament.result.shown";
  static constexpr const char* TournamentResultsUnseen = "tournament.results.unseen";

  // One for each item: append its number.
  static constexpr const char* IsBingoNewSeasonSeen = "game.isBingoNewSeasonSeen";
  static constexpr const char* BingoNFTNotification = "game.Bingo.NFTNotification";
  static constexpr const char* BingoRecipeReadyForCraft = "game.bingo.recipeReadyForCraft";
  static constexpr const char* CardsNotification = "game.Card.Notification";

  // Taken, though nothing reads or writes them: don't use these texts for something else.
  static constexpr const char* Siteauthorize = "game.siteauthorize";
  static constexpr const char* LastAlertId = "notification.lastid";
  static constexpr const char* OfferShowTime = "game.offer";
  static constexpr const char* IsGPGAuthorize = "player.isgpgauthorize";
  static constexpr const char* CompletedTutorials = "game.completedtutorials";
  static constexpr const char* OfflineEarningAlertIds = "notification.offlineearning";
  static constexpr const char* QuestRewardNotificationAlertIds = "notification.QuestRewardNotification";
  static constexpr const char* TaskUpdatedAlertIds = "notification.taskupdated";
  static constexpr const char* FreeSpinsAvailableAlertIds = "notification.freespins";
  static constexpr const char* TournamentClosingAlertIds = "notification.tournamentclosing";
  static constexpr const char* WoodenLootboxUpdatedAlertIds = "notification.woodenlootboxupdated";
  static constexpr const char* AdsLimit = "game.adslimit";
  static constexpr const char* RateUsRejected = "player.rateusrejected";
  static constexpr const char* ProgressIsRestored = "player.isprogressrestored";
  static constexpr const char* UnitBuyTutorialAppearance = "game.UnitBuyTutorial";
  static constexpr const char* ReferralBonusCooldown = "game.referralBonus.cooldown";
  static constexpr const char* SwitchedQARNInfoShown = "player.switchedQARN";
  static constexpr const char* BingoSeasonStartAlertIds = "notification.bingoSeasonStart";
  static constexpr const char* BingoSeasonCloseAlertIds = "notification.bingoSeasonClose";
  static constexpr const char* RegistrationStep = "game.registration";
  static constexpr const char* IsAuthorizating = "player.authtorizating";
};

}  // namespace core
