#pragma once

#include "features/board/BoardSignals.h"
#include "features/board/view/HangarsFieldView.h"
#include "features/home/IHomePlaces.h"
#include "features/profile/ProfileSignals.h"
#include "ui/effects/FxAnimation.h"

namespace board {

// The experience of a merge flies from its hangar to the player's picture.
class HangarsFxController : public engine::IInitializable {
 public:
  HangarsFxController(engine::SignalBus& bus, HangarsFieldView& field, home::IHomePlaces& home,
                      ui::FxAnimation& flights, ui::FxPool<ui::ExperienceFxView>& experience)
      : _bus(bus), _field(field), _home(home), _flights(flights), _experience(experience) {}

  void Initialize() override {
    _subscription = _bus.Subscribe<SignalHangarUprgade>([this](const SignalHangarUprgade& signal) {
      _flights.DOMove(_experience, _field.Hangar(signal.UpgradedHangar).ScreenPosition(),
                      _home.Avatar().ScreenPosition(), _field.Effects, 1,
                      [this] { _bus.Fire<profile::SignalExperienceFxFinish>(); });
    });
  }

 private:
  engine::SignalBus& _bus;
  HangarsFieldView& _field;
  home::IHomePlaces& _home;
  ui::FxAnimation& _flights;
  ui::FxPool<ui::ExperienceFxView>& _experience;
  engine::Subscription _subscription;
};

}  // namespace board
