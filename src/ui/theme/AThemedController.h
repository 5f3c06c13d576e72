#pragma once

#include "ui/UiController.h"
#include "ui/theme/Theme.h"

namespace ui {

class IThemedUiView {
 public:
  virtual ~IThemedUiView() = default;
  virtual const ThemeElementsVo& ThemeElements() const = 0;
};

// Fill `themeElements` in the constructor.
class AThemedUiView : public UiView, public IThemedUiView {
 public:
  using UiView::UiView;
  const ThemeElementsVo& ThemeElements() const override { return themeElements; }

 protected:
  ThemeElementsVo themeElements;
};

// Restyles its view when it is shown and the theme has changed since.
template <class TView>
class AThemedController : public UiController<TView> {
 public:
  AThemedController(TView& view, IThemeService& themeService)
      : UiController<TView>(view), _themeService(themeService) {}

 protected:
  // An override calls this one first.
  void OnShow() override { SwitchTheme(); }
  // Override it, calling this one first, to restyle more when IsThemeSwitched says so.
  virtual void SwitchTheme() {
    _isThemeSwitched = _themeService.CurrentThemeType() != _currentThemeType;
    if (!_isThemeSwitched) return;
    _themeService.SwitchElements(this->View.ThemeElements());
    _currentThemeType = _themeService.CurrentThemeType();
  }
  bool IsThemeSwitched() const { return _isThemeSwitched; }

 private:
  IThemeService& _themeService;
  EThemeType _currentThemeType = EThemeType::None;
  bool _isThemeSwitched = false;
};

}  // namespace ui
