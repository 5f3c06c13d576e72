/*
 * Runs the skill systems frame by frame against fake earnings, loot boxes and speed panel, and
 * checks what skills do to bonuses, currencies and timers. A test fills the skill tables, calls
 * Start, puts command entities into the command context and lets frames pass before it looks at
 * the result. Time comes from a manual network clock, so a boost's end can be reached in one step.
 * The fakes are bound in the fixture's constructor, before a test calls Start.
 */
#include "features/economy/EconomySignals.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/ISpeedBoostController.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/skills/IAutoMerge.h"
#include "features/skills/ISkillService.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "features/skills/SkillSignals.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/SkillsDatabase.h"
#include "tests/features/FeatureTest.h"

namespace {

using namespace skills;
using core::Decimal;
using economy::EOperationType;
using economy::EParameterType;
using economy::ParameterVo;
using testing::ElementsAre;

// The text has to be a valid number, as the result of Parse is dereferenced without a check.
Decimal Number(const char* text) { return *Decimal::Parse(text); }

// Pays in proportion to the time, so expected sums can be worked out by hand: 60 s at 10 a second
// are 600. A test sets PerSecond to 0 to see what happens when nothing is earned.
struct Earnings : economy::IOfflineEarningService {
  economy::CurrencyVo FastForward(std::int64_t seconds) override {
    return {economy::ECurrencyType::Soft, seconds * PerSecond};
  }
  economy::CurrencyVo CalculateOfflineReward(std::int64_t) override { return {}; }
  int PerSecond = 10;
};

struct Lootboxes : lootboxes::ILootboxService {
  void ShowLootboxInfo(int) override {}
  void BuyLootbox(int, int) override {}
  void OpenLootbox(int, lootboxes::ELootboxRarity) override {}
  // Amounts are summed by id, so a box given twice would show up as a doubled number.
  void AddLootbox(int lootboxId, int amount) override { Added[lootboxId] += amount; }
  std::pair<int, int> GetChanceRatio(const lootboxes::LootboxSettingsVo&,
                                     const lootboxes::LootboxSettingsVo&) const override {
    return {1, 0};
  }
  std::map<int, int> Added;
};

// Writes the calls into one string, so that a single comparison checks their number as well as
// their order.
struct SpeedPanel : economy::ISpeedBoostController {
  void ListenSpeedBoostSkill(SkillEntity&) override { Calls += "listen "; }
  void UnlistenSpeedBoostSkill(SkillEntity&) override { Calls += "unlisten "; }
  std::string Calls;
};

class SkillsTest : public FeatureTest {
 protected:
  SkillsTest() {
    Project.BindInstance<economy::IOfflineEarningService>(_earnings);
    Project.BindInstance<lootboxes::ILootboxService>(_lootboxes);
    Game.BindInstance<economy::ISpeedBoostController>(_panel);
    // The tables are emptied so that the rows a test adds are the ones there are, and its ids
    // can't meet others.
    Project.Get<SkillsDatabase>().skills.clear();
    Project.Get<SkillsVariablesDatabase>().variables.clear();
  }

  void AddRow(int id, int level, ESkillStrategy strategy, std::vector<ParameterVo> parameters,
              const std::string& variables = "") {
    Project.Get<SkillsDatabase>().skills.push_back({id, "", level, strategy, std::move(parameters)});
    // A skill without variables gets no row in the second table at all, rather than an empty one
    // that would have to be parsed.
    if (!variables.empty()) {
      Project.Get<SkillsVariablesDatabase>().variables.push_back({id, level, variables});
    }
  }
  static std::vector<ParameterVo> Income(const char* factor) {
    return {{EParameterType::Income, EOperationType::Multiply, Number(factor)}};
  }
  // A boost of ten minutes that can be stretched to half an hour.
  void AddBoost(int id, int level, const char* factor) {
    AddRow(id, level, ESkillStrategy::DefaultLimited, Income(factor),
           R"({"Duration": 600, "MaxDuration": 1800})");
  }

  void Use(int id, int level) { Contexts.Command.CreateEntity().AddUseSkill(id, level); }
  SkillEntity* Running(int id) { return Contexts.Skill.GetEntityWithId(id); }
  // The factor starts at 1 and bonuses are added to it, so an income of "0.5" reads "1.5".
  // Trailing zeros are trimmed to let tests compare plain text.
  std::string IncomeFactor() {
    return Contexts.Parameter.GetEntityWithType(EParameterType::Income)
        ->Multiplier()
        .Value.TrimDecimals()
        .ToString();
  }
  // Runs a frame by itself, so that the systems have seen the new time when it returns.
  void SetTime(std::int64_t seconds) {
    Project.Get<ManualTime>().NetworkTimeS().Set(seconds);
    Frame();
  }

