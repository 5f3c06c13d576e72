/*
 * Raises cards through the real UpgradeCard call on an in-memory server and then reads the
 * player's holdings from its world. Each case first puts a known amount of science and one card in
 * place, so the checks can tell exactly what a level-up took.
 */
#include <gmock/gmock.h>

#include "features/cards/CardDatabases.h"
#include "server/Holdings.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using net::ErrorCode;

class CardRulesTest : public testing::Test {
 protected:
  ErrorCode Upgrade(int card) {
    return AskServer(_server, "phone", session::calls::UpgradeCard, {{}, card}).status;
  }
  server::HoldingsRecord Has() { return World().Load<server::HoldingsRecord>(World().Find("1/phone")); }
  void Give(std::int64_t science, std::vector<cards::Card> cards) {
    server::HoldingsRecord record;
    record.Science = science;
    record.Cards = std::move(cards);
    World().Save(World().Find("1/phone"), record);
  }
  server::Players& World() { return _server.World(); }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(CardRulesTest, ANewPlayerCanRaiseTheFirstCardOnce) {
  // The checks below index the first card, so the test must stop here if there is none.
  ASSERT_EQ(Has().Cards.size(), 1u);
  EXPECT_EQ(Upgrade(1), ErrorCode::Success);
  EXPECT_EQ(Has().Science, 0);
  EXPECT_EQ(Has().Cards[0].level, 2);
  EXPECT_EQ(Has().Cards[0].experience, 0);
  // Experience and science are both used up by now. The answer names the experience, so that is
  // checked first.
  EXPECT_EQ(Upgrade(1), ErrorCode::NotEnoughCardExperience);
}

TEST_F(CardRulesTest, ARefusedLevelUpTakesNothing) {
  // The owned card is at level 3, so what counts is the price of level 4.
  const auto price = settings::Load<cards::CardsUpgradeDatabase>().GetPrices(4, cards::ECardRarity::Common);
  const auto experience = static_cast<int>(price.Experience);
  const int highest = settings::Load<cards::CardSettingsDatabase>().Get(1).MaxLevel;
  // Every refused case lacks one thing and has enough of the rest, so the status can't come from
  // another rule. The card at its highest level, for example, has a million of both.
  const struct {
    ErrorCode::Known Status;
    int Asked;
    std::int64_t Science;
    cards::Card Owned;
  } cases[] = {
      {ErrorCode::InvalidCardId, 99, price.Science, {1, experience, 3}},
      {ErrorCode::UsersCardNotFound, 2, price.Science, {1, experience, 3}},
      {ErrorCode::CardAlreadyAtMaxLevel, 1, 1'000'000, {1, 1'000'000, highest}},
      {ErrorCode::NotEnoughCardExperience, 1, price.Science, {1, experience - 1, 3}},
      {ErrorCode::NotEnoughScience, 1, price.Science - 1, {1, experience, 3}},
      {ErrorCode::Success, 1, price.Science, {1, experience, 3}},
  };
  for (const auto& expected : cases) {
    Give(expected.Science, {expected.Owned});
    EXPECT_EQ(Upgrade(expected.Asked), expected.Status);
    const bool isRaised = expected.Status == ErrorCode::Success;
    EXPECT_EQ(Has().Science, isRaised ? 0 : expected.Science);
    // The bool counts as 0 or 1: a raised card goes from 3 to 4.
    EXPECT_EQ(Has().Cards[0].level, expected.Owned.level + isRaised);
  }
}

}  // namespace
