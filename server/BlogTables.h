#pragma once

#include "features/community/CommunityValues.h"

// What the team tells and asks the players.
namespace server {

// They are asked one after the other, and then again.
struct PollQuestionVo {
  std::string Question;
  std::vector<std::string> Answers;  // pictures

  JSON_FIELDS(Question, Answers)
};

struct BlogDatabase {
  int PollDays = 0;  // how long one runs
  std::vector<PollQuestionVo> Polls;
  std::vector<community::NewsOption> News;  // the latest first

  JSON_FIELDS(PollDays, Polls, News)
};

}  // namespace server
