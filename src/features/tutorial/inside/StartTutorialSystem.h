/*
 * Passes StartTutorial commands, such as those TutorialController creates, on to TutorialService,
 * which runs the steps.
 */
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/inside/TutorialService.h"

namespace tutorial {

// Of several starts in one pass, only the first counts.
class StartTutorialSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  StartTutorialSystem(progress::CommandContext& commands, TutorialService& tutorials)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::StartTutorial.Added()}),
        _tutorials(tutorials) {}

 private:
  bool Filter(const progress::CommandEntity& command) override {
    return command.HasStartTutorial() && !command.IsDestroyed();
  }
  void Execute(const ecs::Batch<progress::CommandEntity>& commands) override {
    // Copied before the commands are marked destroyed. Reading the first one relies on the batch
    // not being empty.
    const std::string name = (*commands.begin()).StartTutorial().Name;
    // Those passed over are marked too, so Filter turns them down from now on.
    for (progress::CommandEntity& command : commands) command.IsDestroyed(true);
    _tutorials.StartTutorial(name);
  }

  TutorialService& _tutorials;
};

}  // namespace tutorial
