#include "features/economy/view/EconomyViewBindings.h"

#include "features/economy/view/AllCurrenciesScoreController.h"
#include "features/economy/view/CurveTrackController.h"
#include "ui/UiBindings.h"

namespace economy {

void BindEconomyViews(engine::Scope& scope) {
  ui::BindUiView<AllCurrenciesScoreController, AllCurrenciesScoreView>(scope)
      .As<ICurrencyObserver, profile::IPlayerProfileListener>();
  ui::BindUiView<TrackController, TrackView>(scope).As<ITrackController>();
  ui::BindUiView<CurveTrackController, CurveTrackView>(scope);
}

}  // namespace economy
