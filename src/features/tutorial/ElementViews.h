#pragma once

#include "engine/SignalBus.h"
#include "features/tutorial/TutorialSignals.h"
#include "ui/CustomUiMapperManager.h"

namespace tutorial {

// What the tutorial can ask the player to touch. It can be found once it has its name.
class SelectElementView : public ui::UiElementView {
 public:
  explicit SelectElementView(ui::Node* marked) : UiElementView(marked) {}
  void Initialize(engine::SignalBus& bus, std::string name) {
    _bus = &bus;
    SetName(std::move(name));
  }
  void Highlight() override { _bus->Fire(SignalTutorialSelect{Name(), ElementState::Highlight}); }
  void Reset() override { _bus->Fire(SignalTutorialSelect{Name(), ElementState::Reset}); }

 private:
  engine::SignalBus* _bus = nullptr;
};

// What the tutorial can ask the player to drag.
class DragElementView : public ui::UiElementView, public ui::IDragElement {
 public:
  explicit DragElementView(ui::Node* marked) : UiElementView(marked) {}
  void Initialize(engine::SignalBus& bus, std::string name) {
    _bus = &bus;
    SetName(std::move(name));
  }
  void Highlight(const std::string& start, const std::string& end) override {
    _bus->Fire(SignalTutorialDrag{ElementState::Highlight, start, end});
  }
  void Highlight() override { Highlight("", ""); }
  void Reset() override { _bus->Fire(SignalTutorialDrag{ElementState::Reset, "", ""}); }

 private:
  engine::SignalBus* _bus = nullptr;
};

}  // namespace tutorial
