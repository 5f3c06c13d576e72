/*
 * Runs the shop window: shows the units it is handed, turns a press on a cell into the kind of
 * purchase that the unit's sale type asks for, and clears the shop's notification after a free
 * unit. SetVisibleItems fills the list, and the window calls it again with the stored units when
 * the language or the hard prices change. Initialize must come first, since it sets up how new
 * cells get their painter and click handler.
 */
#include "features/unit_shop/view/UnitShopController.h"

#include "features/home/HomeSignals.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "ui/CustomUiMapperManager.h"

namespace unit_shop {

using economy::ECurrencyType;

void UnitShopController::Initialize() {
  View.Scroll.OnCreated([this](UnitShopItemView& cell) {
    cell.Wire(_painter, _bus);
    _cells.push_back(&cell);
    // The handler looks up the cell's unit at the moment of the press, because a cell is relinked
    // to other units as the list changes.
    _subscriptions += cell.BuyButton.OnClick([this, &cell] {
      _pressed = &cell;
      if (cell.IsLinked()) OnClick(*cell.Entity());
    });
  });
  SetStyleSwitcher();
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.ShowLowLevelCats->Button.OnClick([this] { ToggleLowLevelCats(); });
  // The burst goes to the cell pressed last; before the first press there is none and the signal
  // is ignored.
  _subscriptions += _bus.Subscribe<SignalBuyUnit>([this] {
    if (_pressed) _pressed->Bought.Burst();
  });
  // SetVisibleItems takes its list by value, so _visible is copied before it is replaced.
  // Relinking the cells paints them anew.
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { SetVisibleItems(_visible); });
  _subscriptions += _hardPrices.OnUpdate([this] { SetVisibleItems(_visible); });
  _subscriptions += _bus.Subscribe<ui::SignalFocusWindow>(ui::EWindowLayer::Local, [this] {
    if (InFocus() && _shop.IsTutorialItem()) StartTutorial();
  });
}

void UnitShopController::FixedTick() {
  View.SoftCurrency.score.FixedTick();
  if (!IsActive()) return;
  for (UnitShopItemView* cell : _cells) {
    const UnitShopEntity* unit = cell->Entity();
    if (!unit) continue;
    // Only units sold for coins are dimmed. The others are set back to 1, as the same cell may
    // have shown a dimmed unit before.
    const bool isTooDear =
        unit->ShopItemType().Value == EShopItemType::ByCoin && !_service.IsAffordable(*unit);
    cell->BuyButton.SetOpacity(isTooDear ? TooDear : 1);
  }
}

// While the window is active the scroll position is left alone, so that an update doesn't pull the
// list away from the player.
void UnitShopController::SetVisibleItems(std::vector<UnitShopEntity*> units) {
  _visible = std::move(units);
  View.Scroll.Show(static_cast<int>(_visible.size()), [this](UnitShopItemView& cell, int index) {
    cell.Relink(*_visible[static_cast<size_t>(index)]);
  });
  // The first units are those that the player can buy.
  if (!IsActive()) View.Scroll.ScrollTo(engine::Vector2{});
}

void UnitShopController::OnShow() {
  // Ends what is left of the last swipe.
  View.Scroll.ScrollTo(View.Scroll.Offset());
}

void UnitShopController::OnClick(UnitShopEntity& unit) {
  switch (unit.ShopItemType().Value) {
    case EShopItemType::ByCoin:
    case EShopItemType::FastBuy:
      _service.BuyItem(unit, ECurrencyType::Soft, false);
      break;
    case EShopItemType::ByNuvel:
      // The purchase sits in a callback, so it happens only if UseHardCurrency calls it.
      _hardCurrency.UseHardCurrency([this, &unit] { _service.BuyItem(unit, ECurrencyType::Game, false); });
      break;
    case EShopItemType::Free:
      _service.FreeItem(unit.Id().Value);
      OnFreeTaken(true);
      break;
    case EShopItemType::Ads:
      // Room is checked before the video, so that nobody watches one for a unit that has no place
      // to go.
      if (_service.HasFreeHangar()) WatchVideo(unit);
      break;
    case EShopItemType::None:
    case EShopItemType::Locked:
    case EShopItemType::Closed:
      break;
  }
}

void UnitShopController::OnFreeTaken(bool isCounted) {
  if (isCounted && _counters) {
    _counters->AddValueCollector(quests::EventLifeType::PlayerLife, FreeUnitsCount, 1);
  }
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::UnitShop, 0});
}

void UnitShopController::WatchVideo(UnitShopEntity& unit) {
  // The unit is counted only if the ads state is Active when the reward is given. With OfferActive
  // it comes at once, without a video and uncounted.
  const auto reward = [this, &unit] {
    _service.BuyByAds(unit.Id().Value);
    OnFreeTaken(PresentAdsState(_ads) == ads::EAdsState::Active);
  };
  _analytics.Event(net::EventKey::RiradoDhopAdClick);
  if (!_videos || PresentAdsState(_ads) == ads::EAdsState::OfferActive) return reward();
  // Without a video the unit comes all the same.
  _videos->ShowRewardedAd(
      [this, reward] {
        reward();
        _analytics.Event(net::EventKey::RiradoDhopAdReward);
      },
      reward);
}

void UnitShopController::ToggleLowLevelCats() {
  const bool isOn = !_settings.GetSetting().ShowLowLevelCats;
  // Flipped before SetStyleSwitcher, which reads the setting back.
  _settings.GetSetting().ShowLowLevelCats = isOn;
  _settings.Save();
  SetStyleSwitcher();
  _service.SetShowLowLevel(isOn);
  if (!isOn) View.Scroll.ScrollTo(engine::Vector2{});
}

void UnitShopController::SetStyleSwitcher() {
  const bool isOn = _settings.GetSetting().ShowLowLevelCats;
  View.ShowLowLevelCats->SetStyle(_switches.Get(isOn));
  View.ShowBestText.SetOpacity(isOn ? 0.6 : 1);
  View.ShowAllText.SetOpacity(isOn ? 1 : 0.6);
}

// The caller has checked that there is a tutorial item. It is looked up by level; if no visible
// unit has that level, the list stays where it is and both signals still go out.
void UnitShopController::StartTutorial() {
  const int level = _shop.TutorialItemEntity()->Level().Value;
  const auto unit = std::find_if(_visible.begin(), _visible.end(),
                                 [level](const auto* item) { return item->Level().Value == level; });
  if (unit != _visible.end())
    View.Scroll.ScrollTo(View.Scroll.OffsetOf(static_cast<int>(unit - _visible.begin())));
  _bus.Fire<ui::SignalUpdateWindowUiElements>();
  _bus.Fire<SignalUnitShopTutorialOpened>();
}

}  // namespace unit_shop
