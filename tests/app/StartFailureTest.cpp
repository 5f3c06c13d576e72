/*
 * Checks that a taken folder and a full disk are each reported in a window with readable text. The
 * call that shows the failure runs until the application quits, so a timer started beforehand
 * looks for the exposed window, examines it, saves a picture and ends the loop.
 */
#include "app/StartFailure.h"

#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QQuickWindow>
#include <QTimer>
#include <filesystem>

#include "engine/Preferences.h"
#include "tests/ui/Readable.h"

namespace {

TEST(StartFailureTest, IsToldInAWindow) {
  const std::pair<const char*, std::unique_ptr<std::exception>> failures[] = {
      {"in use", std::make_unique<engine::FolderInUse>("")},
      {"full", std::make_unique<std::runtime_error>("can't write /home/mia/.local/share/hangar-cats/lock: No "
                                                    "space left on device")},
  };
  for (const auto& failure : failures) {
    int looks = 0;
    bool isSeen = false;
    QTimer look;
    QObject::connect(&look, &QTimer::timeout, [&] {
      for (QWindow* window : QGuiApplication::topLevelWindows()) {
        auto* shown = dynamic_cast<QQuickWindow*>(window);
        if (!shown || !shown->isExposed()) continue;
        isSeen = true;
        ExpectReadable(*shown->contentItem());
        std::filesystem::create_directories("build/pictures");
        shown->grabWindow().save(QString("build/pictures/StartFailure-%1.png").arg(failure.first));
      }
      // Gives up after 300 looks, 100 ms apart, or about 30 seconds. Otherwise a window that never
      // appears would hang the test.
      if (isSeen || ++looks == 300) QCoreApplication::quit();
    });
    look.start(100);
    app::ShowStartFailure(*failure.second);
    EXPECT_TRUE(isSeen);
  }
}

}  // namespace
