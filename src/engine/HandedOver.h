#pragma once

#include <QEvent>

namespace engine {

// Comes to the application when another thread has handed something over to the frame loop.
inline const auto HandedOver = static_cast<QEvent::Type>(QEvent::registerEventType());

}  // namespace engine
