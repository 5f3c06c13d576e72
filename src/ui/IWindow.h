#pragma once

#include <string_view>
#include <vector>

namespace ui {

class UiElementView;

// Each layer is a stack of windows; the load scene and the game scene have theirs on Local.
enum class EWindowLayer { Local = 0, Project = 1 };

struct UiWindowState {
  bool IsActive;
  bool InFocus;
  bool IsLate = false;  // nobody sees the change unless it lasts

  static const UiWindowState IsActiveAndFocus;
  static const UiWindowState IsActiveNotFocus;
  static const UiWindowState NotActiveNotFocus;
};
inline constexpr UiWindowState UiWindowState::IsActiveAndFocus{true, true};
inline constexpr UiWindowState UiWindowState::IsActiveNotFocus{true, false};
inline constexpr UiWindowState UiWindowState::NotActiveNotFocus{false, false};

class IWindow {
 public:
  virtual ~IWindow() = default;
  virtual std::string_view Name() const = 0;  // one of WindowNames
  // Covers the present state; Back uncovers it again. Without any state left the window is hidden.
  virtual void SetState(UiWindowState state) = 0;
  virtual void Back() = 0;
  virtual std::vector<UiElementView*> GetUiElements() const = 0;
};

// Marks a window that opens over the others and leaves them visible.
struct IPopUp {};
// Marks a window that stays visible when another one covers it.
struct INoneHidden {};
// Marks a popup that usually goes again at once. Until it has stayed for a moment it isn't to be seen, and
// the popup that it covers still is.
struct IBrief {};

class IWindowState {
 public:
  virtual ~IWindowState() = default;
  // Of the window that the player works with, popups included; "" until the first one opens.
  virtual std::string_view CurrentWindowName() const = 0;
  // Also when others cover it.
  virtual bool IsOpen(std::string_view name) const = 0;
};

}  // namespace ui
