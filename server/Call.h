#pragma once

#include "net/Envelopes.h"
#include "server/Outside.h"
#include "server/Players.h"
#include "session/server/Catalogue.h"

namespace server {

// What a rule throws to say no. What the call has changed by then is undone, and the player gets the status.
class Refusal : public std::runtime_error {
 public:
  Refusal(net::ErrorCode status, const std::string& reason) : std::runtime_error(reason), Status(status) {}

  const net::ErrorCode Status;
};

class Call;

// The player whose call this thread answers, for whoever reads the console. Empty between the calls.
inline thread_local std::string Caller;

// What takes too long for a turn and needs nothing of the world, such as the hash of a password. It may run
// on another thread, and returns what ends the call in a later turn.
template <class TReply>
using SlowWork = std::function<std::function<TReply(Call&)>()>;
using Ending = std::function<std::string(Call&)>;  // with the text of the reply

// A call that a rule answers: who asks, when, and what the world keeps of this player.
class Call {
 public:
  Call(Players& players, std::string device, std::int64_t now)
      : Device(std::move(device)), Player(players.Find(Device)), Now(now), _players(players) {
    Caller = Player;
  }

  static constexpr std::int64_t HourMs = 60 * 60 * 1000;
  static constexpr std::int64_t DayMs = 24 * HourMs;

  const std::string Device;  // one installation of the game
  const std::string Player;  // its user id
  const std::int64_t Now;    // milliseconds since 1970

  // The edition of the game that asks.
  int AppId() const { return std::stoi(Device); }

  // When the server's day ends, and with it quests, streak days and the like.
  std::int64_t NextDay() const { return (Now / DayMs + 1) * DayMs; }

  // The player's record of this kind, with its own defaults until it is saved:
  //
  //   struct Streak {
  //     static constexpr const char* Kind = "streak";
  //     int Days = 0;
  //     JSON_FIELDS(Days)
  //   };
  template <class TRecord>
  TRecord Load() const {
    return _players.Load<TRecord>(Player);
  }
  template <class TRecord>
  void Save(const TRecord& record) {
    _players.Save(Player, record);
  }

  // Another player's.
  template <class TRecord>
  TRecord LoadOf(const std::string& player) const {
    return _players.Load<TRecord>(player);
  }
  template <class TRecord>
  void SaveOf(const std::string& player, const TRecord& record) {
    _players.Save(player, record);
  }

  // The same for what belongs to the world and not to one player.
  template <class TRecord>
  TRecord LoadShared() const {
    return _players.Load<TRecord>(Players::Everybody);
  }
  template <class TRecord>
  void SaveShared(const TRecord& record) {
    _players.Save(Players::Everybody, record);
  }
  // For what isn't kept as a record.
  Database& World() const { return _players.World(); }

  // This moment for another player, who may not be here; only the device stays the same.
  Call For(const std::string& player) const { return {_players, Device, player, Now}; }

  // Those who play on this device without an account, counted from 0.
  std::string Guest(int number) const { return Players::Guest(Device, number); }
  // From the next call on it is this player who asks from here.
  void GiveDeviceTo(const std::string& player) { _players.GiveDevice(Device, player); }

  // Tells the player what nobody asked for, right after the answer.
  template <class TParams, class TValue>
  void Push(const session::Method<TParams, TValue>& method, const TValue& value) {
    Pushed.push_back(
        net::WriteReply({.method = std::string(method.Name), .agent = std::string(method.Agent)}, value));
  }
  std::vector<std::string> Pushed;
  // What the player hears before the answer.
  std::vector<std::string> Before;

  // Sends the player these methods' answers though he hasn't asked, on every device on which he plays:
  //
  //   call.Tell(session::calls::GetUserInfo);
  template <class... TMethods>
  void Tell(const TMethods&... methods) {
    (Told.push_back({.method = std::string(methods.Name),
                     .params = engine::json::Value::Parse("{}"),
                     .agent = std::string(methods.Agent)}),
     ...);
  }
  std::vector<net::Request> Told;

  // Leave when what the call has changed is kept: a code that the server doesn't know helps nobody.
  std::vector<Letter> Letters;

  // There is no answer before this is done. See Rules::AddSlow.
  SlowWork<std::string> Slow;

 private:
  Call(Players& players, std::string device, std::string player, std::int64_t now)
      : Device(std::move(device)), Player(std::move(player)), Now(now), _players(players) {}

  Players& _players;
};

}  // namespace server
