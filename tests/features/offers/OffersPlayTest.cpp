/*
 * Plays offers from the moment they appear until they are bought, refused or run out, with a
 * server, a store and a clock that the test controls. A purchase goes from the offer service or
 * its window to the phone's store, the server books the sale, and its news brings the reward to
 * the game. Several tests break this path at one point, by a closed connection, a slow store or a
 * killed game, and check what the player then has. The fixture sets the player's level, moves the
 * server's time and restarts the game in between.
 */
#include <gmock/gmock.h>

#include "core/ITimeProvider.h"
#include "core/SIUtils.h"
#include "core/TimeSignals.h"
#include "engine/RecordingDevice.h"
#include "features/ads/AdsSignals.h"
#include "features/ads/AdvertisementContext.h"
#include "features/board/BoardEntities.h"
#include "features/cards/CardContext.h"
#include "features/cards/ICardService.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/ParameterContext.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/offers/IOfferService.h"
#include "features/offers/OfferSignals.h"
#include "features/offers/view/OfferController.h"
#include "features/profile/CareerRowViews.h"
#include "features/profile/CareerSignals.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/shop/PhoneStore.h"
#include "features/shop/ShopSignals.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "features/skills/SkillContext.h"
#include "net/IWebSockets.h"
#include "net/RemoteConfigs.h"
#include "server/Location.h"
#include "session/startup/ISceneLoadingService.h"
#include "tests/EveryPhone.h"
#include "ui/IPopUpQueueService.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using economy::ECurrencyType;
using economy::EParameterType;
using session::calls::RefuseOffer;
using testing::ElementsAre;
using testing::IsEmpty;

constexpr std::int64_t Hour = 3600;

