// The two windows in which a fight ends.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/Skeleton.h"
#include "features/boss_fight/inside/BossFightService.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/unit_shop/IUnitShopService.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace boss_fight {

class BossVictoryView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button ClaimButton{this, "claimButton"};
  ui::Text SoftReward{this, "softReward"};
  ui::Text SoftMultiplier{this, "softMultiplier"};
};

// What the next location begins with. The player gets it by moving there.
class BossVictoryController : public ui::UiController<BossVictoryView>,
                              public engine::IInitializable,
                              public IBossVictoryController {
 public:
  // Apart from the view, which goes to the base class, the arguments are kept as references, so
  // they must all outlive the controller.
  BossVictoryController(BossVictoryView& view, engine::SignalBus& bus, BossFightService& fight,
                        profile::ILevelLocationsService& locationService,
                        profile::PlayerProfileContext& player,
                        const profile::LevelLocationsDatabase& locations, unit_shop::IUnitShopService& shop,
                        const BossFightSettingsDatabase& settings,
                        const settings::GameSettingsDatabase& gameSettings, ui::IVibrationService& vibration)
      : UiController(view),
        _bus(bus),
        _fight(fight),
        _locationService(locationService),
        _player(player),
        _locations(locations),
        _shop(shop),
        _settings(settings),
        _gameSettings(gameSettings),
        _vibration(vibration) {}

  // The claim button does nothing until this has run.
  void Initialize() override;
  // Takes the player's location level at the time of the call and writes plain texts, which don't
  // follow later changes. Call it again if the level or the settings change.
  void SetReward() override;

 protected:
  // Leaves the texts alone: the window shows whatever SetReward wrote last, so that has to be
  // called separately.
  void OnShow() override { _vibration.StartVibration(ui::EVibrationType::Long); }

 private:
  void Claim();

  engine::SignalBus& _bus;
  BossFightService& _fight;
  profile::ILevelLocationsService& _locationService;
  profile::PlayerProfileContext& _player;
  const profile::LevelLocationsDatabase& _locations;
  unit_shop::IUnitShopService& _shop;
  const BossFightSettingsDatabase& _settings;
  const settings::GameSettingsDatabase& _gameSettings;
  ui::IVibrationService& _vibration;
  // Holds the click handler, which captures this controller and so must not be called after it is
  // gone.
  engine::Subscription _click;
};

// Joins the window's name to its controller, so that CloseWindow can be given the window as a
// type.
struct BossVictoryWindow : ui::PopUpOf<ui::WindowNames::BOSS_VICTORY, BossVictoryController> {};

class BossDefeatView : public ui::UiView {
 public:
  // The skeleton needs the tweens besides its parent and name, so this view can't simply inherit
  // the constructors of UiView as the victory view does.
  BossDefeatView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent), DefeatAnimation(this, "defeatAnimation", tweens) {}
  ui::Button RepeatButton{this, "repeatButton"};
  ui::Skeleton DefeatAnimation;
};

// Plays the defeat animation from OnShow to OnHide, and starts the fight anew when the player asks
// for it. The animation is loaded again each time the window is shown.
class BossDefeatController : public ui::UiController<BossDefeatView>, public engine::IInitializable {
 public:
  BossDefeatController(BossDefeatView& view, engine::SignalBus& bus, BossFightService& fight,
                       const ui::CommonAnimationsDatabase& animations)
      : UiController(view), _bus(bus), _fight(fight), _animations(animations) {}

  void Initialize() override;

 protected:
  void OnShow() override;
  void OnHide() override { View.DefeatAnimation.Stop(); }  // it is still to be seen while the window fades

 private:
  engine::SignalBus& _bus;
  BossFightService& _fight;
  // Asset and animation name are read from here at each OnShow and not kept.
  const ui::CommonAnimationsDatabase& _animations;
  engine::Subscription _click;
};

struct BossDefeatWindow : ui::PopUpOf<ui::WindowNames::BOSS_DEFEAT, BossDefeatController> {};

}  // namespace boss_fight
