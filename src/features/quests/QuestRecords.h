#pragma once

namespace quests {

// How long a counter of game events lives.
enum class EventLifeType { PlayerLife, Session, Day };

// The quest to come every day, for players with an account.
inline constexpr int StreakQuest = 21;

}  // namespace quests
