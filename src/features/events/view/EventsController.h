/*
 * Declares the hub's view with its list of buttons, the controller that fills it, and the window
 * that ties the controller to the screen. The controller works through references to services it
 * doesn't own, and keeps the label keys, the badge counts and whether bingo is open.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/events/view/EventElements.h"
#include "features/home/HomeSignals.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"

namespace events {

class EventsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::UiListCollection<EventsItemView> EventsCollectionView{this, "eventsCollectionView"};
};

// The hub: a button for each event whose window there is.
class EventsController : public ui::UiController<EventsView>, public engine::IInitializable {
 public:
  EventsController(EventsView& view, engine::Scope& scope, engine::SignalBus& bus,
                   const EventsTypeDatabase& types, const ui::ILocalizationProvider& texts,
                   std::vector<IEventsElement*> elements)
      : UiController(view),
        _scope(scope),
        _bus(bus),
        _types(types),
        _texts(texts),
        _elements(std::move(elements)) {}

  void Initialize() override;

 private:
  void OnShow() override;
  void Add(const EventTypeVo& type);
  void ShowNames();
  void OnNotification(const home::SignalNotificationImage& signal);
  void Count(home::NotificationImagePlace changed);

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  const EventsTypeDatabase& _types;
  const ui::ILocalizationProvider& _texts;
  // The pointers are not owned. Add throws if a configured event finds no element of its type
  // here.
  const std::vector<IEventsElement*> _elements;
  // Entry i belongs to button i of the collection, so both have to grow together.
  std::vector<std::string> _names;  // of the buttons, as keys
  // The last count per place; a place not heard of yet reads as 0.
  std::map<home::NotificationImagePlace, int> _badges;
  bool _isBingoOpen = false;
  engine::Subscriptions _subscriptions;
};

struct EventsWindow : ui::WindowOf<ui::WindowNames::EVENTS, EventsController, ui::EScreenPart::TutorialFinger,
                                   ui::EScreenPart::Currencies, ui::EScreenPart::TabBar> {};

}  // namespace events
