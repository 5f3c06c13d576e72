/*
 * Plays sequences of opening and closing windows and compares what is on the screen, which window
 * is current and which signals were sent. Windows, controllers and views are generated from
 * letters, so a string such as "APB<" is a whole scenario: open A, P and B, then go back. Play
 * sends the steps over the signal bus, Screen turns the resulting views into a string, and the
 * subscriptions made in the fixture's constructor log the signals in the order they arrive. The
 * tests then disturb this from within, by opening or closing windows while a signal or a call to
 * OnShow is still being handled.
 */
#include <gtest/gtest.h>

#include "engine/FrameLoop.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/UiBindings.h"
#include "ui/WindowsController.h"

namespace {

using ui::EWindowLayer;

class Mark : public ui::UiElementView {
 public:
  using UiElementView::UiElementView;
  void Highlight() override { IsHighlighted = true; }
  void Reset() override { IsHighlighted = false; }
  bool IsHighlighted = false;
};

template <char Letter>
class PlainView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Target{this, "target"};
  // Takes the address of Target, and so comes after it.
  Mark TargetMark{&Target, Name};

 private:
  // Spells the name of the mark, "PressA" for the letter A. Being static, the array outlives each
  // view; the final 0 ends the string.
  static constexpr char Name[] = {'P', 'r', 'e', 's', 's', Letter, 0};
};
template <char Letter>
class PlainController : public ui::UiController<PlainView<Letter>> {
 public:
  using ui::UiController<PlainView<Letter>>::UiController;
  std::function<void()> WhenShown;  // once

 protected:
  void OnShow() override {
    // Emptied before it is called: the callback opens a window, which may show this controller
    // again, and it must not run a second time.
    if (const auto shown = std::exchange(WhenShown, nullptr)) shown();
  }
};

// Named like its first controller.
template <class TKind, char... Letters>
class PlainWindow : public ui::WindowBase, public TKind {
 public:
  // Cuts a view out of the member instead of making a new string, so the result is valid as long
  // as the window lives. For D, whose letters are "DES", it is "D".
  std::string_view Name() const override { return std::string_view(_letters).substr(0, 1); }
  void AddControllers() override { (AddController<PlainController<Letters>>(), ...); }

 private:
  const std::string _letters{Letters...};
};
struct Normal {};
// Both a popup and never hidden, joined in one type because PlainWindow takes a single kind.
struct NoneHiddenPopUp : ui::IPopUp, ui::INoneHidden {};
using A = PlainWindow<Normal, 'A'>;
using B = PlainWindow<Normal, 'B'>;
using P = PlainWindow<ui::IPopUp, 'P'>;
using Q = PlainWindow<ui::IPopUp, 'Q'>;
using N = PlainWindow<NoneHiddenPopUp, 'N'>;
// Two that share the controller S.
using C = PlainWindow<Normal, 'C', 'S'>;
using D = PlainWindow<Normal, 'D', 'E', 'S'>;

class WindowsTest : public testing::Test {
 protected:
  // All bindings are made before the scope starts. The recording begins last, so the log holds
  // only what the tests cause.
  WindowsTest() {
    ui::BindWindows(_scope, _root);
    _bus.Declare<ui::SignalUpdateWindowUiElements>();
    BindWindows<A, B, P, Q, N, C, D>();
    BindViews<'A', 'B', 'P', 'Q', 'N', 'C', 'D', 'E', 'S'>();
    _scope.Bind<ui::CustomUiMapperManager>().AsSelf();
    _scope.Start();
    Record<ui::SignalShowWindow>("Show");
    Record<ui::SignalActiveWindow>("Active");
    Record<ui::SignalFocusWindow>("Focus");
    Record<ui::SignalCloseWindow>("Close");
  }

  template <class... TWindows>
  void BindWindows() {
    (ui::BindWindow<TWindows>(_scope), ...);
  }
  template <char... Letters>
  void BindViews() {
    (ui::BindUiView<PlainController<Letters>, PlainView<Letters>>(_scope), ...);
  }
  template <class TSignal>
  void Record(const std::string& what) {
    // All four kinds of signal go into the same string, so their order relative to each other is
    // kept.
    _subscriptions += _bus.Subscribe<TSignal>(EWindowLayer::Local, [this, what](const TSignal& signal) {
      _signals += what + "(" + std::string(signal.Window->Name()) + ") ";
    });
  }

