#include "server/Rules.h"

namespace server {

namespace {

constexpr size_t LongestText = 500;

}  // namespace

// What players did, for whoever opens the world's file to find out. The latest 100,000 events are kept.
void AddAnalyticsRules(Rules& rules) {
  Database& database = rules.World;
  database.MakeTable(
      "events", "id INTEGER PRIMARY KEY, time INTEGER, player BLOB, event BLOB, parameter BLOB, value BLOB");

  rules.Add(session::calls::SendAnalytics, [&database](Call& call, auto& event, auto& reply) {
    if (std::max({event.key.size(), event.param.size(), event.value.size()}) > LongestText) {
      throw Refusal(net::ErrorCode::NotAllowed, "an event's texts have 500 bytes at most");
    }
    database.Run("INSERT INTO events VALUES (NULL, ?, ?, ?, ?, ?)", call.Now, call.Player, event.key,
                 event.param, event.value);
    database.Run("DELETE FROM events WHERE id <= (SELECT max(id) FROM events) - 100000");
    reply.isSuccess = true;
  });
}

}  // namespace server
