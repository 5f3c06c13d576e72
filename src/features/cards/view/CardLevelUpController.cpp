/*
 * Fills the level-up window when SignalSetCardLevelUp arrives and plays the sound for it. The
 * handler takes the card's present level as the new one, so the signal has to be fired after the
 * level was raised. It draws once and registers no card listeners, so later changes to the card do
 * not show until the next signal.
 */
#include "features/cards/view/CardLevelUpController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace cards {

void CardLevelUpController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalSetCardLevelUp>(this, &CardLevelUpController::OnSetCardInfo);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void CardLevelUpController::OnSetCardInfo(const SignalSetCardLevelUp& signal) {
  // Dereferenced without a check: the id has to belong to an existing card, and that card has to
  // have a level.
  const CardEntity& card = *_cards.GetEntityWithId(signal.CardId);
  const int level = card.Level().Value;
  const int skill = card.SkillId().Value;
  const CardStyleVo& style = _styles.GetByCardId(signal.CardId);
  View.CardIcon.Set(_icons.Get(style.CardImage));
  View.CardName.Set(ui::WithCase(_texts.Find("Card", card.Name().Value), ui::TextCase::Upper));
  View.CardPanelImage.SetColor(_styles.GetByRarity(card.Rarity().Value).ItemBackground);
  View.BonusIcon.Set(_icons.Get(style.SkillStyle.ImageKey));
  // A card now at level 5 shows the power for level 4 here and for level 5 in the next line.
  View.BonusNumberText.Set(_skills.GetSkillPower(skill, level - 1));
  View.BonusNumberUpText.Set(_skills.GetSkillPower(skill, level));
  View.BonusDescriptionText.Set(_texts.Find(style.SkillStyle.DescriptionKey));
  View.QuoteText.Set(_texts.Find(style.DescriptionKey));
  View.LevelText.Set(core::Format(_texts.Find("Ui.Level.Pattern"), {std::to_string(level)}));
  // Without a price there is no further level, so the needed experience is not read.
  View.ExperienceText.Set(card.HasLevelUpPrice() ? std::to_string(card.Experience().Value) + "/" +
                                                       std::to_string(card.ExperienceForLevelUp().Value)
                                                 : _texts.Find(_styles.MaxLevelLocalizationKey));
  _sounds.PlaySound("LevelUp");
}

}  // namespace cards
