/*
 * Turns signals of other features and replies of the server into notifications scheduled on the
 * device. Each handler works out a delay in seconds; ScheduleAlert then checks the player's
 * switches, draws texts from the settings and converts the delay to a point on the device's clock.
 * Coming back to the game cancels the alerts about the player's absence and reports the
 * notification that was opened. Nothing is scheduled until Initialize has subscribed.
 */
#include "features/notifications/inside/ApplicationNotificationsService.h"

#include "core/LifecycleSignals.h"
#include "core/StringExtensions.h"
#include "engine/EnumNames.h"
#include "features/account/AccountSignals.h"
#include "features/bingo/BingoSignals.h"
#include "features/quests/QuestSignals.h"
#include "features/tournaments/TournamentSignals.h"

namespace notifications {

namespace {

// The switch that the player turns off to hear no more of this. Bingo has only the one for all.
bool core::StoredSettings::*SwitchOf(EAlertType type) {
  using Stored = core::StoredSettings;
  switch (type) {
    case EAlertType::OffileEarningsMaxedOut:
      return &Stored::OfflineEarning;
    case EAlertType::FreeSpinsAvailable:
      return &Stored::SpinNotification;
    case EAlertType::WoodenLootboxUpdated:
      return &Stored::LootboxNotification;
    case EAlertType::QuestsUpdated:
      return &Stored::QuestsUpdated;
    case EAlertType::QuestReward:
      return &Stored::ForgotReward;
    case EAlertType::TournamentClosing:
      return &Stored::Tournaments;
    case EAlertType::TournamentStart:
    case EAlertType::TournamentEnd:
    case EAlertType::TournamentPlayerInactivity:
    case EAlertType::TournamentIncreaseActivity:
      return &Stored::GroupTournaments;
    // ScheduleAlert already requires AllNotification, so for bingo its second check adds nothing.
    case EAlertType::BingoSeasonStart:
    case EAlertType::BingoSeasonClose:
      return &Stored::AllNotification;
  }
  throw std::out_of_range("[ApplicationNotificationsService] There is no such notification");
}

}  // namespace

void ApplicationNotificationsService::Initialize() {
  // For signals without a time: the delay is looked up when the signal comes, not at Initialize.
  const auto byDelay = [this](EAlertType type) {
    return [this, type](const auto&) -> std::int64_t { return _database.GetDelay(type).Seconds; };
  };
  Announce<SignalOfflineEarningsAppNotification>(
      EAlertType::OffileEarningsMaxedOut,
      [](const SignalOfflineEarningsAppNotification& signal) { return signal.MaxOfflineTime; });
  Announce<SignalFreeSpinsAppNotification>(
      EAlertType::FreeSpinsAvailable, [this](const SignalFreeSpinsAppNotification& signal) {
        // Milliseconds on both sides, cut to whole seconds. A spin that is already due gives zero
        // or less, which ScheduleAlert drops.
        return (signal.NextSpinTime.time_since_epoch().count() - _time.NetworkTimeMM().Value()) / 1000;
      });
  Announce<SignalFreeLootboxAppNotification>(
      EAlertType::WoodenLootboxUpdated,
      [](const SignalFreeLootboxAppNotification& signal) { return signal.NextLootboxTime / 1000; });
  Announce<quests::SignalQuestRewardAppNotification>(EAlertType::QuestReward,
                                                     [this](const quests::SignalQuestRewardAppNotification&) {
                                                       return _database.QuestRewardOffsetNotifications;
                                                     });
  // Stays skips the cancelling that Announce does for Replaced before it schedules.
  Announce<SignalTournamentStartNotification>(EAlertType::TournamentStart,
                                              byDelay(EAlertType::TournamentStart), EEarlier::Stays);
  Announce<SignalTournamentEndNotification>(
      EAlertType::TournamentEnd,
      [](const SignalTournamentEndNotification& signal) { return signal.TimeToTournamentEnd; },
      EEarlier::Stays);
  Announce<SignalTournamentInactivityNotification>(EAlertType::TournamentPlayerInactivity,
                                                   byDelay(EAlertType::TournamentPlayerInactivity));
  Announce<SignalTournamentActivityNotification>(EAlertType::TournamentIncreaseActivity,
                                                 byDelay(EAlertType::TournamentIncreaseActivity));
  ListenToServer();

  _subscriptions += _bus.Subscribe<SignalNotificationCancel>(
      [this](const SignalNotificationCancel& signal) { CancelNotification(signal.AlertType); });
  _subscriptions += _bus.Subscribe<account::SignalOnLogOut>([this](const account::SignalOnLogOut& signal) {
    // After a failed logout the alerts are kept.
    if (signal.Value.status.IsSuccess()) _device.CancelAll();
  });
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (signal.IsPause) return;
        // They speak of an absence that is over.
        for (const EAlertType type :
             {EAlertType::OffileEarningsMaxedOut, EAlertType::QuestReward,
              EAlertType::TournamentPlayerInactivity, EAlertType::TournamentIncreaseActivity}) {
          // Alerts of other types, such as free spins, stay scheduled.
          CancelNotification(type);
        }
        _device.ForgetDelivered();
        const std::string opened = _device.TakeOpened();
        // The text is the CallbackData that ScheduleAlert set. When it is empty there is nothing
        // to report.
        if (!opened.empty()) _bus.Fire(SignalOpenedFromNotification{opened});
      });
}

