#pragma once

#include "net/ErrorCode.h"

namespace net {

// The base of what the server replies. A reply without a status is a success.
struct AValue {
  std::string type;
  std::string msg;
  ErrorCode status;

  void Describe(engine::json::Fields& f) {
    f("type", type);
    f("msg", msg);
    f("status", status);
  }
};

struct ServerTimeValue : AValue {
  std::int64_t Time = 0;  // milliseconds since 1970

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Time", Time);
  }
};

}  // namespace net
