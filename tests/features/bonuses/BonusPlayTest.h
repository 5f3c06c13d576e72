#pragma once

#include <gmock/gmock.h>

#include "core/ITimeProvider.h"
#include "features/ads/AdvertisementContext.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"

// A registered player with 20 gems, who has something to lose.
class BonusPlayTest : public testing::Test {
 protected:
  void Begin(int bestCat) {
    _game.Server().Keep(Account());
    server::HoldingsRecord has;
    has.Hard = 20;
    _game.Server().Keep(has);
    _game.Restart();
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(bestCat);
    Continue();
    _game.Wait(0.5);
  }
  // After each start. Nothing is announced that opens at these levels, and the progress is worth saving.
  // There are no videos: what they would bring is for sale.
  void Continue() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents)
      content.UnlockedShow = false;
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(3);
    _game.Get<ads::AdvertisementContext>().ReplaceAdsReady(false);
  }
  void BringVideos() {
    _game.Get<ads::AdvertisementContext>().ReplaceAdsReady(true);
    _game.Wait(0.1);
  }
  void Watch(const std::string& button) {
    _game.Tap(button);
    _game.Wait(4.5);
    EXPECT_TRUE(_game.Sees("VideoView"));
    _game.Wait(1);
    EXPECT_FALSE(_game.Sees("VideoView"));
  }
  std::int64_t Now() { return _game.Get<core::ITimeProvider>().NetworkTimeMM().Value(); }
  // The server's clock goes on, and nothing of the game runs.
  void Sleep(int seconds) { _game.Server().SetTime(Now() + seconds * 1000LL); }
  void Buy(const std::string& view) {
    _game.Tap(view + ".nuvelButton");
    _game.WaitFor("ConfirmPurchaseView");
    _game.Wait(0.3);
    _game.Tap("ConfirmPurchaseView.buyButton");
    _game.Wait(0.5);
  }
  engine::BigInteger Coins() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Soft)
        .CurrencyAmount()
        .Value;
  }

  // `open` is called anew for each, since windows take their texts when they open.
  void LookAt(const std::string& view, const std::function<void()>& open,
              const std::function<void()>& close) {
    OnEveryPhone(_game, [&](const std::string& phone) {
      open();
      ::LookAt(_game, view, phone);
      close();
      _game.Wait(0.5);
    });
  }

  GameDriver _game;

 private:
  struct Account {
    static constexpr const char* Kind = "account";
    std::string Email = "anna@example.com";
    JSON_FIELDS(Email)
  };
};
