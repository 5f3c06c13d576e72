#include <QCoreApplication>
#include <ctime>

#include "app/Contexts.h"
#include "app/Game.h"
#include "benchmarks/Benchmark.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/view/HangarsFieldView.h"
#include "tests/MemoryHttp.h"

namespace {

// All that the board takes of a frame but Qt's drawing: there is no window to draw in.
void Run() {
  const auto data = std::filesystem::temp_directory_path() / "hangar-cats-board";
  std::filesystem::remove_all(data);
  engine::ManualClock clock;
  app::Contexts contexts;
  MemoryHttp http;
  app::Game game({.Data = data, .IsQuiet = true, .Http = &http}, clock, contexts);
  const auto frame = [&] {
    clock.Advance(1.0 / 60);
    const std::clock_t start = std::clock();
    QCoreApplication::sendPostedEvents();
    game.RunFrame();
    return static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC * 1e3;
  };
  const auto average = [&](int frames) {
    double sum = 0;
    for (int i = 0; i < frames; ++i) sum += frame();
    return sum / frames;
  };
  average(10);  // the start stands still then, since nobody answers
  game.Scenes().Load("GameScene", engine::ESceneMode::Single,
                     [&game] { game.Scenes().RunContext("GameContext"); });
  average(10);
  engine::Scope& scope = *game.Scenes().FindContext("GameContext");
  auto& hangars = scope.Get<board::IHangarsService>();
  auto& field = scope.Get<board::HangarsFieldView>().DefaultCollection;
  while (field.Count() < 60) {
    hangars.CreateHangar(board::EHangarType::Common);
    frame();
  }
  contexts.PlayerProfile.ReplaceMaxUnitLevel(50);
  for (int pair = 1; board::HangarEntity* hangar = hangars.FindFreeDefaultHangar(); ++pair) {
    hangars.Occupy(*hangar, scope.Get<board::IItemService>().CreateUnitByLevel((pair + 1) / 2),
                   board::EItemAdditionType::None);
  }
  average(60);

  Report("A frame with 60 cats that rest", average(60), 0.5, "ms");
  double moving = 0;
  constexpr int rounds = 10;
  for (int round = 0; round < rounds; ++round) {
    for (const auto& hangar : field) hangar->Motion->Play("PopUp");
    moving += average(29) / rounds;
  }
  Report("A frame in which all 60 move", moving, 4, "ms");
  contexts.Command.CreateEntity().IsExecuteAutoMerge(true);
  const double first = frame();
  Report("The frame in which 30 pairs begin to merge", first, 150, "ms");
  Report("Those that follow", average(20), 4, "ms");
}

const Benchmark benchmark("board on the screen", Run);

}  // namespace
