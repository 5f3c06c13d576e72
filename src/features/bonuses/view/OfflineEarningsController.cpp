/*
 * Shows what was earned offline and lets the player collect it plain, multiplied for a video, or
 * multiplied by purchase. Initialize wires the buttons once, while OnShow reads the amounts again
 * at each showing. Free and video clicks end in Take, which confirms the earning with _earnings;
 * the purchase goes to _payments with a receipt from _earnings instead.
 */
#include "features/bonuses/view/OfflineEarningsController.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"

namespace bonuses {

void OfflineEarningsController::Initialize() {
  // One guard for all four buttons: while _payments waits on this place, no second way of
  // collecting can start.
  const auto onClick = [this](ui::Nested<ui::RibbonedButtonView>& button, auto action) {
    _subscriptions += button->MainButton.OnClick([this, action] {
      if (!_payments.IsWaiting(economy::HardPlace::OfflineEarning)) action();
    });
  };
  onClick(View.FreeButton, [this] { Take(OfflineEarningType::None); });
  onClick(View.AdButton, [this] { OnAdClick(); });
  onClick(View.FreeByOfferButton, [this] { TakeForVideo(true); });
  // The receipt is made at the click, so it stands for the earnings of that moment.
  onClick(View.NuvelButton, [this] {
    _payments.Buy(economy::HardPlace::OfflineEarning, _settings.OfflineEarningVo.HardCost,
                  _earnings.Receipt());
  });
  _subscriptions += _payments.ShowPrice(*View.NuvelButton, _settings.OfflineEarningVo.HardCost);
  SetAdsState(_payments.AdsState());
}

// Active shows the free and video buttons, NotActive the free and purchase buttons, and
// OfferActive the offer button alone.
void OfflineEarningsController::SetAdsState(ads::EAdsState state) {
  View.FreeButton.SetActive(state != ads::EAdsState::OfferActive);
  View.AdButton.SetActive(state == ads::EAdsState::Active);
  View.NuvelButton.SetActive(state == ads::EAdsState::NotActive);
  View.FreeByOfferButton.SetActive(state == ads::EAdsState::OfferActive);
}

void OfflineEarningsController::OnShow() {
  View.EarnedCount.Set(core::SIUtils::GetValueWithSuffix(_earnings.OfflineEarnings().Value, true));
  // The OfflineEarning parameter has to exist by the time the window is shown, as the result is
  // used without a check.
  const core::BigDecimal& factor =
      _parameters.GetEntityWithType(economy::EParameterType::OfflineEarning)->Multiplier().Value;
  // The fraction is cut, not rounded: a factor of 1.255 gives 125.5 and shows as 125%.
  View.MultiplyText.Set((factor * 100).GetWholePart().ToString() + "%");

  const OfflineEarningVo& settings = _settings.OfflineEarningVo;
  const auto label = [this](ui::Nested<ui::RibbonedButtonView>& button, int times) {
    button->MainButtonText.Set(
        core::Format(_texts.Find("Ui.OfflineEarning.CollectTimes"), {std::to_string(times)}));
  };
  View.FreeButton->MainButtonText.Set(_texts.Find("Ui.OfflineEarning.Collect"));
  label(View.AdButton, settings.MultiplyAds);
  label(View.FreeByOfferButton, settings.MultiplyAds);
  label(View.NuvelButton, settings.MultiplyHard);
  // NuvelButton stays out of this loop because it has a price.
  for (auto* button : {&View.FreeButton, &View.AdButton, &View.FreeByOfferButton}) {
    (*button)->RibbonText.Set(_texts.Find("Ui.Button.Free"));
  }
  View.AdButton->RibbonIcon.Set("icons/ads");
}

void OfflineEarningsController::OnAdClick() {
  _analytics.Event(net::EventKey::OfflineEarningAdClick, {{"place", "onAdClick"}});
  _payments.Watch([this](bool isWatched) { TakeForVideo(isWatched); });
}

void OfflineEarningsController::TakeForVideo(bool isWatched) {
  Take(OfflineEarningType::Ads);
  if (isWatched) _analytics.Event(net::EventKey::OfflineEarningAdReward, {{"place", "onAdReward"}});
}

// The sound depends on the answer of ConfirmEarning, so a refused confirmation stays silent.
void OfflineEarningsController::Take(OfflineEarningType type) {
  if (_earnings.ConfirmEarning(type)) _sounds.PlaySound("OfflineEarning");
}

}  // namespace bonuses
