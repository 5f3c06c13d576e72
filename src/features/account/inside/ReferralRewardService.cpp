/*
 * Pays out a referral reward: converts the signal's amount into gems, credits them and then shows
 * the reward and a congratulation window.
 */
#include "features/account/inside/ReferralRewardService.h"

#include "features/account/AccountSignals.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace account {

void ReferralRewardService::Initialize() {
  _reward = _bus.Subscribe<SignalReferralReward>([this](const SignalReferralReward& signal) {
    // One value is both credited and displayed, so the two can't differ.
    const core::Decimal gems = _prices.GetCalculatedValue(signal.Amount);
    _currencies.Addition(economy::FractionalCurrency{economy::ECurrencyType::Game, gems});
    _bus.Fire(ui::SignalRewardClaim{"QuestHard", "x" + gems.ToString()});
    ui::OpenWindow<ui::CongratulationWindow>(_bus);
  });
}

}  // namespace account
