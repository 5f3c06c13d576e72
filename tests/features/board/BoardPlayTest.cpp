#include <gmock/gmock.h>

#include "features/board/BoardEntities.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/profile/PlayerProfileContext.h"
#include "tests/GameDriver.h"

namespace {

using testing::ElementsAre;

// The board as the player sees it and touches it.
class BoardPlayTest : public testing::Test {
 protected:
  BoardPlayTest() {
    engine::Scenes& scenes = _game.Game().Scenes();
    scenes.Load("GameScene", engine::ESceneMode::Single, [&scenes] { scenes.RunContext("GameContext"); });
    _game.Wait(0.1);
  }

  // What stands in the common hangars, in their order: a unit's level, 0 for a free hangar, and minus a
  // unit's level for the box with that unit.
  void Fill(const std::vector<int>& board, int bestLevel = 10) {
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(bestLevel);
    auto& hangars = _game.Get<board::IHangarsService>();
    auto& items = _game.Get<board::IItemService>();
    while (Hangars().size() < board.size()) hangars.CreateHangar(board::EHangarType::Common);
    for (size_t i = 0; i < board.size(); ++i) {
      if (board[i] == 0) continue;
      hangars.Occupy(*Hangars()[i],
                     board[i] > 0 ? items.CreateUnitByLevel(board[i])
                                  : items.CreateBox(-board[i], board::EBoxType::Simple),
                     board::EItemAdditionType::None);
    }
    _game.Wait(0.1);
  }

  std::vector<board::HangarEntity*> Hangars() {
    auto hangars = board::GetDefaultHangarGroup(_game.Get<board::HangarContext>()).Entities();
    std::sort(hangars.begin(), hangars.end(),
              [](const auto* a, const auto* b) { return a->Index().Value < b->Index().Value; });
    return hangars;
  }
  // The levels that the hangars show; 0 for free ones and boxes.
  std::vector<int> Shown() {
    std::vector<int> shown;
    const std::vector<ui::Node*> levels = _game.FindAll("HangarItemView.levelText");
    for (const ui::Node* hangar : _game.FindAll("HangarItemView")) {
      const auto level = std::find_if(levels.begin(), levels.end(),
                                      [&](const ui::Node* text) { return text->Parent() == hangar; });
      shown.push_back(level == levels.end() ? 0 : std::stoi(static_cast<const ui::Text*>(*level)->Value()));
    }
    return shown;
  }

  GameDriver _game{GameDriver::Waiting};
};

TEST_F(BoardPlayTest, EqualCatsMergeWhereTheDraggedOneIsDropped) {
  Fill({1, 1, 2, 1});
  const auto from = _game.Place("HangarItemView#0"), to = _game.Place("HangarItemView#3");
  _game.Press(from);
  _game.Move((from + to) * 0.5);
  _game.Move(to);
  EXPECT_EQ(_game.FindAll("HangarItemView.border").size(), 3u);
  _game.Release(to);
  EXPECT_TRUE(_game.Sees("HiddenItemImagesView")) << "in the frame of the release";
  _game.Wait(1);
  EXPECT_THAT(Shown(), ElementsAre(0, 1, 2, 2, 0));
  EXPECT_FALSE(_game.Sees("HangarItemView.border"));
  EXPECT_FALSE(_game.Sees("HiddenItemImagesView"));
}

}  // namespace
