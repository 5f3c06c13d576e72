#include "server/Journal.h"

namespace server {

namespace {

constexpr size_t Kept = 10;

struct Successes {
  static constexpr const char* Kind = "successes";
  std::vector<std::string> Replies;

  void Describe(engine::json::Fields& f) { f("Replies", Replies); }
};

}  // namespace

void Journal::Keep(const std::string& reply) {
  auto last = _call.Load<Successes>();
  last.Replies.push_back(reply);
  if (last.Replies.size() > Kept) last.Replies.erase(last.Replies.begin());
  _call.Save(last);
}

void Journal::Repeat() {
  for (std::string& reply : _call.Load<Successes>().Replies) _call.Before.push_back(std::move(reply));
}

}  // namespace server
