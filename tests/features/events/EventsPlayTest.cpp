#include <gmock/gmock.h>

#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

TEST(EventsPlayTest, TheHubLeadsToWhatRuns) {
  GameDriver game;
  game.Tap("Events");
  game.WaitFor("EventsView");
  game.Wait(0.5);
  game.Picture("closed");
  EXPECT_TRUE(game.Sees("EventsItemView.lockImage"));
  game.Tap("EventsItemView.eventButton");
  game.Wait(0.5);
  EXPECT_TRUE(game.Sees("Opens with your first level 13 cat")) << game.Texts();
  EXPECT_TRUE(game.Sees("EventsView"));

  game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  game.Wait(5);
  OnEveryPhone(game, [&](const std::string& phone) { LookAt(game, "EventsView", phone); });
  game.Tap("EventsItemView.eventButton");
  EXPECT_TRUE(game.WaitFor("TournamentView"));
}

}  // namespace
