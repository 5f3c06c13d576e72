/*
 * Runs the steps of the game's start one by one and checks that each calls its completion exactly
 * once. A fixture prepares a project scope and two loaded scenes, and a table pairs each step with
 * an event that is let happen twice after Do. The number of completions is read after Do and after
 * each event, which shows both a step that ends too early and one that ends twice.
 */
#include "session/startup/SceneProcesses.h"

#include <gmock/gmock.h>

#include "engine/FrameLoop.h"

namespace {

using testing::ElementsAre;

struct SignalDoorbell {};

// Takes part in the loading and can be disposed of, which is what the last step in the table looks
// for.
struct Service : core::IInitializeAfterGameLoad, engine::IDisposable {
  void InitializeAfterLoad() override {}
  void Dispose() override { IsDisposed = true; }
  bool IsDisposed = false;
};

class SceneProcessesTest : public testing::Test {
 protected:
  SceneProcessesTest() {
    _project.Signals().Declare<SignalDoorbell>();
    // Low is loaded before High, so it becomes the last child of the root only if the first step
    // moves it there.
    for (const char* name : {"Low", "High"}) {
      _scenes.Declare(name, std::string(name) + "Context", [](engine::Scope&, ui::Node&) {});
      _scenes.Load(name, engine::ESceneMode::Additive, [] {});
    }
    _loop.RunFrame();
  }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Scope _project{"Project", _loop};
  ui::Node _root;
  engine::Scenes _scenes{_project, _loop, _root};
  Service _service;
  std::vector<std::string> _resolved;
};

TEST_F(SceneProcessesTest, EachStepCompletesOnceWhenItsTaskIsDone) {
  engine::SignalBus& bus = _project.Signals();
  const auto ring = [&] { bus.Fire(SignalDoorbell{}); };
  const auto frame = [&] { _loop.RunFrame(); };
  const auto run = [&] { _scenes.RunContext("LowContext"); };
  const auto note = [&](engine::Scope& scope) {
    // Tells by address whether the step hands over the scope of the context it was asked for.
    _resolved.push_back(&scope == _scenes.FindContext("LowContext") ? "Low" : "another");
  };
  struct Case {
    std::unique_ptr<session::IProcess> Step;
    std::function<void()> Event;
    std::vector<int> Completed;  // after Do, and after each of two events
  };
  std::vector<Case> cases;
  cases.push_back({std::make_unique<session::SetActiveSceneProcess>("Low", _scenes), frame, {1, 1, 1}});
  // Completes within Do, before the context has run; the callback follows when the first event
  // runs it. The flag keeps the second event from running the context again.
  cases.push_back({std::make_unique<session::PostContextResolveProcess>("LowContext", note, _scenes),
                   [&, isRun = false]() mutable {
                     if (!std::exchange(isRun, true)) run();
                   },
                   {1, 1, 1}});
  // Waits for two frames: nothing after Do, nothing after the first, complete after the second.
  cases.push_back(
      {std::make_unique<session::WaitingFrameProcess>(2, _project.Get<engine::Timers>()), frame, {0, 0, 1}});
  cases.push_back({std::make_unique<session::WaitingSignalProcess<SignalDoorbell>>(bus), ring, {0, 1, 1}});
  cases.push_back({std::make_unique<session::DisposeAfterGameLoadServicesProcess>(
                       std::vector<core::IInitializeAfterGameLoad*>{&_service}),
                   frame,
                   {1, 1, 1}});
  // If a signal from before Do counted, the waiting step would show {1, 1, 1} instead of {0, 1,
  // 1}.
  ring();  // before anybody waits for it
  for (Case& each : cases) {
    session::IProcess& step = *each.Step;
    SCOPED_TRACE(typeid(step).name());
    int completed = 0;
    std::vector<int> counts;
    step.Do([&] { ++completed; });
    counts.push_back(completed);
    for (int i = 0; i < 2; ++i) {
      each.Event();
      counts.push_back(completed);
    }
    EXPECT_EQ(counts, each.Completed);
  }
  EXPECT_EQ(_root.Children().back()->Name(), "Low");
  // One entry proves that the callback ran once, and with the right scope.
  EXPECT_THAT(_resolved, ElementsAre("Low"));
  EXPECT_TRUE(_service.IsDisposed);
}

}  // namespace
