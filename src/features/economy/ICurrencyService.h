#pragma once

#include "features/economy/CurrencyContext.h"
#include "features/economy/CurrencyVo.h"

namespace economy {

// The player's balances. Nothing keeps one from falling below zero: ask IsCanBuy first.
class ICurrencyService {
 public:
  virtual ~ICurrencyService() = default;
  // Both throw when there is no such balance.
  virtual CurrencyEntity& GetCurrency(ECurrencyType type) = 0;
  virtual CurrencyEntity& GetSubcurrency(EHardCurrencyType type) = 0;
  virtual void SetCurrency(ECurrencyType type, const core::BigInteger& value) = 0;
  virtual void Addition(const CurrencyVo& currency) = 0;
  virtual void Addition(const FractionalCurrency& currency) = 0;
  virtual void Substraction(const CurrencyVo& currency) = 0;
  virtual void Substraction(const FractionalCurrency& currency) = 0;
  virtual bool IsCanBuy(const CurrencyVo& price) = 0;
  virtual bool IsCanBuy(const FractionalCurrency& price) = 0;
};

}  // namespace economy
