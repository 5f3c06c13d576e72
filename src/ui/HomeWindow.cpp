#include "ui/HomeWindow.h"

namespace ui {

// From the top to the bottom: what is dragged, the tutorial, the currencies, the tab bar, the home screen's
// own buttons, the track, the board, the board's marks.
void HomeWindow::AddControllers() {}

}  // namespace ui
