/*
 * Turns batches of received texts into answers, each batch inside one database transaction that
 * Keep opens and commits. Begin hands the messages one by one to AnswerOne, where Try gives each a
 * savepoint, so a refused call loses its own changes while the rest of the batch stays. Calls with
 * slow work leave through the turn's Slow and come back to Begin with an ending. Book and Watch
 * use Keep and Try too, for what no client asked. Letters gather during a transaction and are
 * posted after its commit.
 */
#include "server/GameServer.h"

#include "engine/Log.h"

namespace server {

namespace {

// Parses and reads in two steps, so that a text that is no JSON gets another code than JSON of the
// wrong shape.
net::Request ReadRequest(const std::string& text) {
  engine::json::Value message;
  try {
    message = engine::json::Value::Parse(text);
  } catch (const engine::json::Error&) {
    // Its reason quotes the text, which may hold a password.
    throw Refusal(net::ErrorCode::NoJson, "no JSON");
  }
  try {
    return engine::json::Read<net::Request>(message);
  } catch (const engine::json::Error& error) {
    throw Refusal(net::ErrorCode::JsonInvalid, error.what());
  }
}

// App 7 and device "abc" give "7/abc". The number holds no slash, so two different pairs never
// share a key.
std::string DeviceKey(int appId, const std::string& deviceId) {
  return std::to_string(appId) + "/" + deviceId;
}

// By their ids, since a store may tell of one again.
struct BookedSales {
  static constexpr const char* Kind = "sales";
  static constexpr size_t Kept = 50;
  std::vector<std::string> Ids;

