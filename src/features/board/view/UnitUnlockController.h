/*
 * Holds the panel that presents a new unit level, the service that moves its pictures, and the
 * controller that drives both. The controller fills the view when the level is reached and calls
 * the service when the window is shown. The service keeps the running tween, which goes on
 * changing the view after PlayAnimation has returned. UnitUnlockWindow ties the controller to its
 * window name.
 */
#pragma once

#include "engine/ui/Skeleton.h"
#include "features/board/BoardSignals.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/board/inside/UnlockedUnitAnimationDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace board {

class UnitUnlockView : public ui::UiView {
 public:
  // The skeleton is set up here because it needs the tweens; the other parts need just the parent
  // and a name.
  UnitUnlockView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent), NewUnitAnimation(this, "newUnitAnimation", tweens) {}

  ui::Button Close{this, "close"};
  // Declared after Close, so the button it points to is already constructed.
  tutorial::SelectElementView SelectClose{&Close};
  ui::Text UnitName{this, "unitName"};
  ui::Text UnitLevelText{this, "unitLevelText"};
  // The result of the merge. The two images below show its halves, and PlayAnimation moves all
  // three.
  ui::Image UnitSprite{this, "unitSprite"};
  ui::Image LeftUnitImage{this, "leftUnitImage"};
  ui::Image RightUnitImage{this, "rightUnitImage"};
  // Only their fill, for bars.
  ui::Image Speed{this, "speed"};
  ui::Image Earnings{this, "earnings"};
  ui::Text Income{this, "income"};
  // Hidden when the unit is of the highest level; otherwise the picture below shows the next level
  // in its locked look.
  ui::Object NextUnit{this, "nextUnit"};
  ui::Image NextUnitSprite{this, "nextUnitSprite"};
  ui::Skeleton NewUnitAnimation;
};

// Two equal units run into each other, and the new one comes out.
class UnlockedUnitVisualService {
 public:
  UnlockedUnitVisualService(engine::Tweens& tweens, const UnlockedUnitAnimationDatabase& animations)
      : _tweens(tweens), _animations(animations) {}

  // The tween's callback keeps a reference to the view, so the view has to live as long as the
  // animation plays.
  void PlayAnimation(UnitUnlockView& view);

 private:
  engine::Tweens& _tweens;
  const UnlockedUnitAnimationDatabase& _animations;
  // Starting another animation replaces this handle, so the service keeps hold of one at a time.
  engine::PlayingTween _playing;
};

// Celebrates the first unit of its level.
class UnitUnlockController : public ui::UiController<UnitUnlockView>, public engine::IInitializable {
 public:
  UnitUnlockController(UnitUnlockView& view, engine::SignalBus& bus, const ItemsDatabase& catalogue,
                       const SpriteUnitsDatabase& looks, profile::PlayerProfileContext& player,
                       UnlockedUnitVisualService& visuals, const ui::ILocalizationProvider& texts,
                       ui::ISoundsPoolManager& sounds, ui::IVibrationService& vibration,
                       net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _catalogue(catalogue),
        _looks(looks),
        _player(player),
        _visuals(visuals),
        _texts(texts),
        _sounds(sounds),
        _vibration(vibration),
        _analytics(analytics) {}

  void Initialize() override;

 private:
  // Only prepares the panel. Movement and sound wait for OnShowWindow, since the player may not
  // see the window yet.
  void OnNewUnitLevel(const SignalNewUnitLevel& signal);
  void OnShowWindow(const ui::SignalShowWindow& signal);

  engine::SignalBus& _bus;
  const ItemsDatabase& _catalogue;
  const SpriteUnitsDatabase& _looks;
  profile::PlayerProfileContext& _player;
  UnlockedUnitVisualService& _visuals;
  const ui::ILocalizationProvider& _texts;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  net::IAnalyticsWrapper& _analytics;
  // Holds the handlers for both signals and the close button, which all use this controller.
  engine::Subscriptions _subscriptions;
};

// Needs to be a type of its own, since OnShowWindow recognises the window by a dynamic_cast to it.
struct UnitUnlockWindow
    : ui::WindowOf<ui::WindowNames::UNIT_UNLOCK, UnitUnlockController, ui::EScreenPart::TutorialFinger> {};

}  // namespace board
