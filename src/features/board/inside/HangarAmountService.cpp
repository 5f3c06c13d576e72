/*
 * Brings the number of default hangars in line with the player's level and the bonus parameter,
 * creating hangars at once but removing them by command.
 */
#include "features/board/inside/HangarAmountService.h"

#include "features/board/BoardEntities.h"

namespace board {

void HangarAmountService::UpdateHangarsAmount() {
  const HangarLevelVo& level = _settings.Get(_player.PlayerLevel().Value);
  const int amount = GetDefaultHangarGroup(_hangars).Count();
  const int target = level.MinimalAmount + AdditionalHangars();
  if (target < amount) RemoveFreeHangars(amount - target);
  // The bonus can't lift the board above the level's maximum. With a minimum of 4, a bonus of 3, a
  // maximum of 6 and 5 hangars, the target is 7 and one hangar is created.
  for (int i = amount; i < std::min(target, level.MaximalAmount); ++i) {
    _hangarsService.CreateHangar(EHangarType::Common);
  }
  _boxes.SpawnBoxesFromQueue();
}

int HangarAmountService::AdditionalHangars() const {
  const auto* parameter = _parameters.GetEntityWithType(economy::EParameterType::AdditionalHangars);
  return parameter ? parameter->Add().Value.To<int>() : 0;
}

// The board shrinks from its end.
void HangarAmountService::RemoveFreeHangars(int count) {
  const std::vector<HangarEntity*> free = InOrder(GetFreeDefaultHangarGroup(_hangars));
  for (auto hangar = free.rbegin(); hangar != free.rend() && count > 0; ++hangar, --count) {
    _commands.CreateEntity().AddRemoveHangar((*hangar)->HangarUid().Value);
  }
}

}  // namespace board
