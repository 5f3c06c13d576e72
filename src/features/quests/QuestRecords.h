#pragma once

namespace quests {

// How long a counter of game events lives.
enum class EventLifeType { PlayerLife, Session, Day };

}  // namespace quests
