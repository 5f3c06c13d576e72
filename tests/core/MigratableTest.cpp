/*
 * Brings saved text of an older version up to the writer's version, one step at a time, before it
 * is read into the object. The writer gives the current version and the data to save, the service
 * gives one step for each old version, and the tests check both directions.
 */
#include "core/Migratable.h"

#include <gtest/gtest.h>

namespace {

struct Purse : core::Migratable {
  int Coins = 0;
  int Gems = 7;
  JSON_FIELDS_WITH(Migratable, Coins, Gems)
};

class PurseWriter : public core::Writer<Purse> {
 public:
  int Version() const override { return 3; }

 protected:
  Purse WriteData() const override { return Purse{{}, 10, 1}; }
};

class PurseSerialization : public core::SerializationService<Purse> {
 public:
  using SerializationService::SerializationService;

 protected:
  std::map<int, core::DataMigration> ResolveMigrations() override {
    // The key is the version a step starts from. A bare text of version 1 gains Silver 5 here and
    // leaves step 2 with Coins 10, while a text of version 2 with Silver 4 skips the first step
    // and ends with 8.
    return {
        {1, [](const std::string& json) { return json.substr(0, json.size() - 1) + R"(,"Silver":5})"; }},
        {2,
         [](const std::string& json) {
           return R"({"Coins":)" + std::to_string(engine::json::Value::Parse(json).Get<int>("Silver") * 2) +
                  "}";
         }},
    };
  }
};

TEST(MigratableTest, BringsEveryOlderVersionUpToDateStepByStep) {
  const PurseWriter writer;
  PurseSerialization serialization(writer);
  EXPECT_EQ(engine::json::Write(serialization.SerializeProfile()), R"({"__version":3,"Coins":10,"Gems":1})");

  const std::pair<const char*, int> cases[] = {
      {R"({"__version":1})", 10},
      {R"({"__version":2,"Silver":4})", 8},
      {R"({"__version":3,"Coins":3})", 3},
      {R"({"__version":4,"Coins":4})", 4},
  };
  for (const auto& [text, coins] : cases) {
    Purse purse;
    serialization.DeseializeProfile(purse, text);
    EXPECT_EQ(purse.Coins, coins) << text;
    // No text names Gems, so the field's own default has to survive the reading.
    EXPECT_EQ(purse.Gems, 7) << text;
  }
  // Version 0 has no step, and a text without a version can't be placed; both must throw before
  // the purse is touched.
  for (const char* text : {R"({"__version":0,"Coins":3})", R"({"Coins":3})"}) {
    Purse purse;
    EXPECT_THROW(serialization.DeseializeProfile(purse, text), std::runtime_error);
    EXPECT_EQ(purse.Coins, 0) << text;
  }
}

}  // namespace
