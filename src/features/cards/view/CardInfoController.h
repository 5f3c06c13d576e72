/*
 * Declares the card popup: a view made of named elements, a controller that fills it, and the
 * window type that joins the two. The controller inherits its listeners and its link to the card
 * privately, so a card reaches it through LinkView, while the change handlers all lead to Draw. It
 * keeps references to the services it is given, which therefore have to outlive it.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/Scope.h"
#include "features/cards/CardStyles.h"
#include "features/cards/ICardService.h"
#include "features/cards/inside/ICardControllers.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/skills/ISkillService.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace cards {

// Holds elements only; which of them are visible, and with what content, is decided by
// CardInfoController.
class CardInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  // Only their colours, which come from the card's rarity.
  ui::Image Frame{this, "frame"};
  ui::Image Ribbon{this, "ribbon"};
  ui::Image Background{this, "background"};
  ui::Image DescriptionBackground{this, "descriptionBackground"};
  ui::Image SkillIconBackground{this, "skillIconBackground"};

  ui::Image CardImage{this, "cardImage"};
  ui::Text CardName{this, "cardName"};
  ui::Text RarityName{this, "rarityName"};
  // Shown only for an owned card, as is SkillPower.
  ui::Object LevelContainer{this, "levelContainer"};
  // Hidden at the highest level, where LevelProgress shows the text for it instead.
  ui::Text Level{this, "level"};
  ui::Object LevelUpgradeImage{this, "levelUpgradeImage"};
  ui::Text LevelProgress{this, "levelProgress"};
  ui::Image LevelProgressBar{this, "levelProgressBar"};  // only its fill and colour

  ui::Image SkillImage{this, "skillImage"};
  ui::Text SkillPower{this, "skillPower"};
  ui::Text SkillDescription{this, "skillDescription"};

  // Tells how to get a card that is not owned; it gives way to ShopButton when that one is shown.
  ui::Text OpenOn{this, "openOn"};
  ui::Button ShopButton{this, "shopButton"};
  ui::Button UpgradeButton{this, "upgradeButton"};
  // Left unchanged at the highest level, when UpgradeButton is hidden.
  ui::Text UpgradePrice{this, "upgradePrice"};
  ui::Button EquipButton{this, "equipButton"};
  // Takes the place of EquipButton when an owned coach is selected or active.
  ui::Object Selected{this, "selected"};
  // These point to buttons of this view, which are declared above and so are built first.
  tutorial::SelectElementView SelectUpgrade{&UpgradeButton};
  tutorial::SelectElementView SelectEquip{&EquipButton};
};

// Follows the card that it shows, until the popup is closed or another card is linked.
class CardInfoController : public ui::UiController<CardInfoView>,
                           public engine::IInitializable,
                           public ICardInfoController,
                           private ecs::LinkableView<CardEntity>,
                           private IExperienceAddedListener,
                           private ILevelAddedListener,
                           private ILevelUpPriceAddedListener,
                           private IReadyForLevelUpAddedListener,
                           private IReadyForLevelUpRemovedListener,
                           private ISelectedAddedListener,
                           private ISelectedRemovedListener {
 public:
  CardInfoController(CardInfoView& view, CardContext& cards, ICardService& service,
                     skills::ISkillService& skills, const CardStyleDatabase& styles,
                     const ui::IconsDatabase& icons, const ui::ILocalizationProvider& texts,
                     net::IAnalyticsWrapper& analytics,
                     const content_unlocking::IGameContentUnlockedService& contents, engine::Scope& scope,
                     engine::SignalBus& bus)
      : UiController(view),
        _cards(cards),
        _service(service),
        _skills(skills),
        _styles(styles),
        _icons(icons),
        _texts(texts),
        _analytics(analytics),
        _contents(contents),
        _scope(scope),
        _bus(bus) {}

  void Initialize() override;
  // Replaces the card linked before, then fires SignalCoachSelected with the new card's id,
  // whatever its type.
  void LinkView(CardEntity& card) override;

 protected:
  // Draws the linked card afresh and fires SignalCoachSelected again.
  void OnShow() override;

 private:
  void Listen(CardEntity& card) override;
  // Nothing is reset on unlinking: the elements keep their last content until the next Listen
  // draws over it.
  void Clear() override {}
  // The new value is ignored here and in the handlers below, because Draw reads the whole card
  // again.
  void OnExperienceAdded(CardEntity&, std::int64_t) override { Draw(); }
  void OnLevelAdded(CardEntity&, int) override { Draw(); }
  void OnLevelUpPriceAdded(CardEntity&, std::int64_t) override { Draw(); }
  void OnReadyForLevelUpAdded(CardEntity&) override { Draw(); }
  void OnReadyForLevelUpRemoved(CardEntity&) override { Draw(); }
  void OnSelectedAdded(CardEntity&) override { Draw(); }
  void OnSelectedRemoved(CardEntity&) override { Draw(); }

  void Draw();
  // Sets what follows from the card's style, name and rarity, so it works for a card that is not
  // owned too.
  void DrawLook(const CardEntity& card);
  // Needs an owned card, since it reads the level without asking.
  void DrawProgress(const CardEntity& card);
  void TellOfSelection();
  // Asks before a coach's work is cut short.
  void OnEquipClick(int id);

  CardContext& _cards;
  ICardService& _service;
  skills::ISkillService& _skills;
  const CardStyleDatabase& _styles;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  net::IAnalyticsWrapper& _analytics;
  const content_unlocking::IGameContentUnlockedService& _contents;
  // Asked in each Draw whether it has the shop window, on which ShopButton depends.
  engine::Scope& _scope;
  engine::SignalBus& _bus;
  // Holds the button handlers, which capture this controller.
  engine::Subscriptions _subscriptions;
};

struct CardInfoWindow
    : ui::PopUpOf<ui::WindowNames::CARD_INFO, CardInfoController, ui::EScreenPart::TutorialFinger> {};

}  // namespace cards
