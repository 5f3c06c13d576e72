#include "server/BlogTables.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using net::ErrorCode;

constexpr int ShownPolls = 3;

using AnswersByPlayer = std::map<std::string, int>;

struct PollAnswers {
  int Id = 0;
  AnswersByPlayer ByPlayer;

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("ByPlayer", ByPlayer);
  }
};

// Everybody's, of the polls that are still shown.
struct Votes {
  static constexpr const char* Kind = "votes";
  std::vector<PollAnswers> Polls;

  AnswersByPlayer Of(int id) const {
    for (const PollAnswers& poll : Polls) {
      if (poll.Id == id) return poll.ByPlayer;
    }
    return {};
  }
  void Describe(engine::json::Fields& f) { f("Polls", Polls); }
};

int CountOf(const AnswersByPlayer& votes, size_t answer) {
  return static_cast<int>(std::count_if(votes.begin(), votes.end(), [answer](const auto& vote) {
    return vote.second == static_cast<int>(answer);
  }));
}

int PercentOf(const AnswersByPlayer& votes, size_t answer) {
  const int all = static_cast<int>(votes.size());
  return all == 0 ? 0 : (CountOf(votes, answer) * 100 + all / 2) / all;
}

class Polls {
 public:
  explicit Polls(const BlogDatabase& blog) : _questions(blog.Polls), _length(blog.PollDays * Call::DayMs) {}

  void GetHistory(Call& call, community::PollAllHistoryValue& reply) const {
    const auto votes = call.LoadShared<Votes>();
    for (int id = Running(call), shown = 0; shown < ShownPolls; --id, ++shown) {
      community::PollValue& poll = reply.polls.emplace_back();
      poll.id = id;
      poll.question = Question(id).Question;
      poll.endDate = DateOf((id + 1) * _length);
      const AnswersByPlayer answers = votes.Of(id);
      for (size_t i = 0; i < Question(id).Answers.size(); ++i) {
        poll.answers.push_back({Question(id).Answers[i], std::to_string(PercentOf(answers, i))});
      }
      const auto own = answers.find(call.Player);
      poll.isVoted = own != answers.end();
      if (poll.isVoted) poll.selectedOption = own->second;
    }
    reply.isPollHistory = true;
  }

  void Vote(Call& call, const net::PollParams& params, community::PollAddValue& reply) const {
    if (params.id != Running(call)) throw Refusal(ErrorCode::NotAllowed, "this poll isn't running");
    if (params.answer < 0 || params.answer >= static_cast<int>(Question(params.id).Answers.size())) {
      throw Refusal(ErrorCode::JsonInvalid, "there is no such answer");
    }
    auto votes = call.LoadShared<Votes>();
    AnswersByPlayer answers = votes.Of(params.id);
    answers[call.Player] = params.answer;
    std::erase_if(votes.Polls, [&](const PollAnswers& poll) {
      return poll.Id == params.id || poll.Id <= params.id - ShownPolls;
    });
    votes.Polls.push_back({params.id, std::move(answers)});
    call.SaveShared(votes);
    reply.isSuccess = true;
  }

  void GetVotes(Call& call, int id, community::PollVotesValue& reply) const {
    if (id > Running(call) || id <= Running(call) - ShownPolls) {
      throw Refusal(ErrorCode::NotAllowed, "there is no such poll");
    }
    const AnswersByPlayer votes = call.LoadShared<Votes>().Of(id);
    for (size_t i = 0; i < Question(id).Answers.size(); ++i) {
      reply.votes.push_back(
          {true, Question(id).Answers[i], CountOf(votes, i), PercentOf(votes, i), static_cast<int>(i)});
    }
  }

 private:
  // Polls are numbered since 1970, so that each has an id and an end of its own.
  int Running(const Call& call) const { return static_cast<int>(call.Now / _length); }
  const PollQuestionVo& Question(int id) const {
    return _questions[static_cast<size_t>(id) % _questions.size()];
  }
  static std::string DateOf(std::int64_t milliseconds) {
    const std::chrono::sys_days day{std::chrono::days(milliseconds / Call::DayMs)};
    const std::chrono::year_month_day date{day};
    char text[32];
    std::snprintf(text, sizeof text, "%04d-%02u-%02u", static_cast<int>(date.year()),
                  static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()));
    return text;
  }

  const std::vector<PollQuestionVo> _questions;
  const std::int64_t _length;
};

}  // namespace

void AddBlogRules(Rules& rules) {
  using namespace session::calls;
  const auto blog = settings::Load<BlogDatabase>();
  const Polls polls(blog);
  rules.Add(PollHistory, [polls](Call& call, auto&, auto& reply) { polls.GetHistory(call, reply); });
  rules.Add(PollAdd, [polls](Call& call, auto& params, auto& reply) { polls.Vote(call, params, reply); });
  rules.Add(PollVotes,
            [polls](Call& call, auto& params, auto& reply) { polls.GetVotes(call, params.id, reply); });

  rules.Add(NewsDate, [news = blog.News](Call&, auto&, auto& reply) { reply.gameNews = news; });
  // Nobody asks yet how many have read it.
  rules.Add(CheckNewsId, [](Call&, auto&, auto&) {});
}

}  // namespace server
