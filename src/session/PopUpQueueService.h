/*
 * Opens queued popups one after another, in the order they were added, while the home window is
 * current and no tutorial is active. A new element, a focused local window or a finished tutorial
 * leads to Pause, which blocks touches and starts a timer. Open then lifts the block, takes the
 * front element and checks the queue again.
 */
#pragma once

#include <deque>

#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "features/tutorial/TutorialContext.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/IPopUpQueueService.h"
#include "ui/IUiFilterService.h"

namespace session {

class PopUpQueueService : public ui::IPopUpQueueService, public engine::IInitializable {
 public:
  PopUpQueueService(engine::SignalBus& bus, engine::Timers& timers, ui::IWindowState& windows,
                    ui::IUiFilterService& touches, tutorial::TutorialContext& tutorial,
                    const settings::GameSettingsDatabase& settings)
      : _bus(bus),
        _timers(timers),
        _windows(windows),
        _touches(touches),
        _tutorial(tutorial),
        _settings(settings) {}

  void Initialize() override;

  using ui::IPopUpQueueService::AddPopUp;
  void AddPopUp(ui::PopUpQueueElementVo element) override;
  int Count() const override { return static_cast<int>(_queue.size()); }

 private:
  bool IsHomeFree() const;
  void CheckQueue();
  // Before what waits opens, and after each tutorial.
  void Pause();
  void Open();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  ui::IWindowState& _windows;
  ui::IUiFilterService& _touches;
  tutorial::TutorialContext& _tutorial;
  const settings::GameSettingsDatabase& _settings;
  std::deque<ui::PopUpQueueElementVo> _queue;
  // Active during a pause, so a second Pause returns early instead of starting another timer.
  engine::Subscription _delay;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
