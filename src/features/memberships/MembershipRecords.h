#pragma once

namespace memberships {

enum class StatusType { SilverTrial, Standard, Silver, Gold, Platinum, WeeklySilver };

// The skills that a status switches on.
struct StatusGameplayBonusVo {
  int Id = 0;
  StatusType Type = StatusType::SilverTrial;
  int OfflineEarningSkillId = 0;
  int IncomeUnitSkillId = 0;
};

}  // namespace memberships