// A player of some level, who comes and goes.
class OffersPlayTest : public testing::Test {
 protected:
  OffersPlayTest() {
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(6);
    SetLevel(4);
    ComeBack();
  }
  // A pause comes first, as when a player leaves the game in the ordinary way; tests of a sudden
  // end call Kill() instead.
  void ComeBack() {
    _game.Pause();
    _game.Restart();
    _game.Wait(1);
  }
  offers::LiveOffer Offer(const std::string& key) {
    return _game.Get<offers::IOfferService>().GetAvailableOffer(key);
  }
  // An offer can exist without being active: one that has run out stays available until the server
  // has answered its refusal.
  bool IsShown(const std::string& key) { return Offer(key) && Offer(key)->IsActive; }
  std::vector<std::string> Refused() {
    std::vector<std::string> keys;
    // Calls are listed in the order they came in, repeats and those whose answer was lost
    // included.
    for (const auto& params : _game.Server().Received(RefuseOffer)) keys.push_back(params.offerKey);
    return keys;
  }
  void SetLevel(int level) {
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(level).ReplacePlayerExperience(
        _game.Get<profile::LevelsDatabase>().GetLevelModel(level).Experience);
  }
  void RiseTo(int level) {
    SetLevel(level);
    _game.Get<engine::SignalBus>().Fire(core::SignalTimeUpdated{});  // one of those that offers wait for
    _game.Wait(0.2);
  }
  void Open(const std::string& key) {
    // Needs an available offer, since item is dereferenced right below.
    const offers::LiveOffer item = Offer(key);
    _game.Get<ui::IPopUpQueueService>().AddPopUp<offers::OfferWindow>(
        offers::SignalShowOffer{item->Offer, item->TimeLeft});
    _game.WaitFor("OfferView");
    _game.Wait(0.3);
  }
  void Buy(const std::string& key) {
    Open(key);
    _game.Tap("OfferView.buyButton");
    // The window also closes when no sale came about, so callers have to check the effect
    // themselves.
    _game.WaitForEnd("OfferView");
    _game.Wait(0.3);
  }
  void PressSwitch(const std::string& title) {
    _game.Game().Stage().Window().resize(430, 932);
    ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::CAREER);
    _game.Get<engine::SignalBus>().Fire(profile::SignalOpenCareerSettingsTab{});
    _game.Wait(0.8);
    const std::vector<ui::Node*> rows = _game.FindAll("CareerSwitchView");
    // The n-th row is taken to hold the n-th slider button: a title found in the third row presses
    // #2. An unknown title gives an index past the last row.
    const auto row = std::find_if(rows.begin(), rows.end(), [&](const ui::Node* node) {
      return static_cast<const profile::CareerSwitchView*>(node)->TitleKey.Value() == title;
    });
    _game.Tap("SliderSwitcherView.button#" + std::to_string(row - rows.begin()));
    _game.Wait(0.3);
  }
  bool IsAutoMergeOn() {
    return _game.Get<skills::ISwitchableSkillsService>()
        .GetSwichableActiveState(skills::ESwitchableSkillType::AutoMerge)
        .Value();
  }
  // Compared as text, decimals included: an untouched factor reads "1", a doubled one "2.0".
  std::string Factor(EParameterType type) {
    return _game.Get<economy::ParameterContext>().GetEntityWithType(type)->Multiplier().Value.ToString();
  }
  std::string Balance(ECurrencyType type) {
    // A currency holds either a whole amount or a fractional one, and the latter is rounded to two
    // places.
    const economy::CurrencyEntity& balance = _game.Get<economy::ICurrencyService>().GetCurrency(type);
    return balance.HasCurrencyAmount() ? balance.CurrencyAmount().Value.ToString()
                                       : balance.FractionalCurrencyAmount().Value.Round(2).ToString();
  }
  // For the achievement.
  int Taken() {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::PlayerLife,
                                                              "game.buyqarnoroffer");
  }
  // On the track, for some minutes.
  void BoostCats(const std::vector<int>& skills) {
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(8);
    ComeBack();
    _game.Get<economy::ICurrencyService>().SetCurrency(ECurrencyType::Soft, 1'000'000);
    _game.Wait(0.1);
    _game.Tap("FastBuyButtonView");
    _game.Wait(0.5);
    // A cat that was just bought stands in a hangar and has to be dragged to the runway to work.
    _game.Drag("HangarItemView#0", "CurveTrackView.runway");
    _game.Wait(0.5);
    for (const int skill : skills) _game.Get<progress::CommandContext>().CreateEntity().AddUseSkill(skill, 1);
    _game.Wait(0.2);
  }
  int Hangars() { return board::GetDefaultHangarGroup(_game.Get<board::HangarContext>()).Count(); }
  // Shifts add up, since each call sets the server to the driver's clock plus the whole of
  // _passed: 23 and then 1.1 hours make 24.1. A negative number goes back. A running game learns
  // of the change when it asks for the time.
  void PassHours(double hours) {
    _passed += static_cast<std::int64_t>(hours * Hour * 1000);
    _game.Server().SetTime(_game.Clock().UnixMilliseconds() + _passed);
  }

  GameDriver _game;

 private:
  std::int64_t _passed = 0;
};

TEST_F(OffersPlayTest, ATimedOfferEndsWhenItSaid) {
  EXPECT_FALSE(IsShown("gem_rush"));
  PassHours(365 * 24);
  // The running game must take over the wrong time before the offer begins, or it would begin with
  // the right one.
  _game.Get<net::IWebSockets>().GetServerTime();
  _game.Wait(1);
  RiseTo(13);
  PassHours(-365 * 24);  // the clock was ahead
  ComeBack();
  ASSERT_TRUE(IsShown("gem_rush"));
  // The offer began a year ahead of the real time and must still get its 24 hours, no more: the
  // missing second is the one ComeBack() waits.
  EXPECT_EQ(_game.Text("OfferSidebarItemView.timerText"), "23:59:59");

  PassHours(23);
  ComeBack();
  ASSERT_TRUE(IsShown("gem_rush"));
  EXPECT_NEAR(static_cast<double>(Offer("gem_rush")->TimeLeft->Value()), Hour, 10);
  EXPECT_THAT(Refused(), IsEmpty());

  // The answer is lost: the offer isn't shown again, and the next start says so again.
  PassHours(1.1);
  // Now 24.1 hours in, the offer is over. One answer is lost, so the refusal after the next start
  // gets through and removes the offer.
  _game.Server().Lose(RefuseOffer);
  ComeBack();
  EXPECT_FALSE(IsShown("gem_rush"));
  EXPECT_THAT(Refused(), ElementsAre("gem_rush"));
  ComeBack();
  EXPECT_FALSE(Offer("gem_rush"));
  EXPECT_THAT(Refused(), ElementsAre("gem_rush", "gem_rush"));
}

