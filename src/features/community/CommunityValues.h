// Polls and news.
#pragma once

#include "net/Values.h"

namespace community {

struct PollOption {
  std::string answer;   // its picture's path at the storage server
  std::string percent;  // a whole number

  void Describe(engine::json::Fields& f) {
    f("answer", answer);
    f("percent", percent);
  }
};

struct PollValue {
  std::vector<PollOption> answers;
  std::string endDate;
  int id = 0;
  std::string question;
  bool isVoted = false;
  int selectedOption = 0;  // counts from 0

  void Describe(engine::json::Fields& f) {
    f("answers", answers);
    f("endDate", endDate);
    f("id", id);
    f("question", question);
    f("isVoted", isVoted);
    f("selectedOption", selectedOption);
  }
};

struct PollAllHistoryValue : net::AValue {
  std::vector<PollValue> polls;
  bool isPollHistory = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("polls", polls);
    f("isPollHistory", isPollHistory);
  }
};

struct PollAddValue : net::AValue {
  bool isSuccess = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isSuccess", isSuccess);
  }
};

struct PollOptionPercent {
  bool isImage = false;
  std::string answer;
  int count = 0;
  int percent = 0;
  int optionId = 0;

  void Describe(engine::json::Fields& f) {
    f("isImage", isImage);
    f("answer", answer);
    f("count", count);
    f("percent", percent);
    f("optionId", optionId);
  }
};

struct PollVotesValue : net::AValue {
  std::vector<PollOptionPercent> votes;  // in the order of the poll's answers

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("votes", votes);
  }
};

struct NewsOption {
  int id = 0;
  std::string title;
  std::string content;  // with markup for links
  std::string image;    // its path at the storage server

  void Describe(engine::json::Fields& f) {
    f("id", id);
    f("title", title);
    f("content", content);
    f("image", image);
  }
  bool operator==(const NewsOption&) const = default;
};

struct NewsValue : net::AValue {
  std::vector<NewsOption> gameNews;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("gameNews", gameNews);
  }
};

}  // namespace community
