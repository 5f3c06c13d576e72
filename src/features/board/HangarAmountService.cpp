/*
 * Fits the number of common hangars to the player's level plus a bonus, creating what is missing
 * and asking by command for the removal of what is too much.
 */
#include "features/board/HangarAmountService.h"

#include "features/board/BoardEntities.h"

namespace board {

void HangarAmountService::UpdateHangarsAmount() {
  const HangarLevelVo& level = _settings.Get(_player.PlayerLevel().Value);
  const int amount = GetDefaultHangarGroup(_hangars).Count();
  // With a minimum of 6, a maximum of 10 and 5 hangars, a bonus of 2 makes the target 8 and adds
  // three; a bonus of 6 makes it 12, but adding stops at 10.
  const int target = level.MinimalAmount + AdditionalHangars();
  if (target < amount) RemoveFreeHangars(amount - target);
  for (int i = amount; i < std::min(target, level.MaximalAmount); ++i) {
    _hangarsService.CreateHangar(EHangarType::Common);
  }
  // Hangars just made are free, so waiting boxes can take them at once.
  _boxes.SpawnBoxesFromQueue();
}

// Without such a parameter entity there is no bonus.
int HangarAmountService::AdditionalHangars() const {
  const auto* parameter = _parameters.GetEntityWithType(economy::EParameterType::AdditionalHangars);
  return parameter ? parameter->Add().Value.To<int>() : 0;
}

// The board shrinks from its end.
void HangarAmountService::RemoveFreeHangars(int count) {
  // Only free hangars are candidates. If 7 and 5 are free, 6 is occupied and two must go, 7 and 5
  // are chosen; when fewer are free than asked for, fewer go.
  std::vector<HangarEntity*> free = GetFreeDefaultHangarGroup(_hangars).Entities();
  std::sort(free.begin(), free.end(),
            [](const HangarEntity* a, const HangarEntity* b) { return a->Index().Value > b->Index().Value; });
  free.resize(std::min(free.size(), static_cast<size_t>(count)));
  for (const HangarEntity* hangar : free) _commands.CreateEntity().AddRemoveHangar(hangar->HangarUid().Value);
}

}  // namespace board
