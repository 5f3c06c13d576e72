/*
 * Checks what offers bring when they are sold, and that one which is taken or refused leaves the
 * list. Sales are booked directly on a server in memory, as if a shop had reported them; lists are
 * asked for as a client does, and holdings are read from the world.
 */
#include <gmock/gmock.h>

#include "server/Holdings.h"
#include "tests/server/AskServer.h"

namespace {

using session::calls::GetOffersAndBonuses;
using testing::Contains;
using testing::Not;

class OfferRulesTest : public testing::Test {
 protected:
  std::vector<std::string> Offers() { return AskServer(_server, "phone", GetOffersAndBonuses).Offers; }
  std::vector<int> Bonuses() {
    std::vector<int> ids;
    for (const auto& bonus : AskServer(_server, "phone", GetOffersAndBonuses).Bonuses)
      ids.push_back(bonus.skillId);
    return ids;
  }
  server::HoldingsRecord Has() {
    return _server.World().Load<server::HoldingsRecord>(_server.World().Find("1/phone"));
  }
  void Sell(const std::string& product, const std::string& id) {
    _server.Book({.Id = id, .AppId = 1, .DeviceId = "phone", .ProductId = product});
  }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(OfferRulesTest, EachIsTakenOnceAndOnlyWhatLastsComesBack) {
  const server::HoldingsRecord before = Has();
  Sell("hangarcats.offer.welcomekit", "a");
  // The same sale reported again, and then a new sale of an offer that he already has. Neither may
  // add to the 20 gems and 50 science of the first.
  Sell("hangarcats.offer.welcomekit", "a");
  Sell("hangarcats.offer.welcomekit", "b");
  EXPECT_EQ(Has().Hard, before.Hard + 20);
  EXPECT_EQ(Has().Science, before.Science + 50);
  ASSERT_EQ(Has().Cards.size(), 2u);
  EXPECT_EQ(Has().Cards.back().experience, 20);
  EXPECT_THAT(Offers(), Not(Contains("welcome_kit")));
  EXPECT_THAT(Bonuses(), testing::IsEmpty());
  Sell("hangarcats.offer.luckydice", "c");
  EXPECT_THAT(Bonuses(), testing::ElementsAre(46, 47));
}

TEST_F(OfferRulesTest, ARefusedOfferIsGoneAndIsntSold) {
  const auto refuse = [this](const std::string& key) {
    return AskServer(_server, "phone", session::calls::RefuseOffer, {{}, key}).status.IsSuccess();
  };
  EXPECT_TRUE(refuse("coach_kit"));
  // Refusing twice, or refusing what doesn't exist, succeeds as well, so a client may repeat the
  // call.
  EXPECT_TRUE(refuse("coach_kit"));
  EXPECT_TRUE(refuse("no such offer"));
  const std::int64_t science = Has().Science;
  // The sale is booked after the refusal and must bring nothing.
  Sell("hangarcats.offer.coachkit", "a");
  EXPECT_EQ(Has().Science, science);
  EXPECT_THAT(Offers(), Not(Contains("coach_kit")));
  EXPECT_THAT(Offers(), Contains("additional_hangar2"));
}

}  // namespace
