#pragma once

#include <functional>
#include <string>

// What brings up the generic popups. There is also SignalGameplayNotification, for a short notice.
namespace ui {

// What the congratulation window shows; open it after firing this.
struct SignalRewardClaim {
  std::string Image;  // its name in IconsDatabase
  std::string Text;   // shown as it is
};

// Asks the player and calls back with the answer.
struct SignalConfirmation {
  std::function<void(bool isAgreed)> Callback;
  std::string DescriptionKey;
};

// A request to the server is under way, and nothing may be pressed until its reply. The waiting popup closes
// itself on the replies it knows, and on SignalCloseWaiting.
struct SignalOpenWaiting {};
struct SignalCloseWaiting {};
struct SignalWaitingWindowClosed {};

}  // namespace ui
