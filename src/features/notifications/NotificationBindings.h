/*
 * Declares the function that registers the notifications feature in a scope.
 */
#pragma once

namespace engine {
class Scope;
}

namespace notifications {

void BindNotificationsGame(engine::Scope& scope);

}  // namespace notifications
