/*
 * Keeps the counters in three collectors, one for each lifetime, and passes each call on to the
 * right one. An addition changes the total first and then tells the listeners of that key. The
 * counters of the day and of all time are loaded on construction and written by SaveCollectors;
 * those of the session live in memory only. Adding doesn't save, so whoever needs a count to
 * survive must call SaveCollectors afterwards.
 */
#include "features/quests/inside/GameEventManager.h"

#include "core/PreferenceKeys.h"

namespace quests {

namespace {

struct StoredEvents {
  std::vector<std::string> Keys;
  std::vector<int> Values;

  JSON_FIELDS(Keys, Values)
};

template <class TEntries>
auto Find(TEntries& entries, const std::string& key) {
  return std::find_if(entries.begin(), entries.end(), [&](const auto& entry) { return entry.first == key; });
}

}  // namespace

engine::Subscription EventCollector::Subscribe(const std::string& key, IGameEventManager::Callback callback) {
  auto listeners = Find(_listeners, key);
  // Listeners are kept apart from the totals, so one can subscribe to a key that has never been
  // counted.
  if (listeners == _listeners.end()) {
    _listeners.emplace_back(std::piecewise_construct, std::forward_as_tuple(key), std::tuple());
    listeners = std::prev(_listeners.end());
  }
  return listeners->second.Add(std::move(callback), typeid(EventCollector));
}

int EventCollector::Get(const std::string& key) const {
  const auto event = Find(_events, key);
  return event == _events.end() ? 0 : event->second;
}

void EventCollector::Add(const std::string& key, int value) {
  auto event = Find(_events, key);
  // The insertion may move the whole vector, so the iterator it returns has to replace the old
  // one.
  if (event == _events.end()) event = _events.insert(event, {key, 0});
  // Without a sign, since it may go beyond the last number.
  const int total = static_cast<int>(static_cast<unsigned>(event->second) + static_cast<unsigned>(value));
  // Stored before anyone is told, so a callback that asks for the key gets the new total. The
  // callback may itself add new keys and move the vector, which is why the copy in total is passed
  // on and the iterator isn't used again.
  event->second = total;
  const auto listeners = Find(_listeners, key);
  if (listeners != _listeners.end()) listeners->second.Call(key, total);
}

void EventCollector::ResetValue(const std::string& key) {
  const auto event = Find(_events, key);
  if (event != _events.end()) event->second = 0;
}

void EventCollector::Remove(const std::string& key) {
  std::erase_if(_events, [&](const auto& event) { return event.first == key; });
}

void EventCollector::Clear() {
  _events.clear();
  // By index, since a callback may subscribe to a new key and lengthen the deque, which would
  // invalidate iterators. The totals are gone by now, so a callback that reads them gets 0, and
  // what it adds is kept.
  for (size_t i = 0; i < _listeners.size(); ++i) _listeners[i].second.Call(_listeners[i].first, 0);
}

void EventCollector::Load(const core::IDataService& data, const char* preference) {
  try {
    const auto stored = data.GetObject<StoredEvents>(preference);
    // If the lists differ in length, the shorter one decides: 3 keys with 2 values give two
    // counters.
    for (size_t i = 0; i < std::min(stored.Keys.size(), stored.Values.size()); ++i) {
      _events.emplace_back(stored.Keys[i], stored.Values[i]);
    }
  } catch (const engine::json::Error& error) {
    engine::Log::Error("[GameEventManager] The counters in " + std::string(preference) +
                       " can't be read and begin anew: " + error.what());
  }
}

void EventCollector::Save(core::IDataService& data, const char* preference) const {
  StoredEvents stored;
  for (const auto& [key, value] : _events) {
    stored.Keys.push_back(key);
    stored.Values.push_back(value);
  }
  data.SetObject(preference, stored);
}

GameEventManager::GameEventManager(core::IDataService& data) : _data(data) {
  _dayCollector.Load(_data, core::PreferenceKeys::DayEvents);
  _allTimeCollector.Load(_data, core::PreferenceKeys::AllTimeEvents);
}

void GameEventManager::AddValueAllCollectors(const std::string& key, int value) {
  // The listeners of one lifetime are called before the next is raised. A callback on the lifelong
  // counter still sees the old totals of the session and the day.
  _allTimeCollector.Add(key, value);
  _sessionsCollector.Add(key, value);
  _dayCollector.Add(key, value);
}

void GameEventManager::RemoveValueAllCollectors(const std::string& key) {
  _allTimeCollector.Remove(key);
  _sessionsCollector.Remove(key);
  _dayCollector.Remove(key);
}

void GameEventManager::ClearAllCollectors() {
  _sessionsCollector.Clear();
  _dayCollector.Clear();
  // Without this the day's old counters would be loaded again at the next start.
  SaveCollectors();
}

void GameEventManager::SaveCollectors() {
  _dayCollector.Save(_data, core::PreferenceKeys::DayEvents);
  _allTimeCollector.Save(_data, core::PreferenceKeys::AllTimeEvents);
  _data.Save();
}

EventCollector& GameEventManager::Collector(EventLifeType type) {
  switch (type) {
    case EventLifeType::PlayerLife:
      return _allTimeCollector;
    case EventLifeType::Session:
      return _sessionsCollector;
    case EventLifeType::Day:
      return _dayCollector;
  }
  // Reached only by a number outside the enum, such as one cast from data.
  throw std::out_of_range("[GameEventManager] EventLifeType " + std::to_string(static_cast<int>(type)) +
                          " not found");
}

}  // namespace quests
