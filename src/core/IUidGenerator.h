#pragma once

#include "core/Uid.h"

namespace core {

// Tells the project's three generators apart.
enum class EUidGeneratorInjectionType { Skill = 0, Hangar = 1, Item = 2 };

class IUidGenerator {
 public:
  virtual ~IUidGenerator() = default;
  virtual Uid Next() = 0;
  // For identifiers that come with saved data. Reserve them all before the first Next.
  virtual void Reserve(Uid uid) = 0;
};

}  // namespace core
