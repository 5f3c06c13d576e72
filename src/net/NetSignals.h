#pragma once

#include "net/Values.h"

namespace net {

struct SignalServerTime {
  ServerTimeValue Value;
};

}  // namespace net
