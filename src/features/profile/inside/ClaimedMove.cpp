#include "features/profile/inside/ClaimedMove.h"

#include "core/PreferenceKeys.h"

namespace profile {

void ClaimedMove::Initialize() {
  _ends = _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& end) {
    if (_request.empty() || end.Id != _request) return;
    _request.clear();
    // A server that failed may have done it or not, like one that never answered.
    if (!end.IsLost && end.Status != net::ErrorCode::InternalServerError) Forget();
  });
}

void ClaimedMove::Claim(int location) {
  _data.SetObject(core::PreferenceKeys::ClaimedMove, Record{_webSockets.UserId(), location});
  _data.Save();
  _request = _webSockets.AdventureMapLevelUp();
}

int ClaimedMove::Settle(int serverLocation) {
  const std::optional<Record> record = Find();
  if (!record) return serverLocation;
  if (record->Location != serverLocation + 1) {
    Forget();
    return serverLocation;
  }
  _request = _webSockets.AdventureMapLevelUp();
  return record->Location;
}

void ClaimedMove::AskServer() {
  if (!IsUnderWay() && Find()) _webSockets.GetAdventureMapStats();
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
