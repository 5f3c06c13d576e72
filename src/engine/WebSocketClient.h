#pragma once

#include <filesystem>

#include "engine/IWebSocketClient.h"
#include "engine/Worker.h"

namespace engine {

struct WebSocketOptions {
  // ws:// goes to this machine only; everything else takes wss://, whose certificate is always checked.
  std::string Url;
  // A PEM file with authorities to trust beside the system's; may be empty.
  std::filesystem::path Authorities = {};
  // Seconds. A server that is silent for two of them counts as lost.
  double PingPeriod = 10;
};

class WebSocketClient : public IWebSocketClient {
 public:
  static constexpr int LongestMessage = 16 * 1024 * 1024;  // bytes; the sender of a longer one is left

  WebSocketClient(WebSocketOptions options, WebSocketCallbacks callbacks);
  // Drops an open connection. No callback runs afterwards.
  ~WebSocketClient() override;

  bool Connect(double limit) override;
  void Close() override;
  void Send(const std::string& text) override;
  bool IsOpen() const override;
  bool IsOpening() const override;
  bool IsReady() const override;
  bool IsAlive() const override;
  int Opening() const override;

 private:
  class Link;
  // Shared, since a callback out of Connect may delete the client.
  std::shared_ptr<Link> _link;
  std::unique_ptr<Worker> _worker;
};

}  // namespace engine
