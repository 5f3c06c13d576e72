/*
 * Turns purchases and gifts into boxes in the queue or, for a fast buy, into a unit in a hangar. A
 * coin purchase checks price and space, debits, then delivers. A hard-currency purchase is handed
 * to the hard shop and delivered when SignalDebitHardPlace arrives. Boxes of every origin pass
 * through AddBox, which also decides whether the upgrade window opens.
 */
#include "features/unit_shop/inside/UnitShopService.h"

#include "features/home/HomeSignals.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace unit_shop {

using economy::ECurrencyType;

void UnitShopService::Initialize() {
  _subscriptions += _bus.Subscribe<economy::SignalDebitHardPlace>(this, &UnitShopService::OnHardPlace);
}

bool UnitShopService::BuyItem(UnitShopEntity& unit, ECurrencyType currency, bool fastBuy,
                              const std::string& what) {
  return currency == ECurrencyType::Soft ? BuyForCoins(unit, fastBuy) : BuyForHardCurrency(unit, what);
}

bool UnitShopService::IsAffordable(const UnitShopEntity& unit) {
  return _currencies.IsCanBuy(economy::CurrencyVo{ECurrencyType::Soft, unit.CurrentCurrency().Value});
}

bool UnitShopService::BuyForCoins(UnitShopEntity& unit, bool fastBuy) {
  if (!IsAffordable(unit)) {
    _bus.Fire(ui::SignalGameplayNotification{"Ui.MagazineBuy"});
    return false;
  }
  // Space is checked before the debit, so a refusal costs nothing. Both checks notify the player
  // themselves.
  if (fastBuy ? !HasFreeHangar() : !HasRoomForBox()) return false;

  _currencies.Substraction(economy::CurrencyVo{ECurrencyType::Soft, unit.CurrentCurrency().Value});
  _analytics.Event(net::EventKey::ShopBuy, {{"level", std::to_string(unit.Level().Value)}});
  const int id = unit.Id().Value;
  if (fastBuy) {
    AddUnit(id);
  } else {
    AddBox(id, ECurrencyType::Soft);
    // AddBox has already compared the counter without this purchase. If it opened an upgrade and
    // set the counter to 0, this purchase counts as the first of the next round.
    _shop.ReplaceFreeUpgradeBoughtCount(_shop.FreeUpgradeBoughtCount().Value + 1);
  }
  unit.ReplaceBoughtCount(unit.BoughtCount().Value + 1);
  return true;
}

bool UnitShopService::BuyForHardCurrency(UnitShopEntity& unit, const std::string& what) {
  // No box is made here, even on success: OnHardPlace adds it once the debit is announced.
  if (!_hardShop || !HasRoomForBox()) return false;
  return _hardShop->BuyProduct(unit, economy::HardPlace::Shop,
                               {ECurrencyType::Game, engine::Decimal(unit.HardCurrency().Value, 0)}, what);
}

void UnitShopService::OnHardPlace(const economy::SignalDebitHardPlace& signal) {
  if (signal.Place == economy::HardPlace::Shop) AddBox(signal.UnitId, ECurrencyType::Game);
}

// The save holds no more.
bool UnitShopService::HasRoomForBox() {
  // With a limit of 20, a box is accepted while 19 wait and refused while 20 do.
  if (_waitingBoxes.Count() < _settings.GameSetting.BoxQueueSaveLimit) return true;
  _bus.Fire(ui::SignalGameplayNotification{"Ui.GameplayNotifications.TooManyBoxes"});
  return false;
}

void UnitShopService::AddBox(int id, ECurrencyType paidWith) {
  // Nothing on the screen shows the boxes that wait.
  if (!_hangars.FindFreeDefaultHangar()) {
    _bus.Fire(ui::SignalGameplayNotification{"Ui.GameplayNotifications.BoxWaits"});
  }
  const core::Uid box = _boxes.CreateBoxForQueue(id, board::EBoxType::Store).ItemUid().Value;
  _bus.Fire<SignalGetFreeUnit>();
  // While a tutorial unit is marked, the next box opens the upgrade window whatever it holds and
  // however it was paid. The mark is taken off first, so this happens once.
  if (UnitShopEntity* tutorialUnit = _shop.TutorialItemEntity()) {
    tutorialUnit->IsTutorialItem(false);
    OpenFreeUpgradeBox(box);
  } else if (paidWith == ECurrencyType::Soft && IsUpgradeDue()) {
    OpenFreeUpgradeBox(box);
  }
  _sounds.PlaySound("BuyUnit");
  _bus.Fire<SignalBuyUnit>();
}