TEST_F(OffersPlayTest, TheServerHearsOfAnEndAfterAReconnect) {
  RiseTo(13);
  _game.Server().Lose(RefuseOffer);
  PassHours(24);
  _game.Get<net::IWebSockets>().GetServerTime();
  _game.Wait(2);
  EXPECT_THAT(Refused(), ElementsAre("gem_rush"));
  // Without an answer the offer can't be dropped yet, though it has been refused.
  EXPECT_TRUE(Offer("gem_rush"));
  // The new connection is what makes the game send the refusal again.
  _game.Server().HangUp();
  _game.WaitUntil("the offer is gone", [this] { return !Offer("gem_rush"); });
  EXPECT_THAT(Refused(), ElementsAre("gem_rush", "gem_rush"));
}

TEST_F(OffersPlayTest, AStartBringsAnOfferAtMostOnceADay) {
  // A reference into the database of the game: the change has to outlast StartOver() below.
  offers::OfferConditionsVo& conditions = _game.Get<offers::OfferSettingsDatabase>().Offers.at(0).Conditions;
  conditions.IsShownOnGameStart = true;
  conditions.AppearanceCooldown = 24 * Hour;
  RiseTo(11);
  _game.Wait(3);
  EXPECT_FALSE(_game.Sees("OfferView")) << "nobody is disturbed while he plays";
  const auto begin = [this](double hoursLater) {
    PassHours(hoursLater);
    _game.StartOver();
    _game.Wait(2);
    return _game.Sees("OfferView");
  };
  EXPECT_TRUE(begin(0));
  _game.Tap("OfferView.closeButton");
  EXPECT_FALSE(begin(14));
  // 14 and 10 hours make up the cooldown of 24: the start in between, which showed nothing,
  // doesn't begin the count anew.
  EXPECT_TRUE(begin(10));
}

TEST_F(OffersPlayTest, OneHangarAfterTheOther) {
  const int before = Hangars();
  // The field's own button must lead to the first hangar offer; it stays as long as a second one
  // is to be had.
  _game.Tap("HangarsFieldView.buyButton");
  _game.WaitFor("OfferView");
  _game.Wait(0.3);
  _game.Tap("OfferView.buyButton");
  _game.WaitForEnd("OfferView");
  _game.Wait(0.2);
  EXPECT_EQ(Hangars(), before + 1);
  EXPECT_TRUE(_game.Sees("HangarsFieldView.buyButton"));
  Buy("additional_hangar2");
  EXPECT_EQ(Hangars(), before + 2);
  EXPECT_FALSE(_game.Sees("HangarsFieldView.buyButton"));
  EXPECT_FALSE(_game.Sees("OfferSidebarItemView"));
  ComeBack();
  EXPECT_EQ(Hangars(), before + 2);
  EXPECT_FALSE(_game.Sees("HangarsFieldView.buyButton"));
}

TEST_F(OffersPlayTest, AutoMergeIsBoughtWhereItIsSwitchedOn) {
  PressSwitch("Ui.Career.AutoMerge");
  _game.WaitFor("OfferView");
  _game.Wait(0.3);
  // Pressing a switch that isn't paid for opens the offer and leaves the switch off; the purchase
  // then turns it on without another press.
  EXPECT_FALSE(IsAutoMergeOn());
  _game.Tap("OfferView.buyButton");
  _game.WaitForEnd("OfferView");
  EXPECT_TRUE(IsAutoMergeOn());
  _game.Wait(0.3);
  _game.Picture("switch");
  EXPECT_EQ(_game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::Day,
                                                               "game.automergeavailable"),
            1);
  ComeBack();
  EXPECT_TRUE(IsAutoMergeOn());
  PressSwitch("Ui.Career.AutoMerge");
  ComeBack();
  EXPECT_FALSE(IsAutoMergeOn()) << "the player wants it off";

  // HandTo() returns the id that the next line gives back to the device, so the first player
  // returns after another has used it.
  const std::string own = _game.HandTo("a friend's");
  _game.Get<engine::RecordingDevice>().GivenId = own;
  _game.StartOver();
  EXPECT_FALSE(IsAutoMergeOn()) << "a friend has played here in between";
}

