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

  void Describe(engine::json::Fields& f) {
    f("Duration", Duration);
    f("MaxDuration", MaxDuration);
  }
};

struct CurrencyAccrualVariables {
  economy::ECurrencyType CurrencyType = economy::ECurrencyType::Soft;
  core::Decimal Amount;  // of hard currency in price units

  void Describe(engine::json::Fields& f) {
    f("CurrencyType", CurrencyType);
    f("Amount", Amount);
  }
};

struct DropBoxVariables {
  std::string BoxType;
  int Amount = 0;

  board::EBoxType GetBoxType() const { return core::ToEnum<board::EBoxType>(BoxType); }

  void Describe(engine::json::Fields& f) {
    f("BoxType", BoxType);
    f("Amount", Amount);
  }
};

struct LootboxVariables {
  int LootBoxId = 0;
  int Amount = 0;

  void Describe(engine::json::Fields& f) {
    f("LootBoxId", LootBoxId);
    f("Amount", Amount);
  }
};

struct CardVariables {
  int CardId = 0;
  int Amount = 0;  // of experience

  void Describe(engine::json::Fields& f) {
    f("CardId", CardId);
    f("Amount", Amount);
  }
};

struct BingoNFTItemVariables {
  int Id = 0;
  int Amount = 0;

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("Amount", Amount);
  }
};

struct TimeTravelVariables {
  int Seconds = 0;

  void Describe(engine::json::Fields& f) { f("Seconds", Seconds); }
};

struct TimeTravelOfferVariables {
  int Hours = 0;

  void Describe(engine::json::Fields& f) { f("Hours", Hours); }
};

// Of the offer that brings a switchable skill.
struct AutoMergeOfferVariables {
  int SkillId = 0;

  void Describe(engine::json::Fields& f) { f("SkillId", SkillId); }
};

struct SkillVariablesVo {
  int skillId = 0;
  int level = 0;
  std::string variables;  // one of the records above, in JSON

  void Describe(engine::json::Fields& f) {
    f("skillId", skillId);
    f("level", level);
    f("variables", variables);
  }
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

  void Describe(engine::json::Fields& f) { f("variables", variables); }
};

}  // namespace skills
