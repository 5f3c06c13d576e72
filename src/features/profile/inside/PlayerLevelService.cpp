#include "features/profile/inside/PlayerLevelService.h"

#include "core/BigDecimal.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace profile {

float PlayerLevelService::GetLevelProgress() {
  const int level = _profile.PlayerLevel().Value;
  const engine::BigInteger& start = _levels.GetLevelModel(level).Experience;
  const engine::BigInteger way = _levels.GetNextLevel(level).Experience - start;
  if (way == 0) return 1;
  return (core::BigDecimal(_profile.PlayerExperience().Value - start) / way).ToFloat();
}

void PlayerLevelService::OnExperience(const SignalAddExperience& signal) {
  const int level = _profile.PlayerLevel().Value;
  const LevelModel& next = _levels.GetNextLevel(level);
  if (next.Level == level) return;
  const engine::BigInteger experience = _profile.PlayerExperience().Value + signal.Experience;
  _profile.ReplacePlayerExperience(experience);
  if (experience < next.Experience) return;
  // One gain may span several levels; that is told once.
  UpdateLevel();
  // It may still be open from the last level, perhaps below the new cat's, when cats merge by themselves.
  if (!_windows.IsOpen(ui::WindowNames::LEVEL_UP)) {
    ui::OpenWindow(_bus, ui::WindowNames::LEVEL_UP);
  }
  _bus.Fire(SignalLevelUp{_levels.GetLevelModel(_profile.PlayerLevel().Value), level});
}

}  // namespace profile
