#include "session/saves/TimeService.h"

#include <gtest/gtest.h>

#include "tests/session/saves/SavedPlayer.h"

TEST(TimeServiceTest, RemembersWhenThePlayerLeft) {
  SavedPlayer player;
  player.Bus.Declare<core::SignalApplicationPause, core::SignalApplicationRestart>();
  session::TimeService service(player.Bus, player.Data, player.Time);
  service.Initialize();
  EXPECT_EQ(service.LoadTime(), -1);

  for (const std::int64_t time : {std::int64_t{1'767'225'600'123}, std::int64_t{98'765}}) {
    player.Time.NetworkTimeMM().Set(time);
    player.Bus.Fire(core::SignalApplicationPause{true});
    player.Time.NetworkTimeMM().Set(time + 5000);
    player.Bus.Fire(core::SignalApplicationPause{false});
    EXPECT_EQ(service.LoadTime(), time);
  }
  player.Bus.Fire(core::SignalApplicationRestart{});
  EXPECT_EQ(service.LoadTime(), 98'765 + 5000);

  for (const char* damaged : {R"({"str1":"xyz","str2":""})", R"({"str1":"BC)", "{}"}) {
    player.Data.SetString(core::PreferenceKeys::OfflineTime, damaged);
    EXPECT_EQ(service.LoadTime(), -1) << damaged;
  }
}
