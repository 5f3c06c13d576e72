#pragma once

#include "core/SettingsVo.h"

namespace core {

class ISettingsService {
 public:
  virtual ~ISettingsService() = default;
  // Shared by all: change it, then Save.
  virtual SettingsVo& GetSetting() = 0;
  virtual void Save() = 0;
  virtual void Load() = 0;
  virtual void SetDefault() = 0;
};

}  // namespace core
