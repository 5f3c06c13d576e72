/*
 * Checks converting gems between two balances, first at the level of text and then through the
 * whole game. The table test feeds strings to the input filter and the amount reader without any
 * game. The others tap and type in a running game, whose server can hold back an answer or drop
 * the connection, and then compare the requests received, the views shown and both balances. They
 * share a fixture that gives the player his holdings before each test. The conversion view must be
 * open before anything is written, and the waits between taps give views and answers time to
 * arrive.
 */
#include <gmock/gmock.h>

#include "features/economy/ICurrencyService.h"
#include "features/home/HomeSignals.h"
#include "features/wallet/inside/AmountInput.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

using economy::ECurrencyType;
using session::calls::BalanceConvert;

TEST(AmountInputTest, UnderstandsWhatPeopleType) {
  wallet::DepositContext limits;
  limits.CreateEntity().AddMaxIntegerCharacters(6).AddMaxFractionCharacters(2).AddMaxInputCharacters(9);
  struct Case {
    const char* Text;
    bool IsAllowed;
    // Null where an allowed text still gives no amount; for refused texts it isn't looked at.
    const char* Amount;
  };
  // A comma is a decimal separator, so "1,234" has three fraction digits and breaks the limit of
  // two, while "12,5" reads as 12.5. A minus may stand at either end but not alone. "1e5" passes
  // the filter and yet gives no amount, so passing the filter doesn't mean that there is something
  // to send.
  const Case cases[] = {
      {"12,5", true, "12.5"},      {"12.50", true, "12.50"},  {"123456", true, "123456"},
      {"1234567", false, nullptr}, {"1,234", false, nullptr}, {"1.2.3", false, nullptr},
      {"1a", false, nullptr},      {"-", false, nullptr},     {"-5", true, "-5"},
      {"5-", true, "-5"},          {"1e5", true, nullptr},    {".5", true, "0.5"},
      {"7,", true, "7"},
  };
  for (const Case& one : cases) {
    EXPECT_EQ(wallet::IsAllowed(one.Text, limits), one.IsAllowed) << one.Text;
    if (!one.IsAllowed) continue;
    const auto amount = wallet::ReadAmount(one.Text);
    EXPECT_EQ(amount ? amount->ToString() : "none", one.Amount ? one.Amount : "none") << one.Text;
  }
}

// A registered player with 20.5 gems in the wallet.
class WalletPlayTest : public testing::Test {
 protected:
  // 20 and 0.5 add up to the 20.5. The server gets them before the restart, so that the game loads
  // them as it starts; the unlocking signal goes to the bus of the game that is running
  // afterwards.
  WalletPlayTest() {
    server::HoldingsRecord has;
    has.WHard = *core::Decimal::Parse("20");
    has.PwHard = *core::Decimal::Parse("0.5");
    _game.Server().Keep(RegisteredAccount());
    _game.Server().Keep(has);
    _game.Restart();
    _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Withdrawal}});
  }
  void OpenConversion() {
    _game.Tap("Wallet");
    _game.WaitFor("WithdrawalView");
    _game.Wait(0.5);
    _game.Tap("WithdrawalView.deposit");
    _game.WaitFor("DepositView");
    _game.Wait(0.5);
  }
  // Types key by key, so the field judges each key against what is already there: "12,567" ends as
  // "12,56" because the last key is refused, not the whole text.
  void Write(const std::string& text) {
    Field().Set("");
    _game.Tap("currencyField");
    for (const char key : text) _game.Type({key});
  }
  // The view must be there, since the result of the search is dereferenced at once.
  ui::InputField& Field() { return *static_cast<ui::InputField*>(_game.Find("currencyField")); }
  // Compared as text, so the scale counts: 20.5 - 12.5 gives "8.0", not "8".
  std::string Balance(ECurrencyType type) {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(type)
        .FractionalCurrencyAmount()
        .Value.Round(2)
        .ToString();
  }

  GameDriver _game;
};

