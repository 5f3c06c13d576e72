#pragma once

#include "features/community/CommunityValues.h"

namespace community {

// All whatever the reply's status.
struct SignalPollHistory {
  PollAllHistoryValue Value;
};
struct SignalPollAdd {
  PollAddValue Value;
};
struct SignalPollVotes {
  PollVotesValue Value;
  bool IsSuccess = false;
};
struct SignalNewsInfo {
  NewsValue Value;
};

// The player follows a link to a channel of ours, or reads the news.
struct SignalOpenTelegram {};
struct SignalOpenTwitter {};
struct SignalOpenNews {};

}  // namespace community
