/*
 * Reads a complete save into the record and writes it out again, expecting the same text.
 */
#include "features/progress/PlayerMigratable.h"

#include <gtest/gtest.h>

namespace progress {

// What changes in the records must not lose a player's progress.
TEST(PlayerMigratableTest, KeepsTheSavesThatPlayersHave) {
  // Experience has thirty digits, more than a 64-bit integer can hold, so it must stay a string on
  // the way through.
  const std::string save =
      R"({"__version":5,"Level":3,"LocationLevel":2,"MaxUnitLevel":9,"StreakRewardDay":20000,"MembershipId":5,)"
      R"("LastPlay":1767225600000,"Offered":"12","Delivered":["7"],"Tutorials":["Intro"],)"
      R"("Experience":"123456789012345678901234567890","TotalEarningSoftCurrency":"987",)"
      R"("Hangars":[{"Uid":{"_value":0},"ItemId":{"_value":-1}},{"Uid":{"_value":1},"ItemId":{"_value":4}}],)"
      R"("Units":[{"Uid":{"_value":4},"Id":9}],"Boxs":[{"Uid":{"_value":5},"Id":2,"TypeBox":1}],)"
      R"("BoxsQueue":[{"Uid":{"_value":6},"Id":1,"TypeBox":2}],)"
      R"("WorkingUnits":[{"Uid":{"_value":4},"Progress":0.25}],"BuyedItems":[{"Id":1,"Count":12}],)"
      R"("FastBuyId":3,"FreeUnitTime":1767225900,)"
      R"("Currencies":[{"Type":0,"Value":"5000"}],)"
      R"("Skills":[{"SkillId":7,"SkillLevel":1,"EndTime":1700000000,"TimeLeft":60}],)"
      R"("ActiveCoaches":[{"CardId":2,"EndTime":1700000500,"TimeLeft":500,"IsSelected":true,"Activity":2}]})";

  // The comparison is exact: a field that is renamed, dropped, moved or written in another number
  // format fails it. A new field that is written out also changes the text.
  EXPECT_EQ(engine::json::Write(engine::json::Read<PlayerMigratable>(save)), save);
}

}  // namespace progress
