/*
 * Stores the latest replies of each device in one record of the player, and puts them into the
 * call's Before when they are to be told again.
 */
#include "server/Journal.h"

namespace server {

namespace {

constexpr size_t Kept = 10;  // for each device

struct Successes {
  static constexpr const char* Kind = "successes";
  std::vector<std::string> Replies;  // from the time when all devices shared one list
  std::map<std::string, std::vector<std::string>> ByDevice;

  JSON_FIELDS(Replies, ByDevice)
};

}  // namespace

void Journal::Keep(const std::string& reply) {
  auto last = _call.Load<Successes>();
  std::vector<std::string>& own = last.ByDevice[_call.Device];
  own.push_back(reply);
  // One comes in and the oldest goes out, so ten stay.
  if (own.size() > Kept) own.erase(own.begin());
  _call.Save(last);
}

void Journal::Repeat() {
  auto last = _call.Load<Successes>();
  for (auto* replies : {&last.Replies, &last.ByDevice[_call.Device]}) {
    // This empties only the loaded copy. It isn't saved, so the same replies can be told the next
    // time.
    std::move(replies->begin(), replies->end(), std::back_inserter(_call.Before));
  }
}

}  // namespace server
