#pragma once

#include "features/economy/EconomyRecords.h"

namespace economy {

// Through it every bonus changes the game's parameters. What was added is removed by the same record, and
// then everything is exactly as before.
class IParameterService {
 public:
  virtual ~IParameterService() = default;
  virtual void Add(const ParameterVo& parameter) = 0;
  virtual void Remove(const ParameterVo& parameter) = 0;
};

}  // namespace economy
