/*
 * Plays the dice game in which a player stakes a cat and gets one more of it or loses it. The
 * fixture puts a cat on a hangar, Dare drags it to the table, and Throw or Play rolls dice whose
 * outcome is fixed beforehand by choosing the seed of the game's generator. Cats and Boxes then
 * count what the player owns of the level in play. The tests cover winning, buying back or
 * watching a video after a loss, and leaving, killing or restarting the game in mid-roll.
 */
#include "core/IDataService.h"
#include "core/PreferenceKeys.h"
#include "core/Random.h"
#include "engine/Preferences.h"
#include "engine/ui/LongList.h"
#include "features/board/BoardEntities.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/gamble/GambleContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "tests/EveryPhone.h"
#include "tests/features/bonuses/BonusPlayTest.h"

namespace {

using economy::ECurrencyType;
using session::calls::BuyCat;

// The numbers are used twice: they are the sign of player minus opponent in Throw, and the change
// in the player's stock when a game has ended.
enum Outcome { Lost = -1, Draw, Won };

// At first the player dares a cat of his best level, which costs gems.
class UnitGamblePlayTest : public BonusPlayTest {
 protected:
  static constexpr int CatForCoins = 8;

  void Begin() {
    BonusPlayTest::Begin(_level);
    CreateCat();
  }
  void CreateCat() {
    // A hangar is made for the cat, so there is room however many came before. _cat points to the
    // newest one.
    auto& hangars = _game.Get<board::IHangarsService>();
    _cat = &_game.Get<board::IItemService>().CreateUnitByLevel(_level);
    hangars.Occupy(hangars.CreateHangar(board::EHangarType::Common), *_cat, board::EItemAdditionType::None);
    _game.Wait(0.3);
  }
  void Dare() {
    const ui::Node* cat = nullptr;
    for (const ui::Node* level : _game.FindAll("HangarItemView.levelText")) {
      if (static_cast<const ui::Text*>(level)->Value() == std::to_string(_level)) cat = level;
    }
    // Ends this method alone: the calling test goes on with the failure noted.
    ASSERT_TRUE(cat);
    const ui::Node* table = _game.Find("gambleCollection")->Children().at(0);
    _game.DragBetween(cat->ScreenPosition(), table->ScreenPosition());
    _game.WaitFor("UnitGambleView", 2);
    _game.Wait(0.5);
  }
  // Throws dice that bring this.
  void Throw(const std::vector<Outcome>& outcomes) {
    // Tries seeds from 1 upwards until one gives the wanted outcomes in order. For {Draw, Won},
    // sums of 7 to 7 give 0 - 0, a draw, and the next 9 to 5 gives 1 - 0, a win. The draws must
    // come in the game's own order, or the seed found here would bring other dice there.
    core::Random& random = _game.Get<core::Random>();
    int seed = 0;
    for (bool isFound = false; !isFound;) {
      core::Random dice(++seed);
      isFound = std::all_of(outcomes.begin(), outcomes.end(), [&](Outcome wanted) {
        const int player = dice.Range(1, 7) + dice.Range(1, 7);
        // The third die is drawn between the two sums even where it doesn't count. Leaving it out
        // would shift the opponent's dice.
        dice.Range(1, 3);
        const int opponent = dice.Range(1, 7) + dice.Range(1, 7);
        return wanted == (player > opponent) - (player < opponent);
      });
    }
    // The generator is replaced as the button goes down, so whatever was drawn from it before
    // can't shift the dice. The handler refers to the local seed and must not outlive this call.
    const auto rigging =
        _game.Find("UnitGambleView.startButton")->Pointer().Down.Add([&](const ui::PointerEvent&) {
          random = core::Random(static_cast<std::uint32_t>(seed));
        });
    _game.Tap("UnitGambleView.startButton");
    _game.Wait(0.35);
    _game.Picture("rolling");
    EXPECT_FALSE(_game.Sees("UnitGambleView.closeButton"));
  }
  // The same to the end.
  void Play(const std::vector<Outcome>& outcomes) {
    // The list must not be empty and must end with Won or Lost, as its last entry chooses the
    // window to wait for. A draw at the end would lead to another throw with unknown dice.
    Throw(outcomes);
    _game.WaitFor(outcomes.back() == Won ? "UnitGambleWinView" : "UnitGambleLoseView", 30);
    _game.Wait(0.5);
  }
  // The lower edge: ScreenPosition is the middle of a node, and Y grows downwards.
  static double End(const ui::Node& node) { return node.ScreenPosition().Y + node.ScreenSize().Y / 2; }
  // Counts for the present _level, as Boxes does. A test that changes _level changes what both of
  // them see, so counts from before can't be compared with later ones.
  int Cats() {
    int count = 0;
    for (const board::ItemEntity& cat : board::GetUnitGroup(_game.Get<board::ItemContext>())) {
      count += cat.ItemLevel().Value == _level;
    }
    return count;
  }
  // Waiting ones too.
  int Boxes() {
    int count = 0;
    for (const board::ItemEntity& item :
         _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::BoxType)) {
      count += item.UnitModelId().Value == _level;
    }
    return count;
  }

