/*
 * Checks when the keep-alive service gives a connection up and restarts the game, with a clock
 * moved by hand and sockets that only record.
 */
#include "session/lifecycle/KeepAliveService.h"

#include <gtest/gtest.h>

#include "tests/net/RecordingWebSockets.h"

namespace {

// Counts the restarts asked for instead of loading anything.
struct Restarts : session::ISceneLoadingService {
  const session::LoadingProcessor* CurrentProcessor() const override { return nullptr; }
  const std::string& LoadingTextKey() const override { return _none; }
  void LoadGameFromSplash() override {}
  void Restart() override { ++Count; }

  int Count = 0;

 private:
  const std::string _none;
};

TEST(KeepAliveServiceTest, DoesNotGiveUpWhileAHandshakeIsUnderWay) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::Timers timers(loop);
  engine::SignalBus bus;
  bus.Declare<net::SignalConnectionOpened, core::SignalApplicationPause>();
  bus.DeclareWithId<ui::SignalOpenWindow>(ui::EWindowLayer::Local);
  Restarts restarts;
  settings::GameSettingsDatabase settings;
  settings.GameSetting.KeepAliveFrequency = 3;
  settings.GameSetting.KeepAliveAttemptsAmount = 5;
  RecordingWebSockets sockets;
  session::KeepAliveService service(bus, timers, restarts, settings, sockets);
  service.Initialize();
  // Each quarter of a second first runs the frame and then the timers, so no timer is skipped by a
  // long step.
  const auto wait = [&](int seconds) {
    for (int quarter = 0; quarter < seconds * 4; ++quarter) {
      clock.Advance(0.25);
      loop.RunFrame();
      timers.RunTimers();
    }
  };

  sockets.HasHandshake = true;
  bus.Fire(net::SignalConnectionOpened{false});
  // Five attempts, 3 seconds apart, take 15 seconds, so 25 would be enough to give up. Once the
  // handshake is over, one more period brings the restart.
  wait(25);
  EXPECT_EQ(restarts.Count, 0);
  sockets.HasHandshake = false;
  wait(3);
  EXPECT_EQ(restarts.Count, 1);
}

}  // namespace
