/*
 * Drives the hub's event buttons. EventButton keeps the last state it was given, and Show draws it
 * once the content is unlocked, with the closed look before that. The handlers create their button
 * in Initialize and feed it: spin from gamble signals, bingo from season signals and a repeating
 * timer, tournament from the leaderboard's time left. A press on an unlocked button opens its
 * window or tab unless the handler has set Press.
 */
#include "features/events/view/EventElements.h"

#include "core/StringExtensions.h"
#include "net/NetSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowSignals.h"

namespace events {

// Starts locked and draws itself at once. A SignalContentUnlocked with the matching key is what
// unlocks it, and nothing here locks it again.
EventButton::EventButton(EventsItemView& view, EventRules rules, EventState state, engine::SignalBus& bus,
                         net::IAnalyticsWrapper& analytics, const EventsStyleDatabase& styles,
                         const ui::ILocalizationProvider& texts,
                         const content_unlocking::IGameContentUnlockedService& contents)
    : _view(view),
      _rules(std::move(rules)),
      _state(std::move(state)),
      _bus(bus),
      _analytics(analytics),
      _styles(styles),
      _texts(texts),
      _contents(contents) {
  Show();
  _subscriptions += _view.EventButton.OnClick([this] { OnPress(); });
  // The state is kept as a text key and looked up in Show, so a new language needs no more than a
  // redraw.
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { Show(); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key != _rules.Content) return;
        _isUnlocked = true;
        Show();
        // Called after the flag is set and the button redrawn, so the handler already finds it
        // unlocked. The hook is optional; bingo sets none.
        if (Unlocked) Unlocked();
      });
}

// Replaces the whole state: whatever the caller leaves out returns to its default, such as no
// timer and no shade.
void EventButton::Set(EventState state) {
  _state = std::move(state);
  Show();
}

void EventButton::SetStyle(EEventStyleButton style) {
  _state.Style = style;
  Paint(style);
}

// Changes the look but not _state, so Show can paint the closed style on a locked button and still
// have the real one for later.
void EventButton::Paint(EEventStyleButton style) {
  const EventStyleButtonVo& look = _styles.GetStyleByType(style);
  _view.EventPanel.SetColor(look.ButtonCollor);
  _view.EventIcon.SetColor(look.EventIconColor);
  for (ui::Text* text : {&_view.EventName, &_view.StateText, &_view.TimerText}) {
    text->SetColor(look.TextShadowCollor);
  }
}

void EventButton::SetTimeLeft(core::TimeSpan left) {
  SetTimeLeft(core::DateTimeHelper::ToSpaceString_DD_HH_MM(left));
}

void EventButton::Show() {
  Paint(_isUnlocked ? _state.Style : EEventStyleButton::ClosedState);
  // The tint covers a locked button and also an unlocked one whose state is shaded, such as a
  // closed bingo season.
  _view.EventButtonIconTint.SetActive(!_isUnlocked || _state.IsShaded);
  _view.LockImage.SetActive(!_isUnlocked);
  _view.Timer.SetActive(HasTimer());
  if (_isUnlocked) {
    _view.StateText.Set(_texts.Find(_state.Text));
    return;
  }
  // The closed text has a place for a level, which the content service returns through its last
  // argument. The notice is taken only because the call needs somewhere to put it.
  std::string notice;
  int level = 0;
  _contents.CheckUnlockedContent(_rules.Content, notice, level);
  _view.StateText.Set(core::Format(_texts.Find(_rules.ClosedText), {std::to_string(level)}));
}

// A press on a locked button goes to the content service; neither Press nor OpenWindow runs, so no
// click event is sent from here.
void EventButton::OnPress() {
  if (!_isUnlocked) {
    _contents.TellIfLocked(_rules.Content);
  } else {
    Press ? Press() : OpenWindow();
  }
}

// Also called by bingo's Press handler once its data has come, so the click is reported when the
// window opens and not at the press.
void EventButton::OpenWindow() {
  _analytics.Event(net::EventKey::ClickButton, {{"place", _rules.Place}});
  // A tab takes precedence over the window: the tournament has both in its rules, and here just
  // its tab signal is fired.
  if (_rules.Tab) {
    _bus.Fire(home::SignalOpenTab{*_rules.Tab});
  } else {
    ui::OpenWindow(_bus, _rules.Window);
  }
}

void SpinButtonEventHandler::Initialize(EventsItemView& view) {
  _button = _buttons.Create(
      view, EventRules{Window(), ui::EGameContentType::Spin, "spin", "Ui.Events.SpinDescription.Closed"},
      EventState{"Ui.Events.SpinDescription.Open"});
  // Free spins announced while the button was locked are remembered in _hasFreeSpins, and their
  // badge is shown now.
  _button->Unlocked = [this] { ShowBadge(); };
  _subscriptions +=
      _bus.Subscribe<gamble::SignalFreeSpinAvailable>([this](const gamble::SignalFreeSpinAvailable& signal) {
        // Any style other than OpenState means that there are free spins. The button then shows
        // the free text without a timer; otherwise it shows the timer text and counts down to the
        // next spin.
        _hasFreeSpins = signal.EventStyleButton != EEventStyleButton::OpenState;
        _button->Set({.Text = _hasFreeSpins ? "Ui.Events.SpinDescription.Free" : "Ui.LuckySpin.Timer",
                      .HasTimer = !_hasFreeSpins,
                      .Style = signal.EventStyleButton});
        if (_button->IsUnlocked()) ShowBadge();
      });
  _subscriptions += _bus.Subscribe<gamble::SignalSpinTimer>([this](const gamble::SignalSpinTimer& signal) {
    const core::DateTime now = core::DateTimeHelper::ToLongDateTime(_loop.Clock().UnixMilliseconds());
    // HasTimer is false while the button is locked or there are free spins, so timer signals are
    // ignored then. With the next spin at 12:30 and the clock at 10:00, two and a half hours are
    // shown.
    if (_button->HasTimer()) _button->SetTimeLeft(signal.NextSpinTimer - now);
  });
}

