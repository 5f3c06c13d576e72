/*
 * Runs a bonus window whose reward can be taken for nothing, for a video or by purchase. OnBonus
 * stores the reward that SignalMewBonusDate announces and fills the window from it, so that signal
 * has to come before a click can mean anything. Free and video clicks end in Take, which fires
 * SignalMewBonusReward and closes the window. A purchase only hands the reward's key to _payments,
 * and the window closes when the debit signal comes back.
 */
#include "features/bonuses/view/MewBonusController.h"

#include "features/bonuses/inside/TimedBonus.h"
#include "features/shop/ConfirmPurchaseWindow.h"
#include "ui/WindowSignals.h"

namespace bonuses {

using economy::ECurrencyType;
using economy::HardPlace;

void MewBonusController::Initialize() {
  View.FreeButtonElement.Initialize(_bus, "FreeMewBonus");
  // Clicks are dropped while _payments is waiting on this place, so a bonus being bought can't be
  // taken another way in the meantime.
  const auto onClick = [this](ui::Button& button, auto action) {
    _subscriptions += button.OnClick([this, action] {
      if (!_payments.IsWaiting(HardPlace::MewBonus)) action();
    });
  };
  // Whoever just closes the window gets the free bonus too.
  onClick(View.Close, [this] { TakeFree(); });
  onClick(View.FreeButton->MainButton, [this] { TakeFree(); });
  onClick(View.AdButton->MainButton, [this] {
    _analytics.Event(net::EventKey::AirdropAdClick);
    _payments.Watch([this](bool isWatched) { TakeForVideo(isWatched); });
  });
  // With an offer there is no video and no callback to wait for, so the reward counts as watched
  // at once.
  onClick(View.AdOfferButton->MainButton, [this] {
    _analytics.Event(net::EventKey::AirdropAdClick);
    TakeForVideo(true);
  });
  // Price and key are read at the click, not when subscribing, so the purchase is for the latest
  // bonus.
  onClick(View.NuvelButton->MainButton,
          [this] { _payments.Buy(HardPlace::MewBonus, _settings.Price, _reward.Key); });
  _subscriptions += _payments.ShowPrice(*View.NuvelButton, _settings.Price);
  _subscriptions += _bus.Subscribe<SignalMewBonusDate>(this, &MewBonusController::OnBonus);
  // The signal carries its place because debits for other places come through here too.
  _subscriptions +=
      _bus.Subscribe<economy::SignalDebitHardPlace>([this](const economy::SignalDebitHardPlace& signal) {
        if (signal.Place == HardPlace::MewBonus) Close();
      });
  View.AdButton->RibbonIcon.Set("icons/ads");
  // Gives the ad buttons their starting state; later changes arrive through the listener call.
  SetAdsState(_payments.AdsState());
}

void MewBonusController::SetAdsState(ads::EAdsState state) {
  View.AdButton.SetActive(state == ads::EAdsState::Active);
  View.AdOfferButton.SetActive(state == ads::EAdsState::OfferActive);
}

// _reward is replaced first because Boxes, Amount and hasRoomFor all read it.
void MewBonusController::OnBonus(const SignalMewBonusDate& signal) {
  _reward = _settings.GetReward(signal.Bonus);
  const bool isTimed = _reward.Type == economy::ERewardType::IncomeBoost;
  View.RewardImage.Set(_icons.Get(_reward.Icon));
  // Only a reward of boxes has a count. The condition also keeps Boxes from asking for box
  // variables of a timed skill.
  View.RewardCount.Set(isTimed ? "" : "x" + std::to_string(Boxes(_reward.FreeSkillLevel)));
  View.RewardSignature.Set(isTimed ? _skills.GetSkillPower(_reward.SkillId, _reward.FreeSkillLevel) + " " +
                                         _texts.Find("Ui.MewBonus.EarningProfit")
                                   : _texts.Find("Ui.MewBonus.BoxSignature"));
  View.FreeButton->MainButtonText.Set(Amount(_reward.FreeSkillLevel));
  View.AdButton->MainButtonText.Set(Amount(_reward.AdSkillLevel));
  View.AdOfferButton->MainButtonText.Set(Amount(_reward.AdSkillLevel));
  View.NuvelButton->MainButtonText.Set(Amount(_reward.PaidSkillLevel));
  for (auto* button : {&View.FreeButton, &View.AdButton, &View.AdOfferButton}) {
    (*button)->RibbonText.Set(_texts.Find("Ui.Button.Free"));
  }
  // Boxes fit at any time. A timed boost is measured against the running skill with the same id,
  // for the level that the button would give.
  const auto hasRoomFor = [&](int level) {
    return !isTimed || HasRoomFor(_variables.Get<skills::BonusDurationVariables>(_reward.SkillId, level),
                                  _running.GetEntityWithId(_reward.SkillId));
  };
  View.AdButton->MainButton.SetInteractable(hasRoomFor(_reward.AdSkillLevel));
  View.NuvelButton->MainButton.SetInteractable(hasRoomFor(_reward.PaidSkillLevel));
}

int MewBonusController::Boxes(int level) const {
  return _variables.Get<skills::DropBoxVariables>(_reward.SkillId, level).Amount;
}

std::string MewBonusController::Amount(int level) const {
  if (_reward.Type == economy::ERewardType::IncomeBoost) {
    const auto seconds = _variables.Get<skills::BonusDurationVariables>(_reward.SkillId, level).Duration;
    return std::to_string(seconds) + " " +
           ui::WithCase(_texts.Find("Ui.MewBonus.EarningSeconds"), ui::TextCase::Upper);
  }
  return "+" + std::to_string(Boxes(level));
}

void MewBonusController::TakeFree() {
  _analytics.Event(net::EventKey::BonusFree, {{"type", "ufo"}});
  Take(ECurrencyType::Free);
}

void MewBonusController::TakeForVideo(bool isWatched) {
  Take(ECurrencyType::Ads);
  if (isWatched) _analytics.Event(net::EventKey::AirdropAdReward);
}

void MewBonusController::Take(ECurrencyType paidWith) {
  _bus.Fire(SignalMewBonusReward{_reward.Key, paidWith});
  Close();
}

// The debit signal can arrive while the window isn't shown, and then nothing is closed. Otherwise
// the purchase confirmation goes too, so that it doesn't outlive the bonus it asks about.
void MewBonusController::Close() {
  if (!IsActive()) return;
  ui::CloseWindow<shop::ConfirmPurchaseWindow>(_bus);
  ui::CloseWindow<MewBonusWindow>(_bus);
}

}  // namespace bonuses
