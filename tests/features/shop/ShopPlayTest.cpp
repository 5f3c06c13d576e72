#include <gmock/gmock.h>

#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/shop/PhoneStore.h"
#include "features/shop/ShopSignals.h"
#include "server/Holdings.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

namespace {

class ShopPlayTest : public testing::Test {
 protected:
  ShopPlayTest() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents)
      content.UnlockedShow = false;
  }
  std::string Balance(economy::ECurrencyType type) {
    const economy::CurrencyEntity& balance = _game.Get<economy::ICurrencyService>().GetCurrency(type);
    return balance.HasCurrencyAmount() ? balance.CurrencyAmount().Value.ToString()
                                       : balance.FractionalCurrencyAmount().Value.Round(2).ToString();
  }

  GameDriver _game;
};

TEST_F(ShopPlayTest, AGuestBuysGemsAndHasThemOnTheServerToo) {
  _game.Tap("Shop");
  _game.WaitFor("InappView");
  _game.Wait(0.5);
  _game.Tap("0.99 USD");
  _game.Wait(0.3);
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "5");
  EXPECT_TRUE(_game.Sees("InappView"));
  _game.Restart();
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "5");
}

TEST_F(ShopPlayTest, WithoutTheGamesOwnServerNothingIsSold) {
  _game.Get<shop::PhoneStore>().Open(nullptr);
  _game.Tap("Shop");
  _game.WaitFor("InappView");
  _game.Wait(0.5);
  _game.Tap("0.99 USD");
  _game.Wait(0.3);
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "0");
}

// Without the gems for the science that he lacks he is sold both.
TEST_F(ShopPlayTest, WhatIsNoLongerMissingIsNoLongerAskedFor) {
  _game.Server().Keep(RegisteredAccount());
  _game.Restart();
  const auto missScience = [this] {
    _game.Get<engine::SignalBus>().Fire(economy::SignalNotEnoughScience{20});
    ui::OpenWindow(_game.Get<engine::SignalBus>(), std::string(ui::WindowNames::NOT_ENOUGH_CURRENCY));
    _game.Wait(0.5);
    _game.Tap("ItemCurrencyView.button");
    _game.Wait(0.5);
  };
  missScience();
  EXPECT_EQ(_game.Text("requireCurrency"), "0.5");
  _game.Tap("0.99 USD");
  _game.WaitForEnd("NotEnoughCurrencyView");

  missScience();
  _game.Tap("ConfirmPurchaseView.buyButton");
  _game.WaitForEnd("NotEnoughCurrencyView");
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "4.5");
}

TEST_F(ShopPlayTest, ReadsWellOnEveryScreen) {
  server::HoldingsRecord rich;
  rich.Hard = *core::Decimal::Parse("1234567.89");
  _game.Server().Keep(rich);
  _game.Restart();
  const struct {
    int Width, Height;
    bool IsRussian, IsDark;
  } screens[] = {{320, 568, true, false}, {360, 640, false, true}, {430, 932, true, true}};
  for (const auto& screen : screens) {
    const std::string name = std::to_string(screen.Width);
    _game.Game().Stage().Window().resize(screen.Width, screen.Height);
    _game.Get<ui::ILocalizationLanguage>().SetLanguage(screen.IsRussian ? ui::Language::Russian
                                                                        : ui::Language::English);
    _game.Get<ui::IThemeService>().SwitchTheme(screen.IsDark);
    _game.Wait(1);
    _game.Picture(name + "-home");
    ExpectReadable(*_game.Find("AllCurrenciesScoreView")->Item());
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Qarn);
    _game.WaitFor("InappView");
    _game.Wait(1);
    _game.Picture(name + "-gems");
    ExpectReadable(*_game.Find("InappView")->Item());
    ExpectReadable(*_game.Find("AllCurrenciesScoreView")->Item());
    _game.Tap("buyScience");
    _game.Wait(1);
    _game.Picture(name + "-science");
    EXPECT_TRUE(_game.Sees(screen.IsRussian ? "Очки науки" : "Science points"));
    _game.Get<engine::SignalBus>().Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Freeze});
    _game.Wait(0.2);
    _game.Picture(name + "-freeze");
    ExpectReadable(*_game.Find("AllCurrenciesScoreView")->Item());
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.5);
  }
}

}  // namespace
