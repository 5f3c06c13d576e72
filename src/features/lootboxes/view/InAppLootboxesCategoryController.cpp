/*
 * Fills the lootbox category of the shop and keeps it drawn. LinkView makes one item for each
 * lootbox as soon as there is a shelf, and the items are then found by id. New prices, another
 * language or the unlocking redraw all items, while a change in one lootbox redraws only its own.
 * The total goes out to the home screen only after the unlocking.
 */
#include "features/lootboxes/view/InAppLootboxesCategoryController.h"

#include "features/home/HomeSignals.h"

namespace lootboxes {

void InAppLootboxesCategoryController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>(this, &InAppLootboxesCategoryController::OnUnlocked);
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { DrawAll(); });
  _subscriptions += _prices.OnUpdate([this] { DrawAll(); });
}

void InAppLootboxesCategoryController::OnUnlocked(const ui::SignalContentUnlocked& signal) {
  // `||` stops at other content, so only the Collection key reaches the exchange and sets the
  // flag. A second signal for it finds the flag set and does nothing.
  if (signal.GameContent.Key != ui::EGameContentType::Collection || std::exchange(_isUnlocked, true)) return;
  DrawAll();
  TellHowMany();
}

void InAppLootboxesCategoryController::Fill(shop::ShopShelf& shelf) {
  _shelf = &shelf;
  // Catches up on lootboxes that LinkView had to pass over while there was no shelf.
  for (LootboxEntity& lootbox : _all) LinkView(lootbox);
}

void InAppLootboxesCategoryController::LinkView(LootboxEntity& lootbox) {
  const int id = lootbox.Id().Value;
  if (!_shelf || _items.contains(id)) return;
  LootboxShopItemView& item = _shelf->Put<LootboxShopItemView>();
  _items[id] = &item;
  item.LootboxView->SetSprites(_styles.GetLootboxStyle(id));
  item.NuvelImage.Set(_icons.Get("Hard"));
  item.SelectElement.Initialize(_bus, "OpenLootbox" + std::to_string(id) + "Info");
  // Captures the id and not the entity, so the press doesn't depend on the entity still being
  // there.
  item.OnPress([this, id] {
    if (!_contents.TellIfLocked(ui::EGameContentType::Collection)) _service.ShowLootboxInfo(id);
  });
  // The first drawing is done here, because DrawAll passes over items that aren't linked yet.
  SetTexts(lootbox, item);
  SetState(lootbox, item);
  item.Link(lootbox);
}

void InAppLootboxesCategoryController::SetTexts(const LootboxEntity& lootbox,
                                                LootboxShopItemView& item) const {
  item.LootboxName.Set(_texts.Find("Lootbox", lootbox.Name().Value));
  // A free lootbox has to leave here: CheckLook tries the card limits only for lootboxes without a
  // cooldown, which are the ones that aren't free.
  if (lootbox.IsFree()) {
    item.LootboxDescription.Set(_texts.Find("Lootbox.Description.FreeCapsule"));
    return;
  }
  const RarityCardRewardLimitsVo cards = _settings.GetMostRareCardLimits(lootbox.Id().Value);
  item.LootboxDescription.Set(std::to_string(cards.Limits.LowerLimit) + " " +
                              _texts.Find("Lootbox.Description.Reward") + " " +
                              _texts.Find(_cardStyles.GetByRarity(cards.Rarity).RewardLocalizationKey));
}

void InAppLootboxesCategoryController::SetState(const LootboxEntity& lootbox,
                                                LootboxShopItemView& item) const {
  const int amount = lootbox.Amount().Value;
  const bool isOwned = amount > 0;
  item.Lock.SetActive(!_isUnlocked);
  item.LootboxView.SetOpacity(_isUnlocked ? 1 : 0.5);
  item.AmountNotification.SetCount(_isUnlocked ? amount : 0);
  item.NuvelImage.SetActive(!isOwned && !lootbox.IsFree());
  // While locked, both flags are false. Once unlocked, an owned free lootbox gives true and false,
  // one that is cooling gives false twice, and a paid one that isn't owned gives false and true.
  item.ShowInfoButton.SetColor(
      _styles.GetButtonColor(_isUnlocked && isOwned, _isUnlocked && !lootbox.IsFree()));
  // Ownership is asked first, so a free lootbox that is ready offers to be opened. A price is
  // shown only for one that is neither owned nor free.
  if (isOwned) {
    item.BuyButtonText.Set(_texts.Find("Ui.Button.OpenLootbox"));
  } else if (lootbox.IsFree()) {
    item.BuyButtonText.Set(_texts.Find("Ui.Lootbox.NotReady"));
    // The recovery sets Timer alone, so TimerTimeLeft may not be there yet.
    if (lootbox.HasTimer() && lootbox.HasTimerTimeLeft()) item.SetTimer(lootbox.TimerTimeLeft().Seconds);
  } else {
    item.BuyButtonText.Set(_prices.GetCalculatedValue(lootbox.Price().Value).ToString());
  }
}

void InAppLootboxesCategoryController::DrawAll() const {
  for (const auto& [id, item] : _items) {
    if (!item->IsLinked()) continue;
    SetTexts(*item->Entity(), *item);
    SetState(*item->Entity(), *item);
  }
}

void InAppLootboxesCategoryController::UpdateAvailableInStock(LootboxEntity& lootbox) {
  const auto item = _items.find(lootbox.Id().Value);
  // There is no item before the shop has been filled, but the total is still sent.
  if (item != _items.end()) SetState(lootbox, *item->second);
  if (_isUnlocked) TellHowMany();
}

void InAppLootboxesCategoryController::TellHowMany() {
  using home::NotificationImagePlace;
  int count = 0;
  // Adds up lootboxes, not kinds: amounts of 2, 0 and 1 give 3.
  for (const LootboxEntity& lootbox : _all) count += lootbox.Amount().Value;
  _bus.Fire(home::SignalNotificationImage{NotificationImagePlace::Lootbox, count});
  _bus.Fire(home::SignalNotificationHud{home::EHudTab::Shop, NotificationImagePlace::Lootbox, count});
}

}  // namespace lootboxes
