#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"

namespace bonuses {

// When a boost can be had again. The server and the device both know its last use, and neither alone is
// enough: a new device has no record, and the server may not have heard of the last use.
class BoostCooldown {
 public:
  BoostCooldown(const char* key, int seconds, core::IDataService& data, core::ITimeProvider& time)
      : _key(key),
        _milliseconds(seconds * 1000LL),
        _data(data),
        _time(time),
        _onDevice(data.GetObject<SpeedBoostAdsLimitVo>(key).LastTime) {}

  // In server milliseconds.
  void Learn(std::int64_t lastUse) { _onServer = lastUse; }
  void Start() {
    _onDevice = _time.NetworkTimeMM().Value();
    _data.SetObject(_key, SpeedBoostAdsLimitVo{_onDevice});
    _data.Save();
  }
  // Seconds, 0 when it is ready.
  std::int64_t TimeLeft() const {
    const std::int64_t now = _time.NetworkTimeMM().Value();
    std::int64_t left = 0;
    for (const std::int64_t lastUse : {_onDevice, _onServer}) {
      // What lies ahead of the clock is no last use.
      if (lastUse <= now) left = std::max(left, lastUse + _milliseconds - now);
    }
    return (left + 999) / 1000;
  }

 private:
  struct SpeedBoostAdsLimitVo {
    std::int64_t LastTime = -1;
    int ShowedCount = 0;  // not in use

    JSON_FIELDS(LastTime, ShowedCount)
  };

  const char* const _key;
  const std::int64_t _milliseconds;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  std::int64_t _onDevice = -1;
  std::int64_t _onServer = -1;
};

}  // namespace bonuses
