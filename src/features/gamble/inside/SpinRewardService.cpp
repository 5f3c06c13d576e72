/*
 * Holds back a prize of the wheel for a few seconds after the server's answer, then books it in
 * the journal, applies its skill and shows the congratulation. An answer goes from OnSpinReward
 * into _waiting, and leaves it either through Give, when its timer runs out, or through
 * GiveAtOnce, when the application pauses or restarts. Both book first and give nothing if the
 * booking fails. The same value lookup also makes the prize texts for the wheel.
 */
#include "features/gamble/inside/SpinRewardService.h"

#include "engine/EnumNames.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace gamble {

using economy::ERewardType;

namespace {

// The server has booked it too, and tells so at each start.
bool IsKeptByServer(const SpinRewardVo& reward) {
  return reward.RewardType == ERewardType::Hard_Currency || reward.RewardType == ERewardType::Jackpot ||
         reward.RewardType == ERewardType::Lootbox;
}

}  // namespace

void SpinRewardService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalSpinRewardWin>(this, &SpinRewardService::OnSpinReward);
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (signal.IsPause) GiveAtOnce();
      });
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>([this] { GiveAtOnce(); });
  // Gives again the prizes of spins the journal still has as undelivered. Those the server books
  // itself are skipped, or the player would get them twice.
  _subscriptions += _timers.NextFrame([this] {
    for (const Spin& spin : _journal.Undelivered<Spin>(Spin::Kind)) {
      const SpinRewardVo& reward = _rewards.GetReward(spin.Key);
      if (IsKeptByServer(reward)) continue;
      const economy::RewardSkillInfo skill = _gameRewards.GetSkillInfo(reward.RewardId);
      _commands.CreateEntity().AddUseSkill(skill.SkillId, skill.SkillLevel);
    }
  });
}

void SpinRewardService::OnSpinReward(const SignalSpinRewardWin& signal) {
  const std::string& id = signal.Value.RequestId;
  const bool isWaiting = std::any_of(_waiting.begin(), _waiting.end(),
                                     [&](const Waiting& prize) { return prize.RequestId == id; });
  // Ignores failed answers, a repeated answer whose prize is already waiting, and requests the
  // journal no longer holds open. So a repeat can neither start a second timer nor send the
  // analytics twice.
  if (!signal.Value.status.IsSuccess() || isWaiting || !_journal.IsOpen(id)) return;
  const SpinRewardVo& reward = _rewards.GetReward(signal.Value.Key);
  // The timer is stored in the entry itself, so prize and timer leave _waiting together. The
  // callback takes the id, as positions in the vector can change in the meantime.
  _waiting.push_back({id, reward, _timers.After(Suspense, [this, id] { Give(id); })});
  _bus.Fire(SignalSendSpinAnalytics{reward.Key});
}

// Needs the id to be in _waiting still, as the search result is used unchecked.
void SpinRewardService::Give(const std::string& requestId) {
  const auto prize = std::find_if(_waiting.begin(), _waiting.end(),
                                  [&](const Waiting& waiting) { return waiting.RequestId == requestId; });
  // Moved out before the erase, which would destroy the prize and its timer while both are in use.
  const Waiting given = std::move(*prize);
  _waiting.erase(prize);
  if (!Book(given)) return;
  const economy::RewardSkillInfo skill = _gameRewards.GetSkillInfo(given.Reward.RewardId);
  _commands.CreateEntity().AddUseSkill(skill.SkillId, skill.SkillLevel);
  AskWhatChanged(given.Reward);
  Celebrate(given.Reward);
}

void SpinRewardService::GiveAtOnce() {
  // The list is emptied before the loop, so nothing done while giving can find these prizes
  // waiting again.
  for (const Waiting& prize : std::exchange(_waiting, {})) {
    if (!Book(prize)) continue;
    const economy::RewardSkillInfo skill = _gameRewards.GetSkillInfo(prize.Reward.RewardId);
    // Applied directly instead of through a command entity as in Give, because the profile is
    // saved right after and has to contain the effect.
    _skills.Apply(skill.SkillId, skill.SkillLevel);
    AskWhatChanged(prize.Reward);
    Celebrate(prize.Reward);
  }
}

bool SpinRewardService::Book(const Waiting& prize) {
  // The key is written into the journal's entry, from which Initialize can find the prize again at
  // a later start.
  return _journal.Book<Spin>(prize.RequestId, [&](Spin& spin) { spin.Key = prize.Reward.Key; }).has_value();
}

// The balances that came while the wheel was turning may have held the prize already.
void SpinRewardService::AskWhatChanged(const SpinRewardVo& reward) {
  _webSockets.GetMyBalancesWithRounding();
  if (reward.RewardType == ERewardType::Lootbox) _webSockets.GetLootboxesInfo();
}

void SpinRewardService::Celebrate(const SpinRewardVo& reward) {
  ui::OpenWindow<ui::CongratulationWindow>(_bus);
  _bus.Fire(ui::SignalRewardClaim{reward.Icon + "Win", GetRewardText(reward)});
}

core::Decimal SpinRewardService::GetRewardValue(const SpinRewardVo& reward) const {
  // The argument serves just to choose T, the kind of variables to read; its value is unused.
  const auto variables = [&]<class T>(T) {
    const economy::RewardSkillInfo skill = _gameRewards.GetSkillInfo(reward.RewardId);
    return _variables.Get<T>(skill.SkillId, skill.SkillLevel);
  };
  switch (reward.RewardType) {
    case ERewardType::Hard_Currency:
    case ERewardType::Jackpot:
      return variables(skills::CurrencyAccrualVariables()).Amount;
    case ERewardType::Lootbox:
      return variables(skills::LootboxVariables()).Amount;
    case ERewardType::SpeedBoost:
    case ERewardType::IncomeBoost:
      return variables(skills::BonusDurationVariables()).Duration;
    case ERewardType::TimeWarp:
      return variables(skills::TimeTravelVariables()).Seconds;
    case ERewardType::UnitsDrop:
      return variables(skills::DropBoxVariables()).Amount;
    default:
      // GetRewardText asks for the value first, so a reward type missing above throws there too,
      // even though that switch has a default.
      throw std::out_of_range("[SpinRewardService] The wheel doesn't give " +
                              engine::EnumName(reward.RewardType));
  }
}

std::string SpinRewardService::GetRewardText(const SpinRewardVo& reward) const {
  const core::Decimal value = GetRewardValue(reward);
  const auto boost = [&](const std::string& power) {
    return power + "\n " + value.ToString() + " " + _texts.Find("Ui.MewBonus.EarningSeconds");
  };
  switch (reward.RewardType) {
    case ERewardType::Hard_Currency:
    case ERewardType::Jackpot:
      return "x" + _prices.GetCalculatedValue(value).ToString();
    case ERewardType::SpeedBoost:
      return boost("x2");
    case ERewardType::IncomeBoost:
      return boost("+400%");
    case ERewardType::TimeWarp:
      // The value is in seconds: 7200 becomes "x2 " and the word for hours.
      return "x" + (value / 3600).ToString() + " " + _texts.Find("Ui.LuckySpin.Hours");
    default:
      // Reached by lootboxes and unit drops, whose value is a plain amount.
      return "x" + value.ToString();
  }
}

}  // namespace gamble
