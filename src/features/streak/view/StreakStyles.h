/*
 * Holds the looks and timings of the streak screens as data with JSON fields. Sprites, reward
 * styles and names of days are rows keyed by an enum value, and the getters search them with
 * FindRow, passing the start of the message for a row that is lacking. Every status, reward type
 * and weekday that a screen asks for therefore needs its row.
 */
#pragma once

#include "engine/Color.h"
#include "features/streak/StreakValues.h"
#include "settings/Rows.h"

namespace streak {

struct StreakStatusStyleVo {
  EStreakDayStatus Status = EStreakDayStatus::Completed;
  std::string Sprite;

  JSON_FIELDS(Status, Sprite)
};

// The calendar hands the key to its text as it is, without resolving it first.
struct DayOfWeekLocalizationVo {
  DayOfWeek Day = DayOfWeek::Sunday;
  std::string Key;

  JSON_FIELDS(Day, Key)
};

struct StreakRewardStyleVo {
  EStreakRewardType Type = EStreakRewardType::Soft;
  std::string Sprite;
  std::string LocalizationKey;  // coins show their amount instead

  JSON_FIELDS(Type, Sprite, LocalizationKey)
};

struct StreakStyleDatabase {
  std::vector<StreakStatusStyleVo> StreakSprites;
  engine::Color CalendarActiveDayColor;
  engine::Color SoftRewardColor;
  engine::Color StatusRewardColor;  // of every other reward
  std::vector<StreakRewardStyleVo> RewardsData;
  std::vector<DayOfWeekLocalizationVo> DayOfWeekLocalizationKeys;

  // Refers into StreakSprites, so the result is good while that list stays unchanged.
  const std::string& GetStatusSprite(EStreakDayStatus status) const {
    return settings::FindRow(StreakSprites, &StreakStatusStyleVo::Status, status,
                             "[StreakStyleDatabase] No sprite for ")
        .Sprite;
  }
  // Gives the whole row, since a reward card needs both the sprite and the key.
  const StreakRewardStyleVo& GetRewardData(EStreakRewardType type) const {
    return settings::FindRow(RewardsData, &StreakRewardStyleVo::Type, type,
                             "[StreakStyleDatabase] No reward of type ");
  }
  const std::string& GetLocalizationKey(DayOfWeek day) const {
    return settings::FindRow(DayOfWeekLocalizationKeys, &DayOfWeekLocalizationVo::Day, day,
                             "[StreakStyleDatabase] No name for ")
        .Key;
  }

  // Ties each field to its JSON key; a new field needs a line here to be read.
  void Describe(engine::json::Fields& f) {
    f("streakSprites", StreakSprites);
    f("calendarActiveDayColor", CalendarActiveDayColor);
    f("softRewardColor", SoftRewardColor);
    f("statusRewardColor", StatusRewardColor);
    f("rewardsData", RewardsData);
    f("dayOfWeekLocalizationKeys", DayOfWeekLocalizationKeys);
  }
};

// Durations are in seconds.
struct StreakAnimationDatabase {
  // The swing before it fades: with 8 the card is turned by -5 at progress 0.375, where the factor
  // is 0.625.
  float RewardShakeStrength = 0;  // degrees
  float RewardMoveDuration = 0;
  float RewardRotateDuration = 0;
  // Used for the roll of the counter and again for the growth of the texts after it, so a change
  // affects both.
  float StreakCounterMoveDuration = 0;

  JSON_FIELDS(RewardShakeStrength, RewardMoveDuration, RewardRotateDuration, StreakCounterMoveDuration)
};

}  // namespace streak
