/*
 * Declares the window that shows a single item, and the controller behind it. The view only holds
 * named elements; the controller looks up what they show and, after Initialize, waits for
 * SignalOpenBingoNftDetail.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/bingo/BingoDatabases.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/IBingoNftCardViewerView.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bingo {

class BingoNftDetailView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  // The card isn't an element of this view: the controller makes this the parent of the viewer.
  ui::Object CardPlace{this, "cardPlace"};
  ui::Text NftCardNameText{this, "nftCardNameText"};
  ui::Text SeasonText{this, "seasonText"};
  ui::Text NftCardQuotText{this, "nftCardQuotText"};
};

// An item with its card. Once shown here it isn't new any more.
class BingoNftDetailController : public ui::UiController<BingoNftDetailView>, public engine::IInitializable {
 public:
  // Apart from the view, which goes to the base, each argument is stored as a reference and must
  // outlive the controller.
  BingoNftDetailController(BingoNftDetailView& view, engine::SignalBus& bus, core::IDataService& data,
                           const ui::ILocalizationProvider& texts, const BingoItemsDatabase& items,
                           IBingoNftCardViewerView& viewer, const BingoItemStyleDatabase& styles,
                           const BingoItemIconsDatabase& icons)
      : UiController(view),
        _bus(bus),
        _data(data),
        _texts(texts),
        _items(items),
        _viewer(viewer),
        _styles(styles),
        _icons(icons) {}

  void Initialize() override;

 private:
  void OnOpen(const SignalOpenBingoNftDetail& signal);

  engine::SignalBus& _bus;
  // Used only to mark the shown item as seen.
  core::IDataService& _data;
  const ui::ILocalizationProvider& _texts;
  const BingoItemsDatabase& _items;
  IBingoNftCardViewerView& _viewer;
  const BingoItemStyleDatabase& _styles;
  const BingoItemIconsDatabase& _icons;
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller, so that OpenWindow needs just this type.
struct BingoNftDetailWindow : ui::PopUpOf<ui::WindowNames::BINGO_NFT_DETAIL, BingoNftDetailController> {};

}  // namespace bingo