// One boost ends while the player reads, and another while the store takes its time.
TEST_F(OffersPlayTest, HoursOfIncomeBringWhatTheirWindowSaidAtTheTap) {
  constexpr int Speed = 1, Income = 2;
  BoostCats({Speed, Income});
  const auto end = [this](int skill) {
    // The timer is set to one second from now, and the wait of two lets it run out.
    _game.Get<skills::SkillContext>().GetEntityWithId(skill)->ReplaceTimer(
        _game.Get<core::ITimeProvider>().NetworkTimeS().Value() + 1);
    _game.Wait(2);
  };
  Open("time_warp");
  const std::string boosted = _game.Text("OfferItemView.value");
  end(Income);
  const std::string promised = _game.Text("OfferItemView.value");
  EXPECT_NE(promised, boosted);
  std::string paid;
  _game.On<economy::SignalOfflineEarningClaimed>([&](const economy::SignalOfflineEarningClaimed& signal) {
    // Appended, not assigned: a second payment would make the text longer and fail the comparison
    // at the end.
    paid += core::SIUtils::GetValueWithSuffix(signal.Amount, true) + " coins";
  });
  std::optional<shop::StoreSale> sale;
  // With this handler the store just reports the sale and leaves it open until the server books
  // it.
  _game.Get<shop::PhoneStore>().Open([&sale](const shop::StoreSale& begun) { sale = begun; });
  _game.Tap("OfferView.buyButton");
  // The second boost ends between tap and booking, when a fresh calculation could pay less than
  // the window promised.
  end(Speed);
  _game.Server().Book(*sale);
  _game.WaitForEnd("OfferView");
  EXPECT_EQ(paid, promised);
}

TEST_F(OffersPlayTest, WhoBuysHoursOfIncomeAndLeavesAtOnceHasThemTheNextDay) {
  BoostCats({1, 2});
  // Eight hours at the boosted income, 28,800 times the sum per second. It must be worked out
  // here, as the boosts will be over after a day.
  const core::BigInteger promised =
      _game.Get<economy::IBonusCatService>().GetIncomePerSec() * core::BigInteger(8 * Hour);
  const core::BigInteger before = *core::BigInteger::Parse(Balance(ECurrencyType::Soft));
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("time_warp"));
  _game.Pause();
  PassHours(24);
  _game.Kill();
  _game.Wait(1);
  EXPECT_GE(*core::BigInteger::Parse(Balance(ECurrencyType::Soft)), before + promised);
}

// The device is the only one that knows of these coins.
TEST_F(OffersPlayTest, ABoughtHourIsPaidOnceWhateverHappens) {
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(18);
  ComeBack();
  ASSERT_TRUE(IsShown("time_warp"));
  const core::BigInteger before = *core::BigInteger::Parse(Balance(ECurrencyType::Soft));
  // The server has booked it, but the game ends before the news is there.
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("time_warp"));
  _game.Kill();
  _game.Wait(1);
  EXPECT_FALSE(Offer("time_warp"));
  const core::BigInteger after = *core::BigInteger::Parse(Balance(ECurrencyType::Soft));
  EXPECT_GE(after, before + 8 * 3600 * 8);
  EXPECT_EQ(Taken(), 1);
  _game.Kill();
  _game.Wait(1);
  EXPECT_EQ(Taken(), 1);
  // Ordinary income may add a little at each start, but a second payment, at least 230,400 by the
  // check above, would go far beyond these 28,800.
  EXPECT_LT(*core::BigInteger::Parse(Balance(ECurrencyType::Soft)), after + 8 * 3600);
}

