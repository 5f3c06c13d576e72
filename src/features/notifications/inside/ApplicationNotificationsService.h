#pragma once

#include "core/ISettingsService.h"
#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/Notifications.h"
#include "engine/SignalBus.h"
#include "features/notifications/NotificationSettingsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "ui/localization/ILocalization.h"

namespace notifications {

// Turns what features announce into notifications, as far as the player wants them.
class ApplicationNotificationsService : public engine::IInitializable {
 public:
  ApplicationNotificationsService(engine::SignalBus& bus, engine::FrameLoop& loop,
                                  engine::Notifications& device, core::ITimeProvider& time,
                                  core::ISettingsService& settings,
                                  const NotificationSettingsDatabase& database, core::Random& random,
                                  profile::PlayerProfileContext& player,
                                  const ui::ILocalizationProvider& texts)
      : _bus(bus),
        _loop(loop),
        _device(device),
        _time(time),
        _switches(settings.GetSetting()),
        _database(database),
        _random(random),
        _player(player),
        _texts(texts) {}

  void Initialize() override;

 private:
  // Schedules it whenever the signal is fired. `delay` says in how many seconds.
  enum class EEarlier { Replaced, Stays };
  template <class TSignal, class TDelay>
  void Announce(EAlertType type, TDelay delay, EEarlier earlier = EEarlier::Replaced);
  void ListenToServer();
  // Some minutes before or after a time of the server's, but not when that time is as near already.
  void ScheduleAround(std::int64_t milliseconds, int offsetInMinutes, EAlertType type);
  // In so many seconds, if the player wants it now. A switch changes nothing about what is planned.
  void ScheduleAlert(std::int64_t delay, EAlertType type);
  void CancelNotification(EAlertType type) { _device.Cancel(_database.GetSettings(type).NotificationID); }
  std::string Draw(const std::vector<std::string>& keys);

  engine::SignalBus& _bus;
  engine::FrameLoop& _loop;
  engine::Notifications& _device;
  core::ITimeProvider& _time;
  const core::SettingsVo& _switches;
  const NotificationSettingsDatabase& _database;
  core::Random& _random;
  profile::PlayerProfileContext& _player;
  const ui::ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

}  // namespace notifications
