// The way from the map's edge to a new location, and the description of one ahead.
#pragma once

#include "core/IProgressSaveService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "engine/ui/Animation.h"
#include "features/board/GameContext.h"
#include "features/boss_fight/IBossFightService.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace profile {

class LevelLocationConfirmView : public ui::UiView {
 public:
  // Sets up two clips for Animator: Idle, and a closing one of 0.5 seconds, whose length decides
  // when StartFight runs.
  LevelLocationConfirmView(ui::Node* parent, engine::Tweens& tweens);
  void SetCurrentLevel(const std::string& sprite) { CurrentLevel.Set(sprite); }

  ui::Button NextButton{this, "nextButton"};
  ui::Image CurrentLevel{this, "currentLevel"};  // the location that the player leaves
  ui::Animation Animator;
};

// Leads to the boss.
class LevelLocationConfirmController : public ui::UiController<LevelLocationConfirmView>,
                                       public engine::IInitializable {
 public:
  LevelLocationConfirmController(LevelLocationConfirmView& view, engine::SignalBus& bus,
                                 engine::Timers& timers, board::GameContext& game,
                                 PlayerProfileContext& player, const LevelLocationSettingsDatabase& settings,
                                 ILevelLocationsService& locations, core::IProgressSaveService& saves,
                                 boss_fight::IBossFightService* bossFight)
      : UiController(view),
        _bus(bus),
        _timers(timers),
        _game(game),
        _player(player),
        _settings(settings),
        _locations(locations),
        _saves(saves),
        _bossFight(bossFight) {}

  void Initialize() override;

 protected:
  // Goes back to Idle, as the last showing may have ended on the closing clip, and closes the
  // window at once if the move isn't possible.
  void OnShow() override;

 private:
  // True if there is a boss fight service, the locations allow a transition and the service can
  // start. The tests stop at the first no, so a null _bossFight is never called.
  bool CanFight();
  void Close();
  // Runs from the timer that the button sets, and asks CanFight anew, as things may have changed
  // during the clip.
  void StartFight();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  board::GameContext& _game;
  PlayerProfileContext& _player;
  const LevelLocationSettingsDatabase& _settings;
  ILevelLocationsService& _locations;
  core::IProgressSaveService& _saves;
  // Null means that there is no fight to lead to; CanFight is then false and the window closes as
  // it is shown.
  boss_fight::IBossFightService* const _bossFight;
  engine::Subscription _click;
  // The wait for the closing clip. While it is active, further presses of the button are ignored.
  engine::Subscription _leaving;
};

struct LevelLocationConfirmWindow
    : ui::PopUpOf<ui::WindowNames::LEVEL_LOCATION_CONFIRM, LevelLocationConfirmController> {};

class LocationInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text LocationName{this, "locationName"};
  ui::Image LocationImage{this, "locationImage"};
  ui::Text ProfitValueText{this, "profitValueText"};
  ui::Text NeededPellorLvlText{this, "neededPellorLvlText"};
  ui::Button CloseButton{this, "closeButton"};
};

// Describes one location. Its content changes only on a request, so the window shows whatever the
// last signal brought.
class LocationInfoController : public ui::UiController<LocationInfoView>, public engine::IInitializable {
 public:
  LocationInfoController(LocationInfoView& view, engine::SignalBus& bus,
                         const LevelLocationSettingsDatabase& settings,
                         const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _settings(settings), _texts(texts) {}

  void Initialize() override;

 private:
  // Falls back to the location's raw name when the texts have none for it, shows a Multiply of 3
  // as "x3", and hides the needed level for a location that is open.
  void OnRequest(const SignalLocationInfoRequest& signal);

  engine::SignalBus& _bus;
  const LevelLocationSettingsDatabase& _settings;
  const ui::ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

struct LocationInfoWindow : ui::PopUpOf<ui::WindowNames::LOCATION_INFO, LocationInfoController> {};

}  // namespace profile
