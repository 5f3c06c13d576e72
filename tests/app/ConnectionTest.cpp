#include <gtest/gtest.h>

#include "net/Catalogue.h"
#include "net/IWebSockets.h"
#include "tests/GameDriver.h"

TEST(ConnectionTest, TheGameReachesItsServer) {
  GameDriver game;
  auto& sockets = game.Get<net::IWebSockets>();
  ASSERT_FALSE(sockets.UserId().empty());
  const auto calls = game.Server().Received(net::calls::GetUsersCards);
  ASSERT_EQ(calls.size(), 1u);
  EXPECT_EQ(calls.front().userId, sockets.UserId());
}
