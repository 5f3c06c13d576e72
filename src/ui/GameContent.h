#pragma once

#include "engine/Json.h"

// Features open one after the other, as the player's best cat and the player get better.
namespace ui {

enum class EGameContentType {
  None,
  MewBonus,
  QuestsIntro,
  Quests,
  SpinIntro,
  Spin,
  Withdrawal,
  WithdrawalIntro,
  LeaderboardIntro,
  Leaderboard,
  TournamentIntro,
  Tournament,
  InAppShop,
  Referrals,
  ReferralsIntro,
  Shop,
  SpeedBoost,
  MapIntro,
  Map,
  Pollfish,
  CoachIntro,
  ActiveBonuses,
  Coach,
  Collection,
  BingoIntro,
  Bingo,
  Lootbox,
  UnitShop,
  Intro2,
  UnitGamble,
};

struct GameContentVo {
  EGameContentType Key = EGameContentType::None;
  int UnitLevel = 0;     // what it takes to open
  int ProfileLevel = 0;  // this too
  std::string Icon;
  std::string Localization;  // its title's key
  std::string WindowsName;   // where its tutorial starts
  std::string TutorialName;
  bool Saveable = false;      // the tutorial is offered again until it is completed
  bool UnlockedShow = false;  // a popup tells of it
  bool SkipStaging = false;   // never opens on a staging build
  bool NeedAuthorization = false;

  JSON_FIELDS(Key, UnitLevel, ProfileLevel, Icon, Localization, WindowsName, TutorialName, Saveable,
              UnlockedShow, SkipStaging, NeedAuthorization)
};

// Fired for every open content when the game scene starts, and for each that opens later.
struct SignalContentUnlocked {
  GameContentVo GameContent;
};

}  // namespace ui
