// Money, rewards, and what a unit earns on the track.
#pragma once

#include "core/BigDecimal.h"
#include "core/Uid.h"
#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"

namespace economy {

// A price as the settings write it.
struct CurrencyStringVo {
  ECurrencyType Type = ECurrencyType::Soft;
  std::string Value;

  JSON_FIELDS(Type, Value)
};

// A balance in the save.
struct CurrencyState {
  ECurrencyType Type = ECurrencyType::Soft;
  std::string Value;

  JSON_FIELDS(Type, Value)
};

// What a bonus adds to a parameter. Factors are summed too: 0.5 and 0.5 more make 2, not 2.25.
struct ParameterVo {
  EParameterType type = EParameterType::Speed;
  EOperationType operationType = EOperationType::Add;
  core::Decimal value;

  JSON_FIELDS(type, operationType, value)
};

// A unit's speed or profit with its modifiers.
struct Operation {
  core::BigDecimal add = 0;
  core::BigDecimal sub = 0;
  core::BigDecimal multiply = 1;
  core::BigDecimal amount = 0;

  core::BigDecimal Value() const { return amount * multiply + (add - sub); }

  // Both sets of modifiers at once. Factors are summed: 1.5 and 1.2 make 1.7.
  friend Operation operator+(const Operation& a, const Operation& b) {
    return {a.add + b.add, a.sub + b.sub, a.multiply + b.multiply - 1, a.amount + b.amount};
  }
  friend Operation operator*(const Operation& a, const Operation& b) {
    return {a.add * b.add, a.sub * b.sub, a.multiply * b.multiply, a.amount * b.amount};
  }

  // The settings give the amount alone.
  core::Decimal ToJson() const { return amount.ToDecimal(); }
  static Operation FromJson(const core::Decimal& amount) { return {.amount = amount}; }
};

struct UnitParameters {
  Operation Speed;   // laps per second
  Operation Profit;  // coins per lap

  JSON_FIELDS(Speed, Profit)
};

// A unit on the track, in the save.
struct WorkingUnitState {
  core::Uid Uid = core::Uid::Empty;
  float Progress = 0;  // The share of the lap that is done.

  JSON_FIELDS(Uid, Progress)
};

}  // namespace economy
