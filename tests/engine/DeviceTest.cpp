/*
 * Opens a device again and again on one temporary folder to see what lasts: its id, its secrets
 * and the access rights of its files. Each opening stands for a new start of the program, so the
 * earlier device has to be gone first.
 */
#include "engine/Device.h"

#include <gtest/gtest.h>

#include <QClipboard>
#include <QGuiApplication>
#include <QTemporaryDir>

namespace {

namespace fs = std::filesystem;
using engine::Device;

class DeviceTest : public testing::Test {
 protected:
  const QTemporaryDir _temporary;
  const fs::path _folder = fs::path(_temporary.path().toStdString()) / "device";
};

TEST_F(DeviceTest, KeepsItsIdAndSecretsForItsOwnerOnly) {
  std::string id;
  {
    Device device(_folder);
    id = device.Id();
    EXPECT_EQ(id.size(), 36u);
    device.SetSecret("token", "meow");
    // A missing secret gives an empty text and no error.
    EXPECT_EQ(device.GetSecret("absent"), "");
  }
  EXPECT_EQ(fs::status(_folder).permissions(), fs::perms::owner_all);
  // A copy that was put back, in a folder that others may look into.
  for (const fs::path& path : {_folder, _folder / "preferences"}) fs::permissions(path, fs::perms(0755));
  {
    const Device device(_folder);
    EXPECT_EQ(device.Id(), id);
    EXPECT_EQ(device.GetSecret("token"), "meow");
  }
  for (const auto& file : fs::directory_iterator(_folder)) {
    // 0077 covers all rights of the group and of others, so opening must have taken back those
    // granted above.
    EXPECT_EQ(file.status().permissions() & fs::perms(0077), fs::perms::none) << file.path();
  }
  fs::remove_all(_folder);
  EXPECT_NE(Device(_folder).Id(), id);
}

TEST_F(DeviceTest, KeepsItsIdWhicheverFileIsDamaged) {
  const std::string id = Device(_folder).Id();
  // Each opening must also repair the damaged file from the good one. Without that, the third
  // round would find both files cut short and the id lost.
  for (const char* file : {"preferences", "preferences.last-good", "preferences"}) {
    fs::resize_file(_folder / file, 20);
    EXPECT_EQ(Device(_folder).Id(), id) << file;
  }
  fs::remove(_folder / "preferences");
  EXPECT_EQ(Device(_folder).Id(), id);
}

TEST_F(DeviceTest, KnowsThisMachine) {
  Device device(_folder);
  EXPECT_NE(device.Locale().find('-'), std::string::npos) << device.Locale();
  EXPECT_FALSE(device.Facts().Processor.empty());
  // Only the upper end is checked.
  EXPECT_LE(device.BatteryLevel(), 1);
  device.ShareText("Come and play");
  // Sharing puts the text on the clipboard here.
  EXPECT_EQ(QGuiApplication::clipboard()->text(), "Come and play");
}

}  // namespace
