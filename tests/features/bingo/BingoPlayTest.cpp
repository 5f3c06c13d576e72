#include <gmock/gmock.h>

#include "features/bingo/BingoNFTContext.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "server/BingoSeasons.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using bingo::ESeasonState;

class BingoPlayTest : public testing::Test {
 protected:
  void Tell(std::vector<bingo::BingoItem> items) {
    bingo::BingoDataValue data;
    data.BingoSeasonInfo = server::BingoSeasons().At(_game.Clock().UnixMilliseconds());
    data.BingoItems = std::move(items);
    _game.Server().Push(session::calls::GetBingoData, data);
    _game.Wait(0.2);
  }
  void Open(std::string_view window) {
    ui::OpenWindow(_game.Game().Scenes().FindContext("GameContext")->Signals(), std::string(window));
    _game.Wait(0.6);
  }

  GameDriver _game;
};

TEST_F(BingoPlayTest, LooksGoodOnEveryPhone) {
  Tell({{101, 2}, {102, 1}, {103, 1}, {104, 2}, {106, 1}, {108, 1}, {111, 12}, {201, 3}, {211, 1}});
  Open(ui::WindowNames::BINGO);
  OnEveryPhone(_game, [&](const std::string& phone) {
    LookAt(_game, "BingoView", phone);
    _game.Tap("inventoryButton");
    LookAt(_game, "BingoNftInventoryView", phone);
    _game.Tap("BingoNftItemView.itemButton");
    LookAt(_game, "BingoNftDetailView", phone);
    _game.Tap("BingoNftDetailView.closeButton");
    _game.Tap("BingoNftInventoryView.close");
    _game.Tap("bingoInfoButton");
    LookAt(_game, "BingoInfoView", phone);
    _game.Tap("BingoInfoView.closeButton");
    Open(ui::WindowNames::BINGO_SEASON_START);
    LookAt(_game, "BingoSeasonStartView", phone);
    _game.Tap("BingoSeasonStartView.closeButton");
    _game.Wait(0.5);
  });
}

}  // namespace
