#pragma once

#include "engine/IHttpClient.h"
#include "engine/Worker.h"

namespace engine {

class FrameLoop;

class HttpClient : public IHttpClient {
 public:
  explicit HttpClient(FrameLoop& loop);
  // Requests that are still out end without a reply.
  ~HttpClient() override;

  Subscription Send(HttpRequest request, std::function<void(const HttpReply&)> done) override;
  void SendAndForget(HttpRequest request) override;

 private:
  class Requests;

  FrameLoop& _loop;
  std::unique_ptr<Requests> _requests;  // lives on the worker
  Worker _worker;
};

}  // namespace engine
