#include "benchmarks/Benchmark.h"
#include "tests/features/board/BoardWorld.h"

namespace {

constexpr size_t Hangars = 60;

// Of the 4 ms that a frame with a full board may take in all, the rules get a small part.
void Run() {
  std::vector<int> equalPairs(Hangars);
  for (size_t i = 0; i < Hangars; ++i) equalPairs[i] = 1 + static_cast<int>(i / 2) % 9;

  board::BoardWorld world(equalPairs);
  Report("a frame with a full board", SecondsPerCall([&] { world.Frame(); }) * 1e6, 20, "µs");

  const core::Uid dragged = world.ItemUid(0);
  engine::Vector2 finger;
  world.Finger.BeginDragHandler.Call(dragged, finger);
  const auto drag = [&] {
    finger.X += 1;
    world.Finger.DragHandler.Call(dragged, finger);
    world.Frame();
  };
  Report("the same while a cat is dragged", SecondsPerCall(drag) * 1e6, 40, "µs");

  double best = std::numeric_limits<double>::infinity();
  for (int round = 0; round < 20; ++round) {
    board::BoardWorld full(equalPairs);
    full.Contexts.Command.CreateEntity().IsExecuteAutoMerge(true);
    best = std::min(best, SecondsPerCall([&] { full.Frame(); }, 1, 1));
  }
  Report("a frame in which 30 pairs merge by themselves", best * 1e3, 1, "ms");
}

const Benchmark benchmark("board", Run);

}  // namespace
