/*
 * Plays the sale of memberships in the running game, from the table or the shop to the status and
 * the income that follow. The fixture puts an account and a limited stock on the test's server
 * before it restarts the game; the tests then buy by tapping and read the outcome from the game's
 * own services. The last two go through languages and phone sizes and look at the windows in each.
 */
#include <gmock/gmock.h>

#include "features/economy/ParameterContext.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/view/MembershipControllers.h"
#include "features/shop/ShopSignals.h"
#include "server/Membership.h"
#include "tests/EveryPhone.h"

namespace {

using memberships::StatusType;

// A registered player, and a world that has sold its last golden membership.
class MembershipPlayTest : public testing::Test {
 protected:
  MembershipPlayTest() {
    _game.Server().Keep(RegisteredAccount());
    LeavePlatinum(2);
    _game.Restart();
  }
  // Takes the server's stock for the present time and overrides two numbers. There is no restart
  // in it, so a test can also change the stock under an open window.
  void LeavePlatinum(int amount) {
    auto stock = server::MembershipStock().At(_game.Clock().UnixMilliseconds());
    stock.Gold = 0;
    stock.Platinum = amount;
    _game.Server().KeepShared(stock);
  }
  int Status() { return _game.Get<memberships::IMembershipService>().CurrentStatus().Id; }
  double Income() {
    return _game.Get<economy::ParameterContext>()
        .GetEntityWithType(economy::EParameterType::Income)
        ->Multiplier()
        .Value.ToDouble();
  }
  // The button is found by the price written on it, so a window that lists the product must be
  // open.
  void Buy(StatusType type) { _game.Tap(_game.Get<memberships::MembershipProducts>().PriceOf(type)); }
  void OpenTable() {
    _game.Tap("buyStatus");
    _game.WaitFor("MembershipsTablesView");
    _game.Wait(0.5);
  }

  GameDriver _game;
};

TEST_F(MembershipPlayTest, OneStatusIsBoughtAndLastsItsTime) {
  // Held by value, so that it can still be read after the restart below.
  const memberships::StatusMembershipVo silver =
      _game.Get<memberships::StatusesMembershipDatabase>().GetStatusByType(StatusType::Silver);
  _game.Game().Stage().Window().resize(430, 932);
  EXPECT_EQ(Status(), server::Membership::Standard);
  EXPECT_EQ(Income(), 1);
  OpenTable();
  // Platinum, gold, silver, silver for a week.
  EXPECT_EQ(_game.FindAll("MembershipTablesItemView").size(), 4u);
  EXPECT_TRUE(_game.Sees("Ui.Membership.SoldOut"));
  _game.Picture("table");
  Buy(StatusType::Silver);
  _game.Wait(0.3);
  _game.Picture("bought");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("MembershipsTablesView"));
  EXPECT_EQ(Status(), silver.Id);
  // OnlineIncome is a percentage: 20 would make the factor 1.2.
  EXPECT_DOUBLE_EQ(Income(), 1 + silver.OnlineIncome / 100.0);

  OpenTable();
  Buy(StatusType::Platinum);
  LookAt(_game, "MembershipWarningView", "sold");
  // Even accepted, the warning sells nothing while silver lasts.
  _game.Tap("acceptButton");
  _game.WaitForEnd("MembershipWarningView");
  EXPECT_EQ(Status(), silver.Id);

  _game.Restart();
  EXPECT_EQ(Status(), silver.Id);
  EXPECT_DOUBLE_EQ(Income(), 1 + silver.OnlineIncome / 100.0);
  // One day more than was bought. 1LL makes the whole product 64 bits wide: 31 days are
  // 2,678,400,000 ms, more than a 32-bit int holds.
  _game.Server().SetTime(_game.Clock().UnixMilliseconds() + (silver.Duration + 1LL) * 24 * 60 * 60 * 1000);
  _game.Wait(2);
  EXPECT_EQ(Status(), server::Membership::Standard);
  EXPECT_EQ(Income(), 1);
}

TEST_F(MembershipPlayTest, TheShopDescribesWhatItSells) {
  shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Membership);
  _game.WaitFor("InappView");
  _game.Wait(1);
  // The last one of all goes to somebody else while the player reads.
  _game.Tap("MembershipItemView.button");
  _game.WaitFor("MembershipDetailsView");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("PLATINUM MEMBERSHIP"));
  // The window was opened with two left, so the purchase has to be turned down at the tap, not by
  // what the window knew.
  LeavePlatinum(0);
  _game.Tap("MembershipDetailsView.button");
  _game.Wait(1);
  EXPECT_EQ(Status(), server::Membership::Standard);
  EXPECT_EQ(_game.FindAll("Ui.Membership.SoldOut").size(), 2u) << "gold and platinum";
}

// Where a row has nearly room for four cards.
TEST_F(MembershipPlayTest, TheShopReadsWellOnATablet) {
  _game.Game().Stage().Window().resize(768, 1024);
  InEveryLanguage(_game, [this](const std::string& language) {
    for (int i = 0; i < 2; ++i) {  // off screen nothing is laid out before the first picture
      shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Membership);
      LookAt(_game, "InappView", language);
    }
  });
}

TEST_F(MembershipPlayTest, ReadsWellOnEveryScreen) {
  OnEveryPhone(_game, [this](const std::string& phone) {
    _game.Picture(phone + "-home");
    OpenTable();
    LookAt(_game, "MembershipsTablesView", phone);
    _game.Tap("MembershipsTablesView.closeButton");
    _game.WaitForEnd("MembershipsTablesView");
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Membership);
    LookAt(_game, "InappView", phone);
    // Off screen nothing is laid out before the first picture.
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Membership);
    LookAt(_game, "InappView", phone + "-scrolled");
    _game.Tap("MembershipItemView.button");
    LookAt(_game, "MembershipDetailsView", phone);
    _game.Tap("MembershipDetailsView.close");
    _game.WaitForEnd("MembershipDetailsView");
    // Each round ends on the home screen, where the next phone's picture and OpenTable() begin.
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.3);
  });
}

}  // namespace
