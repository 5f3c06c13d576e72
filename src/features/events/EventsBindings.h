/*
 * Declares the events binding; a reference needs Scope only forward declared.
 */
#pragma once

namespace engine {
class Scope;
}

namespace events {

void BindEventsGame(engine::Scope& scope);

}  // namespace events
