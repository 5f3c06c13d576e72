/*
 * Checks money from the single amount up to the balances of a running game. The value types and
 * the price rounding are tested alone. CurrencyTest then fires the server's replies as signals,
 * and a frame turns them into balances, which are read through ICurrencyService. What the service
 * adds or takes before that frame has to be kept.
 */
#include "features/account/AccountSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyObserver.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/NuvelConversionSettingsDatabase.h"
#include "features/economy/NuvelUtils.h"
#include "tests/features/FeatureTest.h"

namespace {

using namespace economy;
using core::BigInteger;
using core::Decimal;
using testing::ElementsAre;
using testing::SizeIs;

// Text keeps a number like 0.1 exact, which a double can't. The result is used without a look, so
// the text has to be a valid number.
Decimal Number(const char* text) { return *Decimal::Parse(text); }

TEST(CurrencyVoTest, AmountsOfTwoCurrenciesNeverMeet) {
  const CurrencyVo coins{ECurrencyType::Soft, 5};
  const CurrencyVo science{ECurrencyType::Science, 5};
  // Amounts of different currencies are not just unequal: comparing them throws, although both are
  // 5.
  EXPECT_THROW((void)(coins == science), std::invalid_argument);
  EXPECT_THROW(coins - science, std::invalid_argument);
  EXPECT_THROW(coins * -1, std::invalid_argument);
  // A negative factor is refused, but a difference may fall below zero: 5 - 10 = -5.
  EXPECT_EQ((coins - coins * 2).Value, -5);
}

TEST(CurrencyVoTest, ComesBackFromASaveDigitForDigit) {
  const FractionalCurrency sum = FractionalCurrency{ECurrencyType::Game, Number("1.50")} +
                                 FractionalCurrency{ECurrencyType::Game, Number("0.5")};
  const CurrencyState state = sum.Serialize();
  // The sum of 1.50 and 0.5 keeps the longer fraction, so the save holds 2.00 and not 2.
  EXPECT_EQ(state.Value, "2.00");
  EXPECT_EQ(FractionalCurrency::Deserialize(state), sum);
  // An empty value in a save is an error and is not read as zero.
  EXPECT_THROW(CurrencyVo::Deserialize({ECurrencyType::Soft, ""}), std::invalid_argument);
}

TEST(NuvelUtilsTest, CutsWhatAPriceDoesntShow) {
  NuvelUtils prices;
  EXPECT_EQ(prices.GetCalculatedValue(123456), Number("1.23"));
  int updates = 0;
  const auto listening = prices.OnUpdate([&] { ++updates; });
  prices.UpdateSettings(Number("0.5"), 2);
  // Digits are cut towards zero, not rounded: -1.239 becomes -1.23. A shorter number is not filled
  // up, so 1.2 stays 1.2.
  const std::pair<const char*, const char*> cases[] = {
      {"1.23456", "1.23"}, {"-1.239", "-1.23"}, {"0.009", "0"}, {"1.2", "1.2"}};
  for (const auto& [value, rounded] : cases) EXPECT_EQ(prices.RoundValue(Number(value)).ToString(), rounded);
  prices.UpdateSettings(0, -1);
  prices.UpdateSettings(-3, 10);
  // Neither 0 nor -3 is taken as a coefficient, so 0.5 still holds and 3 * 0.5 = 1.5.
  EXPECT_EQ(prices.GetCalculatedValue(3), Number("1.5")) << "the last values that made sense";
  EXPECT_EQ(updates, 4) << "also without a change";
  // Spaces around the number and the commas between thousands are dropped, while the last zero
  // stays.
  EXPECT_EQ(NuvelUtils::ToDecimal(" 1,234.50 ").ToString(), "1234.50");
  EXPECT_THROW(NuvelUtils::ToDecimal(""), std::invalid_argument);
}

class CurrencyTest : public FeatureTest {
 protected:
  // Plays one answer of the server. The frame is part of it, because the balances are not summed
  // before it has run.
  void Reply(std::vector<TickerBalanceEntry> tickers, net::ErrorCode status = {}) {
    SignalBalancesWithRounding reply;
    reply.Value.status = status;
    reply.Value.tickers = std::move(tickers);
    Fire(reply);
    Frame();
  }
  Decimal Balance(ECurrencyType type) {
    return Currencies().GetCurrency(type).FractionalCurrencyAmount().Value;
  }
  ICurrencyService& Currencies() { return Project.Get<ICurrencyService>(); }
};

TEST_F(CurrencyTest, TheServersBalancesAreSummedWithinAFrame) {
  Start();
  int updates = 0;
  On<SignalBalanceWithRoundingUpdate>([&] { ++updates; });
  Reply({{"HARD", Number("1.5")}, {"PHARD", Number("2.25")}, {"WHARD", Number("0.1")}, {"GOLD", 7}});
  // HARD and PHARD make up the game's currency, 1.5 + 2.25 = 3.75. The total adds WHARD, 3.75 +
  // 0.1 = 3.85, and GOLD counts in neither.
  EXPECT_EQ(Balance(ECurrencyType::Game), Number("3.75"));
  EXPECT_EQ(Balance(ECurrencyType::Total), Number("3.85"));
  EXPECT_EQ(updates, 1);
  // A reply without a ticker that counts, and one with an error, leave the balances alone and send
  // no update.
  Reply({{"BHARD", 9}});
  Reply({{"HARD", 9}}, net::ErrorCode::NoUser);
  EXPECT_EQ(updates, 1);

  Currencies().Addition(FractionalCurrency{ECurrencyType::Game, 2});
  Frame();
  // The total follows what the game adds by itself: 3.85 + 2 = 5.85.
  EXPECT_EQ(Balance(ECurrencyType::Total), Number("5.85"));
  // A new reply replaces the sum and is not added to it, so the 2 from before is gone.
  Reply({{"HARD", 1}, {"PHARD", 0}});
  EXPECT_EQ(Balance(ECurrencyType::Game), 1) << "the server knows better";
}

// As after a hold-up on the line.
TEST_F(CurrencyTest, GemsThatComeInTheFrameOfAnOlderBalanceAreNotLost) {
  Start();
  SignalBalancesWithRounding reply;
  reply.Value.tickers = {{"HARD", 10}};
  Fire(reply);
  // The reply has been fired but no frame has run yet. Both changes must be laid on top of it: 10
  // + 5 - 2 = 13.
  Currencies().Addition(FractionalCurrency{ECurrencyType::Game, 5});
  Currencies().Substraction(FractionalCurrency{ECurrencyType::Game, 2});
  Frame();
  EXPECT_EQ(Balance(ECurrencyType::Game), 13);
}

TEST_F(CurrencyTest, SpendsWhatIsThereAndTellsWhoCounts) {
  Start();
  std::vector<std::int64_t> science;
  On<SignalEarnScience>([&](const SignalEarnScience& signal) { science.push_back(signal.Value); });
  On<SignalSpendScience>([&](const SignalSpendScience& signal) { science.push_back(-signal.Value); });
  Currencies().Addition(CurrencyVo{ECurrencyType::Science, 5});
  EXPECT_TRUE(Currencies().IsCanBuy(CurrencyVo{ECurrencyType::Science, 5}));
  EXPECT_FALSE(Currencies().IsCanBuy(CurrencyVo{ECurrencyType::Science, 6}));
  Currencies().Substraction(CurrencyVo{ECurrencyType::Science, 3});
  // Both signals have come without a frame in between. Spending is written down as a negative
  // number, so one list shows the order too.
  EXPECT_THAT(science, ElementsAre(5, -3));

  account::SignalUserInfo info;
  info.Value.science = 250;
  Fire(info);
  // The user info sets the balance outright: the 2 left over give way to 250.
  EXPECT_EQ(Currencies().GetCurrency(ECurrencyType::Science).CurrencyAmount().Value, 250);
  // A currency without a balance throws instead of answering zero.
  EXPECT_THROW(Currencies().GetCurrency(ECurrencyType::Ads), std::out_of_range);
}

struct Counter : ecs::LinkableView<CurrencyEntity>, ICurrencyAmountAddedListener {
  void OnCurrencyAmountAdded(CurrencyEntity&, const BigInteger& value) override { Shown = value.ToString(); }
  // Shows the present amount at once, since the listener tells of later changes and the counter
  // would stay empty until the first one.
  void Listen(CurrencyEntity& entity) override {
    entity.AddCurrencyAmountAddedListener(*this);
    Shown = entity.CurrencyAmount().Value.ToString();
  }
  void Clear() override { Shown.clear(); }
  std::string Shown;
};
struct Bar : ICurrencyObserver {
  std::vector<CurrencyView> CurrencyViews() override { return {{ECurrencyType::Soft, Coins}}; }
  Counter Coins;
};

TEST_F(CurrencyTest, ViewsFollowTheirBalanceForAsLongAsTheGameIsPlayed) {
  Bar bar;
  // The observer has to be bound before the start, so that its counter can be linked. The bar
  // belongs to the test, so it must live until the game has ended.
  Game.BindInstance<ICurrencyObserver>(bar);
  Start();
  Currencies().SetCurrency(ECurrencyType::Soft, 77);
  Frame();
  Frame();
  EXPECT_EQ(bar.Coins.Shown, "77");
  Game.End();
  // The end of the game has to let go of the view, or the link would outlast the balance it shows.
  EXPECT_FALSE(bar.Coins.IsLinked());
}

TEST_F(CurrencyTest, OnlyRegisteredPlayersSpendHardCurrency) {
  Start();
  int offers = 0, purchases = 0;
  const auto opening =
      Game.Signals().Subscribe<ui::SignalOpenWindow>(ui::EWindowLayer::Local, [&] { ++offers; });
  auto& gate = Game.Get<IHardCurrencyUseService>();
  // Without an account the purchase is not run and a window opens instead. Once the player is
  // authorized the second purchase runs at once and no further window opens: (1, 0) becomes (1,
  // 1).
  gate.UseHardCurrency([&] { ++purchases; });
  EXPECT_EQ(std::pair(offers, purchases), std::pair(1, 0));
  Contexts.PlayerProfile.PlayerProfileEntity()->IsAuthorized(true);
  gate.UseHardCurrency([&] { ++purchases; });
  EXPECT_EQ(std::pair(offers, purchases), std::pair(1, 1));
}

TEST_F(CurrencyTest, AsksForThePriceCoefficientAgainWhenItExpires) {
  auto& settings = Project.Get<NuvelConversionSettingsDatabase>().Settings;
  settings.RoundingAccuracy = 1;
  settings.NuvelPriceUpdateFrequencyMs = 100'000;
  settings.NuvelPriceUpdateRepeatDelayMs = 60'000;
  Start();
  auto& now = Project.Get<ManualTime>().NetworkTimeMM();
  // Sets the network time and then waits 62 seconds, a little more than the repeat delay of 60, so
  // that a check falls into each wait. The answer is the number of all calls sent so far, not just
  // the new ones.
  const auto aMinuteLater = [&](std::int64_t time) {
    now.Set(time);
    Wait(62);
    return Server.Sent.size();
  };
  EXPECT_EQ(aMinuteLater(1'000'000), 0U) << "the start has asked already";
  SignalHardPriceReply reply;
  reply.Value.NuvelPriceCoefficient = Number("0.25");
  reply.Value.NuvelPriceLastUpdate = 1'000'000;
  Fire(reply);
  // A coefficient of 0.25 cut to one digit gives 0.2.
  EXPECT_EQ(Project.Get<NuvelUtils>().GetCalculatedValue(1), Number("0.2"));
  // The price is from 1,000,000 and holds for 100,000 ms. At 1,100,000 it is still good, one
  // millisecond later it is asked for again.
  EXPECT_EQ(aMinuteLater(1'100'000), 0U);
  EXPECT_EQ(aMinuteLater(1'100'001), 1U);
  EXPECT_EQ(aMinuteLater(1'200'000), 1U) << "it waits for the answer";
}

}  // namespace
