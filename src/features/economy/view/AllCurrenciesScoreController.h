/*
 * Declares the top bar's view and the controller that fills it. The view holds the nodes and wraps
 * the balance texts in observer views; the controller is driven by signals, by fixed ticks and by
 * the profile listener's Init. It keeps references to the services it is given, so they must
 * outlive it.
 */
#pragma once

#include "engine/Scope.h"
#include "features/economy/CurrencyObserverView.h"
#include "features/economy/EconomySignals.h"
#include "features/home/HomeSignals.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/IPlayerProfileListener.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/NotificationDotView.h"
#include "ui/UiController.h"

namespace economy {

class AllCurrenciesScoreView : public ui::UiView {
 public:
  // HardCurrency needs the NuvelUtils besides its text, so it is built here, while the other
  // balances have default initialisers.
  AllCurrenciesScoreView(ui::Node* parent, const NuvelUtils& nuvel)
      : UiView(parent), HardCurrency(_hardText, nuvel) {}

  ui::Object ProfileContainer{this, "profileContainer"};
  ui::Button ProfileButton{this, "profileButton"};
  tutorial::SelectElementView SelectProfile{&ProfileButton};
  ui::NotificationDotView Notification{this, "notification"};
  ui::Text playerLevel{this, "playerLevel"};
  ui::Image Experience{this, "experience"};  // only its fill, for a bar
  // In whole percent, rounded down: a progress of 0.295 reads 29%.
  ui::Text levelPercentage{this, "levelPercentage"};
  ui::Object ScienceContainer{this, "scienceContainer"};
  ui::Object StreakFreezeContainer{this, "streakFreezeContainer"};
  ui::Button BuyScience{this, "buyScience"};
  ui::Button BuyHard{this, "buyHard"};
  ui::Object StatusContainer{this, "statusContainer"};
  ui::Button BuyStatus{this, "buyStatus"};
  ui::Image StatusIcon{this, "statusIcon"};
  ui::Text StatusText{this, "statusText"};  // its key

 private:
  // These texts must stay declared above the observer views. Members are constructed in
  // declaration order, and the views take the texts when they are built.
  ui::Text _softText{this, "softCurrency"};
  ui::Text _scienceText{this, "scienceCurrency"};
  ui::Text _freezeText{this, "streakFreezeCurrency"};
  ui::Text _hardText{this, "hardCurrency"};

 public:
  CurrencyObserverView SoftCurrency{_softText};
  CurrencyObserverView ScienceCurrency{_scienceText};
  CurrencyObserverView StreakFreezeCurrency{_freezeText};
  FractionalCurrencyObserverView HardCurrency;
};

// The bar at the top, which many windows share: balances, and the player's level.
class AllCurrenciesScoreController : public ui::UiController<AllCurrenciesScoreView>,
                                     public engine::IInitializable,
                                     public engine::IFixedTickable,
                                     public ICurrencyObserver,
                                     public profile::IPlayerProfileListener {
 public:
  // Just stores the references; nothing is subscribed or shown until Initialize and Init are
  // called.
  AllCurrenciesScoreController(AllCurrenciesScoreView& view, engine::Scope& scope, engine::SignalBus& bus,
                               engine::Tweens& tweens, net::IAnalyticsWrapper& analytics,
                               profile::IPlayerLevelService& levels, profile::PlayerProfileContext& profile)
      : UiController(view),
        _scope(scope),
        _bus(bus),
        _tweens(tweens),
        _analytics(analytics),
        _levels(levels),
        _profile(profile) {}

  void Initialize() override;
  void FixedTick() override;
  std::vector<CurrencyView> CurrencyViews() override;
  // The level and experience are first shown here, as Initialize does not draw them.
  void Init(profile::PlayerProfileContext& profile) override;

 private:
  void ShowCurrencies(const SignalShowCurrencies& signal);
  void ShowLevel();
  // Called when the experience effect has ended, so the level and the bar change after the effect
  // and not during it.
  void OnExperienceFxFinish();

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  net::IAnalyticsWrapper& _analytics;
  profile::IPlayerLevelService& _levels;
  profile::PlayerProfileContext& _profile;
  // Handle of the bar's animation; the next finished effect puts a new one in its place.
  engine::PlayingTween _growing;
  // Collects the click and signal subscriptions made in Initialize, whose handlers capture this.
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
