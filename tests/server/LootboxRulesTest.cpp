/*
 * Checks how capsules are sold, opened and filled. The first tests put holdings into a server's
 * world, buy and open by request, and compare the stored record with what the answer promised; the
 * manual clock decides when the free capsule can be opened again. The last test draws from the
 * contents directly, a thousand times for each kind, and holds every draw against the limits in
 * the settings.
 */
#include <gmock/gmock.h>

#include "server/Holdings.h"
#include "server/LootboxContents.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using net::ErrorCode;
using namespace session::calls;

constexpr int Wooden = 1, Iron = 2;

class LootboxRulesTest : public testing::Test {
 protected:
  ErrorCode Buy(int id) { return AskServer(_server, "phone", BuyLootbox, {{}, id}).status; }
  ErrorCode Open(int id) { return AskServer(_server, "phone", OpenLootbox, {{}, id}).status; }
  lootboxes::CooldownedLootbox Free() {
    return AskServer(_server, "phone", GetLootboxesInfo).CooldownedLootboxes.at(0);
  }
  // Of the first day, which may be over.
  void SetHour(int hour) { _clock.Advance(hour * 3600 - _clock.Seconds()); }
  void Give(const engine::Decimal& gems) {
    // Starts from a fresh record, so it replaces all other holdings too, not just the gems.
    server::HoldingsRecord record;
    record.Hard = gems;
    World().Save(World().Find("1/phone"), record);
  }
  server::HoldingsRecord Has() { return World().Load<server::HoldingsRecord>(World().Find("1/phone")); }
  server::Players& World() { return _server.World(); }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(LootboxRulesTest, SellsWhatThePlayerCanPayAndOpensWhatHeOwns) {
  // Enough for one capsule but not for two: 9 - 5 leaves the 4 gems that are checked below.
  Give(9);
  EXPECT_EQ(Open(Iron), ErrorCode::UsersLootboxAmountIsNotEnough);
  EXPECT_EQ(Buy(Iron), ErrorCode::Success);
  EXPECT_EQ(Buy(Iron), ErrorCode::NotEnoughMoneyOnBalance);
  // The free capsule isn't for sale, so it is refused just like an id that doesn't exist.
  for (const int wrong : {Wooden, 99}) EXPECT_EQ(Buy(wrong), ErrorCode::InvalidLootboxId) << wrong;
  EXPECT_EQ(Open(99), ErrorCode::InvalidLootboxId);
  EXPECT_EQ(Has().Hard, 4);
  const auto usual = AskServer(_server, "phone", GetLootboxesInfo).UsualLootboxes;
  ASSERT_EQ(usual.size(), 3u) << "also those that the player doesn't have";
  EXPECT_EQ(usual[0].LootboxId, Iron);
  EXPECT_EQ(usual[0].amount, 1);

  const auto before = Has();
  const auto opened = AskServer(_server, "phone", OpenLootbox, {{}, Iron});
  ASSERT_TRUE(opened.status.IsSuccess());
  EXPECT_EQ(Has().Science, before.Science + opened.ScienceReward);
  const auto jackpot = engine::Decimal::Parse(opened.JackpotReward).value_or(0);  // one in a thousand wins it
  EXPECT_EQ(Has().Hard, before.Hard + server::ToHard(opened.HardReward) + jackpot);
  int experience = -20;  // the first coach had as much
  // What the cards have now, less what the capsule brought, has to be the start again: with 5
  // drawn, -20 + 25 - 5 = 0. It doesn't matter whether a draw adds a new card or raises one he
  // has.
  for (const cards::Card& card : Has().Cards) experience += card.experience;
  for (const auto& card : opened.CardRewards) experience -= card.amount;
  EXPECT_EQ(experience, 0);
  EXPECT_EQ(Open(Iron), ErrorCode::UsersLootboxAmountIsNotEnough);
}

TEST_F(LootboxRulesTest, TheFreeOneRestsBetweenOpeningsAndComesThreeTimesADay) {
  EXPECT_EQ(Free().lastOpenTime, 0);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);
  SetHour(3);
  EXPECT_EQ(Open(Wooden), ErrorCode::LootboxIsOnCooldown);
  SetHour(4);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);
  SetHour(8);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);
  // Fifteen hours after the last opening the rest is long over, so the refusal at this hour comes
  // from the three openings of the day.
  SetHour(23);
  EXPECT_EQ(Free().openedAmount, 3);
  EXPECT_EQ(Open(Wooden), ErrorCode::LootboxIsOnCooldown);
  SetHour(24);
  EXPECT_EQ(Free().openedAmount, 0);
  EXPECT_EQ(Free().lastOpenTime, 0);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);

  // The last hour of the second day. Two hours later it is the third day, with no opening counted
  // yet, but the rest since this one still holds.
  SetHour(47);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);
  SetHour(49);
  EXPECT_EQ(Open(Wooden), ErrorCode::LootboxIsOnCooldown) << "a new day alone doesn't shorten it";

  // From hour 49 the clock moves by -176,400 seconds. The opening at hour 47 now lies ahead and is
  // taken as done at this moment, so the next is possible at hour 4 and not at 51.
  SetHour(0);
  EXPECT_EQ(Free().lastOpenTime, _clock.UnixMilliseconds()) << "the clock was set back";
  SetHour(4);
  EXPECT_EQ(Open(Wooden), ErrorCode::Success);
}

// Whatever chance does, the info window has promised it.
TEST(LootboxContentsTest, KeepsItsPromises) {
  const auto kinds = settings::Load<lootboxes::LootboxSettingsDatabase>();
  const auto cards = settings::Load<cards::CardSettingsDatabase>();
  // A fixed seed, so each run draws the same and a failure can be repeated.
  core::Random random(1);
  const server::LootboxContents contents(cards, random);
  for (const lootboxes::LootboxSettingsVo& kind : kinds.LootboxSettingsVos) {
    SCOPED_TRACE(kind.Name);
    std::set<std::int64_t> amounts;
    for (int i = 0; i < 1000; ++i) {
      const auto drawn = contents.Draw(kind, 1);
      EXPECT_GE(drawn.ScienceReward, kind.Rewards.ScienceReward.ScienceMin);
      EXPECT_LE(drawn.ScienceReward, kind.Rewards.ScienceReward.ScienceMax);
      amounts.insert(drawn.HardReward);
      std::map<cards::ECardRarity, int> experience;
      for (const auto& card : drawn.CardRewards) {
        experience[cards.Get(card.id).Rarity] += card.amount;
        const bool isFar = cards.Get(card.id).RequiredMapLevel > 1;
        EXPECT_EQ(isFar, cards.Get(card.id).Rarity != cards::ECardRarity::Common);
      }
      for (const auto& row : kinds.GetObligatoryCardLimits(kind.Id)) {
        // A rarity that wasn't drawn is created here with 0, so it fails wherever the settings
        // demand at least one.
        EXPECT_GE(experience[row.Rarity], row.Limits.LowerLimit);
        EXPECT_LE(experience[row.Rarity], row.Limits.UpperLimit);
      }
    }
    // The set keeps each amount once, so the sizes agree only if every row has been drawn and no
    // two rows have the same amount.
    EXPECT_EQ(amounts.size(), kind.Rewards.NuvelRewards.size()) << "each amount comes now and then";
  }
}

}  // namespace
