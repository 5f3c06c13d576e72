#include "server/Rules.h"

namespace server {

// What players did, for whoever opens the world's file to find out. The latest 100,000 events are kept.
void AddAnalyticsRules(Rules& rules) {
  Database& database = rules.World;
  database.Run(
      "CREATE TABLE IF NOT EXISTS events"
      " (id INTEGER PRIMARY KEY, time INTEGER, player BLOB, event BLOB, parameter BLOB, value BLOB)");
  database.Run("DELETE FROM events WHERE id <= (SELECT max(id) FROM events) - 100000");

  rules.Add(session::calls::SendAnalytics, [&database](Call& call, auto& event, auto& reply) {
    database.Run("INSERT INTO events VALUES (NULL, ?, ?, ?, ?, ?)", call.Now, call.Player, event.key,
                 event.param, event.value);
    reply.isSuccess = true;
  });
}

}  // namespace server
