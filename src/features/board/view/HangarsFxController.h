/*
 * Sends an experience effect from an upgraded hangar to the avatar, and fires
 * SignalExperienceFxFinish when it lands. The hangar's view is looked up by uid at that moment, so
 * it must still be in the field.
 */
#pragma once

#include "features/board/view/HangarsFieldView.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/effects/FxAnimation.h"

namespace board {

// The experience of a merge flies from its hangar to the player's picture.
class HangarsFxController : public engine::IInitializable {
 public:
  HangarsFxController(engine::SignalBus& bus, HangarsFieldView& field,
                      const ui::CustomUiMapperManager& elements, ui::FxAnimation& flights,
                      ui::FxPool<ui::ExperienceFxView>& experience)
      : _bus(bus), _field(field), _elements(elements), _flights(flights), _experience(experience) {}

  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  HangarsFieldView& _field;
  const ui::CustomUiMapperManager& _elements;
  ui::FxAnimation& _flights;
  ui::FxPool<ui::ExperienceFxView>& _experience;
  // Null until the home window first gains focus, then kept for good. Upgrades that come before
  // that start no flight.
  const ui::Node* _avatar = nullptr;
  engine::Subscriptions _subscriptions;
};

}  // namespace board
