/*
 * Checks the game's texts against each other and against the places that name them. The tests load
 * the localization, read the text files raw, or search settings and sources for quoted keys. The
 * first and the last test share AllMatches, which gathers the pieces of a text that a pattern
 * finds.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <regex>

#include "engine/ContentFolder.h"
#include "engine/EnumNames.h"
#include "ui/localization/LocalizationData.h"

namespace {

namespace fs = std::filesystem;

std::string ReadFile(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  return std::string(std::istreambuf_iterator<char>(stream), {});
}

// A multiset ignores order but counts repeats, so "{0} of {1}" equals "{1} of {0}", while "{0}
// {0}" differs from "{0}". Only group 1 is kept, so a pattern must have one.
std::multiset<std::string> AllMatches(const std::string& text, const std::regex& pattern) {
  std::multiset<std::string> found;
  for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match) {
    found.insert((*match)[1]);
  }
  return found;
}

TEST(TextsTest, EveryKeyReadsTheSameWayInEveryLanguage) {
  const ui::LocalizationData data = ui::LoadLocalization();
  ASSERT_GE(data.Languages.size(), 2u);
  const std::regex places(R"((\{\d+\}))");
  for (const auto& [name, key] : data.Keys) {
    const std::string first = key.Get(data.Languages[0]);
    for (const ui::Language language : data.Languages) {
      const std::string text = key.Get(language);
      EXPECT_FALSE(text.empty()) << name << " has no text in " << engine::EnumName(language);
      EXPECT_EQ(AllMatches(text, places), AllMatches(first, places))
          << name << " has other places in " << engine::EnumName(language);
    }
  }
}

TEST(TextsTest, FilesAreSortedByKey) {
  for (const auto& file : fs::directory_iterator(engine::ContentFolder() / "texts")) {
    const auto texts = engine::json::Value::Parse(ReadFile(file.path()));
    std::string last;
    for (const auto& item : texts.Items()) {
      // Strictly less, so a repeated neighbour fails too. The comparison goes by bytes: UI.Z
      // stands before Ui.A.
      EXPECT_LT(last, item.Name()) << file.path();
      last = item.Name();
    }
  }
}

// A missing one would show its key to the player.
TEST(TextsTest, EveryKeyThatTheGameNamesHasAText) {
  const ui::LocalizationData data = ui::LoadLocalization();
  // The quotes and a leading % stay out of group 1: "%Ui.Shop" gives Ui.Shop. A key with another
  // prefix goes unnoticed until that prefix is added here.
  const std::regex keys(R"re("%?((Ui|UI|Error|Loading|Lootbox|Empty)\.[A-Z][A-Za-z0-9.]*)")re");
  int named = 0;
  for (const fs::path& folder :
       {engine::ContentFolder() / "settings", engine::ContentFolder().parent_path() / "src"}) {
    for (const auto& file : fs::recursive_directory_iterator(folder)) {
      if (!file.is_regular_file()) continue;
      for (const std::string& key : AllMatches(ReadFile(file.path()), keys)) {
        EXPECT_TRUE(data.Find(key)) << file.path() << " names " << key;
        ++named;
      }
    }
  }
  // Without this count, folders in which no key is found would pass the test.
  EXPECT_GT(named, 0) << "looked in the wrong place";
}

}  // namespace
