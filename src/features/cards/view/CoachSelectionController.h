/*
 * Declares the coach window: the view of one coach, the view of the whole window and the
 * controller that fills them. Rows in the list and the panel for the selected coach share one view
 * class, so the same fill code serves both. The controller is driven from two sides, by button
 * clicks that it subscribes to in Initialize and by calls through ICoachSelectionController about
 * single cards. A card has to pass through LinkView before SetSelected can hide or show its row.
 */
#pragma once

#include "engine/Scope.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardStyles.h"
#include "features/cards/ICardService.h"
#include "features/cards/ICoachSelectionController.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/skills/ISkillService.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace cards {

// A coach, what he does and for how long.
class CoachSelectionItemView : public ui::UiView {
 public:
  using UiView::UiView;

  // Takes images that are already looked up; the colour goes to the frame and tells the rarity.
  void SetImages(const std::string& card, const std::string& skill, engine::Color rarity);
  void SetTexts(const std::string& name, const std::string& rarity);
  void SetSkillText(const std::string& effect, const std::string& duration);

  // Stays 0 until the controller first fills the view, and is the key by which rows are found.
  int Id = 0;  // of the card

 private:
  ui::Image _cardIcon{this, "cardIcon"};
  ui::Image _skillIcon{this, "skillIcon"};
  ui::Object _frame{this, "frame"};
  ui::Text _cardName{this, "cardName"};
  ui::Text _cardRarity{this, "cardRarity"};
  ui::Text _skillEffect{this, "skillEffect"};
  ui::Text _skillDuration{this, "skillDuration"};

 public:
  ui::Button AssignButton{this, "assignButton"};
  // Declared after the button whose address it takes, because members are constructed in the order
  // of declaration.
  tutorial::SelectElementView SelectElement{&AssignButton};
};

class CoachSelectionView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Object SelectedPanel{this, "selectedPanel"};
  // Keeps the last coach's Id and texts after the panel is hidden, so check that the panel is
  // active before relying on them.
  ui::Nested<CoachSelectionItemView> SelectedCoach{this, "selectedCoach"};
  ui::Button UnassignButton{this, "unassignButton"};
  ui::ScrollArea Scroll{this, "scroll"};
  // The controller adds rows and hides them, but doesn't remove any. The row of a selected coach
  // stays here, inactive.
  ui::UiListCollection<CoachSelectionItemView> CoachesCollection{this, "coachesCollection"};
  ui::Button HireCoachButton{this, "hireCoachButton"};
  ui::Button CloseButton{this, "closeButton"};
  tutorial::SelectElementView SelectClose{&CloseButton};
  // Asks before a coach's work is cut short.
  ui::Object Warning{this, "warning"};
  ui::Button CancelButton{this, "cancelButton"};
  ui::Button AcceptButton{this, "acceptButton"};
};

// Holds references to everything it is given except its own click state, so the services,
// databases and scope must outlive it.
class CoachSelectionController : public ui::UiController<CoachSelectionView>,
                                 public ICoachSelectionController,
                                 public engine::IInitializable {
 public:
  CoachSelectionController(CoachSelectionView& view, CardContext& cards, ICardService& service,
                           skills::ISkillService& skills, const CardStyleDatabase& styles,
                           const CoachTimersDatabase& timers, const ui::IconsDatabase& icons,
                           ui::ILocalizationProvider& texts,
                           content_unlocking::IGameContentUnlockedService& contents,
                           net::IAnalyticsWrapper& analytics, engine::SignalBus& bus, engine::Scope& scope)
      : UiController(view),
        _cards(cards),
        _service(service),
        _skills(skills),
        _styles(styles),
        _timers(timers),
        _icons(icons),
        _texts(texts),
        _contents(contents),
        _analytics(analytics),
        _bus(bus),
        _scope(scope) {}

  void Initialize() override;
  void LinkView(CardEntity& coach) override;
  void SetSelected(CardEntity& coach, bool isSelected) override;
  // For changes of level or skill: rewrites only the two skill texts and leaves images, name and
  // rarity alone.
  void UpdateSkillData(CardEntity& coach) override;

 protected:
  void OnShow() override;

 private:
  // Null when the card has no row yet. LinkView then creates one, while the other callers skip the
  // row.
  CoachSelectionItemView* Find(int id);
  // Writes the whole view, Id included, and ends with FillSkill.
  void Fill(CoachSelectionItemView& item, const CardEntity& coach);
  void FillSkill(CoachSelectionItemView& item, const CardEntity& coach);
  // At once, or when the player agrees to send a working coach to rest.
  void Replace(std::function<void()> replace);
  void OnHireCoachClick();

  CardContext& _cards;
  ICardService& _service;
  skills::ISkillService& _skills;
  const CardStyleDatabase& _styles;
  const CoachTimersDatabase& _timers;
  const ui::IconsDatabase& _icons;
  ui::ILocalizationProvider& _texts;
  content_unlocking::IGameContentUnlockedService& _contents;
  net::IAnalyticsWrapper& _analytics;
  engine::SignalBus& _bus;
  // Asked in Initialize whether the shop window exists here; without it the hire button stays
  // hidden.
  engine::Scope& _scope;
  // The change that waits for the player's answer to the warning; empty once it has been accepted.
  std::function<void()> _acceptReplaceClicked;
  // Grows by one with each new row, on top of the handlers from Initialize.
  engine::Subscriptions _subscriptions;
};

struct CoachSelectionWindow : ui::PopUpOf<ui::WindowNames::COACH_SELECTION, CoachSelectionController,
                                          ui::EScreenPart::TutorialFinger> {};

}  // namespace cards
