#pragma once

#include "net/Params.h"

namespace net {

// The connection to the game server. Each method of the server has a sender here, under the name that it has
// in Catalogue.inc, and takes the fields of its parameters:
//
//   _webSockets.UpgradeCard(cardId);
//
// A sender returns at once; the reply comes as the signal that the catalogue names, never before the next
// frame. SignalRequestEnded then tells that this request has its answer, or that it was lost.
class IWebSockets {
 public:
  virtual ~IWebSockets() = default;

  // Of this edition of the game.
  virtual int AppId() const = 0;
  // Empty until the server has told it.
  virtual const std::string& UserId() const = 0;

  // Makes a new socket, which is still closed, unless the last one is connecting. Before anything else.
  virtual void Initialize() = 0;
  // Changes over to the staging server for the rest of the run, and connects.
  virtual void ConnectToStage() = 0;
  // SignalConnectionOpened tells the outcome before this returns.
  virtual void Connect() = 0;
  virtual void Disconnect() = 0;
  // The last Connect has given up waiting, but its handshake runs on: the next one takes it over.
  virtual bool IsConnecting() const = 0;
  // That handshake is through: the next Connect opens at once.
  virtual bool IsReady() const = 0;
  // Open, and the server answers.
  virtual bool CheckConnection() const = 0;

  // Which id the next request will have, for callers that have to remember it before the request leaves.
  // Every sender returns its own.
  virtual const std::string& NextRequestId() const = 0;

#define CALL(operation, agent, method, TParams, ...)                   \
  template <class... TArgs>                                            \
  std::string operation(TArgs&&... args) {                             \
    return Call<TParams>(agent, method, std::forward<TArgs>(args)...); \
  }
#include "net/Catalogue.inc"

 protected:
  virtual Identity WhoAmI() const = 0;
  // Returns the request's id.
  virtual std::string SendRequest(std::string_view agent, std::string_view method,
                                  engine::json::Value params) = 0;

 private:
  template <class TParams, class... TArgs>
  std::string Call(std::string_view agent, std::string_view method, TArgs&&... args) {
    TParams params;
    if constexpr (sizeof...(TArgs) > 0) params = TParams{{}, std::forward<TArgs>(args)...};
    params.Identify(WhoAmI());
    return SendRequest(agent, method, engine::json::Value::Parse(engine::json::Write(params)));
  }
};

}  // namespace net
