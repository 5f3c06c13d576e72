#pragma once

#include "engine/Scope.h"
#include "ui/IWindow.h"
#include "ui/UiController.h"

namespace ui {

// What windows of several rooms show. The room that it belongs to offers it:
//
//   BindUiView<TrackController, TrackView>(scope).WithId(EScreenPart::Track).As<AnyUiController>();
enum class EScreenPart { TutorialFinger, Currencies, TabBar, Track, Road, Hangars, DraggedUnit };

// A window is a name and a list of controllers. Most have one of their own:
//
//   struct LevelUpWindow : ui::WindowOf<ui::WindowNames::LEVEL_UP, LevelUpController> {};
//   struct StreakWindow : ui::PopUpOf<ui::WindowNames::STREAK, StreakController> {};
//
// Those with several say which one is drawn on top first. What other features open is written like this, too,
// so that its header needs no controller:
//
//   class UnitGambleWinWindow : public ui::WindowBase {
//    public:
//     std::string_view Name() const override { return ui::WindowNames::UNIT_GAMBLE_WIN; }
//     void AddControllers() override;
//   };
//
//   void UnitGambleWinWindow::AddControllers() {
//     AddController<UnitGambleWinController>();
//     AddController<UnitGambleController>();
//   }
//
// UiBindings.h binds it. The generic popups (Popups.h) show all that belongs to a window.
class WindowBase : public IWindow {
 public:
  void SetState(UiWindowState state) override;
  void Back() override;
  std::vector<UiElementView*> GetUiElements() const override;

  // Called once, when the scope has made the window.
  void Fill(engine::Scope& scope);

 protected:
  virtual void AddControllers() = 0;
  template <class TController>
  void AddController() {
    _controllers.push_back(&_scope->Get<TController>());
  }
  void AddController(EScreenPart part) { _controllers.push_back(&_scope->Get<AnyUiController>(part)); }

 private:
  void ProcessState(bool isOpening);

  engine::Scope* _scope = nullptr;
  std::vector<AnyUiController*> _controllers;
};

// The shared parts lie over the controller's view, the first one on top.
template <const std::string_view& WindowName, class TController, EScreenPart... Parts>
class WindowOf : public WindowBase {
 public:
  std::string_view Name() const override { return WindowName; }

 protected:
  void AddControllers() override {
    (AddController(Parts), ...);
    AddController<TController>();
  }
};
template <const std::string_view& WindowName, class TController, EScreenPart... Parts>
struct PopUpOf : WindowOf<WindowName, TController, Parts...>, IPopUp {};

}  // namespace ui
