/*
 * Plays the unit shop and the fast buy button by touch, from the first tap to what is left after a
 * restart. Begin puts the player at a given best level and number of coins through the contexts
 * and services, OpenShop brings up the window, and Coins and Levels read the outcome. Services are
 * used directly for states that would take long to play, such as many purchases or a full board.
 */
#include <gmock/gmock.h>

#include "core/StringExtensions.h"
#include "engine/Preferences.h"
#include "features/ads/AdvertisementContext.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/ItemContext.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/UnitBuyTutorialSettings.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/EveryPhone.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using economy::ECurrencyType;

class UnitShopPlayTest : public testing::Test {
 protected:
  // Can be called again in a running game to give the player a better cat. The locations are cut
  // before the level is raised, and the coins are set last, to an exact amount, so tests can
  // compare against it.
  void Begin(int bestLevel, const core::BigInteger& coins) {
    _game.Get<profile::LevelLocationsDatabase>().Locations.resize(1);  // no boss waits for so good a cat
    _game.Get<profile::PlayerProfileContext>()
        .ReplaceMaxUnitLevel(bestLevel)
        .ReplacePlayerLevel(5)
        .ReplacePlayerExperience(120);
    _game.Get<economy::ICurrencyService>().SetCurrency(ECurrencyType::Soft, coins);
    _game.Wait(0.2);
  }
  // The pause after the window appears is needed: a tap on a price right after the opening is
  // refused, as OnlyATapOnThePriceBuys shows.
  void OpenShop() {
    _game.Tap("unitShopButton");
    _game.WaitFor("UnitShopView");
    _game.Wait(0.5);
  }
  core::BigInteger Coins() {
    return _game.Get<economy::ICurrencyService>().GetCurrency(ECurrencyType::Soft).CurrencyAmount().Value;
  }
  // From the top of the list: the levels of the cats that are seen.
  std::string Levels() {
    // Each level is followed by a space, so callers compare only the beginning: "7 8 9 10" is the
    // first 8 characters, however many more cats the screen has room for.
    std::string levels;
    for (ui::Node* level : _game.FindAll("unitLevelText")) {
      levels += static_cast<ui::Text*>(level)->Value() + " ";
    }
    return levels;
  }

  GameDriver _game;
};

