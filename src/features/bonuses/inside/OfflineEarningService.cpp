/*
 * Works out what an absence has earned, in two ways. FastForward replays it: it cuts the time at
 * each moment when a skill or a coach runs out, earns each stretch at the income of that stretch,
 * and really ends them on the way. CalculateOfflineReward only multiplies the present profit by
 * the time and changes nothing. Both finish in Multiply, which applies the offline bonus.
 */
#include "features/bonuses/inside/OfflineEarningService.h"

#include "features/economy/WorkingUnitGroup.h"
#include "features/skills/SkillSignals.h"

namespace bonuses {

using cards::CardMatcher;
using skills::SkillMatcher;

// The groups ask for the time left as well, since FindEndings reads it from each member without a
// check.
OfflineEarningService::OfflineEarningService(engine::SignalBus& bus, economy::IBonusCatService& income,
                                             economy::ParameterContext& parameters,
                                             economy::WorkingUnitContext& workingUnits,
                                             unit_shop::UnitShopContext& shop, skills::SkillContext& skills,
                                             cards::CardContext& cards, cards::ICardService& coaches,
                                             const cards::CoachTimersDatabase& coachTimers)
    : _bus(bus),
      _income(income),
      _parameters(parameters),
      _shop(shop),
      _skills(skills),
      _coaches(coaches),
      _coachTimers(coachTimers),
      _units(economy::GetWorkingUnitGroup(workingUnits)),
      _runningSkills(skills.GetGroup(SkillMatcher::AllOf(SkillMatcher::Id, SkillMatcher::Apply,
                                                         SkillMatcher::Timer, SkillMatcher::TimerTimeLeft)
                                         .NoneOf(SkillMatcher::Destroyed))),
      _activeCoaches(cards.GetGroup(CardMatcher::AllOf(CardMatcher::Id, CardMatcher::Active,
                                                       CardMatcher::Timer, CardMatcher::TimerTimeLeft)
                                        .NoneOf(CardMatcher::Destroyed))) {}

// For 100 seconds at 20 per second, with a skill that has 30 left and adds half of that, the first
// stretch gives 600 and the other 70 seconds give 700, so 1300 before the bonus.
economy::CurrencyVo OfflineEarningService::FastForward(std::int64_t seconds) {
  _income.RecalculateParameters();
  core::BigInteger total;
  std::int64_t covered = 0;
  const auto earnUntil = [&](std::int64_t end) {
    total += _income.GetIncomePerSec() * core::BigInteger(end - covered);
    covered = end;
  };
  for (const Ending& ending : FindEndings()) {
    // What runs out exactly at the end of the absence, or later, is not ended here. The list is
    // sorted, so the rest can be skipped.
    if (ending.TimeLeft >= seconds) break;
    // The stretch must be earned before its skill or coach ends, and the income worked out anew
    // after that. A time left below zero counts as no time, so nothing is earned backwards.
    earnUntil(std::max(ending.TimeLeft, covered));
    End(ending);
    _income.RecalculateParameters();
  }
  earnUntil(std::max(seconds, covered));
  return Multiply(total);
}

// Gathers the list before anything ends, because ending a coach takes it out of the very group
// that is read here.
std::vector<OfflineEarningService::Ending> OfflineEarningService::FindEndings() const {
  std::vector<Ending> endings;
  for (skills::SkillEntity& skill : _runningSkills) {
    endings.push_back({skill.TimerTimeLeft().Seconds, &skill});
  }
  for (cards::CardEntity& coach : _activeCoaches) {
    endings.push_back({coach.TimerTimeLeft().Seconds, nullptr, &coach});
  }
  // The sort must be stable: it keeps skills before coaches where both have the same time left.
  std::stable_sort(endings.begin(), endings.end(),
                   [](const Ending& a, const Ending& b) { return a.TimeLeft < b.TimeLeft; });
  return endings;
}

void OfflineEarningService::End(const Ending& ending) {
  if (ending.Skill) {
    _bus.Fire(skills::SignalRemoveSkill{*ending.Skill});
  } else {
    Rest(*ending.Coach);
  }
}

void OfflineEarningService::Rest(cards::CardEntity& coach) {
  if (skills::SkillEntity* skill = _skills.GetEntityWithId(coach.SkillId().Value)) {
    _bus.Fire(skills::SignalRemoveSkill{*skill});
  }
  coach.IsActive(false);
  const int id = coach.Id().Value;
  // The cooldown follows on from the coach's own timer and not from the present time.
  const std::int64_t rest = _coachTimers.GetByLevel(id, coach.Level().Value).Cooldown;
  _coaches.UpdateCoachActivity(coach, {.CardId = id,
                                       .EndTime = coach.Timer().Seconds + rest,
                                       .TimeLeft = rest,
                                       .IsSelected = coach.IsSelected(),
                                       .Activity = cards::ECardActivity::Cooldown});
}

economy::CurrencyVo OfflineEarningService::CalculateOfflineReward(std::int64_t seconds) {
  core::BigDecimal perSecond = 0;
  for (const economy::WorkingUnitEntity& unit : _units) {
    // A unit without a row in the shop earns nothing here.
    const unit_shop::UnitShopEntity* row = _shop.GetEntityWithId(unit.UnitId().Value);
    if (row) perSecond = perSecond + row->CurrentProfit().Value;
  }
  return Multiply(perSecond * core::BigDecimal(seconds));
}

// The fraction is dropped only after the multiplication: 3 at a multiplier of 1.5 gives 4. The
// parameter must exist, as it is used without a check.
economy::CurrencyVo OfflineEarningService::Multiply(const core::BigDecimal& amount) const {
  const economy::ParameterEntity& bonus =
      *_parameters.GetEntityWithType(economy::EParameterType::OfflineEarning);
  return {economy::ECurrencyType::Soft, (amount * bonus.Multiplier().Value).GetWholePart()};
}

}  // namespace bonuses
