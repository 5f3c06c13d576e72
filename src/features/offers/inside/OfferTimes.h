/*
 * Keeps the moments at which offers run out, in named lists held by the data service. Nothing is
 * cached: each call reads the whole list, and a change is made on that copy, written back and
 * saved at once. A list that can't be parsed is logged and counts as empty, so the next Set writes
 * a new one in its place.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "engine/Log.h"
#include "settings/Rows.h"

namespace offers {

struct OfferTimeVo {
  std::string Key;  // of the offer
  std::int64_t ExpirationTime = 0;

  JSON_FIELDS(Key, ExpirationTime)
};

struct OfferLeftTimeVo {
  std::vector<OfferTimeVo> OfferTimes;

  // Doesn't look for an earlier row of the same key; OfferTimes::Set removes that first.
  void AddOfferTime(const std::string& key, std::int64_t expirationTime) {
    OfferTimes.push_back({key, expirationTime});
  }
  // The first, or nullptr.
  const OfferTimeVo* GetOfferTime(const std::string& key) const {
    // The pointer leads into the vector, so it must not be used after a row is added or removed.
    return settings::RowOrNull(OfferTimes, &OfferTimeVo::Key, key);
  }
  void RemoveOfferTime(const std::string& key) {
    // The distance from the first row gives the index: a row at data() + 2 is erased at begin() +
    // 2. An unknown key changes nothing.
    if (const OfferTimeVo* time = GetOfferTime(key))
      OfferTimes.erase(OfferTimes.begin() + (time - OfferTimes.data()));
  }

  JSON_FIELDS(OfferTimes)
};

// Times that outlive the program, in server seconds, one for each offer.
class OfferTimes {
 public:
  OfferTimes(core::IDataService& data, core::ITimeProvider& time) : _data(data), _time(time) {}

  std::int64_t Now() const { return _time.NetworkTimeS().Value(); }
  template <class TCallback>
  engine::Subscription OnSecond(TCallback callback) {
    return _time.NetworkTimeS().Subscribe(std::move(callback));
  }

  // `list` is one of PreferenceKeys. What lies more than `length` ahead is none: it was set while the clock
  // was ahead.
  std::optional<std::int64_t> Get(const char* list, const std::string& offer, std::int64_t length) const {
    // The copy has to live as long as `time`, which points into it.
    const OfferLeftTimeVo times = Read(list);
    const OfferTimeVo* time = times.GetOfferTime(offer);
    // With Now() at 1000 and a length of 600, a time of 1600 is still returned and 1601 is not. A
    // time already past, such as 900, is returned too, so the caller has to compare it with Now().
    if (!time || time->ExpirationTime > Now() + length) return std::nullopt;
    return time->ExpirationTime;
  }
  void Set(const char* list, const std::string& offer, std::int64_t time) {
    OfferLeftTimeVo times = Read(list);
    times.RemoveOfferTime(offer);
    times.AddOfferTime(offer, time);
    Write(list, times);
  }
  void Forget(const char* list, const std::string& offer) {
    OfferLeftTimeVo times = Read(list);
    // Without a row there is nothing to change, and the save is spared.
    if (!times.GetOfferTime(offer)) return;
    times.RemoveOfferTime(offer);
    Write(list, times);
  }

 private:
  OfferLeftTimeVo Read(const char* list) const {
    try {
      // Only JSON errors are turned into an empty list; other exceptions reach the caller.
      return _data.GetObject<OfferLeftTimeVo>(list);
    } catch (const engine::json::Error& error) {
      engine::Log::Error("[OfferTimes] " + std::string(list) + " can't be read: " + error.what());
      return {};
    }
  }
  void Write(const char* list, const OfferLeftTimeVo& times) {
    _data.SetObject(list, times);
    _data.Save();
  }

  core::IDataService& _data;
  core::ITimeProvider& _time;
};

}  // namespace offers
