// The help, and the news of a new season.
#pragma once

#include "core/IDataService.h"
#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "features/bingo/BingoInfoPageItemView.h"
#include "features/bingo/BingoNFTContext.h"
#include "settings/BuildSetting.h"
#include "ui/IPopUpQueueService.h"
#include "ui/PageScrollStepper.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace bingo {

// The stepper follows the scroller, which the controller sets up in Initialize, before there are
// any pages.
class BingoInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::LongList<BingoInfoPageItemView> PageScroller{this, "pageScroller"};
  ui::Nested<ui::PageScrollStepper> PageScrollStepper{this, "pageScrollStepper"};
};

// Makes one page for each entry of the content database and hands the texts on to it.
class BingoInfoController : public ui::UiController<BingoInfoView>, public engine::IInitializable {
 public:
  BingoInfoController(BingoInfoView& view, engine::SignalBus& bus, const BingoInfoContentDatabase& pages,
                      const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _pages(pages), _texts(texts) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  engine::SignalBus& _bus;
  const BingoInfoContentDatabase& _pages;
  const ui::ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

// The inventory's info button opens this by its name, not by its type.
struct BingoInfoWindow : ui::PopUpOf<ui::WindowNames::BINGO_INFO, BingoInfoController> {};

class BingoSeasonStartView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Text Theme{this, "theme"};
  // Keeps its last picture when the season has no items.
  ui::Image Prize{this, "prize"};
};

// Comes once for each season.
class BingoSeasonStartController : public ui::UiController<BingoSeasonStartView>,
                                   public engine::IInitializable {
 public:
  // The context tells which season it is and how it stands, the item database which items belong
  // to it; the season's number joins the two.
  BingoSeasonStartController(BingoSeasonStartView& view, engine::SignalBus& bus, BingoNFTContext& items,
                             const BingoItemsDatabase& itemSettings, const BingoItemIconsDatabase& icons,
                             core::IDataService& data, core::ISettingsService& player,
                             const settings::BuildSetting& build, ui::IPopUpQueueService& popUps,
                             const ui::ILocalizationProvider& texts)
      : UiController(view),
        _bus(bus),
        _items(items),
        _itemSettings(itemSettings),
        _icons(icons),
        _data(data),
        _player(player),
        _build(build),
        _popUps(popUps),
        _texts(texts) {}

  // Has to run before the unlock signal is sent, since nothing else leads to Announce.
  void Initialize() override;

 protected:
  // Reads the season afresh, as it may have changed while the pop-up waited in the queue.
  void OnShow() override;

 private:
  // Queues the window only if pop-ups aren't held back, the player hasn't switched this news off,
  // the season is in progress and its key isn't stored yet.
  void Announce();

  engine::SignalBus& _bus;
  BingoNFTContext& _items;
  const BingoItemsDatabase& _itemSettings;
  const BingoItemIconsDatabase& _icons;
  // Remembers the announced seasons.
  core::IDataService& _data;
  // Asked at each unlock signal, so a changed setting counts from the next one on.
  core::ISettingsService& _player;
  const settings::BuildSetting& _build;
  // The news takes its turn here, while the help is opened directly.
  ui::IPopUpQueueService& _popUps;
  const ui::ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

struct BingoSeasonStartWindow : ui::PopUpOf<ui::WindowNames::BINGO_SEASON_START, BingoSeasonStartController> {
};

}  // namespace bingo
