/*
 * Runs the wheel screen with its two rings, one for free and hard currency spins and one for gold
 * spins. A click goes through Roll, which notes the spin in the journal, locks the buttons, starts
 * the ring and sends the request. The answer comes back to OnReward, which stops the ring on the
 * prize, or to OnSpinFailed, which resets everything. _spinId ties an answer to the running spin.
 * The countdown to the next free spins runs on network time beside all this.
 */
#include "features/gamble/view/FortunesWheelController.h"

#include "features/economy/EconomySignals.h"
#include "features/economy/Payment.h"
#include "features/gamble/view/FortunesWheelChancesController.h"
#include "features/notifications/NotificationSignals.h"
#include "ui/NotificationSignals.h"

namespace gamble {

using core::DateTimeHelper;
using economy::ECurrencyType;

// Covers the two spin buttons and the way out. Switching rings stays possible during a spin, which
// is why the type being spun is kept apart from the one in front.
void FortunesWheelView::SetButtonInteractable(bool isInteractable) {
  for (ui::Button* button : {&SpinByAds, &SpinByHard, &Close}) button->SetInteractable(isInteractable);
}

void FortunesWheelView::SetCurrentSpin(ESpinType spinType) {
  // The simple ring is chosen with Hard, even though free spins turn it too; Ads would bring the
  // gold side to the front.
  const bool isSimple = spinType == ESpinType::Hard;
  SimpleSpinActive.SetActive(isSimple);
  FreeButtonContainer.SetActive(isSimple);
  SwitchSpinButtonRight.SetInteractable(isSimple);
  SwitchSpinButtonLeft.SetInteractable(!isSimple);
}

FortunesWheelController::FortunesWheelController(
    FortunesWheelView& view, engine::SignalBus& bus, engine::Timers& timers, const engine::FrameLoop& loop,
    core::ITimeProvider& time, core::Random& random, net::Journal& journal, net::IWebSockets& webSockets,
    const SpinRewardsDatabase& rewards, const SpinRewardsInfoDatabase& looks, const SpinRewardService& texts,
    const ui::ILocalizationProvider& localization, economy::ICurrencyService& currencies,
    economy::IHardCurrencyUseService& account, economy::NuvelUtils& prices,
    profile::PlayerProfileContext& player, ui::IVibrationService& vibration, ui::ISoundsPoolManager& sounds,
    net::IAnalyticsWrapper& analytics, notifications::IEnablePushNotificationsService& notifications)
    : UiController(view),
      _bus(bus),
      _timers(timers),
      _loop(loop),
      _time(time),
      _journal(journal),
      _webSockets(webSockets),
      _rewards(rewards),
      _looks(looks),
      _texts(texts),
      _localization(localization),
      _currencies(currencies),
      _account(account),
      _prices(prices),
      _player(player),
      _vibration(vibration),
      _analytics(analytics),
      _notifications(notifications),
      _simpleRing(*view.SimpleRing, random, sounds),
      _goldRing(*view.GoldRing, random, sounds) {}

void FortunesWheelController::Initialize() {
  View.FreeButtonSelectElementView.Initialize(_bus, "FreeSpin");
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.SpinByAds.OnClick([this] { OnSpinByAds(); });
  _subscriptions += View.SpinByHard.OnClick([this] { OnSpinByHard(); });
  _subscriptions += View.ChancesInfoButton.OnClick([this] { OnChancesInfoClick(); });
  _subscriptions += View.SwitchSpinButtonLeft.OnClick([this] { OnSwitchButtonClick(); });
  _subscriptions += View.SwitchSpinButtonRight.OnClick([this] { OnSwitchButtonClick(); });
  _subscriptions += View.Swipe.Pointer().Down.Add([this](const ui::PointerEvent& press) {
    _swipeStart = press.Position;
    // A swipe has one second. After that the start is forgotten and the release counts as no
    // swipe; a new press replaces the timer.
    _swipeEnd = _timers.After(1, [this] { _swipeStart.reset(); });
  });
  _subscriptions +=
      View.Swipe.Pointer().Up.Add([this](const ui::PointerEvent& release) { OnSwipe(release); });

  _subscriptions += _bus.Subscribe<SignalSpinRewardsGame>(this, &FortunesWheelController::OnSpinRewards);
  _subscriptions += _bus.Subscribe<SignalSpinRewardWin>(this, &FortunesWheelController::OnReward);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // Without this a lost request would leave the ring turning and the buttons locked, as no
    // answer would come to end the spin.
    if (signal.IsLost && signal.Id == _spinId) OnSpinFailed("Error.UnknownError");
  });
  // What was asked while there was no connection is lost.
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) _webSockets.GetSpinRewards();
      });
  // They may be back before the countdown says so, and some may be left from yesterday.
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (!signal.IsPause) _webSockets.GetSpinRewards();
      });
  _subscriptions += _timers.Every(60 * 60, [this] { _webSockets.GetSpinRewards(); });
  _subscriptions += _bus.Subscribe<SignalSendSpinAnalytics>([this](const SignalSendSpinAnalytics& signal) {
    // Free spins are reported as "rewards.hard" too, since they use the same ring.
    _analytics.Event(net::EventKey::SpinReward,
                     {{_spinType == ESpinType::Gold ? "rewards.diamond" : "rewards.hard", signal.Key}});
  });
  // When the countdown has run out, the server is asked at each change of the network second until
  // the state changes. The request stands here and not in ShowTimeLeft, because that also runs
  // after each answer: an answer with an old date would then cause the next request at once.
  _subscriptions += _time.NetworkTimeS().Subscribe([this](std::int64_t) {
    ShowTimeLeft();
    // Not with each answer too, which may say the same again.
    if (_timerActive && _nextSpinTime <= _time.NetworkTimeMM().Value()) _webSockets.GetSpinRewards();
  });
  View.SetCurrentSpin(_currentSpinType);
  View.TimerRibbon.SetActive(false);
  // Price changes alter the spin's price and also the currency amounts written on the rings.
  _subscriptions += _prices.OnUpdate([this] { RecalculateValues(); });
}

