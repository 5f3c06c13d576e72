#include "net/Journal.h"

#include "core/PreferenceKeys.h"
#include "core/StartupSignals.h"
#include "engine/Log.h"

namespace net {

namespace {

constexpr std::int64_t LongestLife = 24 * 60 * 60;  // of an entry that was never booked

}  // namespace

void Journal::Initialize() {
  try {
    _entries = _data.GetObject<std::vector<Entry>>(core::PreferenceKeys::Journal);
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[Journal] It can't be read: ") + error.what());
  }
  const std::int64_t now = _time.NetworkTimeS().Value();
  std::erase_if(_entries,
                [now](const Entry& entry) { return !entry.IsBooked && now - entry.Time > LongestLife; });

  _subscriptions += _bus.Subscribe<SignalRequestEnded>(this, &Journal::OnEnded);
  // What the server told meanwhile is lost too.
  _subscriptions += _bus.Subscribe<SignalConnectionOpened>([this](const SignalConnectionOpened& signal) {
    if (signal.IsOpen) AskWhatTheServerHas();
  });
  AskWhatTheServerHas();
}

bool Journal::Write(const std::string& id, const std::string& kind, std::string what) {
  _entries.push_back({id, kind, std::move(what), _time.NetworkTimeS().Value()});
  Store();
  if (!_data.HasFailed()) return true;
  _entries.pop_back();
  _data.SetObject(core::PreferenceKeys::Journal, _entries);
  _bus.Fire(core::SignalError{core::ErrorType::Notification, "Error.NothingSaved"});
  return false;
}

Journal::Entry* Journal::FindOpen(const std::string& requestId) {
  if (_delivered.contains(requestId)) return nullptr;
  const auto entry = std::find_if(_entries.begin(), _entries.end(),
                                  [&](const Entry& e) { return e.Id == requestId && !e.IsBooked; });
  return entry == _entries.end() ? nullptr : &*entry;
}

void Journal::Book(Entry& entry, std::string what) {
  entry.What = std::move(what);
  entry.IsBooked = true;
  Store();
  _delivered.insert(entry.Id);
  // By then the entities have what is delivered now.
  _save = _timers.NextFrame([this] { _bus.Fire<SignalDelivered>(); });
}

std::vector<std::string> Journal::TakeBooked(const std::string& kind) {
  std::vector<std::string> taken;
  for (const Entry& entry : _entries) {
    if (entry.Kind != kind || !entry.IsBooked || !_delivered.insert(entry.Id).second) continue;
    taken.push_back(entry.What);
  }
  if (!taken.empty()) _save = _timers.NextFrame([this] { _bus.Fire<SignalDelivered>(); });
  return taken;
}

bool Journal::IsWaiting(const std::string& kind) const {
  return std::any_of(_entries.begin(), _entries.end(), [&](const Entry& entry) {
    return entry.Kind == kind && !entry.IsBooked && _sent.contains(entry.Id);
  });
}

void Journal::ForgetDelivered() {
  if (std::erase_if(_entries, [this](const Entry& entry) { return _delivered.contains(entry.Id); }) > 0) {
    _data.SetObject(core::PreferenceKeys::Journal, _entries);
  }
}

void Journal::OnEnded(const SignalRequestEnded& signal) {
  if (_sent.erase(signal.Id) == 0) return;
  if (signal.IsLost) {
    // The server may have done it. Its answer to this question begins with its last successes.
    if (_webSockets.CheckConnection()) AskWhatTheServerHas();
  } else if (!signal.Status.IsSuccess()) {
    std::erase_if(_entries, [&](const Entry& entry) { return entry.Id == signal.Id; });
    Store();
  }
}

void Journal::AskWhatTheServerHas() {
  _webSockets.GetMyBalancesWithRounding();
  _webSockets.GetUserInfo();
}

// Twice, so that damage to a file doesn't take it.
void Journal::Store() {
  _data.SetObject(core::PreferenceKeys::Journal, _entries);
  _data.SaveTwice();
}

}  // namespace net
