/*
 * Turns a reward into texts, pictures, colours and bars on views that already exist. Science is
 * drawn from the lootbox style table, a card from its entity and its style rows, a bingo item from
 * what LookOf returns. Both card methods resolve the card through Find and leave the bar to
 * ShowExperience. The reward must already be in the balance and the card when these methods run,
 * because they read the state after it. Containers are switched on or off to suit the kind of
 * reward, so one view can show different kinds in turn.
 */
#include "features/lootboxes/view/LootboxRewardPainter.h"

#include "core/StringExtensions.h"

namespace lootboxes {

void LootboxRewardPainter::ShowScience(LootboxRewardView& panel, std::int64_t amount) const {
  const LootboxRewardStyleVo& style = _styles.GetLootboxRewardStyle(ELootboxRewardType::Science);
  // Both containers are set here and in ShowCard, or a panel that last showed a card would keep
  // its details beside the score.
  panel.CardInfoContainer.SetActive(false);
  panel.ScoreContainer.SetActive(true);
  panel.RewardIcon.Set(style.RewardIcon);
  panel.RewardIconBackground.SetColor(style.RewardBackgroundColor);
  panel.RewardRareRibbon.SetColor(style.RewardBorderColor);
  // The case is changed after the lookup, so the key itself goes to the texts as it was written.
  panel.NameText.Set(ui::WithCase(_texts.Find(style.LocalizeName), ui::TextCase::Upper));
  panel.AmountText.Set("+" + std::to_string(amount));
  panel.ScoreDescriptionText.Set(_texts.Find(style.LocalizeDescription));
  panel.CurrencyHaveImage.Set(style.RewardHaveIcon);
  panel.CurrencyHaveAmountText.SetColor(style.RewardTextColor);
  // The balance already includes the reward, so subtracting gives the figure from before: 500 now
  // with an amount of 120 shows 380.
  panel.CurrencyScoreCounter.SetValue(Science() - amount);
}

void LootboxRewardPainter::ShowCard(LootboxRewardView& panel, const CardReward& reward) const {
  const cards::CardEntity& card = Find(reward);
  const cards::CardStyleVo& style = _cardStyles.GetByCardId(reward.id);
  const cards::CardRarityStyleVo& rarity = _cardStyles.GetByRarity(card.Rarity().Value);
  // Read once, so the level text and the skill's power speak of the same level, the one after the
  // reward.
  const int level = card.Level().Value;
  panel.CardInfoContainer.SetActive(true);
  panel.ScoreContainer.SetActive(false);
  panel.RewardIcon.Set(_icons.Get(style.CardImage));
  panel.RewardIconBackground.SetColor(rarity.BackgroundColor);
  panel.RewardRareRibbon.SetColor(rarity.ItemBackground);
  panel.NameText.Set(ui::WithCase(_texts.Find("Card", card.Name().Value), ui::TextCase::Upper));
  panel.AmountText.Set("+" + std::to_string(reward.amount));
  panel.RewardRareText.Set(_texts.Find(rarity.LocalizationKey));
  panel.RewardDescription.Set(_texts.Find(style.DescriptionKey));
  panel.LevelText.Set(core::Format(_texts.Find("Ui.Level.Pattern"), {std::to_string(level)}));
  panel.SkillIcon.Set(_icons.Get(style.SkillStyle.ImageKey));
  panel.SkillAmountText.Set(_skills.GetSkillPower(card.SkillId().Value, level));
  panel.SkillDescriptionText.Set(_texts.Find(style.SkillStyle.DescriptionKey));
  // The needed experience is read only where HasExperienceForLevelUp holds. A card with no further
  // level gets the text for the highest level instead.
  panel.CardAvailableText.Set(card.HasExperienceForLevelUp()
                                  ? core::Format(_texts.Find("Ui.Progress.Pattern"),
                                                 {std::to_string(card.Experience().Value),
                                                  std::to_string(card.ExperienceForLevelUp().Value)}) +
                                        " " + _texts.Find("Ui.CardInfo.Experience")
                                  : _texts.Find(_cardStyles.MaxLevelLocalizationKey));
  ShowExperience(panel.CardAvailableFill, card);
}

// For rewards that are neither card nor bingo item. The amount arrives as finished text, so the
// caller decides about a plus sign, which the other two overloads add themselves.
void LootboxRewardPainter::ShowItem(CardViewItemLootboxView& item, ELootboxRewardType type,
                                    const std::string& amount) const {
  const LootboxRewardStyleVo& style = _styles.GetLootboxRewardStyle(type);
  item.RewardImage.Set(style.RewardIcon);
  item.BackgroundImage.SetColor(style.RewardBackgroundColor);
  item.AmountText.Set(amount);
  item.ExperienceContainer.SetActive(false);
  item.UpdateArrow.SetActive(false);
}

void LootboxRewardPainter::ShowItem(CardViewItemLootboxView& item, const CardReward& reward) const {
  const cards::CardEntity& card = Find(reward);
  item.RewardImage.Set(_icons.Get(_cardStyles.GetByCardId(reward.id).CardImage));
  // Here ItemBackground colours the background, while in the large panel it colours the ribbon.
  item.BackgroundImage.SetColor(_cardStyles.GetByRarity(card.Rarity().Value).ItemBackground);
  item.AmountText.Set("+" + std::to_string(reward.amount));
  item.ExperienceContainer.SetActive(true);
  item.LevelText.Set(std::to_string(card.Level().Value));
  // Has to run before the colour is corrected below, because it sets the bar's colour itself.
  ShowExperience(item.SliderProgress, card);
  // The first test guards the other two, which ask for values of the next level. With 20 of 20
  // experience, a price of 100 and 80 Science the result is false.
  const bool canLevelUp = card.HasExperienceForLevelUp() &&
                          card.Experience().Value >= card.ExperienceForLevelUp().Value &&
                          Science() >= card.LevelUpPrice().Value;
  // ShowExperience judges by experience alone and gives a full bar the upgradable colour. If the
  // Science is short, the bar goes back to the default colour here. A card at its highest level is
  // left out and keeps the colour of a full bar.
  if (card.HasExperienceForLevelUp() && !canLevelUp) {
    item.SliderProgress.SetColor(_cardStyles.DefaultExperienceScaleColor);
  }
  item.UpdateArrow.SetActive(canLevelUp);
}

void LootboxRewardPainter::ShowItem(CardViewItemLootboxView& item, const BingoItemReward& reward) const {
  const BingoItemLook look = LookOf(reward);
  item.RewardImage.Set(look.Icon);
  item.BackgroundImage.SetColor(look.Color);
  item.AmountText.Set("+" + std::to_string(reward.amount));
  // A bingo item has no level or experience to show, so what a card may have left in the view is
  // hidden.
  item.ExperienceContainer.SetActive(false);
  item.UpdateArrow.SetActive(false);
}

BingoItemLook LootboxRewardPainter::LookOf(const BingoItemReward& reward) const {
  // The colour hangs on the rarity, which the reward doesn't carry, so the item's own row is read
  // first. The icon is found by id directly.
  const bingo::EBingoItemRarity rarity = _bingoItems.GetBingoItemById(reward.id).Rarity;
  return {_bingoIcons.GetSpriteById(reward.id), _bingoStyles.GetStyleByRarity(rarity).BackColor};
}

cards::CardEntity& LootboxRewardPainter::Find(const CardReward& reward) const {
  // A missing entity becomes an exception here, so the callers can use the reference without a
  // null check.
  if (cards::CardEntity* card = _cards.GetEntityWithId(reward.id)) return *card;
  throw std::out_of_range("there is no card " + std::to_string(reward.id));
}

// At the highest level there is none to gain.
void LootboxRewardPainter::ShowExperience(ui::Image& bar, const cards::CardEntity& card) const {
  // The casts keep the fraction: 15 of 20 fills 0.75. Experience beyond the need is cut to a full
  // bar, so 30 of 20 gives 1.
  const double fill = !card.HasExperienceForLevelUp()
                          ? 1
                          : std::min(1.0, static_cast<double>(card.Experience().Value) /
                                              static_cast<double>(card.ExperienceForLevelUp().Value));
  bar.SetFill(fill);
  // Compares the fill after the cut, so a card without a next level takes the same colour as one
  // with enough experience.
  bar.SetColor(fill < 1 ? _cardStyles.DefaultExperienceScaleColor
                        : _cardStyles.UpgradableExperienceScaleColor);
}

}  // namespace lootboxes
