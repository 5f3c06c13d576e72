/*
 * Passes the platform's pause, focus and quit on as signals, and holds play back after a pause
 * until two questions are answered. OnPause notes the server time and, on return, Ask sends both
 * requests and keeps their ids in _questions. OnAnswer strikes each id out: the last good answer
 * resumes play, while one bad answer restarts the game.
 */
#include "session/lifecycle/ApplicationEventService.h"

#include "core/PreferenceKeys.h"

namespace session {

void ApplicationEventService::Initialize() {
  _subscriptions += _lifecycle.OnPause([this](bool isPause) { OnPause(isPause); });
  _subscriptions += _lifecycle.OnFocus([this](bool isFocus) { _bus.Fire(core::SignalAppFocus{isFocus}); });
  _subscriptions += _lifecycle.OnQuit([this] { _bus.Fire<core::SignalApplicationQuit>(); });
  _subscriptions +=
      _bus.Subscribe<core::SignalServerTimeSuccess>([this](const core::SignalServerTimeSuccess& signal) {
        // TimeProvider sets the new time before it fires this signal, so WasAhead() compares the
        // server's fresh time with _left.
        OnAnswer(signal.RequestId, signal.IsSuccess && !WasAhead());
      });
  _subscriptions += _bus.Subscribe<net::SignalRetrieveServerProgress>(
      [this](const net::SignalRetrieveServerProgress& signal) {
        const net::RetrieveProgressValue& value = signal.Value;
        // Whoever begins with a tutorial saves nothing until its end: the server still has what he has
        // loaded.
        const bool wasElsewhere =
            value.isRemoteSave && value.userProgress != _data.GetString(core::PreferenceKeys::DataProfile);
        OnAnswer(value.RequestId, value.status.IsSuccess() && !wasElsewhere);
      });
  // What got lost with the connection is asked again when that is back.
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& end) {
    if (end.IsLost && _webSockets.CheckConnection()) OnAnswer(end.Id, false);
  });
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen && !_questions.empty()) Ask();
      });
}

void ApplicationEventService::OnPause(bool isPause) {
  if (isPause) {
    _questions.clear();
    _left = _time.NetworkTimeMM().Value();
    _bus.Fire(core::SignalApplicationPause{true});
  } else {
    Ask();
  }
}

void ApplicationEventService::Ask() {
  _questions = {_webSockets.RetrieveProgress(), _webSockets.GetServerTime()};
}

bool ApplicationEventService::WasAhead() const {
  constexpr std::int64_t HourMs = 60 * 60 * 1000;
  // With _left at 10:00, an answer of 09:30 passes, and one of 08:59 means that the clock was
  // ahead.
  return _time.NetworkTimeMM().Value() < _left - HourMs;
}

void ApplicationEventService::OnAnswer(const std::string& request, bool mayGoOn) {
  // Answers to others' requests or to an earlier return aren't in the set and change nothing.
  if (_questions.erase(request) == 0) return;
  if (!mayGoOn) {
    _questions.clear();
    _loading.Restart();
  } else if (_questions.empty()) {
    _bus.Fire(core::SignalApplicationPause{false});
  }
}

}  // namespace session
