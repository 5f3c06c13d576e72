/*
 * Runs the three poll windows and the texts they share. The history controller owns the career row
 * and the badge; from there a poll is made the current one and opened, either as single large
 * answers or as the grid. Both of those windows read the current poll from the service when they
 * are shown, so it has to be set before they open. SignalPollsChanged makes them draw again, but
 * only while they are active, whereas the history follows it even when closed.
 */
#include "features/community/view/PollControllers.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace community {

namespace {

// Reads the leading whole number: "37.5" gives 37. Text without one, or a number too large for an
// int, leaves the 0.
int PercentOf(const PollOption& answer) {
  int percent = 0;
  std::from_chars(answer.percent.data(), answer.percent.data() + answer.percent.size(), percent);
  return percent;
}

template <class TWindow>
void Replace(engine::SignalBus& bus) {
  // Leaves the present window first, so that the polls keep to one open window.
  ui::BackWindow(bus);
  ui::OpenWindow<TWindow>(bus);
}

}  // namespace

std::string PollTexts::TimeLeft(const PollValue& poll) const {
  if (!_polls.IsRunning(poll)) return _texts.Find("Ui.Polls.Over");
  return core::Format(_texts.Find("Ui.Polls.TimeLeft"),
                      {core::DateTimeHelper::ToSpaceStringCheckActualTime(_polls.TimeLeft(poll))});
}

// The text is captured by reference and has to outlive the returned subscription. Nothing is
// written before the first tick, so the windows set the time themselves in Refresh. Without a
// current poll the old text stays.
engine::Subscription PollTexts::FollowTimeLeft(ui::Text& text) const {
  return _timers.Every(60, [this, &text] {
    if (const PollValue* poll = _polls.Current()) text.Set(TimeLeft(*poll));
  });
}

std::string PollTexts::Result(const PollValue& poll) const {
  // Sorts indexes rather than answers, as the original position is the number the player knows.
  // Percentages 20, 50, 30 give the order 1, 2, 0, so place 1 goes to answer 2 with 50. Equal
  // percentages keep the order of the answers.
  std::vector<size_t> order(poll.answers.size());
  std::iota(order.begin(), order.end(), 0);
  std::stable_sort(order.begin(), order.end(), [&](size_t a, size_t b) {
    return PercentOf(poll.answers[a]) > PercentOf(poll.answers[b]);
  });
  std::string line;
  for (size_t place = 0; place < order.size(); ++place) {
    if (place > 0) line += ", ";
    line += core::Format(_texts.Find("Ui.Polls.Result"),
                         {std::to_string(place + 1), std::to_string(order[place] + 1),
                          std::to_string(PercentOf(poll.answers[order[place]]))});
  }
  return line;
}

void ScalePollOptionsController::Initialize() {
  const auto choose = [this] { Replace<PollSelectWindow>(_bus); };
  // The stepper gets the same action as the choose button.
  View.PageScrollStepper->Follow(View.ScalePollOptionCollection, choose);
  _subscriptions += _texts.FollowTimeLeft(View.TimeText);
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.ChooseButton.OnClick(choose);
  _subscriptions += _bus.Subscribe<SignalOpenLastPollPanel>(
      [this] { View.ScalePollOptionCollection.SetPage(View.ScalePollOptionCollection.Count() - 1); });
  _subscriptions += _bus.Subscribe<SignalPollsChanged>([this] {
    // A closed window needs no drawing, since OnShow does it anyway.
    if (IsActive()) Refresh();
  });
}

void ScalePollOptionsController::OnShow() {
  Refresh();
  // Comes after the filling, so a player always begins with the first answer unless
  // SignalOpenLastPollPanel follows.
  View.ScalePollOptionCollection.SetPage(0);
}

void ScalePollOptionsController::Refresh() {
  const PollValue* poll = _polls.Current();
  if (!poll) return;
  View.PollText.Set(_texts.Question(*poll));
  View.TimeText.Set(_texts.TimeLeft(*poll));
  // The answers are copied into the callback, so filling a page later doesn't depend on the poll
  // still being there.
  View.ScalePollOptionCollection.Show(static_cast<int>(poll->answers.size()),
                                      [this, answers = poll->answers](ScalePollOptionView& page, int index) {
                                        page.Image.Set(_texts.Picture(answers[static_cast<size_t>(index)]));
                                      });
}

void PollSelectController::Initialize() {
  _subscriptions += _texts.FollowTimeLeft(View.TimeText);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.BackButton.OnClick([this] {
    Replace<ScalePollOptionsWindow>(_bus);
    // Has to follow the opening: fired earlier, its jump to the last page would be undone by
    // SetPage(0) in OnShow.
    _bus.Fire<SignalOpenLastPollPanel>();
  });
  _subscriptions += View.HistoryButton.OnClick([this] { Replace<PollHistoryWindow>(_bus); });
  // Select disables this button while nothing is chosen, so -1 isn't sent as a vote.
  _subscriptions += View.VoteButton.OnClick([this] { _polls.Vote(_selected); });
  _subscriptions += _bus.Subscribe<SignalPollsChanged>([this] {
    if (IsActive()) Refresh();
  });
}

