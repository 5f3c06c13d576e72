#include "features/home/view/GameplayHudController.h"

#include "ui/UiBindings.h"

namespace home {

void GameplayHudController::Initialize() {
  std::erase_if(_handlers,
                [this](const HudTabHandler* handler) { return !ui::HasWindow(_scope, handler->Window()); });
  _subscriptions += _scope.Signals().Subscribe<SignalOpenTab>(this, &GameplayHudController::OnOpenTab);
  for (const HudTabVo& tab : _tabs.hudTabVos) {
    if (HudTabHandler* handler = Find(tab.HudTab)) handler->Initialize(View.hudTabsCollection.Create(), tab);
  }
}

HudTabHandler* GameplayHudController::Find(EHudTab tab) const {
  const auto found = std::find_if(_handlers.begin(), _handlers.end(),
                                  [tab](const HudTabHandler* handler) { return handler->HudTab() == tab; });
  return found == _handlers.end() ? nullptr : *found;
}

void GameplayHudController::OnOpenTab(const SignalOpenTab& signal) {
  HudTabHandler* handler = Find(signal.HudTab);
  // A window without the bar may lead back to the tab from which it was opened.
  const bool isOpen = handler == _selected && IsActive();
  if (!handler || isOpen || !handler->TryOpen()) return;
  if (_selected) _selected->SetSelected(false);
  _selected = handler;
  _selected->SetSelected(true);
}

// The board needs all the room, and a cat can be dropped on the bin.
void GameplayHudController::OnDragging(bool isDragging) { View.SetActive(!isDragging && IsActive()); }

}  // namespace home
