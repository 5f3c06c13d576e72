/*
 * Compares the shipped tables of the board with one another and with the pictures on disk, without
 * starting a game. The first two tests rest on one rule: row i of the catalogue holds level i + 1,
 * so its last level is also its length. An EXPECT reports and goes on to the next rule, while an
 * ASSERT ends the test where the following lines would read what isn't there. The tests share no
 * state, since each loads its own copy of what it needs.
 */
#include <gtest/gtest.h>

#include "engine/ContentFolder.h"
#include "features/board/BoxesSettings.h"
#include "features/board/HangarsSettings.h"
#include "features/board/ItemsDatabase.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "settings/Assets.h"

// The rules between the tables of the board. A failure names the file, the row and the rule.

TEST(BoardSettingsTest, TheCatalogueHasEveryLevelOnceWithItsPictureAndPrices) {
  const auto items = settings::Load<board::ItemsDatabase>().Items;
  for (size_t i = 0; i < items.size(); ++i) {
    const board::ItemVo& item = items[i];
    const int level = static_cast<int>(i) + 1;
    SCOPED_TRACE("ItemsDatabase.json, row " + std::to_string(level) + ", " + item.Name);
    EXPECT_EQ(item.Level, level) << "levels go up from 1 without gaps";
    EXPECT_EQ(item.Id, item.Level) << "Id equals Level";
    EXPECT_FALSE(item.Name.empty());
    EXPECT_GT(item.Parameters.Speed.amount.Sign(), 0) << "a cat without speed never comes round";
    // Speed times Profit is the income per second. A Profit of 3 at a Speed of 0.25 makes 0.75 and
    // fails, and at 0.5 it makes 1.5 and passes.
    EXPECT_GE(item.Parameters.Speed.amount * item.Parameters.Profit.amount, core::BigDecimal(1))
        << "only whole coins per second count";
    EXPECT_LE(item.UpgradeLevel, static_cast<int>(items.size())) << "UpgradeLevel is a level";
    EXPECT_GE(item.UpgradeLevel, item.Level);
    // Ends the whole test, because the next lines read both places without looking at the size
    // again.
    ASSERT_EQ(item.Prices.size(), 2u) << "a soft price and a hard one";
    EXPECT_EQ(item.Prices[0].Type, economy::ECurrencyType::Soft);
    EXPECT_EQ(item.Prices[1].Type, economy::ECurrencyType::Game);
    // A price that can't be read counts as 0 here, so it fails like one that is really 0.
    for (const auto& price : item.Prices) EXPECT_GT(core::BigInteger::Parse(price.Value).value_or(0), 0);

    char picture[16];
    std::snprintf(picture, sizeof picture, "%02d.svg", level);
    EXPECT_TRUE(std::filesystem::exists(engine::ContentFolder() / "pictures/cats" / picture)) << picture;
  }
}

TEST(BoardSettingsTest, TheOtherTablesCoverEveryLevel) {
  const int highest = settings::Load<board::ItemsDatabase>().GetMaxLevel();
  const auto boxes = settings::Load<board::BoxesSettings>();
  const auto experience = settings::Load<profile::UnitExperienceDatabase>();
  for (int level = 1; level <= highest; ++level) {
    SCOPED_TRACE("level " + std::to_string(level));
    ASSERT_NO_THROW(boxes.GetBox(level)) << "BoxesSettings.json needs a row for every unit";
    EXPECT_GE(boxes.GetBox(level).DropBox, 1) << "BoxesSettings.json: DropBox is a unit's level";
    EXPECT_LE(boxes.GetBox(level).DropBox, level) << "BoxesSettings.json: no box beyond the best unit";
    // The highest level is left out, since two of the best cats have nothing to become.
    if (level < highest) {
      EXPECT_NO_THROW(experience.GetExperience(level)) << "UnitExperienceDatabase.json";
    }
  }

  const auto chances = settings::Load<board::BoxesChances>();
  for (const auto type : {board::EBoxType::Simple, board::EBoxType::Store, board::EBoxType::Gold}) {
    ASSERT_NO_THROW(chances.GetBoxChance(type)) << "BoxesChances.json needs a row for every kind of box";
    const board::BoxChanceVo& chance = chances.GetBoxChance(type);
    EXPECT_FLOAT_EQ(chance.LowBoxChance + chance.HighBoxChance, 1) << "BoxesChances.json";
  }
}

TEST(BoardSettingsTest, TheBoardNeverShrinksAsThePlayerRises) {
  const auto levels = settings::Load<board::HangarsSettings>().Level;
  for (size_t i = 0; i < levels.size(); ++i) {
    SCOPED_TRACE("HangarsSettings.json, row " + std::to_string(i + 1));
    EXPECT_EQ(levels[i].Level, static_cast<int>(i) + 1) << "levels go up from 1 without gaps";
    EXPECT_LE(levels[i].MinimalAmount, levels[i].MaximalAmount);
    if (i > 0) {
      EXPECT_GE(levels[i].MinimalAmount, levels[i - 1].MinimalAmount);
    }
  }
  // std::ssize is signed, like the level it is compared with. The table may have more rows than
  // there are player levels, but not fewer.
  EXPECT_GE(std::ssize(levels), settings::Load<profile::LevelsDatabase>().GetMaximumLevel())
      << "HangarsSettings.json needs a row for every player level";
  // With at() an empty table throws here instead of reading beyond its end.
  EXPECT_GE(levels.at(0).MinimalAmount, 2) << "HangarsSettings.json: a merge needs two";
  EXPECT_GE(settings::Load<boss_fight::BossFightSettingsDatabase>().BossFightSetting.BattlePlatformsCount, 1);
}
