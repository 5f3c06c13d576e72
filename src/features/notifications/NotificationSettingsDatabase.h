#pragma once

#include "engine/Json.h"
#include "features/notifications/NotificationSignals.h"
#include "settings/Rows.h"

namespace notifications {

struct SimpleNotificationSettingsVo {
  EAlertType Type = EAlertType::FreeSpinsAvailable;
  int NotificationID = 0;
  std::vector<std::string> HeaderKeys;  // one of them is drawn each time
  std::vector<std::string> DescriptionKeys;

  void Describe(engine::json::Fields& f) {
    f("Type", Type);
    f("NotificationID", NotificationID);
    f("HeaderKeys", HeaderKeys);
    f("DescriptionKeys", DescriptionKeys);
  }
};

struct NotificationDelaySettingsVo {
  EAlertType Type = EAlertType::FreeSpinsAvailable;
  int Seconds = 0;

  void Describe(engine::json::Fields& f) {
    f("Type", Type);
    f("Seconds", Seconds);
  }
};

struct NotificationSettingsDatabase {
  std::vector<SimpleNotificationSettingsVo> Settings;
  std::vector<NotificationDelaySettingsVo> Delays;
  int NotificationOffsetInSeconds = 0;  // added to every time
  int TournamentCloseAlertOffsetInMinutes = 0;
  int BingoSeasonStartAlertOffsetInMinutes = 0;
  int BingoSeasonCloseAlertOffsetInMinutes = 0;
  int QuestRewardOffsetNotifications = 0;    // seconds
  int TournamentNotificationsOffsetted = 0;  // days

  const SimpleNotificationSettingsVo& GetSettings(EAlertType type) const {
    return settings::FindRow(Settings, &SimpleNotificationSettingsVo::Type, type,
                             "[NotificationSettings] There is no such notification settings for type: ");
  }
  const NotificationDelaySettingsVo& GetDelay(EAlertType type) const {
    return settings::FindRow(Delays, &NotificationDelaySettingsVo::Type, type,
                             "[NotificationSettings] There is no such notification delay for type: ");
  }

  void Describe(engine::json::Fields& f) {
    f("Settings", Settings);
    f("Delays", Delays);
    f("NotificationOffsetInSeconds", NotificationOffsetInSeconds);
    f("TournamentCloseAlertOffsetInMinutes", TournamentCloseAlertOffsetInMinutes);
    f("BingoSeasonStartAlertOffsetInMinutes", BingoSeasonStartAlertOffsetInMinutes);
    f("BingoSeasonCloseAlertOffsetInMinutes", BingoSeasonCloseAlertOffsetInMinutes);
    f("QuestRewardOffsetNotifications", QuestRewardOffsetNotifications);
    f("TournamentNotificationsOffsetted", TournamentNotificationsOffsetted);
  }
};

}  // namespace notifications
