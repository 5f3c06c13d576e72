/*
 * Signs the player in with Google and passes the account's token to the game server, then to
 * Firebase. Initialize starts a dependency check, and until OnDependencies has reported success
 * SignIn and SignOut do nothing but log or return. The platform's answers to the check and to
 * SignIn go through OnMainThread before they touch the service. The server's answer to the log-in
 * isn't handled here, but OwnerChangeService follows the request in case it gets lost.
 */
#include "features/account/inside/FirebaseGoogleAuthService.h"

#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"

namespace account {

namespace {

using engine::Log;

constexpr const char* GoogleFireBase = "googleFirebase";  // what the server calls this way to log in

}  // namespace

template <class TAnswer>
std::function<void(const TAnswer&)> FirebaseGoogleAuthService::OnMainThread(
    void (FirebaseGoogleAuthService::*take)(const TAnswer&)) {
  // The loop is captured by itself because reading it through this would touch a service that may
  // be gone. The token is tested inside the posted call, so a service destroyed between the answer
  // and its turn in the loop is left alone too.
  return [this, take, &loop = _loop, token = std::weak_ptr(_token)](const TAnswer& answer) {
    loop.Post([this, take, token, answer] {
      if (!token.expired()) (this->*take)(answer);
    });
  };
}

void FirebaseGoogleAuthService::Initialize() {
  // Without a platform object _isInitialized stays false, which also keeps SignIn and SignOut from
  // using the null pointer.
  if (_google) _google->CheckDependencies(OnMainThread(&FirebaseGoogleAuthService::OnDependencies));
}

void FirebaseGoogleAuthService::OnDependencies(const IGoogleSignIn::Availability& availability) {
  _isInitialized = availability.IsAvailable;
  if (_isInitialized) {
    Log::Info("[FirebaseGoogleAuthService]  Firebase Initialize:");
  } else if (availability.Error.empty()) {
    Log::Info("[FirebaseGoogleAuthService] Could not resolve all Firebase dependencies: " +
              availability.Status);
  } else {
    Log::Error("[FirebaseGoogleAuthService] Dependency check was not completed. Error : " +
               availability.Error);
  }
}

void FirebaseGoogleAuthService::SignIn() {
  if (!_isInitialized) {
    Log::Error("[FirebaseGoogleAuthService] SignIn before Firebase was initialized");
    return;
  }
  Log::Info("[FirebaseGoogleAuthService] Calling SignIn");
  _google->SignIn(_clientId.WebClientId, OnMainThread(&FirebaseGoogleAuthService::OnSignedIn));
}

void FirebaseGoogleAuthService::OnSignedIn(const IGoogleSignIn::Outcome& outcome) {
  if (outcome.IsCancelled) {
    Log::Info("[FirebaseGoogleAuthService] Canceled");
  } else if (!outcome.User) {
    Log::Info("[FirebaseGoogleAuthService] Got Error: " + outcome.Error);
  } else {
    Log::Info("[FirebaseGoogleAuthService] Welcome: " + outcome.User->DisplayName + "!");
    Log::Info("[FirebaseGoogleAuthService] Email = " + outcome.User->Email);
    // The waiting popup opens only once there is a user, so a cancelled or failed sign-in has none
    // to close.
    _bus.Fire<ui::SignalOpenWaiting>();
    _owner.Follow(_webSockets.GoogleAuthorize(outcome.User->IdToken, GoogleFireBase));
    SignInWithGoogleOnFirebase(outcome.User->IdToken);
  }
}

void FirebaseGoogleAuthService::SignInWithGoogleOnFirebase(const std::string& idToken) {
  try {
    _google->SignInFederated(idToken, [](const std::string& error) {
      Log::Info("[FirebaseGoogleAuthService] " + (error.empty() ? "Sign In Successful." : error));
    });
  } catch (const std::exception& error) {
    // From here on SignIn is refused and SignOut returns early, until a dependency check succeeds
    // again. The log-in already sent to the server isn't withdrawn.
    _isInitialized = false;
    _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
    Log::Error(std::string("method SignInWithGoogleOnFirebase is failed ") + error.what());
  }
}

void FirebaseGoogleAuthService::SignOut() {
  if (!_isInitialized) return;
  Log::Info("[FirebaseGoogleAuthService] Calling SignOut");
  try {
    _google->SignOut();
  } catch (const std::exception&) {
    // The exception stops here so that the caller can go on: LogOutService restarts the game right
    // after this call.
    Log::Error("[FirebaseGoogleAuthService] Google wasn't autentified, skipping signin out");
  }
}

}  // namespace account
