#include "net/WebSockets.h"

#include <QUuid>

#include "engine/Log.h"
#include "engine/WebSocketClient.h"
#include "net/Envelopes.h"
#include "net/MemorySocket.h"
#include "net/NetSignals.h"

namespace net {

namespace {

using engine::Log;
using engine::json::Value;

// The screen stands still meanwhile. The next attempt takes over what the last one has reached, but at the
// start that comes only after some seconds, so a whole handshake gets its time there.
constexpr double FirstConnectLimit = 5;
constexpr double NextConnectLimit = 0.25;

constexpr double LongestWait = 20;  // for a reply

// Passwords, codes and the credentials of a log-in travel under this agent.
bool IsSecret(std::string_view name) { return name.starts_with("auth"); }

// For the log, which doesn't show the device's id.
std::string Masked(std::string text, const engine::IDevice& device) {
  const std::string id = device.Id(), shown = engine::ShownId(device);
  for (size_t at = text.find(id); at != text.npos; at = text.find(id, at + shown.size())) {
    text.replace(at, id.size(), shown);
  }
  return text;
}

const Value& Member(const Value& object, std::string_view name) {
  static const Value none;
  const Value* member = object.Find(name);
  return member ? *member : none;
}

}  // namespace

void WebSockets::Dispose() {
  _token.reset();
  if (_socket) _socket->Close();
}

void WebSockets::Initialize() {
  if (!_userIdSubscription.IsActive()) {
    _userIdSubscription = _bus.Subscribe<SignalUserId>([this](const SignalUserId& signal) {
      if (signal.Value.status.IsSuccess()) _userId = signal.Value.userId;
    });
  }
  _hasConnected = false;
  if (IsConnecting()) return;  // on a slow line no attempt would ever get through if each began anew
  const auto former = std::exchange(_socket, MakeSocket());
  if (former) former->Close();
  LoseWhatWentDown();
}

void WebSockets::ConnectToStage() {
  if (_settings.LaunchType == ELaunchType::Develop && CheckConnection()) return;  // since an earlier start
  _settings.LaunchType = ELaunchType::Develop;
  Disconnect();
  _socket = MakeSocket();
  LoseWhatWentDown();
  Connect();
}

void WebSockets::Connect() {
  _socket->Connect(std::exchange(_hasConnected, true) ? NextConnectLimit : FirstConnectLimit);
}

void WebSockets::Disconnect() {
  if (_socket) _socket->Close();
}

std::unique_ptr<engine::IWebSocketClient> WebSockets::MakeSocket() {
  _hasConnected = false;
  _token = std::make_shared<char>();
  const std::weak_ptr token = _token;
  engine::WebSocketCallbacks callbacks{
      [this, token] {
        if (token.expired()) return;
        Log::Info("WebSockets Connection opened!");
        _bus.Fire(SignalConnectionOpened{true});
      },
      [token](const std::string& text) {
        if (!token.expired()) Log::Error("[WebSockets] Error happened! " + text);
      },
      [this, token](int opening, int code, const std::string& reason) {
        OnClosed(token, opening, code, reason);
      },
      [this, token](int, const std::string& text) { OnMessage(token, text); }};
  if (_server) return std::make_unique<MemorySocket>(*_server, std::move(callbacks));
  return std::make_unique<engine::WebSocketClient>(engine::WebSocketOptions{_settings.GetMainDomain()},
                                                   std::move(callbacks));
}

void WebSockets::OnClosed(const std::weak_ptr<const char>& token, int opening, int code,
                          const std::string& reason) {
  if (token.expired()) return;
  if (code == engine::ConnectionLost) {
    Log::Info("[WebSockets] Connection lost");
  } else if (code == engine::ClosedByUs) {
    Log::Info("[WebSockets] Connection was closed by client");
  } else {
    Log::Error("[WebSockets] Connection closed with code " + std::to_string(code) + ".\n" + reason);
  }
  _loop.Post([this, token, opening] {
    // It may have opened again before this came to its turn.
    if (!token.expired() && opening == _socket->Opening()) _bus.Fire(SignalConnectionOpened{false});
    LoseWhatWentDown();
  });
}

// Runs on the socket's thread.
void WebSockets::OnMessage(const std::weak_ptr<const char>& token, const std::string& text) {
  Value reply;
  try {
    reply = Value::Parse(text);
  } catch (const engine::json::Error&) {
    // Its message may quote the text.
    throw std::runtime_error("A reply is no JSON");
  }
  const Value& request = Member(Member(reply, "result"), "request");
  if (request.IsNull()) throw std::runtime_error("A reply doesn't say what it answers");
  const auto agent = request.Get<std::string>("agent");
  const auto method = request.Get<std::string>("method");
  // Not every server repeats it. Then a late answer ends the next call of its key, and what got lost isn't
  // made up for. An empty one belongs to what nobody has asked for.
  const bool hasId = !Member(request, "id").IsNull();
  const auto echoedId = request.Get<std::string>("id");
  const std::string key = agent + "_" + method;
  const bool isSecret = agent.empty() || method.empty() || IsSecret(agent) || IsSecret(method);
  Log::Info("[Websockets] Received message " + (isSecret ? key : Masked(text, _device)));

  // Not at once, even when it comes from the main thread: the caller may not be ready for the answer yet.
  _loop.PostToNextFrame([this, token, key, hasId, echoedId, isSecret, reply = std::move(reply)] {
    if (token.expired()) return;
    const std::string id = hasId ? echoedId : OldestOpen(key);
    const Value& value = Member(Member(Member(reply, "result"), "response"), "value");
    bool isLost = false;
    try {
      _resolver.Resolve(key, id, value);
    } catch (const engine::json::Error& error) {
      Log::Error("[WebSockets] The reply " + key + " can't be read" + (isSecret ? "" : ": ") +
                 (isSecret ? "" : error.what()));
      isLost = true;
    }
    End(id, ErrorCode(value.Get<std::int64_t>("status")), isLost);
  });
}

std::string WebSockets::OldestOpen(const std::string& key) const {
  const auto oldest =
      std::find_if(_waiting.begin(), _waiting.end(), [&](const Waiting& w) { return w.Key == key; });
  return oldest == _waiting.end() ? "" : oldest->Id;
}

void WebSockets::End(const std::string& id, ErrorCode status, bool isLost) {
  // A reply that was sent again, or comes late, has ended already.
  const auto waiting =
      std::find_if(_waiting.begin(), _waiting.end(), [&](const Waiting& w) { return w.Id == id; });
  if (waiting == _waiting.end()) return;
  const std::string ended = waiting->Id;
  _waiting.erase(waiting);
  _bus.Fire(SignalRequestEnded{ended, isLost ? ErrorCode::UnknownError : status, isLost});
}

void WebSockets::LoseWhatWentDown() {
  _loop.PostToNextFrame([this] {
    std::vector<std::string> lost;
    for (const Waiting& request : _waiting) {
      const bool isUp =
          !request.Token.expired() && _socket->IsOpen() && request.Opening == _socket->Opening();
      if (!isUp) lost.push_back(request.Id);
    }
    for (const std::string& id : lost) End(id, ErrorCode::UnknownError, true);
  });
}

std::string WebSockets::NewId() { return QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString(); }

Identity WebSockets::WhoAmI() const {
  return {_userId.empty() ? std::nullopt : std::optional(_userId), AppId(), _device.Id()};
}

std::string WebSockets::SendRequest(std::string_view agent, std::string_view method, Value params) {
  const std::string id = std::exchange(_nextId, NewId());
  Request request{.id = id,
                  .method = std::string(method),
                  .params = std::move(params),
                  .agent = std::string(agent),
                  .auth = {.deviceId = _device.Id(), .appId = AppId()}};
  _waiting.push_back({id, request.Key(), _token, _socket ? _socket->Opening() : 0,
                      _timers.After(LongestWait, [this, id] { End(id, ErrorCode::UnknownError, true); })});
  if (!_socket || !_socket->IsOpen()) {
    _loop.PostToNextFrame([this, id] { End(id, ErrorCode::UnknownError, true); });
    return id;
  }
  const std::string text = engine::json::Write(request);
  if (IsSecret(agent)) request.params = {};
  Log::Info("[Websockets] Send request " +
            Masked(IsSecret(agent) ? engine::json::Write(request) : text, _device));
  _socket->Send(text);
  return id;
}

}  // namespace net