  board::ItemEntity* _cat = nullptr;
  int _level = 11;
};

TEST_F(UnitGamblePlayTest, WhoeverWinsGetsOneMoreOfHisCat) {
  Begin();
  Dare();
  EXPECT_TRUE(_cat->IsInMinigame());
  _game.Tap("UnitGambleView.closeButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("HomeView"));
  EXPECT_EQ(Cats(), 1);
  EXPECT_FALSE(_cat->IsInMinigame());

  Dare();
  Play({Draw, Won});
  _game.Picture("won");
  // A player who kills the game now still has his box.
  EXPECT_THAT(_game.Get<core::IDataService>().GetString(core::PreferenceKeys::DataProfile),
              testing::HasSubstr(R"("Id":11,"TypeBox")"));
  _game.Tap("UnitGambleWinView.claimButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("HomeView"));
  EXPECT_EQ(Cats(), 1);
  EXPECT_FALSE(_cat->IsInMinigame());
  EXPECT_EQ(Boxes(), 1);
}

TEST_F(UnitGamblePlayTest, ALostCatThatCostsGemsCanOnlyBeBoughtBack) {
  Begin();
  BringVideos();
  Dare();
  Play({Lost});
  _game.Picture("lost");
  EXPECT_EQ(Cats(), 0);
  EXPECT_EQ(_game.Text("UnitGambleLoseView.unitPrice"), "1.1");
  EXPECT_FALSE(_game.Sees("UnitGambleLoseView.adButton"));
  _game.Server().Delay(BuyCat);
  _game.Tap("UnitGambleLoseView.buyButton");
  _game.WaitFor("ConfirmPurchaseView");
  _game.Wait(0.3);
  _game.Tap("ConfirmPurchaseView.buyButton");
  _game.Wait(0.5);
  _game.Tap("UnitGambleLoseView.closeButton");
  _game.Wait(0.5);
  // While the answer to the purchase is held back, the close button does nothing. Once it arrives,
  // the window goes by itself and the box is there.
  EXPECT_TRUE(_game.Sees("UnitGambleLoseView")) << "the purchase is under way";
  _game.Server().SendDelayed();
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("HomeView"));
  EXPECT_EQ(Boxes(), 1);
}

TEST_F(UnitGamblePlayTest, OthersComeBackForAVideoThreeTimesADay) {
  Begin();
  // The cat of level 11 from Begin stays, so one of level 8 is no longer the player's best and can
  // come back for a video.
  _level = CatForCoins;
  BringVideos();
  const auto lose = [this] {
    if (Cats() == 0) CreateCat();
    Dare();
    Play({Lost});
  };
  for (int i = 1; i <= 2; ++i) {
    lose();
    const int before = Cats() + Boxes();
    Watch("UnitGambleLoseView.adButton");
    _game.Wait(0.5);
    EXPECT_TRUE(_game.Sees("HomeView"));
    EXPECT_EQ(Cats() + Boxes(), before + 1);
  }
  // A player who has bought the videos away sees none.
  _game.Get<ads::AdvertisementContext>().ReplaceAdsOffer(true);
  lose();
  const int before = Cats() + Boxes();
  _game.Tap("UnitGambleLoseView.adOfferButton");
  // The preferences are written out before the kill; otherwise the third return might be lost with
  // the process and the day's count would start too low.
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Kill();
  Continue();
  EXPECT_EQ(Cats() + Boxes(), before + 1);
  BringVideos();
  lose();
  _game.Picture("no more today");
  EXPECT_FALSE(_game.Sees("UnitGambleLoseView.adButton"));
  EXPECT_TRUE(_game.Sees("UnitGambleLoseView.buyButton"));
  _game.Tap("UnitGambleLoseView.closeButton");

  Sleep(24 * 60 * 60);
  _game.Restart();
  Continue();
  BringVideos();
  lose();
  EXPECT_TRUE(_game.Sees("UnitGambleLoseView.adButton"));
}

// Both sums are seen for more than a second before the end.
TEST_F(UnitGamblePlayTest, WhoeverLeavesOnceTheDiceAreThrownHasPlayed) {
  Begin();
  enum EWay { Killed, StartedOver, Back };
  for (const EWay way : {Killed, StartedOver, Back}) {
    for (const Outcome end : {Lost, Won}) {
      SCOPED_TRACE(testing::Message() << "way " << way << ", outcome " << end);
      if (Cats() == 0) CreateCat();
      const int before = Cats() + Boxes();
      Dare();
      Throw({end});
      _game.Wait(2.2);
      // Six rounds in all, three ways with two ends. A killed or restarted game comes back to the
      // home screen with the result booked, while a resumed one still shows its result window.
      if (way == StartedOver) {
        const size_t uploads = _game.Server().Received(session::calls::SaveUsersProgress).size();
        _game.StartOver();
        EXPECT_EQ(_game.Server().Received(session::calls::SaveUsersProgress).size(), uploads)
            << "the server may know another player by then";
      } else {
        _game.Pause();
        way == Killed ? _game.Kill() : _game.Resume();
      }
      Continue();
      _game.Wait(3);
      EXPECT_TRUE(_game.Sees(way != Back  ? "HomeView"
                             : end == Won ? "UnitGambleWinView"
                                          : "UnitGambleLoseView"));
      // The stake is part of before: with one cat, a loss leaves 0 and a win 2, whether as a cat
      // or as a box.
      EXPECT_EQ(Cats() + Boxes(), before + end);
      if (way == Back && end == Lost) _game.Tap("UnitGambleLoseView.closeButton");
      _game.Wait(0.5);
    }
  }
}

TEST_F(UnitGamblePlayTest, ACatThatWasBoughtBeforeDoesntTakeThePlaceOfTheLostOne) {
  Begin();
  const auto confirm = [this] {
    _game.WaitFor("ConfirmPurchaseView");
    _game.Wait(0.3);
    _game.Tap("ConfirmPurchaseView.buyButton");
    _game.Wait(0.5);
  };
  auto& shop = _game.Get<unit_shop::IUnitShopService>();
  _game.Server().Delay(BuyCat);
  shop.BuyItem(shop.GetUnitShopByLevel(_level), ECurrencyType::Game, false);
  confirm();
  Dare();
  Play({Lost});
  // The cat ordered earlier arrives while the loss is on screen. It brings its box but must not
  // close the window, as the lost cat hasn't been bought back.
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  EXPECT_EQ(Boxes(), 1);
  EXPECT_TRUE(_game.Sees("UnitGambleLoseView"));

  // Its own may come late, too.
  _game.Server().Delay(BuyCat);
  _game.Tap("UnitGambleLoseView.buyButton");
  confirm();
  _game.Server().HangUp();
  _game.WaitForEnd("UnitGambleLoseView");
  EXPECT_EQ(Boxes(), 2);
}

TEST_F(UnitGamblePlayTest, BoughtLuckGivesAThirdDieAndOneMoreThrow) {
  Begin();
  _game.Get<gamble::GambleContext>().ReplaceAdditionalDice(true);
  _game.Get<gamble::GambleContext>().ReplaceAdditionalRoll(true);
  Dare();
  // The first throw is lost; what follows is the player's second one.
  auto& random = _game.Get<core::Random>();
  const auto rigging =
      _game.Find("UnitGambleView.startButton")->Pointer().Down.Add([&](const ui::PointerEvent&) {
        for (std::uint32_t seed = 1;; ++seed) {
          core::Random dice(seed);
          const auto player = [&] { return dice.Range(1, 7) + dice.Range(1, 7) + dice.Range(1, 3); };
          const int first = player();
          const int opponent = dice.Range(1, 7) + dice.Range(1, 7);
          // A seed fits if the first throw is below the opponent's sum and the second above it,
          // such as 6, then 11, against 8. The opponent's dice are drawn once and stand for both
          // throws. A draw in the first throw is passed over, too.
          if (first >= opponent || player() <= opponent) continue;
          random = core::Random(seed);
          return;
        }
      });
  _game.Tap("UnitGambleView.startButton");
  _game.Wait(3);
  _game.Picture("three dice");
  EXPECT_TRUE(_game.WaitFor("UnitGambleWinView", 30));
}

TEST_F(UnitGamblePlayTest, EveryScreenReadsWellOnEveryPhone) {
  Begin();
  _level = CatForCoins;
  OnEveryPhone(_game, [&](const std::string& phone) {
    CreateCat();
    // A tap on the table with no cat on it opens the explanation.
    _game.TapAt(_game.Find("gambleCollection")->Children().at(0)->ScreenPosition());
    ::LookAt(_game, "UnitGambleInfoView", phone);
    auto& pages = dynamic_cast<ui::AnyLongList&>(*_game.Find("UnitGambleInfoView.pageScroller"));
    pages.SetPage(2);
    _game.Wait(1);
    const std::string longest = _game.Get<ui::ILocalizationProvider>().Find("Ui.UnitGamble.Help3.Text");
    // The third help text is the longest, and its lower edge must stay inside the pages or it
    // would be cut off.
    EXPECT_LE(End(*_game.Find(longest)), End(pages)) << phone;
    _game.Picture(phone + "-longest");
    _game.Tap("UnitGambleInfoView.closeButton");
    _game.Wait(0.5);
    Dare();
    ::LookAt(_game, "UnitGambleView", phone);
    Play({Lost});
    BringVideos();
    ::LookAt(_game, "UnitGambleLoseView", phone);
    _game.Tap("UnitGambleLoseView.closeButton");
    _game.Wait(0.5);
    // The loss above took the cat, and the winning round needs another.
    CreateCat();
    Dare();
    Play({Won});
    ::LookAt(_game, "UnitGambleWinView", phone);
    _game.Tap("UnitGambleWinView.closeButton");
    _game.Wait(1);
  });
}

}  // namespace
