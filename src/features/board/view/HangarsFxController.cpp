#include "features/board/view/HangarsFxController.h"

#include "features/board/BoardSignals.h"
#include "features/profile/ProfileSignals.h"
#include "ui/WindowNames.h"

namespace board {

void HangarsFxController::Initialize() {
  // It can be found only while the home screen is in front, but stays where it is.
  _subscriptions += _bus.Subscribe<ui::SignalFocusWindow>(
      ui::EWindowLayer::Local, [this](const ui::SignalFocusWindow& signal) {
        if (_avatar || signal.Window->Name() != ui::WindowNames::HOME) return;
        _avatar = &_elements.GetElement("GameplayHudAvatar").Marked();
      });
  _subscriptions += _bus.Subscribe<SignalHangarUprgade>([this](const SignalHangarUprgade& signal) {
    if (!_avatar) return;
    _flights.DOMove(_experience, _field.Hangar(signal.UpgradedHangar).ScreenPosition(),
                    _avatar->ScreenPosition(), _field.Effects, 1,
                    [this] { _bus.Fire<profile::SignalExperienceFxFinish>(); });
  });
}

}  // namespace board