void FortunesWheelController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
  RecalculateValues();
}

// Both rings move on, as the one that spins need not be the one in front.
void FortunesWheelController::Tick() {
  _simpleRing.Tick(_time.DeltaTime());
  _goldRing.Tick(_time.DeltaTime());
}

void FortunesWheelController::RecalculateValues() {
  View.SpinHardPrice.Set(SpinPrice().ToString());
  View.CurrentSpin.Set(_localization.Find("UI.Spins.Spin") + (IsGoldInFront() ? " 2/2" : " 1/2"));
  ShowRewards(*View.SimpleRing, ESpinType::Hard);
  ShowRewards(*View.GoldRing, ESpinType::Gold);
}

void FortunesWheelController::ShowRewards(WheelRingView& ring, ESpinType type) {
  int segment = 0;
  for (const SpinRewardVo& shown : _rewards.GetSpinRewardList(type)) {
    const SpinRewardVo& reward = _rewards.GetReward(shown.Key);
    // Segments are filled in the order of the available prizes, and OnReward relies on the same
    // order to find the winning one. The ring must have at least as many segments as there are
    // available prizes.
    SpinSegmentView& view = ring.Rewards[segment++];
    view.Sprite.Set(_looks.GetRewardInfo(reward.Icon).Image);
    view.Text.Set(_texts.GetRewardText(reward));
  }
}

void FortunesWheelController::OnSpinRewards(const SignalSpinRewardsGame& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  SetLastSpin(signal.Value.LastSpinDate);
  ShowRewards(*View.SimpleRing, ESpinType::Hard);
  ShowRewards(*View.GoldRing, ESpinType::Gold);
}

void FortunesWheelController::SetLastSpin(std::int64_t milliseconds) {
  // One day is 86,400,000 ms, so a last spin at 1,000,000 makes the next one due at 87,400,000.
  _nextSpinTime = milliseconds + std::chrono::milliseconds(std::chrono::days(1)).count();
  ActivateFreeSpinButton();
}

void FortunesWheelController::ActivateFreeSpinButton() {
  const int left = _player.SpinFreeCount().Value;
  // The countdown runs just while no free spin is left. It has to be set before ShowTimeLeft
  // below, which returns at once when it is false.
  _timerActive = left < 1;
  View.TimerRibbon.SetActive(_timerActive);
  View.FreeSpins.SetCount(left);
  if (_timerActive) {
    _bus.Fire(notifications::SignalFreeSpinsAppNotification{DateTimeHelper::ToLongDateTime(_nextSpinTime)});
  }
  _bus.Fire(SignalFreeSpinAvailable{_timerActive ? events::EEventStyleButton::OpenState
                                                 : events::EEventStyleButton::NotificationState});
  ShowTimeLeft();
}

void FortunesWheelController::ShowTimeLeft() {
  if (!_timerActive) return;
  // Held at zero once the time has passed, so the label doesn't show a negative rest.
  const core::TimeSpan left(std::max<std::int64_t>(0, _nextSpinTime - _time.NetworkTimeMM().Value()));
  View.TimeLeft.Set(DateTimeHelper::ToString(left, DateTimeHelper::TimeSpin_HH_MM_SS));
  if (left.count() > 0) {
    // Carries the remaining time over to the device's clock. With five minutes left and a device
    // that says 12:00, the signal says 12:05, even if network time is 10:00.
    _bus.Fire(SignalSpinTimer{DateTimeHelper::ToLongDateTime(_loop.Clock().UnixMilliseconds()) + left});
  }
}

void FortunesWheelController::OnSwitchButtonClick() {
  _currentSpinType = IsGoldInFront() ? ESpinType::Hard : ESpinType::Gold;
  View.SetCurrentSpin(_currentSpinType);
  RecalculateValues();
}

