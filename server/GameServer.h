#pragma once

#include "engine/Clock.h"
#include "server/Rules.h"

namespace server {

struct Message {
  int Connection = 0;
  std::string Text;
};

// The game server without its sockets: texts in, answers out. It answers whatever comes, and believes nothing
// that a client says about itself but its device.
class GameServer {
 public:
  // The world is one file, made when it isn't there.
  GameServer(const std::filesystem::path& world, const engine::IClock& clock, Outside outside = {});

  // Answers in the order of the messages. What they changed is on the disk when this returns.
  std::vector<Message> Answer(const std::vector<Message>& received);

  // For stories that begin in the middle.
  Players& World() { return _players; }

 private:
  std::vector<std::string> AnswerOne(const std::string& text);

  const engine::IClock& _clock;
  Database _database;
  Players _players;
  Rules _rules;
};

// The answer that says no to a message, whatever it was.
std::string Refuse(const std::string& message, net::ErrorCode status, const std::string& reason);

}  // namespace server
