/*
 * Plays the shop of gem packs, science and memberships, and the window that offers what a player
 * lacks. Gem packs are paid for through the PhoneStore, science with gems through the server, and
 * the tests compare the balances and the open windows afterwards. Gems set with SetGems lie on the
 * server until the game asks for them, which lets a test give phone and server different ideas of
 * the balance.
 */
#include <gmock/gmock.h>

#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/shop/InAppDatabase.h"
#include "features/shop/PhoneStore.h"
#include "features/shop/ShopSignals.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

class ShopPlayTest : public testing::Test {
 protected:
  ShopPlayTest() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents)
      content.UnlockedShow = false;
  }
  void OpenShop() {
    _game.Tap("Shop");
    _game.WaitFor("InappView");
    _game.Wait(0.5);
  }
  // As the button says it.
  std::string SmallPack() { return _game.Get<shop::PhoneStore>().GetPrice("hangarcats.gems.1").Text(); }
  // Creates a shortage of 20 science directly, without a purchase that fails. The signal goes
  // first, so that the amount is known when the window opens.
  void MissScience() {
    _game.Get<engine::SignalBus>().Fire(economy::SignalNotEnoughScience{20});
    ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::NOT_ENOUGH_CURRENCY);
    _game.Wait(0.5);
  }
  void BuyMissingScience() {
    MissScience();
    _game.Tap("ItemCurrencyView.button");
    _game.Wait(0.5);
    _game.Tap("ConfirmPurchaseView.buyButton");
    _game.Wait(0.5);
  }
  // A registered player, who may spend them.
  void BeginWithGems(int gems) {
    // The account and the gems must be on the server before the restart, from which the game
    // learns of them.
    _game.Server().Keep(RegisteredAccount());
    SetGems(gems);
    _game.Restart();
  }
  // Starts from the record that the server already has, so the other holdings survive. The running
  // game isn't told.
  void SetGems(int gems) {
    auto has = _game.Server().Kept<server::HoldingsRecord>();
    has.Hard = gems;
    _game.Server().Keep(has);
  }
  // A currency has either a whole or a fractional amount, and reading the wrong one is avoided by
  // asking first. The fractional one is rounded to two places.
  std::string Balance(economy::ECurrencyType type) {
    const economy::CurrencyEntity& balance = _game.Get<economy::ICurrencyService>().GetCurrency(type);
    return balance.HasCurrencyAmount() ? balance.CurrencyAmount().Value.ToString()
                                       : balance.FractionalCurrencyAmount().Value.Round(2).ToString();
  }

  GameDriver _game;
};

// No account is kept here, so the player is a guest. The restart shows that the gems were not
// merely added on the phone.
TEST_F(ShopPlayTest, AGuestBuysGemsAndHasThemOnTheServerToo) {
  OpenShop();
  _game.Tap(SmallPack());
  _game.Wait(0.3);
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "5");
  EXPECT_TRUE(_game.Sees("InappView"));
  _game.Restart();
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "5");
}

TEST_F(ShopPlayTest, WithoutTheGamesOwnServerNothingIsSold) {
  _game.Get<shop::PhoneStore>().Open(nullptr);
  OpenShop();
  _game.Tap(SmallPack());
  _game.Wait(0.3);
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "0");
}

// Three taps 0.15 seconds apart must count as one, so the balance stays at 5 after each. A second
// later a tap is a new purchase and makes it 10.
TEST_F(ShopPlayTest, TwoQuickTapsBuyAPackOnce) {
  OpenShop();
  for (const char* gems : {"5", "5", "5"}) {
    _game.Tap(SmallPack());
    _game.Wait(0.15);
    EXPECT_EQ(Balance(economy::ECurrencyType::Game), gems);
  }
  _game.Wait(1);
  _game.Tap(SmallPack());
  _game.Wait(0.15);
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "10");
}

TEST_F(ShopPlayTest, WhatCannotBeSoldOrShownIsLeftOut) {
  _game.Allow("There is no Sprite with name: unknown");
  _game.Get<shop::InAppDatabase>().Items[1].Icon = "unknown";
  // The price has to be read before it is erased, as it is the text by which the missing pack is
  // looked for.
  const std::string smallPack = SmallPack();
  auto& prices = _game.Get<shop::StorePrices>().Prices;
  prices.erase("hangarcats.gems.1");
  prices.erase("hangarcats.membership.silver");
  _game.Allow("[StatusesMembershipViewDatabase] Model not found id: 7");
  auto& memberships = _game.Get<memberships::StatusesMembershipDatabase>().Statuses;
  memberships.push_back({.Id = 7, .Order = 9, .IsActive = true});  // younger than the game
  _game.Game().Stage().Window().resize(430, 3000);                 // the whole shop at once
  OpenShop();
  EXPECT_FALSE(_game.Sees(smallPack));
  // The pack without a picture and the one without a price are missing; the other three packs and
  // the five of science remain.
  EXPECT_EQ(_game.FindAll("ItemCurrencyView").size(), 3u + 5u) << "gems and science";
  EXPECT_EQ(_game.FindAll("MembershipItemView").size(), 3u);
}

