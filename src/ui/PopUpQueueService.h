/*
 * Declares the queue behind IPopUpQueueService: waiting popups sit in a deque, and the services it
 * works with come in by reference. Those must outlive it, since it owns just the queue and its
 * subscriptions.
 */
#pragma once

#include <deque>

#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "features/tutorial/TutorialContext.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/IPopUpQueueService.h"
#include "ui/IUiFilterService.h"

namespace ui {

class PopUpQueueService : public IPopUpQueueService, public engine::IInitializable {
 public:
  PopUpQueueService(engine::SignalBus& bus, engine::Timers& timers, IWindowState& windows,
                    IUiFilterService& touches, tutorial::TutorialContext& tutorial,
                    const settings::GameSettingsDatabase& settings)
      : _bus(bus),
        _timers(timers),
        _windows(windows),
        _touches(touches),
        _tutorial(tutorial),
        _settings(settings) {}

  void Initialize() override;

  using IPopUpQueueService::AddPopUp;
  // The base's templates build an element and call this, so each way of adding ends here. Without
  // the using line above, this declaration would hide them.
  void AddPopUp(PopUpQueueElementVo element) override;
  int Count() const override { return static_cast<int>(_queue.size()); }

 private:
  bool IsHomeFree() const;
  void CheckQueue();
  void Open();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  IWindowState& _windows;
  IUiFilterService& _touches;
  tutorial::TutorialContext& _tutorial;
  // Refers to the database itself, so values assigned by a later remote configuration are seen
  // here too.
  const settings::GameSettingsDatabase& _settings;
  std::deque<PopUpQueueElementVo> _queue;
  engine::Subscription _delay;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
