/*
 * Turns rewards into a picture, an amount and a text. One set of overloads takes the list of items
 * that a place wins, the other a single reward already received; both meet in the same private
 * helpers for the wording. Nothing is stored between calls, so the results follow the style
 * tables, the texts and the current edition. The overloads for lists read the first item at once
 * and so need a list that is not empty.
 */
#include "features/tournaments/view/TournamentPrizes.h"

#include "core/StringExtensions.h"

namespace tournaments {

using economy::ERewardType;

const std::string& TournamentPrizes::Picture(const Items& items) const {
  // Several items share one general picture; only a single item is shown by its own.
  if (items.size() > 1) return _styles.GetRewardSprite(ETournamentRewardType::IronGoldLootbox);
  return Picture(items.front().rewardType, {items.front().lootboxId, items.front().rewardAmount});
}

engine::Decimal TournamentPrizes::Amount(const Items& items) const {
  const LeaderRewardItemValue& first = items.front();
  // Only a lone item of hard currency has its amount calculated through the prices. In other cases
  // the first item's amount is returned as it stands.
  const bool isHard = items.size() == 1 && first.rewardType == ERewardType::Hard_Currency;
  return isHard ? _prices.GetCalculatedValue(first.rewardAmount) : first.rewardAmount;
}

std::string TournamentPrizes::Text(const Items& items) const {
  if (items.front().rewardType == ERewardType::Hard_Currency) return HardText(Amount(items));
  std::string lines;
  for (const LeaderRewardItemValue& item : items) {
    // The line break goes before each line but the first, so the text neither starts nor ends with
    // an empty line.
    lines += (lines.empty() ? "" : "\n") + LootboxText("Tournament", {item.lootboxId, item.rewardAmount});
  }
  return lines;
}

const std::string& TournamentPrizes::Picture(ERewardType type, const RewardValue& reward) const {
  return type == ERewardType::Lootbox ? _lootboxStyles.GetLootboxStyle(reward.lootboxId).LootboxSprite
                                      : _styles.GetRewardSprite(ETournamentRewardType::Hard);
}

std::string TournamentPrizes::Text(ERewardType type, const RewardValue& reward) const {
  // The amount of hard currency is written as given here, without the calculation that Amount
  // makes.
  return type == ERewardType::Lootbox ? LootboxText("TournamentOver", reward) : HardText(reward.rewardAmount);
}

std::string TournamentPrizes::HardText(const engine::Decimal& amount) const {
  const int edition = _webSockets.AppId();
  // An amount of 25 reads "25 BRUX" in edition 11, "25 VORN" in edition 15 and "25 QARN" in the
  // others.
  return amount.ToString() + (edition == 11 ? " BRUX" : edition == 15 ? " VORN" : " QARN");
}

std::string TournamentPrizes::LootboxText(const std::string& screen, const RewardValue& reward) const {
  // The amount picks singular or plural: for the screen "Tournament", 1 gives
  // "UI.Tournament.Lootbox" and 3 gives "UI.Tournament.Lootboxes". The text found under that key
  // then gets the amount as {0} and the lootbox's name as {1}, so translations have to use these
  // positions.
  const std::string key =
      core::Format(reward.rewardAmount > 1 ? "UI.{0}.Lootboxes" : "UI.{0}.Lootbox", {screen});
  const std::string name = _texts.Find("Lootbox", _lootboxes.Get(reward.lootboxId).Name);
  return core::Format(_texts.Find(key), {reward.rewardAmount.ToString(), name});
}

}  // namespace tournaments
