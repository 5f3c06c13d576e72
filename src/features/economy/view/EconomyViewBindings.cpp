/*
 * Registers the currency bar, the track and the road with a scope, each as a controller with its
 * view, and gives each a screen part id under which it is found as AnyUiController.
 */
#include "features/economy/view/EconomyViewBindings.h"

#include "features/economy/view/AllCurrenciesScoreController.h"
#include "features/economy/view/CurveTrackController.h"
#include "ui/UiBindings.h"

namespace economy {

void BindEconomyViews(engine::Scope& scope) {
  ui::BindUiView<AllCurrenciesScoreController, AllCurrenciesScoreView>(scope)
      .As<ICurrencyObserver, profile::IPlayerProfileListener>()
      .WithId(ui::EScreenPart::Currencies)
      .As<ui::AnyUiController>();
  // CurveTrackController's constructor asks for TrackView too, so the road depends on this
  // binding.
  ui::BindUiView<TrackController, TrackView>(scope)
      .As<ITrackController>()
      .WithId(ui::EScreenPart::Track)
      .As<ui::AnyUiController>();
  ui::BindUiView<CurveTrackController, CurveTrackView>(scope)
      .WithId(ui::EScreenPart::Road)
      .As<ui::AnyUiController>();
}

}  // namespace economy
