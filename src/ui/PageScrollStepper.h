#pragma once

#include "engine/ui/LongList.h"
#include "ui/UiCollections.h"

namespace ui {

class PageScrollStepperElement : public UiView {
 public:
  using UiView::UiView;
  Button button{this, "button"};
  Object selectedImage{this, "selectedImage"};
  engine::Subscription Click;
};

// A row of dots below a list of pages, between two arrows, which rest while a page turns, and "1/3" below it:
//
//   ui::LongList<HelpPageView> pages{this, "pages"};          // UiPages in the template
//   ui::Nested<ui::PageScrollStepper> stepper{this, "stepper"};
//   View.stepper->Follow(View.pages);
class PageScrollStepper : public UiView {
 public:
  using UiView::UiView;
  Button leftButton{this, "leftButton"};
  Button rightButton{this, "rightButton"};
  UiListCollection<PageScrollStepperElement> elements{this, "elements"};
  Text snapIndexText{this, "snapIndexText"};

  // The pages live as long as this does. Where something follows them, the arrow on the last one leads there.
  void Follow(AnyLongList& pages, std::function<void()> onward = nullptr);

 private:
  void ShowPage(AnyLongList& pages);

  std::function<void()> _onward;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
