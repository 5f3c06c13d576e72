#pragma once

#include "engine/Json.h"

namespace net {

// Tells the game what a reply says.
class IResponseResolver {
 public:
  virtual ~IResponseResolver() = default;

  // `key` is that of the request, `requestId` its id, and `value` the reply's own part, without its envelope.
  // Throws what can't be read.
  virtual void Resolve(const std::string& key, const std::string& requestId,
                       const engine::json::Value& value) = 0;
};

}  // namespace net
