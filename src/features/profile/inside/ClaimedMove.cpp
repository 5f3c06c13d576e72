/*
 * Carries a move to a new location through to the server, across lost answers and restarts. Claim
 * stores a record and asks where the server has the player; Settle compares that with the record
 * and sends the level-up call; the end of the call drops the record or starts another round.
 */
#include "features/profile/inside/ClaimedMove.h"

#include "core/PreferenceKeys.h"
#include "net/LostRequest.h"

namespace profile {

void ClaimedMove::Initialize() {
  _ends = _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& end) {
    if (_request.empty() || end.Id != _request) return;
    // Cleared before the answer is handled, because AskServer does nothing while a request is
    // under way.
    _request.clear();
    // A server that failed may have done it or not, like one that never answered.
    if (end.IsLost || end.Status == net::ErrorCode::InternalServerError) {
      AskAgainLater();
    } else {
      OnAnswer(end.Status.IsSuccess());
    }
  });
}

void ClaimedMove::OnAnswer(bool isSuccess) {
  const std::optional<Record> record = Find();
  if (isSuccess && record && record->Location > record->Known + 1) {
    // An earlier move may have got lost, and this answer may have been for that one.
    AskServer();
  } else {
    Forget();
  }
}

void ClaimedMove::Claim(int location) {
  const std::optional<Record> former = Find();
  // If 5 is still unconfirmed with 4 known, a claim of 6 keeps 4 as known: the server is told of
  // both moves, one call after the other.
  const bool isNext = former && former->Location == location - 1;
  Store({_webSockets.UserId(), location, isNext ? former->Known : location - 1});
  AskServer();
}

int ClaimedMove::Settle(int serverLocation) {
  const std::optional<Record> record = Find();
  if (!record) return serverLocation;
  // With 4 known and 6 claimed, a reply of 4 or 5 sends the call, while 3 or 6 ends the claim.
  if (serverLocation < record->Known || serverLocation >= record->Location) {
    Forget();
    return serverLocation;
  }
  Store({record->Player, record->Location, serverLocation});
  _request = _webSockets.AdventureMapLevelUp();
  return record->Location;
}

void ClaimedMove::Store(const Record& record) {
  _data.SetObject(core::PreferenceKeys::ClaimedMove, record);
  _data.Save();
}

void ClaimedMove::AskServer() {
  if (IsUnderWay() || !Find()) return;
  _webSockets.GetAdventureMapStats();
  // Covers a reply that never comes; the rounds stop once Find has no record.
  AskAgainLater();
}

void ClaimedMove::AskAgainLater() {
  _again = _timers.After(net::AskAgainAfter(_random), [this] { AskServer(); });
}

std::optional<ClaimedMove::Record> ClaimedMove::Find() const {
  try {
    const auto record = _data.GetObject<Record>(core::PreferenceKeys::ClaimedMove);
    if (record.Location > 0 && record.Player == _webSockets.UserId()) return record;
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[ClaimedMove] ") + error.what());
  }
  return std::nullopt;
}

void ClaimedMove::Forget() {
  _data.Delete(core::PreferenceKeys::ClaimedMove);
  _data.Save();
}

}  // namespace profile
