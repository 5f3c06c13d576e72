/*
 * Checks that pressing a header leaves just its tab shown, and that the page stepper keeps up with
 * its list. The first test wires a body view, two tab handlers and their controller in a scope;
 * the handlers write their calls into one shared string, so the order across both can be compared.
 * The second test needs no scope and reads the stepper's arrows, dots and label as a short string.
 */
#include <gtest/gtest.h>

#include "engine/FrameLoop.h"
#include "ui/PageScrollStepper.h"
#include "ui/UiTabs.h"

namespace {

class TabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
};

class BodyView : public ui::AThemedUiView {
 public:
  using AThemedUiView::AThemedUiView;
  ui::Toggle firstHeader{this, "firstHeader"};
  ui::Toggle secondHeader{this, "secondHeader"};
  ui::Object tabs{this, "tabs"};
  // The tabs are built from the members above them, so they have to stay below.
  TabView first{&tabs, firstHeader};
  TabView second{&tabs, secondHeader};
};

struct Calls {
  std::string Made;
};

// The number makes two distinct types for the scope to bind, and marks their calls: TabHandler<2>
// writes "Show2 " from OnShow.
template <int Number>
class TabHandler : public ui::ATabHandler<TabView> {
 public:
  TabHandler(TabView& view, Calls& calls) : ATabHandler(view), _calls(calls) {}
  void OnShow() override { Note("Show"); }
  void OnHide() override { Note("Hide"); }
  void SwitchTheme() override { Note("Theme"); }

 private:
  void Note(const std::string& call) { _calls.Made += call + std::to_string(Number) + " "; }
  Calls& _calls;
};

class NoThemes : public ui::IThemeService {
 public:
  ui::EThemeType CurrentThemeType() const override { return ui::EThemeType::None; }
  void SwitchTheme() override {}
  void SwitchTheme(bool) override {}
  void SwitchElements(const ui::ThemeElementsVo&) override {}
};

class BodyController : public ui::AThemedUiTabController<BodyView> {
 public:
  BodyController(BodyView& view, ui::IThemeService& themes, TabHandler<1>& first, TabHandler<2>& second)
      : AThemedUiTabController(view, themes, {&first, &second}) {}
};

// Raises the click directly on the node, with no window or pointer position involved.
void Press(ui::Node& node) { node.Pointer().Click.Call({}); }

TEST(UiTabsTest, ShowsTheTabThatWasPressedLast) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  Calls calls;
  NoThemes themes;
  engine::Scope scope("Test", loop);
  scope.BindInstance<Calls>(calls);
  scope.BindInstance<ui::IThemeService>(themes);
  scope.Bind<BodyView>().AsSelf().From([](engine::Scope&) { return new BodyView; });
  ui::BindUiTabView<TabHandler<1>>(scope, &BodyView::first);
  ui::BindUiTabView<TabHandler<2>>(scope, &BodyView::second);
  scope.Bind<BodyController>().AsSelf();
  scope.Start();
  auto& view = scope.Get<BodyView>();
  auto& body = scope.Get<BodyController>();

  // Gives the numbers of the tabs shown, so "12" would mean both at once. On the way it checks
  // that each header agrees with its tab.
  const auto shown = [&] {
    EXPECT_EQ(view.firstHeader.IsOn(), view.first.IsShow());
    EXPECT_EQ(view.secondHeader.IsOn(), view.second.IsShow());
    return std::string(view.first.IsShow() ? "1" : "") + (view.second.IsShow() ? "2" : "");
  };
  EXPECT_EQ(shown(), "1");
  Press(view.secondHeader);
  EXPECT_EQ(shown(), "2");
  // Pressing the header of the open tab must not switch it off.
  Press(view.secondHeader);
  EXPECT_EQ(shown(), "2");

  body.SetState({{.IsActive = true}});
  body.ProcessState();
  body.Back();
  body.ProcessState();
  EXPECT_EQ(calls.Made, "Theme1 Theme2 Show1 Show2 Hide1 Hide2 ");
}

TEST(PageScrollStepperTest, FollowsAndTurnsThePages) {
  ui::LongList<ui::UiView> pages(nullptr, "pages");
  ui::PageScrollStepper stepper;
  stepper.Follow(pages);
  // "<" and ">" stand for arrows that can be pressed, "o" for the selected page: "<.o.> 2/3" is
  // the second of three with both ways open.
  const auto shown = [&] {
    std::string dots = stepper.leftButton.IsInteractable() ? "<" : "";
    for (const auto& dot : stepper.elements) dots += dot->selectedImage.IsActiveSelf() ? "o" : ".";
    return dots + (stepper.rightButton.IsInteractable() ? "> " : " ") + stepper.snapIndexText.Value();
  };
  EXPECT_EQ(shown(), " 1/0");
  pages.Show(3, [](ui::UiView&, int) {});
  EXPECT_EQ(shown(), "o..> 1/3");
  Press(stepper.rightButton);
  EXPECT_EQ(shown(), "<.o.> 2/3");
  Press(stepper.elements[2].button);
  EXPECT_EQ(shown(), "<..o 3/3");
  pages.SetTurning(true);
  EXPECT_EQ(shown(), "..o 3/3") << "no arrow while a page turns";
  pages.SetPage(0);
  EXPECT_EQ(shown(), "..o 3/3") << "it has yet to come";
  // The end of the turn brings the first page's dot, label and right arrow.
  pages.SetTurning(false);
  EXPECT_EQ(shown(), "o..> 1/3");
  pages.Show(1, [](ui::UiView&, int) {});
  EXPECT_EQ(shown(), "o 1/1");
}

}  // namespace
