/*
 * Keeps dots, arrows and a page number in step with a list of pages. Clicks only ask the list to
 * turn; its page-change callback leads back to ShowPage, which draws from the list's present
 * state.
 */
#include "ui/PageScrollStepper.h"

namespace ui {

void PageScrollStepper::Follow(AnyLongList& pages, std::function<void()> onward) {
  _onward = std::move(onward);
  _subscriptions += pages.OnPageChange([this, &pages] { ShowPage(pages); });
  _subscriptions += leftButton.OnClick([&pages] { pages.SetPage(pages.Page() - 1); });
  _subscriptions += rightButton.OnClick([this, &pages] {
    // Pages count from 0: with three, the arrow turns on from 0 and 1, and on 2 it calls _onward.
    if (pages.Page() + 1 < pages.Count()) return pages.SetPage(pages.Page() + 1);
    if (_onward) _onward();
  });
  ShowPage(pages);
}

void PageScrollStepper::ShowPage(AnyLongList& pages) {
  while (elements.Count() > pages.Count()) elements.RemoveAt(elements.Count() - 1);
  while (elements.Count() < pages.Count()) {
    const int page = elements.Count();
    PageScrollStepperElement& dot = elements.Create();
    dot.selectedImage.SetActive(false);
    // The index is captured by value and stays right, since dots are removed only from the end.
    dot.Click = dot.button.OnClick([&pages, page] { pages.SetPage(page); });
  }
  leftButton.SetInteractable(!pages.IsTurning() && pages.Page() > 0);
  // Below a single page no arrow is seen.
  const bool hasNext = pages.Page() + 1 < pages.Count() || (_onward && pages.Count() > 1);
  rightButton.SetInteractable(!pages.IsTurning() && hasNext);
  if (pages.IsTurning()) return;
  for (int i = 0; i < elements.Count(); ++i) elements[i].selectedImage.SetActive(i == pages.Page());
  snapIndexText.Set(std::to_string(pages.Page() + 1) + "/" + std::to_string(pages.Count()));
}

}  // namespace ui
