/*
 * Counts merges as tournament points, keeps them in the preferences, sends them in batches and
 * finds out what became of a batch whose answer was lost. A merge passes from OnMerge to the
 * waiting events, then through AddPoints to the server, and OnRequestEnded takes the answer.
 * TournamentSentData holds the batch whose fate is open, and no other batch leaves while it
 * exists. While _again is active the server is being asked, and its places decide whether the
 * batch is booked or restored.
 */
#include "features/tournaments/inside/TournamentEventsService.h"

#include "core/LifecycleSignals.h"
#include "core/PreferenceKeys.h"
#include "engine/Log.h"
#include "net/LostRequest.h"

namespace tournaments {

using core::PreferenceKeys;

void TournamentEventsService::Initialize() {
  _subscriptions += _bus.Subscribe<board::SignalMergeUnit>(this, &TournamentEventsService::OnMerge);
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (signal.IsPause) SaveEvents();
      });
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>([this] { SaveEvents(); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::Tournament) _isTournamentUnlocked = true;
      });
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &TournamentEventsService::OnRequestEnded);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) AskWhatTheServerHas();
      });
  _subscriptions += _bus.Subscribe<SignalOnGetTournamentInfo>(this, &TournamentEventsService::OnInfo);
  _subscriptions += _bus.Subscribe<SignalOnGetMyPull>(this, &TournamentEventsService::OnPool);

  // The waiting points must be loaded before the sent ones are settled, because Restore rewrites
  // the stored points. With 2 stored and 4 sent but lost, this order gives 6; the other would
  // store the 4 over the 2, load them again and give 8.
  LoadEvents();
  // The places came with the start.
  SettleSent();
}

void TournamentEventsService::OnMerge(const board::SignalMergeUnit& signal) {
  const bool isCounted = _isTournamentUnlocked && _game.GameState().Value == board::EGameState::Game &&
                         Tournament().Type().Value == ETournamentConditionType::Merge;
  if (!isCounted) return;
  // This comes before the pool check, so merges count towards registration even while no pool has
  // started.
  CountForRegistration(1);
  if (!_tournament.IsPoolStarted()) return;
  AddEvents(_events, signal.Level, 1);
  StoreEvents();
}

void TournamentEventsService::CountForRegistration(int score) {
  if (Tournament().IsRegistered() || Tournament().RegisteredAppId().Value != _webSockets.AppId()) return;
  const int count = AddConditionCount(_tournament, score).CurrentConditionCount().Value;
  if (count < _tournament.ConditionCount().Value) return;
  _registration = _webSockets.TournamentRegistration();
  // Set before the answer comes, so that the next merge doesn't register again. The count isn't
  // reset: with 20 needed, a failed attempt at 20 is repeated by the merge that makes 21.
  Tournament().IsRegistered(true);
  DestroyEvents();
}

void TournamentEventsService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  if (signal.Id == _registration) {
    _registration.clear();
    // The next merge tries again, unless the places say that only the answer was lost.
    if (!signal.Status.IsSuccess()) Tournament().IsRegistered(_tournament.IsPoolStarted());
  } else if (signal.Id == _sending) {
    _sending.clear();
    if (signal.IsLost) {
      // The sent record stays, which holds back further batches. Without a connection nothing is
      // asked now; the signal of an opened connection starts it.
      if (!_again.IsActive() && _webSockets.CheckConnection()) AskWhatTheServerHas();
      return;
    }
    const SentPoints sent = TakeSent();
    if (signal.Status.IsSuccess()) {
      for (const EventData& unit : engine::json::Read<TournamentData>(sent.Data).units) {
        // These points are booked but not yet in the places last received, so AddPoints adds them
        // to the player's known score.
        _bookedSincePool += unit.count;
      }
    } else if (sent.TournamentId == Tournament().TournamentId().Value) {
      // Refused points return to the waiting ones only while their own tournament is still the
      // current one.
      Restore(sent.Data);
    }
  }
}

void TournamentEventsService::AskWhatTheServerHas() {
  _webSockets.GetTournamentInfo();
  // The question repeats itself until OnInfo or OnPool ends the timer.
  _again = _timers.After(net::AskAgainAfter(_random), [this] { AskWhatTheServerHas(); });
}

void TournamentEventsService::OnInfo(const SignalOnGetTournamentInfo& signal) {
  if (!signal.Value.status.IsSuccess() || !_again.IsActive()) return;
  // A registered player's places are needed to judge the batch, so OnPool finishes the round.
  // Otherwise it ends here with what is known.
  if (Tournament().IsRegistered() && Tournament().RegisteredAppId().Value == _webSockets.AppId()) {
    _webSockets.GetMyPull();
  } else {
    _again.End();
    SettleSent();
  }
}

void TournamentEventsService::OnPool(const SignalOnGetMyPull& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  _again.End();
  _bookedSincePool = 0;
  // A batch still under way is left to its own answer.
  if (_sending.empty()) SettleSent();
}

