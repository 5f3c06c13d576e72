/*
 * Opens the window of one item when a signal names it. OnOpen fills the texts, dresses the card
 * viewer, opens the window and at last marks the item as seen.
 */
#include "features/bingo/view/BingoNftDetailController.h"

#include "core/StringExtensions.h"
#include "features/bingo/inside/BingoEntities.h"
#include "ui/WindowSignals.h"

namespace bingo {

void BingoNftDetailController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOpenBingoNftDetail>(this, &BingoNftDetailController::OnOpen);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void BingoNftDetailController::OnOpen(const SignalOpenBingoNftDetail& signal) {
  BingoNFTEntity& entity = *signal.BingoNftEntity;
  const BingoItemVo& item = _items.GetBingoItemById(entity.Id().Value);
  View.NftCardNameText.Set(ui::WithCase(_texts.Find("BingoItem", item.Name), ui::TextCase::Upper));
  View.SeasonText.Set(core::Format(_texts.Find("Ui.Bingo.Season"), {std::to_string(item.Season)}));
  View.NftCardQuotText.Set(_texts.Find(item.QuotKey));
  // The viewer comes from outside this view, so each opening hangs it under this window's place
  // again.
  _viewer.CardTransform().SetParent(&View.CardPlace);
  _viewer.SetCardData(_icons.GetSpriteById(item.Id), _styles.GetStyleByRarity(item.Rarity).BackColor);
  // The viewer may have been left with its back up.
  _viewer.SetBackActive(false);
  _viewer.PlayAnimation(IBingoNftCardViewerView::Detail);
  ui::OpenWindow<BingoNftDetailWindow>(_bus);
  MarkAsSeen(entity, _data);
}

}  // namespace bingo
