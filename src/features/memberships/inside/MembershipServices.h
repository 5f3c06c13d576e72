/*
 * Declares the services behind a membership and the system that feeds them.
 * MembershipAmountService writes the stock that MembershipService reads; MembershipService also
 * holds the current status and starts purchases. The bonus service remembers which skills it asked
 * for, so it can take them off again. AbsentMemberService and the profile system meet only in the
 * profile's membership id: the one may rewrite it, the other reacts to it.
 */
#pragma once

#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/account/AccountSignals.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/memberships/MembershipSignals.h"
#include "features/memberships/inside/MembershipAmount.h"
#include "features/profile/ProfileSystem.h"
#include "features/progress/CommandContext.h"
#include "features/shop/PhoneStore.h"
#include "features/skills/SkillContext.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"

namespace memberships {

// Does its work in the handler that Initialize subscribes; until then the amounts stay at their
// starting values.
class MembershipAmountService : public engine::IInitializable {
 public:
  MembershipAmountService(engine::SignalBus& bus, MembershipAmount& amount) : _bus(bus), _amount(amount) {}
  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  MembershipAmount& _amount;
  // Kept as a member because the handler captures this service and mustn't be called after it is
  // gone.
  engine::Subscription _news;
};

// Combines two tables by the same id: one names the status and its icon, the other gives its rank
// and type for sale.
class MembershipService : public IMembershipService {
 public:
  MembershipService(engine::SignalBus& bus, net::IAnalyticsWrapper& analytics,
                    const StatusesDatabase& statuses, const StatusesMembershipDatabase& memberships,
                    const MembershipAmount& amount, const ui::IconsDatabase& icons,
                    profile::PlayerProfileContext& profile, shop::PhoneStore& store)
      : _bus(bus),
        _analytics(analytics),
        _statuses(statuses),
        _memberships(memberships),
        _amount(amount),
        _icons(icons),
        _profile(profile),
        _store(store) {}

  const StatusVo& CurrentStatus() const override { return _currentStatus; }
  // The current record has no rank of its own, so it is looked up in the sale table by id; an id
  // without a row there counts as 0.
  int CurrentStatusLevel() const override { return _memberships.LevelOf(_currentStatus.Id); }
  void SetStatus(int id) override;
  EShopStatusState GetStatusActivity(int statusId) const override;
  void BuyStatus(int statusId, const std::string& productId) override;

 private:
  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
  const StatusesDatabase& _statuses;
  const StatusesMembershipDatabase& _memberships;
  // Read only here; the stock is changed by MembershipAmountService on the same object.
  const MembershipAmount& _amount;
  const ui::IconsDatabase& _icons;
  profile::PlayerProfileContext& _profile;
  shop::PhoneStore& _store;
  // A copy of the table's row, with Id 0 until the first SetStatus.
  StatusVo _currentStatus;
};

// Keeps the two skills of one status switched on. They are added through a command entity and
// removed through a signal, so this class doesn't alter the skills directly.
class MembershipGameplayBonusesService : public IMembershipGameplayBonusesService,
                                         public engine::IDisposable {
 public:
  MembershipGameplayBonusesService(engine::SignalBus& bus, const StatusGameplayBonusesDatabase& bonuses,
                                   progress::CommandContext& commands, skills::SkillContext& skills)
      : _bus(bus), _bonuses(bonuses), _commands(commands), _skills(skills) {}

  void SetStatus(int statusId) override;
  // Takes the skills off when the service ends, so they don't outlast it.
  void Dispose() override { RemoveSkills(); }

 private:
  void RemoveSkills();

  engine::SignalBus& _bus;
  const StatusGameplayBonusesDatabase& _bonuses;
  progress::CommandContext& _commands;
  skills::SkillContext& _skills;
  // Starts at -1, so a first status with id 0 still differs and gets through the check in
  // SetStatus.
  int _statusId = -1;
  // The skill ids asked for last. RemoveSkills works from these and needs no lookup of the former
  // status.
  std::vector<int> _applied;
};

// A membership that ends while the player is away counts for the whole absence, though the server may tell of
// its end before that is paid.
class AbsentMemberService : public engine::IInitializable {
 public:
  AbsentMemberService(engine::SignalBus& bus, const StatusesMembershipDatabase& memberships,
                      profile::PlayerProfileContext& profile)
      : _bus(bus), _memberships(memberships), _profile(profile) {}
  void Initialize() override;

 private:
  void OnPause(const core::SignalApplicationPause& signal);
  void OnUserInfo(const account::SignalUserInfo& signal);
  // Called at start and at each pause. It sets _told and _counting to the same id, and they part
  // when a reply brings a lower rank.
  void Remember();

  engine::SignalBus& _bus;
  const StatusesMembershipDatabase& _memberships;
  profile::PlayerProfileContext& _profile;
  // Having a value also marks the absence itself: OnUserInfo does nothing without one, and OnPause
  // clears it on return.
  std::optional<int> _told;  // the server's last word, while the player is away
  int _counting = 0;         // the best that he had since he left
  engine::Subscriptions _subscriptions;
};

// Both follow the player's own status.
class PlayerProfileMembershipSystem : public profile::ProfileSystem {
 public:
  PlayerProfileMembershipSystem(profile::PlayerProfileContext& profile, IMembershipService& memberships,
                                IMembershipGameplayBonusesService& bonuses)
      : ProfileSystem(profile, profile::PlayerProfileMatcher::MembershipId.Added()),
        _memberships(memberships),
        _bonuses(bonuses) {}
  // The system is triggered by an id being added, so one that is in the profile before the start
  // is handled here.
  void Initialize() override {
    if (_profile.HasMembershipId()) OnChange();
  }

 private:
  // Reads the id without asking whether there is one, so it may run only when the profile has it.
  void OnChange() override;

  IMembershipService& _memberships;
  IMembershipGameplayBonusesService& _bonuses;
};

}  // namespace memberships
