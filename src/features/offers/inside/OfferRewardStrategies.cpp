/*
 * Grants and restores auto-merge, whose state is spread over the list of switchable skills, the
 * player's setting and a stored flag that he has had it before. Both entry points put the skill on
 * the list first and then decide whether to switch it on.
 */
#include "features/offers/inside/OfferRewardStrategies.h"

#include "core/PreferenceKeys.h"
#include "features/board/BoardSignals.h"

namespace offers {

void OfferAutoMergeRewardStrategy::ApplyReward(const SkillVo& skill) {
  const skills::ESwitchableSkillType type = Own(skill);
  _bus.Fire(board::SignalUnclockAutoMergeSwitcher{});
  SwitchOn(type);
}

void OfferAutoMergeRewardStrategy::RestoreReward(const SkillVo& skill) {
  const skills::ESwitchableSkillType type = Own(skill);
  // Without the flag it is new here and gets switched on. With it, the saved setting decides, and
  // a setting of off is left alone.
  if (!_data.Has(core::PreferenceKeys::HadAutoMerge)) {
    SwitchOn(type);
  } else if (_settings.GetSetting().AutoMerge) {
    _service.EnableSKill(type);
  }
}

skills::ESwitchableSkillType OfferAutoMergeRewardStrategy::Own(const SkillVo& skill) {
  const int switched = _variables.Get<skills::AutoMergeOfferVariables>(skill.id, skill.level).SkillId;
  const skills::ESwitchableSkillType type = _switches.GetById(switched).Type;
  _service.SwitchableSkills().push_back(type);
  return type;
}

void OfferAutoMergeRewardStrategy::SwitchOn(skills::ESwitchableSkillType type) {
  _service.EnableSKill(type);
  _settings.GetSetting().AutoMerge = true;
  _data.SetBool(core::PreferenceKeys::HadAutoMerge, true);
  _settings.Save();
}

}  // namespace offers
