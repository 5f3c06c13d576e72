/*
 * Holds what the notifications say and when they come, read from JSON. The service finds texts by
 * alert type, and also a delay by type for some signals that bring no time of their own.
 */
#pragma once

#include "engine/Json.h"
#include "features/notifications/NotificationSignals.h"
#include "settings/Rows.h"

namespace notifications {

struct SimpleNotificationSettingsVo {
  EAlertType Type = EAlertType::FreeSpinsAvailable;
  int NotificationID = 0;
  std::vector<std::string> HeaderKeys;  // one of them is drawn each time
  // Drawn independently of the header, so the two lists needn't match in length or order. {0}
  // becomes the player's name.
  std::vector<std::string> DescriptionKeys;

  JSON_FIELDS(Type, NotificationID, HeaderKeys, DescriptionKeys)
};

struct NotificationDelaySettingsVo {
  EAlertType Type = EAlertType::FreeSpinsAvailable;
  int Seconds = 0;

  JSON_FIELDS(Type, Seconds)
};

struct NotificationSettingsDatabase {
  std::vector<SimpleNotificationSettingsVo> Settings;
  std::vector<NotificationDelaySettingsVo> Delays;
  int NotificationOffsetInSeconds = 0;  // added to every time
  // Added to the closing time, so a negative value comes before it: -30 is half an hour earlier.
  int TournamentCloseAlertOffsetInMinutes = 0;
  int BingoSeasonStartAlertOffsetInMinutes = 0;
  int BingoSeasonCloseAlertOffsetInMinutes = 0;
  int QuestRewardOffsetNotifications = 0;    // seconds
  // Subtracted from TournamentCloseAlertOffsetInMinutes: 1 moves the alert 1440 minutes earlier.
  int TournamentNotificationsOffsetted = 0;  // days

  const SimpleNotificationSettingsVo& GetSettings(EAlertType type) const {
    return settings::FindRow(Settings, &SimpleNotificationSettingsVo::Type, type,
                             "[NotificationSettings] There is no such notification settings for type: ");
  }
  const NotificationDelaySettingsVo& GetDelay(EAlertType type) const {
    return settings::FindRow(Delays, &NotificationDelaySettingsVo::Type, type,
                             "[NotificationSettings] There is no such notification delay for type: ");
  }

  JSON_FIELDS(Settings, Delays, NotificationOffsetInSeconds, TournamentCloseAlertOffsetInMinutes,
              BingoSeasonStartAlertOffsetInMinutes, BingoSeasonCloseAlertOffsetInMinutes,
              QuestRewardOffsetNotifications, TournamentNotificationsOffsetted)
};

}  // namespace notifications
