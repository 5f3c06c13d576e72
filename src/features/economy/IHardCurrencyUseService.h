#pragma once

#include <functional>

namespace economy {

class IHardCurrencyUseService {
 public:
  virtual ~IHardCurrencyUseService() = default;
  // Only registered players spend hard currency. Others are offered to register, and nothing else happens.
  virtual void UseHardCurrency(const std::function<void()>& onSuccess) = 0;
};

}  // namespace economy
