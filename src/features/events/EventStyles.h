#pragma once

namespace events {

// How an event's button looks in the hub.
enum class EEventStyleButton { OpenState, NotificationState, ClosedState };

}  // namespace events
