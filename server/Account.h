#pragma once

#include "server/Call.h"

namespace server {

// Whether the player has an account, and not only a device.
bool IsRegistered(const Call& call);

}  // namespace server
