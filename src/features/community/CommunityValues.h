// Polls and news.
#pragma once

#include "net/Values.h"

namespace community {

struct PollOption {
  std::string answer;   // its picture's path at the storage server
  std::string percent;  // a whole number

  JSON_FIELDS(answer, percent)
};

struct PollValue {
  std::vector<PollOption> answers;
  std::string endDate;
  int id = 0;
  std::string question;
  bool isVoted = false;
  int selectedOption = 0;  // counts from 0

  JSON_FIELDS(answers, endDate, id, question, isVoted, selectedOption)
};

struct PollAllHistoryValue : net::AValue {
  std::vector<PollValue> polls;
  bool isPollHistory = false;

  JSON_FIELDS_WITH(AValue, polls, isPollHistory)
};

struct PollAddValue : net::AValue {
  bool isSuccess = false;

  JSON_FIELDS_WITH(AValue, isSuccess)
};

struct PollOptionPercent {
  bool isImage = false;
  std::string answer;
  int count = 0;
  int percent = 0;
  int optionId = 0;

  JSON_FIELDS(isImage, answer, count, percent, optionId)
};

struct PollVotesValue : net::AValue {
  std::vector<PollOptionPercent> votes;  // in the order of the poll's answers

  JSON_FIELDS_WITH(AValue, votes)
};

struct NewsOption {
  int id = 0;
  std::string title;
  std::string content;  // with markup for links
  std::string image;    // its path at the storage server

  JSON_FIELDS(id, title, content, image)
  bool operator==(const NewsOption&) const = default;
};

struct NewsValue : net::AValue {
  std::vector<NewsOption> gameNews;

  JSON_FIELDS_WITH(AValue, gameNews)
};

}  // namespace community
