#include "benchmarks/Benchmark.h"
#include "engine/FrameLoop.h"
#include "engine/Scope.h"

namespace {

struct SignalChanged {};

class Hook : public engine::ITickable {
 public:
  void Tick() override { _ticks = _ticks + 1; }

 private:
  volatile int _ticks = 0;
};

const Benchmark frameLoop("FrameLoop", [] {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::Scope project("Project", loop);
  engine::Scope scene("Scene", project);
  for (int i = 0; i < 200; ++i) scene.Bind<Hook>();
  scene.Start();

  engine::Subscriptions subscriptions;
  project.Signals().Declare<SignalChanged>();
  for (int i = 0; i < 500; ++i) subscriptions += scene.Signals().Subscribe<SignalChanged>([] {});
  for (int i = 0; i < 100; ++i) subscriptions += scene.Get<engine::Timers>().After(1e6 + i, [] {});

  const auto frame = [&] {
    clock.Advance(1.0 / 60);
    loop.RunFrame();
  };
  frame();
  const std::uint64_t before = Allocations();
  const double seconds = SecondsPerCall(frame);
  const std::uint64_t idle = Allocations() - before;
  Report("Idle frame with 200 hooks, 500 subscriptions, 100 timers", seconds * 1e6, 5, "µs");
  Report("Memory asked for by idle frames", static_cast<double>(idle), 0, "times");

  double value = 0;
  for (int i = 0; i < 100; ++i) {
    subscriptions += scene.Get<engine::Tweens>().Play(
        engine::Tween(0, 1, 0.5, [&](double reached) { value = reached; }).Repeat());
  }
  const std::uint64_t beforeTweens = Allocations();
  for (int i = 0; i < 1000; ++i) frame();
  const std::uint64_t withTweens = Allocations() - beforeTweens;
  Report("Memory asked for by frames with 100 tweens", static_cast<double>(withTweens), 0, "times");
});

}  // namespace
