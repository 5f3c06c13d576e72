/*
 * Logs the player out: LogOut saves the progress, shows the waiting popup and sends the request,
 * and the server's reply signs out of Google and restarts the game. If that reply gets lost,
 * OwnerChangeService does the restart instead.
 */
#pragma once

#include "core/IProgressSaveService.h"
#include "features/account/AccountSignals.h"
#include "features/account/ILogOutService.h"
#include "features/account/inside/FirebaseGoogleAuthService.h"

namespace account {

class LogOutService : public ILogOutService, public engine::IInitializable {
 public:
  LogOutService(engine::SignalBus& bus, net::IWebSockets& webSockets, OwnerChangeService& owner,
                core::IProgressSaveService& saves, core::IGameRestart& game,
                FirebaseGoogleAuthService& google)
      : _bus(bus), _webSockets(webSockets), _owner(owner), _saves(saves), _game(game), _google(google) {}

  // Has to run before LogOut, or nobody hears the reply.
  void Initialize() override;
  void LogOut() override;

 private:
  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  OwnerChangeService& _owner;
  core::IProgressSaveService& _saves;
  core::IGameRestart& _game;
  FirebaseGoogleAuthService& _google;
  engine::Subscription _reply;
};

}  // namespace account
