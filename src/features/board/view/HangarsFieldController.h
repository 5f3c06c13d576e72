/*
 * Joins the board's hangars, the views that show them and the services for dragging, hovering and
 * animation. The board calls it through IHangarsFieldController, the offer of a further hangar
 * through IHangarOfferButton, and changes of the game state through IGameStateListener. These
 * calls share the view map of HangarsFieldView and the flags below. A hangar has to be added
 * before an item can be put in it or taken out, because the item calls look up its view.
 */
#pragma once

#include "engine/Scope.h"
#include "features/board/BoardListeners.h"
#include "features/board/IDragAndDropService.h"
#include "features/board/IHangarOfferButton.h"
#include "features/board/IHangarsFieldController.h"
#include "features/board/view/HangarVisualService.h"
#include "features/board/view/ItemTintSettings.h"
#include "features/boss_fight/BossFightPlatformsDatabase.h"
#include "features/boss_fight/IBossHangarsAnimationController.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/progress/CommandContext.h"
#include "ui/UiController.h"

namespace board {

// A view for each hangar, which is linked to whatever stands there.
class HangarsFieldController : public ui::UiController<HangarsFieldView>,
                               public engine::IInitializable,
                               public IHangarsFieldController,
                               public IHangarOfferButton,
                               public IGameStateListener {
 public:
  // The last argument is a pointer because it may be null; the other collaborators are required
  // and must outlive the controller.
  HangarsFieldController(HangarsFieldView& view, engine::Scope& scope, engine::SignalBus& bus,
                         engine::Tweens& tweens, GameContext& game, progress::CommandContext& commands,
                         HangarVisualService& visuals, IDragAndDropService& drags, IHoverService& hovers,
                         const ItemTintSettings& tints,
                         const boss_fight::BossFightPlatformsDatabase& bossPlatforms,
                         const profile::LevelLocationSettingsDatabase& locations,
                         const content_unlocking::IGameContentUnlockedService& contents,
                         boss_fight::IBossHangarsAnimationController* bossHangars)
      : UiController(view),
        _scope(scope),
        _bus(bus),
        _tweens(tweens),
        _game(game),
        _commands(commands),
        _visuals(visuals),
        _drags(drags),
        _hovers(hovers),
        _tints(tints),
        _bossPlatforms(bossPlatforms),
        _locations(locations),
        _contents(contents),
        _bossHangars(bossHangars) {}

  void Initialize() override;
  void AddHangar(HangarEntity& hangar) override;
  // The type is passed in along with the uid because the view map does not tell which collection a
  // view belongs to.
  void RemoveHangar(core::Uid hangarUid, EHangarType type) override;
  void AddHangarItem(ItemEntity& item, core::Uid hangarUid) override;
  void RemoveHangarItem(core::Uid hangarUid) override;
  void SetCurrentBossFightUnit(int unitIndex) override;
  // The subscription goes to the caller and is not kept in _subscriptions, so the caller decides
  // how long to hold it.
  engine::Subscription ListenOfferButton(std::function<void()> action) override {
    return View.BuyButton.OnClick(std::move(action));
  }
  void SetActiveButton(bool isActive) override;
  void OnGameState(EGameState) override;

 protected:
  // A window that comes in front must not leave a unit hanging from the finger. Regaining the
  // focus needs no work.
  void OnHasFocus(bool inFocus) override {
    if (!inFocus) EndDrag();
  }

 private:
  void SetHangarSprite(const std::string& sprite);
  void ShowParts();
  void EndDrag();
  void Use(const GameItemView& item);

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  GameContext& _game;
  progress::CommandContext& _commands;
  HangarVisualService& _visuals;
  IDragAndDropService& _drags;
  IHoverService& _hovers;
  const ItemTintSettings& _tints;
  const boss_fight::BossFightPlatformsDatabase& _bossPlatforms;
  const profile::LevelLocationSettingsDatabase& _locations;
  const content_unlocking::IGameContentUnlockedService& _contents;
  // Checked before use in SetCurrentBossFightUnit.
  boss_fight::IBossHangarsAnimationController* const _bossHangars;
  // Common hangars added before the first SignalLocationSettings are repainted when it comes.
  std::string _hangarSprite;  // of the player's location
  bool _isGambleOpen = false;
  // What was last asked for through SetActiveButton; a boss fight hides the button without
  // changing this.
  bool _isOfferOpen = false;
  // The callbacks capture this and use the members above. Being declared last, the subscriptions
  // are destroyed first.
  engine::Subscriptions _subscriptions;
};

}  // namespace board
