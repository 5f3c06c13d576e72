/*
 * Holds notifications until their time comes and then asks the desktop over the session bus to
 * show them. Schedule fills _due and starts a one-shot timer; when it fires, ShowDue passes what
 * is due to Show, notes it in _delivered and starts the timer again. The desktop answers with a
 * number, under which _shown keeps the id and callback data, so that later signals about a press
 * or a close find their notification. Timer, answers and signals all need a running Qt event loop.
 */
#include "engine/Notifications.h"

#include <QGuiApplication>
#include <QUrl>
#include <QWindow>
#include <QtDBus/QDBusConnection>
#include <QtDBus/QDBusMessage>
#include <QtDBus/QDBusPendingCallWatcher>
#include <QtDBus/QDBusPendingReply>

#include "engine/ContentFolder.h"

namespace engine {

namespace {

constexpr const char* Service = "org.freedesktop.Notifications";
constexpr const char* Path = "/org/freedesktop/Notifications";
// While the computer sleeps, timers stand still and the clock goes on.
constexpr std::int64_t LongestWaitMs = 60'000;

QDBusMessage Call(const char* method) {
  return QDBusMessage::createMethodCall(Service, Path, Service, method);
}

}  // namespace

// Without a desktop nobody answers, and nothing happens.
Notifications::Notifications(bool isQuiet, FrameLoop& loop) : _clock(loop.Clock()) {
  _timer.setSingleShot(true);
  // When quiet, the timer has nothing to call: what is scheduled stays Scheduled and isn't shown.
  if (isQuiet) return;
  QDBusConnection desktop = QDBusConnection::sessionBus();
  desktop.connect(Service, Path, Service, "ActionInvoked", this, SLOT(OnPressed(uint, QString)));
  desktop.connect(Service, Path, Service, "NotificationClosed", this, SLOT(OnClosed(uint, uint)));
  _timer.callOnTimeout([this] { ShowDue(); });
}

void Notifications::Schedule(int id, Notification notification) {
  // An id that is waiting or delivered keeps its notification, and the new one is dropped.
  if (StatusOf(id) != ENotificationStatus::Unknown) return;
  _due.emplace(id, std::move(notification));
  WaitForNext();
}

void Notifications::CancelAll() {
  // The timer may still run; it then finds nothing due and isn't started again.
  _due.clear();
  _delivered.clear();
  for (const auto& [number, shown] : std::exchange(_shown, {})) {
    QDBusConnection::sessionBus().asyncCall(Call("CloseNotification") << number);
  }
}

ENotificationStatus Notifications::StatusOf(int id) const {
  if (_due.contains(id)) return ENotificationStatus::Scheduled;
  return _delivered.contains(id) ? ENotificationStatus::Delivered : ENotificationStatus::Unknown;
}

// Each look wakes the device.
void Notifications::WaitForNext() {
  if (_due.empty()) return;
  std::int64_t wait = LongestWaitMs;
  for (const auto& [id, notification] : _due) {
    // Due in 90 seconds means a look after 60 and another after 30. A time already past gives a
    // negative wait, which becomes 0 below.
    wait = std::min(wait, notification.Time - _clock.UnixMilliseconds());
  }
  _timer.start(static_cast<int>(std::max<std::int64_t>(wait, 0)));
}

void Notifications::ShowDue() {
  const std::int64_t now = _clock.UnixMilliseconds();
  std::erase_if(_due, [&](const auto& entry) {
    const auto& [id, notification] = entry;
    if (notification.Time > now) return false;
    Show(id, notification);
    // Doesn't wait for the desktop's answer, so it counts as delivered even when nobody shows it.
    _delivered.insert(id);
    return true;
  });
  WaitForNext();
}

void Notifications::Show(int id, const Notification& notification) {
  const std::string icon = std::filesystem::absolute(ContentFolder() / "pictures/app-icon.svg");
  QDBusMessage call = Call("Notify");
  // 0 replaces no earlier notification, and -1 leaves the duration to the desktop. The text is
  // escaped because the desktop may read markup in it. "default" is the action for a press on the
  // notification itself.
  call << QString("Hangar Cats") << 0U
       << QUrl::fromLocalFile(QString::fromStdString(icon)).toString(QUrl::FullyEncoded)
       << QString::fromStdString(notification.Title)
       << QString::fromStdString(notification.Text).toHtmlEscaped() << QStringList{"default", ""}
       << QVariantMap() << -1;
  auto* answer = new QDBusPendingCallWatcher(QDBusConnection::sessionBus().asyncCall(call), this);
  // The answer comes after ShowDue has erased the entry, so the callback data is copied.
  connect(answer, &QDBusPendingCallWatcher::finished, this, [=, this, data = notification.CallbackData] {
    const QDBusPendingReply<uint> number = *answer;
    if (number.isValid()) _shown[number.value()] = {id, data};
    answer->deleteLater();
  });
}

void Notifications::OnPressed(uint number, const QString&) {
  const auto shown = _shown.find(number);
  // The desktop may also report other programs' notifications; their numbers aren't in _shown.
  if (shown == _shown.end()) return;
  _opened = shown->second.CallbackData;
  for (QWindow* window : QGuiApplication::topLevelWindows()) {
    window->raise();
    window->requestActivate();
  }
}

void Notifications::OnClosed(uint number, uint) {
  // With the id gone from _delivered, its status is Unknown and it can be scheduled again.
  if (const auto shown = _shown.extract(number)) _delivered.erase(shown.mapped().Id);
}

}  // namespace engine
