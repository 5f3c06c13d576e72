#pragma once

#include "ui/NotificationDotView.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"

namespace profile {

// A line of the career window. Its title is a key, so that the template can follow the language.
class CareerRowView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Press{this, "press"};
  ui::Image Icon{this, "icon"};
  ui::Text TitleKey{this, "titleKey"};
  ui::Text Value{this, "value"};
  ui::NotificationDotView Notification{this, "notification"};
};

// A line with a switch.
class CareerSwitchView : public ui::UiView {
 public:
  CareerSwitchView(ui::Node* parent, const ui::SliderSwitcherDatabase& styles)
      : UiView(parent), _styles(styles) {}
  ui::Image Icon{this, "icon"};
  ui::Text TitleKey{this, "titleKey"};
  ui::Nested<ui::SliderSwitcherView> Switcher{this, "switcher"};

  void SetOn(bool isOn) { Switcher->SetStyle(_styles.Get(isOn)); }

 private:
  const ui::SliderSwitcherDatabase& _styles;
};

}  // namespace profile
