/*
 * Offers a higher level for the cat in one box, free, for a video or for hard currency.
 * OnFreeUpgradeUnit takes the box, works out which raises still fit below the highest level and
 * fills the window. The free and video ways go through Upgrade at once. A purchase takes a longer
 * way: Buy writes down the box and the result, and OnSold carries it out from that record when the
 * debit is signalled.
 */
#include "features/bonuses/view/FreeUpgradeController.h"

#include "features/bonuses/BonusSignals.h"
#include "features/shop/ConfirmPurchaseWindow.h"
#include "ui/WindowSignals.h"

namespace bonuses {

using economy::HardPlace;

void FreeUpgradeController::Initialize() {
  // Wraps each button, the closing one too, so that a click does nothing while a purchase waits
  // for its answer.
  const auto onClick = [this](ui::Button& button, auto action) {
    _subscriptions += button.OnClick([this, action] {
      if (!_payments.IsWaiting(HardPlace::FreeUpgrade)) action();
    });
  };
  onClick(View.Close, [this] { Close(); });
  onClick(View.FreeButton->MainButton, [this] {
    _analytics.Event(net::EventKey::BonusFree, {{"type", "freecatupgrade"}});
    Upgrade(_settings.FreeLevelUpgradeAmount);
  });
  onClick(View.AdButton->MainButton, [this] {
    _analytics.Event(net::EventKey::FreeUnitUpgradeAdClick);
    _payments.Watch([this](bool isWatched) {
      // The level is given whether or not a video was watched; only the analytics event depends on
      // it.
      Upgrade(_settings.PaidLevelUpgradeAmount);
      if (isWatched) _analytics.Event(net::EventKey::FreeUnitUpgradeAdReward);
    });
  });
  onClick(View.FreeByOfferButton->MainButton, [this] {
    Upgrade(LevelsByOffer());
    _analytics.Event(net::EventKey::FreeUnitUpgradeAdClick);
  });
  onClick(View.NuvelButton->MainButton, [this] { Buy(); });
  _subscriptions += _payments.ShowPrice(*View.NuvelButton, _settings.Price);
  _subscriptions += _bus.Subscribe<economy::SignalDebitHardPlace>(this, &FreeUpgradeController::OnSold);
  View.AdButton->RibbonIcon.Set("icons/ads");
  SetAdsState(_payments.AdsState());
}

// The identifier is stored first, because Close does nothing while it is empty.
void FreeUpgradeController::OnFreeUpgradeUnit(core::Uid boxUid) {
  _unitUid = boxUid;
  const board::ItemEntity* box = FindBox(boxUid);
  const board::ItemVo* unit = box ? &_catalogue.Get(box->UnitModelId().Value) : nullptr;
  // This must come before LevelsByOffer, which reads it. With a highest level of 10, a cat of
  // level 8, a paid raise of 3 and a free one of 1, the paid raise would reach 11 and is withheld,
  // while the free one reaches 9 and is offered.
  _canRiseMore = unit && IsLevel(unit->Level + _settings.PaidLevelUpgradeAmount);
  const int levels = _payments.AdsState() == ads::EAdsState::OfferActive ? LevelsByOffer()
                                                                         : _settings.FreeLevelUpgradeAmount;
  // There is nothing better than the best.
  if (!unit || !IsLevel(unit->Level + levels)) return Close();
  _level = unit->Level;
  Show(*unit, View.CurrentUnitImage, View.CurrentUnitName, View.CurrentUnitLevel);
  Show(_catalogue.GetByLevel(_level + levels), View.NewUnitImage, View.NewUnitName, View.NewUnitLevel);
  ShowTexts();
  SetAdsState(_payments.AdsState());
}

void FreeUpgradeController::Show(const board::ItemVo& unit, ui::Image& image, ui::Text& name,
                                 ui::Text& level) {
  image.Set(_sprites.Get(unit.Level));
  name.Set(_texts.Find("Unit", unit.Name));
  level.Set(_texts.Find("Ui.Level") + " " + std::to_string(unit.Level));
}

void FreeUpgradeController::ShowTexts() {
  const std::string more =
      "+" + std::to_string(LevelsByOffer()) + " " + _texts.Find("Ui.FreeUpgrade.LvlCount");
  View.FreeButton->MainButtonText.Set(_texts.Find("UI.FreeUpgrade.Collect"));
  // Where that is less, only the last of them is shown.
  for (auto* button : {&View.AdButton, &View.NuvelButton, &View.FreeByOfferButton}) {
    (*button)->MainButtonText.Set(more);
  }
  for (auto* button : {&View.FreeButton, &View.AdButton, &View.FreeByOfferButton}) {
    (*button)->RibbonText.Set(_texts.Find("Ui.Button.Free"));
  }
}

// Initialize calls this before there is a box, and each new box calls it again, since the video
// and price buttons also depend on whether the larger raise fits.
void FreeUpgradeController::SetAdsState(ads::EAdsState state) {
  View.FreeButton.SetActive(state != ads::EAdsState::OfferActive);
  View.AdButton.SetActive(state == ads::EAdsState::Active && _canRiseMore);
  View.NuvelButton.SetActive(state == ads::EAdsState::NotActive && _canRiseMore);
  View.FreeByOfferButton.SetActive(state == ads::EAdsState::OfferActive);
}

// Gives null for an item that is no longer a box or is being destroyed, so callers look the box up
// anew each time and keep no pointer.
board::ItemEntity* FreeUpgradeController::FindBox(core::Uid uid) {
  board::ItemEntity* item = _items.GetEntityWithItemUid(uid);
  return item && item->HasBoxType() && !item->IsDestroyed() ? item : nullptr;
}

// If the box has gone in the meantime, for instance during a video, only the window closes.
void FreeUpgradeController::Upgrade(int levels) {
  if (board::ItemEntity* box = FindBox(_unitUid)) {
    _upgrades.UpgradeLevelBox(*box, levels);
    _bus.Fire<SignalUpgradeUnitEvent>();
  }
  Close();
}

void FreeUpgradeController::Buy() {
  const board::ItemEntity* box = FindBox(_unitUid);
  if (!box) return Close();
  // The result is fixed now, by identifier, so that OnSold needs neither the window nor its level.
  // The button is shown only where the raise fits.
  const int raised = _catalogue.GetByLevel(_level + _settings.PaidLevelUpgradeAmount).Id;
  _payments.Buy(HardPlace::FreeUpgrade, _settings.Price,
                engine::json::Write(Purchase{_unitUid, box->UnitModelId().Value, raised}));
}

void FreeUpgradeController::OnSold(const economy::SignalDebitHardPlace& signal) {
  if (signal.Place != HardPlace::FreeUpgrade) return;
  const auto purchase = engine::json::Read<Purchase>(signal.What);
  board::ItemEntity* box = FindBox(purchase.Box);
  // The box must still hold the cat that was there at the purchase. If it was raised or is gone,
  // the buyer gets the bought cat in a new box instead, so the purchase is never lost or applied
  // to another cat.
  if (box && box->UnitModelId().Value == purchase.Unit) {
    box->ReplaceUnitModelId(purchase.RaisedUnit);
  } else {
    _boxes.CreateBoxForQueue(purchase.RaisedUnit, board::EBoxType::Store);
  }
  _bus.Fire<SignalUpgradeUnitEvent>();
  // The window may show another box by now, and that one stays open.
  if (purchase.Box == _unitUid) Close();
}

void FreeUpgradeController::Close() {
  // Emptying the identifier first makes a second call harmless, and no window is closed when none
  // was offered.
  if (std::exchange(_unitUid, core::Uid::Empty) == core::Uid::Empty) return;
  ui::CloseWindow<shop::ConfirmPurchaseWindow>(_bus);
  ui::CloseWindow<FreeUpgradeWindow>(_bus);
}

}  // namespace bonuses
