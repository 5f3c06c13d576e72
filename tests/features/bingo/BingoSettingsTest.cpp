/*
 * Feeds the config of bingo seasons a valid table and then broken ones: without the list, with an
 * empty one, or with a repeated id. Each broken one has to throw and leave the valid table in use.
 */
#include <gtest/gtest.h>

#include "features/bingo/BingoDatabases.h"
#include "net/RemoteConfigs.h"

namespace {

TEST(BingoSettingsTest, ASeasonsTableThatCannotBeRightIsNotTaken) {
  bingo::BingoSeasonsDatabase seasons;
  net::RemoteConfig<bingo::BingoSeasonsDatabase> config(net::EConfigType::BingoSeasons, seasons);
  config.Replace(R"({"bingoSeasonsSettings": [{"SeasonId": 7, "RecipeVos": [{"RecipeId": 1}]}]})");
  // Recipe 2 stands in two different seasons, so recipe ids must be unique across the whole table.
  for (const char* wrong : {
           R"({})",
           R"({"bingoSeasonsSettings": []})",
           R"({"bingoSeasonsSettings": [{"SeasonId": 8}, {"SeasonId": 8}]})",
           R"({"bingoSeasonsSettings": [{"SeasonId": 8, "RecipeVos": [{"RecipeId": 2}]},
                                        {"SeasonId": 9, "RecipeVos": [{"RecipeId": 2}]}]})",
       }) {
    EXPECT_THROW(config.Replace(wrong), engine::json::Error) << wrong;
  }
  EXPECT_EQ(seasons.GetSeasonVo(7).RecipeVos.size(), 1u) << "the one in use stays";
  EXPECT_THROW(seasons.GetRecipeVo(2), std::out_of_range);
}

}  // namespace
