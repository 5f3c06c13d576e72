/*
 * Checks the rules of the unit shop without a screen: prices, free and video offers, the fast buy,
 * boxes and purchases in hard currency. The fixture binds small fakes around the real shop, Open
 * sets its table, starts everything and gives the player his best level and coins, and Frame lets
 * the systems react to a change. The fakes and subscriptions only record, and the tests compare
 * what they hold. Data that the shop reads at its start has to be changed before Open.
 */
#include <QTemporaryDir>

#include "core/DataService.h"
#include "engine/Preferences.h"
#include "features/board/BoardEntities.h"
#include "features/board/IFreeUpgradeController.h"
#include "features/board/IHangarsService.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/home/HomeSignals.h"
#include "features/quests/inside/GameEventManager.h"
#include "features/unit_shop/IShopController.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/UnitShopBindings.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "net/IAnalyticsWrapper.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/features/FeatureTest.h"
#include "ui/NotificationSignals.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace {

using namespace unit_shop;
using core::BigInteger;
using economy::ECurrencyType;
using testing::ElementsAre;
using testing::IsEmpty;

struct Analytics : net::IAnalyticsWrapper {
  void Event(const std::string&) override {}
  void Event(const std::string&, float) override {}
  // Keeps the key and the value of the first parameter, which must exist and hold a string: a
  // purchase of unit 2 becomes "shop.buy 2". The other kinds of event are dropped.
  void Event(const std::string& key, const net::EventParameters& parameters) override {
    Events.push_back(key + " " + std::get<std::string>(parameters.at(0).second));
  }
  void Error(const std::string&, const std::string&) override {}
  std::vector<std::string> Events;
};

struct Sounds : ui::ISoundsPoolManager {
  void PlayRandomSound(const std::vector<std::string>&) override {}
  void PlaySound(const std::string&, bool) override {}
  void PlayMusic(const std::string&, bool) override {}
  void StopSound(const std::string&) override {}
  void StopMusic(const std::string&) override {}
  void StopLoop(const std::string&) override {}
  void StopAll() override {}
};

struct HardShop : economy::IHardShopService {
  bool BuyProduct(economy::HardPlace, const economy::FractionalCurrency&, const std::string&) override {
    return false;
  }
  // Accepts the purchase and notes the price, but takes no payment. A test fires
  // SignalDebitHardPlace itself to say that it was paid.
  bool BuyProduct(UnitShopEntity&, economy::HardPlace, const economy::FractionalCurrency& price,
                  const std::string&) override {
    Price = price.Value.ToString();
    return true;
  }
  bool IsWaiting(economy::HardPlace) const override { return false; }
  bool CurrencyCheck(const economy::FractionalCurrency&, bool) override { return true; }
  bool SubtractCurrency(const core::Decimal&) override { return true; }
  std::string Price;
};

struct FreeUpgrade : board::IFreeUpgradeController {
  void OnFreeUpgradeUnit(core::Uid) override {}
};

struct Window : IShopController {
  // Holds only the last list, so a test sees what is shown now and not what was shown before.
  void SetVisibleItems(std::vector<UnitShopEntity*> units) override {
    Levels.clear();
    for (const UnitShopEntity* unit : units) Levels.push_back(unit->Level().Value);
  }
  std::vector<int> Levels;
};

// Twelve units that cost 1000 coins or 5 in hard currency, and a board of four hangars.
class UnitShopTest : public FeatureTest {
 protected:
  UnitShopTest() {
    Game.BindInstance<net::IAnalyticsWrapper>(_analytics);
    Game.BindInstance<ui::ISoundsPoolManager>(_sounds);
    Game.BindInstance<quests::IGameEventManager>(_counters);
    Game.BindInstance<economy::IHardShopService>(_hardShop);
    Game.BindInstance<board::IFreeUpgradeController>(_freeUpgrade);
    Game.BindInstance<IShopController>(_window);
    Game.Signals().Declare<ui::SignalGameplayNotification, home::SignalNotificationImage>();
    BindUnitShop(Game);

    // Index 0 is level 1, so items[3] in the tests below is the unit of level 4. All cost the same
    // unless a test changes them before Open.
    auto& items = Project.Get<board::ItemsDatabase>().Items;
    items.resize(12);
    for (board::ItemVo& item : items) {
      item.Prices = {{ECurrencyType::Soft, "1000"}, {ECurrencyType::Game, "5"}};
    }
    auto& bonuses = Project.Get<economy::GameplayBonusesDatabase>().Bonuses;
    // Equal limits leave chance no room: the number of purchases between two offers is 3.
    bonuses.UnitFreeUpgradeBonus.MinimalCooldownAmount = 3;
    bonuses.UnitFreeUpgradeBonus.MaximalCooldownAmount = 3;
    bonuses.ShopFreeBonus.Cooldown = 60;
  }

