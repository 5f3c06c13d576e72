/*
 * Gives hangars their moving pictures: items that appear, leave and merge, boxes that open, and
 * effects taken from a pool. HangarsFieldController passes each item that enters or leaves a
 * hangar to ShowItem and HideItem, while the overrides are reached through IHangarVisualService.
 * What leaves is remembered for a moment in a list, so that a merge can find where its other half
 * came from. All collaborators are held by reference and have to outlive the service.
 */
#pragma once

#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/board/GameContext.h"
#include "features/board/IHangarVisualService.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/board/view/HangarsFieldView.h"
#include "features/board/view/HiddenItemImagesView.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/IconsDatabase.h"
#include "ui/VibrationService.h"
#include "ui/effects/FxPool.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace board {

// Shows how units and boxes come into their hangars, how boxes open, and that resting units are alive.
class HangarVisualService : public IHangarVisualService, public engine::IInitializable {
 public:
  HangarVisualService(HangarsFieldView& field, GameContext& game, engine::SignalBus& bus,
                      engine::Timers& timers, const SpriteUnitsDatabase& looks,
                      const ui::IconsDatabase& icons, const ui::CommonAnimationsDatabase& animations,
                      const unit_shop::UnitLevelColorDatabase& levelColors,
                      ui::FxPool<HiddenItemImagesView>& effects, ui::ISoundsPoolManager& sounds,
                      ui::IVibrationService& vibration, core::Random& random)
      : _field(field),
        _game(game),
        _bus(bus),
        _timers(timers),
        _looks(looks),
        _icons(icons),
        _animations(animations),
        _levelColors(levelColors),
        _effects(effects),
        _sounds(sounds),
        _vibration(vibration),
        _random(random) {}

  void Initialize() override;

  // ShowItem and HideItem are not part of the interface, so whoever calls them needs this concrete
  // class, as HangarsFieldController does.
  void ShowItem(ItemEntity& item, HangarItemView& hangar);
  void HideItem(HangarItemView& hangar);
  void UseBox(core::Uid hangarUid, std::function<void()> callback) override;
  engine::Tween FadeBossFightHangars(engine::Color color, double seconds) override;
  void LookAtBossFightHangars(engine::Vector2 shift, double zoom) override;
  void CheerInBossFight() override;

 private:
  void ShowUnit(const ItemEntity& unit, HangarItemView& hangar);
  void Merge(int level, HangarItemView& hangar);
  void Hop();
  // From its hangar, or from the player's hand.
  struct Leaving {
    std::string Picture;
    engine::Vector2 From;
    bool ByHand;
  };
  // The other half of a merge, of which nothing is known but that it left its hangar in this frame.
  Leaving TakeLeaving(const std::string& picture, const HangarItemView& hangar);
  HiddenItemImagesView& SpawnEffect(const HangarItemView& hangar);

  HangarsFieldView& _field;
  GameContext& _game;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const SpriteUnitsDatabase& _looks;
  const ui::IconsDatabase& _icons;
  const ui::CommonAnimationsDatabase& _animations;
  const unit_shop::UnitLevelColorDatabase& _levelColors;
  ui::FxPool<HiddenItemImagesView>& _effects;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  int _cheers = 0;
  core::Random& _random;
  // Declared before the two subscriptions below, so it is destroyed after them and outlives their
  // callbacks.
  std::vector<Leaving> _leaving;
  engine::Subscription _forgetting;
  engine::Subscription _hopping;
};

}  // namespace board