  // Letters open windows, "<" goes back.
  void Play(std::string_view steps) {
    for (const char step : steps) {
      // Cleared before each step, so after a sequence the log holds the signals of its last step
      // only: for "AB<" just those of going back.
      _signals.clear();
      if (step == '<') {
        ui::BackWindow(_bus);
      } else {
        ui::OpenWindow(_bus, std::string{step});
      }
    }
  }
  // What is to be seen, from the front to the back; what has the focus in brackets.
  std::string Screen() {
    std::string screen;
    const auto& views = _scope.Get<ui::Canvases>().Ui.Children();
    // Later siblings lie in front of earlier ones, so walking backwards gives the order from the
    // front.
    for (auto view = views.rbegin(); view != views.rend(); ++view) {
      screen += Describe<'A', 'B', 'P', 'Q', 'N', 'C', 'D', 'E', 'S'>(**view);
    }
    return screen;
  }
  template <char... Letters>
  std::string Describe(const ui::Node& view) {
    // Tries the view against the type of each letter. The types are unrelated to one another, so
    // at most one fits; any other node leaves the string empty.
    std::string shown;
    ((dynamic_cast<const PlainView<Letters>*>(&view) ? void(shown = DescribeOne<Letters>(view)) : void()),
     ...);
    return shown;
  }
  template <char Letter>
  std::string DescribeOne(const ui::Node& view) {
    const auto& controller = _scope.Get<PlainController<Letter>>();
    // A controller and its view must agree on whether they are shown, which is checked each time a
    // screen is described.
    EXPECT_EQ(controller.IsActive(), view.IsActive());
    if (!controller.IsActive()) return "";
    return controller.InFocus() ? std::string{'[', Letter, ']'} : std::string{Letter};
  }
  std::string_view Current() { return _scope.Get<ui::IWindowState>().CurrentWindowName(); }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Node _root;
  engine::Scope _scope{"Test", _loop};
  engine::SignalBus& _bus = _scope.Signals();
  std::string _signals;
  // Declared last and so destroyed first, before the string that the handlers write to and the
  // scope whose bus they listen on.
  engine::Subscriptions _subscriptions;
};

TEST_F(WindowsTest, CoversAndUncoversWindows) {
  // Each row gives the steps, the screen after them, the current window and the signals of the
  // last step. In "APB<", B had hidden both P and A; going back shows both again, but only P is
  // told that it is active and has the focus.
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
      // A controller that two windows share is shown at its place in each.
      {"CD", "[D][E][S]", "D", "Show(D) Active(D) Focus(D) "},
      {"CD<", "[C][S]", "C", "Close(D) Active(C) Focus(C) "},
      {"CPD<", "[P]CS", "P", "Close(D) Active(P) Focus(P) "},
      // Twice the same is two openings.
      {"APA<", "[P]A", "P", "Close(A) Active(P) Focus(P) "},
      {"APP<", "[P]A", "P", "Close(P) Active(P) Focus(P) "},
  };
  for (const auto& play : cases) {
    SCOPED_TRACE(play.Steps);
    Play(play.Steps);
    EXPECT_EQ(Screen(), play.Screen);
    EXPECT_EQ(Current(), play.Current);
    EXPECT_EQ(_signals, play.Signals);
    // The rows share one fixture, so each has to leave an empty screen for the next.
    _scope.Get<ui::WindowsController>().Reset();
    EXPECT_EQ(Screen(), "");
  }
}

// Also when another one comes at once.
TEST_F(WindowsTest, APopupFadesInFrontOfWhatItUncovers) {
  for (const char* steps : {"CP<", "CP<Q"}) {
    Play(steps);
    // P is closed by now, but its view must still lie in front of both views of C, or it would
    // fade out behind them.
    const int popup = _scope.Get<PlainView<'P'>>().SiblingIndex();
    EXPECT_GT(popup, _scope.Get<PlainView<'C'>>().SiblingIndex()) << steps;
    EXPECT_GT(popup, _scope.Get<PlainView<'S'>>().SiblingIndex()) << steps;
  }
}

