#pragma once

#include "engine/Scope.h"
#include "ui/theme/AThemedController.h"

// A window whose body is split into tabs. Its view has a toggle for each header, and the tabs' views:
//
//   class TournamentView : public ui::AThemedUiView {
//    public:
//     ui::Toggle groupHeader{this, "groupHeader"}, softHeader{this, "softHeader"};
//     ui::Object tabs{this, "tabs"};
//     GroupTournamentTabView groupTab{&tabs, groupHeader};
//     SoftLeaderboardTabView softTab{&tabs, softHeader};
//   };
//
//   BindUiTabView<GroupTournamentTabHandler>(scope, &TournamentView::groupTab);
namespace ui {

class TabItemView : public UiView {
 public:
  TabItemView(Node* place, Toggle& header) : UiView(place), TabStateToggle(header) {}

  Toggle& TabStateToggle;

  bool IsSelected() const { return IsShow(); }
  void SetTabState(bool isSelected);
};

// What drives one tab. The window's controller hands on when it is shown, hidden and restyled.
class ITabHandler {
 public:
  virtual ~ITabHandler() = default;
  virtual TabItemView& Tab() = 0;
  virtual void OnShow() {}
  virtual void OnHide() {}
  virtual void SwitchTheme() {}
};

template <class TView>
class ATabHandler : public ITabHandler {
 public:
  explicit ATabHandler(TView& view) : View(view) {}
  TabItemView& Tab() override { return View; }

 protected:
  TView& View;
};

// Shows the tab whose header was pressed last, at first the first one.
class TabGroup {
 public:
  explicit TabGroup(const std::vector<ITabHandler*>& handlers);
  void Select(const TabItemView& selected);

 private:
  std::vector<TabItemView*> _tabs;
  engine::Subscriptions _subscriptions;
};

template <class TView>
class AThemedUiTabController : public AThemedController<TView> {
 public:
  AThemedUiTabController(TView& view, IThemeService& themeService, std::vector<ITabHandler*> handlers)
      : AThemedController<TView>(view, themeService), Handlers(std::move(handlers)), Tabs(Handlers) {}

 protected:
  void OnShow() override {
    AThemedController<TView>::OnShow();
    for (ITabHandler* handler : Handlers) handler->OnShow();
  }
  void OnHide() override {
    for (ITabHandler* handler : Handlers) handler->OnHide();
  }
  void SwitchTheme() override {
    AThemedController<TView>::SwitchTheme();
    for (ITabHandler* handler : Handlers) handler->SwitchTheme();
  }

  const std::vector<ITabHandler*> Handlers;
  TabGroup Tabs;
};

// The handler of one tab of a window's view.
template <class THandler, class TView, class TTab>
engine::Scope::Binder<THandler> BindUiTabView(engine::Scope& scope, TTab TView::*tab) {
  return scope.Bind<THandler>().AsSelf().From(
      [tab](engine::Scope& own) { return engine::Construct<THandler>(own, own.Get<TView>().*tab); });
}

}  // namespace ui
