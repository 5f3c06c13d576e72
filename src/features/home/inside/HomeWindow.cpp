/*
 * Puts together the home window mostly from screen parts, so that only HomeController's header is
 * needed here; BindHome binds the tab bar under its part.
 */
#include "features/home/inside/HomeWindow.h"

#include "features/home/view/HomeController.h"

namespace home {

// From the top to the bottom.
void HomeWindow::AddControllers() {
  AddController(ui::EScreenPart::DraggedUnit);
  AddController(ui::EScreenPart::TutorialFinger);
  AddController(ui::EScreenPart::Currencies);
  AddController(ui::EScreenPart::TabBar);
  AddController<HomeController>();
  AddController(ui::EScreenPart::Track);
  AddController(ui::EScreenPart::Hangars);
  AddController(ui::EScreenPart::Road);
}

}  // namespace home
