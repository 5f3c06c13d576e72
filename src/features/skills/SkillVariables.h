// The numbers that a kind of skill needs besides the parameters it changes. Each kind has a record of its
// own.
#pragma once

#include "core/BigDecimal.h"
#include "core/StringExtensions.h"
#include "engine/Json.h"
#include "features/board/BoardTypes.h"
#include "features/economy/EconomyTypes.h"

namespace skills {

// In seconds. A boost that is cast again goes on for longer, but never beyond MaxDuration from now.
struct BonusDurationVariables {
  std::int64_t Duration = 0;
  std::int64_t MaxDuration = 0;

  JSON_FIELDS(Duration, MaxDuration)
};

struct CurrencyAccrualVariables {
  economy::ECurrencyType CurrencyType = economy::ECurrencyType::Soft;
  core::Decimal Amount;  // of hard currency in price units

  JSON_FIELDS(CurrencyType, Amount)
};

struct DropBoxVariables {
  std::string BoxType;
  int Amount = 0;

  board::EBoxType GetBoxType() const { return core::ToEnum<board::EBoxType>(BoxType); }

  JSON_FIELDS(BoxType, Amount)
};

struct LootboxVariables {
  int LootBoxId = 0;
  int Amount = 0;

  JSON_FIELDS(LootBoxId, Amount)
};

struct CardVariables {
  int CardId = 0;
  int Amount = 0;  // of experience

  JSON_FIELDS(CardId, Amount)
};

struct BingoNFTItemVariables {
  int Id = 0;
  int Amount = 0;

  JSON_FIELDS(Id, Amount)
};

struct TimeTravelVariables {
  int Seconds = 0;

  JSON_FIELDS(Seconds)
};

struct TimeTravelOfferVariables {
  int Hours = 0;

  JSON_FIELDS(Hours)
};

// Of the offer that brings a switchable skill.
struct AutoMergeOfferVariables {
  int SkillId = 0;

  JSON_FIELDS(SkillId)
};

struct SkillVariablesVo {
  int skillId = 0;
  int level = 0;
  std::string variables;  // one of the records above, in JSON

  JSON_FIELDS(skillId, level, variables)
};

struct SkillsVariablesDatabase {
  std::vector<SkillVariablesVo> variables;

  // Throws when there are none. The skill's strategy decides which record it is.
  template <class T>
  T Get(int skillId, int level) const {
    for (const SkillVariablesVo& row : variables) {
      if (row.skillId == skillId && row.level == level) return engine::json::Read<T>(row.variables);
    }
    throw std::out_of_range("[SkillsVariablesDatabase] Variables with id " + std::to_string(skillId) +
                            " and level " + std::to_string(level) + " not found");
  }

  JSON_FIELDS(variables)
};

}  // namespace skills
