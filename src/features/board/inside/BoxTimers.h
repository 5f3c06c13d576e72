/*
 * Declares two services that start a repeating timer in Initialize and act on its ticks. One opens
 * boxes that stand in hangars, the other feeds the queue from which they come, and neither calls
 * the other: they meet only in the item context.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "features/board/GameContext.h"
#include "features/board/IBoxService.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialContext.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/IWindow.h"

namespace board {

// Opens all boxes on the board from time to time, while the player looks at it.
class BoxAutoOpeningService : public engine::IInitializable {
 public:
  BoxAutoOpeningService(engine::Timers& timers, const settings::GameSettingsDatabase& settings,
                        ItemContext& items, GameContext& game, tutorial::TutorialContext& tutorial,
                        progress::CommandContext& commands, ui::IWindowState& windows)
      : _timers(timers),
        _settings(settings),
        _items(items),
        _game(game),
        _tutorial(tutorial),
        _commands(commands),
        _windows(windows) {}

  // Starts the timer; until then no box is opened by this service.
  void Initialize() override;

 private:
  // Does nothing outside the normal game state, under any window but the home one, or during the
  // tutorial.
  void OpenBoxes();

  engine::Timers& _timers;
  const settings::GameSettingsDatabase& _settings;
  ItemContext& _items;
  GameContext& _game;
  tutorial::TutorialContext& _tutorial;
  progress::CommandContext& _commands;
  ui::IWindowState& _windows;
  // Keeps what Every returned. The callback captures this, so timer and service belong together.
  engine::Subscription _timer;
};

// Drops a box from time to time, unless one still waits for its place.
class AirdropService : public engine::IInitializable {
 public:
  AirdropService(engine::Timers& timers, const settings::GameSettingsDatabase& settings, ItemContext& items,
                 tutorial::TutorialContext& tutorial, core::ISettingsService& player, IBoxService& boxes)
      : _timers(timers),
        _settings(settings),
        _items(items),
        _tutorial(tutorial),
        _player(player),
        _boxes(boxes) {}

  void Initialize() override;

 private:
  // Only queues the box. Bringing it into a hangar is left to SpawnBoxesFromQueue.
  void DropBox();

  engine::Timers& _timers;
  // The interval is read from here once, when the timer starts.
  const settings::GameSettingsDatabase& _settings;
  ItemContext& _items;
  tutorial::TutorialContext& _tutorial;
  // Despite its name the settings service, asked at each tick whether boxes shall drop, so a
  // change counts from the next tick on.
  core::ISettingsService& _player;
  IBoxService& _boxes;
  engine::Subscription _timer;
};

}  // namespace board
