#pragma once

#include "ecs/LinkableView.h"
#include "engine/ui/Elements.h"
#include "features/bingo/BingoDatabases.h"
#include "features/bingo/BingoNFTContext.h"
#include "ui/NotificationDotView.h"
#include "ui/UiView.h"

namespace bingo {

// A cell with an item, in the grid and in the inventory. Without an item it is closed, and only the shadow of
// what belongs there can be seen.
class BingoNftItemView : public ui::UiView,
                         public ecs::LinkableView<BingoNFTEntity>,
                         private IBingoNFTAmountAddedListener,
                         private INotificationAddedListener,
                         private INotificationRemovedListener {
 public:
  explicit BingoNftItemView(ui::Node* parent) : UiView(parent) { Clear(); }

  void SetIcon(const std::string& picture);
  void SetStyle(const BingoItemStyleVo& style);
  // How many of it a line takes. The cell shows when the player has fewer.
  void SetNeeded(int amount);

  ui::Button ItemButton{this, "itemButton"};

 private:
  void Listen(BingoNFTEntity& item) override;
  void Clear() override;
  void OnAmountAdded(BingoNFTEntity&, int amount) override { SetAmount(amount); }
  void OnNotificationAdded(BingoNFTEntity&) override { SetNotification(true); }
  void OnNotificationRemoved(BingoNFTEntity&) override { SetNotification(false); }

  void SetClosed(bool isClosed);
  void SetAmount(int amount);
  void SetNotification(bool isNew);

  ui::Image _panelBackgroundImage{this, "panelBackgroundImage"};
  ui::Image _nftPatternIconImage{this, "nftPatternIconImage"};
  ui::Image _nftIconImage{this, "nftIconImage"};
  ui::Object _closedImage{this, "closedImage"};
  ui::Object _lockImage{this, "lockImage"};
  ui::Object _amountContainer{this, "amountContainer"};
  ui::Image _amountImage{this, "amountImage"};  // only its colour
  ui::Text _amountText{this, "amountText"};
  ui::Text _neededText{this, "neededText"};
  int _needed = 1;
  ui::Object _notificationFrame{this, "notificationFrame"};
  ui::NotificationDotView _notification{this, "notification"};
};

}  // namespace bingo
