/*
 * Puts the starting values, the server's account data and the saved progress into the one profile
 * entity. Creation sets no membership id; that comes later with either update.
 */
#include "features/profile/PlayerProfile.h"

#include "core/StringExtensions.h"

namespace profile {

// Locations and player levels are counted from 1 in their tables, so a start at 0 would match no
// row there.
PlayerProfileEntity& CreatePlayerProfile(PlayerProfileContext& context) {
  return context.CreateEntity()
      .AddEmail("")
      .AddPlayerExperience(0)
      .AddPlayerLevel(1)
      .AddMaxUnitLevel(1)
      .AddNick("")
      .AddReferralCode("")
      .AddReferralLink("")
      .AddStreakRewardDay(0)
      .AddTotalEarningSoftCurrency(0)
      .AddSpinFreeCount(0)
      .AddLocationLevel(1)
      .AddLocationMultiplier(1)
      .IsPlayerProfile(true);
}

void UpdatePlayerProfile(PlayerProfileEntity& profile, const account::UserInfoValue& data) {
  profile.ReplaceNick(data.nickname)
      .ReplaceEmail(data.email)
      .ReplaceReferralCode(data.refCode)
      .ReplaceReferralLink(data.refLink)
      .ReplaceMembershipId(data.membershipId)
      .IsAuthorized(data.isAuthorized);
}

void UpdatePlayerProfile(PlayerProfileEntity& profile, const progress::PlayerMigratable& data) {
  // Both first: what can't be read leaves the profile as it is.
  engine::BigInteger experience = core::ToBigInteger(data.Experience);
  engine::BigInteger earnings = core::ToBigInteger(data.TotalEarningSoftCurrency);
  profile.ReplacePlayerExperience(std::move(experience))
      .ReplacePlayerLevel(data.Level)
      .ReplaceMaxUnitLevel(data.MaxUnitLevel)
      .ReplaceStreakRewardDay(data.StreakRewardDay)
      .ReplaceTotalEarningSoftCurrency(std::move(earnings));
  // A saved id of 0 or less leaves the present one alone, so a save without an id can't wipe out
  // what the server has sent.
  if (data.MembershipId > 0) profile.ReplaceMembershipId(data.MembershipId);
}

}  // namespace profile
