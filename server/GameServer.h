#pragma once

#include "engine/Clock.h"
#include "features/shop/PhoneStore.h"
#include "server/Rules.h"

namespace server {

struct Message {
  int Connection = 0;
  std::string Text;
};

// A call that waits for its slow work, and what has come from its device since, even on another connection:
// the first may have broken, and whoever asks again has to find what the call has done.
struct SlowCall {
  SlowWork<std::string> Work;
  std::vector<Message> Messages;
};
using SlowCalls = std::map<std::string, SlowCall>;  // by device

struct Turn {
  std::vector<Message> Answers;
  SlowCalls Slow;  // without work: these messages wait for a call of an earlier turn
};

void Join(SlowCalls& calls, SlowCalls more);

// The game server without its sockets: texts in, answers out. It answers whatever comes, and believes nothing
// that a client says about itself but its device.
class GameServer {
 public:
  // The world is one file, made when it isn't there.
  GameServer(const std::filesystem::path& world, const engine::IClock& clock, Outside outside = {});

  // Answers in the order of the messages. What they changed is on the disk when this returns.
  std::vector<Message> Answer(const std::vector<Message>& received);
  // The same, but leaves slow work to the caller, who knows what is still being done. When it is, the call's
  // messages come again, with the ending that the work returned.
  Turn Begin(const std::vector<Message>& received, const SlowCalls& slow = {}, const Ending& ending = {});

  // A connected client may be told what it hasn't asked for.
  void Open(int connection) { _devices[connection]; }
  void Close(int connection) { _devices.erase(connection); }
  bool IsOpen(int connection) const { return _devices.contains(connection); }

  // Books what the phone's store has sold, each sale once. The player hears what he has now, even when it was
  // refused.
  std::vector<Message> Book(const shop::StoreSale& sale);
  // To be called every second.
  std::vector<Message> Watch();

  // For tests that begin in the middle of a story.
  Players& World() { return _players; }

 private:
  // All that it changes is kept, or nothing is, and there is no result.
  std::optional<std::vector<Message>> Keep(const std::function<std::vector<Message>()>& turn);
  // Returns the call that the message has to wait for, if there is one.
  SlowCall* AnswerOne(const Message& message, const SlowCalls& slow, const Ending& ending, Turn& turn);
  // What it changes is undone when it fails. Returns how it went.
  std::optional<Refusal> Try(const std::function<void()>& action);
  std::vector<Message> Tell(const Call& call);

  const engine::IClock& _clock;
  Database _database;
  Players _players;
  Rules _rules;
  std::map<int, std::string> _devices;  // by connection; empty until the first call
  // Leave when the turn is kept. Each with the player who asked for it.
  std::vector<std::pair<std::string, Letter>> _letters;
};

// The answer that says no to a message, whatever it was.
std::string Refuse(const std::string& message, net::ErrorCode status, const std::string& reason);

}  // namespace server
