#pragma once

#include "engine/Json.h"

namespace memberships {

enum class StatusType { SilverTrial, Standard, Silver, Gold, Platinum, WeeklySilver };

// What a player can be. In the texts its Name is "Ui.Status.{0}".
struct StatusVo {
  int Id = 0;
  StatusType Type = StatusType::SilverTrial;
  std::string Name;
  std::string Icon;  // in IconsDatabase

  JSON_FIELDS(Id, Type, Name, Icon)
};

// A status as something to buy.
struct StatusMembershipVo {
  int Id = 0;  // of the status
  StatusType Type = StatusType::SilverTrial;
  std::string Name;
  bool BestValue = false;  // not in use, like the next two
  int NuvelCount = 0;
  int InstantBonus = 0;
  int Duration = 0;       // in days; 0 is for ever
  int Order = 0;          // the largest comes first
  bool IsActive = false;  // on sale
  int StatusLevel = 0;    // its rank
  int OnlineIncome = 0;   // percent on top, like the next
  int OfflineEarning = 0;

  JSON_FIELDS(Id, Type, Name, BestValue, NuvelCount, InstantBonus, Duration, Order, IsActive, StatusLevel,
              OnlineIncome, OfflineEarning)
};

// The skills that a status switches on.
struct StatusGameplayBonusVo {
  int Id = 0;
  StatusType Type = StatusType::SilverTrial;
  int OfflineEarningSkillId = 0;
  int IncomeUnitSkillId = 0;

  JSON_FIELDS(Id, Type, OfflineEarningSkillId, IncomeUnitSkillId)
};

// Whether the player can have a membership, or why not.
enum class EShopStatusState {
  None,
  Available,
  NotAvailable,  // below the player's
  AlreadyHave,
  SoldOut,
};

}  // namespace memberships
