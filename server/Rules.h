#pragma once

#include "server/Journal.h"
#include "server/Outside.h"

namespace server {

// Who answers which method. A rule reads the parameters and fills the reply, or throws a Refusal:
//
//   rules.Add(session::calls::GetServerTime, [](Call& call, auto&, auto& reply) { reply.Time = call.Now; });
class Rules {
 public:
  Rules(server::Players& players, server::Outside outside = {})
      : Players(players), World(players.World()), Outside(std::move(outside)) {}

  server::Players& Players;
  // For what isn't kept as a record.
  Database& World;
  const server::Outside Outside;

  template <class TParams, class TValue, class TRule>
  void Add(const session::Method<TParams, TValue>& method, TRule rule) {
    AddAnswer(method.Key(), [rule = std::move(rule)](Call& call, const net::Request& request) {
      const auto params = ReadParams<TParams>(request);
      TValue reply;
      rule(call, params, reply);
      return net::WriteReply({request.id, request.method, request.agent}, reply);
    });
  }

  // For a rule that hashes. What it changes before that is kept, whatever comes of the call:
  //
  //   rules.AddSlow(session::calls::Login, [](Call& call, auto& params) -> SlowWork<account::LoginValue> {
  //     CountTry(call);
  //     return [=, password = call.Load<Account>().Password] {
  //       return [fits = password.Fits(params.password)](Call& call) { return LogIn(call, fits); };
  //     };
  //   });
  template <class TParams, class TValue, class TRule>
  void AddSlow(const session::Method<TParams, TValue>& method, TRule rule) {
    AddAnswer(method.Key(), [rule = std::move(rule)](Call& call, const net::Request& request) {
      const auto params = ReadParams<TParams>(request);
      const SlowWork<TValue> work = rule(call, params);
      call.Slow = [work, echo = net::Echo{request.id, request.method, request.agent}] {
        return [echo, end = work()](Call& call) { return net::WriteReply(echo, end(call)); };
      };
      return std::string();
    });
  }

  // For what costs or gives something. The client makes such a call with an entry in its journal.
  template <class TParams, class TValue, class TRule>
  void AddJournaled(const session::Method<TParams, TValue>& method, TRule rule) {
    Add(method, std::move(rule));
    _journaled.insert(method.Key());
  }

  // For what the phone's store sells. Only the rule that knows the product says true.
  void AddSale(std::function<bool(Call& call, const std::string& product)> sale) {
    _sales.push_back(std::move(sale));
  }
  void Sell(Call& call, const std::string& product) const {
    const bool isSold =
        std::any_of(_sales.begin(), _sales.end(), [&](const auto& sale) { return sale(call, product); });
    if (!isSold) throw Refusal(net::ErrorCode::UnknownError, "no rule for the product " + product);
  }

  // For what changes by itself, such as a membership that ends. Called every second for each player who is
  // connected.
  void AddWatch(std::function<void(Call& call)> watch) { _watches.push_back(std::move(watch)); }
  void Watch(Call& call) const {
    for (const auto& watch : _watches) watch(call);
  }

  // The text of the reply, unless call.Slow comes before it. Throws what the rule throws.
  std::string Answer(Call& call, const net::Request& request) const {
    const auto rule = _rules.find(request.Key());
    if (rule == _rules.end()) throw Refusal(net::ErrorCode::UnknownError, "no rule for " + request.Key());
    std::string reply = rule->second(call, request);
    if (_journaled.contains(request.Key())) Journal(call).Keep(reply);
    return reply;
  }

 private:
  using TextRule = std::function<std::string(Call&, const net::Request&)>;

  void AddAnswer(const std::string& method, TextRule rule) {
    if (!_rules.emplace(method, std::move(rule)).second) throw std::logic_error("two rules for " + method);
  }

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

  std::map<std::string, TextRule> _rules;
  std::set<std::string> _journaled;
  std::vector<std::function<bool(Call&, const std::string&)>> _sales;
  std::vector<std::function<void(Call&)>> _watches;
};

// Those of every feature; AllRules.cpp lists them.
void AddAllRules(Rules& rules);

}  // namespace server