TEST_F(OffersPlayTest, NewsOfASaleMayComeLate) {
  // Closed to new clients before the connection is cut, or the game could be back at once.
  _game.Server().TakesClients = false;
  _game.Server().HangUp();
  _game.WaitFor("ReconnectView");
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("2x_income"));
  _game.Wait(1);
  // The store has sold, but the game hears of it from the server, so the income is unchanged for
  // now.
  EXPECT_EQ(Factor(EParameterType::Income), "1");
  // The first request for balances after the reconnect fails, so the offer disappears before the
  // reward is there. Hence two waits, the second with a limit of its own.
  _game.FailNext(session::calls::GetMyBalancesWithRounding, false);
  _game.Server().TakesClients = true;
  _game.WaitUntil("the news that it is gone", [this] { return !Offer("2x_income"); });
  _game.WaitUntil(
      "the news that it was sold to him", [this] { return Taken() > 0; }, 180);
  EXPECT_EQ(Factor(EParameterType::Income), "2.0");
  Buy("offline_earning");
  EXPECT_EQ(Factor(EParameterType::OfflineEarning), "1.5");
}

TEST_F(OffersPlayTest, WhatTheServerHasToldBeforeTheSaleCountsOnce) {
  _game.Server().TakesClients = false;
  _game.Server().HangUp();
  _game.WaitFor("ReconnectView");
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("coach_kit"));
  // A level-up that gets lost makes the game ask for all cards.
  auto& coaches = _game.Get<cards::CardContext>();
  _game.Get<cards::ICardService>().LevelUpCard(*coaches.GetEntityWithId(1));
  _game.FailNext(session::calls::GetMyBalancesWithRounding, false);
  _game.Server().TakesClients = true;
  _game.WaitUntil("the news that it is gone", [this] { return !Offer("coach_kit"); });
  _game.Get<net::IWebSockets>().GetLootboxesInfo();
  _game.WaitUntil(
      "the news of the sale", [this] { return Taken() > 0; }, 180);
  _game.Wait(1);
  // The server's lists already contained the kit; adding it again with the news would push both
  // numbers above 40 and 1.
  EXPECT_EQ(coaches.GetEntityWithId(3)->Experience().Value, 40);
  EXPECT_EQ(_game.Get<lootboxes::LootboxContext>().GetEntityWithId(3)->Amount().Value, 1);
}

TEST_F(OffersPlayTest, WhatIsGoneElsewhereIsNotSold) {
  Open("auto_merge");
  _game.Get<shop::PhoneStore>().Buy("hangarcats.offer.automerge");  // on another device
  _game.WaitForEnd("OfferView");
  EXPECT_FALSE(Offer("auto_merge"));
  EXPECT_FALSE(_game.Get<skills::ISwitchableSkillsService>().TrySetSkillSettings(
      skills::ESwitchableSkillType::AutoMerge));
  ComeBack();
  EXPECT_TRUE(IsAutoMergeOn()) << "he has never had it here, so he can't have switched it off";

  Open("2x_income");
  // No sale comes of this tap: the window closes, and offer and income stay as they were.
  _game.Get<shop::PhoneStore>().Open(nullptr);
  _game.Tap("OfferView.buyButton");
  _game.WaitForEnd("OfferView");
  EXPECT_TRUE(Offer("2x_income"));
  EXPECT_EQ(Factor(EParameterType::Income), "1");
}

TEST_F(OffersPlayTest, AStoreMayTakeItsTimeUntilTheNextStart) {
  std::optional<shop::StoreSale> sale;
  _game.Get<shop::PhoneStore>().Open([&sale](const shop::StoreSale& paid) { sale = paid; });
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("2x_income"));
  ASSERT_TRUE(sale);
  ComeBack();
  EXPECT_TRUE(Offer("2x_income"));
  // The same sale id as before the restart, so this completes the old sale and doesn't begin
  // another.
  _game.Get<shop::PhoneStore>().Buy(sale->ProductId, sale->Id);
  _game.Wait(1);
  EXPECT_FALSE(Offer("2x_income"));
  EXPECT_EQ(Factor(EParameterType::Income), "2.0");
}

