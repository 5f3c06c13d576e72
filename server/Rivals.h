#pragma once

#include "engine/Json.h"

namespace server {

struct RivalNamesDatabase {
  std::vector<std::string> First, Second;

  JSON_FIELDS(First, Second)
};

// The people whom this world has besides its players. All about one follows from his number, so nothing of
// them is kept.
class Rivals {
 public:
  explicit Rivals(RivalNamesDatabase names) : _names(std::move(names)) {}

  // Different for the first few thousand numbers.
  std::string NameOf(std::uint64_t rival) const;

  // From 0 to 1, and always the same for the same rival and `what`.
  static double Chance(std::uint64_t rival, std::uint64_t what);

 private:
  const RivalNamesDatabase _names;
};

}  // namespace server