template <class TSignal, class TDelay>
void ApplicationNotificationsService::Announce(EAlertType type, TDelay delay, EEarlier earlier) {
  // type, delay and earlier are copied into the handler, which is called long after Announce has
  // returned.
  _subscriptions += _bus.Subscribe<TSignal>([this, type, delay, earlier](const TSignal& signal) {
    // Done before the checks in ScheduleAlert, so the old alert goes even if the new one isn't
    // scheduled.
    if (earlier == EEarlier::Replaced) CancelNotification(type);
    ScheduleAlert(delay(signal), type);
  });
}

void ApplicationNotificationsService::ListenToServer() {
  _subscriptions += _bus.Subscribe<quests::SignalQuestsReply>([this](const quests::SignalQuestsReply& reply) {
    if (!reply.Value.status.IsSuccess()) return;
    ScheduleAlert((reply.Value.EndDateMM - _time.NetworkTimeMM().Value()) / 1000, EAlertType::QuestsUpdated);
  });
  _subscriptions += _bus.Subscribe<tournaments::SignalHardCurrencyLeaderboardList>(
      [this](const tournaments::SignalHardCurrencyLeaderboardList& reply) {
        if (!reply.Value.status.IsSuccess()) return;
        // Days to minutes, to match the other offset. With 2 days and a closing offset of -60 the
        // sum is -2940 minutes, 49 hours before UpdateAt.
        const int early = _database.TournamentNotificationsOffsetted * 24 * 60;
        ScheduleAround(reply.Value.UpdateAt, _database.TournamentCloseAlertOffsetInMinutes - early,
                       EAlertType::TournamentClosing);
      });
  _subscriptions +=
      _bus.Subscribe<bingo::SignalBingoSeasonInfo>([this](const bingo::SignalBingoSeasonInfo& signal) {
        const bingo::BingoSeasonInfo& season = signal.BingoSeasonInfo;
        // After a season the next start is announced, during one its end. Both times are the last
        // update plus a span in milliseconds; other states schedule nothing.
        if (season.SeasonState == bingo::ESeasonState::AfterActivity) {
          ScheduleAround(season.LastUpdateTimeMs + season.SeasonStartDelayMs,
                         _database.BingoSeasonStartAlertOffsetInMinutes, EAlertType::BingoSeasonStart);
        } else if (season.SeasonState == bingo::ESeasonState::InProgress) {
          ScheduleAround(season.LastUpdateTimeMs + season.SeasonDurationMs,
                         _database.BingoSeasonCloseAlertOffsetInMinutes, EAlertType::BingoSeasonClose);
        }
      });
}

// Schedules an alert offsetInMinutes away from a moment given in milliseconds of network time; a
// negative offset comes before it.
void ApplicationNotificationsService::ScheduleAround(std::int64_t milliseconds, int offsetInMinutes,
                                                     EAlertType type) {
  const std::int64_t offset = offsetInMinutes * 60LL;
  const std::int64_t left = (milliseconds - _time.NetworkTimeMM().Value()) / 1000;
  // More time than the offset's size has to be left, which keeps the sum above zero. With -90
  // minutes, or -5400 seconds, 7200 seconds left give a delay of 1800, while 5000 left give no
  // alert.
  if (left > std::abs(offset)) ScheduleAlert(left + offset, type);
}

void ApplicationNotificationsService::ScheduleAlert(std::int64_t delay, EAlertType type) {
  const bool isWanted = _switches.AllNotification && _switches.*SwitchOf(type);
  if (!isWanted || delay <= 0) return;
  const SimpleNotificationSettingsVo& alert = _database.GetSettings(type);
  const std::string& nick = _player.Nick().Value;
  const std::string name = nick.empty() ? _texts.Find("Ui.Career.Guest") : nick;
  // The delay is relative and is added to the device's clock, so a difference between that clock
  // and network time doesn't shift the alert. A delay of 3600 with a common offset of 60 becomes
  // 3,660,000 milliseconds from now.
  const std::int64_t seconds = delay + _database.NotificationOffsetInSeconds;
  _device.Schedule(alert.NotificationID, {.Title = Draw(alert.HeaderKeys),
                                          .Text = core::Format(Draw(alert.DescriptionKeys), {name}),
                                          .Time = _loop.Clock().UnixMilliseconds() + seconds * 1000,
                                          .CallbackData = engine::EnumName(type)});
}

std::string ApplicationNotificationsService::Draw(const std::vector<std::string>& keys) {
  // Each list needs at least one key: at() throws instead of reading past the end.
  return _texts.Find(keys.at(static_cast<size_t>(_random.Range(0, static_cast<int>(keys.size())))));
}

}  // namespace notifications
