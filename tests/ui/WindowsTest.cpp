#include <gtest/gtest.h>

#include "engine/FrameLoop.h"
#include "ui/UiBindings.h"
#include "ui/WindowsController.h"

namespace {

using ui::EWindowLayer;

// Windows of one controller each, named like their class.
template <char Name>
class PlainView : public ui::UiView {
 public:
  using UiView::UiView;
};
template <char Name>
class PlainController : public ui::UiController<PlainView<Name>> {
 public:
  using ui::UiController<PlainView<Name>>::UiController;
};
template <char Letter, class... TMarkers>
class PlainWindow : public ui::WindowBase, public TMarkers... {
 public:
  std::string_view Name() const override { return _name; }
  void AddControllers() override { AddController<PlainController<Letter>>(); }

 private:
  const std::string _name{Letter};
};
using A = PlainWindow<'A'>;
using B = PlainWindow<'B'>;
using P = PlainWindow<'P', ui::IPopUp>;
using Q = PlainWindow<'Q', ui::IPopUp>;
using N = PlainWindow<'N', ui::IPopUp, ui::INoneHidden>;

class WindowsTest : public testing::Test {
 protected:
  WindowsTest() {
    ui::BindWindows(_scope, _root);
    Bind<A, 'A'>();
    Bind<B, 'B'>();
    Bind<P, 'P'>();
    Bind<Q, 'Q'>();
    Bind<N, 'N'>();
    _scope.Start();
    Record<ui::SignalShowWindow>("Show");
    Record<ui::SignalActiveWindow>("Active");
    Record<ui::SignalFocusWindow>("Focus");
    Record<ui::SignalCloseWindow>("Close");
  }

  template <class TWindow, char Letter>
  void Bind() {
    ui::BindWindow<TWindow>(_scope);
    ui::BindUiView<PlainController<Letter>, PlainView<Letter>>(_scope);
  }
  template <class TSignal>
  void Record(const std::string& what) {
    _subscriptions += _bus.Subscribe<TSignal>(EWindowLayer::Local, [this, what](const TSignal& signal) {
      _signals += what + "(" + std::string(signal.Window->Name()) + ") ";
    });
  }