void PollSelectController::Refresh() {
  const PollValue* poll = _polls.Current();
  if (!poll) return;
  const bool isOpen = _polls.IsOpen(*poll);
  // The exchange stands on the left so that _poll is updated in any case. A choice survives a
  // refresh of the same open poll, but not a change of poll or its closing.
  if (std::exchange(_poll, poll->id) != poll->id || !isOpen) _selected = -1;
  View.PollText.Set(_texts.Question(*poll));
  View.TimeText.Set(_texts.TimeLeft(*poll));
  View.PollItems.Clear();
  for (const PollOption& answer : poll->answers) {
    // Taken before Create, so the first item gets index 0 and is shown as №1.
    const int index = View.PollItems.Count();
    PollGridItemView& item = View.PollItems.Create();
    item.OptionImage.Set(_texts.Picture(answer));
    item.PollNumber.Set("№" + std::to_string(index + 1));
    // The percentages stay hidden as long as the player can still vote.
    item.VotesPercentText.SetActive(!isOpen);
    item.VotesPercentText.Set(std::to_string(PercentOf(answer)) + "%");
    item.ChoseOptionToggle.SetInteractable(isOpen);
    item.Click = item.ChoseOptionToggle.OnClick([this, index] { Select(index); });
  }
  View.VoteButton.SetActive(isOpen);
  View.BackButton.SetActive(_polls.IsRunning(*poll));
  // Comes last, because it goes through the items made above. A vote already given wins over a
  // choice made here.
  Select(poll->isVoted ? poll->selectedOption : _selected);
}

void PollSelectController::Select(int answer) {
  _selected = answer;
  // Sets all toggles from the one index, so at most one is on, and pressing the chosen one again
  // leaves it on. With -1 all are off.
  for (int i = 0; i < View.PollItems.Count(); ++i) {
    View.PollItems[i].ChoseOptionToggle.SetSilently(i == answer);
  }
  View.VoteButton.SetInteractable(answer >= 0);
}

void PollHistoryController::Initialize() {
  // Kept because Refresh shows and hides the row; it has to be set before the subscriptions below
  // can call Refresh.
  _row = &_career.AddRow(
      profile::ECareerTab::Profile,
      {"icons/medal", "Ui.Polls.Title", [this] { OpenPollWindow(); }, home::NotificationImagePlace::Polls});
  _row->SetActive(false);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += _bus.Subscribe<SignalPollsChanged>([this] { Refresh(); });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { Refresh(); });
}

// The newest comes first. When it has ended, the next one runs.
void PollHistoryController::OnShow() {
  const std::vector<PollValue>& polls = _polls.Polls();
  if (!polls.empty() && !_polls.IsRunning(polls.front())) _polls.Update();
}

void PollHistoryController::OpenPollWindow() {
  _analytics.Event(net::EventKey::ClickButton, {{"place", "poll"}});
  for (const PollValue& poll : _polls.Polls()) {
    if (_polls.IsOpen(poll)) return OpenPoll(poll);
  }
  // With nothing left to vote in, the player gets the results.
  ui::OpenWindow<PollHistoryWindow>(_bus);
}

void PollHistoryController::OpenPoll(const PollValue& poll) {
  // Before the opening, as both windows ask the service for the current poll.
  _polls.SetCurrent(poll);
  if (_polls.IsOpen(poll)) {
    ui::OpenWindow<ScalePollOptionsWindow>(_bus);
  } else {
    ui::OpenWindow<PollSelectWindow>(_bus);
  }
}

// Also runs while the window is closed, because the career row and the badge are seen outside it.
void PollHistoryController::Refresh() {
  const std::vector<PollValue>& polls = _polls.Polls();
  _row->SetActive(!polls.empty());
  std::vector<int> open;
  for (const PollValue& poll : polls) {
    if (_polls.IsOpen(poll)) open.push_back(poll.id);
  }
  // A player who has looked at them isn't reminded with each list.
  if (std::exchange(_open, open) != open) {
    _bus.Fire(
        home::SignalNotificationImage{home::NotificationImagePlace::Polls, static_cast<int>(open.size())});
  }
  View.HistoryProgressCollection.Clear();
  View.HistoryFinishedCollection.Clear();
  for (const PollValue& poll : polls) {
    const bool isRunning = _polls.IsRunning(poll);
    PollHistoryItemView& item =
        (isRunning ? View.HistoryProgressCollection : View.HistoryFinishedCollection).Create();
    item.HeaderText.Set(_texts.Question(poll));
    item.DateText.Set(poll.endDate);
    item.PercentText.Set(_texts.Result(poll));
    // Nobody should know the others' opinion before he has one.
    item.PercentText.SetActive(!_polls.IsOpen(poll));
    item.TimeIcon.SetActive(isRunning);
    // Refers to the poll in the list instead of copying it, so these rows must be rebuilt whenever
    // the list changes, as the subscription to SignalPollsChanged does.
    item.Click = item.ShowButton.OnClick([this, &poll] {
      ui::BackWindow(_bus);
      OpenPoll(poll);
    });
  }
}

}  // namespace community
