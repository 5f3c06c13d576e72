/*
 * Asks the session bus to hold the screen saver back while the application is active, and
 * withdraws that when its state changes. Hold keeps the pending call; LetGo waits for its number
 * without blocking, then sends it back.
 */
#include "engine/ScreenSaver.h"

#include <QGuiApplication>
#include <QtDBus/QDBusConnection>
#include <QtDBus/QDBusMessage>
#include <QtDBus/QDBusPendingCallWatcher>
#include <QtDBus/QDBusPendingReply>

namespace engine {

namespace {

// Without a desktop nobody answers, and nothing happens.
QDBusPendingCall Ask(const char* method, const QVariantList& values) {
  constexpr const char* Service = "org.freedesktop.ScreenSaver";
  QDBusMessage call =
      QDBusMessage::createMethodCall(Service, "/org/freedesktop/ScreenSaver", Service, method);
  call.setArguments(values);
  return QDBusConnection::sessionBus().asyncCall(call);
}

}  // namespace

// The settings are kept by reference and must outlive this object. MaySleep is read at each change
// of state.
ScreenSaver::ScreenSaver(const DeviceSettings& settings) {
  connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [&](Qt::ApplicationState state) {
    // Let go first, so that a repeated active state doesn't pile up holds.
    LetGo();
    if (state == Qt::ApplicationActive && !settings.MaySleep) Hold();
  });
}

void ScreenSaver::Hold() { _hold = Ask("Inhibit", {"Hangar Cats", "The cats are racing"}); }

void ScreenSaver::LetGo() {
  if (!_hold) return;
  auto* answer = new QDBusPendingCallWatcher(*std::exchange(_hold, {}), this);
  connect(answer, &QDBusPendingCallWatcher::finished, this, [answer] {
    const QDBusPendingReply<uint> number = *answer;
    // An error in place of a number means there is no hold to end.
    if (number.isValid()) Ask("UnInhibit", {number.value()});
    answer->deleteLater();
  });
}

}  // namespace engine
