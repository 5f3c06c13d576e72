/*
 * Declares a pop-up with pages of information: the list of pages as loaded data, the view that
 * scrolls through them and the controller that joins the two.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/LongList.h"
#include "features/bingo/BingoInfoPageItemView.h"
#include "ui/PageScrollStepper.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace gamble {

// The order of the entries is the order of the pages, since the controller uses the page index
// directly as the index here.
struct UnitGambleInfoDatabase {
  std::vector<bingo::BingoInfoContentVo> Infos;

  JSON_FIELDS(Infos)
};

class UnitGambleInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::LongList<bingo::BingoInfoPageItemView> PageScroller{this, "pageScroller"};
  // Holds no pages itself, and is told in Initialize to follow the scroller above.
  ui::Nested<ui::PageScrollStepper> PageScrollStepper{this, "pageScrollStepper"};
};

// How the dice duel goes.
class UnitGambleInfoController : public ui::UiController<UnitGambleInfoView>, public engine::IInitializable {
 public:
  UnitGambleInfoController(UnitGambleInfoView& view, engine::SignalBus& bus,
                           const UnitGambleInfoDatabase& pages, const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _pages(pages), _texts(texts) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  engine::SignalBus& _bus;
  const UnitGambleInfoDatabase& _pages;
  const ui::ILocalizationProvider& _texts;
  // A single subscription is enough, as the close button is the only thing listened to.
  engine::Subscription _closing;
};

struct UnitGambleInfoWindow : ui::PopUpOf<ui::WindowNames::UNIT_GAMBLE_INFO, UnitGambleInfoController> {};

}  // namespace gamble
