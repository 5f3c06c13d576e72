#include "features/quests/inside/RewardServices.h"

#include "core/SIUtils.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace quests {

using economy::ECurrencyType;

bool TaskRewardService::Pays(economy::ERewardType type) {
  using economy::ERewardType;
  return type == ERewardType::Soft_Currency || type == ERewardType::Hard_Currency ||
         type == ERewardType::Science || type == ERewardType::Lootbox;
}

std::string TaskRewardService::GetText(economy::ERewardType type, std::int64_t amount) const {
  if (type == economy::ERewardType::Soft_Currency) {
    return core::SIUtils::GetValueWithSuffix(Coins(amount), true);
  }
  if (type == economy::ERewardType::Hard_Currency) return _prices.GetCalculatedValue(amount).ToString();
  return std::to_string(amount);
}

void TaskRewardService::Credit(economy::ERewardType type, std::int64_t amount) {
  if (type == economy::ERewardType::Soft_Currency) {
    _currencies.Addition(economy::CurrencyVo{ECurrencyType::Soft, Coins(amount).GetWholePart()});
  } else if (type == economy::ERewardType::Science) {
    _currencies.Addition(economy::CurrencyVo{ECurrencyType::Science, amount});
  } else if (type == economy::ERewardType::Hard_Currency) {
    _currencies.Addition(
        economy::FractionalCurrency{ECurrencyType::Game, _prices.GetCalculatedValue(amount)});
  }
}

void TaskRewardService::Celebrate(const std::string& icon, const std::string& text) {
  _bus.Fire(ui::SignalRewardClaim{icon, text});
  ui::OpenWindow<ui::CongratulationWindow>(_bus);
}

core::BigDecimal TaskRewardService::Coins(std::int64_t laps) const {
  return _cats.GetByLevel(_player.MaxUnitLevel().Value).Parameters.Profit.Value() * laps *
         _player.LocationMultiplier().Value;
}

void QuestRewardService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalQuestReward>([this](const SignalQuestReward& signal) {
    const auto claim = _journal.Book<QuestClaim>(signal.RequestId);
    if (!claim) return;
    _bus.Fire<ui::SignalCloseWaiting>();
    Deliver(*claim);
  });
  // The server keeps all else, and has told it at this start.
  _subscriptions += _timers.NextFrame([this] {
    for (const QuestClaim& claim : _journal.Undelivered<QuestClaim>(QuestsService::Kind)) {
      const QuestRewardVo& row = _rewards.GetQuestRewardById(claim.QuestRewardId);
      if (row.RewardType == economy::ERewardType::Soft_Currency) _pay.Credit(row.RewardType, claim.Amount);
    }
  });
}

void QuestRewardService::Deliver(const QuestClaim& claim) {
  const QuestRewardVo& row = _rewards.GetQuestRewardById(claim.QuestRewardId);
  const std::string text = _pay.GetText(row.RewardType, claim.Amount);
  _pay.Credit(row.RewardType, claim.Amount);
  const bool isLootbox = row.RewardType == economy::ERewardType::Lootbox;
  if (isLootbox) {
    if (_lootboxes) _lootboxes->AddLootbox(row.RewardId, static_cast<int>(claim.Amount));
    // They may have been among those that the server told of before it repeated this success.
    _webSockets.GetLootboxesInfo();
  }
  _quests.Complete(claim);
  _pay.Celebrate(row.RewardIconName, isLootbox ? text : "x" + text);
}

void AchievementRewardService::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalOnAchievementComplete>([this](const SignalOnAchievementComplete& signal) {
        const auto claim = _journal.Book<AchievementClaim>(signal.Value.RequestId);
        if (!claim) return;
        _bus.Fire<ui::SignalCloseWaiting>();
        const bool isHard = claim->RewardType == ERewardType::Hard;
        const std::string text = "x" + _pay.GetText(TypeOf(claim->RewardType), claim->Reward);
        _pay.Credit(TypeOf(claim->RewardType), claim->Reward);
        _achievements.Complete(*claim);
        _pay.Celebrate(isHard ? "SpinHardCurrencyWin" : "QuestRewardSoft", text);
      });
  _subscriptions += _timers.NextFrame([this] {
    for (const AchievementClaim& claim : _journal.Undelivered<AchievementClaim>(AchievementsService::Kind)) {
      if (claim.RewardType == ERewardType::Soft) _pay.Credit(TypeOf(claim.RewardType), claim.Reward);
    }
  });
}

}  // namespace quests
