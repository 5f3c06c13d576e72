/*
 * Draws from a counter until the set accepts a number as new.
 */
#include "core/UidGenerator.h"

namespace core {

Uid UidGenerator::Next() {
  while (true) {
    const Uid uid(NextUid());
    if (_hashSet.insert(uid).second) return uid;
  }
}

std::int32_t UidGenerator::NextUid() {
  // Starts over before the increment could overflow.
  if (_current == std::numeric_limits<std::int32_t>::max()) _current = 0;
  return _current++;
}

}  // namespace core