  Earnings _earnings;
  Lootboxes _lootboxes;
  SpeedPanel _panel;
};

TEST_F(SkillsTest, TellsWhatASkillDoesInAFewSigns) {
  // Added parameters appear as plain numbers and multiplied ones as percentages, with several
  // joined in their order. The half percent of 0.125 (12.5%) isn't shown.
  const std::pair<std::vector<ParameterVo>, const char*> cases[] = {
      {{{EParameterType::AdditionalHangars, EOperationType::Add, 2}}, "+2"},
      {Income("0.5"), "+50%"},
      {Income("0.125"), "+12%"},
      {Income("-0.1"), "-10%"},
      {{{EParameterType::Speed, EOperationType::Add, 1}, Income("0.25")[0]}, "+1+25%"},
      {{}, ""},
  };
  for (const auto& [parameters, power] : cases) {
    // The cases share id 7 and level 1, so the row of the case before has to go first.
    Project.Get<SkillsDatabase>().skills.clear();
    AddRow(7, 1, ESkillStrategy::Default, parameters);
    EXPECT_EQ(Project.Get<ISkillService>().GetSkillPower(7, 1), power);
  }
}

TEST_F(SkillsTest, ABoostThatIsCastAgainLastsLongerAndCountsOnce) {
  AddBoost(1, 1, "0.5");
  AddBoost(1, 2, "3");
  Start();
  std::vector<std::int64_t> left;
  for (const int now : {0, 100, 200, 300}) {
    SetTime(now);
    // The third cast is of level 2, whose factor is 3. It adds its 600 s like the others, but the
    // factor of the boost that already runs stays: 1.5.
    Use(1, now == 200 ? 2 : 1);
    Frame();
    left.push_back(Running(1)->TimerTimeLeft().Seconds);
    EXPECT_EQ(IncomeFactor(), "1.5");
  }
  EXPECT_THAT(left, ElementsAre(600, 1100, 1600, 1800));

  // The last cast at 300 left 1800 s, so the boost ends at 2100 and still counts in that very
  // second.
  SetTime(2100);
  EXPECT_EQ(IncomeFactor(), "1.5") << "through its last second";
  SetTime(2101);
  Frame();
  Frame();
  EXPECT_EQ(IncomeFactor(), "1");
  EXPECT_FALSE(Running(1));
}

TEST_F(SkillsTest, AClockThatIsSetBackLengthensNoBoostBeyondItsLimit) {
  AddBoost(1, 1, "0.5");
  Start();
  // The boost ends at 100'600. Going back to 99'000 leaves 1600 s, which is within the limit of
  // 1800 and stays. Going back to 10'000 would leave 90'600 s, so it is cut to 1800, of which 1799
  // are left a second later.
  SetTime(100'000);
  Use(1, 1);
  Frame();
  SetTime(99'000);
  EXPECT_EQ(Running(1)->TimerTimeLeft().Seconds, 1600);
  SetTime(10'000);
  SetTime(10'001);
  EXPECT_EQ(Running(1)->TimerTimeLeft().Seconds, 1799);
}

TEST_F(SkillsTest, NoBonusIsLostOrCountsTwiceHoweverSkillsEndAndBegin) {
  AddRow(7, 1, ESkillStrategy::Default, Income("0.5"));
  AddRow(7, 2, ESkillStrategy::Default, Income("0.7"));
  AddBoost(8, 1, "2");
  Start();
  // Some changes need more than one frame to get through, so the factor is read after three.
  const auto settle = [this] {
    for (int i = 0; i < 3; ++i) Frame();
    return IncomeFactor();
  };
  Use(7, 1);
  EXPECT_EQ(settle(), "1.5");
  Use(7, 2);
  EXPECT_EQ(settle(), "1.5") << "it is in force already";

  // With the mark of being applied taken away, level 2 may take the place of level 1. The result
  // is 1 + 0.7; had the old bonus stayed, it would be 2.2.
  Running(7)->IsApply(false);
  Use(7, 2);
  EXPECT_EQ(settle(), "1.7") << "a level-up";

  Fire(SignalRemoveSkill{*Running(7)});
  EXPECT_EQ(IncomeFactor(), "1") << "at once";
  // The entity is still there after the first signal, so a second one can reach it. Taking the
  // bonus off twice would leave 0.5 here, and the two casts that follow in one frame must count as
  // one.
  Fire(SignalRemoveSkill{*Running(7)});
  Use(7, 1);
  Use(7, 1);
  EXPECT_EQ(settle(), "1.5");

  // Bonuses of different skills are added, not multiplied: 1 + 0.5 + 2 = 3.5.
  Use(8, 1);
  EXPECT_EQ(settle(), "3.5");
  // Without its timer the boost is over, but its entity hasn't gone yet. A cast at this moment
  // must neither get lost nor add a second bonus, and it starts with its full 600 s.
  Running(8)->RemoveTimer();
  Running(8)->RemoveTimerTimeLeft();
  Use(8, 1);
  EXPECT_EQ(settle(), "3.5") << "the new one begins when the old one is over";
  EXPECT_EQ(Running(8)->TimerTimeLeft().Seconds, 600);
}

TEST_F(SkillsTest, AnUnknownSkillCostsOnlyItself) {
  AddRow(7, 1, ESkillStrategy::Default, Income("0.5"));
  Start();
  // The unknown skill comes first, so that it would hold up the known one if it stopped the
  // handling of commands.
  Use(99, 1);
  Use(7, 1);
  Frame();
  EXPECT_EQ(IncomeFactor(), "1.5");
}

TEST_F(SkillsTest, SavedBoostsGoOnWhereTheyWere) {
  AddBoost(1, 1, "0.5");
  AddBoost(2, 1, "3");
  AddRow(3, 1, ESkillStrategy::CurrencyAccrual, {}, R"({"CurrencyType": 0, "Amount": 100})");
  Start();
  SetTime(10'000);
  const auto coins = [this] {
    return Project.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Soft)
        .CurrencyAmount()
        .Value;
  };
  const core::BigInteger before = coins();
  // The third number is the time on the network clock when the skill ends: 10'042 - 10'000 = 42 s
  // are left, whatever the 500 behind it says. Skill 99 has no row, skill 3 is a present, and
  // skill 2 ended at 9000.
  for (const SkillState& state : {SkillState{99, 1, 10'100, 100}, SkillState{3, 1, 10'100, 100},
                                  SkillState{1, 1, 10'042, 500}, SkillState{2, 1, 9000, 20}}) {
    Contexts.Command.CreateEntity().AddRecoverySkill(state);
  }
  Frame();
  EXPECT_EQ(Running(1)->TimerTimeLeft().Seconds, 42);
  EXPECT_EQ(coins(), before) << "a present isn't given again";
  SetTime(10'001);
  Frame();
  Frame();
  EXPECT_FALSE(Running(2)) << "it has run out in the meantime";
  EXPECT_EQ(IncomeFactor(), "1.5");
}

TEST_F(SkillsTest, AStatusBringsItsTwoSkills) {
  // Both rows exist for level 2 alone, the same number as the Id of the status that brings them.
  AddRow(10, 2, ESkillStrategy::Default, {{EParameterType::OfflineEarning, EOperationType::Multiply, 1}});
  AddRow(11, 2, ESkillStrategy::Default, Income("0.2"));
  Start();
  // A status that names no skills goes first and mustn't keep the next one from working.
  Contexts.Command.CreateEntity().AddUseStatusSkills({.Id = 1});
  Contexts.Command.CreateEntity().AddUseStatusSkills(
      {.Id = 2, .OfflineEarningSkillId = 10, .IncomeUnitSkillId = 11});
  Frame();
  EXPECT_EQ(IncomeFactor(), "1.2");
  EXPECT_TRUE(Running(10));
}

TEST_F(SkillsTest, PresentsAreHandedOut) {
  using economy::ECurrencyType;
  AddRow(1, 1, ESkillStrategy::DropBox, {}, R"({"BoxType": "Gold", "Amount": 3})");
  AddRow(2, 1, ESkillStrategy::TimeTravel, {}, R"({"Seconds": 60})");
  // The sign shows the full 2.9, but the balance grows by 2, as the fraction is dropped.
  AddRow(3, 1, ESkillStrategy::CurrencyAccrual, {}, R"({"CurrencyType": 3, "Amount": 2.9})");
  AddRow(4, 1, ESkillStrategy::TimeTravelOffer, {}, R"({"Hours": 2})");
  AddRow(5, 1, ESkillStrategy::AddLootbox, {}, R"({"LootBoxId": 4, "Amount": 2})");
  AddRow(6, 1, ESkillStrategy::AddBingoItem, {}, R"({"Id": 9, "Amount": 1})");
  Start();
  Contexts.PlayerProfile.ReplaceMaxUnitLevel(5);
  auto& currencies = Project.Get<economy::ICurrencyService>();
  const auto amount = [&](ECurrencyType type) { return currencies.GetCurrency(type).CurrencyAmount().Value; };
  const core::BigInteger coins = amount(ECurrencyType::Soft);
  const core::BigInteger science = amount(ECurrencyType::Science);
  std::string powers;
  for (int id = 1; id <= 6; ++id) {
    Use(id, 1);
    powers += Project.Get<ISkillService>().GetSkillPower(id, 1) + " ";
  }
  Frame();
  EXPECT_EQ(powers, "+3 60s +2.9 2h +2 +1 ");
  int boxes = 0;
  for (const board::ItemEntity& box : Contexts.Item.GetGroup(board::ItemMatcher::BoxType)) {
    boxes += box.BoxType().Value == board::EBoxType::Gold;
  }
  EXPECT_EQ(boxes, 3);
  // The time travel brings 60 * 10 = 600 from the fake. The two hours of the offer don't ask it
  // and bring 5 a second: 36'000.
  EXPECT_EQ(amount(ECurrencyType::Soft) - coins, 600 + 2 * 3600 * 5) << "nobody is on the track";
  EXPECT_EQ(amount(ECurrencyType::Science) - science, 2);
  EXPECT_EQ(_lootboxes.Added[4], 2);
  EXPECT_EQ(Contexts.Command.GetGroup(progress::CommandMatcher::GiveOutBingoNftItem).Count(), 1);
  // Presents take effect at once and leave no running skill behind.
  EXPECT_EQ(Contexts.Skill.Count(), 0);

  const core::BigInteger before = amount(ECurrencyType::Soft);
  // When the fake earns nothing, the time travel falls back on the same 5 a second, which makes
  // 300 instead of 0.
  _earnings.PerSecond = 0;
  Use(2, 1);
  Frame();
  EXPECT_EQ(amount(ECurrencyType::Soft) - before, 60 * 5) << "nobody is on the track";
}

TEST_F(SkillsTest, CatsMergeByThemselvesAtIntervalsWhileItIsSwitchedOn) {
  AddRow(4, 1, ESkillStrategy::AutoMerge, {});
  // The 4 and the 1 lead to the skill row above, by id and level.
  Project.Get<SwitchableSkillsSettings>().SkillsVo = {{"", 3, ESwitchableSkillType::AutoMerge, 4, 1}};
  Start();
  auto& switches = Game.Get<ISwitchableSkillsService>();
  auto& autoMerge = Project.Get<IAutoMerge>();
  // The commands stay in the context here, so the merges of a span are the difference between two
  // counts.
  const auto mergesWithin = [this](int seconds) {
    const auto merges = Contexts.Command.GetGroup(progress::CommandMatcher::ExecuteAutoMerge);
    const int before = merges.Count();
    Wait(seconds);
    return merges.Count() - before;
  };
  constexpr auto AutoMerge = ESwitchableSkillType::AutoMerge;
  EXPECT_FALSE(switches.TrySetSkillSettings(AutoMerge)) << "only an offer brings the switch";
  switches.SwitchableSkills().push_back(AutoMerge);
  EXPECT_TRUE(switches.TrySetSkillSettings(AutoMerge));
  EXPECT_TRUE(switches.GetSwichableActiveState(AutoMerge).Value());
  EXPECT_EQ(mergesWithin(2), 0);
  // Ten seconds have passed since the switch was turned on, with merges after 3, 6 and 9.
  EXPECT_EQ(mergesWithin(8), 3);
  autoMerge.StopAutoMerge();
  EXPECT_EQ(mergesWithin(6), 0);
  autoMerge.ActiveAutoMerge();
  EXPECT_EQ(mergesWithin(6), 2);

  // The same call turns the switch off when it is on, and on again the next time.
  switches.TrySetSkillSettings(AutoMerge);
  EXPECT_FALSE(switches.GetSwichableActiveState(AutoMerge).Value());
  EXPECT_EQ(mergesWithin(6), 0);
  switches.TrySetSkillSettings(AutoMerge);
  // Enabling what is already on mustn't start a second round of merges: 7 s still bring two.
  switches.EnableSKill(AutoMerge);
  EXPECT_EQ(mergesWithin(7), 2);
  Game.End();
  EXPECT_EQ(mergesWithin(6), 0) << "it ends with the scene";
}

TEST_F(SkillsTest, TheSpeedPanelFollowsTheBoostThatRuns) {
  const int speed = Project.Get<economy::GameplayBonusesDatabase>().Bonuses.SpeedBonus.SpeedBonusSkillId;
  AddBoost(speed, 1, "1");
  AddBoost(speed + 1, 1, "1");
  Start();
  // The first boost isn't the panel's and is ignored. The second starts the panel, and the third
  // stretches a boost that is already listened to, so there is one "listen".
  for (const int id : {speed + 1, speed, speed}) {
    Use(id, 1);
    Frame();
  }
  EXPECT_EQ(_panel.Calls, "listen ");
  SetTime(5000);
  for (int i = 0; i < 3; ++i) Frame();
  EXPECT_EQ(_panel.Calls, "listen unlisten ");
}

}  // namespace
