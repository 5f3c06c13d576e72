#include "session/PopUpQueueService.h"

#include "features/tutorial/TutorialSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace session {

void PopUpQueueService::Initialize() {
  _subscriptions +=
      _bus.Subscribe<ui::SignalFocusWindow>(ui::EWindowLayer::Local, this, &PopUpQueueService::CheckQueue);
  // The tutorial still counts as running while its end is being told.
  _subscriptions += _bus.Subscribe<tutorial::SignalTutorialComplete>(
      [this] { _subscriptions += _timers.NextFrame([this] { Pause(); }); });
  CheckQueue();
}

void PopUpQueueService::AddPopUp(ui::PopUpQueueElementVo element) {
  _queue.push_back(std::move(element));
  CheckQueue();
}

bool PopUpQueueService::IsHomeFree() const {
  return _windows.CurrentWindowName() == ui::WindowNames::HOME && !_tutorial.IsTutorialActive();
}

void PopUpQueueService::CheckQueue() {
  if (!_queue.empty()) Pause();
}

void PopUpQueueService::Pause() {
  if (_delay.IsActive() || !IsHomeFree()) return;
  // Without touches, so that the player presses nothing that a popup is about to cover.
  _touches.BlockAll(true);
  _delay = _timers.After(_settings.GameSetting.PopupAppearanceDelay, [this] { Open(); });
}

void PopUpQueueService::Open() {
  _delay.End();
  _touches.BlockAll(false);
  // Something else may have opened meanwhile; then the next focus of the home window tries again.
  if (_queue.empty() || !IsHomeFree()) return;
  const ui::PopUpQueueElementVo element = std::move(_queue.front());
  _queue.pop_front();
  if (element.FireData) element.FireData(_bus);
  if (element.Window) ui::OpenWindow(_bus, *element.Window);
  CheckQueue();
}

}  // namespace session
