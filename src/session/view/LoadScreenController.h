/*
 * Shows how far the start has come, with an animation behind the slider. The constructor empties
 * the slider and starts the animation, Tick then follows the processor that is current, and OnHide
 * clears the animation.
 */
#pragma once

#include "engine/ui/Skeleton.h"
#include "session/startup/ISceneLoadingService.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace session {

class LoadScreenView : public ui::UiView {
 public:
  LoadScreenView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent), BackgroundAnimation(this, "backgroundAnimation", tweens) {}

  ui::Skeleton BackgroundAnimation;
  ui::Image ProgressSlider{this, "progressSlider"};  // its fill is the share that is done
  ui::Text LoadingText{this, "loadingText"};
};

// Follows the start that is under way.
class LoadScreenController : public ui::UiController<LoadScreenView>, public engine::ITickable {
 public:
  LoadScreenController(LoadScreenView& view, ISceneLoadingService& loading, ui::ILocalizationProvider& texts,
                       const ui::CommonAnimationsDatabase& animations)
      : UiController(view), _loading(loading), _texts(texts) {
    // Agrees with the initial _currentProgress. Tick skips equal values, so the template's own
    // fill would otherwise stay until the progress first moves.
    View.ProgressSlider.SetFill(0);
    View.BackgroundAnimation.Load(animations.LoadScreen.AnimationAsset);
    View.BackgroundAnimation.Play(animations.LoadScreen.AnimationName, true);
  }

  void Tick() override;
  void OnHide() override { View.BackgroundAnimation.Clear(); }

 private:
  ISceneLoadingService& _loading;
  ui::ILocalizationProvider& _texts;
  // The value shown last. As it starts at 0, a processor that is still at 0 changes neither slider
  // nor text.
  float _currentProgress = 0;
};

struct LoadScreenWindow : ui::WindowOf<ui::WindowNames::LOAD_SCREEN, LoadScreenController> {};

}  // namespace session
