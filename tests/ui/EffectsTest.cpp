/*
 * Runs the flying and fading effects on a real stage, with time moved by hand. The fixture binds
 * the view pools and the animation into a scope, and Wait advances the clock and runs the loop
 * frame by frame. The tests take views from the pools, let them fly and look at positions,
 * rotation, active flags and landing callbacks. One test draws each kind of effect into a picture,
 * and the last sends mouse events to the touch effect.
 */
#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QMouseEvent>
#include <filesystem>

#include "engine/FrameLoop.h"
#include "engine/Log.h"
#include "engine/ui/Stage.h"
#include "ui/effects/FxAnimation.h"
#include "ui/effects/FxTouch.h"

namespace {

class EffectsTest : public testing::Test {
 protected:
  EffectsTest() {
    // A fixed seed makes the random part of the effects the same in each run.
    _scope.Bind<core::Random>().AsSelf().With(std::uint32_t{5});
    _scope.Bind<ui::Canvases>().AsSelf().From(
        [this](engine::Scope&) { return new ui::Canvases(_stage.Root()); });
    _scope.Bind<ui::FxPool<ui::ScienceFxView>>().AsSelf();
    _scope.Bind<ui::FxPool<ui::CoinsGainFxView>>().AsSelf();
    _scope.Bind<ui::FxAnimation>().AsSelf();
    _scope.Start();
  }
  // Time passes in steps of 0.05 s with a frame after each, as animations move only when the loop
  // runs. Wait(0.1) makes two frames.
  void Wait(double seconds) {
    for (double time = 0; time < seconds; time += 0.05) {
      _clock.Advance(0.05);
      _loop.RunFrame();
    }
  }
  int Flying() const {
    const auto& views = _parent.Children();
    return static_cast<int>(
        std::count_if(views.begin(), views.end(), [](const ui::Node* view) { return view->IsActiveSelf(); }));
  }