// The places are those after the loss.
void TournamentEventsService::SettleSent() {
  if (!_data.Has(PreferenceKeys::TournamentSentData)) return;
  const SentPoints sent = TakeSent();
  const GroupTournamentEntity* own = _tournament.UserPlaceEntity();
  // The recorded score is the total before the batch. If 107 was recorded and 5 points were sent,
  // a score of 107 means they are missing and 112 that they arrived. Without an own place nothing
  // is restored.
  const bool isMissing = own && !own->IsDestroyed() && own->Score().Value <= sent.Score;
  if (isMissing && sent.TournamentId == Tournament().TournamentId().Value) Restore(sent.Data);
}

// Reading also deletes the record, so a batch is settled once.
TournamentEventsService::SentPoints TournamentEventsService::TakeSent() {
  const std::string sent = _data.GetString(PreferenceKeys::TournamentSentData);
  _data.Delete(PreferenceKeys::TournamentSentData);
  return engine::json::Read<SentPoints>(sent);
}

void TournamentEventsService::Restore(const std::string& data) {
  for (const EventData& unit : engine::json::Read<TournamentData>(data).units) {
    // Restored points count towards registration as merges do; for a registered player this call
    // does nothing.
    CountForRegistration(unit.count);
    AddEvents(_events, unit.level, unit.count);
  }
  StoreEvents();
}

void TournamentEventsService::AddPoints() {
  if (!_tournament.IsPoolStarted()) return DestroyEvents();
  // The next wait begins before the checks below, so a sending that is put off gets another try.
  StartEventTimer(_tournament, _time.NetworkTimeS().Value());
  // They wait for the next time while it isn't known what became of the last ones.
  if (_again.IsActive() || _data.Has(PreferenceKeys::TournamentSentData)) return;
  if (_waiting.IsEmpty()) return RemoveEventPrefs();
  const int id = Tournament().TournamentId().Value;
  const std::string data = WriteEvents();
  const GroupTournamentEntity* own = _tournament.UserPlaceEntity();
  // A place showing 100 with 7 points booked since gives 107, the base that SettleSent compares
  // against.
  const std::int64_t score = (own ? own->Score().Value : 0) + _bookedSincePool;
  // The batch moves from the waiting keys to the sent one and is saved before the request goes
  // out. A kill after that leaves it to be settled at the next start, not counted as waiting too.
  _data.SetObject(PreferenceKeys::TournamentSentData, SentPoints{id, data, score});
  RemoveEventPrefs();
  _data.Save();
  _sending = _webSockets.AddPoints(id, data);
  DestroyEvents();
  engine::Log::Info("[TournamentEventsService] AddPoints: " + data);
}

void TournamentEventsService::SaveEvents() {
  if (!_tournament.IsPoolStarted()) return;
  StoreEvents();
  _data.Save();
  engine::Log::Info("[TournamentEventsService] Save Data: " + WriteEvents());
}

// They reach the disk with the board, so that a kill takes back a merge and its point, or neither.
void TournamentEventsService::StoreEvents() {
  const GroupTournamentEntity* clock = _tournament.EventSendingIntervalEntity();
  const std::int64_t left = clock && clock->HasTimerTimeLeft() ? clock->TimerTimeLeft().Seconds : 0;
  // The three keys are written together because LoadEvents restores nothing unless it finds them
  // all. The time left is stored as a duration, so the wait goes on from there at the next start.
  _data.SetString(PreferenceKeys::TournamentEventsData, WriteEvents());
  _data.SetInt(PreferenceKeys::TournamentId, Tournament().TournamentId().Value);
  _data.SetInt(PreferenceKeys::TournamentInterval, static_cast<int>(left));
}

void TournamentEventsService::LoadEvents() {
  int id = 0;
  if (!_data.TryGetInt(PreferenceKeys::TournamentId, id)) return;
  // Points of another tournament are dropped.
  if (id != Tournament().TournamentId().Value) return RemoveEventPrefs();
  std::string data;
  int interval = 0;
  if (!_data.TryGetString(PreferenceKeys::TournamentEventsData, data) ||
      !_data.TryGetInt(PreferenceKeys::TournamentInterval, interval)) {
    return;
  }
  Restore(data);
  // In place of the whole interval that the places have begun: visits may all be shorter than that.
  _tournament.EventSendingIntervalEntity()->ReplaceTimer(_time.NetworkTimeS().Value() + interval);
}

void TournamentEventsService::RemoveEventPrefs() {
  for (const char* key : {PreferenceKeys::TournamentId, PreferenceKeys::TournamentEventsData,
                          PreferenceKeys::TournamentInterval}) {
    _data.Delete(key);
  }
}

std::string TournamentEventsService::WriteEvents() const {
  TournamentData data;
  for (const GroupTournamentEventEntity& event : _waiting) {
    data.units.push_back({event.UnitLevel().Value, event.Score().Value});
  }
  return engine::json::Write(data);
}

void TournamentEventsService::DestroyEvents() {
  // This only marks the entities; a merge later in the same frame can still revive one through
  // AddEvents, counting from zero.
  for (GroupTournamentEventEntity& event : _waiting) event.IsDestroyed(true);
}

}  // namespace tournaments
