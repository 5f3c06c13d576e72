/*
 * Builds a button for each configured event that has a window, and keeps the labels and the tab's
 * badge up to date. Initialize creates the buttons first, then writes their labels, then
 * subscribes to language, badge and unlock signals. Label keys and created buttons share one
 * index, which is how ShowNames finds the right button. Badge counts are remembered per place, so
 * the total can be sent again when bingo opens.
 */
#include "features/events/view/EventsController.h"

#include "features/economy/EconomySignals.h"
#include "ui/UiBindings.h"

namespace events {

void EventsController::Initialize() {
  for (const EventTypeVo& type : _types.Types) Add(type);
  ShowNames();
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowNames(); });
  _subscriptions += _bus.Subscribe<home::SignalNotificationImage>(this, &EventsController::OnNotification);
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        // Bingo's count may have come before this signal; sending the total again adds it at once.
        // With 2 for spin and 3 for bingo, the total goes from 2 to 5.
        if (signal.GameContent.Key != ui::EGameContentType::Bingo) return;
        _isBingoOpen = true;
        Count(home::NotificationImagePlace::Bingo);
      });
}

void EventsController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Profile});
}

void EventsController::Add(const EventTypeVo& type) {
  const auto element = std::find_if(_elements.begin(), _elements.end(), [&](const IEventsElement* own) {
    return own->EventElementType() == type.eventElementType;
  });
  if (element == _elements.end()) throw std::logic_error("Nothing stands behind an event of the hub");
  // Leaves before Create and push_back, so a skipped event can't shift the label keys against the
  // buttons.
  if (!ui::HasWindow(_scope, (*element)->Window())) return;
  EventsItemView& button = View.EventsCollectionView.Create();
  button.ButtonSelectElement.Initialize(_bus,
                                        std::string(engine::EnumName(type.eventElementType)) + "Button");
  button.EventIcon.Set(type.EventIcon);
  _names.push_back(type.EventName);
  (*element)->Initialize(button);
}

void EventsController::ShowNames() {
  for (size_t i = 0; i < _names.size(); ++i) {
    View.EventsCollectionView[static_cast<int>(i)].EventName.Set(_texts.Find(_names[i]));
  }
}

void EventsController::OnNotification(const home::SignalNotificationImage& signal) {
  using Place = home::NotificationImagePlace;
  // Counts of other places are dropped here and stay out of the total.
  if (signal.Place != Place::Spin && signal.Place != Place::Bingo) return;
  _badges[signal.Place] = signal.Count;
  Count(signal.Place);
}

// The tab that leads here counts what waits behind all buttons. Capsules bring bingo things before there is a
// bingo.
void EventsController::Count(home::NotificationImagePlace changed) {
  using Place = home::NotificationImagePlace;
  _bus.Fire(home::SignalNotificationHud{home::EHudTab::Event, changed,
                                        _badges[Place::Spin] + (_isBingoOpen ? _badges[Place::Bingo] : 0)});
}

}  // namespace events
