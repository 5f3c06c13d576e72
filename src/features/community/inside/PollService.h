#pragma once

#include "core/DateTimeHelper.h"
#include "core/ITimeProvider.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/community/CommunitySignals.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace community {

// The list of polls, or what is known of one, has changed.
struct SignalPollsChanged {};

// The polls, and what the players think.
class PollService : public engine::IInitializable {
 public:
  PollService(engine::SignalBus& bus, net::IWebSockets& webSockets, core::ITimeProvider& time)
      : _bus(bus), _webSockets(webSockets), _time(time) {}

  void Initialize() override;

  const std::vector<PollValue>& Polls() const { return _polls; }
  bool IsRunning(const PollValue& poll) const { return TimeLeft(poll) >= core::TimeSpan::zero(); }
  // Runs, and the player hasn't voted.
  bool IsOpen(const PollValue& poll) const { return !poll.isVoted && IsRunning(poll); }
  core::TimeSpan TimeLeft(const PollValue& poll) const;

  // The one that the player looks at, if there is any. It stays his when a new list comes.
  const PollValue* Current() const { return _current < _polls.size() ? &_polls[_current] : nullptr; }
  void SetCurrent(const PollValue& poll);
  void Vote(int answer);
  // Shows what is known, and asks for the rest.
  void Update();

 private:
  void OnHistory(const SignalPollHistory& signal);
  void OnVoted(const SignalPollAdd& signal);
  void OnVotes(const SignalPollVotes& signal);
  void Fail();

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  core::ITimeProvider& _time;
  std::vector<PollValue> _polls;
  size_t _current = 0;
  int _answer = 0;       // which was voted for
  std::string _request;  // the vote, or the question of what all others think
  engine::Subscriptions _subscriptions;
};

}  // namespace community