  // The table has a row for the best level with the given statuses and an empty one for level 1.
  // Subscriptions are made before Start so that nothing fired in it is missed. The hangars and the
  // best level come after it, two frames carry the change through the shop, and the coins are set
  // last.
  void Open(int bestLevel, const std::vector<ItemStatus>& statuses = {}) {
    Game.Get<ShopDatabase>().ShopItems = {{bestLevel, statuses}, {1, {}}};
    On<ui::SignalGameplayNotification>(
        [this](const ui::SignalGameplayNotification& notice) { _notices.push_back(notice.Message); });
    _windows = Game.Signals().Subscribe<ui::SignalOpenWindow>(
        ui::EWindowLayer::Local,
        [this](const ui::SignalOpenWindow& signal) { _upgrades += signal.Name == "FreeUpgrade"; });
    Start();
    for (int i = 0; i < 4; ++i)
      Project.Get<board::IHangarsService>().CreateHangar(board::EHangarType::Common);
    Contexts.PlayerProfile.ReplaceMaxUnitLevel(bestLevel);
    Frame();
    Frame();
    SetCoins(10'000);
  }
  void SetCoins(const BigInteger& coins) {
    Project.Get<economy::ICurrencyService>().SetCurrency(ECurrencyType::Soft, coins);
  }
  BigInteger Coins() {
    return Project.Get<economy::ICurrencyService>().GetCurrency(ECurrencyType::Soft).CurrencyAmount().Value;
  }
  IUnitShopService& Shop() { return Game.Get<IUnitShopService>(); }
  UnitShopEntity& Unit(int id) { return *Contexts.UnitShop.GetEntityWithId(id); }
  BigInteger Price(int id) { return Unit(id).CurrentCurrency().Value; }
  // The frame after the purchase lets the new price, the box or the unit appear before a test
  // looks. A plain purchase sends a box to the queue, a fast one puts the unit straight into a
  // hangar.
  bool Buy(int id, bool fastBuy = false) {
    const bool isBought = Shop().BuyItem(Unit(id), ECurrencyType::Soft, fastBuy);
    Frame();
    return isBought;
  }
  int Boxes() { return board::GetQueueBoxGroup(Contexts.Item).Count(); }
  // Needs coins for all free hangars, or the loop wouldn't end. Four units from an unraised price
  // cost 1000 + 1170 + 1357 + 1578 = 5105 of the 10,000 that Open gives. The notices are cleared
  // afterwards so that a test sees only its own.
  void FillBoard() {
    while (Shop().HasFreeHangar()) Buy(1, true);
    _notices.clear();
  }
  void PassCooldown() {
    auto& clock = Project.Get<ManualTime>().NetworkTimeS();
    // One more than the cooldown of 60 set above. The first frame notices the end of the timer,
    // and the second leaves time for what follows from it.
    clock.Set(clock.Value() + 61);
    Frame();
    Frame();
  }

  Analytics _analytics;
  Sounds _sounds;
  QTemporaryDir _folder;
  // Built on the folder, as the data service is on the preferences and the counters on the data
  // service: the order of these members is the order in which they need each other.
  engine::Preferences _preferences{_folder.path().toStdString()};
  core::DataService _data{_preferences};
  quests::GameEventManager _counters{_data};
  HardShop _hardShop;
  FreeUpgrade _freeUpgrade;
  Window _window;
  std::vector<std::string> _notices;
  int _upgrades = 0;
  engine::Subscription _windows;
};

TEST_F(UnitShopTest, EveryPurchaseRaisesThePrice) {
  Open(5);
  for (const int next : {1170, 1357, 1578}) {
    EXPECT_TRUE(Buy(2));
    EXPECT_EQ(Price(2), next);
  }
  // The price before each purchase is the one that is paid. 1578 is what a fourth unit would cost,
  // so it isn't in the sum, which leaves 6473.
  EXPECT_EQ(Coins(), 10'000 - 1000 - 1170 - 1357);
  EXPECT_EQ(Boxes(), 3);
  EXPECT_EQ(Price(3), 1000);
  EXPECT_THAT(_analytics.Events, ElementsAre("shop.buy 2", "shop.buy 2", "shop.buy 2"));

  Shop().ClearBuyedItems();
  Frame();
  EXPECT_EQ(Price(2), 1000);
  EXPECT_TRUE(Unit(2).IsBought()) << "the save must know that it is back at 0";
}

TEST_F(UnitShopTest, ADiscountThatWasThereFirstCounts) {
  Project.Start();
  // Set before Open, so the shop gets no change to react to and has to read the discount when it
  // computes its first prices.
  Contexts.Parameter.GetEntityWithType(economy::EParameterType::UnitShopDiscount)
      ->ReplaceMultiplier(core::BigDecimal::Parse("0.9"));
  Open(5);
  Unit(2).ReplaceBoughtCount(2);
  Frame();
  EXPECT_EQ(Price(2), 1221) << "1357 less a tenth, without the fraction";
}

TEST_F(UnitShopTest, WhatCantBeBoughtCostsNothing) {
  Open(5);
  FillBoard();
  // Enough for the unit, so the missing hangar is the only reason for the refusal. With 999 it is
  // the other way round: a box needs no hangar, but one coin is missing from the price of 1000.
  SetCoins(5000);
  EXPECT_FALSE(Buy(2, true));
  EXPECT_THAT(_notices, ElementsAre("Ui.GameplayNotifications.NoFreeHangar"));
  EXPECT_EQ(Coins(), 5000);

  SetCoins(999);
  EXPECT_FALSE(Buy(2));
  // Both notices are in the list because it isn't cleared between the two purchases.
  EXPECT_THAT(_notices, ElementsAre("Ui.GameplayNotifications.NoFreeHangar", "Ui.MagazineBuy"));
  EXPECT_EQ(Coins(), 999);
  EXPECT_EQ(Boxes(), 0);
  EXPECT_EQ(Unit(2).BoughtCount().Value, 0);
}

TEST_F(UnitShopTest, ABoxThatFindsNoRoomWaitsAndThePlayerIsTold) {
  Open(5);
  EXPECT_TRUE(Buy(2));
  EXPECT_THAT(_notices, IsEmpty());
  FillBoard();
  SetCoins(5000);
  // Unlike a fast buy, a box is sold even with a full board. It joins the first one in the queue,
  // and the notice tells the player that it has to wait.
  EXPECT_TRUE(Buy(3));
  EXPECT_THAT(_notices, ElementsAre("Ui.GameplayNotifications.BoxWaits"));
  EXPECT_EQ(Boxes(), 2);
}

TEST_F(UnitShopTest, AFastBuyStandsInTheFirstFreeHangar) {
  Open(5, {{3, EShopItemType::FastBuy}});
  ASSERT_EQ(Shop().GetFastBuyUnit(), &Unit(3));
  // Asked for before the purchase, since the hangar is taken afterwards and another one would be
  // found.
  const core::Uid first = Project.Get<board::IHangarsService>().FindFreeDefaultHangar()->HangarUid().Value;
  EXPECT_TRUE(Buy(3, true));
  const auto units = board::GetUnitGroup(Contexts.Item).Entities();
  ASSERT_EQ(units.size(), 1u);
  EXPECT_EQ(units[0]->ItemLevel().Value, 3);
  EXPECT_EQ(units[0]->HangarUid().Value, first);
  EXPECT_EQ(Boxes(), 0);
}

TEST_F(UnitShopTest, AFastBuyNeverCostsMoreThanABetterUnit) {
  auto& items = Project.Get<board::ItemsDatabase>().Items;
  // Levels 3, 4 and 5 now cost 1000, 1100 and 1300. After one purchase level 3 costs 1170, more
  // than level 4, so the button moves up. It stops at level 5 because 6 is locked.
  items[3].Prices[0].Value = "1100";
  items[4].Prices[0].Value = "1300";
  Open(6, {{3, EShopItemType::FastBuy}, {6, EShopItemType::Locked}});
  SetCoins(1'000'000);
  const auto sold = [this](int taps) {
    std::vector<int> levels;
    for (; taps > 0; --taps) {
      UnitShopEntity& unit = *Shop().GetFastBuyUnit();
      // The level is noted before Buy, as the purchase may put another unit on the button.
      levels.push_back(unit.Level().Value);
      Buy(unit.Id().Value);
    }
    return levels;
  };
  EXPECT_THAT(sold(6), ElementsAre(3, 4, 4, 5, 5, 5)) << "who has bought one gets another to merge it with";

  Shop().ClearBuyedItems();
  Frame();
  EXPECT_THAT(sold(3), ElementsAre(3, 4, 4)) << "at a new location all begins anew";
  // The advance of the button belongs to its own purchases. Buying level 1 in between mustn't
  // change it: after 3, 4, 4 comes 5, as in the first run.
  Buy(1);
  EXPECT_THAT(sold(1), ElementsAre(5)) << "whatever else is bought";

  // Gives the player a new best level with its own row, which names a unit for the button and
  // locks those from 6 on, so that only cheaper ones compete.
  const auto meet = [this](int best, int named) {
    Game.Get<ShopDatabase>().ShopItems.push_back({best,
                                                  {{named, EShopItemType::FastBuy},
                                                   {6, EShopItemType::Locked},
                                                   {7, EShopItemType::Locked},
                                                   {8, EShopItemType::Locked}}});
    Contexts.PlayerProfile.ReplaceMaxUnitLevel(best);
    Frame();
    Frame();
  };
  // Level 4 is named but has been bought twice since the reset, so level 5 is the better deal.
  // Level 2 further down was never bought and stays at its first price, and the button keeps it.
  meet(7, 4);
  EXPECT_THAT(sold(1), ElementsAre(5)) << "a weaker one for nearly the same price";
  meet(8, 2);
  EXPECT_THAT(sold(1), ElementsAre(2)) << "a cheap one";
}

TEST_F(UnitShopTest, AFastBuyIsAlwaysForCoins) {
  Open(7, {{3, EShopItemType::FastBuy},
           {5, EShopItemType::Free},
           {6, EShopItemType::ByNuvel},
           {7, EShopItemType::Locked}});
  PassCooldown();
  ASSERT_EQ(Unit(5).ShopItemType().Value, EShopItemType::Free);
  // The purchase makes level 3 dearer than the untouched level 4. Of the better ones, 5 is free, 6
  // isn't sold for coins and 7 is locked, so the button can only go to 4.
  Buy(3, true);
  EXPECT_EQ(Shop().GetFastBuyUnit(), &Unit(4)) << "the best of the others";
}

TEST_F(UnitShopTest, TheBestUnitDecidesHowTheOthersAreSold) {
  Open(5, {{4, EShopItemType::ByNuvel}, {5, EShopItemType::Locked}, {3, EShopItemType::FastBuy}});
  // FastBuy in the table only picks the unit for the button; in the list it is sold for coins,
  // like the levels without a status. From the first level above the best one on, units are
  // closed.
  const std::map<int, EShopItemType> expected = {{1, EShopItemType::ByCoin},  {3, EShopItemType::ByCoin},
                                                 {4, EShopItemType::ByNuvel}, {5, EShopItemType::Locked},
                                                 {6, EShopItemType::Closed},  {12, EShopItemType::Closed}};
  for (const auto& [id, type] : expected) EXPECT_EQ(Unit(id).ShopItemType().Value, type) << id;
}

TEST_F(UnitShopTest, LowLevelsCanBeHidden) {
  Project.Get<settings::GameSettingsDatabase>().GameSetting.LowerCatLevelIfHide = 3;
  Open(10);
  // 10 - 3 = 7 is the lowest one shown. The levels above the best stay in the list, so 6 of the 12
  // remain.
  EXPECT_THAT(_window.Levels, ElementsAre(7, 8, 9, 10, 11, 12));
  Shop().SetShowLowLevel(true);
  Frame();
  EXPECT_EQ(_window.Levels.size(), 12u);
  Shop().SetShowLowLevel(false);
  Frame();
  EXPECT_EQ(_window.Levels.size(), 6u);
}

TEST_F(UnitShopTest, AfterTwoFreeUnitsOneIsForAVideo) {
  Contexts.Advertisement.ReplaceAdsState(ads::EAdsState::Active);
  Open(5, {{2, EShopItemType::Free}});
  std::vector<EShopItemType> offers;
  for (int i = 0; i < 4; ++i) {
    EXPECT_EQ(Unit(2).ShopItemType().Value, EShopItemType::ByCoin) << "the cooldown runs";
    PassCooldown();
    offers.push_back(Unit(2).ShopItemType().Value);
    Shop().FreeItem(2);
    // The count of free units decides the next offer, and here the test raises it. At 0 and 1 the
    // unit is free, at 2 it is for a video, and at 3 it is free again.
    _counters.AddValueCollector(quests::EventLifeType::PlayerLife, FreeUnitsCount, 1);
    Frame();
    EXPECT_EQ(Boxes(), i + 1);
  }
  EXPECT_THAT(offers,
              ElementsAre(EShopItemType::Free, EShopItemType::Free, EShopItemType::Ads, EShopItemType::Free));

  Contexts.Advertisement.ReplaceAdsState(ads::EAdsState::NotActive);
  _counters.ResetValueCollector(quests::EventLifeType::PlayerLife, FreeUnitsCount);
  // Puts the count back to 2, where a video was due in the loop above. With the ads not active the
  // offer has to stay free.
  _counters.AddValueCollector(quests::EventLifeType::PlayerLife, FreeUnitsCount, 2);
  PassCooldown();
  EXPECT_EQ(Unit(2).ShopItemType().Value, EShopItemType::Free) << "there are no videos";

  FillBoard();
  Shop().FreeItem(2);
  EXPECT_EQ(Unit(2).ShopItemType().Value, EShopItemType::Free) << "it waits until there is room";
}

TEST_F(UnitShopTest, NowAndThenABoughtUnitMayRise) {
  Open(5);
  // Ten rising prices come to more than the 10,000 from Open, and a refused purchase wouldn't
  // count towards the next offer.
  SetCoins(1'000'000);
  std::vector<int> purchases;
  for (int i = 1; i <= 10; ++i) {
    const int before = _upgrades;
    Buy(1);
    if (_upgrades > before) purchases.push_back(i);
  }
  // The first three purchases bring nothing, the fourth does, and then each third one after it: 4,
  // 4 + 3 and 7 + 3.
  EXPECT_THAT(purchases, ElementsAre(4, 7, 10));
}

TEST_F(UnitShopTest, AHardPurchaseIsDeliveredOnceItIsPaid) {
  Open(5);
  EXPECT_TRUE(Shop().BuyItem(Unit(4), ECurrencyType::Game, false));
  EXPECT_EQ(_hardShop.Price, "5");
  // A payment for another place must not deliver anything. Only the one for the shop that names
  // unit 4 does.
  Fire(economy::SignalDebitHardPlace{economy::HardPlace::MewBonus});
  EXPECT_EQ(Boxes(), 0);
  Fire(economy::SignalDebitHardPlace{economy::HardPlace::Shop, 4});
  ASSERT_EQ(Boxes(), 1);
  EXPECT_EQ(board::GetQueueBoxGroup(Contexts.Item).Entities()[0]->UnitModelId().Value, 4);
  // Units bought with hard currency don't count, so the price in coins isn't raised by them.
  EXPECT_EQ(Unit(4).BoughtCount().Value, 0);
}

TEST_F(UnitShopTest, TheTutorialGivesAUnitAwayAndLetsItRise) {
  Project.Get<settings::GameSettingsDatabase>().GameSetting.LowerCatLevelIfHide = 1;
  Open(3);
  EXPECT_FALSE(Shop().ActivateTutorial()) << "the first level is hidden";
  Shop().SetShowLowLevel(true);
  Frame();
  // Marks another unit by hand. Activating has to take the mark from it before unit 1 gets its
  // own.
  Unit(2).IsTutorialItem(true);
  ASSERT_TRUE(Shop().ActivateTutorial());
  EXPECT_FALSE(Unit(2).IsTutorialItem()) << "there is one at a time";
  EXPECT_EQ(Unit(1).ShopItemType().Value, EShopItemType::Free);
  // Taking the unit removes the mark and opens the upgrade window at once, without the three
  // purchases it takes otherwise.
  Shop().FreeItem(1);
  EXPECT_FALSE(Contexts.UnitShop.IsTutorialItem());
  EXPECT_EQ(_upgrades, 1);
  PassCooldown();
  EXPECT_EQ(Unit(1).ShopItemType().Value, EShopItemType::ByCoin) << "no unit is marked to become free";
}

TEST_F(UnitShopTest, ProfitsFollowTheLocation) {
  auto& parameters = Project.Get<board::ItemsDatabase>().Items[0].Parameters;
  // Set before Open, like the other item data. Only the whole part of the profit is compared
  // below, so a fraction in it wouldn't matter.
  parameters = {economy::Operation::FromJson(*core::Decimal::Parse("0.5")), economy::Operation::FromJson(10)};
  Open(3);
  Shop().UpdateProfits(3);
  EXPECT_EQ(Unit(1).CurrentProfit().Value.GetWholePart(), 15);
}

}  // namespace
