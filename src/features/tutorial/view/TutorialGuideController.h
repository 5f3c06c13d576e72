/*
 * Ties a pop-up with a message and a close button to the running tutorial. The controller only
 * reads the tutorial's state and finds its text by the names of tutorial and step.
 */
#pragma once

#include "features/tutorial/ITutorialService.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace tutorial {

class TutorialGitView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Text Message{this, "message"};
};

// Says what the running step is about.
class TutorialGuideController : public ui::UiController<TutorialGitView>, public engine::IInitializable {
 public:
  TutorialGuideController(TutorialGitView& view, engine::SignalBus& bus, const ITutorialService& tutorial,
                          const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _tutorial(tutorial), _texts(texts) {}

  void Initialize() override;

 protected:
  // The message is set only here, so a step that changes while the window stays open leaves it as
  // it was.
  void OnShow() override;

 private:
  engine::SignalBus& _bus;
  const ITutorialService& _tutorial;
  const ui::ILocalizationProvider& _texts;
  engine::Subscription _closing;
};

struct TutorialGuideWindow : ui::PopUpOf<ui::WindowNames::TUTORIAL_GUIDE, TutorialGuideController> {};

}  // namespace tutorial
