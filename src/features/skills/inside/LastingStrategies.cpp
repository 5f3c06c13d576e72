/*
 * Puts lasting skills in force. Each Apply makes a skill entity, or prolongs the limited one that
 * is there, and sets off its effect: a change of parameters or a repeating merge command. The same
 * row has to come back at Remove for the parameters to balance.
 */
#include "features/skills/inside/LastingStrategies.h"

namespace skills {

namespace {

// Throws while an entity with this id exists, even one already marked destroyed. Callers start
// their effect only afterwards, so a throw leaves no parameters behind.
SkillEntity& CreateSkill(SkillContext& skills, const SkillVo& skill, core::IUidGenerator& uids) {
  if (skills.GetEntityWithId(skill.id)) {
    throw std::logic_error("[SkillService] Skill " + std::to_string(skill.id) + " is still there");
  }
  return skills.CreateEntity()
      .AddUid(uids.Next())
      .AddId(skill.id)
      .AddLevel(skill.level)
      .AddStrategy(skill.skillStrategy);
}

// Rounds down below zero too: for -2.5 with a whole part of -2, the comparison holds and the
// result is -3.
core::BigInteger Floor(const core::Decimal& number) {
  const core::BigInteger whole = number.WholePart();
  return number < core::Decimal(whole, 0) ? whole - 1 : whole;
}

}  // namespace

SkillEntity* DefaultSkillStrategy::Apply(const SkillVo& skill) {
  SkillEntity& entity = CreateSkill(Skills, skill, _uids);
  for (const economy::ParameterVo& parameter : skill.parametersVo) _parameters.Add(parameter);
  return &entity;
}

void DefaultSkillStrategy::Remove(SkillEntity&, const SkillVo& skill) {
  for (const economy::ParameterVo& parameter : skill.parametersVo) _parameters.Remove(parameter);
}

// A factor of 0.25 gives "+25%" and a plain -3 gives "-3"; a row with both gives "+25%-3".
std::string DefaultSkillStrategy::GetSkillPower(const SkillVo& skill) {
  std::string power;
  for (const economy::ParameterVo& parameter : skill.parametersVo) {
    const bool isFactor = parameter.operationType == economy::EOperationType::Multiply;
    const core::Decimal rounded = parameter.value.Round(2);
    if (parameter.value > 0) power += "+";
    power += Floor(isFactor ? rounded * 100 : rounded).ToString();
    if (isFactor) power += "%";
  }
  return power;
}

SkillEntity* DefaultLimitedSkillStrategy::Apply(const SkillVo& skill) {
  const auto variables = _variables.Get<BonusDurationVariables>(skill.id, skill.level);
  const std::int64_t now = _time.NetworkTimeS().Value();
  SkillEntity* entity = Skills.GetEntityWithId(skill.id);
  const std::int64_t start = entity ? entity->Timer().Seconds : now;
  // Only the first cast adds the parameters, since Remove takes them off once.
  if (!entity) entity = DefaultSkillStrategy::Apply(skill);
  // With Duration 600, MaxDuration 1500 and now 1000, the first cast ends at 1600, a second at
  // once ends at 2200, and a third at 2500 instead of 2800.
  entity->ReplaceTimer(std::min(start + variables.Duration, now + variables.MaxDuration));
  return entity;
}

SkillEntity* AutoMergeStrategy::Apply(const SkillVo& skill) {
  const int interval = _settings.GetByType(ESwitchableSkillType::AutoMerge).Interval;
  // The interval has been looked up by now, so a missing row throws before there is an entity.
  SkillEntity& entity = CreateSkill(_skills, skill, _uids).AddType(ESwitchableSkillType::AutoMerge);
  _isAutoMergeActive = true;
  _timer = _timers.Every(interval, [this] {
    if (_isAutoMergeActive) _commands.CreateEntity().IsExecuteAutoMerge(true);
  });
  return &entity;
}

}  // namespace skills
