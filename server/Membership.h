#pragma once

#include "features/memberships/MembershipRecords.h"
#include "server/Call.h"

namespace server {

// The status of a player.
struct Membership {
  static constexpr const char* Kind = "membership";
  static constexpr int Standard = 2;

  int Id = Standard;
  std::int64_t Until = 0;  // milliseconds since 1970
  bool IsOver = false;     // as the player was told last
  // The one before. It was over when this one began, unless the clock was ahead: then it goes on.
  int FormerId = Standard;
  std::int64_t FormerUntil = 0;

  int At(std::int64_t now) const { return now < FormerUntil ? FormerId : now < Until ? Id : Standard; }
  // For a player who has none now.
  Membership Next(int id, std::int64_t until) const { return {id, until, false, Id, Until}; }

  JSON_FIELDS(Id, Until, IsOver, FormerId, FormerUntil)
};

// How many memberships this world has left in a period of 30 days: none on sale lasts longer.
struct MembershipStock {
  static constexpr const char* Kind = "memberships";
  int Silver = 500;
  int Gold = 200;
  int Platinum = 50;
  std::int64_t Period = 0;  // its number, counted from 1970

  // In another period it is full again, even in an earlier one: the clock may have been ahead.
  MembershipStock At(std::int64_t now) const {
    const std::int64_t period = now / (30 * Call::DayMs);
    return period == Period ? *this : MembershipStock{.Period = period};
  }

  // Silver for a week is silver, too.
  int& Of(memberships::StatusType type) {
    using memberships::StatusType;
    return type == StatusType::Platinum ? Platinum : type == StatusType::Gold ? Gold : Silver;
  }

  JSON_FIELDS(Silver, Gold, Platinum, Period)
};

}  // namespace server
