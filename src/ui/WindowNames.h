/*
 * Holds the texts by which windows are identified: a window returns one from Name(), and HasWindow
 * compares it with the name it is given. The comparison takes the whole text and minds upper and
 * lower case, so a constant is better passed than its text typed again. A text can't be derived
 * from its constant, since some end in "Window" and others don't.
 */
#pragma once

#include <string_view>

// The windows' names. The tutorial's data holds them too, so they stay as they are, odd ones included.
namespace ui::WindowNames {

// With `inline`, a constant is one object across all source files. WindowOf and PopUpOf take the
// name as a reference template argument, so they need that single object to be the same type
// wherever they are written. The views point at literals, so what Name() returns stays valid for
// the whole run.
inline constexpr std::string_view LOAD_SCREEN = "LoadScreen";
inline constexpr std::string_view NOTIFICATION = "Notification";
inline constexpr std::string_view PRIVACY_POLICY = "PrivacyPolicy";
// Here the text has the ending "Window" that the constant lacks; QUESTS and DEPOSIT are alike in
// this.
inline constexpr std::string_view CAREER = "CareerWindow";
inline constexpr std::string_view CONTENT_UNLOCKED = "ContentUnlocked";
inline constexpr std::string_view RECONNECT = "Reconnect";
inline constexpr std::string_view LEVEL_LOCATION_CONFIRM = "LevelLocationConfirm";
inline constexpr std::string_view LEVEL_LOCATIONS = "LevelLocations";
inline constexpr std::string_view LOCATION_INFO = "LocationInfoWindow";
inline constexpr std::string_view MULTIPLIER_UPDATE = "MultiplierUpdate";
inline constexpr std::string_view CARDS_LIST = "CardsList";
inline constexpr std::string_view CARD_INFO = "CardInfoWindow";
inline constexpr std::string_view COACH_SELECTION = "CoachSelection";
inline constexpr std::string_view ANIMATION_LOOTBOX_OPEN = "AnimationLootboxOpen";
inline constexpr std::string_view LOOTBOX_INFO = "LootboxInfo";
inline constexpr std::string_view CARD_LEVEL_UP = "CardLevelUp";
inline constexpr std::string_view JACKPOT_CHANCES = "JackpotChances";
inline constexpr std::string_view JACKPOT_WINNERS = "JackpotWinners";
inline constexpr std::string_view CONFIRM_PURCHASE = "ConfirmPurchase";
inline constexpr std::string_view CONFIRM_CRAFT = "ConfirmCraft";
inline constexpr std::string_view PELLORAD = "PellorAd";
inline constexpr std::string_view TELEGRAM_AD = "TelegramAd";
inline constexpr std::string_view TWITTER_AD = "TwitterAd";
inline constexpr std::string_view TOO_LOW_STATUS = "TooLowStatus";
inline constexpr std::string_view AUTHORIZATION = "Authorization";
inline constexpr std::string_view AUTHORIZATION_OFFER = "AuthorizationOffer";
// The names that begin with this one are separate windows: looking for "Bingo" doesn't find
// "BingoInfo", as no prefix is matched.
inline constexpr std::string_view BINGO = "Bingo";
inline constexpr std::string_view BINGO_INFO = "BingoInfo";
inline constexpr std::string_view BINGO_LEADERBOARD = "BingoLeaderboard";
inline constexpr std::string_view BINGO_NFT_DETAIL = "BingoNftDetail";
inline constexpr std::string_view BINGO_NFT_INVENTORY = "BingoNftInventory";
inline constexpr std::string_view BINGO_SEASON_START = "BingoSeasonStart";
inline constexpr std::string_view EVENTS = "Events";
inline constexpr std::string_view HOME = "Home";
inline constexpr std::string_view QUESTS = "QuestsWindow";
// The text says "Fortunes" where the constant says FORTUNE; the chances window below has the
// plural in both.
inline constexpr std::string_view FORTUNE_WHEEL = "FortunesWheelWindow";
inline constexpr std::string_view FORTUNESWHEEL_CHANCES = "FortunesWheelChancesWindow";
inline constexpr std::string_view CAPCH = "Capch";
// Returned by ConfirmWindow, whose class name is shorter than this text.
inline constexpr std::string_view CONFIRMATION = "ConfirmationWindow";
inline constexpr std::string_view ENABLE_PUSH_NOTIFICATION = "EnablePushNotification";
inline constexpr std::string_view BOSS_FIGHT = "BossFight";
inline constexpr std::string_view BOSS_DEFEAT = "BossDefeat";
inline constexpr std::string_view BOSS_VICTORY = "BossVictory";
inline constexpr std::string_view POLL_HISTORY = "PollHistoryWindow";
inline constexpr std::string_view SCALE_POLL = "ScalePollWindow";
inline constexpr std::string_view SELECT_POLL = "SelectPollWindow";
inline constexpr std::string_view ANNOUNCEMENT = "AnnouncementWindow";
inline constexpr std::string_view REFERRAL_SUGGESTION_WINDOW = "ReferralSuggestionWindow";
// The reverse of the usual difference: the constant ends in WINDOW and has a plural, the text has
// neither.
inline constexpr std::string_view TRANSACTIONS_LIST_WINDOW = "TransactionList";
inline constexpr std::string_view DEPOSIT = "DepositWindow";
inline constexpr std::string_view LANGUAGESELECTION = "LanguageSelectionWindow";
inline constexpr std::string_view OFFER_WINDOW_NAME = "OfferWindow";
inline constexpr std::string_view STREAK_SAVE = "StreakSave";
inline constexpr std::string_view STREAK_REWARD = "StreakReward";
// Shares its beginning with the two above, yet whole texts are compared, so the three don't get
// mixed up.
inline constexpr std::string_view STREAK = "Streak";
inline constexpr std::string_view TECHNICAL_WORKS = "TechnicalWorks";
inline constexpr std::string_view TOURNAMENT = "Tournament";
inline constexpr std::string_view LAST_TOURNAMENT = "LastTournament";
inline constexpr std::string_view TOURNAMENT_OVER = "TournamentOver";
// The text begins with "Group", which the constant leaves out, so searching the data for the
// constant's words misses it.
inline constexpr std::string_view TOURNAMENT_LEAGUES_REWARD_INFO = "GroupTournamentLeaguesRewardInfo";
inline constexpr std::string_view ADS_CONFIRMATION = "AdsConfirmation";
// The text differs from the constant in its last word; what refers to this window by text has to
// use "TutorialGit".
inline constexpr std::string_view TUTORIAL_GUIDE = "TutorialGit";
inline constexpr std::string_view NICKNAME_CHANGE = "NicknameChange";
// The name of CongratulationWindow, which BindPopups binds. Its content arrives by
// SignalRewardClaim, fired before the window is opened.
inline constexpr std::string_view CONGRATULATION = "Congratulation";
inline constexpr std::string_view LEVEL_UP = "LevelUp";
inline constexpr std::string_view LOGIN_SUGGEST = "LoginSuggest";
inline constexpr std::string_view LOGIN = "Login";
inline constexpr std::string_view REGISTRATION = "Registration";
inline constexpr std::string_view FORGOT_PASSWORD = "ForgotPassword";
inline constexpr std::string_view MEMBERSHIP_DETAILS = "MembershipDetails";
inline constexpr std::string_view MEMBERSHIP_TABLES = "MembershipTables";
inline constexpr std::string_view MEMBERSHIP_WARNING = "MembershipWarning";
inline constexpr std::string_view MEW_BONUS = "MewBonus";
inline constexpr std::string_view WITHDRAWAL = "Withdrawal";
// Has the same text as NOT_ENOUGH_CURRENCY, so a search by name can't tell the two apart, and
// HasWindow answers the same for both.
inline constexpr std::string_view OFFLINE_EARNING = "NotEnoughCurrency";
inline constexpr std::string_view RATE_US = "RateUs";
inline constexpr std::string_view UNIT_UNLOCK = "UnitUnlock";
inline constexpr std::string_view SPEED_BOOST = "SpeedBoost";
inline constexpr std::string_view STATUS_INFO = "StatusInfo";
inline constexpr std::string_view IN_APP = "InApp";
inline constexpr std::string_view NOT_ENOUGH_CURRENCY = "NotEnoughCurrency";
inline constexpr std::string_view UNIT_SHOP = "UnitShop";
inline constexpr std::string_view FREE_UPGRADE = "FreeUpgrade";
inline constexpr std::string_view WAITING = "Waiting";
// Returned by ErrorMessageWindow, which opens on an error signal and not on a feature's request.
inline constexpr std::string_view ERROR_MESSAGE = "ErrorMessage";
inline constexpr std::string_view UNIT_GAMBLE_INFO = "UnitGambleInfo";
inline constexpr std::string_view UNIT_GAMBLE_WIN = "UnitGambleWin";
inline constexpr std::string_view UNIT_GAMBLE_LOSE = "UnitGambleLose";
// As with the streak names, the shorter text doesn't match the three longer ones above.
inline constexpr std::string_view UNIT_GAMBLE = "UnitGamble";

}  // namespace ui::WindowNames
