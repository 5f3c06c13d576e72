#pragma once

#include <QCoreApplication>
#include <QTemporaryDir>
#include <ctime>

#include "app/Contexts.h"
#include "app/Game.h"
#include "tests/MemoryHttp.h"

// The whole game in its game scene, with nobody to answer it, in a folder that goes with it. It moves by
// Frame alone.
class GameOffScreen {
 public:
  GameOffScreen() {
    Wait(10);  // the start stands still then
    _game.Scenes().Load("GameScene", engine::ESceneMode::Single,
                        [this] { _game.Scenes().RunContext("GameContext"); });
    Wait(10);
  }

  // Its processor time in milliseconds: all but Qt's drawing, since there is no window to draw in.
  double Frame() {
    _clock.Advance(1.0 / 60);
    const std::clock_t start = std::clock();
    QCoreApplication::sendPostedEvents();
    _game.RunFrame();
    return static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC * 1e3;
  }
  // The average of so many.
  double Wait(int frames) {
    double sum = 0;
    for (int i = 0; i < frames; ++i) sum += Frame();
    return sum / frames;
  }

  engine::Scope& Scope() { return *_game.Scenes().FindContext("GameContext"); }
  app::Contexts& Contexts() { return _contexts; }
  ui::Stage& Stage() { return _game.Stage(); }

 private:
  const QTemporaryDir _data;
  engine::ManualClock _clock;
  app::Contexts _contexts;
  MemoryHttp _http;
  app::Game _game{{.Data = _data.path().toStdString(), .IsQuiet = true, .Http = &_http}, _clock, _contexts};
};
