/*
 * Checks the pictures from two sides: that each SVG file can be drawn, and that the names in
 * settings and sources lead to a file. The first test renders them small and looks at the pixels,
 * the second reads the text of the other files with a regular expression and never draws. Both
 * walk their folders recursively, so new files are covered without being listed here.
 */
#include <gtest/gtest.h>

#include <QImage>
#include <QPainter>
#include <QSvgRenderer>
#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

#include "engine/ContentFolder.h"
#include "engine/ui/Pictures.h"

namespace {

QImage Draw(QSvgRenderer& picture, int width) {
  const QSizeF size = picture.viewBoxF().size();
  // The height follows from the view box: one of 100 by 50 drawn 64 wide becomes 32 high. The
  // image starts with undefined pixels and is therefore filled before painting.
  QImage image(width, qRound(width * size.height() / size.width()), QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  QPainter painter(&image);
  picture.render(&painter);
  return image;
}

// Looks at the outermost pixels only. An alpha up to 128 passes, so a soft edge or a faint shadow
// may touch the border.
bool IsCutOff(const QImage& image) {
  for (int x = 0; x < image.width(); ++x)
    if (qAlpha(image.pixel(x, 0)) > 128 || qAlpha(image.pixel(x, image.height() - 1)) > 128) return true;
  for (int y = 0; y < image.height(); ++y)
    if (qAlpha(image.pixel(0, y)) > 128 || qAlpha(image.pixel(image.width() - 1, y)) > 128) return true;
  return false;
}

}  // namespace

TEST(PicturesTest, EveryPictureDrawsAndNoSpriteIsCutOff) {
  const std::filesystem::path folder = engine::ContentFolder() / "pictures";
  int cats = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".svg") continue;
    SCOPED_TRACE(entry.path().string());
    QSvgRenderer picture(QString::fromStdString(entry.path().string()));
    ASSERT_TRUE(picture.isValid());
    // Known without drawing it, from the file's beginning.
    const std::string name = std::filesystem::relative(entry.path(), folder).replace_extension();
    // The caller owns the factory that comes back, hence the unique_ptr.
    const std::unique_ptr<QQuickTextureFactory> texture(
        ui::Pictures().requestTexture(QString::fromStdString(name), nullptr, {}));
    EXPECT_EQ(texture->textureSize(), picture.defaultSize());

    const QImage image = Draw(picture, 64);
    QImage empty(image.size(), image.format());
    empty.fill(Qt::transparent);
    // A file can be valid and still paint nothing, which only the pixels show.
    EXPECT_NE(image, empty);

    const std::string kind = entry.path().parent_path().filename();
    if (kind == "cats") ++cats;
    if (std::set<std::string>{"cats", "icons", "boxes", "lootboxes", "bosses"}.count(kind)) {
      EXPECT_FALSE(IsCutOff(image));
    }
  }
  EXPECT_EQ(cats % 3, 0) << "each cat has a front, a shadow and a view from above";
  // With three files for each cat, 150 files are 50 cats.
  EXPECT_GE(cats, 150);
}

// In settings, code and templates, as far as a name isn't put together there. A missing one would leave a
// hole on the screen.
TEST(PicturesTest, EveryPictureThatTheGameNamesExists) {
  const std::filesystem::path pictures = engine::ContentFolder() / "pictures";
  // The name has to end in a letter or digit before the closing quote. So "cats/" or "cats/big-",
  // to which code adds the rest, doesn't match.
  const std::regex names(R"re("([a-z]+/[a-z0-9-]*[a-z0-9])")re");
  int named = 0;
  for (const auto& folder :
       {engine::ContentFolder() / "settings", engine::ContentFolder().parent_path() / "src"}) {
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
      if (!file.is_regular_file()) continue;
      std::ifstream stream(file.path(), std::ios::binary);
      const std::string text(std::istreambuf_iterator<char>(stream), {});
      for (std::sregex_iterator match(text.begin(), text.end(), names), end; match != end; ++match) {
        const std::string name = (*match)[1];
        // Other strings have the same form, such as "text/html". Only those whose first part is a
        // folder of pictures count as names.
        if (!std::filesystem::exists(pictures / name.substr(0, name.find('/')))) continue;  // no picture
        EXPECT_TRUE(std::filesystem::exists(pictures / (name + ".svg"))) << file.path() << " names " << name;
        ++named;
      }
    }
  }
  EXPECT_GT(named, 0) << "looked in the wrong place";
}