  // Declared first, so it listens while the other members are built and until they are destroyed.
  // Whatever is logged above the plain level fails the test.
  engine::Subscription _errors = engine::Log::Listen([](const engine::LogEntry& entry) {
    if (entry.Type != engine::ELogType::Log) ADD_FAILURE() << entry.Text;
  });
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Stage _stage{_loop};
  ui::Layer _parent{_stage.Root()};
  // Declared last and so destroyed first, while the stage and the layer its objects use are still
  // there.
  engine::Scope _scope{"Game", _loop};
};

TEST_F(EffectsTest, AViewFliesStraightAndGoesBackToItsPool) {
  auto& pool = _scope.Get<ui::FxPool<ui::ScienceFxView>>();
  auto& fx = _scope.Get<ui::FxAnimation>();
  int landed = 0;
  fx.DOMove(pool, {100, 300}, {100, 100}, _parent, 1, [&] { ++landed; });
  ASSERT_EQ(Flying(), 1);
  const ui::Node& view = *_parent.Children().back();
  EXPECT_EQ(view.ScreenPosition(), (engine::Vector2{100, 300}));
  // The way from (100, 300) to (100, 100) is (0, -200), and the angle of that direction is -90
  // degrees.
  EXPECT_DOUBLE_EQ(view.Rotation(), -90) << "looks where it flies";
  Wait(0.35);
  EXPECT_NEAR(view.ScreenPosition().X, 100, 0.01);
  // The middle of the way from 300 to 100 is 200, so the view has more than half behind it.
  EXPECT_LT(view.ScreenPosition().Y, 200) << "slows down towards the end";
  EXPECT_EQ(landed, 0);
  Wait(0.4);
  EXPECT_EQ(landed, 1);
  EXPECT_EQ(Flying(), 0);
  // The addresses are compared: the pool must return the landed view itself, not an equal one.
  EXPECT_EQ(&pool.Spawn(_parent), &view) << "is used again";
}

TEST_F(EffectsTest, ASwarmSpreadsAndArrives) {
  auto& pool = _scope.Get<ui::FxPool<ui::ScienceFxView>>();
  auto& fx = _scope.Get<ui::FxAnimation>();
  int landed = 0;
  fx.DOMoveWithWave(pool, {50, 500}, {300, 100}, _parent, 25, 1.2, 0, [&] { ++landed; });
  EXPECT_EQ(Flying(), 25) << "more than wait in the pool";
  Wait(0.3);
  // Collects the different whole x positions. Were the 25 views flying in one clump, there would
  // be just a few.
  std::set<int> columns;
  for (const ui::Node* view : _parent.Children()) columns.insert(static_cast<int>(view->ScreenPosition().X));
  EXPECT_GT(columns.size(), 10u);
  Wait(1.5);
  EXPECT_EQ(Flying(), 0);
  // The callback belongs to the whole swarm, so it runs once and not 25 times.
  EXPECT_EQ(landed, 1);
  // With no views there is no landing to trigger the callback, so it must run within the call,
  // before any frame.
  fx.DOMoveWithWave(pool, {}, {}, _parent, 0, 1, 0, [&] { ++landed; });
  EXPECT_EQ(landed, 2) << "nobody to wait for";
}

TEST_F(EffectsTest, CoinsRiseAndFade) {
  auto& view = _scope.Get<ui::FxPool<ui::CoinsGainFxView>>().Spawn(_parent);
  view.SetScreenPosition({180, 320});
  view.SetValueText("125K");
  view.SetCrit(true);
  view.PlayAnimation();
  Wait(0.5);
  EXPECT_TRUE(view.IsActiveSelf());
  EXPECT_EQ(view.GetAnimationLength("CoinsGain"), 1);
  // Ends the animation halfway, at 0.5 s of its 1 s; the view must leave at once.
  view.Despawn();
  EXPECT_EQ(Flying(), 0);
}

TEST_F(EffectsTest, EveryKindIsDrawn) {
  ui::CoinFxView coin(&_parent);
  ui::NuvelFxView gem(&_parent);
  ui::ScienceFxView science(&_parent);
  ui::ExperienceFxView experience(&_parent);
  ui::TouchFxView touch(&_parent);
  double x = 0;
  for (ui::FxView* view : std::initializer_list<ui::FxView*>{&coin, &gem, &science, &experience, &touch}) {
    view->Play();
    // Each view stands 60 further right, at 60, 120 and so on to 300, so that they don't cover
    // each other in the picture.
    view->SetScreenPosition({x += 60, 300});
  }
  auto& income = _scope.Get<ui::FxPool<ui::CoinsGainFxView>>().Spawn(_parent);
  income.SetScreenPosition({180, 200});
  income.SetValueText("125K");
  income.PlayAnimation();
  _stage.Window().show();
  Wait(0.1);
  std::filesystem::create_directories("build/pictures");
  EXPECT_TRUE(_stage.SavePicture("build/pictures/effects.png"));
}

TEST_F(EffectsTest, EveryTouchIsAnswered) {
  ui::TouchFxView view(&_parent);
  ui::FxTouch touch(_stage, view);
  const auto mouse = [&](QEvent::Type type, QPointF point) {
    QMouseEvent event(type, point, point, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier);
    // sendEvent delivers the event before it returns, so the next Tick already finds it.
    QCoreApplication::sendEvent(&_stage.Window(), &event);
  };
  const auto frame = [&] {
    Wait(0.05);
    touch.Tick();
    return view.ScreenPosition();
  };
  mouse(QEvent::MouseButtonPress, {50, 80});
  EXPECT_EQ(frame(), (engine::Vector2{50, 80}));
  mouse(QEvent::MouseMove, {150, 180});
  EXPECT_EQ(frame(), (engine::Vector2{50, 80})) << "doesn't follow";
  mouse(QEvent::MouseButtonRelease, {150, 180});
  // Release and press come with no Tick between them, and the new touch must still be noticed.
  mouse(QEvent::MouseButtonPress, {10, 20});
  EXPECT_EQ(frame(), (engine::Vector2{10, 20})) << "as soon as the one before has ended";
}

}  // namespace
