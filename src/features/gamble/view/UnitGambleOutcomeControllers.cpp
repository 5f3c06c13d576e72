/*
 * Handles what follows a duel of dice. Both controllers listen to the signal that opens the duel,
 * so they know the unit long before the outcome. After a win the unit is released. After a loss it
 * can be bought for coins or hard currency, or returned for an ad within a daily limit. The ways
 * out lead through LeaveTable, which closes the duel together with the outcome window.
 */
#include "features/gamble/view/UnitGambleOutcomeControllers.h"

#include "core/SIUtils.h"
#include "engine/EnumNames.h"
#include "net/Journal.h"
#include "ui/WindowSignals.h"

namespace gamble {

namespace {

// With a count of 0, 1 or 2 the ad buttons may show, and at 3 they stay hidden for the day.
constexpr int FreeReturnsADay = 3;
// SetAdsState reads the counter under this key and TakeBack raises it, so both have to use the
// same one.
constexpr const char* FreeReturns = "game.gamblefreereturn";

// What has opened over them meanwhile stays.
template <class TOutcomeWindow>
void LeaveTable(engine::SignalBus& bus) {
  ui::CloseWindow<UnitGambleWindow>(bus);
  ui::CloseWindow<TOutcomeWindow>(bus);
}

}  // namespace

void UnitGambleWinController::Initialize() {
  // Closing does the same as claiming, so the unit is released whichever button is used.
  for (ui::Button* button : {&View.ClaimButton, &View.CloseButton}) {
    _subscriptions += button->OnClick([this] { Claim(); });
  }
  _subscriptions += _bus.Subscribe<SignalUnitGambleOpened>([this](const SignalUnitGambleOpened& signal) {
    _unitUid = signal.Value.ItemUid().Value;
    View.UnitImage.Set(_sprites.Get(signal.Value.ItemLevel().Value));
  });
}

void UnitGambleWinController::Claim() {
  if (board::ItemEntity* unit = _items.GetEntityWithItemUid(_unitUid)) unit->IsInMinigame(false);
  LeaveTable<UnitGambleWinWindow>(_bus);
}

void UnitGambleWinWindow::AddControllers() {
  AddController<UnitGambleWinController>();
  AddController<UnitGambleController>();
}

// At most one of the two buttons shows, and any other state hides both.
void UnitGambleLoseView::SetActiveButtons(ads::EAdsState state) {
  AdButton.SetActive(state == ads::EAdsState::Active);
  AdOfferButton.SetActive(state == ads::EAdsState::OfferActive);
}

void UnitGambleLoseView::SetBuyButtonVisuals(bool isByHard, const std::string& price) {
  CurrencyImage.Set(isByHard ? "icons/hard" : "icons/coin");
  UnitPrice.Set(price);
}

void UnitGambleLoseController::Initialize() {
  // While a hard currency purchase is pending, clicks on all four buttons do nothing, so the
  // player can't leave or take the cat a second way meanwhile. The action is copied, because it
  // has to outlive Initialize.
  const auto onClick = [this](ui::Button& button, auto action) {
    _subscriptions += button.OnClick([this, action] {
      if (!_hardShop.IsWaiting(economy::HardPlace::Shop)) action();
    });
  };
  onClick(View.BuyButton, [this] { Buy(); });
  onClick(View.AdButton, [this] { Watch(); });
  onClick(View.AdOfferButton, [this] { TakeBack(); });
  onClick(View.CloseButton, [this] { LeaveTable<UnitGambleLoseWindow>(_bus); });
  _subscriptions += _bus.Subscribe<SignalUnitGambleOpened>(this, &UnitGambleLoseController::OnOpened);
  _subscriptions +=
      _bus.Subscribe<economy::SignalDebitHardPlace>([this](const economy::SignalDebitHardPlace& signal) {
        // Other purchases send this signal too, so only the receipt of this very cat closes the
        // windows.
        if (signal.What == _receipt && IsActive()) LeaveTable<UnitGambleLoseWindow>(_bus);
      });
}

void UnitGambleLoseController::OnOpened(const SignalUnitGambleOpened& signal) {
  using unit_shop::EShopItemType;
  _unitLevel = signal.Value.ItemLevel().Value;
  // The uid makes the receipt differ from one lost cat to the next, even at the same level.
  _receipt = "lost " + signal.Value.ItemUid().Value.ToString();
  View.PlayerUnit.Set(_sprites.Get(_unitLevel));
  const unit_shop::UnitShopEntity& unit = _shop.GetUnitShopByLevel(_unitLevel);
  // The shop type decides the currency. Even a cat that the shop gives for an ad or for free costs
  // its coin price here, and a locked one costs hard currency. Types without a price throw, so no
  // button appears with a wrong one.
  switch (unit.ShopItemType().Value) {
    case EShopItemType::ByCoin:
    case EShopItemType::Free:
    case EShopItemType::FastBuy:
    case EShopItemType::Ads:
      _currency = economy::ECurrencyType::Soft;
      View.SetBuyButtonVisuals(false, core::SIUtils::GetValueWithSuffix(unit.CurrentCurrency().Value, true));
      break;
    case EShopItemType::ByNuvel:
    case EShopItemType::Locked:
      _currency = economy::ECurrencyType::Game;
      View.SetBuyButtonVisuals(true, _prices.GetCalculatedValue({unit.HardCurrency().Value, 0}).ToString());
      break;
    case EShopItemType::None:
    case EShopItemType::Closed:
      throw std::out_of_range("[UnitGambleLoseController] A cat that the shop calls " +
                              engine::EnumName(unit.ShopItemType().Value) + " has no price");
  }
  // It has to come after the switch, because SetAdsState reads _currency.
  SetAdsState(ads::PresentAdsState(_ads));
}

void UnitGambleLoseController::SetAdsState(ads::EAdsState state) {
  const bool mayReturn = _currency == economy::ECurrencyType::Soft &&
                         _counters.GetKeyValue(quests::EventLifeType::Day, FreeReturns) < FreeReturnsADay;
  View.SetActiveButtons(mayReturn ? state : ads::EAdsState::NotActive);
}

void UnitGambleLoseController::Buy() {
  unit_shop::UnitShopEntity& unit = _shop.GetUnitShopByLevel(_unitLevel);
  if (_currency == economy::ECurrencyType::Game) {
    // Hard currency isn't settled within this call, so the window stays open until the debit
    // signal arrives with the receipt. A purchase for coins answers at once, and if it is refused
    // the window stays as well.
    _account.UseHardCurrency([this, &unit] { _shop.BuyItem(unit, _currency, false, _receipt); });
  } else if (_shop.BuyItem(unit, _currency, false)) {
    LeaveTable<UnitGambleLoseWindow>(_bus);
  }
}

void UnitGambleLoseController::Watch() {
  _analytics.Event(net::EventKey::GambleAdClick);
  // Both callbacks give the cat back, but only the first reports a reward to analytics.
  _videos.ShowRewardedAd(
      [this] {
        _analytics.Event(net::EventKey::GambleAdReward);
        TakeBack();
      },
      [this] { TakeBack(); });
}

// Reached from the ad and from the offer button alike, so both use up the same daily limit. The
// cat returns as a free box of its level, and the counter and the box are both changed before the
// signal goes out.
void UnitGambleLoseController::TakeBack() {
  _counters.AddValueCollector(quests::EventLifeType::Day, FreeReturns, 1);
  _shop.AddFreeBox(_shop.GetUnitShopByLevel(_unitLevel).Id().Value);
  _bus.Fire<net::SignalDelivered>();  // his loss was saved at once, too
  LeaveTable<UnitGambleLoseWindow>(_bus);
}

void UnitGambleLoseWindow::AddControllers() {
  AddController<UnitGambleLoseController>();
  AddController<UnitGambleController>();
}

}  // namespace gamble
