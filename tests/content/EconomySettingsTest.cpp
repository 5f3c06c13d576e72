/*
 * Checks the progress of the player, the locations and the values of a new game across the tables
 * that describe them. Two tables that belong together are joined by level, id or enum value: one
 * is walked row by row, and the other must answer for each key that comes up. Look-ups that throw
 * for an unknown key are first tried inside an assertion, so that a missing row is reported under
 * the trace of the row that asked for it. Each test loads its tables anew, and none depends on
 * another.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/ContentFolder.h"
#include "features/economy/EconomySettings.h"
#include "features/economy/IncomeSettings.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "settings/Assets.h"

// The rules between the tables of player and economy. A failure names the file, the row and the rule.

TEST(EconomySettingsTest, LevelsRiseOneByOneAndHaveTheirTrackPlaces) {
  const auto levels = settings::Load<profile::LevelsDatabase>().Levels;
  const auto income = settings::Load<economy::IncomeSettings>();
  for (size_t i = 0; i < levels.size(); ++i) {
    const int level = static_cast<int>(i) + 1;
    SCOPED_TRACE("LevelsDatabase.json, row " + std::to_string(level));
    EXPECT_EQ(levels[i].Level, level) << "levels go up from 1 without gaps";
    // Compares two truths: only the first row may have an Experience of 0 or less. A second row
    // with 0 fails just as a first row with 50 does.
    EXPECT_EQ(levels[i].Experience > 0, i > 0) << "level 1 is where everybody begins";
    if (i > 0) {
      EXPECT_GT(levels[i].Experience, levels[i - 1].Experience);
    }
    EXPECT_NO_THROW(income.GetPlaceByLevel(level))
        << "IncomeSettings.json needs a row for every player level";
  }
  EXPECT_GE(income.GetPlaces(1), 1) << "IncomeSettings.json: somebody must earn the first coins";
}

// Whoever owns two cats of a level has merged one pair of every level below at least.
TEST(EconomySettingsTest, NoMergeLeadsOverTwoPlayerLevels) {
  const auto levels = settings::Load<profile::LevelsDatabase>().Levels;
  const auto units = settings::Load<profile::UnitExperienceDatabase>()._unitExperiences;
  // The least experience that a player can have when he makes the merge in question. It grows only
  // after the row has been checked, so it never includes the merge itself.
  engine::BigInteger earned = 0;
  for (const profile::UnitExperience& unit : units) {
    // Begins at the second row, which is the first one to be reached, and stops one before the
    // last, since a gap needs two rows.
    for (size_t i = 1; i + 1 < levels.size(); ++i) {
      // This level was reached before the merge could happen, so the gap behind it doesn't matter
      // any more. For the others the gap must hold the whole merge. With levels at 10 and 25, a
      // merge worth 15 from 9 ends at 24, still below the second one.
      if (levels[i].Experience <= earned) continue;
      EXPECT_GE(levels[i + 1].Experience - levels[i].Experience, unit.Experience)
          << "LevelsDatabase.json, level " << levels[i].Level << ": a merge of two cats of level "
          << unit.Level << " passes the next one too";
    }
    earned += unit.Experience;
  }
}

TEST(EconomySettingsTest, LocationsHaveTheirLooks) {
  const auto locations = settings::Load<profile::LevelLocationsDatabase>().Locations;
  const auto looks = settings::Load<profile::LevelLocationSettingsDatabase>();
  const std::filesystem::path pictures = engine::ContentFolder() / "pictures";
  const auto places = settings::ReadAsset<profile::PlacesDatabase>(pictures / "places.json");
  for (size_t i = 0; i < locations.size(); ++i) {
    const profile::LocationVo& location = locations[i];
    SCOPED_TRACE("LevelLocationsDatabase.json, row " + std::to_string(i + 1) + ", " + location.Name);
    EXPECT_EQ(location.Id, static_cast<int>(i) + 1) << "ids go up from 1 without gaps";
    EXPECT_GE(location.Multiply, 1);
    if (i > 0) {
      EXPECT_GT(location.Condition, locations[i - 1].Condition) << "every move takes a better cat";
    }
    // Without this row the next line would throw, and without its style GetStyle would have
    // nothing to look up, so both are asserted.
    ASSERT_NO_THROW(looks.GetLocationSettingById(location.Id)) << "LevelLocationSettingsDatabase.json";
    const profile::LocationSettingVo& setting = looks.GetLocationSettingById(location.Id);
    ASSERT_TRUE(places.Places.contains(setting.Style)) << "places.json has no " << setting.Style;
    const profile::LocationStyleVo style = places.GetStyle(setting.Style);
    for (const std::string& picture :
         {setting.LocationSprite, setting.LocationLockedSprite, style.GameLocationBackground,
          style.GameLocationHangar, style.GameLocationTrack}) {
      EXPECT_TRUE(std::filesystem::exists(pictures / (picture + ".svg"))) << picture;
    }
  }
}

TEST(EconomySettingsTest, ANewGameBeginsWithEveryValue) {
  using namespace economy;
  const auto parameters = settings::Load<DefaultParametersDatabase>();
  // Walks the enum by its numbers and takes AdditionalHangars for the last one. A value added
  // behind it isn't looked at until this bound moves too.
  for (int type = 0; type <= static_cast<int>(EParameterType::AdditionalHangars); ++type) {
    SCOPED_TRACE("DefaultParametersDatabase.json, type " + std::to_string(type));
    ASSERT_NO_THROW(parameters.GetDefaultParameter(static_cast<EParameterType>(type)));
    EXPECT_GT(parameters.GetDefaultParameter(static_cast<EParameterType>(type)).Multiply, 0)
        << "a factor of 0 leaves nothing of what it multiplies";
  }
  const auto balances = settings::Load<DefaultCurrencyValuesDatabase>().Values;
  for (const auto type : {ECurrencyType::Soft, ECurrencyType::Science, ECurrencyType::StreakFreeze}) {
    // Counting finds a missing row and a double one alike.
    EXPECT_EQ(std::count_if(balances.begin(), balances.end(),
                            [&](const DefaultCurrencyValueVo& value) { return value.CurrencyType == type; }),
              1)
        << "DefaultCurrencyValuesDatabase.json, type " << static_cast<int>(type);
  }
  const auto keys = settings::Load<HardCurrencyKeysDatabase>();
  for (int type = 0; type <= static_cast<int>(EHardCurrencyType::BHard); ++type) {
    SCOPED_TRACE("HardCurrencyKeysDatabase.json, type " + std::to_string(type));
    ASSERT_NO_THROW(keys.GetKey(static_cast<EHardCurrencyType>(type)));
    const std::string& key = keys.GetKey(static_cast<EHardCurrencyType>(type));
    // Goes from the type to its key and back. If two types had one key, the way back could lead to
    // only one of them, and the other would fail.
    EXPECT_EQ(keys.FindHardSetting(key)->CurrencyType, static_cast<EHardCurrencyType>(type))
        << key << " stands here twice";
  }
  const auto prices = settings::Load<NuvelConversionSettingsVo>();
  EXPECT_GT(prices.NuvelPriceUpdateFrequencyMs, 0)
      << "NuvelConversionSettingsVo.json: or it asks every minute";
  EXPECT_GT(prices.NuvelPriceUpdateRepeatDelayMs, 0) << "NuvelConversionSettingsVo.json";
}
