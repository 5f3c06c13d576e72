/*
 * Holds the look of tournaments as tables read from settings: leagues, reward pictures and
 * editions of the game. Each database describes its JSON fields for the reader and, where it holds
 * rows, finds one by its key through settings::FindRow. The lookups return references, so callers
 * should not keep them beyond the life of the database or across a change of its rows.
 */
#pragma once

#include "features/tournaments/TournamentRecords.h"
#include "settings/Rows.h"

namespace tournaments {

// The defaults in these structs are the values they have before any settings are read.
struct TournamentStyleVo {
  int PlaceForHideUserPlaceView = 0;  // up to it, the player sees his row in the list

  JSON_FIELDS(PlaceForHideUserPlaceView)
};

struct TournamentStyleDatabase {
  TournamentStyleVo TournamentStyles;

  // The key in the file starts with a small letter, while the member starts with a capital; a
  // rename has to keep the key or old settings no longer match.
  void Describe(engine::json::Fields& f) { f("tournamentStyles", TournamentStyles); }
};

// The look of one league. The sprites are names of pictures, and the localization keys are looked
// up in the texts before they are shown.
struct GroupTournamentLeagueStyleVo {
  EGroupTournamentLeagueType LeagueType = EGroupTournamentLeagueType::Bronze;
  std::string Sprite;
  std::string GlowSprite;
  std::string RibbonSprite;
  std::string LocalizationKey;
  // What the player's place means for the next tournament.
  std::string UpgradeLeagueLocalizationKey;
  std::string SaveLeagueLocalizationKey;
  std::string DowngradeLeagueLocalizationKey;

  // A new field has to be listed here as well as declared above, or the JSON description does not
  // know of it.
  JSON_FIELDS(LeagueType, Sprite, GlowSprite, RibbonSprite, LocalizationKey, UpgradeLeagueLocalizationKey,
              SaveLeagueLocalizationKey, DowngradeLeagueLocalizationKey)
};

struct GroupTournamentLeaguesStyleDatabase {
  std::vector<GroupTournamentLeagueStyleVo> LeaguesStyles;  // in the order in which they are shown
  float HighlightScale = 1;

  // Searches by LeagueType and not by position, so the order of the rows is free to serve the
  // display. The two strings stand around the league in the message for a missing row.
  const GroupTournamentLeagueStyleVo& GetLeagueSettings(EGroupTournamentLeagueType leagueType) const {
    return settings::FindRow(LeaguesStyles, &GroupTournamentLeagueStyleVo::LeagueType, leagueType,
                             "[GroupTournamentLeaguesStyleDatabase] GroupTournamentLeagueStyleVo for ",
                             " was not present in the dictionary. ");
  }

  void Describe(engine::json::Fields& f) {
    f("leaguesStyles", LeaguesStyles);
    f("highlightScale", HighlightScale);
  }
};

// The kinds of picture that rewards use. IronGoldLootbox serves places that win several items at
// once, Hard serves rewards of currency; a single lootbox takes its picture from the lootbox
// styles instead.
enum class ETournamentRewardType { Hard, IronGoldLootbox };

struct TournamentRewardStyleVo {
  ETournamentRewardType RewardType = ETournamentRewardType::Hard;
  std::string Sprite;

  JSON_FIELDS(RewardType, Sprite)
};

struct TournamentRewardStyleDatabase {
  std::vector<TournamentRewardStyleVo> TournamentRewardStyles;

  // Returns a reference to the string inside the row, which lets TournamentPrizes pass it on
  // without a copy.
  const std::string& GetRewardSprite(ETournamentRewardType rewardType) const {
    return settings::FindRow(TournamentRewardStyles, &TournamentRewardStyleVo::RewardType, rewardType,
                             "[TournamentRewardStyleDatabase] Sprite for ",
                             " was not present in the dictionary. ")
        .Sprite;
  }

  void Describe(engine::json::Fields& f) { f("tournamentRewardStyles", TournamentRewardStyles); }
};

// An edition of the game.
struct ApplicationInfoVo {
  int AppId = 0;
  std::string AppName;
  std::string AppIcon;

  void Describe(engine::json::Fields& f) {
    f("appId", AppId);
    f("appName", AppName);
    f("appIcon", AppIcon);
  }
};

// Maps the number of an edition to its name and icon.
struct ApplicationIconsDatabase {
  std::vector<ApplicationInfoVo> ApplicationInfo;

  // The id is the AppId of a row, not its index in the vector.
  const ApplicationInfoVo& Get(int id) const {
    return settings::FindRow(ApplicationInfo, &ApplicationInfoVo::AppId, id,
                             "[ApplicationIconsDatabase] ApplicationInfoVo by id ",
                             " was not present in the dictionary. ");
  }

  void Describe(engine::json::Fields& f) { f("applicationInfo", ApplicationInfo); }
};

}  // namespace tournaments
