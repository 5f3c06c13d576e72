#pragma once

#include "engine/Subscription.h"

namespace engine {

struct HttpRequest {
  std::string Url;
  std::vector<std::pair<std::string, std::string>> Headers = {};
  // With a body it is a POST, without one a GET.
  std::optional<std::string> Body = {};
  double Limit = 10;  // seconds for the whole exchange
};

// In bytes. A longer reply counts as none.
constexpr int LongestHttpReply = 16 * 1024 * 1024;

struct HttpReply {
  int Status = 0;  // 0 when no answer came
  std::string Body;
  std::string Error;  // why there is none: refused, unknown host, certificate, time-out
};

class IHttpClient {
 public:
  virtual ~IHttpClient() = default;

  // The reply comes in the main thread's inbox, unless the subscription has ended by then.
  virtual Subscription Send(HttpRequest request, std::function<void(const HttpReply&)> done) = 0;
  // Nobody waits for the reply. From any thread.
  virtual void SendAndForget(HttpRequest request) = 0;
};

}  // namespace engine
