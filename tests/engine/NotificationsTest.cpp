/*
 * Plays the desktop's part in showing notifications, on a private D-Bus daemon, and lets the real
 * Notifications class talk to it. A manual clock decides what is due, while the messages
 * themselves travel in real time, so the test keeps processing Qt events until the expected state
 * is reached. The numbers that the desktop hands out tie later signals and closing requests to a
 * notification.
 */
#include "engine/Notifications.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QProcess>
#include <QThread>
#include <QUrl>
#include <QtDBus/QDBusConnection>
#include <QtDBus/QDBusMessage>
#include <QtDBus/QDBusVirtualObject>

namespace {

// What shows notifications, on a bus of its own.
class Desktop : public QDBusVirtualObject {
 public:
  // The address must be in the environment before anything connects to the session bus, so a
  // Desktop has to be made before the Notifications under test.
  Desktop() {
    _daemon.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
    if (!_daemon.waitForReadyRead()) throw std::runtime_error("There is no dbus-daemon");
    const QByteArray address = _daemon.readLine().trimmed();
    qputenv("DBUS_SESSION_BUS_ADDRESS", address);
    // A connection under a name of its own, so that the desktop doesn't share one with the code
    // under test. The destructor closes it by the same name.
    _bus.emplace(QDBusConnection::connectToBus(QString::fromUtf8(address), "desktop"));
    _bus->registerVirtualObject("/org/freedesktop/Notifications", this);
    _bus->registerService("org.freedesktop.Notifications");
  }
  ~Desktop() override {
    QDBusConnection::disconnectFromBus("desktop");
    _daemon.terminate();  // killed, it would leave its socket among the temporary files
    _daemon.waitForFinished();
  }

  void Tell(const char* signal, const QVariantList& values) {
    QDBusMessage message =
        QDBusMessage::createSignal("/org/freedesktop/Notifications", "org.freedesktop.Notifications", signal);
    message.setArguments(values);
    _bus->send(message);
  }

  std::vector<std::string> Titles;
  QUrl Icon;
  std::vector<uint> Closed;

 private:
  QString introspect(const QString&) const override { return {}; }
  // Whatever is not CloseNotification is taken for a notification to show, with its icon as
  // argument 2 and its title as argument 3.
  bool handleMessage(const QDBusMessage& message, const QDBusConnection& connection) override {
    if (message.member() == "CloseNotification") {
      Closed.push_back(message.arguments().value(0).toUInt());
      return true;
    }
    Icon = message.arguments().value(2).toString();
    Titles.push_back(message.arguments().value(3).toString().toStdString());
    // The title is already counted here, so the first notification gets 41 and the second 42.
    connection.send(message.createReply(static_cast<uint>(40 + Titles.size())));
    return true;
  }

  QProcess _daemon;
  std::optional<QDBusConnection> _bus;
};

TEST(NotificationsTest, TheDesktopShowsWhatIsDueAndTellsWhatThePlayerPresses) {
  Desktop desktop;
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::Notifications notifications(false, loop);
  // Up to 500 rounds of 10 ms, about five seconds. The manual clock stands still meanwhile, so
  // waiting makes nothing else due.
  const auto wait = [](const auto& isReached) {
    for (int i = 0; i < 500; ++i) {
      if (isReached()) return true;
      QCoreApplication::processEvents();
      QThread::msleep(10);
    }
    return false;
  };
  using engine::ENotificationStatus;
  const std::int64_t now = clock.UnixMilliseconds();
  notifications.Schedule(1, {"Full", "", now + 1'000, "cats"});
  notifications.Schedule(2, {"Spin", "", now + 2'000, "wheel"});
  // One second reaches the first time, now + 1'000, but not the second.
  clock.Advance(1);
  ASSERT_TRUE(wait([&] { return desktop.Titles.size() == 1; }));
  EXPECT_EQ(desktop.Titles[0], "Full");
  EXPECT_TRUE(QFile::exists(desktop.Icon.toLocalFile())) << desktop.Icon.toString().toStdString();
  // The first is already on the screen, so scheduling it again doesn't turn it back into a waiting
  // one.
  notifications.Schedule(1, {"Full", "", now + 3'000, "cats"});
  EXPECT_EQ(notifications.StatusOf(1), ENotificationStatus::Delivered) << "one is enough";
  EXPECT_EQ(notifications.StatusOf(2), ENotificationStatus::Scheduled);

  // Again and again, since the answer with its number is still under way.
  std::string opened;
  // 99 was never handed out and must open nothing; 41 belongs to "Full". The text is stored within
  // the condition, since it is needed after the round that takes it.
  EXPECT_TRUE(wait([&] {
    desktop.Tell("ActionInvoked", {99U, "default"});
    desktop.Tell("ActionInvoked", {41U, "default"});
    return !(opened = notifications.TakeOpened()).empty();
  }));
  EXPECT_EQ(opened, "cats");
  desktop.Tell("NotificationClosed", {41U, 2U});
  EXPECT_TRUE(wait([&] { return notifications.StatusOf(1) == ENotificationStatus::Unknown; }));

  clock.Advance(1);
  ASSERT_TRUE(wait([&] { return desktop.Titles.size() == 2; }));
  // Repeated for the same reason as the presses above: closing needs the number from the desktop's
  // answer.
  EXPECT_TRUE(wait([&] {
    notifications.CancelAll();
    return !desktop.Closed.empty();
  }));
  // Exactly one request, though CancelAll may have run many times, and none for 41, which was
  // closed before.
  EXPECT_EQ(desktop.Closed, std::vector<uint>{42});
}

}  // namespace
