/*
 * Tests the stage with real views: pressing, layout, clipping and saving a picture. Input and
 * frames go through the helpers of the StageTest fixture, and results are read from positions on
 * screen or from the pixels of the grabbed window.
 */
#include "tests/engine/ui/StageTest.h"

#include <QQuickItem>
#include <QTemporaryDir>
#include <fstream>

#include "engine/ui/Layer.h"

namespace engine {
// GoogleTest finds this by the namespace of its argument, so it has to be in engine.
void PrintTo(const Vector2& point, std::ostream* out) { *out << point.X << ", " << point.Y; }
}  // namespace engine

namespace {

class KittenView : public ui::View {
 public:
  using View::View;
};

TEST_F(StageTest, DrawsAViewWhenItIsShownAndPressesItsButton) {
  PetView view(&_stage.Root());
  view.SetActive(true);
  ASSERT_NE(view.Item(), nullptr);
  EXPECT_EQ(view.pet.ScreenPosition(), (engine::Vector2{50, 55}));

  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  Mouse(QEvent::MouseButtonPress, {20, 40});
  Mouse(QEvent::MouseButtonRelease, {20, 40});
  // Press and release came before any frame, yet the button looks pressed for one, or so short a
  // tap would never be seen.
  Frames(1);
  EXPECT_TRUE(view.pet.IsPressed());
  Frames(1);
  EXPECT_FALSE(view.pet.IsPressed());
  EXPECT_EQ(clicks, 1);
}

TEST_F(StageTest, LaysOutChildrenInTheirOrder) {
  PetView view(&_stage.Root());
  KittenView first(&view.kittens), second(&view.kittens);
  first.SetActive(true);
  view.SetActive(true);
  second.SetActive(true);
  EXPECT_EQ(first.ScreenPosition(), (engine::Vector2{140, 10}));
  EXPECT_EQ(second.ScreenPosition(), (engine::Vector2{140, 30}));
  second.SetSiblingIndex(0);
  EXPECT_EQ(second.ScreenPosition(), (engine::Vector2{140, 10}));
  // A hidden child takes up no room, so the other moves up.
  second.SetActive(false);
  EXPECT_EQ(first.ScreenPosition(), (engine::Vector2{140, 10}));
}

TEST_F(StageTest, NothingReachesIntoTheBarsBesideAnUprightScreen) {
  _stage.Window().resize(800, 600);
  _stage.Window().show();
  QCoreApplication::processEvents();
  // Half as wide as high makes 300 of 600, centred in 800: from 250 to 550.
  ui::Layer screen(_stage.Root(), "Screen", 0.5);
  PetView view(&screen);
  view.SetActive(true);
  view.Item()->setX(-50);  // the button is red from 200 to 300, the screen begins at 250
  const QImage picture = _stage.Window().grabWindow();
  EXPECT_EQ(picture.pixelColor(225, 55), QColor(Qt::white));
  EXPECT_EQ(picture.pixelColor(275, 55), QColor(Qt::red));
}

TEST_F(StageTest, APictureThatCantBeSavedLeavesTheFileAsItWas) {
  const QTemporaryDir folder;
  const std::filesystem::path notes = folder.filePath("notes.txt").toStdString();
  // The stream is a temporary, so the text is written and the file closed by the end of this line.
  std::ofstream(notes) << "Feed the cats";
  EXPECT_FALSE(_stage.SavePicture(notes));
  EXPECT_EQ(std::filesystem::file_size(notes), 13u);
}

}  // namespace