TEST_F(WindowsTest, ClosesDownToTheFirstWindow) {
  Play("APBQ");
  // Play clears the log when a step begins, not when it ends, so the opening of Q is still in it.
  _signals.clear();
  _bus.Fire(ui::SignalOpenRootWindow{}, EWindowLayer::Local);
  EXPECT_EQ(Screen(), "[A]");
  // The windows are closed one by one from the front, and each one uncovered becomes active and
  // gets the focus before it is closed in turn.
  EXPECT_EQ(_signals, "Close(Q) Active(B) Focus(B) Close(B) Active(P) Focus(P) Close(P) Active(A) Focus(A) ");
}

TEST_F(WindowsTest, OpensAndClosesWindowsWhileTheEndOfAnotherIsTold) {
  // WhenTold is the step taken inside the handler of the close signal. In the first row, going
  // back from P opens Q before A is told anything, so Active(A) is missing from the signals; A
  // gets its turn with the next step back.
  const struct {
    const char* Before;
    const char* WhenTold;
    const char* Screen;
    const char* Signals;
    const char* AfterBack;
  } cases[] = {
      {"AP", "Q", "[Q]A", "Close(P) Show(Q) Active(Q) Focus(Q) ", "[A]"},
      {"AP", "B", "[B]", "Close(P) Show(B) Active(B) Focus(B) ", "[A]"},
      {"AP", "P", "[P]A", "Close(P) Show(P) Active(P) Focus(P) ", "[A]"},
      {"AB", "P", "[P]A", "Close(B) Show(P) Active(P) Focus(P) ", "[A]"},
      {"APQ", "B", "[B]", "Close(Q) Show(B) Active(B) Focus(B) ", "[P]A"},
      {"APB", "Q", "[Q]A", "Close(B) Show(Q) Active(Q) Focus(Q) ", "[P]A"},
      {"APQ", "<", "[A]", "Close(Q) Close(P) Active(A) Focus(A) ", ""},
  };
  for (const auto& play : cases) {
    SCOPED_TRACE(std::string(play.Before) + "<" + play.WhenTold);
    Play(play.Before);
    std::string next = play.WhenTold;
    const auto listening = _bus.Subscribe<ui::SignalCloseWindow>(EWindowLayer::Local, [&] {
      // Takes the step out before acting on it, since acting may send another close signal. With
      // "APQ" and "<", the close of Q goes back once more; the close of P that follows finds an
      // empty string and does nothing.
      const std::string now = std::exchange(next, "");
      if (now == "<")
        ui::BackWindow(_bus);
      else if (!now.empty())
        ui::OpenWindow(_bus, now);
    });
    Play("<");
    EXPECT_EQ(Screen(), play.Screen);
    EXPECT_EQ(_signals, play.Signals);
    Play("<");
    EXPECT_EQ(Screen(), play.AfterBack);
    _scope.Get<ui::WindowsController>().Reset();
  }
}

TEST_F(WindowsTest, AControllerMayOpenAPopupWheneverItIsShown) {
  // In each row the step makes A run OnShow, which opens Q in the middle of it. Q's signals
  // therefore come before the Show of the window being opened, and that window gets neither Active
  // nor Focus, because Q is in front by then.
  const struct {
    const char* Before;
    const char* Step;
    const char* Signals;
    const char* AfterBack;
  } cases[] = {
      {"", "A", "Show(Q) Active(Q) Focus(Q) Show(A) ", "[A]"},
      {"AB", "<", "Close(B) Show(Q) Active(Q) Focus(Q) ", "[A]"},
      {"A", "P", "Show(Q) Active(Q) Focus(Q) Show(P) ", "[P]A"},  // it is told that it is covered
  };
  for (const auto& play : cases) {
    SCOPED_TRACE(std::string(play.Before) + " " + play.Step);
    Play(play.Before);
    // Set after the opening steps, so that it goes off during the step under test and not while A
    // is first opened.
    _scope.Get<PlainController<'A'>>().WhenShown = [this] { ui::OpenWindow<Q>(_bus); };
    Play(play.Step);
    EXPECT_EQ(Screen(), "[Q]A");
    EXPECT_EQ(Current(), "Q");
    EXPECT_EQ(_signals, play.Signals) << "nobody takes another for the window in front";
    Play("<");
    EXPECT_EQ(Screen(), play.AfterBack);
    _scope.Get<ui::WindowsController>().Reset();
  }
}

