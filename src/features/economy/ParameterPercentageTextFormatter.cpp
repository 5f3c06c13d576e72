/*
 * Picks a notation by parameter type and writes the parameter's multiplier or addition in it.
 */
#include "features/economy/ParameterPercentageTextFormatter.h"

#include "core/SIUtils.h"

namespace economy {

std::string ParameterPercentageTextFormatter::Format(const ParameterEntity& parameter) {
  using core::BigDecimal;
  const BigDecimal& factor = parameter.Multiplier().Value;
  switch (parameter.Type().Value) {
    case EParameterType::MapLocationIncomeEarning:
      return "x" + core::SIUtils::GetValueWithSuffix(BigDecimal::Abs(factor), true);
    case EParameterType::AdditionalHangars:
      return BigDecimal::Abs(parameter.Add().Value).GetWholePart().ToString();
    default: {
      // A factor of 1.25 gives "+25%". For 0.85 the number brings its own minus, "-15%", so a sign
      // is put only before the others.
      const BigDecimal percent = (factor - 1) * 100;
      return (percent.Sign() < 0 ? "" : "+") + percent.ToDecimal().Round().ToString() + "%";
    }
  }
}

}  // namespace economy
