#pragma once

#include "engine/Timers.h"
#include "engine/Tweens.h"
#include "engine/ui/Animation.h"
#include "features/board/BoardListeners.h"
#include "features/tutorial/ITutorialService.h"
#include "features/tutorial/TutorialSignals.h"
#include "features/tutorial/inside/TutorialBase.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/UiController.h"

namespace tutorial {

class TutorialFingerView : public ui::UiView {
 public:
  TutorialFingerView(ui::Node* parent, engine::Tweens& tweens);

  // Both stand where they point.
  ui::Object Ring{this, "ring"};
  ui::Image Finger{this, "finger"};
  ui::Animation RingMotion;
  ui::Animation FingerMotion;
};

// A paw that taps on an element, or moves from one to another.
class TutorialFingerController {
 public:
  TutorialFingerController(TutorialFingerView& view, const ui::CustomUiMapperManager& elements,
                           engine::Timers& timers, engine::Tweens& tweens)
      : _view(view), _elements(elements), _timers(timers), _tweens(tweens) {}

  void ShowDrag(const std::string& from, const std::string& to);
  void ShowTap(const std::string& name, bool flippable);
  void Hide();

 private:
  void Show(const char* motion, bool flippable);

  TutorialFingerView& _view;
  const ui::CustomUiMapperManager& _elements;
  engine::Timers& _timers;
  engine::Tweens& _tweens;
  engine::Subscription _waiting;
  engine::Subscription _moving;
};

// A ring round what the running step is about, if that step wants one.
class TutorialRingController {
 public:
  TutorialRingController(TutorialFingerView& view, const ui::CustomUiMapperManager& elements,
                         engine::Timers& timers, const TutorialBase& tutorials,
                         const ITutorialService& tutorial)
      : _view(view), _elements(elements), _timers(timers), _tutorials(tutorials), _tutorial(tutorial) {}

  // Round both elements, which may be the same.
  void Show(const std::string& from, const std::string& to);
  void Hide();

 private:
  TutorialFingerView& _view;
  const ui::CustomUiMapperManager& _elements;
  engine::Timers& _timers;
  const TutorialBase& _tutorials;
  const ITutorialService& _tutorial;
  engine::Subscription _waiting;
  engine::Subscription _following;
};

// Lies over every window that a tutorial leads to.
class TutorialViewController : public ui::UiController<TutorialFingerView>,
                               public engine::IInitializable,
                               public board::IGameUnitDraggingListener {
 public:
  TutorialViewController(TutorialFingerView& view, engine::SignalBus& bus, TutorialFingerController& finger,
                         TutorialRingController& ring)
      : UiController(view), _bus(bus), _finger(finger), _ring(ring) {}

  void Initialize() override;
  // Whoever drags a cat needs nobody to show him how.
  void OnDragging(bool isDragging) override { View.Finger.SetOpacity(isDragging ? 0 : 1); }

 private:
  engine::SignalBus& _bus;
  TutorialFingerController& _finger;
  TutorialRingController& _ring;
  engine::Subscriptions _subscriptions;
};

}  // namespace tutorial
