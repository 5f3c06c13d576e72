/*
 * Checks in which order a frame runs its work and how the loop treats time, threads and scopes
 * that end. Actions write a line into a shared journal, a frame is run on a hand-set clock, and
 * the journal is compared with the expected order. The clock must be moved before the frame, since
 * the loop reads it when it runs.
 */
#include "engine/FrameLoop.h"

#include <gmock/gmock.h>

#include "engine/Scope.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Shared by all tests of this file and therefore emptied before each one.
std::vector<std::string> journal;
auto Note(const std::string& text) {
  // The text is copied into the action, which may run long after the caller's string is gone.
  return [text] { journal.push_back(text); };
}

class Ticker : public engine::ITickable, public engine::IFixedTickable, public engine::ILateTickable {
 public:
  explicit Ticker(const engine::Scope& scope) : _scope(scope.Name()) {}
  void Tick() override { journal.push_back(_scope + " tick"); }
  void FixedTick() override { journal.push_back(_scope + " fixed tick"); }
  void LateTick() override { journal.push_back(_scope + " late tick"); }

 private:
  std::string _scope;
};

class FrameLoopTest : public testing::Test {
 protected:
  void SetUp() override { journal.clear(); }
  void Frame(double seconds = 0) {
    _clock.Advance(seconds);
    _loop.RunFrame();
  }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
};

TEST_F(FrameLoopTest, RunsItsPhasesInOrderWithTheProjectFirst) {
  engine::Scope project("project", _loop);
  engine::Scope scene("scene", project);
  engine::Subscriptions subscriptions;
  // The scene is set up and started before the project, so the expected order can only come from
  // which scope is the parent.
  for (engine::Scope* scope : {&scene, &project}) {
    auto& timers = scope->Get<engine::Timers>();
    scope->Bind<Ticker>();
    scope->Start();
    subscriptions += timers.EveryFrame(Note(scope->Name() + " frame"));
    subscriptions += timers.After(0, Note(scope->Name() + " timer"));
    subscriptions +=
        scope->Get<engine::Tweens>().Play(engine::Tween().Wait(0.01).Then(Note(scope->Name() + " tween")));
  }
  subscriptions += _loop.OnCleanUp(Note("clean-up"));
  subscriptions += _loop.OnInput(Note("input"));
  _loop.PostToNextFrame(Note("inbox"));
  // Fixed steps are 0.02 seconds long, so this frame holds two of them. Each step goes through
  // both scopes before the next begins.
  Frame(0.05);
  EXPECT_THAT(journal, ElementsAre("inbox", "input",                                                //
                                   "project timer", "scene timer", "project frame", "scene frame",  //
                                   "project tween", "scene tween", "project tick", "scene tick",    //
                                   "project fixed tick", "scene fixed tick",                        //
                                   "project fixed tick", "scene fixed tick",                        //
                                   "project late tick", "scene late tick", "clean-up"));
}

TEST_F(FrameLoopTest, ThreadsHandActionsOverInOrderAndTheMainThreadRunsItsOwnAtOnce) {
  std::thread([this] {
    // The error must not keep the actions behind it from running.
    _loop.Post([] { throw std::runtime_error("on purpose"); });
    _loop.Post([this] {
      journal.push_back("from thread");
      // By now this runs on the main thread, where Post acts immediately; so it comes before the
      // action the thread posted next. PostToNextFrame waits even here.
      _loop.Post(Note("at once"));
      _loop.PostToNextFrame(Note("a frame later"));
    });
    _loop.Post(Note("from thread too"));
  }).join();
  // Nothing may run on the thread itself, only in the next frame.
  EXPECT_THAT(journal, IsEmpty());
  Frame();
  // Takes the journal and leaves it empty for the second frame.
  EXPECT_THAT(std::exchange(journal, {}), ElementsAre("from thread", "at once", "from thread too"));
  Frame();
  EXPECT_THAT(journal, ElementsAre("a frame later"));
}

TEST_F(FrameLoopTest, GoesOnWhereItWasAfterAStandstill) {
  Frame(0.1);
  Frame(3600);
  // An hour's pause counts as one frame of the longest length allowed, so the total below is 0.1 +
  // LongestFrame + 0.1.
  EXPECT_DOUBLE_EQ(_loop.DeltaTime(), engine::FrameLoop::LongestFrame);
  Frame(0.1);
  EXPECT_NEAR(_loop.Time(), 0.2 + engine::FrameLoop::LongestFrame, 1e-9);
}

TEST_F(FrameLoopTest, FixedStepsNeitherGetLostNorPileUp) {
  engine::Scope scope("scope", _loop);
  scope.Bind<Ticker>();
  scope.Start();
  for (int i = 0; i < 600; ++i) Frame(1.0 / 60);
  const auto steps = std::count(journal.begin(), journal.end(), "scope fixed tick");
  // Ten seconds in steps of 0.02 make 500; rounding may shift the last one.
  EXPECT_NEAR(static_cast<double>(steps), 500, 1);
}

TEST_F(FrameLoopTest, AScopeThatEndsDuringAFrameIsLeftAlone) {
  engine::Scope project("project", _loop);
  auto scene = std::make_unique<engine::Scope>("scene", project);
  scene->Bind<Ticker>();
  scene->Start();
  // The timer belongs to the project, so it outlives the scene it deletes. Timers come before
  // ticks, so the scene's ticker is gone before its first turn and must not be called in this
  // frame or the next.
  const auto subscription = project.Get<engine::Timers>().After(0, [&] { scene.reset(); });
  Frame(0.1);
  Frame(0.1);
  EXPECT_THAT(journal, IsEmpty());
}

}  // namespace
