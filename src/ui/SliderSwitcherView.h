#pragma once

#include "engine/Json.h"
#include "ui/UiView.h"
#include "ui/sound/SoundButton.h"

namespace ui {

struct SliderSwitcherVo {
  std::string background;
  engine::Color backgroundColor;
  std::string fill;
  engine::Color fillColor;
  std::string handle;
  engine::Color handleColor;
  int sliderValue = 0;  // where the handle stands: 0 left, 1 right

  JSON_FIELDS(background, backgroundColor, fill, fillColor, handle, handleColor, sliderValue)
};

// How a switch looks that is on, and one that is off.
struct SliderSwitcherDatabase {
  SliderSwitcherVo enableStyle;
  SliderSwitcherVo disableStyle;

  const SliderSwitcherVo& Get(bool value) const { return value ? enableStyle : disableStyle; }

  JSON_FIELDS(enableStyle, disableStyle)
};

// A switch. It shows what it is told, and a press changes nothing by itself:
//
//   ui::Nested<ui::SliderSwitcherView> music{this, "music"};
//   _subscriptions += View.music->Button.OnClick([this] { SetMusic(!IsMusicOn()); });
//   View.music->SetStyle(_switches.Get(IsMusicOn()));
class SliderSwitcherView : public UiView {
 public:
  using UiView::UiView;

  ui::Button Button{this, "button"};

  void SetStyle(const SliderSwitcherVo& style) {
    _background.Set(style.background);
    _fill.Set(style.fill);
    _handle.Set(style.handle);
    _background.SetColor(style.backgroundColor);
    _fill.SetColor(style.fillColor);
    _handle.SetColor(style.handleColor);
    _slider.Set(style.sliderValue);
  }

 private:
  Image _background{this, "background"};
  Image _fill{this, "fill"};
  Image _handle{this, "handle"};
  Slider _slider{this, "slider"};
  SoundButton _sound{&Button, "Switch"};
};

}  // namespace ui
