// The kinds of skills, and what a save keeps of them.
#pragma once

#include "engine/Json.h"

namespace skills {

// What a skill does when it is applied.
enum class ESkillStrategy {
  Default,
  DefaultLimited,
  DropBox,
  TimeTravel,
  CurrencyAccrual,
  TimeTravelOffer,
  AutoMerge,
  OfferAutoMerge,
  AddLootbox,
  AddCard,
  AddBingoItem,
  DisableAds,
  AdditionalDice,
  AdditionalRoll,
};

enum class ESwitchableSkillType { None, AutoMerge };

// A timed skill in the save. Times are server seconds.
struct SkillState {
  int SkillId = 0;
  int SkillLevel = 0;
  std::int64_t EndTime = 0;
  std::int64_t TimeLeft = 0;

  JSON_FIELDS(SkillId, SkillLevel, EndTime, TimeLeft)
};

}  // namespace skills
