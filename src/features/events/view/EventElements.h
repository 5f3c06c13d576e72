/*
 * Declares the hub's event buttons: the view with its nodes, the rules and state that describe a
 * button, the EventButton that draws them and reacts to presses, and a handler for each event.
 * Rules are fixed when the button is made, while the state is replaced as signals come in. A
 * handler has no button until Initialize gives it a view, and then has its factory build one.
 */
#pragma once

#include "core/DateTimeHelper.h"
#include "engine/FrameLoop.h"
#include "engine/Scope.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoSignals.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/events/inside/EventDatabases.h"
#include "features/gamble/GambleSignals.h"
#include "features/home/HomeSignals.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/IHardLeaderboardManager.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "ui/GameContent.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace events {

class EventsItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button EventButton{this, "eventButton"};
  tutorial::SelectElementView ButtonSelectElement{&EventButton};
  ui::Object EventPanel{this, "eventPanel"};  // only its colour
  ui::Image EventIcon{this, "eventIcon"};
  // Shown for a locked button or a shaded state, while LockImage is shown for a locked button
  // alone.
  ui::Object EventButtonIconTint{this, "eventButtonIconTint"};
  ui::Object LockImage{this, "lockImage"};
  ui::Text EventName{this, "eventName"};
  ui::Text StateText{this, "stateText"};
  ui::Object Timer{this, "timer"};
  ui::Text TimerText{this, "timerText"};
};

// Window is a string_view and owns nothing, so the name behind it must outlive the button. The
// handlers pass names from WindowNames.
struct EventRules {
  std::string_view Window;
  // Compared with the key in SignalContentUnlocked to tell when this button opens.
  ui::EGameContentType Content;
  std::string Place;       // in the analytics
  std::string ClosedText;  // names the level at which the event opens
  // Of the tab bar. Opened through it, the window leads back.
  std::optional<home::EHudTab> Tab = std::nullopt;
};

// The handlers fill it by position as well as by name, so the order of the fields matters: a text
// followed by true means a state with a timer. A text alone gives an open look without timer or
// shade.
struct EventState {
  std::string Text;  // its key
  bool HasTimer = false;
  EEventStyleButton Style = EEventStyleButton::OpenState;
  bool IsShaded = false;
};

// What a button of the hub shows and does. A state that comes before the event opens waits until then.
class EventButton {
 public:
  // The handlers pass the view, rules and state, and the factory adds the rest. The subscriptions
  // capture this, so a button must stay where it was built.
  EventButton(EventsItemView& view, EventRules rules, EventState state, engine::SignalBus& bus,
              net::IAnalyticsWrapper& analytics, const EventsStyleDatabase& styles,
              const ui::ILocalizationProvider& texts,
              const content_unlocking::IGameContentUnlockedService& contents);

  bool IsUnlocked() const { return _isUnlocked; }
  // False while locked even if the state has a timer, which lets a handler skip updates that would
  // not be seen.
  bool HasTimer() const { return _isUnlocked && _state.HasTimer; }
  void Set(EventState state);
  void SetStyle(EEventStyleButton style);
  void SetTimeLeft(core::TimeSpan left);
  // Writes the text even when the timer is hidden; whether it is seen is decided in Show.
  void SetTimeLeft(const std::string& text) { _view.TimerText.Set(text); }

  // Public so that a Press handler can open the window later, when its own work is done.
  void OpenWindow();
  // In place of opening the window.
  std::function<void()> Press;
  // Called at the matching unlock signal, after the redraw; may be left empty.
  std::function<void()> Unlocked;

 private:
  void OnPress();
  void Show();
  void Paint(EEventStyleButton style);

  EventsItemView& _view;
  const EventRules _rules;
  EventState _state;
  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
  const EventsStyleDatabase& _styles;
  const ui::ILocalizationProvider& _texts;
  const content_unlocking::IGameContentUnlockedService& _contents;
  bool _isUnlocked = false;
  engine::Subscriptions _subscriptions;
};

