/*
 * Fills the popup for one unlocked content and holds its close button back for a while. Initialize
 * subscribes once; each signal then replaces the icon and texts and starts a delay.
 */
#include "features/content_unlocking/view/ContentUnlockedController.h"

#include "ui/WindowSignals.h"

namespace content_unlocking {

void ContentUnlockedController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalShowContentUnlocked>(this, &ContentUnlockedController::OnContent);
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void ContentUnlockedController::OnContent(const SignalShowContentUnlocked& signal) {
  View.Icon.Set(_icons.Get(signal.GameContent.Icon));
  View.UnlockedText.Set(ui::WithCase(_texts.Find(signal.GameContent.Localization), ui::TextCase::Upper));
  // The same key serves both texts: the title uses it alone, the description adds "Text".
  View.Description.Set(_texts.Find(signal.GameContent.Localization, "Text"));
  // A tap that was meant for the board must not close it unseen.
  View.Close.SetInteractable(false);
  // The callback uses this controller, so the handle is kept as a member.
  _delay =
      _timers.After(_settings.CloseDelayGameContentUnlocked, [this] { View.Close.SetInteractable(true); });
}

}  // namespace content_unlocking
