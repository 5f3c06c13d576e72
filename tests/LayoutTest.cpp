#include <gtest/gtest.h>

#include <fstream>
#include <regex>

#include "engine/ContentFolder.h"

namespace {

namespace fs = std::filesystem;

// A room includes only those before it.
const std::vector<std::string> Rooms = {"engine", "ecs",      "settings", "core",   "net",
                                        "ui",     "features", "session",  "server", "app"};

size_t Rank(const std::string& path) {
  const auto room = std::find(Rooms.begin(), Rooms.end(), path.substr(0, path.find('/')));
  EXPECT_NE(room, Rooms.end()) << path << " lies in none of the rooms";
  return static_cast<size_t>(room - Rooms.begin());
}

// Also those of the .ecs pages. What is named without a folder lies beside the file.
std::vector<std::string> Includes(const fs::path& file) {
  std::vector<std::string> found;
  std::ifstream stream(file);
  for (std::string line; std::getline(stream, line);) {
    const size_t start = line.find("include \"");
    if (start > 1) continue;
    const std::string path = line.substr(start + 9, line.rfind('"') - start - 9);
    if (path.find('/') != path.npos) found.push_back(path);
  }
  return found;
}

// What a room doesn't offer lies in its inside/ and view/. Session and app know every feature, and so all of
// it.
bool IsHiddenFrom(const std::string& file, const std::string& included) {
  const size_t hidden = std::min(included.find("/inside/"), included.find("/view/"));
  return hidden != included.npos && !file.starts_with(included.substr(0, hidden + 1)) &&
         Rank(file) < Rank("session");
}

TEST(LayoutTest, IncludesRunOneWayAndNobodyLooksInside) {
  const fs::path root = engine::ContentFolder().parent_path();
  int count = 0;
  for (const fs::path& folder : {root / "src", root / "server"}) {
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
      if (!entry.is_regular_file()) continue;
      const std::string file =
          fs::relative(entry.path(), folder.filename() == "src" ? folder : root).string();
      for (const std::string& included : Includes(entry.path())) {
        EXPECT_LE(Rank(included), Rank(file)) << file << " includes " << included;
        EXPECT_FALSE(IsHiddenFrom(file, included)) << file << " includes " << included;
        ++count;
      }
    }
  }
  EXPECT_GT(count, 500) << "this test has lost its way";
}

// What `name` finds first behind each place with this text.
std::set<std::string> NamesBehind(const std::string& text, const std::regex& name, const fs::path& folder) {
  std::set<std::string> names;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".cpp") continue;
    std::ifstream stream(entry.path());
    const std::string code(std::istreambuf_iterator<char>(stream), {});
    for (size_t at = code.find(text); at != code.npos; at = code.find(text, at + 1)) {
      std::smatch found;
      const std::string rest = code.substr(at + text.size(), 500);
      EXPECT_TRUE(std::regex_search(rest, found, name)) << entry.path() << ": " << rest;
      names.insert(found.str(1));
    }
  }
  return names;
}

// Otherwise an answer that gets lost costs the player what he has paid.
TEST(LayoutTest, TheServerRepeatsTheSuccessesThatTheClientsJournalWaitsFor) {
  const fs::path root = engine::ContentFolder().parent_path();
  const auto noted = NamesBehind("_journal.Note(", std::regex(R"(_webSockets\.(\w+)\()"), root / "src");
  EXPECT_EQ(noted, NamesBehind("AddJournaled(", std::regex(R"((\w+),)"), root / "server"));
  EXPECT_GT(noted.size(), 5u) << "this test has lost its way";
}

}  // namespace