TEST_F(OffersPlayTest, WhatIsBeingPaidForIsNotGivenUp) {
  auto& offers = _game.Get<offers::IOfferService>();
  _game.Get<shop::PhoneStore>().Open([](const shop::StoreSale&) {});  // takes its time
  EXPECT_TRUE(offers.BuyProduct("coach_kit"));
  offers.RefuseOffer("coach_kit");
  // The counterpart: nobody is paying for this one, so its refusal goes out, which shows that the
  // call works at all.
  offers.RefuseOffer("time_warp");
  _game.Wait(0.5);
  EXPECT_THAT(Refused(), ElementsAre("time_warp"));
}

TEST_F(OffersPlayTest, AOneTimeOfferAsksBeforeItGoes) {
  RiseTo(8);
  shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::SpecialOffers);
  _game.WaitFor("InappView");
  _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
  _game.Wait(0.3);
  Open("coach_kit");
  _game.Tap("OfferView.closeButton");
  _game.Wait(0.3);
  _game.Picture("alert");
  // Cancelling the question goes back to the offer; accepting it, further down, is what sends the
  // refusal.
  _game.Tap("missoutCancelButton");
  _game.Wait(0.3);
  EXPECT_TRUE(_game.Sees("OfferView"));
  _game.Tap("OfferView.closeButton");
  _game.Wait(0.3);
  _game.Tap("missoutAcceptButton");
  _game.WaitForEnd("OfferView");
  _game.Wait(0.2);
  EXPECT_FALSE(Offer("coach_kit"));
  EXPECT_THAT(Refused(), ElementsAre("coach_kit"));
}

TEST_F(OffersPlayTest, CapsulesThatCanBeOpenedStandBesideTheOffers) {
  SetLevel(11);
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(9);
  ComeBack();
  ASSERT_EQ(_game.FindAll("OfferSidebarItemView").size(), 2u) << "the free capsule and the welcome kit";
  _game.Picture("capsules");
  _game.Tap("OfferSidebarItemView");
  _game.WaitFor("InappView");
  EXPECT_EQ(_game.FindAll("OfferSidebarItemView").size(), 0u);
  _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
  _game.Wait(0.5);
  // The tap has used up the reminder for the capsule; the other item is still there.
  EXPECT_EQ(_game.FindAll("OfferSidebarItemView").size(), 1u);
}

TEST_F(OffersPlayTest, WhoRegistersSeesTheWayToTheCupAtOnce) {
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(13);
  ComeBack();
  // Compared with the count before, and without a restart in between: the sign-in alone must add
  // the item.
  const size_t offers = _game.FindAll("OfferSidebarItemView").size();
  _game.Get<profile::PlayerProfileContext>().IsAuthorized(true);
  _game.Wait(0.2);
  EXPECT_EQ(_game.FindAll("OfferSidebarItemView").size(), offers + 1);
}

TEST_F(OffersPlayTest, WhoSeesManyVideosHearsOfTheOfferAgainstThem) {
  _game.Get<engine::SignalBus>().Fire(ads::SignalGetAdsOffer{});
  _game.WaitFor("OfferView");
  EXPECT_TRUE(_game.Sees("NO VIDEOS"));
  _game.Wait(0.3);
  _game.Tap("OfferView.buyButton");
  _game.WaitForEnd("OfferView");
  EXPECT_EQ(_game.Get<ads::AdvertisementContext>().AdsState().Value, ads::EAdsState::OfferActive);
  ComeBack();
  EXPECT_EQ(_game.Get<ads::AdvertisementContext>().AdsState().Value, ads::EAdsState::OfferActive);
}

