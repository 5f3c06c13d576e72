#pragma once

#include "engine/Scope.h"
#include "ui/IWindow.h"
#include "ui/UiController.h"

namespace ui {

// What windows of several rooms show. The room that it belongs to offers it:
//
//   BindUiView<TrackController, TrackView>(scope).WithId(EScreenPart::Track).As<AnyUiController>();
enum class EScreenPart { TutorialFinger, Currencies, TabBar, Track, Road, Hangars, DraggedUnit };

// A window is a name and a list of controllers, the one drawn on top first:
//
//   class QuestsWindow : public ui::WindowBase {
//    public:
//     std::string_view Name() const override { return ui::WindowNames::QUESTS; }
//     void AddControllers() override;
//   };
//
//   void QuestsWindow::AddControllers() {
//     AddController(EScreenPart::Currencies);
//     AddController<QuestsController>();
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

}  // namespace ui
