// Features ask for notifications with these, mostly when the player leaves. What is told, and when, is up to
// the settings and to the player's switches.
#pragma once

#include "core/DateTimeHelper.h"

namespace notifications {

enum class EAlertType {
  FreeSpinsAvailable,
  QuestsUpdated,
  OffileEarningsMaxedOut,
  TournamentClosing,
  WoodenLootboxUpdated,
  BingoSeasonStart,
  BingoSeasonClose,
  QuestReward,
  TournamentStart,
  TournamentEnd,
  TournamentPlayerInactivity,
  TournamentIncreaseActivity,
};

struct SignalOfflineEarningsAppNotification {
  int MaxOfflineTime = 0;  // seconds
};
struct SignalFreeSpinsAppNotification {
  core::DateTime NextSpinTime;
};
struct SignalFreeLootboxAppNotification {
  std::int64_t NextLootboxTime = 0;  // from now, in milliseconds
};
struct SignalTournamentStartNotification {};
struct SignalTournamentEndNotification {
  int TimeToTournamentEnd = 0;  // seconds
};
struct SignalTournamentInactivityNotification {};
struct SignalTournamentActivityNotification {};

// Only one that is still to come.
struct SignalNotificationCancel {
  EAlertType AlertType = EAlertType::FreeSpinsAvailable;
};

// The player has come back by a notification.
struct SignalOpenedFromNotification {
  std::string CallbackData;  // which one
};

}  // namespace notifications
