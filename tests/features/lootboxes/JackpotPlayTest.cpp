/*
 * Plays the shop's jackpot panel in a running game, checking when the pool is asked for and how
 * the panel and its two popups look. A test calls OpenShop before it reads the score or taps a
 * popup button, since these are looked for once the panel is up. What Win gathers stays in the
 * fixture until a test pushes it as the server's reply.
 */
#include "core/SIUtils.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/shop/ShopSignals.h"
#include "server/Jackpots.h"
#include "tests/EveryPhone.h"

namespace {

using session::calls::GetLootboxJackpotPool;

class JackpotPlayTest : public testing::Test {
 protected:
  JackpotPlayTest() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents)
      content.UnlockedShow = false;
  }
  // The date is 1000 plus the winners so far, so three calls give 1000, 1001 and 1002 and no two
  // winners share one.
  void Win(const std::string& nickname, int membership, std::int64_t amount) {
    _winners.Winners.push_back({.Reward = amount,
                                .WinDate = 1000 + std::ssize(_winners.Winners),
                                .Nick = nickname,
                                .StatusId = membership});
  }
  void OpenShop() {
    shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Jackpot);
    _game.WaitFor("JackpotInappPanelView");
    _game.Wait(1);
  }

  GameDriver _game;
  lootboxes::JackpotWinnersInfoValue _winners;
};

TEST_F(JackpotPlayTest, GrowsWhileThePlayerLooksAndPopupsDontHurryIt) {
  const auto asked = [this] { return _game.Server().Received(GetLootboxJackpotPool).size(); };
  OpenShop();
  _game.Wait(1);
  const std::string before = _game.Text("score");
  EXPECT_GT(std::stod(before), 0);
  _game.Wait(3);
  EXPECT_GT(std::stod(_game.Text("score")), std::stod(before));
  for (int i = 0; i < 5; ++i) {
    _game.Tap("winnersButton");
    _game.WaitFor("JackpotWinnersView");
    _game.Wait(0.5);
    _game.Tap("JackpotWinnersView.closeButton");
    _game.WaitForEnd("JackpotWinnersView");
  }
  // If opening or closing the popup asked for the pool, five rounds would have raised this count
  // above the one request made by the panel itself.
  EXPECT_EQ(asked(), 1u);
  _game.Wait(30);
  EXPECT_EQ(asked(), 2u);
  _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
  _game.Wait(60);
  // Sixty seconds are twice the wait that brought the second request, so a timer still running
  // behind the home tab would show here.
  EXPECT_EQ(asked(), 2u);
}

TEST_F(JackpotPlayTest, ReadsWellOnEveryPhone) {
  Win("Whiskers#1234", 0, 612);
  Win("Fluffytail", 4, 1234567);
  Win("Bob", 99, 88);
  OnEveryPhone(_game, [this](const std::string& phone) {
    OpenShop();
    _game.Wait(3);
    LookAt(_game, "InappView", phone);
    _game.Tap("infoButton");
    LookAt(_game, "JackpotChancesView", phone);
    _game.Tap("JackpotChancesView.closeButton");
    _game.WaitForEnd("JackpotChancesView");
    _game.Wait(0.5);  // a second tap so close to the first would be a double tap
    _game.Tap("winnersButton");
    LookAt(_game, "JackpotWinnersView", phone + "-others");
    // The replies reach the window while it is open, so it has to redraw its list in place, first
    // to nobody and then to the three winners.
    _game.Server().Push(session::calls::GetLootboxJackpotWinnersInfo, lootboxes::JackpotWinnersInfoValue());
    LookAt(_game, "JackpotWinnersView", phone + "-nobody");
    _game.Server().Push(session::calls::GetLootboxJackpotWinnersInfo, _winners);
    LookAt(_game, "JackpotWinnersView", phone);
    EXPECT_TRUE(_game.Sees(core::SIUtils::GetValue(1234567)));
    EXPECT_TRUE(_game.Sees("Whiskers"));
    _game.Tap("JackpotWinnersView.closeButton");
    _game.Wait(0.5);
    _game.Get<engine::SignalBus>().Fire(home::SignalOpenTab{home::EHudTab::Home});
    _game.Wait(0.5);
  });
}

}  // namespace
