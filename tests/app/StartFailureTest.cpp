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
    bool isSeen = false;
    QTimer::singleShot(500, [&] {
      for (QWindow* window : QGuiApplication::topLevelWindows()) {
        auto* shown = dynamic_cast<QQuickWindow*>(window);
        if (!shown || !shown->isVisible()) continue;
        isSeen = true;
        ExpectReadable(*shown->contentItem());
        std::filesystem::create_directories("build/pictures");
        shown->grabWindow().save(QString("build/pictures/StartFailure-%1.png").arg(failure.first));
      }
      QCoreApplication::quit();
    });
    app::ShowStartFailure(*failure.second);
    EXPECT_TRUE(isSeen);
  }
}

}  // namespace