  JSON_FIELDS(Ids)
};

}  // namespace

// The members are built in the order of their declaration: the players need the database, and the
// rules need the players.
GameServer::GameServer(const std::filesystem::path& world, const engine::IClock& clock, Outside outside)
    : _clock(clock), _database(world), _players(_database), _rules(_players, std::move(outside)) {
  AddAllRules(_rules);
}

std::vector<Message> GameServer::Answer(const std::vector<Message>& received) {
  Turn turn = Begin(received);
  while (!turn.Slow.empty()) {
    // Taken out before Begin sees the rest. If it stayed in, its own messages would be told to
    // wait for it again.
    const SlowCall call = turn.Slow.extract(turn.Slow.begin()).mapped();
    Turn next = Begin(call.Messages, turn.Slow, call.Work());
    std::move(next.Answers.begin(), next.Answers.end(), std::back_inserter(turn.Answers));
    Join(turn.Slow, std::move(next.Slow));
  }
  return std::move(turn.Answers);
}

Turn GameServer::Begin(const std::vector<Message>& received, const SlowCalls& slow, const Ending& ending) {
  if (received.empty()) return {};
  Turn turn;
  auto answers = Keep([&] {
    // The pointers lead into turn.Slow. They stay valid while other devices are added, since a
    // std::map doesn't move its entries.
    std::map<int, SlowCall*> waiting;  // by connection: what is sent after a call that waits, waits too
    for (const Message& message : received) {
      // The ending belongs to the message that began the slow work, which was put first into its
      // call. Those behind it are answered from the start.
      const bool isFirst = &message == &received.front();
      SlowCall*& call = waiting[message.Connection];
      if (!call) call = AnswerOne(message, slow, isFirst ? ending : nullptr, turn);
      if (call) call->Messages.push_back(message);
    }
    return std::move(turn.Answers);
  });
  if (answers) return {std::move(*answers), std::move(turn.Slow)};
  answers.emplace();
  for (const Message& message : received) {
    answers->push_back({message.Connection,
                        Refuse(message.Text, net::ErrorCode::InternalServerError, "nothing could be kept")});
  }
  // Slow calls of a turn that wasn't kept are dropped: their messages have just been refused, and
  // a second answer must not follow.
  return {std::move(*answers), {}};
}

std::vector<Message> GameServer::Book(const shop::StoreSale& sale) {
  std::optional<Call> call;
  const auto told = Keep([&] {
    call.emplace(_players, DeviceKey(sale.AppId, sale.DeviceId), _clock.UnixMilliseconds());
    // Asked for before the sale is tried, so that the player is told even when it is refused or
    // was booked earlier.
    call->Tell(session::calls::GetMyBalancesWithRounding, session::calls::GetUserInfo);
    const auto refusal = Try([&] {
      auto booked = call->Load<BookedSales>();
      if (std::find(booked.Ids.begin(), booked.Ids.end(), sale.Id) != booked.Ids.end()) return;
      _rules.Sell(*call, sale.ProductId);
      // The id is saved under the same savepoint as the goods, so both are kept or neither. With
      // 50 ids there, one more pushes out the oldest.
      booked.Ids.push_back(sale.Id);
      if (booked.Ids.size() > BookedSales::Kept) booked.Ids.erase(booked.Ids.begin());
      call->Save(booked);
      // The answer about the balances begins with it.
      const auto& method = session::calls::SaleBooked;
      Journal(*call).Keep(
          net::WriteReply({sale.Id, std::string(method.Name), std::string(method.Agent)}, net::BaseValue()));
    });
    if (refusal) engine::Log::Info("[GameServer] Refused to sell " + sale.ProductId + ": " + refusal->what());
    return Tell(*call);
  });
  // Without a call, Keep failed before it was made, and there is nobody to tell.
  if (told || !call) return told.value_or(std::vector<Message>());
  // Nothing could be kept. The player already sees what he has bought.
  return Keep([&] { return Tell(*call); }).value_or(std::vector<Message>());
}

std::vector<Message> GameServer::Watch() {
  return Keep([&] {
           // A player with two connected devices is watched once, through the later connection.
           // Tell still reaches both.
           std::map<std::string, std::string> devices;  // one for each player
           for (const auto& [connection, device] : _devices) {
             if (!device.empty()) devices[_players.Find(device)] = device;
           }
           std::vector<Message> all;
           for (const auto& [player, device] : devices) {
             Call call(_players, device, _clock.UnixMilliseconds());
             std::vector<Message> told;
             const auto refusal = Try([&] {
               _rules.Watch(call);
               told = Tell(call);
             });
             if (!refusal) std::move(told.begin(), told.end(), std::back_inserter(all));
           }
           return all;
         })
      .value_or(std::vector<Message>());
}

// An empty list means that the turn was kept and has nothing to say; nullopt means that it was
// undone. Callers must tell the two apart.
std::optional<std::vector<Message>> GameServer::Keep(const std::function<std::vector<Message>()>& turn) {
  _letters.clear();
  try {
    _database.Run("BEGIN");
    std::vector<Message> messages = turn();
    Caller.clear();
    _database.Run("COMMIT");
    // Posted only after the commit, since a letter can't be called back when the database undoes
    // what it speaks of.
    for (const auto& sent : _letters) {
      Caller = sent.first;
      engine::Guard(typeid(Letter), [&] { _rules.Outside.Post(sent.second); });
    }
    Caller.clear();
    return messages;
  } catch (const std::exception& error) {
    Caller.clear();
    engine::Log::Error(std::string("[GameServer] Nothing could be kept: ") + error.what());
  }
  try {
    _database.Run("ROLLBACK");
  } catch (const std::exception&) {
    // A full disk has done it already.
  }
  return std::nullopt;
}

SlowCall* GameServer::AnswerOne(const Message& message, const SlowCalls& slow, const Ending& ending,
                                Turn& turn) {
  Caller.clear();
  SlowCall* waitsFor = nullptr;
  std::vector<std::string> texts;
  std::vector<Message> told;
  const auto refusal = Try([&] {
    const net::Request request = ReadRequest(message.Text);
    if (request.auth.deviceId.empty()) throw Refusal(net::ErrorCode::NoDeviceId, "no auth.deviceId");
    if (request.auth.appId == 0) throw Refusal(net::ErrorCode::NoAppID, "no auth.appId");
    // The world keeps both, in records that are read often.
    constexpr size_t LongestId = 200;
    if (std::max(request.id.size(), request.auth.deviceId.size()) > LongestId) {
      throw Refusal(net::ErrorCode::JsonInvalid, "too long an id");
    }
    Call call(_players, DeviceKey(request.auth.appId, request.auth.deviceId), _clock.UnixMilliseconds());
    // Looked up with find, because [] would open a connection again that was closed before its
    // message was answered.
    const auto client = _devices.find(message.Connection);
    if (client != _devices.end()) client->second = call.Device;
    // The call may be from an earlier turn or from this one. For an earlier one this makes an
    // entry without work, which Join later adds to the call that has it.
    if (slow.contains(call.Device) || turn.Slow.contains(call.Device)) {
      waitsFor = &turn.Slow[call.Device];
      return;
    }
    const engine::json::Value* user = request.params.Find("userId");
    // An event may have happened before the device went over to another player.
    const bool isEvent = request.agent == session::calls::SendAnalytics.Agent;
    if (user && !user->IsNull() && user->Text() != call.Player && !isEvent) {
      throw Refusal(net::ErrorCode::AuthenticationAndProfileWebIdNotEqual, "params.userId is another player");
    }
    std::string answer = ending ? ending(call) : _rules.Answer(call, request);
    // The answer so far is dropped, and the message comes again with the ending. Returning is no
    // refusal, so what the call has changed until here is kept.
    if (call.Slow) {
      waitsFor = &turn.Slow[call.Device];
      waitsFor->Work = std::move(call.Slow);
      return;
    }
    texts = std::move(call.Before);
    texts.push_back(std::move(answer));
    std::move(call.Pushed.begin(), call.Pushed.end(), std::back_inserter(texts));
    told = Tell(call);
    // Comes last, so that a call that fails earlier, even in Tell, leaves no letter behind.
    for (const Letter& letter : call.Letters) _letters.emplace_back(call.Player, letter);
  });
  // Replaces all texts the call had gathered, for its changes are undone. A call that waits has no
  // texts, so nothing is sent for it yet.
  if (refusal) texts = {Refuse(message.Text, refusal->Status, refusal->what())};
  for (std::string& text : texts) turn.Answers.push_back({message.Connection, std::move(text)});
  std::move(told.begin(), told.end(), std::back_inserter(turn.Answers));
  return waitsFor;
}

// A Refusal keeps its status and reason. Other exceptions go to the log, and the client hears only
// that the server failed.
std::optional<Refusal> GameServer::Try(const std::function<void()>& action) {
  std::optional<Refusal> refusal;
  _database.Run("SAVEPOINT call");
  try {
    action();
  } catch (const Refusal& no) {
    refusal.emplace(no);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[GameServer] ") + error.what());
    refusal.emplace(net::ErrorCode::InternalServerError, "the server failed");
  }
  // ROLLBACK TO leaves the savepoint open, so RELEASE follows in both cases. If SQLite has already
  // undone the whole transaction, this throws, and Keep gives up the turn.
  if (refusal) _database.Run("ROLLBACK TO call");
  _database.Run("RELEASE call");
  return refusal;
}

std::vector<Message> GameServer::Tell(const Call& call) {
  std::vector<Message> all;
  if (call.Told.empty()) return all;
  const std::set<std::string> devices = _players.DevicesOf(call.Player);
  for (const auto& [connection, device] : _devices) {
    if (!devices.contains(device)) continue;
    for (const net::Request& question : call.Told) {
      // Each question is answered as if that device had asked it, at the time of the first call.
      // What this call would tell others is left aside, so telling never sets off more telling.
      Call own(_players, device, call.Now);
      std::string answer = _rules.Answer(own, question);
      for (std::string& text : own.Before) all.push_back({connection, std::move(text)});
      all.push_back({connection, std::move(answer)});
    }
  }
  return all;
}

void Join(SlowCalls& calls, SlowCalls more) {
  for (auto& [device, call] : more) {
    SlowCall& known = calls[device];
    // An entry without work must not wipe out the work that is known: work with message A, joined
    // by B alone, becomes the same work with A and B.
    if (call.Work) known.Work = std::move(call.Work);
    std::move(call.Messages.begin(), call.Messages.end(), std::back_inserter(known.Messages));
  }
}

std::string Refuse(const std::string& message, net::ErrorCode status, const std::string& reason) {
  net::Echo request;
  try {
    engine::json::Read(message, request);
  } catch (const engine::json::Error&) {
    // Then the answer can't say what it answers.
  }
  const std::string line = "[GameServer] Refused " + request.agent + "_" + request.method + " with " +
                           status.ToString() + ": " + reason;
  engine::Log::Info(line.substr(0, 500));  // a name from outside may be as long as a message
  net::BaseValue value;
  // The client reads the same reason as the log, so a reason must hold nothing that is meant for
  // the server alone.
  value.msg = reason;
  value.status = status;
  return net::WriteReply(request, value);
}

}  // namespace server