TEST_F(WindowsTest, ClosesACoveredWindowWhenItComesBack) {
  int closed = 0;
  const auto close = [&] { ui::CloseWindow<P>(_bus, [&] { ++closed; }); };
  Play("A");
  // A request for a window that isn't open is dropped, not kept: P stays when it is opened next.
  close();  // isn't open
  Play("P");
  EXPECT_EQ(Screen(), "[P]A");

  Play("Q");
  // P is covered by Q, so nothing happens yet. The request waits until P would come back.
  close();
  close();
  EXPECT_EQ(Screen(), "[Q]A");
  EXPECT_EQ(closed, 0);
  Play("<");
  // Going back closes Q, and P goes with it instead of being shown. Two requests were made, but
  // the callback ran once.
  EXPECT_EQ(Screen(), "[A]");
  EXPECT_EQ(closed, 1);

  Play("P");
  EXPECT_EQ(Screen(), "[P]A");
  // P is in front, so it closes at once. This call brings no callback, and the earlier ones are
  // used up, so the count stays at 1.
  ui::CloseWindow<P>(_bus);
  EXPECT_EQ(Screen(), "[A]");
  EXPECT_EQ(closed, 1);
}

TEST_F(WindowsTest, FindsTheElementsOfTheWindowInFront) {
  auto& elements = _scope.Get<ui::CustomUiMapperManager>();
  auto& a = _scope.Get<PlainView<'A'>>();
  auto& p = _scope.Get<PlainView<'P'>>();
  // No window is open yet, so there is no element to find.
  EXPECT_THROW(elements.GetElement("PressA"), std::invalid_argument);
  Play("A");
  EXPECT_EQ(elements.GetElementId("PressA"), a.Target.Id());
  elements.Highlight("PressA");
  EXPECT_TRUE(a.TargetMark.IsHighlighted);

  Play("P");
  EXPECT_FALSE(a.TargetMark.IsHighlighted) << "another window resets it";
  EXPECT_EQ(elements.GetElementId("PressP"), p.Target.Id());
  elements.Highlight("PressP");
  // Resets by name, while A's mark above was reset by the change of window.
  elements.Reset("PressP");
  EXPECT_FALSE(p.TargetMark.IsHighlighted);

  // What is hidden can't be pointed at.
  p.Target.SetActive(false);
  // Has the elements gathered again after the button was hidden. Its name is then unknown, and
  // asking for it throws as it did before the first window.
  _bus.Fire(ui::SignalUpdateWindowUiElements{});
  EXPECT_THROW(elements.Highlight("PressP"), std::invalid_argument);
}

class TitledView : public ui::UiView, public ui::IUiLocalizable {
 public:
  using UiView::UiView;
  // Pairs the text with its key. The pointer leads to the view's own member, so it is good only
  // while the view lives.
  std::vector<ui::LocalizedField> LocalizedFields() override { return {{&_title, "Ui.Level"}}; }

 private:
  ui::Text _title{this, "title"};
};
class TitledController : public ui::UiController<TitledView> {
 public:
  using UiController::UiController;
};

TEST_F(WindowsTest, AViewWithTextsIsKnownToThoseWhoTranslate) {
  // A scope of its own below the fixture's, so the extra view doesn't join the windows bound
  // there.
  engine::Scope scope("Titled", _scope);
  ui::BindUiView<TitledController, TitledView>(scope);
  // Binding the view also makes it available by its interface, and as the same object, not a
  // second one.
  EXPECT_EQ(scope.All<ui::IUiLocalizable>(), std::vector<ui::IUiLocalizable*>{&scope.Get<TitledView>()});
}

TEST_F(WindowsTest, LeavesTheScreenAloneWhenAWindowIsUnknown) {
  std::string errors;
  const auto log = engine::Log::Listen([&](const engine::LogEntry& entry) { errors += entry.Text; });
  Play("AX");
  // The texts of all entries are joined, so this also shows that nothing else was logged, not even
  // for opening A.
  EXPECT_EQ(errors, "[WindowsController] There is no window \"X\"");
  EXPECT_EQ(Screen(), "[A]");
}

}  // namespace
