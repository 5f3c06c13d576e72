/*
 * Finds out who brought the player. GoogleDynamicLinkService asks the install referrer store and
 * has the frame loop run Read, which fills the string that GetUserId returns. ReferralService
 * waits for the server's reply about the referrer and saves a flag when it was a success.
 */
#include "features/account/inside/ReferralServices.h"

#include "core/PreferenceKeys.h"
#include "engine/Log.h"

namespace account {

namespace {

void Read(const IInstallReferrer::Answer& answer, std::string& userId) {
  constexpr const char* Me = "[GoogleDynamicLinkService] ";
  engine::Log::Info(std::string(Me) + "Install referrer details received!");
  if (answer.HasFailed) {
    engine::Log::Error(std::string(Me) + "Error occurred!");
    if (!answer.Exception.empty()) {
      engine::Log::Error(std::string(Me) + "Exception message: " + answer.Exception);
    }
    engine::Log::Error(std::string(Me) + "Response code: " + std::to_string(answer.ResponseCode));
    return;
  }
  engine::Log::Info(std::string(Me) + "Install referrer: " + answer.Referrer);
  // Otherwise it is an advertisement that brought the player, or the store itself.
  const bool isPlayer = answer.Referrer.find("utm_source") == std::string::npos;
  // "player42" is taken whole as the id; "utm_source=ads" or an empty referrer leaves the id as it
  // was.
  if (isPlayer && !answer.Referrer.empty()) userId = answer.Referrer;
}

}  // namespace

void GoogleDynamicLinkService::Initialize() {
  if (!_store) return;
  // The callback shares the string instead of holding this, so a late answer still has somewhere
  // to go. The loop is held by reference and must outlive it.
  _store->Ask([&loop = _loop, userId = _userId](IInstallReferrer::Answer answer) {
    loop.Post([userId, answer = std::move(answer)] { Read(answer, *userId); });
  });
}

void ReferralService::Initialize() {
  _reply = _bus.Subscribe<SignalPotentialReferrer>([this](const SignalPotentialReferrer& signal) {
    if (!signal.Value.status.IsSuccess()) return;
    _data.SetBool(core::PreferenceKeys::IsPotentialReferrerExists, true);
    _data.Save();
  });
}

}  // namespace account
