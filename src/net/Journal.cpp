#include "net/Journal.h"

#include "core/PreferenceKeys.h"
#include "core/StartupSignals.h"
#include "engine/Log.h"
#include "net/LostRequest.h"

namespace net {

namespace {

constexpr std::ptrdiff_t MostOpen = 50;  // entries that wait for an answer
// How many of the delivered the progress tells, with each upload. All devices share them, and one that was
// left for a day still looks for its own.
constexpr std::ptrdiff_t MostDelivered = 200;

bool Contains(const std::vector<std::string>& ids, const std::string& id) {
  return std::find(ids.begin(), ids.end(), id) != ids.end();
}

}  // namespace

void Journal::Initialize() {
  try {
    _entries = _data.GetObject<std::vector<Entry>>(core::PreferenceKeys::Journal);
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[Journal] It can't be read: ") + error.what());
  }
  _subscriptions += _bus.Subscribe<SignalRequestEnded>(this, &Journal::OnEnded);
  // What the server told meanwhile is lost too.
  _subscriptions += _bus.Subscribe<SignalConnectionOpened>([this](const SignalConnectionOpened& signal) {
    if (signal.IsOpen) AskWhatTheServerHas();
  });
  AskWhatTheServerHas();
}

bool Journal::Write(const std::string& id, const std::string& kind, std::string what) {
  const auto isOpen = [](const Entry& entry) { return !entry.IsBooked; };
  if (std::count_if(_entries.begin(), _entries.end(), isOpen) >= MostOpen) {
    _entries.erase(std::find_if(_entries.begin(), _entries.end(), isOpen));
  }
  _entries.push_back({id, kind, std::move(what)});
  Store();
  if (!_data.HasFailed()) return true;
  _entries.pop_back();
  _data.SetObject(core::PreferenceKeys::Journal, _entries);
  _bus.Fire(core::SignalError{core::ErrorType::Notification, "Error.NothingSaved"});
  return false;
}

Journal::Entry* Journal::FindOpen(const std::string& requestId) {
  if (Contains(_delivered, requestId)) return nullptr;  // though a full disk didn't take the news
  const auto entry = std::find_if(_entries.begin(), _entries.end(),
                                  [&](const Entry& e) { return e.Id == requestId && !e.IsBooked; });
  return entry == _entries.end() ? nullptr : &*entry;
}

void Journal::Book(Entry& entry, std::string what) {
  entry.What = std::move(what);
  entry.IsBooked = true;
  Store();
  Deliver(entry.Id);
}

void Journal::Deliver(const std::string& id) {
  _delivered.push_back(id);
  if (std::ssize(_delivered) > MostDelivered) _delivered.erase(_delivered.begin());
  // By then the entities have what is delivered now.
  _save = _timers.NextFrame([this] { _bus.Fire<SignalDelivered>(); });
}

std::vector<std::string> Journal::TakeBooked(const std::string& kind) {
  std::vector<std::string> taken;
  for (const Entry& entry : _entries) {
    if (entry.Kind != kind || !entry.IsBooked || Contains(_delivered, entry.Id)) continue;
    taken.push_back(entry.What);
    Deliver(entry.Id);
  }
  return taken;
}

bool Journal::IsWaiting(const std::string& kind) const {
  return std::any_of(_entries.begin(), _entries.end(), [&](const Entry& entry) {
    return entry.Kind == kind && !entry.IsBooked && _sent.contains(entry.Id);
  });
}

void Journal::Forget(const std::vector<std::string>& delivered) {
  if (std::erase_if(_entries, [&](const Entry& entry) { return Contains(delivered, entry.Id); }) > 0) {
    _data.SetObject(core::PreferenceKeys::Journal, _entries);
  }
}

void Journal::OnEnded(const SignalRequestEnded& signal) {
  if (signal.Id == _question && !signal.Status.IsSuccess()) {
    _again = _timers.After(AskAgainAfter(_random), [this] { AskWhatTheServerHas(); });
  }
  if (_sent.erase(signal.Id) == 0 || signal.Status.IsSuccess()) return;
  if (!signal.IsLost) {
    std::erase_if(_entries, [&](const Entry& entry) { return entry.Id == signal.Id; });
    Store();
  }
  // A lost call may have been done: the answer begins with the last successes. After a refusal the player has
  // less than the game believes, since another device has spent it.
  if (_webSockets.CheckConnection()) AskWhatTheServerHas();
}

void Journal::AskWhatTheServerHas() {
  _question = _webSockets.GetMyBalancesWithRounding();
  _webSockets.GetUserInfo();
}

// Twice, so that damage to a file doesn't take it.
void Journal::Store() {
  _data.SetObject(core::PreferenceKeys::Journal, _entries);
  _data.SaveTwice();
}

}  // namespace net
