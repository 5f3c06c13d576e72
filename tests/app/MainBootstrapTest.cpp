#include "app/MainBootstrap.h"

#include <gmock/gmock.h>

#include "app/Contexts.h"
#include "app/EcsInstallers.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/FrameLoop.h"
#include "engine/Scope.h"
#include "tests/core/ManualTime.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

std::vector<std::string> journal;

// Stand-ins under the names that have a place in the run order.
class SaveGameSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  explicit SaveGameSystem(progress::CommandContext& commands)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::SaveGame.AddedOrRemoved()}) {}
  void Initialize() override { journal.push_back("initialize saving"); }

 private:
  bool Filter(const progress::CommandEntity&) override { return true; }
  void Execute(progress::CommandEntity& command) override {
    // Execute marks the command as destroyed. Were it handed over once more before it is removed,
    // the other entry would appear and the comparison would fail.
    journal.push_back(command.IsDestroyed() ? "save a destroyed one" : "save");
    command.IsDestroyed(true);
  }
};
class MergeUnitSystem : public ecs::System {
 public:
  explicit MergeUnitSystem(progress::CommandContext& commands) : _commands(commands) {}
  void Update() override {
    journal.push_back("merge");
    if (_commands.Count() == 0) _commands.CreateEntity().IsSaveGame(true);
    // Thrown after the command is created: the error must be logged with the system's name, and
    // the saving that follows must still run in the same frame.
    throw std::runtime_error("nothing to merge");
  }

 private:
  progress::CommandContext& _commands;
};
class UseSkillSystem : public ecs::System {
 public:
  void Update() override { journal.push_back("skills"); }
};
// Has no place in the run order, so it must cause one logged error and never write its entry.
class ForgottenSystem : public ecs::System {
 public:
  void Update() override { journal.push_back("forgotten"); }
};

class MainBootstrapTest : public testing::Test {
 protected:
  MainBootstrapTest() {
    // The journal is global and outlives the fixture, so entries of the previous test have to go.
    journal.clear();
    _project.Bind<ManualTime>().As<core::ITimeProvider>();
    ecs::BindSystems<UseSkillSystem>(_project);
    app::InstallProjectEcs(_project, _contexts);
    // Bound with saving before merging, while the expected run is the other way round. This shows
    // that the order doesn't come from the binding.
    ecs::BindSystems<SaveGameSystem, ForgottenSystem, MergeUnitSystem>(_game);
    app::InstallGameEcs(_game, _contexts);
  }

  app::Contexts _contexts;
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Scope _project{"Project", _loop};
  engine::Scope _game{"Game", _project};
  std::vector<std::string> _errors;
  // Declared last, so it is created after the list its handler writes to and destroyed before it.
  engine::Subscription _logging =
      engine::Log::Listen([this](const engine::LogEntry& entry) { _errors.push_back(entry.Text); });
};

TEST_F(MainBootstrapTest, RunsTheProjectsSystemsBeforeTheScenesEachInTheirOrder) {
  _project.Start();
  _game.Start();
  EXPECT_THAT(_errors, ElementsAre(HasSubstr("ForgottenSystem has no place")));
  _loop.RunFrame();
  EXPECT_THAT(journal, ElementsAre("initialize saving", "skills", "merge", "save"));
  EXPECT_THAT(_errors.back(), HasSubstr("MergeUnitSystem] nothing to merge"));
  EXPECT_EQ(_contexts.Command.Count(), 0) << "flagged in this frame, gone at its end";
}

TEST_F(MainBootstrapTest, AResetEmptiesTheScopesContextsUnseenByItsSystems) {
  _project.Start();
  _game.Start();
  _contexts.Card.CreateEntity().AddId(1);
  // Belongs to the game's contexts, so the project's reset must leave it alone.
  _contexts.Game.IsActive(true);
  _project.Get<core::IBootstrap>().Reset();
  EXPECT_EQ(_contexts.Card.Count(), 0);
  EXPECT_EQ(_contexts.Card.CreateEntity().CreationIndex(), 0);
  EXPECT_TRUE(_contexts.Game.IsActive());

  journal.clear();
  _contexts.Game.CreateEntity();
  // Resetting initializes the systems again, but they must not react to the entities that vanish.
  _game.Get<core::IBootstrap>().Reset();
  EXPECT_THAT(journal, ElementsAre("initialize saving"));
  _game.End();
  EXPECT_EQ(_contexts.Game.Count(), 0);
  EXPECT_EQ(_contexts.Card.Count(), 1) << "the project's entities survive the scene";
}

TEST_F(MainBootstrapTest, PausedItRunsNothingAndKeepsTheDestroyed) {
  _project.Start();
  // Destroyed entities are removed at the end of a frame that runs. While paused, this one has to
  // stay.
  _contexts.Card.CreateEntity().IsDestroyed(true);
  auto& bootstrap = _project.Get<core::IBootstrap>();
  bootstrap.Pause(true);
  _loop.RunFrame();
  EXPECT_THAT(journal, IsEmpty());
  EXPECT_EQ(_contexts.Card.Count(), 1);
  bootstrap.Pause(false);
  _loop.RunFrame();
  EXPECT_THAT(journal, ElementsAre("skills"));
  EXPECT_EQ(_contexts.Card.Count(), 0);
}

}  // namespace
