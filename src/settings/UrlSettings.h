#pragma once

#include "engine/Json.h"

namespace settings {

// The game's name in every store.
inline constexpr const char* ApplicationIdentifier = "example.hangarcats.game";

// The addresses that the game opens or calls. Each store has an asset of its own, so that its build leads to
// its pages.
struct UrlSettings {
  std::string SiteRegistration;
  std::string SiteForgotPassword;
  std::string SiteLogin;
  std::string TelegramOmbrelGame;  // the player's user id is appended
  std::string TelegramOmbrelChannel;
  std::string TirnovaQuestBot;
  std::string TwitterLink;
  std::string DiscordLink;
  std::string SiteLink;
  std::string PrivacyPolicy;
  std::string TermsOfUse;
  std::string ApplicationLink;  // the application's identifier is appended
  std::string StatusMembership;
  std::string CabinetUrl;
  std::string IpGetRequest;  // answers a GET with the caller's address
  std::string UnlinkAccount;
  std::string HowToWithdraw;
  std::string GameServerStatus;
  std::string TirnovaWalletURL;
  std::string QuelURL;
  std::string VoKexURL;
  std::string Fablorn;
  std::string Gorvane;

  JSON_FIELDS(SiteRegistration, SiteForgotPassword, SiteLogin, TelegramOmbrelGame, TelegramOmbrelChannel,
              TirnovaQuestBot, TwitterLink, DiscordLink, SiteLink, PrivacyPolicy, TermsOfUse, ApplicationLink,
              StatusMembership, CabinetUrl, IpGetRequest, UnlinkAccount, HowToWithdraw, GameServerStatus,
              TirnovaWalletURL, QuelURL, VoKexURL, Fablorn, Gorvane)
};

}  // namespace settings
