// What a new game begins with, and how its prices follow the server.
#pragma once

#include "features/economy/EconomyRecords.h"
#include "settings/Rows.h"

namespace economy {

struct DefaultParameterVo {
  EParameterType Type = EParameterType::Speed;
  core::Decimal Add;
  core::Decimal Multiply;

  void Describe(engine::json::Fields& f) {
    f("Type", Type);
    f("Add", Add);
    f("Multiply", Multiply);
  }
};

struct DefaultParametersDatabase {
  std::vector<DefaultParameterVo> Parameters;

  const DefaultParameterVo& GetDefaultParameter(EParameterType type) const {
    return settings::FindRow(Parameters, &DefaultParameterVo::Type, type,
                             "[DefaultParametersDatabase] Not found default parameter with type: ");
  }

  void Describe(engine::json::Fields& f) { f("parameters", Parameters); }
};

struct DefaultCurrencyValueVo {
  ECurrencyType CurrencyType = ECurrencyType::Soft;
  int Value = 0;

  void Describe(engine::json::Fields& f) {
    f("CurrencyType", CurrencyType);
    f("Value", Value);
  }
};

struct DefaultCurrencyValuesDatabase {
  std::vector<DefaultCurrencyValueVo> Values;

  void Describe(engine::json::Fields& f) { f("defaultCurrencyValuesArray", Values); }
};

// How prices follow the server's coefficient.
struct NuvelConversionSettingsVo {
  int RoundingAccuracy = 0;            // how many decimals a price in hard currency keeps
  int NuvelPriceRoundingAccuracy = 0;  // not in use, like the next two
  int DollarsToCompareHardAmount = 0;
  double DefaultNuvelPrice = 0;
  std::int64_t NuvelPriceUpdateFrequencyMs = 0;    // how long a price coefficient is valid
  std::int64_t NuvelPriceUpdateRepeatDelayMs = 0;  // until the next try when the server's is outdated

  void Describe(engine::json::Fields& f) {
    f("RoundingAccuracy", RoundingAccuracy);
    f("NuvelPriceRoundingAccuracy", NuvelPriceRoundingAccuracy);
    f("DollarsToCompareHardAmount", DollarsToCompareHardAmount);
    f("DefaultNuvelPrice", DefaultNuvelPrice);
    f("NuvelPriceUpdateFrequencyMs", NuvelPriceUpdateFrequencyMs);
    f("NuvelPriceUpdateRepeatDelayMs", NuvelPriceUpdateRepeatDelayMs);
  }
};

struct NuvelConversionSettingsDatabase {
  NuvelConversionSettingsVo Settings;

  void Describe(engine::json::Fields& f) { f("Settings", Settings); }
};

}  // namespace economy
