/*
 * Declares the collection window: an item view for one card, a list view with two sections of such
 * items, and the controller that fills them. Through ICardsListController, cards are linked once
 * and then updated, and each of the three updates redraws the card's item in full. Clicks run the
 * other way, from an item to the card service and the saved data, and end in a redraw of that
 * item.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/Scope.h"
#include "features/cards/CardStyles.h"
#include "features/cards/ICardService.h"
#include "features/cards/inside/ICardControllers.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/economy/ICurrencyService.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"
#include "ui/NotificationDotView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace cards {

class CardsListItemView : public ui::UiView {
 public:
  // Ties the item to one card for good: the reference cannot be changed later, so the card has to
  // outlive the item.
  CardsListItemView(ui::Node* parent, CardEntity& card) : UiView(parent), Card(card) {}

  CardEntity& Card;
  ui::Button CardButton{this, "cardButton"};
  // Built from CardButton, which is declared above it and so exists first.
  tutorial::SelectElementView SelectElement{&CardButton};
  ui::Image CardBackground{this, "cardBackground"};
  ui::Image CardPanel{this, "cardPanel"};
  ui::Image CardImage{this, "cardImage"};
  ui::Image BonusImage{this, "bonusImage"};
  // Shown for an owned card; CardLocked and OpenCardText take its place for the others.
  ui::Object CardInfoContainer{this, "cardInfoContainer"};
  ui::Text LevelText{this, "levelText"};
  ui::Text ExperienceText{this, "experienceText"};
  ui::Image Experience{this, "experience"};  // only its fill and colour, for a bar
  ui::Object UpgradableGlow{this, "upgradableGlow"};
  ui::Object FocusCard{this, "focusCard"};
  ui::Object CardLocked{this, "cardLocked"};
  ui::Text OpenCardText{this, "openCardText"};
  // Carries an exclamation mark on an owned card that is below its highest level and not yet seen.
  ui::NotificationDotView Notification{this, "notification"};
};

class CardsListView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Button Shop{this, "shop"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<CardsListItemView> Coaches{this, "coaches"};
  ui::UiListCollection<CardsListItemView> Artifacts{this, "artifacts"};
};

// The collection. It also counts the new cards for the home screen.
class CardsListController : public ui::UiController<CardsListView>,
                            public engine::IInitializable,
                            public ICardsListController {
 public:
  // The card context serves only to obtain the group of new cards and is not kept.
  CardsListController(CardsListView& view, CardContext& cards, ICardService& service,
                      const CardStyleDatabase& styles, const ui::IconsDatabase& icons,
                      const ui::ILocalizationProvider& texts, economy::ICurrencyService& currencies,
                      const content_unlocking::IGameContentUnlockedService& contents,
                      core::IDataService& data, net::IAnalyticsWrapper& analytics, engine::Scope& scope,
                      engine::SignalBus& bus)
      : UiController(view),
        _service(service),
        _styles(styles),
        _icons(icons),
        _texts(texts),
        _currencies(currencies),
        _contents(contents),
        _data(data),
        _analytics(analytics),
        _scope(scope),
        _bus(bus),
        _new(cards.GetGroup(CardMatcher::AllOf(CardMatcher::NotificationCard, CardMatcher::Level))) {}

  void Initialize() override;

  void LinkView(CardEntity& card) override;
  void SetCardState(CardEntity& card) override { Draw(card); }
  void UpdateCardExperience(CardEntity& card) override { Draw(card); }
  void UpdateCardLevel(CardEntity& card) override { Draw(card); }

 protected:
  void OnShow() override;

 private:
  // Finds the card's item in the section for its type and draws it with the overload below.
  void Draw(const CardEntity& card);
  void Draw(CardsListItemView& item);
  void DrawProgress(CardsListItemView& item);
  // True when the saved data has the key for this card, which is the CardsNotification prefix
  // followed by the card's id.
  bool IsSeen(const CardEntity& card) const;
  void OnCard(CardsListItemView& item);
  void OnShop();
  // Fires the count even when it is 0, but nothing at all while _isUnlocked is false.
  void CountNew();

  ICardService& _service;
  const CardStyleDatabase& _styles;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  economy::ICurrencyService& _currencies;
  const content_unlocking::IGameContentUnlockedService& _contents;
  core::IDataService& _data;
  net::IAnalyticsWrapper& _analytics;
  engine::Scope& _scope;
  engine::SignalBus& _bus;
  // Cards with both the notification flag and a level, so CountNew can read the level without
  // asking. A card drops out when OnCard clears its flag.
  const ecs::Group<CardEntity> _new;
  // Set when Coach is unlocked, and not cleared again.
  bool _isUnlocked = false;
  engine::Subscriptions _subscriptions;
};

// Includes the currencies among its screen parts; OnShow chooses the Science set for them.
struct CardsListWindow : ui::WindowOf<ui::WindowNames::CARDS_LIST, CardsListController,
                                      ui::EScreenPart::TutorialFinger, ui::EScreenPart::Currencies> {};

}  // namespace cards
