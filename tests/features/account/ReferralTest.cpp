/*
 * Tests how a referrer gets from the install link to the server, and how a friend's reward gets to
 * the player. The link service is driven by hand with a fake store and a frame loop; the other two
 * tests fire signals into a whole game.
 */
#include <gtest/gtest.h>

#include <thread>

#include "core/PreferenceKeys.h"
#include "features/account/inside/ReferralServices.h"
#include "features/economy/ICurrencyService.h"
#include "tests/GameDriver.h"

namespace {

struct Store : account::IInstallReferrer {
  // Only keeps the callback, so the test decides when, and on which thread, the answer comes.
  void Ask(std::function<void(Answer)> answer) override { Tell = std::move(answer); }
  std::function<void(Answer)> Tell;
};

TEST(ReferralTest, OnlyALinkOfAPlayerNamesSomebody) {
  using Answer = account::IInstallReferrer::Answer;
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  for (const auto& [answer, userId] :
       {std::pair(Answer{"4711"}, "4711"),
        {Answer{"pcampaignid=x&utm_source=shop"}, ""},
        {Answer{""}, ""},
        {Answer{.Referrer = "4711", .HasFailed = true, .ResponseCode = 2, .Exception = "gone"}, ""}}) {
    Store store;
    account::GoogleDynamicLinkService links(&store, loop);
    links.Initialize();
    // The join makes sure that the answer has been given before the check; only RunFrame may then
    // make it visible.
    std::thread([&, answer = answer] { store.Tell(answer); }).join();
    EXPECT_EQ(links.GetUserId(), "") << "another thread has the answer still";
    loop.RunFrame();
    EXPECT_EQ(links.GetUserId(), userId) << answer.Referrer;
  }
}

TEST(ReferralTest, TheServerIsToldOfThePlayersFriendUntilItAgrees) {
  GameDriver game;
  const auto isKnown = [&] {
    return game.Get<core::IDataService>().GetBool(core::PreferenceKeys::IsPotentialReferrerExists);
  };
  const auto reply = [&](int status) {
    account::SignalPotentialReferrer signal;
    signal.Value.status = net::ErrorCode(status);
    game.Game().Project().Signals().Fire(signal);
  };
  reply(500);
  EXPECT_FALSE(isKnown());
  reply(net::ErrorCode::Success);
  EXPECT_TRUE(isKnown());
}

TEST(ReferralTest, WhatAFriendHasEarnedIsCreditedAndShown) {
  GameDriver game;
  game.Game().Scenes().FindContext("GameContext")->Signals().Fire(account::SignalReferralReward{250'000});
  game.WaitFor("CongratulationView");
  // 250'000 is shown as 2.5, which is Decimal(25, 1) below.
  EXPECT_TRUE(game.Sees("x2.5")) << game.Texts();
  const auto& gems = game.Get<economy::ICurrencyService>().GetCurrency(economy::ECurrencyType::Game);
  EXPECT_EQ(gems.FractionalCurrencyAmount().Value, engine::Decimal(25, 1));
}

}  // namespace
