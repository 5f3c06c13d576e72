/*
 * Sends events through one wrapper to several services and compares what each of them recorded.
 * The first test calls the wrapper directly and follows names, parameters and errors into each
 * service's form. The second binds collectors in a scope and fires signals, which must arrive at
 * the service as events.
 */
#include "net/Analytics.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/FrameLoop.h"
#include "net/AnalyticsCollector.h"
#include "tests/net/RecordingWebSockets.h"

using testing::ElementsAre;

namespace {

std::vector<std::string> Names(const net::MobileAnalyticsManager& manager) {
  std::vector<std::string> names;
  for (const auto& report : manager.Reports()) names.push_back(report.Name);
  return names;
}

// Stands first in the list of services, so the later ones get their events only if the wrapper
// survives the throw.
struct BrokenManager : net::PrimaryAnalyticsManager {
  void Event(const std::string&) override { throw std::runtime_error("broken"); }
};

TEST(AnalyticsTest, EachServiceGetsEventsInItsOwnForm) {
  RecordingWebSockets sockets;
  BrokenManager broken;
  net::PrimaryAnalyticsManager primary;
  net::WebSocketAnalyticsManager server(sockets);
  net::SecondaryAnalyticsManager secondary;
  net::ProjectSettingsVo settings;
  net::AnalyticsWrapper analytics({&broken, &primary, &server, &secondary}, settings);

  analytics.Event(net::EventKey::LootboxShop);
  analytics.Event(net::EventKey::LevelUp, 1.5f);
  // The socket gets one message for each parameter that has a value: two here, as "silent" is
  // empty. With the two events before, that makes four.
  analytics.Event(net::EventKey::Tutorial, {{"step.one", "start"}, {"count", 3}, {"silent", {}}});
  EXPECT_THAT(Names(primary), ElementsAre("lootboxes.openShop", "player.level", "game.tutorial.step"));
  EXPECT_THAT(Names(secondary), ElementsAre("lootboxes_openShop", "player_level", "game_tutorial_step"));
  EXPECT_EQ(secondary.Reports().back().Parameters.front().first, "step_one");
  const std::string start = R"(analytics_analytics_send {"userId":"7","key":)";
  EXPECT_THAT(sockets.Sent, ElementsAre(start + R"("lootboxes.openShop","param":"","value":""})",
                                        start + R"("player.level","param":"","value":"1.5"})",
                                        start + R"("game.tutorial.step","param":"step.one","value":"start"})",
                                        start + R"("game.tutorial.step","param":"count","value":"3"})"));

  analytics.Error("Lost ", "ten chars!");
  // The second text adds nothing to the name at exactly ten characters; this one has 13 and adds
  // its first eight, "more tha".
  analytics.Error("Lost ", "more than ten");
  EXPECT_EQ(primary.Reports()[3].Name, "Lost ");
  EXPECT_EQ(primary.Reports()[4].Name, "Lost more tha");
  // Errors don't go to the socket, so the count is still four.
  EXPECT_EQ(sockets.Sent.size(), 4u);

  // Changed after the wrapper was built and still obeyed, so the wrapper must look at the settings
  // themselves, not at a copy. The count stays at three events and two errors.
  settings.IsStaging = true;
  analytics.Event(net::EventKey::LootboxShop);
  EXPECT_EQ(primary.Reports().size(), 5u);
}

struct SignalSomething {
  int Level = 0;
};

TEST(AnalyticsTest, ARoomHasItsSignalsReported) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::Scope scope("Game", loop);
  net::PrimaryAnalyticsManager service;
  const net::ProjectSettingsVo settings;
  net::AnalyticsWrapper analytics({&service}, settings);
  scope.BindInstance<net::IAnalyticsWrapper>(analytics);
  // Both signals are declared before anything is bound to them, and fired after the start, when
  // the collectors are listening.
  scope.Signals().Declare<SignalSomething, net::SignalSendError>();
  scope.Bind<net::ErrorCollector>();
  net::BindAnalytics<SignalSomething>(scope, net::EventKey::LevelUp, [](const SignalSomething& signal) {
    return net::EventParameters{{"lvl", std::to_string(signal.Level)}};
  });
  scope.Start();
  scope.Signals().Fire(SignalSomething{4});
  scope.Signals().Fire(net::SignalSendError{"Lost ", "ten chars!"});
  EXPECT_THAT(Names(service), ElementsAre("player.level", "Lost "));
}

}  // namespace
