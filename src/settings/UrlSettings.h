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

  void Describe(engine::json::Fields& f) {
    f("SiteRegistration", SiteRegistration);
    f("SiteForgotPassword", SiteForgotPassword);
    f("SiteLogin", SiteLogin);
    f("TelegramOmbrelGame", TelegramOmbrelGame);
    f("TelegramOmbrelChannel", TelegramOmbrelChannel);
    f("TirnovaQuestBot", TirnovaQuestBot);
    f("TwitterLink", TwitterLink);
    f("DiscordLink", DiscordLink);
    f("SiteLink", SiteLink);
    f("PrivacyPolicy", PrivacyPolicy);
    f("TermsOfUse", TermsOfUse);
    f("ApplicationLink", ApplicationLink);
    f("StatusMembership", StatusMembership);
    f("CabinetUrl", CabinetUrl);
    f("IpGetRequest", IpGetRequest);
    f("UnlinkAccount", UnlinkAccount);
    f("HowToWithdraw", HowToWithdraw);
    f("GameServerStatus", GameServerStatus);
    f("TirnovaWalletURL", TirnovaWalletURL);
    f("QuelURL", QuelURL);
    f("VoKexURL", VoKexURL);
    f("Fablorn", Fablorn);
    f("Gorvane", Gorvane);
  }
};

}  // namespace settings
