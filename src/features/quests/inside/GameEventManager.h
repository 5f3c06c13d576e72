/*
 * Declares the store of game counters: a collector holds the totals and listeners of one lifetime,
 * and the manager owns three of them and chooses by EventLifeType. Loading and saving go through
 * the data service, which must outlive the manager.
 */
#pragma once

#include <deque>

#include "core/IDataService.h"
#include "features/quests/IGameEventManager.h"

namespace quests {

// The counters of one lifetime, in the order in which they came.
class EventCollector {
 public:
  engine::Subscription Subscribe(const std::string& key, IGameEventManager::Callback callback);
  int Get(const std::string& key) const;
  void Add(const std::string& key, int value);
  // Keeps the key with 0 and tells nobody, unlike Clear.
  void ResetValue(const std::string& key);
  // Drops the key and its total silently. Its listeners stay and hear of the next addition, which
  // starts from 0.
  void Remove(const std::string& key);
  // Those who subscribed stay, and are told 0.
  void Clear();

  void Load(const core::IDataService& data, const char* preference);
  void Save(core::IDataService& data, const char* preference) const;

 private:
  using Listeners = engine::CallList<const std::string&, int>;

  // Searched from the front on each access. A vector keeps the order in which keys were first
  // counted, and they are stored in that order too.
  std::vector<std::pair<std::string, int>> _events;
  std::deque<std::pair<std::string, Listeners>> _listeners;  // which a callback may prolong
};

class GameEventManager : public IGameEventManager {
 public:
  explicit GameEventManager(core::IDataService& data);

  engine::Subscription Subscribe(EventLifeType type, const std::string& key, Callback callback) override {
    return Collector(type).Subscribe(key, std::move(callback));
  }
  int GetKeyValue(EventLifeType type, const std::string& key) override { return Collector(type).Get(key); }
  void AddValueCollector(EventLifeType type, const std::string& key, int value) override {
    Collector(type).Add(key, value);
  }
  void AddValueAllCollectors(const std::string& key, int value) override;
  void ResetValueCollector(EventLifeType type, const std::string& key) override {
    Collector(type).ResetValue(key);
  }
  void RemoveValueCollector(EventLifeType type, const std::string& key) { Collector(type).Remove(key); }
  void RemoveValueAllCollectors(const std::string& key);
  void ClearCollerctor(EventLifeType type) { Collector(type).Clear(); }
  // Those of the session and of the day: a new day has begun.
  void ClearAllCollectors();
  void SaveCollectors() override;

 private:
  EventCollector& Collector(EventLifeType type);

  core::IDataService& _data;
  EventCollector _allTimeCollector;
  // Neither loaded nor saved, so it starts empty with each run.
  EventCollector _sessionsCollector;
  EventCollector _dayCollector;
};

}  // namespace quests
