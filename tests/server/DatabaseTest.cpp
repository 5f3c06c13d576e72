/*
 * Damages the file of a world and checks what opening it again brings back. The fixture writes two
 * linked tables, closes them and overwrites pages with zeros. The repair happens when a Database
 * is opened on the file, so CountRows both starts it and measures its result.
 */
#include "server/Database.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <QTemporaryDir>
#include <csignal>
#include <fstream>

#include "engine/Log.h"
#include "engine/Subscription.h"

namespace {

namespace fs = std::filesystem;

// A world whose big rows fill a page each. Every tenth page is damaged, and the one from which a search for
// them begins.
class DamagedDatabaseTest : public testing::Test {
 protected:
  // A picture of 3000 bytes leaves no room for a second one in a page of 4096, so losing every
  // tenth page costs 20 of the 200 rows.
  static constexpr int Rows = 200, Readable = 180;

  DamagedDatabaseTest() {
    std::int64_t root;
    {
      server::Database world(_file);
      world.MakeTable("laps", "lap INTEGER PRIMARY KEY, cat INTEGER");
      world.MakeTable("cats", "cat INTEGER PRIMARY KEY, picture BLOB");
      world.Run("BEGIN");
      for (int i = 1; i <= Rows; ++i) {
        world.Run("INSERT INTO laps VALUES (?, ?)", i, 1000 * i);
        world.Run("INSERT INTO cats VALUES (?, ?)", 1000 * i, std::string(3000, 'x'));
      }
      world.Run("COMMIT");
      // The root must be looked up while the world is still sound. Without that page no search
      // finds its way to the rows.
      root = server::Database::Number(
          world.Run("SELECT rootpage FROM sqlite_schema WHERE name = 'cats'").front(), 0);
    }
    Damage(root);
    const auto count = static_cast<std::int64_t>(fs::file_size(_file) / 4096);
    for (std::int64_t page = 10; page <= count; page += 10) Damage(page);
  }

  void Damage(std::int64_t page) const {
    // Opening for reading as well keeps the content; with out alone the file would be emptied.
    // Pages count from 1, so page 10 begins at byte 36864.
    std::fstream file(_file, std::ios::in | std::ios::out | std::ios::binary);
    file.seekp((page - 1) * 4096);
    file << std::string(4096, '\0');
  }

  static int CountRows(const fs::path& file) {
    server::Database world(file);
    const auto whole =
        world.Run("SELECT count(*) FROM cats JOIN laps USING (cat) WHERE length(picture) = 3000");
    return static_cast<int>(server::Database::Number(whole[0], 0));
  }

  const QTemporaryDir _folder;
  const fs::path _file = _folder.filePath("world.db").toStdString();
};

TEST_F(DamagedDatabaseTest, HasAllThatLiesBehindTheDamagedPages) { EXPECT_EQ(CountRows(_file), Readable); }

TEST_F(DamagedDatabaseTest, KnowsItsTablesThoughTheFirstPageIsLost) {
  // In SQLite the first page holds the file's header and the list of its tables.
  Damage(1);
  EXPECT_EQ(CountRows(_file), Readable);
}

TEST_F(DamagedDatabaseTest, IsWholeThoughItWasKilledWhileItWasRepaired) {
  // What lies on the disk at each line of the log is what a killed server leaves behind.
  std::vector<fs::path> left;
  {
    // Listening must end with this block, since opening the copies below may log too and would add
    // to the list while it is walked.
    const auto logging = engine::Log::Listen([&](const engine::LogEntry&) {
      left.push_back(_folder.filePath("left-" + QString::number(left.size())).toStdString());
      fs::create_directory(left.back());
      for (const auto& entry : fs::directory_iterator(_folder.path().toStdString())) {
        if (entry.is_regular_file()) fs::copy_file(entry, left.back() / entry.path().filename());
      }
    });
    CountRows(_file);
  }
  EXPECT_GE(left.size(), 4u);
  for (const fs::path& folder : left) EXPECT_EQ(CountRows(folder / "world.db"), Readable) << folder;
}

TEST_F(DamagedDatabaseTest, TakesNoHalfOfAListForAllOfIt) {
  server::Database world(_file);
  // The world is already open here, so no repair on opening can help the query.
  Damage(100);
  EXPECT_THROW(world.Run("SELECT picture FROM cats"), std::runtime_error);
}

TEST_F(DamagedDatabaseTest, WaitsUntilTheDiskHasRoomForTheRepair) {
  // A file that may not grow fails as on a full disk.
  const auto usual = std::signal(SIGXFSZ, SIG_IGN);
  rlimit limit;
  getrlimit(RLIMIT_FSIZE, &limit);
  // The hard limit stays as it is, because without it the soft one could not be raised again
  // below.
  const rlimit full{static_cast<rlim_t>(fs::file_size(_file) / 2), limit.rlim_max};
  setrlimit(RLIMIT_FSIZE, &full);
  EXPECT_THROW(server::Database{_file}, std::runtime_error);
  setrlimit(RLIMIT_FSIZE, &limit);
  std::signal(SIGXFSZ, usual);
  EXPECT_EQ(CountRows(_file), Readable);
}

}  // namespace
