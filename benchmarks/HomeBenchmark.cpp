#include <QCoreApplication>
#include <QQuickItem>
#include <QTemporaryDir>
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

// Runs a minute of frames, each of them drawn, and tells the processor time for ten seconds of them: the
// quickest ten, since other programs can only make it slower.
template <class TFrame>
double SecondsForTen(QQuickWindow& window, TFrame frame) {
  int drawn = 0;
  const auto counting = QObject::connect(&window, &QQuickWindow::frameSwapped, [&drawn] { ++drawn; });
  double best = std::numeric_limits<double>::infinity();
  for (int round = 0; round < 6; ++round) {
    const std::clock_t start = std::clock();
    for (int i = 0; i < 10 * FramesPerSecond; ++i) {
      frame();
      QCoreApplication::processEvents();
    }
    best = std::min(best, static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC);
  }
  QObject::disconnect(counting);
  std::printf("   %d frames drawn, ten seconds in %.3g s\n", drawn, best);
  return best;
}

// The same cats on an empty meadow: what drawing them takes without a game. A large picture alone would be no
// measure: Qt spreads it over threads, which costs up to seven times more.
double OnlyDraw(int cats) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  QQmlComponent component(&stage.Qml());
  component.setData(R"(
      import QtQuick
      import Ui
      Picture {
          id: meadow
          property real turn
          property int cats
          name: "backgrounds/meadow"
          width: 360
          height: 640
          Repeater {
              model: meadow.cats
              Picture {
                  property real way: meadow.turn + index * 2 * Math.PI / meadow.cats
                  name: "cats/01-top"
                  width: 64
                  height: 40
                  x: 148 + 148 * Math.cos(way)
                  y: 300 + 200 * Math.sin(way)
                  rotation: way * 180 / Math.PI + 90
              }
          }
      })",
                    {});
  const std::unique_ptr<QObject> object(component.createWithInitialProperties({{"cats", cats}}));
  auto& meadow = static_cast<QQuickItem&>(*object);
  meadow.setParentItem(stage.Window().contentItem());
  stage.Window().show();
  double turn = 0;
  return SecondsForTen(stage.Window(), [&] { meadow.setProperty("turn", turn += 0.01); });
}

double PlayAtHome(int cats) {
  const QTemporaryDir data;
  engine::ManualClock clock;
  app::Contexts contexts;
  // Without a server, what is in front is the game's complaint about that.
  ScriptedServer server(":memory:", clock);
  MemoryHttp http;
  app::Game game({.Data = data.path().toStdString(), .IsQuiet = true, .Server = &server, .Http = &http},
                 clock, contexts);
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
    // The tutorial is done already.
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
  return SecondsForTen(game.Stage().Window(), frame);
}

// Phones get warm from more.
void Run() {
  qputenv("QT_QPA_UPDATE_IDLE_TIME", "0");  // draws as soon as something has changed
  constexpr int Cats = 20;
  const double drawing = OnlyDraw(Cats);
  Report("the home screen with 20 cats on the track, against drawing them alone", PlayAtHome(Cats) / drawing,
         1.5, "times");
}

const Benchmark benchmark("home", Run);

}  // namespace