// The tablet has spent his gems.
TEST_F(ShopPlayTest, WhoHasFewerGemsThanHisPhoneBelievesIsToldSo) {
  _game.Allow("buyScience, Status code: 154");
  BeginWithGems(3);
  // There is no restart after this, so the phone still believes in 3 gems and lets the player try.
  // The server's refusal must correct the balance to 0.
  SetGems(0);
  std::string notice;
  _game.On<ui::SignalGameplayNotification>(
      [&](const ui::SignalGameplayNotification& signal) { notice = signal.Message; });
  BuyMissingScience();
  EXPECT_EQ(notice, "Error.NotEnoughNuvel");
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "0");
  EXPECT_FALSE(_game.Sees("WaitingView"));
}

// The shop asks the server for something each time a window covers it.
TEST_F(ShopPlayTest, ScienceIsSoldOnItsShelf) {
  BeginWithGems(3);
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(4);
  _game.Game().Stage().Window().resize(430, 3000);  // the whole shop at once
  OpenShop();
  _game.Tap("ItemCurrencyView.button#5");
  _game.Wait(0.5);
  _game.Tap("ConfirmPurchaseView.buyButton");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("WaitingView"));
  // The science costs 0.5 of the 3 gems.
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "2.5");
  EXPECT_EQ(Balance(economy::ECurrencyType::Science), "150");
}

// It does so with every answer about the balances.
TEST_F(ShopPlayTest, WhatTheServerTellsAgainClosesNoWindow) {
  BeginWithGems(3);
  BuyMissingScience();
  EXPECT_FALSE(_game.Sees("NotEnoughCurrencyView"));

  // With the answer lost, the purchase stays open. The balances that arrive meanwhile must not
  // close the waiting window; it ends by itself later and leaves the shortage on the screen, as no
  // science has come.
  _game.Server().Lose(session::calls::BuyScience);
  BuyMissingScience();
  _game.Get<net::IWebSockets>().GetMyBalancesWithRounding();
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("WaitingView"));
  _game.WaitForEnd("WaitingView");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("NotEnoughCurrencyView"));
}

// Without the gems for the science that he lacks he is sold both.
TEST_F(ShopPlayTest, WhatIsNoLongerMissingIsNoLongerAskedFor) {
  BeginWithGems(0);
  MissScience();
  _game.Tap("ItemCurrencyView.button");
  _game.Wait(0.5);
  // The price of the science is now what is missing. Buying the pack of 5 closes this window, and
  // the science bought afterwards leaves 4.5.
  EXPECT_EQ(_game.Text("requireCurrency"), "0.5");
  _game.Tap(SmallPack());
  _game.WaitForEnd("NotEnoughCurrencyView");

  BuyMissingScience();
  _game.WaitForEnd("NotEnoughCurrencyView");
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "4.5");
}

TEST_F(ShopPlayTest, ReadsWellOnEveryScreen) {
  server::HoldingsRecord rich;
  // A long amount with two decimals, to try the room that the balances have.
  rich.Hard = *core::Decimal::Parse("1234567.89");
  _game.Server().Keep(rich);
  _game.Restart();
  OnEveryPhone(_game, [this](const std::string& phone) {
    LookAt(_game, "AllCurrenciesScoreView", phone + "-home");
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Qarn);
    LookAt(_game, "InappView", phone + "-gems");
    ExpectReadable(*_game.Find("AllCurrenciesScoreView")->Item());
    _game.Tap("buyScience");
    _game.Wait(1);
    _game.Picture(phone + "-science");
    EXPECT_TRUE(_game.Sees(_game.Get<ui::ILocalizationProvider>().Find("Ui.Shop.Science")));
    _game.Get<engine::SignalBus>().Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Freeze});
    LookAt(_game, "AllCurrenciesScoreView", phone + "-freeze");
    // Back to the home tab, where the round for the next phone begins.
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.5);
  });
}

}  // namespace