// An event that has a button in the hub.
class IEventsElement {
 public:
  virtual ~IEventsElement() = default;
  virtual EEventElementType EventElementType() const = 0;
  virtual std::string_view Window() const = 0;
  // Creates the button and subscribes to what feeds it, so it has to come before other use. The
  // button keeps a reference to the view, which must outlive it.
  virtual void Initialize(EventsItemView& view) = 0;
};

// Switches between two states: free spins, with their number on a badge, and a countdown to the
// next one.
class SpinButtonEventHandler : public IEventsElement {
 public:
  SpinButtonEventHandler(engine::Factory<EventButton> buttons, engine::SignalBus& bus,
                         const engine::FrameLoop& loop, profile::PlayerProfileContext& player)
      : _buttons(buttons), _bus(bus), _loop(loop), _player(player) {}

  EEventElementType EventElementType() const override { return EEventElementType::Spin; }
  std::string_view Window() const override { return ui::WindowNames::FORTUNE_WHEEL; }
  void Initialize(EventsItemView& view) override;

 private:
  void ShowBadge();

  const engine::Factory<EventButton> _buttons;
  engine::SignalBus& _bus;
  // Used for its clock, against which the time to the next spin is worked out.
  const engine::FrameLoop& _loop;
  // Gives the number on the badge; whether there are free spins at all comes from the signal.
  profile::PlayerProfileContext& _player;
  std::unique_ptr<EventButton> _button;
  // Remembered because the signal may come before the unlock, when the badge is not shown yet.
  bool _hasFreeSpins = false;
  engine::Subscriptions _subscriptions;
};

// Follows the season's state, and on a press fetches the data anew before the window opens.
class BingoButtonEventHandler : public IEventsElement {
 public:
  BingoButtonEventHandler(engine::Factory<EventButton> buttons, engine::SignalBus& bus,
                          engine::Timers& timers, net::IWebSockets& webSockets, bingo::BingoNFTContext& bingo)
      : _buttons(buttons), _bus(bus), _timers(timers), _webSockets(webSockets), _bingo(bingo) {}

  EEventElementType EventElementType() const override { return EEventElementType::Bingo; }
  std::string_view Window() const override { return ui::WindowNames::BINGO; }
  void Initialize(EventsItemView& view) override;

 private:
  void ShowTimeLeft();
  // With what the server says now.
  void Open();

  const engine::Factory<EventButton> _buttons;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::IWebSockets& _webSockets;
  // Read for the season's state and its remaining seconds, which the timer polls.
  bingo::BingoNFTContext& _bingo;
  std::unique_ptr<EventButton> _button;
  // Waits for the waiting window to close. It is a member of its own so that it can be ended after
  // one use.
  engine::Subscription _opening;
  // Waits for the end of the request sent by the latest Open.
  engine::Subscription _answer;
  engine::Subscriptions _subscriptions;
};

// Needs no further states: once the event is open its text stays the same, and just the time left
// changes.
class TournamentButtonEventHandler : public IEventsElement {
 public:
  TournamentButtonEventHandler(engine::Factory<EventButton> buttons, net::IWebSockets& webSockets,
                               tournaments::IHardLeaderboardManager& leaderboard)
      : _buttons(buttons), _webSockets(webSockets), _leaderboard(leaderboard) {}

  EEventElementType EventElementType() const override { return EEventElementType::Tournament; }
  std::string_view Window() const override { return ui::WindowNames::TOURNAMENT; }
  void Initialize(EventsItemView& view) override;

 private:
  const engine::Factory<EventButton> _buttons;
  net::IWebSockets& _webSockets;
  tournaments::IHardLeaderboardManager& _leaderboard;
  std::unique_ptr<EventButton> _button;
  // Declared after _button and therefore destroyed before it, so that the callback does not
  // outlive the button it writes to.
  engine::Subscription _timeLeft;
};

}  // namespace events