// Zero is sent as well, so that listeners hear when the free spins are gone.
void SpinButtonEventHandler::ShowBadge() {
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::Spin,
                                          _hasFreeSpins ? _player.SpinFreeCount().Value : 0});
}

void BingoButtonEventHandler::Initialize(EventsItemView& view) {
  // Serves as the first state and again whenever a season is in progress. The handler below copies
  // it, as this local is gone by the time a signal comes.
  const EventState running{"Ui.Events.BingoDescription.InProgressState", true};
  _button = _buttons.Create(
      view, EventRules{Window(), ui::EGameContentType::Bingo, "bingo", "Ui.Events.BingoDescription.Closed"},
      running);
  _button->Press = [this] { Open(); };
  _subscriptions += _bus.Subscribe<bingo::SignalBingoSeasonState>(
      [this, running](const bingo::SignalBingoSeasonState& signal) {
        // Closed and AfterActivity look alike, closed and shaded, but only AfterActivity still has
        // a timer. The values are the text, the timer, the style and the shade, in that order.
        switch (signal.BingoSeasonState) {
          case bingo::ESeasonState::Closed:
            return _button->Set(
                {"Ui.Events.BingoDescription.ClosedState", false, EEventStyleButton::ClosedState, true});
          case bingo::ESeasonState::InProgress:
            return _button->Set(running);
          case bingo::ESeasonState::AfterActivity:
            return _button->Set({"Ui.Events.BingoDescription.AfterActivityState", true,
                                 EEventStyleButton::ClosedState, true});
        }
      });
  _subscriptions +=
      _bus.Subscribe<bingo::SignalBingoReadyForCraft>([this](const bingo::SignalBingoReadyForCraft& signal) {
        // Outside a season in progress the closed look must stay, so craft signals are ignored.
        if (_bingo.BingoSeasonState().Value != bingo::ESeasonState::InProgress) return;
        _button->SetStyle(signal.IsReadyForCraft ? EEventStyleButton::NotificationState
                                                 : EEventStyleButton::OpenState);
      });
  _subscriptions +=
      _bus.Subscribe<home::SignalNotificationImage>([this](const home::SignalNotificationImage& signal) {
        _bus.Fire(home::SignalNotificationHud{home::EHudTab::Bingo, signal.Place, signal.Count});
      });
  _subscriptions += _timers.Every(1, [this] { ShowTimeLeft(); });
}

void BingoButtonEventHandler::ShowTimeLeft() {
  const bingo::BingoNFTEntity* season = _bingo.BingoSeasonStateEntity();
  if (!season || season->BingoSeasonState().Value == bingo::ESeasonState::Closed) return;
  // No time left counts as no timer. In these cases nothing is written, and the text shown last
  // stays.
  if (!season->HasTimerTimeLeft() || season->TimerTimeLeft().Seconds == 0) return;
  _button->SetTimeLeft(std::chrono::seconds(season->TimerTimeLeft().Seconds));
}

// Shows the waiting window, asks the server for the bingo data, and opens the event after the
// waiting window has closed. The answer itself just closes the waiting window.
void BingoButtonEventHandler::Open() {
  _bus.Fire<ui::SignalOpenWaiting>();
  _opening = _bus.Subscribe<ui::SignalWaitingWindowClosed>([this] {
    _button->OpenWindow();
    // Ended after the first close, or a waiting window shown later for something else would open
    // bingo as well.
    _opening.End();
  });
  // The request is sent while the handler is being built, and its id is kept there so that the
  // ends of other requests are ignored. Assigning to _answer lets a new press replace the previous
  // wait.
  _answer = _bus.Subscribe<net::SignalRequestEnded>(
      [this, id = _webSockets.GetBingoData()](const net::SignalRequestEnded& signal) {
        if (signal.Id == id) _bus.Fire<ui::SignalCloseWaiting>();
      });
}

void TournamentButtonEventHandler::Initialize(EventsItemView& view) {
  _button = _buttons.Create(view,
                            EventRules{Window(), ui::EGameContentType::Tournament, "tournament",
                                       "Ui.Events.TournamentDescription.Closed", home::EHudTab::Tournament},
                            EventState{"Ui.Events.TournamentDescription.Open", true});
  // The statistics are asked for when the event unlocks, not when the button is made.
  _button->Unlocked = [this] { _webSockets.GetTournamentLeaderboardStats(); };
  // The time comes as finished text and is written even while the button is locked; the timer
  // stays hidden until the unlock.
  _timeLeft = _leaderboard.TimeLeft().Subscribe(
      [this](const std::string& timeLeft) { _button->SetTimeLeft(timeLeft); });
}

}  // namespace events