TEST_F(OffersPlayTest, BoughtGemsAreCountedOnce) {
  RiseTo(11);
  Open("welcome_kit");
  _game.Tap("OfferView.buyButton");
  // The first look comes right after the tap and ten of them cover a tenth of a second, so a sum
  // that is doubled for a moment is caught too.
  for (int frame = 0; frame < 10; ++frame) {
    EXPECT_EQ(Balance(ECurrencyType::Game), "20");
    EXPECT_EQ(Balance(ECurrencyType::Science), "100");
    _game.Wait(0.01);
  }
}

// A player with an account, capsules, the cup and two offers.
TEST_F(OffersPlayTest, ARowTooLongForASmallPhoneIsMovedByTheFinger) {
  _game.Server().Keep(RegisteredAccount());
  SetLevel(13);
  _game.Server().Keep(server::Location{2});
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(13);
  ComeBack();
  _game.Wait(3);
  // The start may bring an offer of its own, which would cover the row.
  if (_game.Sees("OfferView")) _game.Tap("OfferView.closeButton");
  _game.Wait(0.5);
  ASSERT_EQ(_game.FindAll("OfferSidebarItemView").size(), 4u);

  _game.Tap("OfferSidebarItemView#1");
  _game.WaitFor("HardLeaderboardTabView");
  _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
  _game.Wait(0.5);
  EXPECT_EQ(_game.FindAll("OfferSidebarItemView").size(), 3u) << "once in each session";
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "HomeView", phone); });

  _game.Game().Stage().Window().resize(320, 568);
  // Lets Qt deliver the resize before the finger's coordinates are used.
  QCoreApplication::processEvents();
  _game.Wait(0.3);
  // 200 pixels to the left along the row; a drag must not count as a tap on an item, so the home
  // screen's button still works after it.
  _game.DragBetween({240, 72}, {40, 72});
  _game.Wait(1);
  _game.Picture("moved");
  _game.Tap("HomeView.analyticsButton");
  _game.WaitFor("CareerView");
}

TEST_F(OffersPlayTest, AnOfferWithoutItsPictureLeavesTheOthers) {
  for (offers::OfferSettingsVo& offer : _game.Get<offers::OfferSettingsDatabase>().Offers) {
    if (offer.Key == "auto_merge") offer.RibbonStyleKey = "nowhere";
  }
  _game.Allow("nowhere");
  _game.StartOver();
  _game.Game().Stage().Window().resize(430, 2000);  // the whole shop at once
  _game.Tap("Shop");
  _game.WaitFor("InappView");
  _game.Picture("shop");
  EXPECT_FALSE(_game.Sees("AUTO-MERGE"));
  EXPECT_TRUE(_game.Sees("INCOME +100%"));
}

TEST_F(OffersPlayTest, TheServerMayReplaceTheTable) {
  net::RemoteConfig<offers::OfferSettingsDatabase>(net::EConfigType::OfferSettings,
                                                   _game.Get<offers::OfferSettingsDatabase>())
      .Replace(R"({"offerSettingsVo": [{"Key": "2x_income", "Icon": "OfferIncome", "Duration": 60, "Type": 2},
                                       {"Key": "2x_income", "Icon": "OfferIncome"}]})");
  _game.Allow("[OfferSettingsDatabase] Offer with key: ");
  _game.StartOver();
  // Of two entries with the same key the first stays: it has the 60 s duration checked below, the
  // second has none.
  EXPECT_EQ(_game.Get<offers::IOfferService>().OfferCollection().Size(), 1u);
  ASSERT_TRUE(IsShown("2x_income"));
  EXPECT_GT(Offer("2x_income")->TimeLeft->Value(), 50);
}

TEST_F(OffersPlayTest, ReadsWellOnEveryPhone) {
  RiseTo(13);
  OnEveryPhone(_game, [this](const std::string& phone) {
    _game.Picture(phone + "-home");
    for (const char* key : {"welcome_kit", "auto_merge"}) {
      Open(key);
      LookAt(_game, "OfferView", phone + "-" + key);
      // Neither of these asks before it closes, unlike the one-time offer above.
      _game.Tap("OfferView.closeButton");
      _game.WaitForEnd("OfferView");
    }
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::SpecialOffers);
    LookAt(_game, "InappView", phone);
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.3);
  });
}

}  // namespace
