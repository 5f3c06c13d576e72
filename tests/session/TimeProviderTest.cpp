/*
 * Checks the game's clock, which follows the server's time and counts on by itself between
 * replies. The fixture binds the session services into a scope with a manual clock and recording
 * sockets, starts it and notes the time signals as words in one string. Reply plays the server's
 * answer, Wait lets time pass in small frames, and Now reads the clock.
 */
#include "session/TimeProvider.h"

#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "core/TimeSignals.h"
#include "engine/Lifecycle.h"
#include "engine/Preferences.h"
#include "engine/RecordingDevice.h"
#include "session/SessionBindings.h"
#include "tests/net/RecordingWebSockets.h"

namespace {

class TimeProviderTest : public testing::Test {
 protected:
  TimeProviderTest() {
    auto& bus = _scope.Signals();
    bus.Declare<net::SignalServerTime>();
    // What the session services depend on is bound first, and Start comes last, when the scope is
    // complete and the test is already listening.
    _scope.BindInstance<engine::Lifecycle>(_lifecycle);
    _scope.BindInstance<engine::Preferences>(_preferences);
    _scope.Bind<engine::RecordingDevice>().As<engine::IDevice>();
    _scope.BindInstance<net::IWebSockets>(_webSockets);
    session::BindSession(_scope);
    _subscriptions +=
        bus.Subscribe<core::SignalServerTimeSuccess>([this](const core::SignalServerTimeSuccess& signal) {
          _signals += signal.IsSuccess ? "success " : "failure ";
        });
    _subscriptions += bus.Subscribe<core::SignalTimeUpdated>([this] { _signals += "updated "; });
    _scope.Start();
  }

  void Reply(std::int64_t time, net::ErrorCode status = net::ErrorCode::Success) {
    _scope.Signals().Fire(net::SignalServerTime{{{.status = status}, time}});
  }
  // Small steps matter: one large jump counts as a standstill and makes the provider ask for the
  // time.
  void Wait(int seconds) {
    for (int quarter = 0; quarter < seconds * 4; ++quarter) {
      _clock.Advance(0.25);
      _loop.RunFrame();
    }
  }
  // The same moment in milliseconds and in whole seconds.
  std::pair<std::int64_t, std::int64_t> Now() {
    auto& time = _scope.Get<core::ITimeProvider>();
    return {time.NetworkTimeMM().Value(), time.NetworkTimeS().Value()};
  }

  const QTemporaryDir _folder;
  engine::Preferences _preferences{_folder.path().toStdString()};
  engine::Lifecycle _lifecycle;
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  RecordingWebSockets _webSockets;
  engine::Scope _scope{"Project", _loop};
  std::string _signals;
  // Declared after the scope and _signals, so the handlers are gone before what they use.
  engine::Subscriptions _subscriptions;
};

using Times = std::pair<std::int64_t, std::int64_t>;

TEST_F(TimeProviderTest, TakesTheServersTimeAndCountsOn) {
  Wait(2);
  EXPECT_EQ(Now(), Times(2000, 2)) << "before the first reply";
  Reply(10500);
  // 10500 milliseconds are 10 whole seconds: the rest is cut off, not rounded.
  EXPECT_EQ(Now(), Times(10500, 10));
  Wait(3);
  EXPECT_EQ(Now(), Times(13500, 13));
  Reply(5000);
  EXPECT_EQ(Now(), Times(5000, 5)) << "backwards";
  EXPECT_EQ(_signals, "success updated success updated ");
}

TEST_F(TimeProviderTest, KeepsItsTimeWhenAReplyHasNone) {
  Reply(10000);
  _signals.clear();
  // A zero time in a good reply is told like any other but leaves the clock at 10000. A refused
  // reply changes nothing either, even with a time in it, and fires no update.
  Reply(0);
  EXPECT_EQ(_signals, "success updated ");
  _signals.clear();
  Reply(99000, net::ErrorCode::UnknownError);
  EXPECT_EQ(_signals, "failure ");
  EXPECT_EQ(Now(), Times(10000, 10));
}

TEST_F(TimeProviderTest, AsksForTheTimeAfterAStandstill) {
  Reply(10000);
  Wait(100);
  EXPECT_EQ(_webSockets.Sent.size(), 0U);
  // An hour within one frame, as after a sleep of the device. It leads to a single request,
  // although the 100 seconds that follow bring no answer.
  _clock.Advance(3600);
  Wait(100);
  EXPECT_THAT(_webSockets.Sent, testing::ElementsAre(testing::HasSubstr("getServerTime")));
}

}  // namespace
