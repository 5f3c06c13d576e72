#include "features/account/inside/LogOutService.h"

#include "ui/PopupSignals.h"

namespace account {

void LogOutService::Initialize() {
  // Whatever the server says: the new start shows whose device this is.
  _reply = _bus.Subscribe<SignalOnLogOut>([this] {
    _google.SignOut();
    _game.Restart();
  });
}

void LogOutService::LogOut() {
  _saves.MakeSaves();
  _bus.Fire<ui::SignalOpenWaiting>();
  _owner.Follow(_webSockets.LogOut());
}

}  // namespace account
