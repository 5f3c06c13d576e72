/*
 * Declares the window of a wheel with two rings: the view with its buttons, texts and rings, and
 * the controller that drives both. One ring is in front at a time, and the price is worked out
 * from that ring's spin type. The type and id of the running spin are kept apart from the ring in
 * front. Handlers for buttons, swipes and signals share this state, so a change to one of these
 * fields has to be checked against all of them.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "engine/FrameLoop.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/gamble/inside/SpinRewardService.h"
#include "features/gamble/inside/SpinRewardsInfoDatabase.h"
#include "features/gamble/view/WheelRing.h"
#include "features/notifications/IEnablePushNotificationsService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/NotificationDotView.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace gamble {

class FortunesWheelView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Button SpinByAds{this, "spinByAds"};
  ui::Button SpinByHard{this, "spinByHard"};
  ui::Button ChancesInfoButton{this, "chancesInfoButton"};
  ui::Button SwitchSpinButtonLeft{this, "switchSpinButtonLeft"};
  ui::Button SwitchSpinButtonRight{this, "switchSpinButtonRight"};
  ui::Object SimpleSpinActive{this, "simpleSpinActive"};  // which ring is in front
  ui::Object FreeButtonContainer{this, "freeButtonContainer"};
  ui::Text SpinHardPrice{this, "spinHardPrice"};
  ui::Text CurrentSpin{this, "currentSpin"};
  ui::NotificationDotView FreeSpins{this, "freeSpins"};
  ui::Text TimeLeft{this, "timeLeft"};
  ui::Object TimerRibbon{this, "timerRibbon"};
  ui::Object Swipe{this, "swipe"};
  ui::Nested<WheelRingView> SimpleRing{this, "simpleRing"};
  ui::Nested<WheelRingView> GoldRing{this, "goldRing"};
  // It is given the address of the button in this same view, so the view has to stay where it was
  // constructed for the pointer to hold.
  tutorial::SelectElementView FreeButtonSelectElementView{&SpinByAds};

  void SetButtonInteractable(bool isInteractable);
  void SetCurrentSpin(ESpinType spinType);
};

// The wheel of fortune has two rings. The server picks the prize, and the ring stops on it.
class FortunesWheelController : public ui::UiController<FortunesWheelView>,
                                public engine::IInitializable,
                                public engine::ITickable {
 public:
  // The random source and the sounds manager have no field of their own below, so the constructor
  // is the one place from which they can be handed on.
  FortunesWheelController(FortunesWheelView& view, engine::SignalBus& bus, engine::Timers& timers,
                          const engine::FrameLoop& loop, core::ITimeProvider& time, core::Random& random,
                          net::Journal& journal, net::IWebSockets& webSockets,
                          const SpinRewardsDatabase& rewards, const SpinRewardsInfoDatabase& looks,
                          const SpinRewardService& texts, const ui::ILocalizationProvider& localization,
                          economy::ICurrencyService& currencies, economy::IHardCurrencyUseService& account,
                          economy::NuvelUtils& prices, profile::PlayerProfileContext& player,
                          ui::IVibrationService& vibration, ui::ISoundsPoolManager& sounds,
                          net::IAnalyticsWrapper& analytics,
                          notifications::IEnablePushNotificationsService& notifications);

  void Initialize() override;
  void Tick() override;

 protected:
  void OnShow() override;

 private:
  // Only Gold is asked for, so Hard and Ads both count as the simple ring.
  bool IsGoldInFront() const { return _currentSpinType == ESpinType::Gold; }
  // Of the ring in front.
  core::Decimal SpinPrice() const {
    // Worked out anew on each call and not stored, so the price follows the ring as soon as
    // _currentSpinType changes.
    return _prices.GetCalculatedValue(_rewards.GetByType(_currentSpinType).SpinPrice);
  }
  // Follows the same rule as IsGoldInFront: Ads and Hard both give _simpleRing, and only Gold
  // gives _goldRing. It takes the type as an argument because the last spin need not belong to the
  // ring in front.
  WheelRing& RingOf(ESpinType type) { return type == ESpinType::Gold ? _goldRing : _simpleRing; }
  void RecalculateValues();
  void ShowRewards(WheelRingView& ring, ESpinType type);
  void ActivateFreeSpinButton();

  void OnSpinRewards(const SignalSpinRewardsGame& signal);
  void OnReward(const SignalSpinRewardWin& signal);
  void OnSpinByAds();
  void OnSpinByHard();
  void OnSwitchButtonClick();
  void OnSwipe(const ui::PointerEvent& release);
  void OnChancesInfoClick();

  // False when it can't be kept, and so doesn't begin.
  bool Roll(ESpinType type);
  void OnSpinFailed(const char* why);
  void SetLastSpin(std::int64_t milliseconds);
  void ShowTimeLeft();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const engine::FrameLoop& _loop;
  core::ITimeProvider& _time;
  net::Journal& _journal;
  net::IWebSockets& _webSockets;
  const SpinRewardsDatabase& _rewards;
  const SpinRewardsInfoDatabase& _looks;
  const SpinRewardService& _texts;
  const ui::ILocalizationProvider& _localization;
  economy::ICurrencyService& _currencies;
  economy::IHardCurrencyUseService& _account;
  economy::NuvelUtils& _prices;
  profile::PlayerProfileContext& _player;
  ui::IVibrationService& _vibration;
  net::IAnalyticsWrapper& _analytics;
  notifications::IEnablePushNotificationsService& _notifications;
  WheelRing _simpleRing;
  WheelRing _goldRing;

  ESpinType _currentSpinType = ESpinType::Hard;  // the ring in front
  // It may differ from _currentSpinType. At the start one is Ads and the other Hard, though RingOf
  // gives the simple ring for both.
  ESpinType _spinType = ESpinType::Ads;          // of the last spin
  std::string _spinId;                           // empty while no answer is awaited
  // It needs 64 bits: a signed 32-bit count of milliseconds runs out after about 24.8 days.
  std::int64_t _nextSpinTime = 0;                // when there are free spins again, in server milliseconds
  bool _timerActive = false;
  // The optional keeps "no swipe has begun" apart from a swipe that begins at the point 0, 0.
  std::optional<engine::Vector2> _swipeStart;
  engine::Subscription _swipeEnd;
  engine::Subscription _rest;
  // The subscriptions are declared after the rings and the spin state, so they are destroyed
  // before them, while what the handlers work with still exists.
  engine::Subscriptions _subscriptions;
};

struct FortunesWheelWindow : ui::WindowOf<ui::WindowNames::FORTUNE_WHEEL, FortunesWheelController,
                                          ui::EScreenPart::TutorialFinger, ui::EScreenPart::Currencies> {};

}  // namespace gamble
