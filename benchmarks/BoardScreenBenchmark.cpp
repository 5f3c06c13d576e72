#include "benchmarks/Benchmark.h"
#include "benchmarks/GameOffScreen.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/view/HangarsFieldView.h"

namespace {

void Run() {
  GameOffScreen game;
  engine::Scope& scope = game.Scope();
  auto& hangars = scope.Get<board::IHangarsService>();
  auto& field = scope.Get<board::HangarsFieldView>().DefaultCollection;
  while (field.Count() < 60) {
    hangars.CreateHangar(board::EHangarType::Common);
    game.Frame();
  }
  game.Contexts().PlayerProfile.ReplaceMaxUnitLevel(50);
  for (int pair = 1; board::HangarEntity* hangar = hangars.FindFreeDefaultHangar(); ++pair) {
    hangars.Occupy(*hangar, scope.Get<board::IItemService>().CreateUnitByLevel((pair + 1) / 2),
                   board::EItemAdditionType::None);
  }
  game.Wait(60);

  Report("A frame with 60 cats that rest", game.Wait(60), 0.5, "ms");
  double moving = 0;
  constexpr int rounds = 10;
  for (int round = 0; round < rounds; ++round) {
    for (const auto& hangar : field) hangar->Motion->Play("PopUp");
    moving += game.Wait(29) / rounds;
  }
  Report("A frame in which all 60 move", moving, 4, "ms");
  game.Contexts().Command.CreateEntity().IsExecuteAutoMerge(true);
  const double first = game.Frame();
  Report("The frame in which 30 pairs begin to merge", first, 150, "ms");
  Report("Those that follow", game.Wait(20), 4, "ms");
}

const Benchmark benchmark("board on the screen", Run);

}  // namespace
