#pragma once

#include "engine/SignalBus.h"
#include "ui/IWindow.h"

namespace ui {

struct PopUpQueueElementVo {
  const std::type_info* Window = nullptr;  // may be missing
  std::function<void(engine::SignalBus&)> FireData = nullptr;
};

// Windows that open by themselves wait here: they come one at a time, on the home window, after a short
// pause, and never during a tutorial.
class IPopUpQueueService {
 public:
  virtual ~IPopUpQueueService() = default;

  virtual void AddPopUp(PopUpQueueElementVo element) = 0;
  virtual int Count() const = 0;

  template <class TWindow>
  void AddPopUp() {
    AddPopUp(PopUpQueueElementVo{&typeid(TWindow)});
  }
  // The signal is fired just before the window opens, which fills itself from it.
  template <class TWindow, class TSignal>
  void AddPopUp(TSignal data) {
    AddPopUp(PopUpQueueElementVo{
        &typeid(TWindow), [data = std::move(data)](engine::SignalBus& bus) { bus.Fire<TSignal>(data); }});
  }
};

}  // namespace ui
