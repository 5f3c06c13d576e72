/*
 * Takes the server's clock a year ahead, lets the player buy, merge, finish a task and start a
 * coach there, and then sets the clock back while the game is paused. Afterwards no timer may
 * still reach into that year, no progress made there may count for today, and the membership that
 * is valid today must be back.
 */
#include <gmock/gmock.h>

#include "features/board/BoardSignals.h"
#include "features/cards/CardContext.h"
#include "features/cards/ICardService.h"
#include "features/memberships/IMembershipService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/quests/inside/QuestsService.h"
#include "features/shop/PhoneStore.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "server/Membership.h"
#include "tests/GameDriver.h"
#include "ui/GameContent.h"

namespace {

using server::Call;

// The game's own server goes by the device's clock, and clocks are set back now and then.
TEST(ClockTest, AYearThatWasAheadTakesNothingAndKeepsNobodyWaiting) {
  GameDriver game;
  // Asked for anew at each use, so that no reference is held across the restart.
  const auto signals = [&]() -> engine::SignalBus& { return game.Get<engine::SignalBus>(); };
  const auto status = [&] { return game.Get<memberships::IMembershipService>().CurrentStatus().Id; };
  const auto rest = [&] {
    return game.Get<cards::CardContext>().GetEntityWithId(1)->TimerTimeLeft().Seconds;
  };
  const std::int64_t today = game.Clock().UnixMilliseconds();
  game.Server().Keep(RegisteredAccount());
  // Ten days from today: over when the clock stands a year ahead, but running again once it is
  // back. Hence the status goes from Standard to the bought 3, and at the end to 4.
  game.Server().Keep(server::Membership{4, today + 10 * Call::DayMs});

  game.Server().SetTime(today + 365 * Call::DayMs);
  game.Restart();
  game.Wait(2);
  EXPECT_EQ(status(), server::Membership::Standard);
  game.Get<shop::PhoneStore>().Buy("hangarcats.membership.silver");
  game.Wait(1.5);
  EXPECT_EQ(status(), 3);
  game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(11).ReplacePlayerLevel(5);
  signals().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  for (int i = 0; i < 10; ++i) signals().Fire(board::SignalMergeUnit{4});
  game.Get<net::IWebSockets>().CompleteTask(1);
  game.Get<cards::ICardService>().SelectCoach(1);
  game.Wait(0.5);
  game.Get<cards::ICardService>().ActivateCoach(1);
  game.Wait(0.5);
  EXPECT_GT(rest(), 590);
  EXPECT_TRUE(game.Get<tournaments::GroupTournamentContext>().UserPlaceEntity());

  game.Pause();
  game.Server().SetTime(today);
  game.Resume();
  // The load screen has to come before its end can be waited for.
  game.WaitFor("LoadScreenView", 1);
  game.WaitForEnd("LoadScreenView");
  game.Wait(2);
  // Had the timer kept its end in the year ahead, some 31.5 million seconds would be left here
  // instead of 600 at most.
  EXPECT_LE(rest(), 600);
  EXPECT_EQ(status(), 4);
  EXPECT_LE(game.Get<quests::QuestsService>().TimeLeft()->count(), Call::DayMs);
  EXPECT_FALSE(game.Get<quests::QuestsService>().Quests().front().IsCompleted);
  // The ten merges above were counted on a day that is now in the future.
  EXPECT_EQ(game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::Day, "game.mergeunit"),
            0);
  const auto& race = *game.Get<tournaments::GroupTournamentContext>().ActiveTournamentEntity();
  EXPECT_LE(race.TimerTimeLeft().Seconds, 8 * Call::DayMs / 1000);
}

}  // namespace
