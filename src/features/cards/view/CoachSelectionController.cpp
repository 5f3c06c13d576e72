/*
 * Runs the window in which the player picks, swaps or drops the working coach. LinkView makes one
 * list row for each card, and SetSelected hides that row and shows the same coach in the panel for
 * the chosen one. A click on assign or unassign goes through Replace, which calls the card service
 * at once or parks the call behind the warning. The click itself moves nothing on screen: row and
 * panel change when SetSelected is called. A view remembers its card by Id, which later refreshes
 * use to find the entity again.
 */
#include "features/cards/view/CoachSelectionController.h"

#include "core/StringExtensions.h"
#include "features/shop/ShopSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowSignals.h"

namespace cards {

void CoachSelectionItemView::SetImages(const std::string& card, const std::string& skill,
                                       engine::Color rarity) {
  _cardIcon.Set(card);
  _skillIcon.Set(skill);
  _frame.SetColor(rarity);
}

void CoachSelectionItemView::SetTexts(const std::string& name, const std::string& rarity) {
  _cardName.Set(name);
  _cardRarity.Set(rarity);
}

void CoachSelectionItemView::SetSkillText(const std::string& effect, const std::string& duration) {
  _skillEffect.Set(effect);
  _skillDuration.Set(duration);
}

void CoachSelectionController::Initialize() {
  View.SelectClose.Initialize(_bus, "CloseCoachSelection");
  View.SelectedPanel.SetActive(false);
  // The panel reuses the view class of the rows, so it brings an assign button too, which has no
  // use for a coach who is already chosen.
  View.SelectedCoach->AssignButton.SetActive(false);
  View.Warning.SetHitTarget(true);
  View.Warning.SetActive(false);
  View.HireCoachButton.SetActive(ui::HasWindow(_scope, ui::WindowNames::IN_APP));
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  // Dropping a coach asks the same question as swapping him, since either would end the work he is
  // doing.
  _subscriptions += View.UnassignButton.OnClick([this] { Replace([this] { _service.UnselectCoach(); }); });
  _subscriptions += View.HireCoachButton.OnClick([this] { OnHireCoachClick(); });
  _subscriptions += View.CancelButton.OnClick([this] { View.Warning.SetActive(false); });
  _subscriptions += View.AcceptButton.OnClick([this] {
    View.Warning.SetActive(false);
    // The exchange empties the field before the action runs, so a second click on accept finds
    // nothing to repeat.
    if (const auto replace = std::exchange(_acceptReplaceClicked, nullptr)) replace();
  });
  // Texts are copied into the views when they are filled, so a new language shows only after
  // filling them again. The panel is refilled only while visible, because its Id is 0 until a
  // coach has been selected.
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] {
    for (const auto& item : View.CoachesCollection) Fill(*item, *_cards.GetEntityWithId(item->Id));
    if (View.SelectedPanel.IsActiveSelf()) {
      Fill(*View.SelectedCoach, *_cards.GetEntityWithId(View.SelectedCoach->Id));
    }
  });
}

void CoachSelectionController::OnShow() {
  // An unanswered question is no longer about what the player wants now.
  View.Warning.SetActive(false);
}

CoachSelectionItemView* CoachSelectionController::Find(int id) {
  for (const auto& item : View.CoachesCollection) {
    if (item->Id == id) return item.get();
  }
  return nullptr;
}

// May be called again for the same card: the row that exists is refilled, and neither a second row
// nor a second click handler appears.
void CoachSelectionController::LinkView(CardEntity& coach) {
  const int id = coach.Id().Value;
  CoachSelectionItemView* item = Find(id);
  if (!item) {
    item = &View.CoachesCollection.Create();
    // Card 12 gets the element name "SelectCoach12", so names stay distinct between rows.
    item->SelectElement.Initialize(_bus, "SelectCoach" + std::to_string(id));
    _subscriptions +=
        item->AssignButton.OnClick([this, id] { Replace([this, id] { _service.SelectCoach(id); }); });
  }
  Fill(*item, coach);
}

// Passing false hides the panel whichever coach it shows. When one coach takes over from another,
// the old one must therefore be deselected before the new one is selected, or the panel ends up
// hidden.
void CoachSelectionController::SetSelected(CardEntity& coach, bool isSelected) {
  if (CoachSelectionItemView* item = Find(coach.Id().Value)) item->SetActive(!isSelected);
  View.SelectedPanel.SetActive(isSelected);
  if (isSelected) Fill(*View.SelectedCoach, coach);
}

// A selected coach has two views, his hidden row and the panel. Both are updated, so the row is
// already right when it comes back.
void CoachSelectionController::UpdateSkillData(CardEntity& coach) {
  const int id = coach.Id().Value;
  if (CoachSelectionItemView* item = Find(id)) FillSkill(*item, coach);
  if (View.SelectedPanel.IsActiveSelf() && View.SelectedCoach->Id == id) {
    FillSkill(*View.SelectedCoach, coach);
  }
}

void CoachSelectionController::Fill(CoachSelectionItemView& item, const CardEntity& coach) {
  // Must come first: the style lookup below and FillSkill both read the card from item.Id.
  item.Id = coach.Id().Value;
  const CardStyleVo& style = _styles.GetByCardId(item.Id);
  const CardRarityStyleVo& rarity = _styles.GetByRarity(coach.Rarity().Value);
  item.SetImages(_icons.Get(style.CardImage), _icons.Get(style.SkillStyle.ImageKey), rarity.FrameColor);
  item.SetTexts(_texts.Find("Card", coach.Name().Value), _texts.Find(rarity.LocalizationKey));
  FillSkill(item, coach);
}

// Expects item.Id to be set already. The duration goes in as plain seconds: an ActiveTime of 90
// puts "90" into the text, not a minute and a half.
void CoachSelectionController::FillSkill(CoachSelectionItemView& item, const CardEntity& coach) {
  const int level = coach.Level().Value;
  const std::string power = _skills.GetSkillPower(coach.SkillId().Value, level);
  const std::int64_t seconds = _timers.GetByLevel(item.Id, level).ActiveTime;
  item.SetSkillText(
      core::Format(_texts.Find(_styles.GetByCardId(item.Id).SkillStyle.ShortDescriptionKey), {power}),
      core::Format(_texts.Find("Ui.SelectCoach.SkillDuration"), {std::to_string(seconds)}));
}

void CoachSelectionController::Replace(std::function<void()> replace) {
  const CardEntity* selected = _cards.SelectedEntity();
  // With nobody selected, or a selected coach who isn't active, nothing is cut short and the
  // action runs without a question.
  if (!selected || !selected->IsActive()) return replace();
  // Only one action can wait. A newer one overwrites what a cancelled question left behind.
  _acceptReplaceClicked = std::move(replace);
  View.Warning.SetActive(true);
}

void CoachSelectionController::OnHireCoachClick() {
  // While the collection is locked the shop stays shut and no analytics event is sent.
  if (_contents.TellIfLocked(ui::EGameContentType::Collection)) return;
  shop::OpenShop(_bus, shop::EShopCategory::LootBoxes);
  _analytics.Event(net::EventKey::LootboxShop, {{"place", "coachSelection"}});
}

}  // namespace cards
