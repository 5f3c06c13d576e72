/*
 * Plays the change of a nickname through the real windows against the scripted server. The fixture
 * puts an account and 30 gems on the server and restarts the game; the tests then type names,
 * press continue and compare the nick, the gems and the calls that the server received. They cover
 * a name that is paid for, a refusal followed by a lost answer, and the look on each phone.
 */
#include <gmock/gmock.h>

#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"

namespace {

using session::calls::ChangeNickname;

// A registered player with 30 gems, whose next name costs 25.5.
class NicknamePlayTest : public testing::Test {
 protected:
  // The records are kept on the server only, so the restart has to come last: it is what brings
  // them into the game.
  NicknamePlayTest() {
    server::HoldingsRecord has;
    has.Hard = 30;
    _game.Server().Keep(RegisteredAccount());
    _game.Server().Keep(has);
    _game.Restart();
  }
  void Open() {
    // The profile button is tapped only if CareerView isn't there yet, so Open also works when a
    // test calls it again.
    if (!_game.Sees("CareerView")) _game.Tap("profileButton");
    _game.Wait(0.5);
    _game.Tap("Ui.ChangeNickname.Title");
    _game.WaitFor("ChangeNicknameView");
    _game.Wait(0.7);
  }
  void Write(const std::string& name) {
    // Clears what an earlier attempt left, so that the second name isn't typed behind the first.
    Input().Set("");
    _game.Tap("ChangeNicknameView.input");
    _game.Type(name);
  }
  ui::InputField& Input() { return *static_cast<ui::InputField*>(_game.Find("ChangeNicknameView.input")); }
  bool CanContinue() { return static_cast<ui::Button*>(_game.Find("continueButton"))->IsInteractable(); }
  std::string Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value.ToString();
  }
  std::string Nick() { return _game.Get<profile::PlayerProfileContext>().Nick().Value; }

  GameDriver _game;
};

TEST_F(NicknamePlayTest, ANewNameCostsWhatTheRibbonSays) {
  Open();
  EXPECT_EQ(_game.Text("priceText"), "25.5");
  EXPECT_FALSE(CanContinue());
  Write("Admiral Whiskers");
  // The 16 characters typed are cut to 12. The rest still holds a space, so the tap below must
  // send nothing.
  EXPECT_EQ(Input().Value(), "Admiral Whis") << "12 characters";
  _game.Tap("continueButton");
  _game.Wait(0.2);
  EXPECT_TRUE(_game.Server().Received(ChangeNickname).empty()) << "no spaces";
  Write("Admiral");
  EXPECT_TRUE(CanContinue());
  _game.Tap("continueButton");
  _game.Wait(0.7);
  EXPECT_EQ(Nick(), "Admiral");
  // 30 - 25.5 = 4.5. The same is expected after the restart, when the amount comes from the
  // server.
  EXPECT_EQ(Gems(), "4.5");
  EXPECT_TRUE(_game.Sees("CareerView"));
  EXPECT_FALSE(_game.Sees("ChangeNicknameView"));
  _game.Restart();
  EXPECT_EQ(Nick(), "Admiral");
  EXPECT_EQ(Gems(), "4.5");
}

TEST_F(NicknamePlayTest, ARefusalOrALostAnswerCostsNothingTwice) {
  _game.Allow("Status code: 45");
  Open();
  _game.Server().Refuse(ChangeNickname, net::ErrorCode::NickAlreadyExists);
  Write("Admiral");
  _game.Tap("continueButton");
  _game.Wait(0.7);
  EXPECT_TRUE(_game.Sees("ChangeNicknameView"));
  EXPECT_FALSE(CanContinue());
  EXPECT_EQ(Gems(), "30");

  // Whoever had the name may have another one by now.
  ui::InputField& input = Input();
  // The refusal turned the button off with the name unchanged; submitting the same text turns it
  // on again.
  input.submit();
  EXPECT_TRUE(CanContinue());
  _game.Server().Delay(ChangeNickname);
  _game.Tap("continueButton");
  _game.Wait(0.3);
  // Submitting while a call is on its way must not send another one.
  for (int i = 0; i < 2; ++i) input.submit();  // it still has the keyboard
  EXPECT_EQ(_game.Server().Received(ChangeNickname).size(), 2u) << "the refused one, and this one";
  _game.Server().HangUp();
  _game.WaitUntil("the new name", [&] { return Nick() == "Admiral"; });
  _game.Wait(1);
  // The price is taken once for both attempts; the refused one cost nothing.
  EXPECT_EQ(Gems(), "4.5");
  EXPECT_TRUE(_game.Sees("CareerView"));
}

TEST_F(NicknamePlayTest, ReadsWellOnEveryScreen) {
  OnEveryPhone(_game, [this](const std::string& phone) {
    Open();
    LookAt(_game, "ChangeNicknameView", phone);
    _game.Tap("ChangeNicknameView.closeButton");
    _game.WaitForEnd("ChangeNicknameView");
    LookAt(_game, "CareerView", phone);
  });
}

}  // namespace
