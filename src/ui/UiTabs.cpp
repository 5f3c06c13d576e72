#include "ui/UiTabs.h"

namespace ui {

void TabItemView::SetTabState(bool isSelected) {
  TabStateToggle.Set(isSelected);
  if (isSelected) {
    Show();
  } else {
    Hide();
  }
}

TabGroup::TabGroup(const std::vector<ITabHandler*>& handlers) {
  for (ITabHandler* handler : handlers) {
    TabItemView& tab = handler->Tab();
    _tabs.push_back(&tab);
    // A press on the selected tab switches its toggle off, and this on again.
    _subscriptions += tab.TabStateToggle.OnClick([this, &tab] { Select(tab); });
  }
  if (!_tabs.empty()) Select(*_tabs.front());
}

void TabGroup::Select(const TabItemView& selected) {
  for (TabItemView* tab : _tabs) tab->SetTabState(tab == &selected);
}

}  // namespace ui
