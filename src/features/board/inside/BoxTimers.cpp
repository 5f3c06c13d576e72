/*
 * Two repeating timers drive the boxes: one asks by command to open those in hangars, the other
 * adds a new one to the queue. Each checks its conditions anew at every tick, and a tick that
 * fails them is skipped, not made up for.
 */
#include "features/board/inside/BoxTimers.h"

#include "features/board/BoardEntities.h"
#include "ui/WindowNames.h"

namespace board {

void BoxAutoOpeningService::Initialize() {
  const auto& setting = _settings.GameSetting;
  _timer =
      _timers.Every(setting.DelayBeforeFirstOpeningBoxes, setting.IntervalDropBoxes, [this] { OpenBoxes(); });
}

void BoxAutoOpeningService::OpenBoxes() {
  const bool isBoardShown =
      IsGameState(_game, EGameState::Game) && _windows.CurrentWindowName() == ui::WindowNames::HOME;
  if (!isBoardShown || _tutorial.IsTutorialActive()) return;
  for (const ItemEntity& box : GetHangarBoxGroup(_items))
    _commands.CreateEntity().AddUseItem(box.ItemUid().Value);
}

void AirdropService::Initialize() {
  _timer = _timers.Every(_settings.GameSetting.IntervalDropBoxes, [this] { DropBox(); });
}

void AirdropService::DropBox() {
  // A single waiting box of any type holds back the next, so drops don't pile up on a full board.
  if (_tutorial.IsTutorialActive() || !_player.GetSetting().DropBoxes || !GetQueueBoxGroup(_items).IsEmpty())
    return;
  _boxes.CreateBoxForQueue(EBoxType::Simple);
}

}  // namespace board
