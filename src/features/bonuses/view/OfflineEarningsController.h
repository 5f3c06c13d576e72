/*
 * Declares the offline earnings window: a view with two texts and four ways to collect, and the
 * controller behind it. The controller keeps no amounts of its own. It asks the earnings manager,
 * the settings and the parameter context when it needs them, and the ads state decides which
 * buttons are on screen.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/bonuses/OfflineEarningDatabase.h"
#include "features/bonuses/view/BonusPayments.h"
#include "features/economy/ParameterContext.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace bonuses {

// The four buttons are never all visible together; SetAdsState picks one or two of them.
class OfflineEarningsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text MultiplyText{this, "multiplyText"};
  ui::Text EarnedCount{this, "earnedCount"};
  ui::Nested<ui::RibbonedButtonView> FreeButton{this, "freeButton"};
  ui::Nested<ui::RibbonedButtonView> AdButton{this, "adButton"};
  ui::Nested<ui::RibbonedButtonView> NuvelButton{this, "nuvelButton"};
  ui::Nested<ui::RibbonedButtonView> FreeByOfferButton{this, "freeByOfferButton"};
};

class OfflineEarningsController : public ui::UiController<OfflineEarningsView>,
                                  public engine::IInitializable,
                                  public ads::IAdsStateListener {
 public:
  // All arguments are kept as references and have to outlive the controller.
  OfflineEarningsController(OfflineEarningsView& view, BonusPayments& payments,
                            IOfflineEarningManager& earnings, const OfflineEarningDatabase& settings,
                            const economy::ParameterContext& parameters, net::IAnalyticsWrapper& analytics,
                            ui::ISoundsPoolManager& sounds, const ui::ILocalizationProvider& texts)
      : UiController(view),
        _payments(payments),
        _earnings(earnings),
        _settings(settings),
        _parameters(parameters),
        _analytics(analytics),
        _sounds(sounds),
        _texts(texts) {}

  void Initialize() override;
  // Called by Initialize for the starting state and through the listener interface for changes.
  void SetAdsState(ads::EAdsState state) override;

 protected:
  // Fills in texts only; which buttons are visible is left to SetAdsState.
  void OnShow() override;

 private:
  void OnAdClick();
  // Serves both the offer, which passes true without a video, and the callback of Watch.
  void TakeForVideo(bool isWatched);
  // The type tells the manager how the earning was collected: None for the plain button, Ads for
  // video and offer.
  void Take(OfflineEarningType type);

  BonusPayments& _payments;
  IOfflineEarningManager& _earnings;
  const OfflineEarningDatabase& _settings;
  const economy::ParameterContext& _parameters;
  net::IAnalyticsWrapper& _analytics;
  ui::ISoundsPoolManager& _sounds;
  const ui::ILocalizationProvider& _texts;
  // Click handlers capture this, so they are held here and go before the other fields at
  // destruction.
  engine::Subscriptions _subscriptions;
};

// It has no cross: whoever leaves it takes what was earned.
struct OfflineEarningsWindow : ui::PopUpOf<ui::WindowNames::OFFLINE_EARNING, OfflineEarningsController> {};

}  // namespace bonuses
