/*
 * Runs the registered benchmarks whose names contain one of the words from the command line, or
 * all of them when there are no words. Static Benchmark objects put themselves into a list, and
 * main walks through it. Each call of Report compares a measure with its limit and raises a flag
 * on failure, which main turns into the exit code.
 */
#include <QGuiApplication>
#include <atomic>
#include <clocale>
#include <cstdio>
#include <cstdlib>
#include <new>

#include "benchmarks/Benchmark.h"

namespace {

struct Entry {
  std::string Name;
  void (*Run)();
};
// Local, so that the list exists as soon as a static object in another file adds itself, whatever
// the order in which files are initialised.
std::vector<Entry>& Entries() {
  static std::vector<Entry> entries;
  return entries;
}

bool isLimitPassed = false;
std::atomic<std::uint64_t> allocations = 0;

}  // namespace

// The other forms of new end up in these two.
void* operator new(std::size_t size) {
  allocations.fetch_add(1, std::memory_order_relaxed);
  // malloc may answer a size of 0 with null, which would look like a lack of memory.
  if (void* memory = std::malloc(std::max<std::size_t>(size, 1))) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

Benchmark::Benchmark(const char* name, void (*run)()) { Entries().push_back({name, run}); }

void Report(const std::string& what, double measured, double limit, const char* unit) {
  const bool isWithin = measured <= limit;
  isLimitPassed |= !isWithin;
  std::printf("%s %s: %.4g %s, limit %.4g %s\n", isWithin ? "  " : "! ", what.c_str(), measured, unit, limit,
              unit);
  std::fflush(stdout);
}

std::uint64_t Allocations() { return allocations; }

int main(int argc, char** argv) {
  const QGuiApplication application(argc, argv);
  std::setlocale(LC_NUMERIC, "C");
  const std::vector<std::string> words(argv + 1, argv + argc);
  bool isAnyRun = false;
  for (const Entry& entry : Entries()) {
    const auto isNamed = [&](const std::string& word) { return entry.Name.find(word) != std::string::npos; };
    if (!words.empty() && std::none_of(words.begin(), words.end(), isNamed)) continue;
    isAnyRun = true;
    entry.Run();
  }
  if (!isAnyRun) std::fprintf(stderr, "No benchmark has such a name\n");
  return isLimitPassed || !isAnyRun;
}
