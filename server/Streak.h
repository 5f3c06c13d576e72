#pragma once

#include "server/Call.h"

namespace server {

// The player is here today. The first time on a day this counts the day for his streak and gives him what it
// brings. He is told each time, since he may have missed it, and his game pays the coins once.
void CompleteStreakDay(Call& call);

}  // namespace server
