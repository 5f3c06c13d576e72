/*
 * Puts together the home window from concrete controller types of the board, economy and home
 * features. The order of the calls carries meaning, so a new controller has to be put in at its
 * own level rather than added at the end.
 */
#include "features/home/HomeWindow.h"

#include "features/board/view/DragableHangarController.h"
#include "features/board/view/HangarsFieldController.h"
#include "features/economy/view/AllCurrenciesScoreController.h"
#include "features/economy/view/CurveTrackController.h"
#include "features/home/view/GameplayHudController.h"
#include "features/home/view/HomeController.h"

namespace home {

// From the top to the bottom.
void HomeWindow::AddControllers() {
  AddController<board::DragableHangarController>();
  AddController<economy::AllCurrenciesScoreController>();
  AddController<GameplayHudController>();
  AddController<HomeController>();
  AddController<economy::TrackController>();
  AddController<board::HangarsFieldController>();
  AddController<economy::CurveTrackController>();
}

}  // namespace home
