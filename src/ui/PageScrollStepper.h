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

// A row of dots below a list of pages, between two arrows, which rest while a page turns:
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

  // The pages live as long as this does.
  void Follow(AnyLongList& pages);

 private:
  void ShowPage(AnyLongList& pages);

  engine::Subscriptions _subscriptions;
};

}  // namespace ui
