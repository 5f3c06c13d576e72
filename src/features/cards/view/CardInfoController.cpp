/*
 * Fills the popup for one card and carries out its buttons. Linking a card registers the
 * controller for a set of the card's changes and draws it, and each of those changes draws the
 * whole popup again. Draw picks the visible parts and leaves the pictures, names and rarity
 * colours to DrawLook and the level to DrawProgress. Draw and TellOfSelection dereference Entity()
 * without a check, so both need a linked card.
 */
#include "features/cards/view/CardInfoController.h"

#include "core/StringExtensions.h"
#include "features/cards/CoachSignals.h"
#include "features/shop/ShopSignals.h"
#include "ui/PopupSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowSignals.h"

namespace cards {

void CardInfoController::Initialize() {
  View.SelectUpgrade.Initialize(_bus, "UpgradeCard");
  View.SelectEquip.Initialize(_bus, "EquipCoach");
  // Unlinks before going back, so that OnShow finds no card and does nothing until LinkView brings
  // the next one.
  _subscriptions += View.CloseButton.OnClick([this] {
    Unlink();
    ui::BackWindow(_bus);
  });
  _subscriptions += View.ShopButton.OnClick([this] {
    // A locked collection ends the click here: the shop stays closed and no analytics event is
    // sent.
    if (_contents.TellIfLocked(ui::EGameContentType::Collection)) return;
    shop::OpenShop(_bus, shop::EShopCategory::LootBoxes);
    _analytics.Event(net::EventKey::LootboxShop, {{"place", "cardInfo"}});
  });
  _subscriptions += View.UpgradeButton.OnClick([this] {
    // Reads the card at the time of the click, as another may have been linked since Initialize
    // ran.
    if (IsLinked()) _service.LevelUpCard(*Entity());
  });
  _subscriptions += View.EquipButton.OnClick([this] {
    if (IsLinked()) OnEquipClick(Entity()->Id().Value);
  });
}

void CardInfoController::OnEquipClick(int id) {
  // Holds the id by value, because the confirmation may answer after this method has returned and
  // the popup has moved on to another card.
  const auto equip = [this, id] {
    _bus.Fire(SignalCoachEquiped{id});
    _service.SelectCoach(id);
  };
  const CardEntity* selected = _cards.SelectedEntity();
  // Only a selected coach who is active calls for the question; with nobody selected, or an idle
  // one, the change is made at once.
  if (!selected || !selected->IsActive()) return equip();
  _bus.Fire(ui::SignalConfirmation{[equip](bool isAgreed) {
                                     if (isAgreed) equip();
                                   },
                                   "Ui.SelectCoach.Warning"});
}

void CardInfoController::LinkView(CardEntity& card) {
  Relink(card);
  TellOfSelection();
}

void CardInfoController::Listen(CardEntity& card) {
  card.AddExperienceAddedListener(*this);
  card.AddLevelAddedListener(*this);
  card.AddLevelUpPriceAddedListener(*this);
  card.AddReadyForLevelUpAddedListener(*this);
  card.AddReadyForLevelUpRemovedListener(*this);
  card.AddSelectedAddedListener(*this);
  card.AddSelectedRemovedListener(*this);
  Draw();
}

void CardInfoController::OnShow() {
  // The popup can be shown with no card linked, and both calls below dereference the card.
  if (!IsLinked()) return;
  Draw();
  TellOfSelection();
}

// Quests count it when the player looks at a coach.
void CardInfoController::TellOfSelection() { _bus.Fire(SignalCoachSelected{Entity()->Id().Value}); }

void CardInfoController::Draw() {
  const CardEntity& card = *Entity();
  DrawLook(card);
  const bool isOwned = card.HasLevel();
  const bool isCoach = card.Type().Value == ECardType::Coach;
  const bool isChosen = card.IsSelected() || card.IsActive();
  View.LevelContainer.SetActive(isOwned);
  View.SkillPower.SetActive(isOwned);
  // The price is part of the condition because DrawProgress writes UpgradePrice only when there is
  // one, so the button appears only along with a price just written.
  const bool canRise = isOwned && card.IsReadyForLevelUp() && card.HasLevelUpPrice();
  View.LevelUpgradeImage.SetActive(canRise);
  View.UpgradeButton.SetActive(canRise);
  // An owned coach shows exactly one of these two, and any other card shows neither. An active
  // coach counts as chosen even when he is not selected.
  View.EquipButton.SetActive(isOwned && isCoach && !isChosen);
  View.Selected.SetActive(isOwned && isCoach && isChosen);
  View.ShopButton.SetActive(card.State().Value == ECardState::Accessible &&
                            ui::HasWindow(_scope, ui::WindowNames::IN_APP));
  // Reads the shop button's state, so it has to come after the line that sets it. A card not owned
  // shows either that button or this hint.
  View.OpenOn.SetActive(!isOwned && !View.ShopButton.IsActiveSelf());
  if (isOwned) {
    DrawProgress(card);
  } else if (card.HasAdventureMapLevelToAccess()) {
    View.OpenOn.Set(core::Format(_texts.Find("Ui.Common.OpenOnMapLevel"),
                                 {std::to_string(card.AdventureMapLevelToAccess().Value)}));
  } else {
    View.OpenOn.Set(_texts.Find("Ui.Arsenal.Card.OpenCapsules"));
  }
}

void CardInfoController::DrawLook(const CardEntity& card) {
  const CardStyleVo& style = _styles.GetByCardId(card.Id().Value);
  const CardRarityStyleVo& rarity = _styles.GetByRarity(card.Rarity().Value);
  View.CardImage.Set(_icons.Get(style.CardImage));
  View.CardName.Set(_texts.Find("Card", card.Name().Value));
  View.RarityName.Set(_texts.Find(rarity.LocalizationKey));
  View.SkillImage.Set(_icons.Get(style.SkillStyle.ImageKey));
  View.SkillDescription.Set(_texts.Find(style.SkillStyle.DescriptionKey));
  View.Frame.SetColor(rarity.FrameColor);
  View.Ribbon.SetColor(rarity.HeaderRibbonColor);
  View.Background.SetColor(rarity.BackgroundColor);
  View.DescriptionBackground.SetColor(rarity.SkillDescriptionBackgroundColor);
  View.SkillDescription.SetColor(rarity.SkillDescriptionTextColor);
  View.SkillPower.SetColor(rarity.SkillDescriptionTextColor);
  View.SkillIconBackground.SetColor(rarity.SkillImageBackgroundColor);
}

void CardInfoController::DrawProgress(const CardEntity& card) {
  const int level = card.Level().Value;
  View.Level.Set(core::Format(_texts.Find("Ui.Level.Pattern"), {std::to_string(level)}));
  View.SkillPower.Set(_skills.GetSkillPower(card.SkillId().Value, level));
  const bool isHighest = !card.HasLevelUpPrice();
  View.Level.SetActive(!isHighest);
  View.LevelProgressBar.SetColor(isHighest || card.IsReadyForLevelUp()
                                     ? _styles.UpgradableExperienceScaleColor
                                     : _styles.DefaultExperienceScaleColor);
  // Without a price there is no next level, so this returns before the needed experience and the
  // price are read.
  if (isHighest) {
    View.LevelProgress.Set(_texts.Find(_styles.MaxLevelLocalizationKey));
    View.LevelProgressBar.SetFill(1);
    return;
  }
  const std::int64_t has = card.Experience().Value;
  const std::int64_t needs = card.ExperienceForLevelUp().Value;
  View.LevelProgress.Set(
      core::Format(_texts.Find("Ui.Progress.Pattern"), {std::to_string(has), std::to_string(needs)}));
  // Experience may exceed the need: 150 of 120 gives 1.25, which is held at 1, while the text
  // still shows both numbers. With 30 of 120 the bar is a quarter full.
  View.LevelProgressBar.SetFill(std::min(1.0, static_cast<double>(has) / static_cast<double>(needs)));
  View.UpgradePrice.Set(std::to_string(card.LevelUpPrice().Value));
}

}  // namespace cards