void UnitShopService::AddUnit(int id) {
  // The hangar is used without a check, so the caller must have seen HasFreeHangar() return true,
  // as BuyForCoins does.
  _hangars.Occupy(*_hangars.FindFreeDefaultHangar(), _items.CreateUnitById(id),
                  board::EItemAdditionType::Add);
  _sounds.PlaySound("BuyUnit");
  _bus.Fire<SignalBuyUnit>();
}

bool UnitShopService::IsUpgradeDue() {
  const economy::UnitFreeUpgradeBonusVo& bonus = _bonuses.Bonuses.UnitFreeUpgradeBonus;
  // The threshold is drawn anew on each call. With bounds of 3 and 6, a count of 2 is never
  // enough, 6 always is, and those between depend on the draw.
  return _shop.FreeUpgradeBoughtCount().Value >=
         _random.Range(bonus.MinimalCooldownAmount, bonus.MaximalCooldownAmount);
}

void UnitShopService::OpenFreeUpgradeBox(core::Uid boxUid) {
  if (!_freeUpgrade) return;
  _shop.ReplaceFreeUpgradeBoughtCount(0);
  _commands.CreateEntity().AddFreeUpgradeUnit(boxUid);
  ui::OpenWindow(_bus, ui::WindowNames::FREE_UPGRADE);
}

void UnitShopService::FreeItem(int id) {
  if (HasFreeHangar()) BuyByAds(id);
}

void UnitShopService::BuyByAds(int id) {
  // The unit goes back to being sold for coins before its box is made, so one offer gives one box.
  _shop.GetEntityWithId(id)->ReplaceShopItemType(EShopItemType::ByCoin);
  SetByAdsTimer();
  AddBox(id, ECurrencyType::Ads);
}

bool UnitShopService::HasFreeHangar() {
  if (_hangars.FindFreeDefaultHangar()) return true;
  _bus.Fire(ui::SignalGameplayNotification{"Ui.GameplayNotifications.NoFreeHangar"});
  return false;
}

void UnitShopService::SetByAdsTimer() {
  UnitShopEntity* timer = _shop.FreeByAdsTimerEntity();
  if (!timer) timer = &_shop.CreateEntity().IsFreeByAdsTimer(true);
  // The timer holds the moment at which the wait ends, not the time left.
  timer->ReplaceTimer(_time.NetworkTimeS().Value() + _bonuses.Bonuses.ShopFreeBonus.Cooldown);
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::UnitShop, 0});
}

void UnitShopService::SetFastBuyUnit(UnitShopEntity& unit) {
  // The old mark goes first, so there is one fast-buy unit at a time, and choosing the present one
  // again still works.
  if (UnitShopEntity* previous = GetFastBuyUnit()) previous->IsFastBuyItem(false);
  unit.IsFastBuyItem(true);
  _bus.Fire(SignalNewFastBuyUnit{&unit});
}

UnitShopEntity& UnitShopService::GetUnitShopByLevel(int level) {
  for (UnitShopEntity& unit : _catalogue) {
    if (unit.Level().Value == level) return unit;
  }
  throw std::out_of_range("[UnitShopService] Unit shop item with level " + std::to_string(level) +
                          " not found");
}

void UnitShopService::UpdateProfits(int locationMultiplier) {
  for (UnitShopEntity& unit : _catalogue) {
    // Starts from the base profit, so repeated calls don't multiply up: 10 at multiplier 2 and
    // speed 3 gives 60 each time.
    unit.ReplaceCurrentProfit(unit.Profit().Value * locationMultiplier * unit.Speed().Value);
  }
}

bool UnitShopService::ActivateTutorial() {
  // With a best level of 10 and an offset of 3 this looks for level 7; it never goes below 1.
  const int level = std::max(1, _shop.MaxUnitLevel().Value - _tutorial.unitOffset);
  for (UnitShopEntity& unit : _shop.GetGroup(UnitShopMatcher::VisibleItem)) {
    if (unit.Level().Value != level) continue;
    if (UnitShopEntity* previous = _shop.TutorialItemEntity()) previous->IsTutorialItem(false);
    unit.IsTutorialItem(true).ReplaceShopItemType(EShopItemType::Free);
    return true;
  }
  return false;
}

}  // namespace unit_shop
