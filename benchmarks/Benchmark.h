#pragma once

#include <chrono>
#include <cstdint>
#include <limits>
#include <string>

// A benchmark measures what the game promises and reports each figure with its limit:
//
//   const Benchmark frames("FrameLoop", [] {
//     Report("An idle frame", SecondsPerCall([&] { loop.RunFrame(); }) * 1e6, 5, "µs");
//   });
class Benchmark {
 public:
  Benchmark(const char* name, void (*run)());
};

// Prints what, measured, limit. A figure above its limit makes the program fail.
void Report(const std::string& what, double measured, double limit, const char* unit);

// How often this program has asked for memory so far.
std::uint64_t Allocations();

// The best of several rounds, since other programs can only make it slower.
template <class TAction>
double SecondsPerCall(TAction action, int callsPerRound = 1000, int rounds = 20) {
  using Clock = std::chrono::steady_clock;
  double best = std::numeric_limits<double>::infinity();
  for (int round = 0; round < rounds; ++round) {
    const auto start = Clock::now();
    for (int call = 0; call < callsPerRound; ++call) action();
    best = std::min(best, std::chrono::duration<double>(Clock::now() - start).count() / callsPerRound);
  }
  return best;
}
