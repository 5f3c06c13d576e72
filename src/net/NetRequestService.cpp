/*
 * Sends single HTTP requests and judges whether there is a network to send them over.
 * GetServerStatus goes through GetRequest, so its reply is logged too before it is read. The
 * caller holds the returned subscription for as long as it wants the answer.
 */
#include "net/NetRequestService.h"

#include "engine/Connections.h"
#include "engine/Log.h"

namespace net {

bool NetRequestService::IsOnline() const {
  // The device is asked last: a server in this process or a loopback address works without any
  // network.
  return _server || engine::IsLoopback(QUrl(QString::fromStdString(_settings.GetMainDomain()))) ||
         _device.Reachability() != engine::EReachability::None;
}

engine::Subscription NetRequestService::GetRequest(const std::string& url,
                                                   std::function<void(const engine::HttpReply&)> done) {
  return _http.Send({.Url = url}, [done = std::move(done)](const engine::HttpReply& reply) {
    engine::Log::Info("[HttpWrapper] Received message " + reply.Body);
    done(reply);
  });
}

engine::Subscription NetRequestService::GetServerStatus(std::function<void(bool isTechnicalWorks)> done) {
  // The id follows the domain directly, so the setting has to end with its own separator.
  const std::string url = _settings.GetStatusServerDomain() + std::to_string(_settings.AppId);
  return GetRequest(url, [done = std::move(done)](const engine::HttpReply& reply) {
    ServerStatusValue status;
    std::string problem;
    if (reply.Status == 0) {
      problem = "message: " + reply.Error;
    } else if (reply.Status != 200) {
      problem = "status code: " + std::to_string(reply.Status);
    } else {
      try {
        engine::json::Read(reply.Body, status);
      } catch (const engine::json::Error& error) {
        problem = std::string("unreadable answer: ") + error.what();
      }
    }
    if (!problem.empty()) {
      engine::Log::Error("[CheckServerStatusProcess] Server status request failed with " + problem);
    }
    // Reached after a failure too, so the caller gets an answer for every reply.
    done(status.isTechnicalWorks);
  });
}

}  // namespace net
