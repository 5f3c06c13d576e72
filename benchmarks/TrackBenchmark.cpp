#include "benchmarks/Benchmark.h"
#include "features/economy/IParameterService.h"
#include "tests/features/board/BoardWorld.h"

namespace {

constexpr int OnBoard = 60;

// A frame of all systems with so many units on the track, while bonuses change whatever a lap depends on.
double FrameSeconds(int working) {
  using namespace economy;
  board::BoardWorld world(std::vector<int>(static_cast<size_t>(std::max(OnBoard, working)), 20));
  for (const auto type : {EParameterType::Speed, EParameterType::Income,
                          EParameterType::TrackEarningCritChance, EParameterType::MapLocationIncomeEarning}) {
    world.Get<IParameterService>().Add({type, EOperationType::Multiply, engine::Decimal(35, 2)});
  }
  auto& track = world.Get<IWorkingUnitService>();
  const std::vector<board::HangarEntity*> hangars = world.Hangars();
  for (int i = 0; i < working; ++i) {
    track.CreateWorkingUnit(hangars[static_cast<size_t>(i)]->ItemUid().Value, static_cast<float>(i) / 200);
  }
  world.Frame();
  const double seconds = SecondsPerCall([&] { world.Frame(); });
  // A track that stands still would be quick too.
  if ((world.Contexts.PlayerProfile.TotalEarningSoftCurrency().Value > 0) != (working > 0)) std::abort();
  return seconds;
}

void Run() {
  // The differences are small, so each is measured in several worlds.
  double empty = 1, usual = 1, crowded = 1;
  for (int i = 0; i < 5; ++i) {
    empty = std::min(empty, FrameSeconds(0));
    usual = std::min(usual, FrameSeconds(20));
    crowded = std::min(crowded, FrameSeconds(200));
  }
  Report("a frame with 20 units on the track and 60 on the board", usual * 1e6, 100, "µs");
  const double each = (usual - empty) / 20;
  Report("a unit's share of it among 200", (crowded - empty) / 200 * 1e9, each * 1e9 * 1.5, "ns");
}

const Benchmark benchmark("track", Run);

}  // namespace
