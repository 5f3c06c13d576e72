/*
 * Checks how units on the track earn. Speed is laps per second, and a finished lap pays its profit
 * in whole coins. AddUnit puts an item on the board and makes a working unit from it, then frames
 * of a chosen length drive the laps and the changes. Bonuses and places are tested on the same
 * units, and the last test does it with a cat bought in the whole game.
 */
#include "features/board/BoardEntities.h"
#include "features/board/ItemContext.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IParameterService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/economy/WorkingUnitGroup.h"
#include "features/economy/inside/EconomySettings.h"
#include "tests/GameDriver.h"
#include "tests/features/FeatureTest.h"

namespace {

using namespace economy;
using core::BigInteger;
using core::Decimal;
using core::Uid;
using testing::ElementsAre;
using testing::IsEmpty;

Decimal Number(const char* text) { return *Decimal::Parse(text); }

class TrackTest : public FeatureTest {
 protected:
  // Without chance, unless a test wants it.
  TrackTest() { Defaults(EParameterType::TrackEarningCritChance).Multiply = 1; }

  // The row is changed in place, and the tests do so before Start. The search result is used as it
  // is, so the type has to have a row.
  DefaultParameterVo& Defaults(EParameterType type) {
    auto& rows = Project.Get<DefaultParametersDatabase>().Parameters;
    return *std::find_if(rows.begin(), rows.end(), [&](const auto& row) { return row.Type == type; });
  }
  // The uids count up from 1 in each test, so the second item is Uid(2) and a number like 77
  // belongs to nobody.
  board::ItemEntity& AddItem(const char* speed, const char* profit) {
    return Contexts.Item.CreateEntity()
        .AddItemUid(Uid(++_lastUid))
        .AddUnitModelId(1)
        .AddItemLevel(1)
        .AddUnitParameters({Operation::FromJson(Number(speed)), Operation::FromJson(Number(profit))})
        .IsDragable(true);
  }
  // The item has to come first, because the unit is made from its uid. The unit is then looked up
  // by that uid and must exist.
  WorkingUnitEntity& AddUnit(const char* speed, const char* profit) {
    const Uid uid = AddItem(speed, profit).ItemUid().Value;
    Project.Get<IWorkingUnitService>().CreateWorkingUnit(uid, 0);
    return *Contexts.WorkingUnit.GetEntityWithUnitUid(uid);
  }
  BigInteger Coins() {
    return Project.Get<ICurrencyService>().GetCurrency(ECurrencyType::Soft).CurrencyAmount().Value;
  }

