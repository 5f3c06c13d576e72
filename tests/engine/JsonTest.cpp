/*
 * Checks how C++ records turn into JSON text and back. A type lists its fields in Describe or by
 * JSON_FIELDS, or converts itself to a simpler value with ToJson and FromJson; Read and Write work
 * from that. Everything combines many kinds of field, so one text can test them together, while
 * the smaller tests look at errors, limits and the untyped Value tree.
 */
#include "engine/Json.h"

#include <gmock/gmock.h>

using engine::BigInteger;
using engine::Decimal;
namespace json = engine::json;

namespace {

enum class EColor : std::uint8_t { Red, Green = 7 };

struct Key {
  std::int32_t Number = -1;
  void Describe(json::Fields& f) { f("_value", Number); }
};
// Stands in the text as a bare number, such as 92, and not as an object, since ToJson gives an
// integer.
struct Status {
  std::int32_t Code = 0;
  std::int64_t ToJson() const { return Code; }
  static Status FromJson(std::int64_t code) { return {static_cast<std::int32_t>(code)}; }
};
struct Item {
  std::int32_t Id = 5;
  std::string Title;
  void Describe(json::Fields& f) {
    f("id", Id);
    f("Title", Title);
  }
};
struct Everything {
  bool IsOpen = false;
  std::uint8_t Small = 1;
  std::int64_t Time = 0;
  std::uint64_t Mask = 0;
  float Speed = 0;
  double Share = 0;
  EColor Color = EColor::Red;
  std::optional<std::int32_t> Level;
  std::vector<Item> Configs;
  std::map<std::string, std::vector<bool>> Flags;
  BigInteger Coins;
  Decimal Price;
  Key Owner;
  Status Result;
  json::Value Rest;
  JSON_FIELDS(IsOpen, Small, Time, Mask, Speed, Share, Color, Level, Configs, Flags, Coins, Price, Owner,
              Result, Rest)
};

// Gives an empty text when reading succeeds, which then fails the comparison with the expected
// beginning.
std::string ErrorOf(std::string_view text) {
  try {
    json::Read<Everything>(text);
  } catch (const json::Error& error) {
    return error.what();
  }
  return "";
}

}  // namespace

TEST(JsonTest, ARecordComesBackToTheLetter) {
  // Written just as Write would do it: no blanks, fields in the order of JSON_FIELDS, enums as
  // numbers and the big integer as a string. The numbers include the ends of the 64-bit ranges.
  // Price and Rest must keep their final zeros, and Rest its order of keys, "z" before "a".
  const std::string text =
      R"({"IsOpen":true,"Small":255,"Time":-9223372036854775808,"Mask":18446744073709551615,"Speed":0.1,)"
      R"("Share":1e-07,"Color":7,"Level":null,"Configs":[{"id":1,"Title":"\"Käse\"\n\u0001"},{"id":2,"Title":"😺"}],)"
      R"("Flags":{"a":[true,false],"b":[]},"Coins":"123456789012345678901234567890123456789012345678901234567890",)"
      R"("Price":12.50,"Owner":{"_value":12},"Result":92,"Rest":{"z":[1.10,null,{"a":"b"}],"a":false}})";
  EXPECT_EQ(json::Write(json::Read<Everything>(text)), text);
}

TEST(JsonTest, AbsentAndNullFieldsKeepTheirValue) {
  Everything record;
  record.Time = 3;
  record.Configs = {Item{}};
  // A null leaves even the list with its one item alone, and an unknown name is skipped together
  // with its value.
  json::Read(R"({"Time":null,"Unknown":[{}],"Configs":null,"Small":2})", record);
  EXPECT_EQ(record.Time, 3);
  EXPECT_EQ(record.Small, 2);
  EXPECT_EQ(record.Configs.size(), 1u);
}

TEST(JsonTest, AnExactNameGoesBeforeOneInAnotherCase) {
  // Both names fit the field if case is ignored, but "id" fits exactly and gives 2.
  EXPECT_EQ(json::Read<Item>(R"({"ID":1,"id":2})").Id, 2);
  EXPECT_EQ(json::Read<Item>(R"({"title":"x","ID":1})").Id, 1);
}

TEST(JsonTest, AnErrorNamesItsPlace) {
  // Places in lists count from 0, but bytes of broken text from 1: {"Time": has eight bytes, so
  // its sudden end is byte 9. 1e39 is too large for a float, and 9223372036854775808 is 2^63, one
  // more than Time can hold.
  const std::pair<std::string, std::string> cases[] = {
      {R"({"Configs":[{},{},{"id":"x"}]})", R"(Configs[2].id: "x" instead of a number)"},
      {R"({"Flags":{"a":[1]}})", "Flags.a[0]: 1 instead of true or false"},
      {R"({"Small":256})", "Small: 256 is out of range"},
      {R"({"Small":-1})", "Small: -1 is out of range"},
      {R"({"Time":9223372036854775808})", "Time: 9223372036854775808 is out of range"},
      {R"({"Time":1.5})", "Time: 1.5 instead of a whole number"},
      {R"({"Speed":1e39})", "Speed: 1e39 is out of range"},
      {R"({"Coins":"12a"})", R"(Coins: "12a" instead of a whole number)"},
      {R"({"Owner":3})", "Owner: 3 instead of an object"},
      {"[]", "the whole text: a list instead of an object"},
      {R"({"Time":)", "no valid JSON, byte 9: parse error"},
      {"{} {}", "no valid JSON, byte 4: parse error"},
  };
  for (const auto& [text, error] : cases) EXPECT_THAT(ErrorOf(text), testing::StartsWith(error)) << text;
}

TEST(JsonTest, WholeNumbersMayComeWithAPointOrAnExponent) {
  // The value decides and not the spelling: 1.2e3 is 1200, while 1.5 is refused above.
  EXPECT_EQ(json::Read<std::int32_t>("12.0"), 12);
  EXPECT_EQ(json::Read<std::uint64_t>("1.2e3"), 1200u);
}

TEST(JsonTest, DepthIsLimited) {
  const auto nested = [](size_t depth) { return std::string(depth, '[') + std::string(depth, ']'); };
  EXPECT_EQ(json::Write(json::Value::Parse(nested(64))), nested(64));
  EXPECT_THROW(json::Value::Parse(nested(65)), json::Error);
}

TEST(JsonTest, WhatJsonCannotHoldIsReplaced) {
  EXPECT_EQ(json::Write(std::numeric_limits<double>::infinity()), "null");
  // Each byte that is no part of valid UTF-8 becomes one U+FFFD. C3 lacks its second byte, but the
  // bracket after it stays; the three bytes of an encoded surrogate and the two of a broken-off
  // emoji make five more.
  EXPECT_EQ(json::Write(std::string("a\xC3(\xED\xA0\x80\xF0\x9F")),
            "\"a\uFFFD(\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD\"");
}

TEST(JsonTest, ATreeCanBePeekedAt) {
  const json::Value tree = json::Value::Parse(R"({"request":{"agent":"lobby"},"list":[3,4]})");
  EXPECT_EQ(tree.Find("request")->Get<std::string>("agent"), "lobby");
  EXPECT_EQ(tree.Get<int>("absent", 8), 8);
  // A number in a tree keeps its text, so no type has to be chosen to look at it.
  EXPECT_EQ(tree.Find("list")->Items()[1].Text(), "4");
  // Asking a list for a name gives null, not an exception.
  EXPECT_EQ(tree.Find("list")->Find("x"), nullptr);
}
