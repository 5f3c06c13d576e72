/*
 * Declares the inventory window: a view with a list of seasons, each a row with its own list of
 * cells, and the controller that fills both. The items come in through SetItems, and a tap on a
 * cell goes out as a signal.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/bingo/inside/IBingoInventoryService.h"
#include "features/bingo/view/BingoNftItemView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bingo {

// A season with what the player has of it.
class SeasonNFTBingoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text SeasonText{this, "seasonText"};
  ui::Text Theme{this, "theme"};
  ui::UiListCollection<BingoNftItemView> Collection{this, "collection"};
  // Held by the row, so that refilling one season replaces its own clicks and leaves those of the
  // other rows alone.
  engine::Subscriptions Clicks;
};

class BingoNftInventoryView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Button Info{this, "info"};
  // Seen only while the list of seasons is empty.
  ui::Object Nothing{this, "nothing"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<SeasonNFTBingoView> Seasons{this, "seasons"};
};

class BingoNftInventoryController : public ui::UiController<BingoNftInventoryView>,
                                    public engine::IInitializable,
                                    public IBingoNftInventoryController {
 public:
  BingoNftInventoryController(BingoNftInventoryView& view, engine::SignalBus& bus,
                              const BingoItemIconsDatabase& icons, const BingoItemStyleDatabase& styles,
                              const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _icons(icons), _styles(styles), _texts(texts) {}

  void Initialize() override;
  void SetItems(const std::vector<BingoNftSeasonVo>& seasons) override;

 protected:
  // Runs apart from SetItems, so the currencies are asked for on showing even if the items are the
  // same.
  void OnShow() override;

 private:
  // Also trims or extends the cells, so it suits a new row as well as a used one.
  void Fill(SeasonNFTBingoView& row, const BingoNftSeasonVo& season);

  engine::SignalBus& _bus;
  const BingoItemIconsDatabase& _icons;
  const BingoItemStyleDatabase& _styles;
  const ui::ILocalizationProvider& _texts;
  // The last list given, kept because a change of language brings no items with it.
  std::vector<BingoNftSeasonVo> _seasons;
  engine::Subscriptions _subscriptions;
};

struct BingoNftInventoryWindow : ui::WindowOf<ui::WindowNames::BINGO_NFT_INVENTORY,
                                              BingoNftInventoryController, ui::EScreenPart::Currencies> {};

}  // namespace bingo
