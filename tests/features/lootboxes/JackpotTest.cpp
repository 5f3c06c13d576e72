/*
 * Checks how the shown pool follows the server's replies and when requests go out, by firing
 * signals at the jackpot bindings without any screen. The constructor sets the timings before
 * Start, and the expected numbers rest on them. Each call of Shown begins from the amount that the
 * call before left on display.
 */
#include <gmock/gmock.h>

#include "features/lootboxes/JackpotBindings.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/inside/JackpotPools.h"
#include "tests/features/FeatureTest.h"

namespace {

using lootboxes::SignalGetJackpotPool;
using lootboxes::SignalJackpotPool;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::SizeIs;

class JackpotTest : public FeatureTest {
 protected:
  JackpotTest() {
    lootboxes::BindJackpotsProject(Project);
    lootboxes::BindJackpotPools(Game);
    auto& jackpot = Project.Get<lootboxes::JackpotsDatabase>().JackpotsVo.LootboxJackpotVo;
    jackpot.RequestRetryTimeMs = 30;
    jackpot.PoolUpdateFrequencyMs = 4;
    jackpot.StartPoolRollbackPercent = 10;
    Start();
  }
  // What the screen shows after the reply's first frame, and some seconds later.
  std::vector<double> Shown(std::int64_t pool, std::int64_t lastWin, std::initializer_list<float> seconds) {
    Fire(SignalJackpotPool{pool, lastWin});
    Frame();
    // Rounding to six places lets ElementsAre compare the samples with whole numbers exactly.
    std::vector<double> shown{Contexts.Jackpot.JackpotPool().Value.Round(6).ToDouble()};
    for (const float wait : seconds) {
      Frame(wait);
      shown.push_back(Contexts.Jackpot.JackpotPool().Value.Round(6).ToDouble());
    }
    return shown;
  }
};

TEST_F(JackpotTest, TheAmountClimbsToWhatTheServerToldLast) {
  // A first pool of 700 starts 10 percent lower, at 630, and gains 10 in 4 seconds, so it is full
  // after 28.
  EXPECT_THAT(Shown(700, 0, {4, 8, 16, 4}), ElementsAre(630, 640, 660, 700, 700)) << "first seen";
  EXPECT_THAT(Server.Sent, SizeIs(0)) << "nobody has won";
  // It goes on from the 700 on display, not from 693, which is 770 less 10 percent.
  EXPECT_THAT(Shown(770, 0, {4, 40}), ElementsAre(700, 710, 770)) << "never above it";
  // Only the changed lastWin lets the amount fall, here to 70 less 10 percent.
  EXPECT_THAT(Shown(70, 5, {28}), ElementsAre(63, 70)) << "somebody has won";
  EXPECT_THAT(Server.Sent, ElementsAre(HasSubstr("getJackpotWinnersInfo")));
  EXPECT_THAT(Shown(77, 5, {}), ElementsAre(70));
  EXPECT_THAT(Server.Sent, SizeIs(1)) << "the winners are known";
}

TEST_F(JackpotTest, IsAskedForWhileAScreenShowsIt) {
  Fire(SignalGetJackpotPool{true});
  Fire(SignalGetJackpotPool{true});
  EXPECT_THAT(Server.Sent, SizeIs(2));
  Wait(29);
  EXPECT_THAT(Server.Sent, SizeIs(2));
  // 29 and 32 make 61 seconds, enough for a timer of 30 to fire twice; two timers would have
  // brought the count to 6.
  Wait(32);
  EXPECT_THAT(Server.Sent, SizeIs(4)) << "one timer, however often it was started";
  Fire(SignalGetJackpotPool{false});
  Fire(SignalGetJackpotPool{false});
  Wait(60);
  EXPECT_THAT(Server.Sent, SizeIs(4));
}

}  // namespace
