#pragma once

#include "core/IUidGenerator.h"

namespace core {

// Counts up from 0 and skips what was issued or reserved since the program started.
class UidGenerator : public IUidGenerator {
 public:
  Uid Next() override;
  void Reserve(Uid uid) override { _hashSet.insert(uid); }

 private:
  std::int32_t NextUid();

  std::unordered_set<Uid> _hashSet;
  std::int32_t _current = 0;
};

}  // namespace core
