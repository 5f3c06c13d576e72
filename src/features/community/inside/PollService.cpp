/*
 * Keeps the list of polls and carries a vote through its two requests. Vote sends the answer and
 * opens the waiting popup, OnVoted marks the poll and asks for the percentages, and OnVotes stores
 * them and closes the popup. The id in _request ties each reply to the step that is under way, and
 * replies with another id are ignored. A failure at either step ends in Fail, which closes the
 * popup and loads the list anew.
 */
#include "features/community/inside/PollService.h"

#include "engine/Log.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"

namespace community {

namespace {

// "2026-12-31 18:00", in UTC.
core::DateTime ParseDate(const std::string& text) {
  int year = 0, month = 0, day = 0, hour = 0, minute = 0;
  // The skipped separator isn't counted, so a full date gives 5 and "2026-12-31" alone gives 3,
  // which passes and means midnight. Fewer than 3 is logged and yields a default date.
  if (std::sscanf(text.c_str(), "%d-%d-%d%*c%d:%d", &year, &month, &day, &hour, &minute) < 3) {
    engine::Log::Error("[PollService] No date: " + text);
    return {};
  }
  const std::chrono::year_month_day date{std::chrono::year(year),
                                         std::chrono::month(static_cast<unsigned>(month)),
                                         std::chrono::day(static_cast<unsigned>(day))};
  return core::DateTime(std::chrono::sys_days(date)) + std::chrono::hours(hour) +
         std::chrono::minutes(minute);
}

}  // namespace

void PollService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalPollHistory>(this, &PollService::OnHistory);
  _subscriptions += _bus.Subscribe<SignalPollAdd>(this, &PollService::OnVoted);
  _subscriptions += _bus.Subscribe<SignalPollVotes>(this, &PollService::OnVotes);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // A lost request brings no reply to handle, so without this the waiting popup would stay open.
    if (signal.IsLost && signal.Id == _request) Fail();
  });
}

core::TimeSpan PollService::TimeLeft(const PollValue& poll) const {
  return ParseDate(poll.endDate) - core::DateTimeHelper::ToLongDateTime(_time.NetworkTimeMM().Value());
}

// The poll must be an element of Polls() itself, not a copy, since its index comes from its
// address. A new list makes older references useless.
void PollService::SetCurrent(const PollValue& poll) { _current = static_cast<size_t>(&poll - _polls.data()); }

void PollService::Vote(int answer) {
  const PollValue* poll = Current();
  if (!poll) return;
  if (!IsOpen(*poll)) {
    // It has ended while he chose. The next one takes its place.
    _bus.Fire(ui::SignalGameplayNotification{"Ui.Polls.Over"});
    return Update();
  }
  _answer = answer;
  _request = _webSockets.PollAdd(answer, poll->id);
  _bus.Fire<ui::SignalOpenWaiting>();
}

void PollService::OnHistory(const SignalPollHistory& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  // Remembered by id because positions shift: if poll 7 was at index 2 and the new list holds 9
  // and 7, _current becomes 1. If it is gone, the first poll is taken.
  const int current = Current() ? Current()->id : 0;
  _polls.clear();
  if (signal.Value.isPollHistory) _polls = signal.Value.polls;
  const auto same =
      std::find_if(_polls.begin(), _polls.end(), [&](const PollValue& poll) { return poll.id == current; });
  _current = same == _polls.end() ? 0 : static_cast<size_t>(same - _polls.begin());
  _bus.Fire<SignalPollsChanged>();
}

void PollService::OnVoted(const SignalPollAdd& signal) {
  if (signal.Value.RequestId != _request || _current >= _polls.size()) return;
  if (!signal.Value.status.IsSuccess() || !signal.Value.isSuccess) return Fail();
  PollValue& poll = _polls[_current];
  // Set before the percentages are requested, so that Fail can tell a vote that counted from one
  // that didn't.
  poll.isVoted = true;
  poll.selectedOption = _answer;
  // Replaces the id of the vote; from here on only the reply with the percentages matches.
  _request = _webSockets.PollVotes(poll.id);
}

void PollService::OnVotes(const SignalPollVotes& signal) {
  if (signal.Value.RequestId != _request || _current >= _polls.size()) return;
  if (!signal.IsSuccess) return Fail();
  auto& answers = _polls[_current].answers;
  // Votes are matched to answers by position. The shorter list sets the limit, so surplus entries
  // on either side are left alone.
  for (size_t i = 0; i < std::min(answers.size(), signal.Value.votes.size()); ++i) {
    answers[i].percent = std::to_string(signal.Value.votes[i].percent);
  }
  _bus.Fire<ui::SignalCloseWaiting>();
  _bus.Fire<SignalPollsChanged>();
}

void PollService::Fail() {
  _bus.Fire<ui::SignalCloseWaiting>();
  // Of a vote that has counted only the result is missing.
  const PollValue* poll = Current();
  if (!poll || !poll->isVoted) _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
  Update();
}

// Listeners hear of the change twice: now, with what is at hand, and again from OnHistory when the
// reply succeeds.
void PollService::Update() {
  _webSockets.PollHistory();
  _bus.Fire<SignalPollsChanged>();
}

}  // namespace community