  // Letters open windows, "<" goes back.
  void Play(std::string_view steps) {
    for (const char step : steps) {
      _signals.clear();
      if (step == '<') {
        ui::BackWindow(_bus);
      } else {
        ui::OpenWindow(_bus, std::string{step});
      }
    }
  }
  // What is to be seen, from the front to the back; the window with the focus in brackets.
  template <char Letter>
  static std::string Describe(const ui::Node& view, engine::Scope& scope) {
    if (dynamic_cast<const PlainView<Letter>*>(&view) == nullptr) return "";
    const auto& controller = scope.Get<PlainController<Letter>>();
    EXPECT_EQ(controller.IsActive(), view.IsActive());
    if (!controller.IsActive()) return "";
    return controller.InFocus() ? std::string{'[', Letter, ']'} : std::string{Letter};
  }
  std::string Screen() {
    std::string screen;
    const auto& views = _scope.Get<ui::Canvases>().Ui.Children();
    for (auto view = views.rbegin(); view != views.rend(); ++view) {
      screen += Describe<'A'>(**view, _scope) + Describe<'B'>(**view, _scope) +
                Describe<'P'>(**view, _scope) + Describe<'Q'>(**view, _scope) + Describe<'N'>(**view, _scope);
    }
    return screen;
  }
  std::string_view Current() { return _scope.Get<ui::IWindowState>().CurrentWindowName(); }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Node _root;
  engine::Scope _scope{"Test", _loop};
  engine::SignalBus& _bus = _scope.Signals();
  std::string _signals;
  engine::Subscriptions _subscriptions;
};

TEST_F(WindowsTest, CoversAndUncoversWindows) {
  const struct {
    const char* Steps;
    const char* Screen;
    const char* Current;
    const char* Signals;
  } cases[] = {
      {"A", "[A]", "A", "Show(A) Active(A) Focus(A) "},
      {"AB", "[B]", "B", "Show(B) Active(B) Focus(B) "},
      {"AB<", "[A]", "A", "Close(B) Active(A) Focus(A) "},
      {"AP", "[P]A", "P", "Show(P) Active(P) Focus(P) "},
      {"AP<", "[A]", "A", "Close(P) Active(A) Focus(A) "},
      {"APQ", "[Q]A", "Q", "Show(Q) Active(Q) Focus(Q) "},
      {"APQ<", "[P]A", "P", "Close(Q) Active(P) Focus(P) "},
      {"APQ<<", "[A]", "A", "Close(P) Active(A) Focus(A) "},
      {"APB", "[B]", "B", "Show(B) Active(B) Focus(B) "},
      {"APB<", "[P]A", "P", "Close(B) Active(P) Focus(P) "},
      {"APB<<", "[A]", "A", "Close(P) Active(A) Focus(A) "},
      {"APBQ<", "[B]", "B", "Close(Q) Active(B) Focus(B) "},
      {"APBQ<<", "[P]A", "P", "Close(B) Active(P) Focus(P) "},
      // One that is never hidden stays below other popups, and comes back with them.
      {"ANP", "[P]NA", "P", "Show(P) Active(P) Focus(P) "},
      {"ANPB", "[B]", "B", "Show(B) Active(B) Focus(B) "},
      {"ANPB<", "[P]NA", "P", "Close(B) Active(P) Focus(P) "},
      {"ANPB<<", "[N]A", "N", "Close(P) Active(N) Focus(N) "},
      // Popups alone.
      {"PQ<", "[P]", "P", "Close(Q) Active(P) Focus(P) "},
      {"PB<", "[P]", "P", "Close(B) Active(P) Focus(P) "},
      {"PB<Q<", "[P]", "P", "Close(Q) Active(P) Focus(P) "},
      {"A<PQ<", "[P]", "P", "Close(Q) Active(P) Focus(P) "},
      // The last one leaves its name behind.
      {"A<", "", "A", "Close(A) "},
      {"A<<", "", "A", ""},
      // Twice the same is two openings.
      {"APP<", "[P]A", "P", "Close(P) Active(P) Focus(P) "},
  };
  for (const auto& play : cases) {
    SCOPED_TRACE(play.Steps);
    Play(play.Steps);
    EXPECT_EQ(Screen(), play.Screen);
    EXPECT_EQ(Current(), play.Current);
    EXPECT_EQ(_signals, play.Signals);
    _scope.Get<ui::WindowsController>().Reset();
    EXPECT_EQ(Screen(), "");
  }
}

TEST_F(WindowsTest, ClosesDownToTheFirstWindow) {
  Play("APBQ");
  _signals.clear();
  _bus.Fire(ui::SignalOpenRootWindow{}, EWindowLayer::Local);
  EXPECT_EQ(Screen(), "[A]");
  EXPECT_EQ(_signals, "Close(Q) Active(B) Focus(B) Close(B) Active(P) Focus(P) Close(P) Active(A) Focus(A) ");
}

TEST_F(WindowsTest, ClosesACoveredWindowWhenItComesBack) {
  int closed = 0;
  const auto close = [&] { ui::CloseWindow<P>(_bus, [&] { ++closed; }); };
  Play("A");
  close();  // isn't open
  Play("P");
  EXPECT_EQ(Screen(), "[P]A");

  Play("Q");
  close();
  close();
  EXPECT_EQ(Screen(), "[Q]A");
  EXPECT_EQ(closed, 0);
  Play("<");
  EXPECT_EQ(Screen(), "[A]");
  EXPECT_EQ(closed, 1);

  Play("P");
  EXPECT_EQ(Screen(), "[P]A");
  ui::CloseWindow<P>(_bus);
  EXPECT_EQ(Screen(), "[A]");
  EXPECT_EQ(closed, 1);
}

TEST_F(WindowsTest, LeavesTheScreenAloneWhenAWindowIsUnknown) {
  std::string errors;
  const auto log = engine::Log::Listen([&](const engine::LogEntry& entry) { errors += entry.Text; });
  Play("AX");
  EXPECT_EQ(errors, "[WindowsController] There is no window \"X\"");
  EXPECT_EQ(Screen(), "[A]");
}

}  // namespace
