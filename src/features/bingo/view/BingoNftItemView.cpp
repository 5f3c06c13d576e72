/*
 * Draws one cell from its item and keeps it current through listeners. Linking opens the cell and
 * Clear closes it, both through the same three helpers.
 */
#include "features/bingo/view/BingoNftItemView.h"

namespace bingo {

void BingoNftItemView::SetIcon(const std::string& picture) {
  _nftIconImage.Set(picture);
  _nftPatternIconImage.Set(picture);
}

void BingoNftItemView::SetStyle(const BingoItemStyleVo& style) {
  _panelBackgroundImage.SetColor(style.BackColor);
  _amountImage.SetColor(style.AmountColor);
  _amountText.SetColor(style.AmountTextColor);
}

void BingoNftItemView::SetNeeded(int amount) {
  _needed = amount;
  // Without an item the number is only kept, and Listen draws with it later.
  if (IsLinked()) SetAmount(Entity()->Amount().Value);
}

void BingoNftItemView::Listen(BingoNFTEntity& item) {
  item.AddBingoNFTAmountAddedListener(*this);
  item.AddNotificationAddedListener(*this);
  item.AddNotificationRemovedListener(*this);
  // Has to come before the amount, since both switch the lock: an item with an amount of 0 must
  // end up locked.
  SetClosed(false);
  SetAmount(item.Amount().Value);
  SetNotification(item.IsNotification());
}

void BingoNftItemView::Clear() {
  SetAmount(0);
  SetClosed(true);
  SetNotification(false);
}

void BingoNftItemView::SetClosed(bool isClosed) {
  _nftPatternIconImage.SetActive(isClosed);
  _nftIconImage.SetActive(!isClosed);
  _closedImage.SetActive(isClosed);
  _lockImage.SetActive(isClosed);
}

void BingoNftItemView::SetAmount(int amount) {
  _amountText.Set("x" + std::to_string(amount));
  _amountContainer.SetActive(amount >= 1);
  _neededText.Set(std::to_string(amount) + "/" + std::to_string(_needed));
  // 1 of 3 shows "1/3"; 3 of 3 and 0 of 3 show nothing.
  _neededText.SetActive(amount >= 1 && amount < _needed);
  _lockImage.SetActive(amount < 1);
}

void BingoNftItemView::SetNotification(bool isNew) {
  _notification.SetExclamationMark(isNew);
  _notificationFrame.SetActive(isNew);
}

}  // namespace bingo
