#pragma once

#include "engine/FrameLoop.h"
#include "features/account/IGoogleSignIn.h"
#include "features/account/inside/OwnerChangeService.h"

namespace account {

// By which Google knows the game. Filled for builds that sign in with it.
struct GoogleClientId {
  std::string WebClientId;

  JSON_FIELDS(WebClientId)
};

// Registers and logs in with a Google account: the server takes the account's token in place of a password.
class FirebaseGoogleAuthService : public engine::IInitializable {
 public:
  FirebaseGoogleAuthService(engine::SignalBus& bus, engine::FrameLoop& loop, net::IWebSockets& webSockets,
                            OwnerChangeService& owner, const GoogleClientId& clientId, IGoogleSignIn* google)
      : _bus(bus),
        _loop(loop),
        _webSockets(webSockets),
        _owner(owner),
        _clientId(clientId),
        _google(google) {}

  // Whether there is such a thing on this platform.
  bool IsSupported() const { return _google; }

  void Initialize() override;
  // The reply is SignalOnLogin.
  void SignIn();
  void SignOut();

 private:
  void OnDependencies(const IGoogleSignIn::Availability& availability);
  void OnSignedIn(const IGoogleSignIn::Outcome& outcome);
  void SignInWithGoogleOnFirebase(const std::string& idToken);
  // The platform answers on threads of its own, and perhaps after the scene has ended.
  template <class TAnswer>
  std::function<void(const TAnswer&)> OnMainThread(void (FirebaseGoogleAuthService::*take)(const TAnswer&));

  engine::SignalBus& _bus;
  engine::FrameLoop& _loop;
  net::IWebSockets& _webSockets;
  OwnerChangeService& _owner;
  const GoogleClientId& _clientId;
  IGoogleSignIn* const _google;
  bool _isInitialized = false;
  const std::shared_ptr<const char> _token = std::make_shared<char>();
};

}  // namespace account
