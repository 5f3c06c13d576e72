#pragma once

#include "net/IWebSockets.h"

// A connection that only notes what is sent: "vorn_lobby_upgradeCard {"userId":"7","cardId":3}". Answer by
// firing the reply's signal.
class RecordingWebSockets : public net::IWebSockets {
 public:
  int AppId() const override { return 15; }
  const std::string& UserId() const override { return User; }
  void Initialize() override {}
  void ConnectToStage() override {}
  void Connect() override {}
  void Disconnect() override {}
  bool IsConnecting() const override { return HasHandshake; }
  bool IsReady() const override { return IsThrough; }
  bool CheckConnection() const override { return IsConnected; }
  const std::string& NextRequestId() const override { return _nextId; }

  std::string User = "7";
  bool IsConnected = true;
  bool HasHandshake = false;  // one is under way
  bool IsThrough = false;     // it is
  std::vector<std::string> Sent;

 protected:
  net::Identity WhoAmI() const override { return {User, AppId(), "device"}; }
  std::string SendRequest(std::string_view agent, std::string_view method,
                          engine::json::Value params) override {
    Sent.push_back(std::string(agent) + "_" + std::string(method) + " " + engine::json::Write(params));
    return std::exchange(_nextId, std::to_string(Sent.size() + 1));
  }

 private:
  std::string _nextId = "1";  // the requests are counted
};
