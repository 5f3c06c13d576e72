#pragma once

#include "server/Call.h"

namespace server {

// The player is here today. The first time on a day this counts the day for his streak, gives him what it
// brings and tells him so.
void CompleteStreakDay(Call& call);

}  // namespace server
