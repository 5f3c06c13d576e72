/*
 * Runs an endless cycle of polls and hands out the news. The clock picks the running poll: its id
 * is the time divided by a poll's length, and the id modulo the number of questions picks the
 * question. Counts by answer are in one shared record and a player's own answers in his, so a vote
 * has to change both. Older records are converted before the rules are added.
 */
#include "server/BlogTables.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using net::ErrorCode;

constexpr int ShownPolls = 3;

struct PollCounts {
  int Id = 0;
  std::vector<int> Counts;  // by answer

  int& Of(size_t answer) {
    // Grows on demand, so an answer that nobody has chosen counts 0. Growing can move the counts,
    // which ends earlier references.
    if (answer >= Counts.size()) Counts.resize(answer + 1);
    return Counts[answer];
  }
  int Sum() const { return std::accumulate(Counts.begin(), Counts.end(), 0); }
  int PercentOf(size_t answer) {
    const int all = Sum();
    // Adding half of the sum rounds to the nearest: 2 of 3 votes give (200 + 1) / 3 = 67. Three
    // equal answers show 33 each, so the shares needn't add up to 100.
    return all == 0 ? 0 : (Of(answer) * 100 + all / 2) / all;
  }
  JSON_FIELDS(Id, Counts)
};

// Everybody's, of the polls that are still shown.
struct Votes {
  static constexpr const char* Kind = "polls";
  std::vector<PollCounts> Polls;

  PollCounts& Of(int id) {
    for (PollCounts& poll : Polls) {
      if (poll.Id == id) return poll;
    }
    // An unknown poll is added with no votes. It lasts only if the caller saves the record.
    return Polls.emplace_back(PollCounts{id});
  }
  JSON_FIELDS(Polls)
};

// A player's own, of the same polls.
struct OwnVotes {
  static constexpr const char* Kind = "votes";
  std::map<std::string, int> ByPoll;

  JSON_FIELDS(ByPoll)
};

// How older worlds keep both.
struct OldPoll {
  int Id = 0;
  std::map<std::string, int> ByPlayer;

  JSON_FIELDS(Id, ByPlayer)
};
struct OldVotes {
  static constexpr const char* Kind = "votes";
  std::vector<OldPoll> Polls;

  JSON_FIELDS(Polls)
};

// Turns each old answer into a count and an own vote: a player's answer 2 to poll 7 raises count 2
// of that poll and sets "7" to 2 in his record.
void CarryOver(Players& players) {
  players.CarryOver<OldVotes>([&](const OldVotes& old) {
    Votes votes;
    for (const auto& [id, answers] : old.Polls) {
      for (const auto& [player, answer] : answers) {
        ++votes.Of(id).Of(static_cast<size_t>(answer));
        // Loaded anew for each answer, as the same player may have answered an earlier poll, and
        // that vote must stay.
        auto own = players.Load<OwnVotes>(player);
        own.ByPoll[std::to_string(id)] = answer;
        players.Save(player, own);
      }
    }
    players.Save(Players::Everybody, votes);
  });
}

class Polls {
 public:
  explicit Polls(const BlogDatabase& blog) : _questions(blog.Polls), _length(blog.PollDays * Call::DayMs) {}

  void GetHistory(Call& call, community::PollAllHistoryValue& reply) const {
    auto votes = call.LoadShared<Votes>();
    const auto own = call.Load<OwnVotes>().ByPoll;
    // Goes back from the running poll, which is listed even without votes. Skipped polls count
    // too: if 100 runs and 99 has no votes, only 100 and perhaps 98 are listed.
    for (int id = Running(call), shown = 0; shown < ShownPolls; --id, ++shown) {
      // Without votes there is no result.
      if (shown > 0 && votes.Of(id).Sum() == 0) continue;
      community::PollValue& poll = reply.polls.emplace_back();
      poll.id = id;
      poll.question = Question(id).Question;
      // A poll ends when the next begins: with 7 days, poll 2 ends 21 days after the start of
      // 1970, on 1970-01-22.
      poll.endDate = DateOf((id + 1) * _length);
      for (size_t i = 0; i < Question(id).Answers.size(); ++i) {
        poll.answers.push_back({Question(id).Answers[i], std::to_string(votes.Of(id).PercentOf(i))});
      }
      const auto vote = own.find(std::to_string(id));
      poll.isVoted = vote != own.end();
      if (poll.isVoted) poll.selectedOption = vote->second;
    }
    reply.isPollHistory = true;
  }

  void Vote(Call& call, const net::PollParams& params, community::PollAddValue& reply) const {
    if (params.id != Running(call)) throw Refusal(ErrorCode::NotAllowed, "this poll isn't running");
    if (params.answer < 0 || params.answer >= static_cast<int>(Question(params.id).Answers.size())) {
      throw Refusal(ErrorCode::JsonInvalid, "there is no such answer");
    }
    // While poll 100 runs, 98 to 100 are kept and 97 and below are dropped from both records,
    // which keeps them small.
    const auto isOver = [&](int id) { return id <= params.id - ShownPolls; };
    auto votes = call.LoadShared<Votes>();
    auto own = call.Load<OwnVotes>();
    std::erase_if(votes.Polls, [&](const PollCounts& poll) { return isOver(poll.Id); });
    std::erase_if(own.ByPoll, [&](const auto& vote) { return isOver(std::stoi(vote.first)); });
    // An earlier answer stays in place here, so that the exchange below can hand it over to be
    // uncounted. Changing from 0 to 2 lowers count 0 and raises count 2; repeating an answer
    // changes nothing.
    const auto [vote, isFirst] = own.ByPoll.emplace(std::to_string(params.id), params.answer);
    PollCounts& poll = votes.Of(params.id);
    if (!isFirst) --poll.Of(static_cast<size_t>(std::exchange(vote->second, params.answer)));
    ++poll.Of(static_cast<size_t>(params.answer));
    call.SaveShared(votes);
    call.Save(own);
    reply.isSuccess = true;
  }

  void GetVotes(Call& call, int id, community::PollVotesValue& reply) const {
    if (id > Running(call) || id <= Running(call) - ShownPolls) {
      throw Refusal(ErrorCode::NotAllowed, "there is no such poll");
    }
    // A copy, because the loaded record is gone after this statement.
    PollCounts votes = call.LoadShared<Votes>().Of(id);
    for (size_t i = 0; i < Question(id).Answers.size(); ++i) {
      reply.votes.push_back(
          {true, Question(id).Answers[i], votes.Of(i), votes.PercentOf(i), static_cast<int>(i)});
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
  // The rules capture copies, since these locals end with this function.
  const Polls polls(blog);
  CarryOver(rules.Players);
  rules.Add(PollHistory, [polls](Call& call, auto&, auto& reply) { polls.GetHistory(call, reply); });
  rules.Add(PollAdd, [polls](Call& call, auto& params, auto& reply) { polls.Vote(call, params, reply); });
  rules.Add(PollVotes,
            [polls](Call& call, auto& params, auto& reply) { polls.GetVotes(call, params.id, reply); });

  rules.Add(NewsDate, [news = blog.News](Call&, auto&, auto& reply) { reply.gameNews = news; });
  // Nobody asks yet how many have read it.
  rules.Add(CheckNewsId, [](Call&, auto&, auto&) {});
}

}  // namespace server
