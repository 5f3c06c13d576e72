#include "engine/Notifications.h"

#include <QtDBus/QDBusConnection>
#include <QtDBus/QDBusMessage>

namespace engine {

namespace {

// Without a desktop nobody answers, and nothing happens.
void Show(const Notification& notification) {
  QDBusMessage call =
      QDBusMessage::createMethodCall("org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                                     "org.freedesktop.Notifications", "Notify");
  call << QString("Hangar Cats") << 0U << QString() << QString::fromStdString(notification.Title)
       << QString::fromStdString(notification.Text).toHtmlEscaped() << QStringList() << QVariantMap() << -1;
  QDBusConnection::sessionBus().send(call);
}

}  // namespace

Notifications::Notifications(bool isQuiet, FrameLoop& loop) : _clock(loop.Clock()) {
  if (isQuiet) return;
  _timer.callOnTimeout([this] { ShowDue(); });
  _timer.start(1000);
}

void Notifications::Schedule(int id, Notification notification) {
  if (StatusOf(id) == ENotificationStatus::Unknown) _due.emplace(id, std::move(notification));
}

ENotificationStatus Notifications::StatusOf(int id) const {
  if (_due.contains(id)) return ENotificationStatus::Scheduled;
  return _delivered.contains(id) ? ENotificationStatus::Delivered : ENotificationStatus::Unknown;
}

void Notifications::ShowDue() {
  const std::int64_t now = _clock.UnixMilliseconds();
  std::erase_if(_due, [&](const auto& entry) {
    const auto& [id, notification] = entry;
    if (notification.Time > now) return false;
    Show(notification);
    _delivered.insert(id);
    return true;
  });
}

}  // namespace engine
