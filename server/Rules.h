#pragma once

#include "server/Journal.h"
#include "server/Outside.h"

namespace server {

// Who answers which method. A rule reads the parameters and fills the reply, or throws a Refusal:
//
//   rules.Add(session::calls::GetServerTime, [](Call& call, auto&, auto& reply) { reply.Time = call.Now; });
class Rules {
 public:
  Rules(Database& database, server::Outside outside = {}) : World(database), Outside(std::move(outside)) {}

  // For what isn't kept as a record.
  Database& World;
  const server::Outside Outside;

  template <class TParams, class TValue, class TRule>
  void Add(const session::Method<TParams, TValue>& method, TRule rule) {
    const auto answer = [rule = std::move(rule)](Call& call, const net::Request& request) {
      const auto params = ReadParams<TParams>(request);
      TValue reply;
      rule(call, params, reply);
      return net::WriteReply({request.id, request.method, request.agent}, reply);
    };
    if (!_rules.emplace(method.Key(), answer).second) throw std::logic_error("two rules for " + method.Key());
  }

  // For what costs or gives something. The client makes such a call with an entry in its journal.
  template <class TParams, class TValue, class TRule>
  void AddJournaled(const session::Method<TParams, TValue>& method, TRule rule) {
    Add(method, std::move(rule));
    _journaled.insert(method.Key());
  }

  // The text of the reply. Throws what the rule throws.
  std::string Answer(Call& call, const net::Request& request) const {
    const auto rule = _rules.find(request.Key());
    if (rule == _rules.end()) throw Refusal(net::ErrorCode::UnknownError, "no rule for " + request.Key());
    std::string reply = rule->second(call, request);
    if (_journaled.contains(request.Key())) Journal(call).Keep(reply);
    return reply;
  }

 private:
  template <class TParams>
  static TParams ReadParams(const net::Request& request) {
    try {
      return engine::json::Read<TParams>(request.params);
    } catch (const engine::json::Error& error) {
      // The reason quotes what it found, which may be a password.
      const bool isSecret = request.agent == session::calls::Login.Agent;
      throw Refusal(net::ErrorCode::JsonInvalid, isSecret ? "a parameter can't be read" : error.what());
    }
  }

  std::map<std::string, std::function<std::string(Call&, const net::Request&)>> _rules;
  std::set<std::string> _journaled;
};

// Those of every feature; AllRules.cpp lists them.
void AddAllRules(Rules& rules);

}  // namespace server
