/*
 * Tests a store of named values that is kept in a folder and must survive restarts, damaged files,
 * failed writes and kills. Most tests set values in an inner block, whose end destroys the store
 * and so writes what is pending and frees the folder, and then open the folder again to see what
 * was kept. Damage is done to the files directly while no store is open.
 */
#include "engine/Preferences.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <QTemporaryDir>
#include <random>

namespace {

namespace fs = std::filesystem;
using engine::Preferences;

class PreferencesTest : public testing::Test {
 protected:
  // Cuts off the last three bytes, as if the file had not been written to its end.
  void Damage(const std::string& file) { fs::resize_file(_folder / file, fs::file_size(_folder / file) - 3); }
  size_t CountDamaged() const {
    // The braces stand for a default directory_iterator, which is the end of every folder.
    return static_cast<size_t>(std::count_if(fs::directory_iterator(_folder), {}, [](const auto& file) {
      return file.path().string().find(".damaged-") != std::string::npos;
    }));
  }

  // Must stay ahead of _folder, which is initialized from its path.
  const QTemporaryDir _temporary;
  const fs::path _folder = _temporary.path().toStdString();
};

TEST_F(PreferencesTest, KeepsEveryKindOfValueExactly) {
  // The length is given because of the zero byte inside; 30 is the 29 bytes of UTF-8 and the zero
  // that ends the literal.
  const std::string text("line 1\nline 2 \0 \xff кот 🐈", 30);
  {
    Preferences preferences(_folder / "new" / "folder");
    preferences.SetText("a key with spaces\n", text);
    preferences.SetText("", "");
    preferences.SetInt("int", std::numeric_limits<std::int32_t>::min());
    preferences.SetFloat("float", 0.1f);
    preferences.SetInt("gone", 1);
    preferences.Flush();
    // The value was handed over for writing before, so the deletion must reach the disk as well,
    // and only the destructor is left to see to that.
    preferences.Delete("gone");
  }
  const Preferences preferences(_folder / "new" / "folder");
  EXPECT_EQ(preferences.GetText("a key with spaces\n"), text);
  EXPECT_TRUE(preferences.Has(""));
  EXPECT_EQ(preferences.GetInt("int"), std::numeric_limits<std::int32_t>::min());
  EXPECT_EQ(preferences.GetFloat("float"), 0.1f);
  EXPECT_FALSE(preferences.Has("gone"));
  EXPECT_EQ(preferences.GetInt("gone", 7), 7);
  // A value of another kind counts as absent and gives the default.
  EXPECT_EQ(preferences.GetInt("float", 7), 7) << "another kind of value";
}

TEST_F(PreferencesTest, DeletesAllButWhatIsSetAfterwards) {
  {
    Preferences preferences(_folder);
    preferences.SetInt("old", 1);
    preferences.SetInt("user", 1);
    preferences.FlushAndWait();
    preferences.DeleteAll();
    preferences.SetInt("user", 2);
  }
  const Preferences preferences(_folder);
  EXPECT_FALSE(preferences.Has("old"));
  EXPECT_EQ(preferences.GetInt("user"), 2);
}

TEST_F(PreferencesTest, FallsBackToTheLastGoodCopyAndThenToAnEmptyStore) {
  {
    Preferences preferences(_folder);
    preferences.SetInt("coins", 1);
    preferences.FlushAndWait();
    // The second write, at the end of the block, leaves 2 in the main file and 1 in the last good
    // copy.
    preferences.SetInt("coins", 2);
  }
  Damage("preferences");
  {
    Preferences preferences(_folder);
    EXPECT_EQ(preferences.GetInt("coins"), 1);
    // The damaged file is set aside under another name rather than overwritten.
    EXPECT_EQ(CountDamaged(), 1u);
    preferences.SetInt("coins", 3);
  }
  // The temporary store is gone at the end of the statement, so the files are free to be damaged
  // next.
  EXPECT_EQ(Preferences(_folder).GetInt("coins"), 3);
  Damage("preferences");
  Damage("preferences.last-good");
  EXPECT_FALSE(Preferences(_folder).Has("coins"));
  // The file set aside in the first round still counts.
  EXPECT_GE(CountDamaged(), 2u);
}

TEST_F(PreferencesTest, WhatIsFlushedTwiceSurvivesADamagedFile) {
  {
    Preferences preferences(_folder);
    preferences.SetInt("coins", 1);
    // After two writes the last good copy holds the newest values too, so losing the main file
    // loses nothing.
    preferences.FlushTwice();
  }
  Damage("preferences");
  EXPECT_EQ(Preferences(_folder).GetInt("coins"), 1);
}

TEST_F(PreferencesTest, KeepsASecondGameOffTheFolder) {
  const Preferences first(_folder);
  try {
    const Preferences second(_folder);
    FAIL() << "the folder is in use";
  } catch (const std::runtime_error& error) {
    EXPECT_NE(std::string(error.what()).find("already running"), std::string::npos) << error.what();
  }
}

TEST_F(PreferencesTest, TriesAgainAfterAFailedWrite) {
  {
    Preferences preferences(_folder);
    preferences.SetInt("coins", 1);
    fs::create_directory(_folder / "preferences.new");  // in the writer's way
    preferences.FlushAndWait();
    EXPECT_TRUE(preferences.HasFailed());
    fs::remove(_folder / "preferences.new");
    // Nothing was set since the failure: the store must remember by itself that its values are
    // still unwritten.
    preferences.FlushAndWait();
    EXPECT_FALSE(preferences.HasFailed());
  }
  EXPECT_EQ(Preferences(_folder).GetInt("coins"), 1);
}

// The writer counts up, tells through a pipe what has reached the disk, and is killed somewhere in its next
// rounds.
TEST_F(PreferencesTest, SurvivesAKillAtAnyMoment) {
  std::minstd_rand random(1);
  int stored = 0;
  for (int kill = 0; kill < 30; ++kill) {
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    const pid_t writer = fork();
    // The child doesn't leave this branch: it runs until it is killed or can't write to the pipe.
    if (writer == 0) {
      Preferences preferences(_folder);
      for (int round = stored + 1;; ++round) {
        preferences.SetInt("first", round);
        // Letter and numbers come from the same round, so a mixture of two rounds would show. The
        // length gives the kill more time to fall into a write.
        preferences.SetText("profile", std::string(100'000, static_cast<char>('a' + round % 26)));
        preferences.SetInt("second", round);
        preferences.FlushAndWait();
        if (write(ends[1], &round, sizeof round) != sizeof round) _exit(1);
      }
    }
    // Without this, the reading loop below would never see the end of the pipe, as the parent
    // itself would hold it open.
    close(ends[1]);
    // Waits for one finished round, so each kill comes after some progress.
    ASSERT_EQ(read(ends[0], &stored, sizeof stored), static_cast<ssize_t>(sizeof stored));
    usleep(static_cast<useconds_t>(random() % 5000));
    ::kill(writer, SIGKILL);
    waitpid(writer, nullptr, 0);
    while (read(ends[0], &stored, sizeof stored) > 0) continue;
    close(ends[0]);

    const Preferences preferences(_folder);
    const int first = preferences.GetInt("first");
    // A round may have reached the disk without having been reported, so first may be greater than
    // stored.
    ASSERT_GE(first, stored) << "kill " << kill;
    ASSERT_EQ(preferences.GetInt("second"), first);
    ASSERT_EQ(preferences.GetText("profile"), std::string(100'000, static_cast<char>('a' + first % 26)));
    // A kill must not even leave a damaged file that the store has to recover from.
    ASSERT_EQ(CountDamaged(), 0u);
    stored = first;
  }
}

}  // namespace
