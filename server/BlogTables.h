#pragma once

#include "features/community/CommunityValues.h"

// What the team tells and asks the players.
namespace server {

// They are asked one after the other, and then again.
struct PollQuestionVo {
  std::string Question;
  std::vector<std::string> Answers;  // pictures

  void Describe(engine::json::Fields& f) {
    f("Question", Question);
    f("Answers", Answers);
  }
};

struct BlogDatabase {
  int PollDays = 0;  // how long one runs
  std::vector<PollQuestionVo> Polls;
  std::vector<community::NewsOption> News;  // the latest first

  void Describe(engine::json::Fields& f) {
    f("PollDays", PollDays);
    f("Polls", Polls);
    f("News", News);
  }
};

}  // namespace server
