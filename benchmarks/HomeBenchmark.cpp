#include <QCoreApplication>
#include <QQuickItem>
#include <ctime>

#include "app/Contexts.h"
#include "app/Game.h"
#include "benchmarks/Benchmark.h"
#include "core/IUidGenerator.h"
#include "core/StartupSignals.h"
#include "session/startup/ISceneLoadingService.h"
#include "tests/MemoryHttp.h"
#include "tests/server/ScriptedServer.h"

namespace {

constexpr int FramesPerSecond = 60;

// Runs a minute of frames, each of them drawn, and tells the processor time it took.
template <class TFrame>
double SecondsForAMinute(QQuickWindow& window, TFrame frame) {
  int drawn = 0;
  const auto counting = QObject::connect(&window, &QQuickWindow::frameSwapped, [&drawn] { ++drawn; });
  const std::clock_t start = std::clock();
  for (int i = 0; i < 60 * FramesPerSecond; ++i) {
    frame();
    QCoreApplication::processEvents();
  }
  const double seconds = static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
  QObject::disconnect(counting);
  std::printf("   %d frames drawn in %.3g s\n", drawn, seconds);
  return seconds;
}

double Scroll() {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  QQmlComponent component(&stage.Qml());
  component.setData(
      "import QtQuick; import Ui; Picture { name: 'backgrounds/meadow'; width: 360; height: 840 }", {});
  const std::unique_ptr<QObject> object(component.create());
  auto& picture = static_cast<QQuickItem&>(*object);
  picture.setParentItem(stage.Window().contentItem());
  stage.Window().show();
  int offset = 0;
  return SecondsForAMinute(stage.Window(), [&] { picture.setY(-(++offset % 200)); });
}

double PlayAtHome(int cats) {
  const std::filesystem::path data = std::filesystem::temp_directory_path() / "hangar-cats-benchmark";
  std::filesystem::remove_all(data);
  engine::ManualClock clock;
  app::Contexts contexts;
  // Without a server, what is in front is the game's complaint about that.
  ScriptedServer server(":memory:", clock);
  MemoryHttp http;
  app::Game game({.Data = data, .IsQuiet = true, .Server = &server, .Http = &http}, clock, contexts);
  const auto policy = game.Project().Signals().Subscribe<core::SignalShowPrivacyPolicy>([&game] {
    game.Stage().Loop().PostToNextFrame(
        [&game] { game.Project().Signals().Fire<core::SignalPrivacyPolicyAgreement>(); });
  });
  game.Stage().Window().show();
  const auto frame = [&] {
    clock.Advance(1.0 / FramesPerSecond);
    http.Deliver();
    game.RunFrame();
  };
  const auto isPlaying = [&game] {
    const session::LoadingProcessor* start =
        game.Project().Get<session::ISceneLoadingService>().CurrentProcessor();
    return game.Scenes().FindContext("GameContext") && start && start->Progress() == 1;
  };
  while (!isPlaying()) {
    frame();
    // Nobody has to be taken by the hand.
    if (contexts.Tutorial.HasCompletedTutorials()) contexts.Tutorial.ReplaceCompletedTutorials({"Intro"});
    QCoreApplication::processEvents();
  }
  for (int i = 0; i < cats; ++i) {
    economy::UnitParameters own;
    own.Speed.add = core::BigDecimal(0.1 + 0.01 * i);
    own.Profit.add = core::BigDecimal(100 + 7 * i);
    contexts.WorkingUnit.CreateEntity()
        .AddUnitUid(core::Uid(i + 1))
        .AddUnitId(i + 1)
        .AddUnitLevel(i + 1)
        .AddProgress(0.05f * static_cast<float>(i))
        .AddDefaultUnitParameters(own)
        .AddCurrentUnitParameters(own, own.Speed.Value().ToFloat());
  }
  return SecondsForAMinute(game.Stage().Window(), frame);
}

// Phones get warm from more.
void Run() {
  qputenv("QT_QPA_UPDATE_IDLE_TIME", "0");  // draws as soon as something has changed
  const double scrolling = Scroll();
  Report("a minute of the home screen with 20 cats on the track, against a scrolling picture",
         PlayAtHome(20) / scrolling, 1.5, "times");
}

const Benchmark benchmark("home", Run);

}  // namespace
