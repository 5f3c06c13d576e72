/*
 * Holds three tables keyed by status id: what a status is called, how it is sold and ranked, and
 * which skills it brings. The Get methods expect a row to exist and hand FindRow a text for when
 * it doesn't, while LevelOf accepts unknown ids. Describe ties each list to its key in the JSON.
 */
#pragma once

#include "features/memberships/MembershipRecords.h"
#include "settings/Rows.h"

namespace memberships {

struct StatusesDatabase {
  std::vector<StatusVo> Statuses;

  // Returns a reference to a row, so a caller that keeps it beyond a reload of the list needs a
  // copy.
  const StatusVo& GetStatus(int id) const {
    return settings::FindRow(Statuses, &StatusVo::Id, id, "[StatusesDatabase] Model not found id: ");
  }

  void Describe(engine::json::Fields& f) { f("statuses", Statuses); }
};

struct StatusesMembershipDatabase {
  std::vector<StatusMembershipVo> Statuses;

  const StatusMembershipVo& GetStatus(int id) const {
    return settings::FindRow(Statuses, &StatusMembershipVo::Id, id,
                             "[StatusesMembershipDatabase] Model not found id: ");
  }
  const StatusMembershipVo& GetStatusByType(StatusType type) const {
    return settings::FindRow(Statuses, &StatusMembershipVo::Type, type,
                             "[StatusesMembershipDatabase] Model not found type: ");
  }
  // How good it is; 0 for one that isn't known.
  int LevelOf(int id) const {
    // A missing row yields rank 0, so two ids can be compared by rank without checking first that
    // they exist.
    const StatusMembershipVo* status = settings::RowOrNull(Statuses, &StatusMembershipVo::Id, id);
    return status ? status->StatusLevel : 0;
  }
  // Those on sale, in the order in which they are shown.
  std::vector<StatusMembershipVo> OnSale() const {
    // Collects copies, so sorting leaves the table in its own order.
    std::vector<StatusMembershipVo> active;
    std::copy_if(Statuses.begin(), Statuses.end(), std::back_inserter(active),
                 [](const StatusMembershipVo& row) { return row.IsActive; });
    // Larger Order first: 1, 3, 2 becomes 3, 2, 1. Rows with equal Order stay as they stand in the
    // table.
    std::stable_sort(active.begin(), active.end(),
                     [](const auto& a, const auto& b) { return a.Order > b.Order; });
    return active;
  }

  // The key has a leading underscore here, unlike the one in StatusesDatabase, and must match the
  // data.
  void Describe(engine::json::Fields& f) { f("_statuses", Statuses); }
};

struct StatusGameplayBonusesDatabase {
  std::vector<StatusGameplayBonusVo> BonusModels;

  const StatusGameplayBonusVo& GetById(int id) const {
    return settings::FindRow(BonusModels, &StatusGameplayBonusVo::Id, id,
                             "[StatusGameplayBonusesDatabase] Model not found id: ");
  }

  void Describe(engine::json::Fields& f) { f("_bonusModels", BonusModels); }
};

}  // namespace memberships
