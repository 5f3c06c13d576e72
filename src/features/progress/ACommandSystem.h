#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "features/progress/CommandContext.h"

namespace progress {

// For one kind of command. A command is done when it has had its turn, whatever came of it.
class ACommandSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  ACommandSystem(CommandContext& commands, const ecs::Matcher<CommandEntity>& kind)
      : ReactiveSystemPooled(commands, {kind.Added()}) {}

 protected:
  virtual void Run(const CommandEntity& command) = 0;

 private:
  bool Filter(const CommandEntity& command) final { return !command.IsDestroyed(); }
  void Execute(CommandEntity& command) final {
    command.IsDestroyed(true);
    Run(command);
  }
};

}  // namespace progress
