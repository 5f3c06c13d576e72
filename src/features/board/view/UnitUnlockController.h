#pragma once

#include "engine/ui/Animation.h"
#include "features/board/BoardSignals.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/SpriteUnitsDatabase.h"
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
  UnitUnlockView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent),
        Reveal(this, "reveal", tweens, {{.Name = "Idle"}, {.Name = "Reveal", .Seconds = 1.6}}) {}

  ui::Button Close{this, "close"};
  ui::Text UnitName{this, "unitName"};
  ui::Text UnitLevelText{this, "unitLevelText"};
  ui::Image UnitSprite{this, "unitSprite"};
  ui::Image LeftUnitImage{this, "leftUnitImage"};
  ui::Image RightUnitImage{this, "rightUnitImage"};
  ui::Image Speed{this, "speed"};  // only their fill, for bars
  ui::Image Earnings{this, "earnings"};
  ui::Object NextUnit{this, "nextUnit"};
  ui::Image NextUnitSprite{this, "nextUnitSprite"};
  ui::Animation Reveal;
};

// Celebrates the first unit of its level.
class UnitUnlockController : public ui::UiController<UnitUnlockView>, public engine::IInitializable {
 public:
  UnitUnlockController(UnitUnlockView& view, engine::SignalBus& bus, const ItemsDatabase& catalogue,
                       const SpriteUnitsDatabase& looks, const ui::ILocalizationProvider& texts,
                       ui::ISoundsPoolManager& sounds, ui::IVibrationService& vibration,
                       net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _catalogue(catalogue),
        _looks(looks),
        _texts(texts),
        _sounds(sounds),
        _vibration(vibration),
        _analytics(analytics) {}

  void Initialize() override;

 private:
  void OnNewUnitLevel(const SignalNewUnitLevel& signal);
  void OnShowWindow(const ui::SignalShowWindow& signal);

  engine::SignalBus& _bus;
  const ItemsDatabase& _catalogue;
  const SpriteUnitsDatabase& _looks;
  const ui::ILocalizationProvider& _texts;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  net::IAnalyticsWrapper& _analytics;
  engine::Subscriptions _subscriptions;
};

class UnitUnlockWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::UNIT_UNLOCK; }
  void AddControllers() override { AddController<UnitUnlockController>(); }
};

}  // namespace board
