/*
 * Checks how the start connects to the server: it tries again at growing intervals, goes on as
 * soon as a handshake is through, and reports an error when none ever is.
 */
#include "session/startup/ServerProcesses.h"

#include <gmock/gmock.h>

#include "tests/net/RecordingWebSockets.h"

using testing::ElementsAreArray;

namespace {

// Notes the second of each attempt and answers from within Connect, so the process must bear a
// reply before Connect has returned.
class SlowLine : public RecordingWebSockets {
 public:
  SlowLine(engine::SignalBus& bus, const engine::FrameLoop& loop) : _bus(bus), _loop(loop) {}
  void Connect() override {
    Attempts.push_back(static_cast<int>(std::lround(_loop.Time())));
    _bus.Fire(net::SignalConnectionOpened{IsThrough});
  }

  std::vector<int> Attempts;

 private:
  engine::SignalBus& _bus;
  const engine::FrameLoop& _loop;
};

TEST(WebsocketsApiInitializationProcessTest, GoesOnWhenAHandshakeIsThroughAfterAll) {
  const struct {
    int Through;
    std::vector<int> Attempts;
    bool HasFailed;
  } cases[] = {
      {1, {0, 1}, false},
      {10, {0, 6, 10}, false},
      {59, {0, 6, 15, 27, 42, 59}, false},
      {100, {0, 6, 15, 27, 42}, true},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.Through);
    engine::ManualClock clock;
    engine::FrameLoop loop(clock);
    engine::Timers timers(loop);
    engine::SignalBus bus;
    bus.Declare<net::SignalConnectionOpened, core::SignalError>();
    SlowLine sockets(bus, loop);
    int completions = 0, errors = 0;
    const auto error = bus.Subscribe<core::SignalError>([&] { ++errors; });
    session::WebsocketsApiInitializationProcess process(bus, timers, sockets);
    sockets.IsConnected = false;
    process.Do([&] { ++completions; });
    for (int quarter = 1; quarter < 70 * 4; ++quarter) {
      clock.Advance(0.25);
      // The line opens just under half a second early, so the next attempt rounds to the second in
      // the table.
      sockets.IsThrough = clock.Seconds() > c.Through - 0.5;
      loop.RunFrame();
      timers.RunTimers();
    }
    EXPECT_THAT(sockets.Attempts, ElementsAreArray(c.Attempts));
    EXPECT_EQ(completions, c.HasFailed ? 0 : 1);
    EXPECT_EQ(errors, c.HasFailed ? 1 : 0);
  }
}

}  // namespace
