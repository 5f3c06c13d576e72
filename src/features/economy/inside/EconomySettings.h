// What a new game begins with.
#pragma once

#include "core/BigDecimal.h"
#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"
#include "settings/Rows.h"

namespace economy {

// Starting values of one parameter. InitializeParameterSystem copies Add into the entity's Add and
// Multiply into its Multiplier.
struct DefaultParameterVo {
  EParameterType Type = EParameterType::Speed;
  core::Decimal Add;
  core::Decimal Multiply;

  JSON_FIELDS(Type, Add, Multiply)
};

struct DefaultParametersDatabase {
  std::vector<DefaultParameterVo> Parameters;

  // InitializeParameterSystem asks for each type up to AdditionalHangars, so the table needs a row
  // for each of them.
  const DefaultParameterVo& GetDefaultParameter(EParameterType type) const {
    return settings::FindRow(Parameters, &DefaultParameterVo::Type, type,
                             "[DefaultParametersDatabase] Not found default parameter with type: ");
  }

  void Describe(engine::json::Fields& f) { f("parameters", Parameters); }
};

struct DefaultCurrencyValueVo {
  ECurrencyType CurrencyType = ECurrencyType::Soft;
  int Value = 0;

  JSON_FIELDS(CurrencyType, Value)
};

struct DefaultCurrencyValuesDatabase {
  std::vector<DefaultCurrencyValueVo> Values;

  // The JSON key differs from the member's name, so renaming the member must leave the key as it
  // is.
  void Describe(engine::json::Fields& f) { f("defaultCurrencyValuesArray", Values); }
};

}  // namespace economy
