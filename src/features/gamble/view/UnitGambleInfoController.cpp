/*
 * Fills a scroller with one page for each entry of the info database whenever the window is shown,
 * and leads back when the close button is clicked.
 */
#include "features/gamble/view/UnitGambleInfoController.h"

#include "ui/WindowSignals.h"

namespace gamble {

void UnitGambleInfoController::Initialize() {
  _closing = View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  // Tied once, while the pages arrive later in OnShow.
  View.PageScrollStepper->Follow(View.PageScroller);
}

void UnitGambleInfoController::OnShow() {
  View.PageScroller.Show(static_cast<int>(_pages.Infos.size()),
                         [this](bingo::BingoInfoPageItemView& page, int index) {
                           page.SetPageData(_pages.Infos[static_cast<size_t>(index)], _texts);
                         });
}

}  // namespace gamble
