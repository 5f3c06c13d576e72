/*
 * Turns enum values into names and back, for signed and unsigned types.
 */
#include "engine/EnumNames.h"

#include <gtest/gtest.h>

namespace {
enum class ELayer { None = -1, Back, Front, Top = 254, Far = 1000 };
enum class ESmall : std::uint8_t { First, Last = 254 };
}  // namespace

TEST(EnumNamesTest, ValuesAndNamesFindEachOther) {
  for (const auto& [value, name] :
       {std::pair{ELayer::None, "None"}, {ELayer::Back, "Back"}, {ELayer::Top, "Top"}}) {
    EXPECT_EQ(engine::EnumName(value), name);
    EXPECT_EQ(engine::EnumFromName<ELayer>(name), value);
  }
  EXPECT_EQ(engine::EnumName(ESmall::Last), "Last");
  EXPECT_EQ(engine::EnumName(static_cast<ELayer>(7)), "7");
  // Values whose name can't be looked up are written as numbers, even Far, which has one.
  EXPECT_EQ(engine::EnumName(ELayer::Far), "1000");
  // Case matters, and such numbers are not read back.
  for (const char* name : {"", "back", "7", "Far"}) EXPECT_FALSE(engine::EnumFromName<ELayer>(name)) << name;
}
