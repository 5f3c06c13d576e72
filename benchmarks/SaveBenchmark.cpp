/*
 * Measures how long it takes to write a large player profile as JSON and hand it to the data
 * service. The profile is filled first, with 20 occupied hangars, 1,000 queued boxes and 50 bought
 * units, and only then is the save timed. Each timed call serializes anew, so both the writing of
 * the text and the storing count.
 */
#include <QTemporaryDir>

#include "app/Contexts.h"
#include "app/Game.h"
#include "benchmarks/Benchmark.h"
#include "core/IDataService.h"
#include "core/PreferenceKeys.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "session/saves/PlayerProfileSerializationService.h"

namespace {

// Progress is saved every few seconds while cats move on the screen.
void Run() {
  // Declared before the game, so it's destroyed after it: the folder is removed only when the game
  // that uses it is gone.
  const QTemporaryDir data;
  engine::ManualClock clock;
  app::Contexts contexts;
  app::Game game({.Data = data.path().toStdString(), .IsQuiet = true}, clock, contexts);

  engine::Scope& scope = game.Project();
  auto& hangars = scope.Get<board::IHangarsService>();
  for (int i = 1; i <= 20; ++i) {
    hangars.Occupy(hangars.CreateHangar(board::EHangarType::Common),
                   scope.Get<board::IItemService>().CreateUnitById(i), board::EItemAdditionType::None);
  }
  constexpr int MostWaitingBoxes = 1000;
  for (int i = 0; i < MostWaitingBoxes; ++i) {
    scope.Get<board::IBoxService>().CreateBoxForQueue(50, board::EBoxType::Store);
  }
  for (int id = 1; id <= 50; ++id)
    contexts.UnitShop.CreateEntity().AddId(id).AddBoughtCount(100).IsBought(true);

  auto& serialization = scope.Get<session::PlayerProfileSerializationService>();
  auto& preferences = scope.Get<core::IDataService>();
  const auto save = [&] {
    preferences.SetString(core::PreferenceKeys::DataProfile,
                          engine::json::Write(serialization.SerializeProfile()));
    preferences.Save();
  };
  std::printf("   %zu characters\n", engine::json::Write(serialization.SerializeProfile()).size());
  Report("Saving a full board with 1,000 boxes waiting", SecondsPerCall(save, 10) * 1000, 2, "ms");
}

const Benchmark benchmark("save", Run);

}  // namespace