TEST_F(WalletPlayTest, GemsMoveOnceHoweverOftenOneTaps) {
  OpenConversion();
  Write("12,567");
  EXPECT_EQ(Field().Value(), "12,56");
  Write("1234567");
  EXPECT_EQ(Field().Value(), "123456");
  // 123456 fits the field but exceeds the 20.5 in the wallet, so no request may go out.
  _game.Tap("okButton");
  _game.Wait(0.2);
  EXPECT_TRUE(_game.Server().Received(BalanceConvert).empty()) << "more than there is";

  Write("12,5");
  // With the answer held back, the second tap falls while the first request is still open.
  _game.Server().Delay(BalanceConvert);
  _game.Tap("okButton");
  _game.Tap("okButton");
  _game.Wait(0.5);
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  const auto calls = _game.Server().Received(BalanceConvert);
  ASSERT_EQ(calls.size(), 1u);
  EXPECT_EQ(calls[0].amount.ToString(), "12.5");
  EXPECT_EQ(calls[0].fromCurrency, settings::EDepositCurrencyType::WALLET);
  EXPECT_EQ(calls[0].toCurrency, settings::EDepositCurrencyType::GAME);
  EXPECT_FALSE(_game.Sees("DepositView"));
  EXPECT_TRUE(_game.Sees("WithdrawalView"));
  EXPECT_EQ(Balance(ECurrencyType::Game), "12.5");
  EXPECT_EQ(Balance(ECurrencyType::Wallet), "8.0");

  // And back, all of it.
  _game.Tap("WithdrawalView.deposit");
  _game.Wait(0.5);
  EXPECT_EQ(Field().Value(), "");
  // The swap makes the game balance the source, so the maximum is the 12.5 moved before.
  _game.Tap("swapButton");
  _game.Tap("maxButton");
  EXPECT_EQ(Field().Value(), "12.5");
  _game.Tap("okButton");
  _game.Wait(0.5);
  EXPECT_EQ(Balance(ECurrencyType::Game), "0.0");
  EXPECT_EQ(Balance(ECurrencyType::Wallet), "20.5");
}

TEST_F(WalletPlayTest, AfterALostAnswerTheBalanceIsTheServers) {
  OpenConversion();
  Write("5");
  _game.Server().Delay(BalanceConvert);
  _game.Tap("okButton");
  _game.Wait(0.2);
  // The server has moved the 5 but its answer is gone with the connection. The game has to learn
  // the new balance by asking, without sending the conversion again.
  _game.Server().HangUp();
  _game.WaitUntil("the new balance", [&] { return Balance(ECurrencyType::Game) == "5"; });
  _game.Wait(1);
  EXPECT_EQ(_game.Server().Received(BalanceConvert).size(), 1u);
  EXPECT_EQ(Field().Value(), "") << "or the next tap would move it again";

  // Or it just doesn't come.
  Write("5");
  _game.Server().Delay(BalanceConvert);
  _game.Tap("okButton");
  // This answer is held and not sent at all, yet the second 5 must show: 5 + 5 = 10.
  _game.Wait(21);
  EXPECT_EQ(Balance(ECurrencyType::Game), "10");
}

TEST_F(WalletPlayTest, ReadsWellOnEveryScreen) {
  server::HoldingsRecord rich;
  rich.Hard = rich.WHard = rich.BHard = *core::Decimal::Parse("1234567.89");
  _game.Server().Keep(rich);
  // Each round ends on the home tab with the deposit view gone, so the next phone starts from the
  // same place.
  OnEveryPhone(_game, [this](const std::string& phone) {
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Withdraw});
    _game.WaitFor("WithdrawalView");
    _game.Wait(0.6);
    _game.Tap("bonusInfo");
    LookAt(_game, "WithdrawalView", phone);
    ExpectReadable(*_game.Find("AllCurrenciesScoreView")->Item());
    _game.Tap("bonusInfo");
    _game.Tap("WithdrawalView.deposit");
    LookAt(_game, "DepositView", phone);
    _game.Tap("DepositView.backButton");
    _game.WaitForEnd("DepositView");
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.3);
  });
}

}  // namespace
