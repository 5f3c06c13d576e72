#include "app/Contexts.h"

#include <gtest/gtest.h>

#include "app/EcsInstallers.h"
#include "engine/FrameLoop.h"
#include "engine/Scope.h"

namespace app {

// A page that lost a line, or a context that no scope runs, would go unnoticed until a feature misses it.
// Whoever adds a component counts it here.
TEST(ContextsTest, TheScopesHoldAllContextsWithAllTheirComponents) {
  Contexts contexts;
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::Scope project("Project", loop);
  engine::Scope game("Game", project);
  InstallProjectEcs(project, contexts);
  InstallGameEcs(game, contexts);

  std::set<std::string> names;
  size_t components = 0, events = 0, keys = 0;
  for (const ecs::AnyContext* context : game.All<ecs::AnyContext>()) {
    names.insert(context->Info().Name);
    components += context->Info().Components.size();
    events += context->Info().Events.size();
    keys += context->Info().Keys.size();
  }
  EXPECT_EQ(names.size(), 28);
  EXPECT_EQ(components, 435) << "those of listeners included";
  EXPECT_EQ(events, 124);
  EXPECT_EQ(keys, 19);
}

}  // namespace app
