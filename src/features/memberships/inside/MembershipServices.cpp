/*
 * Carries a membership id from the profile into the game. PlayerProfileMembershipSystem passes it
 * to MembershipService, which announces the status, and then to the bonus service, which swaps the
 * skills. The amounts left come separately by signal and decide what can be bought.
 * AbsentMemberService works one step earlier, on the id in the profile: it holds back a lower
 * status while the player is away and writes the server's last word on return.
 */
#include "features/memberships/inside/MembershipServices.h"

#include "engine/EnumNames.h"
#include "engine/Log.h"
#include "features/skills/SkillSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace memberships {

void MembershipAmountService::Initialize() {
  _news = _bus.Subscribe<SignalAvailableMembership>([this](const SignalAvailableMembership& signal) {
    // A failed reply leaves the earlier amounts in place.
    if (!signal.Value.status.IsSuccess()) return;
    // One silver count serves two ids: a reply with 5 silver left sets both 3 and 6 to 5.
    _amount.SetMembershipAmountById(3, signal.Value.SilverStatusesAmount);
    _amount.SetMembershipAmountById(6, signal.Value.SilverStatusesAmount);  // silver for a week
    _amount.SetMembershipAmountById(4, signal.Value.GoldStatusesAmount);
    _amount.SetMembershipAmountById(5, signal.Value.PlatinumStatusesAmount);
  });
}

void MembershipService::SetStatus(int id) {
  // Stored before the signals go out, so a listener that asks for the current status gets the new
  // one.
  _currentStatus = _statuses.GetStatus(id);
  _bus.Fire(SignalStatusChange{_icons.Get(_currentStatus.Icon), _currentStatus.Name});
  _bus.Fire(SignalMembershipReadyToUse{_currentStatus.Type});
}

EShopStatusState MembershipService::GetStatusActivity(int statusId) const {
  // The stock is asked first, so a status with none left reports SoldOut even to a player who has
  // it. The lookup throws for an id that MembershipAmount doesn't hold.
  if (_amount.GetMembershipAmountById(statusId) == 0) return EShopStatusState::SoldOut;
  if (statusId == _currentStatus.Id) return EShopStatusState::AlreadyHave;
  // Only a lower rank is refused: rank 2 against a current 3 is NotAvailable, while another status
  // of rank 3 is Available.
  return _memberships.GetStatus(statusId).StatusLevel < CurrentStatusLevel() ? EShopStatusState::NotAvailable
                                                                             : EShopStatusState::Available;
}

void MembershipService::BuyStatus(int statusId, const std::string& productId) {
  // The checks run from login through product and stock to the present status, and each one that
  // fails returns before the analytics event and the purchase.
  if (!_profile.IsAuthorized()) {
    ui::OpenWindow(_bus, ui::WindowNames::AUTHORIZATION_OFFER);
    return;
  }
  if (productId.empty()) return;
  if (_amount.GetMembershipAmountById(statusId) < 1) {
    _bus.Fire(ui::SignalGameplayNotification{"Ui.Membership.SoldOut"});
    return;
  }
  // The way to another status leads through Standard.
  if (_currentStatus.Type != StatusType::Standard) {
    ui::OpenWindow(_bus, ui::WindowNames::MEMBERSHIP_WARNING);
    return;
  }
  engine::Log::Info("[StatusMembershipController] Status product Id = " + productId);
  _analytics.Event(net::EventKey::StatusMembership,
                   {{"statusType", engine::EnumName(_memberships.GetStatus(statusId).Type)}});
  engine::Log::Info("[StatusMembershipController] Current status type = " + _currentStatus.Name);
  ui::BackWindow(_bus);
  // The status doesn't change here. It follows when a new id reaches the profile and the system
  // calls SetStatus.
  _store.Buy(productId);
}

void MembershipGameplayBonusesService::SetStatus(int statusId) {
  // The same id can be reported again; without this the skills would be removed and asked for once
  // more.
  if (statusId == _statusId) return;
  _statusId = statusId;
  // Must come before _applied is overwritten below, since that list still names the skills of the
  // former status.
  RemoveSkills();
  const StatusGameplayBonusVo& bonus = _bonuses.GetById(statusId);
  _commands.CreateEntity().AddUseStatusSkills(bonus);
  _applied = {bonus.OfflineEarningSkillId, bonus.IncomeUnitSkillId};
}

void MembershipGameplayBonusesService::RemoveSkills() {
  // The list is emptied before the loop, so a second call, such as Dispose after a change, finds
  // nothing left to remove.
  for (const int id : std::exchange(_applied, {})) {
    skills::SkillEntity* skill = _skills.GetEntityWithId(id);
    // Passes over an id that has no entity and a skill that isn't applied.
    if (skill && skill->IsApply()) _bus.Fire(skills::SignalRemoveSkill{*skill});
  }
}

void AbsentMemberService::Initialize() {
  // Before the save brings back what counts for the absence.
  Remember();
  _subscriptions += _bus.Subscribe<core::SignalApplicationPause>(this, &AbsentMemberService::OnPause);
  // Behind the service that writes it into the profile.
  _subscriptions += _bus.Subscribe<account::SignalUserInfo>(this, &AbsentMemberService::OnUserInfo);
}

void AbsentMemberService::OnPause(const core::SignalApplicationPause& signal) {
  // Leaving notes the current id. Returning takes the noted id out, so it is written back once and
  // later replies count as normal again.
  if (signal.IsPause) {
    Remember();
  } else if (const auto told = std::exchange(_told, std::nullopt)) {
    // The bonuses follow when this frame's systems run, and the absence is counted by then.
    _profile.ReplaceMembershipId(*told);
  }
}

void AbsentMemberService::Remember() {
  // While an absence is already noted, another pause changes nothing, so the id from its start
  // isn't replaced by one that was put back meanwhile. A profile without an id leaves nothing
  // noted.
  if (!_told && _profile.HasMembershipId()) _told = _counting = _profile.MembershipId().Value;
}

void AbsentMemberService::OnUserInfo(const account::SignalUserInfo& signal) {
  // Without a noted id the player isn't away, and the profile keeps what the reply brought.
  if (!_told || !signal.Value.status.IsSuccess()) return;
  _told = signal.Value.membershipId;
  // Suppose he left with rank 3 and the server now tells rank 1: the profile gets the rank 3 id
  // back, and _told keeps the other for his return. An equal or higher rank stays and becomes the
  // new one to hold.
  if (_memberships.LevelOf(*_told) < _memberships.LevelOf(_counting)) {
    _profile.ReplaceMembershipId(_counting);
  } else {
    _counting = *_told;  // bought on the way out
  }
}

void PlayerProfileMembershipSystem::OnChange() {
  const int id = _profile.MembershipId().Value;
  // The status goes first, so its signals are fired before the skills are swapped.
  _memberships.SetStatus(id);
  _bonuses.SetStatus(id);
}

}  // namespace memberships
