#include "server/GameServer.h"

#include "engine/Log.h"

namespace server {

namespace {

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

}  // namespace

GameServer::GameServer(const std::filesystem::path& world, const engine::IClock& clock, Outside outside)
    : _clock(clock), _database(world), _players(_database), _rules(_database, std::move(outside)) {
  AddAllRules(_rules);
}

std::vector<Message> GameServer::Answer(const std::vector<Message>& received) {
  if (received.empty()) return {};
  std::vector<Message> answers;
  try {
    _database.Run("BEGIN");
    for (const Message& message : received) {
      for (std::string& text : AnswerOne(message.Text)) {
        answers.push_back({message.Connection, std::move(text)});
      }
    }
    _database.Run("COMMIT");
    return answers;
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[GameServer] Nothing could be kept: ") + error.what());
  }
  try {
    _database.Run("ROLLBACK");
  } catch (const std::exception&) {
    // A full disk has done it already.
  }
  answers.clear();
  for (const Message& message : received) {
    answers.push_back({message.Connection,
                       Refuse(message.Text, net::ErrorCode::InternalServerError, "nothing could be kept")});
  }
  return answers;
}

std::vector<std::string> GameServer::AnswerOne(const std::string& text) {
  std::vector<std::string> answers;
  _database.Run("SAVEPOINT call");
  try {
    const net::Request request = ReadRequest(text);
    if (request.auth.deviceId.empty()) throw Refusal(net::ErrorCode::NoDeviceId, "no auth.deviceId");
    if (request.auth.appId == 0) throw Refusal(net::ErrorCode::NoAppID, "no auth.appId");
    Call call(_players, std::to_string(request.auth.appId) + "/" + request.auth.deviceId,
              _clock.UnixMilliseconds());
    const engine::json::Value* user = request.params.Find("userId");
    // An event may have happened before the device went over to another player.
    const bool isEvent = request.agent == session::calls::SendAnalytics.Agent;
    if (user && !user->IsNull() && user->Text() != call.Player && !isEvent) {
      throw Refusal(net::ErrorCode::AuthenticationAndProfileWebIdNotEqual, "params.userId is another player");
    }
    std::string answer = _rules.Answer(call, request);
    answers = std::move(call.Before);
    answers.push_back(std::move(answer));
    std::move(call.Pushed.begin(), call.Pushed.end(), std::back_inserter(answers));
  } catch (const Refusal& refusal) {
    _database.Run("ROLLBACK TO call");
    answers = {Refuse(text, refusal.Status, refusal.what())};
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[GameServer] ") + error.what());
    _database.Run("ROLLBACK TO call");
    answers = {Refuse(text, net::ErrorCode::InternalServerError, "the server failed")};
  }
  _database.Run("RELEASE call");
  return answers;
}

std::string Refuse(const std::string& message, net::ErrorCode status, const std::string& reason) {
  net::Echo request;
  try {
    engine::json::Read(message, request);
  } catch (const engine::json::Error&) {
    // Then the answer can't say what it answers.
  }
  engine::Log::Info("[GameServer] Refused " + request.agent + "_" + request.method + " with " +
                    status.ToString() + ": " + reason);
  net::BaseValue value;
  value.msg = reason;
  value.status = status;
  return net::WriteReply(request, value);
}

}  // namespace server
