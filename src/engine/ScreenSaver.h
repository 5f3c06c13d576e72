#pragma once

#include <QObject>
#include <QtDBus/QDBusPendingCall>

#include "engine/IDevice.h"

namespace engine {

// Asks the desktop to leave the screen on while the game is in front, unless it may sleep.
class ScreenSaver : public QObject {
 public:
  explicit ScreenSaver(const DeviceSettings& settings);

 private:
  void Hold();
  void LetGo();

  std::optional<QDBusPendingCall> _hold;  // its answer is the number by which it ends
};

}  // namespace engine