  int _lastUid = 0;
};

TEST_F(TrackTest, EveryLapPaysItsWholeCoins) {
  Start();
  std::vector<std::pair<int, BigInteger>> paid;
  int frame = 0;
  On<SignalItemProfit>([&](const SignalItemProfit& signal) { paid.emplace_back(frame, signal.Reward); });
  AddUnit("0.5", "7.9");
  AddUnit("0", "100");
  const BigInteger before = Coins();
  // A quarter of a second at speed 0.5 is an eighth of a lap, so laps end in frames 8 and 16. Each
  // pays 7 of its 7.9, which makes 14, where cutting the sum of 15.8 would give 15. The unit with
  // speed 0 never pays.
  for (frame = 1; frame <= 16; ++frame) Frame(0.25F);
  EXPECT_THAT(paid, ElementsAre(std::pair(8, BigInteger(7)), std::pair(16, BigInteger(7))));
  EXPECT_EQ(Coins() - before, 14);
  EXPECT_EQ(Contexts.PlayerProfile.TotalEarningSoftCurrency().Value, 14);

  paid.clear();
  Frame(5);
  // The loop has left the frame number at 17. Five seconds are 2.5 laps: one is paid, and the half
  // lap stays as progress.
  EXPECT_THAT(paid, ElementsAre(std::pair(17, BigInteger(7)))) << "a frame pays one lap of two and a half";
  EXPECT_EQ(GetWorkingUnitGroup(Contexts.WorkingUnit).Entities().front()->Progress().Value, 0.5F);
}

TEST_F(TrackTest, ACritMultipliesBeforeTheCoinsAreCut) {
  // The fixture's 1 means no crit at all. With 3 the lap is sure to be one, so the test needs no
  // luck.
  Defaults(EParameterType::TrackEarningCritChance).Multiply = 3;
  Defaults(EParameterType::TrackEarningCritAmount).Multiply = Number("1.5");
  Start();
  const BigInteger before = Coins();
  AddUnit("1", "7.9");
  Frame(1);
  // 7.9 * 1.5 = 11.85 pays 11. Cutting first would give 7 * 1.5 = 10.5 and pay 10.
  EXPECT_EQ(Coins() - before, 11);
}

TEST_F(TrackTest, ADaysCoinsAreTheSumOfItsLaps) {
  Start();
  // A frame every second: 1/4, 1/2 and 3/4 of a lap in each.
  AddUnit("0.25", "1000000000000000000000.9");
  AddUnit("0.5", "7.9");
  AddUnit("0.75", "3");
  const BigInteger before = Coins();
  constexpr int Day = 24 * 60 * 60;
  // No unit runs more than one lap in a frame, so none goes unpaid. The day has 21600, 43200 and
  // 64800 laps for the three.
  for (int second = 0; second < Day; ++second) Frame(1);
  EXPECT_EQ(Coins() - before,
            *BigInteger::Parse("1000000000000000000000") * (Day / 4) + 7 * (Day / 2) + 3 * (Day / 4 * 3));
}

TEST_F(TrackTest, UnitsTakePlacesAndGiveThemBack) {
  Start();
  Contexts.WorkingUnit.ReplaceMaxWorkingPlacesAmount(2);
  std::vector<TrackActionType> actions;
  int full = 0;
  On<SignalTrackUnit>([&](const SignalTrackUnit& signal) { actions.push_back(signal.Type); });
  On<SignalTrackIsFull>([&] { ++full; });
  auto& track = Project.Get<IWorkingUnitService>();

  const Uid first = AddUnit("0.5", "7").UnitUid().Value;
  Frame();
  EXPECT_TRUE(Contexts.Item.GetEntityWithItemUid(first)->IsWorkingItem());
  EXPECT_FALSE(Contexts.Item.GetEntityWithItemUid(first)->IsDragable());
  EXPECT_TRUE(track.HasFreePlaces());
  EXPECT_EQ(full, 0);
  // A save may hold more than there are places now.
  AddUnit("0.5", "7");
  AddUnit("0.5", "7");
  Frame();
  EXPECT_EQ(Contexts.WorkingUnit.WorkingUnitsAmount().Value, 3);
  EXPECT_FALSE(track.HasFreePlaces());
  // The second and the third unit came in the same frame, and being full is told once, not for
  // each of them.
  EXPECT_EQ(full, 1);

  // Two of these are on the track and the third is unknown. All three commands must be used up,
  // but just two removals are told.
  for (const Uid uid : {first, Uid(2), Uid(77)}) Contexts.Command.CreateEntity().AddRemoveWorkingUnit(uid);
  actions.clear();
  Frame();
  EXPECT_THAT(actions, ElementsAre(TrackActionType::Remove, TrackActionType::Remove));
  EXPECT_EQ(Contexts.WorkingUnit.WorkingUnitsAmount().Value, 1);
  EXPECT_EQ(GetWorkingUnitGroup(Contexts.WorkingUnit).Count(), 1);
  EXPECT_EQ(Contexts.Command.Count(), 0);

  track.CreateWorkingUnit(Uid(78), 0);
  EXPECT_EQ(GetWorkingUnitGroup(Contexts.WorkingUnit).Count(), 1) << "there is no such unit on the board";
}

TEST_F(TrackTest, BonusesAddUpAndLeaveNoTrace) {
  Start();
  WorkingUnitEntity& unit = AddUnit("10", "100");
  Frame();
  std::vector<BigInteger> incomes;
  // The subscription lasts as long as this value, so it is kept until the end of the test.
  const auto listening = Project.Get<IBonusCatService>().OnIncomePerS().Subscribe(
      [&](const BigInteger& income) { incomes.push_back(income); });
  // A frame has to run before reading, because the bonuses reach the unit's current values in it.
  const auto values = [&] {
    Frame();
    const UnitParameters& current = unit.CurrentUnitParameters().Value;
    return std::pair(current.Speed.Value().ToFloat(), current.Profit.Value().ToFloat());
  };
  using enum EParameterType;
  using enum EOperationType;
  // The bonuses stay on from step to step, so each pair of speed and profit is the sum of all so
  // far. Two speed bonuses of 0.5 add up to 10 * 2 = 20, not 10 * 1.5 * 1.5 = 22.5, and the 2 is
  // added after that. Income and map multiply each other: 100 * 2 * 3 = 600. Their added parts
  // count just together: 5 alone changes nothing, with 3 it brings 5 * 3 = 15.
  const struct {
    ParameterVo Bonus;
    std::pair<float, float> Values;
  } steps[] = {
      {{Speed, Multiply, Number("0.5")}, {15, 100}},
      {{Speed, Multiply, Number("0.5")}, {20, 100}},
      {{Speed, Add, Number("2")}, {22, 100}},
      {{Income, Multiply, Number("1")}, {22, 200}},
      {{MapLocationIncomeEarning, Multiply, Number("2")}, {22, 600}},
      {{Income, Add, Number("5")}, {22, 600}},
      {{MapLocationIncomeEarning, Add, Number("3")}, {22, 615}},
      {{OfflineEarning, Multiply, Number("3")}, {22, 615}},
  };
  auto& parameters = Project.Get<IParameterService>();
  for (const auto& step : steps) {
    parameters.Add(step.Bonus);
    EXPECT_EQ(values(), step.Values);
  }
  EXPECT_EQ(incomes.size(), 7U) << "only what the units depend on counts";
  EXPECT_EQ(incomes.back(), 22 * 615);
  for (const auto& step : steps) parameters.Remove(step.Bonus);
  EXPECT_EQ(values(), std::pair(10.F, 100.F));
  // The multiplier itself has to be back at exactly 1, which the rounded floats above would not
  // prove.
  EXPECT_TRUE(std::is_eq(Contexts.Parameter.GetEntityWithType(Speed)->Multiplier().Value <=> 1));
}

TEST_F(TrackTest, IncomeCountsWholeCoinsOfEachUnit) {
  Start();
  const auto income = [&] { return Project.Get<IBonusCatService>().GetIncomePerSec(); };
  EXPECT_EQ(income(), 0);
  AddUnit("0.3", "2");
  AddUnit("0.3", "2");
  AddUnit("0", "2");
  Frame();
  // Each unit brings 0.3 * 2 = 0.6 a second, which is cut to 0 before the sum. Adding first would
  // give 1.2 and show 1.
  EXPECT_EQ(income(), 0);
  AddUnit("0.3", "10");
  Frame();
  // The new unit brings 0.3 * 10 = 3, and the others still add nothing.
  EXPECT_EQ(income(), 3);
}

TEST(BoostedTest, EveryCatIsMarkedWhileSpeedIsRaised) {
  GameDriver game;
  game.Tap("FastBuyButtonView");
  game.Wait(0.2);
  // The cat just bought stands on the board and not on the track, and is marked all the same.
  const auto cats = board::GetUnitGroup(game.Get<board::ItemContext>());
  ASSERT_EQ(cats.Count(), 1);
  const ParameterVo bonus{EParameterType::Speed, EOperationType::Add, 1};
  auto& parameters = game.Get<IParameterService>();
  parameters.Add(bonus);
  game.Wait(0.1);
  EXPECT_TRUE(cats.Entities().front()->IsBoosted());
  // The same bonus has to be taken away again, and the mark goes with it after the next frames.
  parameters.Remove(bonus);
  game.Wait(0.1);
  EXPECT_FALSE(cats.Entities().front()->IsBoosted());
}

}  // namespace