void FortunesWheelController::OnSwipe(const ui::PointerEvent& release) {
  // Takes the start away, so that one press can switch the ring once at most.
  const auto start = std::exchange(_swipeStart, std::nullopt);
  // Without a hit it was another finger that ended it.
  const double left = start && release.Hit ? start->X - release.Position.X : 0;
  // A positive value is a move to the left. From 100 to 70 gives 30 and brings gold to the front;
  // from there it takes a move to the right, such as 70 to 100. Moves of up to 20 do nothing, nor
  // does a release without a start.
  if (IsGoldInFront() ? left < -20 : left > 20) OnSwitchButtonClick();
}

void FortunesWheelController::OnSpinByAds() {
  _vibration.StartVibration(ui::EVibrationType::Short);
  const int left = _player.SpinFreeCount().Value;
  // Roll comes last in the condition, as it already starts the spin. If it refuses, no free spin
  // is used up.
  if (left < 1 || !Roll(ESpinType::Ads)) return;
  _analytics.Event(net::EventKey::BonusFree, {{"type", "spin"}});
  // Must come before SetLastSpin, which reads the count again: going from 1 to 0 starts the
  // countdown, while going from 3 to 2 leaves it off.
  _player.ReplaceSpinFreeCount(left - 1);
  SetLastSpin(_time.NetworkTimeMM().Value());
  _notifications.ShowPushNotificationsProposal();
}

void FortunesWheelController::OnSpinByHard() {
  _vibration.StartVibration(ui::EVibrationType::Short);
  _analytics.Event(net::EventKey::HardCountClick, {{"placement", "spin"}});
  _account.UseHardCurrency([this] {
    // Worked out inside the callback, so that the check and the deduction use one price, taken
    // when the account is ready to pay.
    const core::Decimal price = SpinPrice();
    // The balance is checked before Roll, and the price is taken off after it, so a spin that
    // doesn't start costs nothing here.
    if (!economy::CheckBalance(_currencies, _bus, price) || !Roll(_currentSpinType)) return;
    _currencies.Substraction(economy::FractionalCurrency{ECurrencyType::Game, price});
    _analytics.Event(net::EventKey::HardCount, {{"placement", "spin"}});
  });
}

bool FortunesWheelController::Roll(ESpinType type) {
  // The spin is noted before anything is sent. If the journal refuses, nothing has changed yet and
  // the caller can simply stop.
  if (!_journal.Note(Spin::Kind, Spin())) return false;
  // Stays locked until the timer in OnReward or OnSpinFailed unlocks it, so a second spin can't
  // overwrite _spinId.
  View.SetButtonInteractable(false);
  RingOf(type).Rotate();
  _spinType = type;
  _spinId = _webSockets.UseSpin(static_cast<int>(type));
  _bus.Fire<SignalRollSpin>();
  return true;
}

void FortunesWheelController::OnReward(const SignalSpinRewardWin& signal) {
  // An empty id means that no spin is running. This also drops answers to a spin that has already
  // been settled or given up.
  if (_spinId.empty() || signal.Value.RequestId != _spinId) return;
  if (!signal.Value.status.IsSuccess()) {
    const bool isShortOfGems = signal.Value.status == net::ErrorCode::CantDebitCurrency;
    return OnSpinFailed(isShortOfGems ? "Error.NotEnoughNuvel" : "Error.UnknownError");
  }
  _spinId.clear();
  const ESpinType ring = _spinType == ESpinType::Gold ? ESpinType::Gold : ESpinType::Hard;
  const std::vector<SpinRewardVo> rewards = _rewards.GetSpinRewardList(ring);
  const auto won = std::find_if(rewards.begin(), rewards.end(),
                                [&](const SpinRewardVo& reward) { return reward.Key == signal.Value.Key; });
  // The prize's place in the available list is its segment: if the third of them was won, the
  // index is 2. The ring gets 2.85 of the 3 seconds, so it rests just before SpinRewardService
  // gives the prize.
  RingOf(ring).Select(static_cast<int>(won - rewards.begin()), SpinRewardService::Suspense - 0.15);
  _rest = _timers.After(SpinRewardService::Suspense, [this] { View.SetButtonInteractable(true); });
}

// The journal asks for the balances.
void FortunesWheelController::OnSpinFailed(const char* why) {
  // Cleared first, so that a late answer to this spin is ignored by OnReward.
  _spinId.clear();
  // Resetting both rings saves asking which one was turning.
  _simpleRing.Reset();
  _goldRing.Reset();
  View.SetButtonInteractable(true);
  _bus.Fire(ui::SignalGameplayNotification{why});
  // A free spin has already moved the countdown on this side; the answer sets it again from the
  // server's date.
  _webSockets.GetSpinRewards();
}

void FortunesWheelController::OnChancesInfoClick() {
  // The signal carries the type, as the call that opens the window has no place for it.
  _bus.Fire(SignalSpinTypeInfo{IsGoldInFront() ? ESpinType::Gold : ESpinType::Ads});
  ui::OpenWindow<FortunesWheelChancesWindow>(_bus);
}

}  // namespace gamble
