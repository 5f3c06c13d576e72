#pragma once

#include "engine/Hooks.h"
#include "net/NetRequestService.h"
#include "settings/UrlSettings.h"

namespace net {

// The address under which the world sees the player.
struct ExternalIPVo {
  std::string ip;
  std::string country;
  std::string cc;  // the country's code

  std::string ToString() const { return country + "(" + cc + ")/" + ip; }

  JSON_FIELDS(ip, country, cc)
};

// Asks for it once whenever the game scene starts.
class NuvelMergeNetworkService : public engine::IInitializable {
 public:
  NuvelMergeNetworkService(const settings::UrlSettings& urls, NetRequestService& requests)
      : _urls(urls), _requests(requests) {}

  void Initialize() override {
    _request = _requests.GetRequest(_urls.IpGetRequest, [this](const engine::HttpReply& reply) {
      if (reply.Status == 200) _externalIp = engine::json::Read<ExternalIPVo>(reply.Body);
    });
  }

  // Nothing until the answer has come.
  const std::optional<ExternalIPVo>& GetExternalIP() const { return _externalIp; }

 private:
  const settings::UrlSettings& _urls;
  NetRequestService& _requests;
  std::optional<ExternalIPVo> _externalIp;
  engine::Subscription _request;
};

}  // namespace net
