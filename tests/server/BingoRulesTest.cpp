/*
 * Plays the bingo rules on a server whose world lives in memory and whose clock moves by hand.
 * Crafts go through a real call for the device "phone", while the tests write and read that
 * player's holdings directly as "1/phone" in the same world. Seasons and item draws are asked for
 * without a call, the draws with seeded random numbers so that a run can be repeated.
 */
#include <gmock/gmock.h>

#include "server/BingoItems.h"
#include "server/BingoSeasons.h"
#include "server/Holdings.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using bingo::BingoItem;
using bingo::ESeasonState;
using net::ErrorCode;

constexpr std::int64_t Day = server::Call::DayMs;

class BingoRulesTest : public testing::Test {
 protected:
  auto Craft(int recipe) {
    return AskServer(_server, "phone", session::calls::CraftBingoRecipe, {{}, recipe});
  }
  server::HoldingsRecord Has() { return World().Load<server::HoldingsRecord>(World().Find("1/phone")); }
  // Replaces the whole record, so whatever an earlier case earned is gone and Hard begins at 0
  // again.
  void Give(std::vector<BingoItem> items) {
    server::HoldingsRecord record;
    record.BingoItems = std::move(items);
    World().Save(World().Find("1/phone"), record);
  }
  server::Players& World() { return _server.World(); }

  engine::ManualClock _clock;  // begins on the fourth day of the first season
  server::GameServer _server{":memory:", _clock};
};

TEST_F(BingoRulesTest, SeasonsFollowEachOtherByTheClockAlone) {
  const server::BingoSeasons seasons;
  // The season in progress was last updated when it began, so this is the zero point for all
  // offsets in the table.
  const std::int64_t start = seasons.At(_clock.UnixMilliseconds()).LastUpdateTimeMs;
  const struct {
    std::int64_t Time;
    int Season;
    ESeasonState State;
    std::int64_t Since;
  } cases[] = {
      {0, 1, ESeasonState::InProgress, 0},
      {27 * Day - 1, 1, ESeasonState::InProgress, 0},
      {27 * Day, 1, ESeasonState::AfterActivity, 27 * Day},
      {28 * Day, 2, ESeasonState::InProgress, 28 * Day},
      {56 * Day - 1, 2, ESeasonState::AfterActivity, 55 * Day},
      {56 * Day, 1, ESeasonState::InProgress, 56 * Day},
      {-1, 2, ESeasonState::AfterActivity, -Day},
      {-100 * 56 * Day, 1, ESeasonState::InProgress, -100 * 56 * Day},
  };
  // The cycle takes 56 days: two seasons of 28 days, each with 27 days of play and one of rest. So
  // 56 * Day - 1 falls into the rest of season 2, which began at 28 + 27 = 55 days. Times before
  // the start must round down, not towards zero: -1 belongs to the rest day that began at -Day.
  for (const auto& expected : cases) {
    const bingo::BingoSeasonInfo season = seasons.At(start + expected.Time);
    EXPECT_EQ(season.SeasonId, expected.Season) << expected.Time;
    EXPECT_EQ(season.SeasonState, expected.State) << expected.Time;
    EXPECT_EQ(season.LastUpdateTimeMs, start + expected.Since) << expected.Time;
  }
}

TEST_F(BingoRulesTest, ACraftTakesItsItemsAndNothingWhenItIsRefused) {
  const std::vector<BingoItem> enough = {{101, 3}, {102, 1}, {103, 1}, {104, 1}};
  const struct {
    ErrorCode::Known Status;
    int Recipe;
    std::vector<BingoItem> Owned;
  } cases[] = {
      {ErrorCode::InvalidRecipeId, 201, enough},
      {ErrorCode::NoBingoItem, 101, {{101, 3}, {102, 1}, {104, 1}}},
      {ErrorCode::NotEnoughBingoItemAmount, 102, {{101, 3}, {105, 1}, {106, 1}, {107, 1}, {108, 1}}},
      {ErrorCode::Success, 101, enough},
  };
  for (const auto& expected : cases) {
    Give(expected.Owned);
    EXPECT_EQ(Craft(expected.Recipe).status, expected.Status);
    const bool isCrafted = expected.Status == ErrorCode::Success;
    // Item 101 comes first with an amount of 3 in each case. Recipe 101 takes two of them and pays
    // 5 Hard.
    EXPECT_EQ(Has().BingoItems[0].Amount, isCrafted ? 1 : 3);
    EXPECT_EQ(Has().Hard, isCrafted ? 5 : 0);
  }
  // The clock counts in seconds. From the fourth day, 24 more days lead into the day of rest,
  // where even enough items don't help.
  _clock.Advance(24 * 24 * 60 * 60);
  Give(enough);
  EXPECT_EQ(Craft(101).status, ErrorCode::BingoSeasonIsNotActive);
}

TEST_F(BingoRulesTest, LootboxesHoldWhatTheSeasonIsAbout) {
  server::Call call(World(), "1/phone", _clock.UnixMilliseconds());
  core::Random random(1);
  lootboxes::LootboxSettingsVo lootbox;
  // The first additional item is certain and the second impossible, which makes 10000 + 1 items in
  // all.
  lootbox.Rewards.BingoItemReward = {.ObligatoryAmount = 10000, .AdditionalItemChances = {1, 0}};
  std::map<int, int> drawn;
  for (const auto& item : server::DrawBingoItems(call, random, lootbox)) {
    EXPECT_TRUE(drawn.emplace(item.id, item.amount).second) << "each item is named once";
  }
  int sum = 0;
  for (const auto& [id, amount] : drawn) sum += amount;
  EXPECT_EQ(sum, 10001);
  EXPECT_EQ(drawn.size(), 16u);
  EXPECT_EQ(drawn.begin()->first, 101);
  EXPECT_GT(drawn[101], 10 * drawn[116]) << "the rarest is a seldom find";

  server::Call later(World(), "1/phone", _clock.UnixMilliseconds() + 24 * Day);
  EXPECT_TRUE(server::DrawBingoItems(later, random, lootbox).empty());
}

TEST_F(BingoRulesTest, MostFillALineInTheirFirstWeekWithFreeCapsules) {
  const auto capsule = settings::Load<lootboxes::LootboxSettingsDatabase>().LootboxSettingsVos.front();
  const auto lines = settings::Load<bingo::BingoSeasonsDatabase>().GetSeasonVo(1).RecipeVos;
  server::Call call(World(), "1/phone", _clock.UnixMilliseconds());
  constexpr int Players = 200;
  int lucky = 0;
  for (unsigned player = 0; player < Players; ++player) {
    // Seeding with the player's number gives each a different but repeatable week.
    core::Random random(player);
    std::map<int, int> card;
    for (int i = 0; i < 7 * capsule.MaxAvailable; ++i) {
      for (const auto& item : server::DrawBingoItems(call, random, capsule)) card[item.id] += item.amount;
    }
    const auto isThere = [&](const auto& item) { return card[item.ItemId] >= item.NeededAmount; };
    lucky += std::any_of(lines.begin(), lines.end(), [&](const bingo::BingoRecipeVo& line) {
      return std::all_of(line.RecipeItemVos.begin(), line.RecipeItemVos.end(), isThere);
    });
  }
  EXPECT_GT(lucky, Players * 3 / 4);
}

}  // namespace
