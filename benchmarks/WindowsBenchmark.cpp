#include <malloc.h>

#include "benchmarks/Benchmark.h"
#include "benchmarks/GameOffScreen.h"
#include "tests/engine/ui/LongListView.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

double Median(std::vector<double> values) {
  std::nth_element(values.begin(), values.begin() + static_cast<std::ptrdiff_t>(values.size() / 2),
                   values.end());
  return values[values.size() / 2];
}

const Benchmark windows("windows", [] {
  GameOffScreen game;
  engine::Scope& scope = game.Scope();
  engine::SignalBus& bus = scope.Signals();
  // In processor time: a first opening can't be repeated until other programs leave it alone.
  const auto open = [&](const ui::IWindow& window) {
    const std::clock_t start = std::clock();
    ui::OpenWindow(bus, typeid(window));
    game.Frame();
    return static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
  };
  const auto close = [&] {
    ui::BackWindow(bus);
    game.Frame();
  };
  std::vector<ui::IWindow*> all = scope.All<ui::IWindow>();
  std::erase_if(all, [](const ui::IWindow* window) { return window->Name() == ui::WindowNames::HOME; });
  std::vector<double> first, later;
  for (const ui::IWindow* window : all) {
    first.push_back(open(*window));
    close();
  }
  for (int i = 0; i < 20; ++i) {
    for (const ui::IWindow* window : all) {
      later.push_back(open(*window));
      close();
    }
  }
  Report("First opening of a window", Median(first) * 1e3, 8, "ms");
  Report("Later openings", Median(later) * 1e3, 2, "ms");

  // The templates' own garbage lies about until there is enough of it.
  const auto used = [&game] {
    game.Stage().Qml().collectGarbage();
    return mallinfo2().uordblks;
  };
  const auto before = used();
  for (size_t i = 0; i < 1000; ++i) {
    open(*all[i % all.size()]);
    close();
  }
  const auto after = used();
  // Lists still grow a little; one forgotten object for each opening would pass this.
  Report("Memory kept by 1,000 openings", after > before ? static_cast<double>(after - before) / 1024 : 0, 48,
         "KB");

  LongListView list(&game.Stage().Root());
  list.rows.Show(5000, [](CellView& cell, int index) { cell.number.Set(std::to_string(index)); });
  list.SetActive(true);
  double offset = 0;
  const double scrolling = SecondsPerCall([&] { list.rows.ScrollTo({0, offset += 7}); }, 1000, 10);
  Report("A step of scrolling through 5,000 rows", scrolling * 1e3, 1, "ms");
  // 8 of them fill the list.
  Report("Rows that exist", static_cast<double>(list.rows.Children().size()), 10, "rows");
});

}  // namespace
