/*
 * Checks that the time service gives back the network time it saved, and -1 when nothing readable
 * is stored.
 */
#include "session/saves/TimeService.h"

#include <gtest/gtest.h>

#include "tests/session/saves/SavedPlayer.h"

TEST(TimeServiceTest, RemembersWhenThePlayerLeft) {
  SavedPlayer player;
  session::TimeService service(player.Data, player.Time);
  EXPECT_EQ(service.LoadTime(), -1);

  for (const std::int64_t time : {std::int64_t{1'767'225'600'123}, std::int64_t{98'765}}) {
    player.Time.NetworkTimeMM().Set(time);
    service.SaveTime();
    // The clock runs 5000 ahead before loading, so returning the present time would fail.
    player.Time.NetworkTimeMM().Set(time + 5000);
    EXPECT_EQ(service.LoadTime(), time);
  }

  for (const char* damaged : {R"({"str1":"xyz","str2":""})", R"({"str1":"BC)", "{}"}) {
    player.Data.SetString(core::PreferenceKeys::OfflineTime, damaged);
    EXPECT_EQ(service.LoadTime(), -1) << damaged;
  }
}