TEST_F(UnitShopPlayTest, PricesAndCoinsSurviveARestart) {
  Begin(2, 100'000);
  OpenShop();
  const std::string firstPrice = _game.Text("UnitShopItemView.price");
  const int items = _game.Get<board::ItemContext>().Count();
  for (int i = 0; i < 3; ++i) {
    _game.Tap("UnitShopItemView.buyButton");
    _game.Wait(0.1);
  }
  EXPECT_EQ(_game.Get<board::ItemContext>().Count(), items + 3);
  const std::string price = _game.Text("UnitShopItemView.price");
  EXPECT_NE(price, firstPrice);
  // Kept from before the game goes to the background; the restart must bring back exactly this
  // amount and the raised price, not the first one.
  const core::BigInteger coins = Coins();
  EXPECT_LT(coins, 100'000);
  _game.Tap("UnitShopView.close");
  _game.WaitForEnd("UnitShopView");
  _game.Picture("boxes");

  _game.Pause();
  _game.Resume();
  _game.Restart();
  EXPECT_EQ(Coins(), coins);
  OpenShop();
  EXPECT_EQ(_game.Text("UnitShopItemView.price"), price);
}

TEST_F(UnitShopPlayTest, ListsWhatIsWorthBuyingOrEverything) {
  // With a best level of 10 and 3 here, the short list begins at 10 - 3 = 7.
  _game.Get<settings::GameSettingsDatabase>().GameSetting.LowerCatLevelIfHide = 3;
  Begin(10, 987'654'000);
  OpenShop();
  _game.Picture("opened");
  EXPECT_EQ(Levels().substr(0, 8), "7 8 9 10");
  // Its button is the fullest: a picture and a word.
  _game.Get<unit_shop::IUnitShopService>().GetUnitShopByLevel(7).ReplaceShopItemType(
      unit_shop::EShopItemType::Ads);
  const auto& texts = _game.Get<ui::ILocalizationProvider>();
  OnEveryPhone(_game, [&](const std::string& phone) {
    LookAt(_game, "UnitShopView", phone);
    // 11 is the first level above the best one, and its row has to say which level is missing on
    // each of the phones.
    EXPECT_TRUE(_game.Sees(core::Format(texts.Find("Ui.LocationInfo.NotEnoughCatLevel"), {"11"})));
  });

  _game.DragBetween({180, 500}, {180, 150});
  _game.Wait(1);
  _game.Picture("scrolled");
  EXPECT_TRUE(_game.Sees("???????"));
  ExpectReadable(*_game.Find("UnitShopView")->Item());

  // Two taps switch to the whole list and back. The list was scrolled before, so this also shows
  // that a switch returns to the top. The third tap leaves everything shown, and that choice must
  // survive the restart.
  _game.Tap("showLowLevelCats");
  _game.Tap("showLowLevelCats");
  _game.Wait(0.2);
  EXPECT_EQ(Levels().substr(0, 8), "7 8 9 10") << "back at the top";
  _game.Tap("showLowLevelCats");
  _game.Wait(0.2);
  EXPECT_EQ(Levels().substr(0, 7), "1 2 3 4");
  _game.Restart();
  OpenShop();
  EXPECT_EQ(Levels().substr(0, 3), "1 2");
  // The label has to follow the restored choice too, not just the list.
  EXPECT_GT(_game.Find("showAllText")->Opacity(), _game.Find("showBestText")->Opacity());
}

TEST_F(UnitShopPlayTest, OpensWhereTheCatsAreThatCanBeBought) {
  Begin(10, 0);
  OpenShop();
  _game.DragBetween({180, 500}, {180, 150});
  _game.Wait(2);
  _game.Tap("UnitShopView.close");
  _game.Wait(0.5);
  // The list was left scrolled for a best level of 10. With 20 the shop must find its place anew
  // and begin at 14, instead of keeping the old offset.
  Begin(20, 0);
  OpenShop();
  EXPECT_EQ(Levels().substr(0, 5), "14 15");
}

TEST_F(UnitShopPlayTest, TheTutorialFindsItsCatInTheShop) {
  Begin(40, 0);
  auto& shop = _game.Get<unit_shop::IUnitShopService>();
  auto& elements = _game.Get<ui::CustomUiMapperManager>();
  EXPECT_EQ(&elements.GetElement("BuyButton").Marked(), _game.Find("FastBuyButtonView.button"));
  // The tutorial's cat is far below level 40, and a hidden level can't be activated, so the whole
  // list has to be switched on before ActivateTutorial.
  shop.SetShowLowLevel(true);
  ASSERT_TRUE(shop.ActivateTutorial());
  ui::UiElementView* cat = nullptr;
  // Subscribed before the shop is opened, because the element is looked up at the moment the shop
  // reports that the tutorial's cat is in place.
  _game.On<unit_shop::SignalUnitShopTutorialOpened>([&] { cat = &elements.GetElement("TutorialUnit"); });
  _game.Tap("unitShopButton");
  _game.Wait(1);
  ASSERT_TRUE(cat);
  _game.Picture("tutorial");
  const int items = _game.Get<board::ItemContext>().Count();
  // There are no coins, so one more item on the board means the cat was free.
  _game.TapAt(cat->Marked().ScreenPosition());
  _game.Wait(0.1);
  EXPECT_EQ(_game.Get<board::ItemContext>().Count(), items + 1);
  EXPECT_EQ(cat->Name(), std::to_string(40 - _game.Get<tutorial::UnitBuyTutorialSettings>().unitOffset));
}

TEST_F(UnitShopPlayTest, OnlyATapOnThePriceBuys) {
  Begin(20, 999'999'999'999);
  // Tells whether coins were spent. It waits a while after the touches, so a purchase that comes
  // late is caught as well; with so many coins a refusal can't be for lack of money.
  const auto buys = [this](const std::function<void()>& play) {
    const core::BigInteger coins = Coins();
    play();
    _game.Wait(1);
    return Coins() < coins;
  };
  // A price comes to lie under its lower half.
  const engine::Vector2 shop = _game.Place("unitShopButton") + engine::Vector2{0, 15};
  EXPECT_FALSE(buys([&] {
    for (int tap = 0; tap < 2; ++tap) {
      _game.Press(shop, 1);
      _game.Wait(0.05);
      _game.Release(shop, 1);
      // The clock jumps half a second at once, as if one frame had taken that long. Time alone
      // mustn't make the second tap count as a deliberate one on the price that has appeared under
      // it.
      _game.Clock().Advance(0.5);
    }
  })) << "a double tap on the shop's button, and a slow phone";
  ASSERT_TRUE(_game.Sees("UnitShopView"));

  const engine::Vector2 price = _game.Place("UnitShopItemView.buyButton"), right{40, 0}, down{0, 40};
  // The two fingers start 40 apart and move away from each other: by 40, by only 40 * 0.4 = 16,
  // and by 40 up and down. For 16 the first goes from x to x - 16 and the second from x + 40 to x
  // + 56.
  for (const engine::Vector2 way : {right, right * 0.4, down}) {
    EXPECT_FALSE(buys([&] {
      _game.Press(price, 1);
      _game.Press(price + right, 2);
      _game.Move(price - way, 1);
      _game.Move(price + right + way, 2);
      _game.Release(price - way, 1);
      _game.Release(price + right + way, 2);
    })) << "two fingers slide by "
        << way.X << ", " << way.Y;
  }
  auto& list = static_cast<ui::ScrollArea&>(*_game.Find("UnitShopView.scroll"));
  // The slides may have moved the list, so it is put back to the top before the next case.
  list.ScrollTo(engine::Vector2{});
  EXPECT_FALSE(buys([&] {
    // A drag of 100 in a tenth of a second leaves the list rolling. The tap that follows lands on
    // the third button, but it is used up by stopping the list.
    _game.DragBetween({100, 480}, {100, 380}, 0.1);
    _game.Wait(0.1);
    _game.Tap("UnitShopItemView.buyButton#2");
  })) << "it only stops the list";
  _game.Tap("UnitShopView.close");
  _game.Wait(1);
  EXPECT_FALSE(buys([&] {
    ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::UNIT_SHOP);
    _game.Wait(0.1);
    const engine::Vector2 first = _game.Place("UnitShopItemView.buyButton");
    _game.Press(first);
    _game.Release(first);
  })) << "it has come by itself, and nobody sees it so soon";
  // The same button works once the window has been open for a while, so the refusal before it was
  // only about time.
  EXPECT_TRUE(buys([&] { _game.Tap("UnitShopItemView.buyButton"); }));
}

TEST_F(UnitShopPlayTest, AFreeCatIsAnnouncedAndTaken) {
  _game.Get<economy::GameplayBonusesDatabase>().Bonuses.ShopFreeBonus.Cooldown = 3;
  Begin(5, 100'000);
  // With a cooldown of 3, about 2.2 have passed at the first look and 5.2 at the second, which
  // puts the end of the cooldown between them.
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("unitShopNotification"));
  _game.Wait(3);
  EXPECT_EQ(_game.Text("unitShopNotification"), "!");
  OpenShop();
  _game.Picture("free");
  const int items = _game.Get<board::ItemContext>().Count();
  // The place is remembered because the word is gone after the first tap; the second tap hits the
  // same point, where a price may stand by then.
  const engine::Vector2 free = _game.Place("FREE");
  _game.TapAt(free);
  _game.Wait(0.1);
  EXPECT_FALSE(_game.Sees("FREE"));
  _game.TapAt(free);
  EXPECT_EQ(Coins(), 100'000) << "a double tap buys no second cat";
  EXPECT_FALSE(_game.Sees("unitShopNotification"));
  EXPECT_EQ(_game.Get<board::ItemContext>().Count(), items + 1);
}

TEST_F(UnitShopPlayTest, AStartGoesOnWithWhatWasOnOffer) {
  Begin(20, 100'000);
  // The button's unit and the timer are asked for anew on each use, since pointers from before a
  // restart can't be used after it.
  const auto onButton = [this] { return _game.Get<unit_shop::IUnitShopService>().GetFastBuyUnit(); };
  const auto timer = [this] { return _game.Get<unit_shop::UnitShopContext>().FreeByAdsTimerEntity(); };
  const auto start = [this] {
    _game.Pause();
    _game.Restart();
    _game.Wait(2);
  };
  const int named = onButton()->Level().Value;
  for (int i = 0; i < 50; ++i) {
    // Counts purchases without paying for them. The price of the named cat rises with the count
    // until the button moves on to a better one.
    onButton()->ReplaceBoughtCount(onButton()->BoughtCount().Value + 1);
    _game.Wait(0.05);
  }
  const int level = onButton()->Level().Value;
  EXPECT_GT(level, named);
  _game.Wait(200);
  const std::int64_t due = timer()->Timer().Seconds;
  start();
  EXPECT_EQ(_game.Text("FastBuyButtonView.pellorLevel"), std::to_string(level));
  EXPECT_EQ(timer()->Timer().Seconds, due);
  // Looks like a timer that was saved while the clock ran far ahead. After the start the time left
  // has to be cut to at most 600 instead of about 100,000.
  timer()->ReplaceTimer(due + 100'000);
  start();
  EXPECT_LE(timer()->TimerTimeLeft().Seconds, 600) << "the clock was set back";

  _game.Wait(600);
  for (const char* when : {"before", "after a start"}) {
    EXPECT_TRUE(_game.Sees("unitShopNotification")) << when;
    EXPECT_EQ(onButton()->Level().Value, level) << when;
    start();
  }
  // One level more is enough to drop both the waiting free cat and the advance of the button.
  Begin(21, 100'000);
  EXPECT_FALSE(_game.Sees("unitShopNotification")) << "a new best cat begins anew";
  EXPECT_LT(onButton()->Level().Value, level);
}

TEST_F(UnitShopPlayTest, EveryThirdFreeCatIsForAVideo) {
  _game.Get<economy::GameplayBonusesDatabase>().Bonuses.ShopFreeBonus.Cooldown = 3;
  Begin(5, 100'000);
  OpenShop();
  for (int i = 0; i < 2; ++i) {
    _game.WaitFor("FREE", 5);
    _game.Tap("FREE");
  }
  // Longer than the cooldown of 3, so the third offer is due before the restart. The two free cats
  // already taken must be remembered, or the offer would be free again.
  _game.Wait(4);
  _game.Pause();
  _game.Restart();
  OpenShop();
  int cats = 0;
  _game.On<unit_shop::SignalGetFreeUnit>([&] { ++cats; });
  _game.Picture("video");
  auto& shop = _game.Get<unit_shop::UnitShopContext>();
  ASSERT_EQ(shop.FreeByAdsItemEntity()->ShopItemType().Value, unit_shop::EShopItemType::Ads);
  _game.Tap("FREE");
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("VideoView"));
  EXPECT_EQ(cats, 0);
  auto& hangars = _game.Get<board::IHangarsService>();
  // Fills the board while the video plays, so the cat earned by it finds no hangar. Each turn
  // takes one free hangar, which ends the loop.
  while (board::HangarEntity* free = hangars.FindFreeDefaultHangar()) {
    hangars.Occupy(*free, _game.Get<board::IItemService>().CreateUnitByLevel(1),
                   board::EItemAdditionType::None);
  }
  _game.WaitUntil("the cat", [&] { return cats == 1; });
  _game.Wait(0.1);
  const int items = _game.Get<board::ItemContext>().Count();
  // Kill follows without a pause, so the waiting cat has to be written to the preferences before
  // it.
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Kill();
  EXPECT_EQ(_game.Get<board::ItemContext>().Count(), items) << "it waits for a hangar";
}

TEST_F(UnitShopPlayTest, WhoHasBoughtTheVideosAwaySeesNoneForAFreeCat) {
  Begin(5, 100'000);
  _game.Get<unit_shop::IUnitShopService>().GetUnitShopByLevel(2).ReplaceShopItemType(
      unit_shop::EShopItemType::Ads);
  OpenShop();
  // Changed while the shop is already open: the tap has to ask for the current state, not for what
  // held when the item was drawn.
  _game.Get<ads::AdvertisementContext>().ReplaceAdsOffer(true);
  const int items = _game.Get<board::ItemContext>().Count();
  _game.Tap("FREE");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("VideoView"));
  EXPECT_EQ(_game.Get<board::ItemContext>().Count(), items + 1);
}

TEST_F(UnitShopPlayTest, TheFastBuyButtonHasRoomForTheHighestPrices) {
  Begin(_game.Get<board::ItemsDatabase>().GetMaxLevel(), 100'000);
  _game.Picture("price of the best cats");
  ExpectReadable(*_game.Find("FastBuyButtonView")->Item());
  static_cast<ui::Text*>(_game.Find("FastBuyButtonView.itemPrice"))->Set("888,888aa");
  _game.Wait(0.1);
  ExpectReadable(*_game.Find("FastBuyButtonView")->Item());
}

TEST_F(UnitShopPlayTest, AFastBuyNeedsAFreeHangar) {
  Begin(5, 100'000);
  std::vector<std::string> notices;
  _game.On<ui::SignalGameplayNotification>(
      [&](const ui::SignalGameplayNotification& notice) { notices.push_back(notice.Message); });
  auto& hangars = _game.Get<board::IHangarsService>();
  int bought = 0;
  // The hangar is found before the tap and must be the one that gets the cat. The count stops a
  // game in which purchases no longer fill the board.
  while (board::HangarEntity* first = hangars.FindFreeDefaultHangar()) {
    _game.Tap("FastBuyButtonView");
    ASSERT_TRUE(first->HasItemUid());
    ASSERT_LT(++bought, 30);
  }
  _game.Picture("full board");
  EXPECT_THAT(notices, testing::IsEmpty());
  // A player without the coins, too, needn't save up for what he has no room for.
  for (const core::BigInteger& coins : {Coins(), core::BigInteger(1)}) {
    _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, coins);
    notices.clear();
    _game.Tap("FastBuyButtonView");
    EXPECT_THAT(notices, testing::ElementsAre("Ui.GameplayNotifications.NoFreeHangar"));
    EXPECT_EQ(Coins(), coins);
  }
}

// The player looks for a cat's twin while he reads it.
TEST_F(UnitShopPlayTest, ANoticeOnTheHomeScreenCoversNoCat) {
  // One coin is too little for a cat, so each tap on the fast buy button brings the notice whose
  // place is measured. Place gives the middle of a node, hence half of its height up or down for
  // its edges.
  Begin(5, 1);
  const auto top = [this](const char* name) {
    return _game.Place(name).Y - _game.Find(name)->ScreenSize().Y / 2;
  };
  const auto bottom = [this](const char* name) {
    return _game.Place(name).Y + _game.Find(name)->ScreenSize().Y / 2;
  };
  _game.Game().Stage().Theme().setProperty("safeTop", 24);
  OnEveryPhone(_game, [&](const std::string& phone) {
    _game.Picture(phone);
    _game.Tap("FastBuyButtonView");
    _game.Wait(0.5);
    EXPECT_LT(bottom("notificationText"), top("HangarItemView")) << phone;
    EXPECT_GT(top("notificationText"), bottom("softCurrency")) << phone;
    OpenShop();
    EXPECT_GT(top("notificationText"), bottom("UnitShopView.softCurrency")) << phone;
    _game.Tap("UnitShopView.close");
    // Lets the notice go before the next phone measures its own.
    _game.Wait(3);
  });
}

}  // namespace
