#pragma once

namespace engine {
class Scope;
}

namespace tournaments {

// Two tabs of the tournament window.
void BindLeaderboardsGame(engine::Scope& scope);

}  // namespace tournaments
