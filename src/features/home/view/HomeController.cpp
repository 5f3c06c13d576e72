/*
 * Runs the buttons, the fold-out menu, the badges and the boost countdown of the home screen.
 * Initialize goes through one table of feature buttons and subscribes to the signals that change
 * them later; a press then either opens the window or runs the button's own action. Counts for the
 * unit shop and the cards are also added up and passed on to the home tab. The steps of Initialize
 * depend on their order, since later ones read or override what the table has set.
 */
#include "features/home/view/HomeController.h"

#include "core/DateTimeHelper.h"
#include "core/SIUtils.h"
#include "features/board/BoardSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/profile/CareerSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/shop/ShopSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace home {

// A row without a content can be pressed from the start, one without a place isn't reported to the
// analytics, and one without an action opens its window. The actions capture this, so they must
// not outlive the controller.
std::vector<HomeController::FeatureButton> HomeController::FeatureButtons() {
  using Content = ui::EGameContentType;
  using namespace ui::WindowNames;
  const auto openLootboxes = [this] { shop::OpenShop(_bus, shop::EShopCategory::LootBoxes); };
  const auto openStats = [this] {
    _bus.Fire<profile::SignalOpenStatusProfileCareerTab>();
    ui::OpenWindow(_bus, CAREER);
  };
  return {
      {View.AnalyticsButton, CAREER, Content::None, "", openStats},
      {View.LoginOfferButton, AUTHORIZATION_OFFER},
      {View.ReferralButton, REFERRAL_SUGGESTION_WINDOW},
      {View.FreeSpinButton, FORTUNE_WHEEL, Content::Spin, "freespin"},
      {View.BingoButton, BINGO, Content::Bingo, "bingo"},
      {View.CardsButton, CARDS_LIST, Content::Coach, "arsenal"},
      {View.SpinButton, FORTUNE_WHEEL, Content::Spin, "freespin"},
      {View.DropdownLootboxButton, IN_APP, Content::Lootbox, "lootbox", openLootboxes},
      {View.SpeedBonusButton, SPEED_BOOST, Content::SpeedBoost, "speedboost"},
      {View.UnitShopButton, UNIT_SHOP, Content::None, "pellorshop"},
      {View.LootboxButton, IN_APP, Content::Lootbox, "lootbox", openLootboxes},
  };
}

void HomeController::Initialize() {
  for (const FeatureButton& button : FeatureButtons()) {
    button.Button.SetActive(ui::HasWindow(_scope, button.Window));
    button.Button.SetInteractable(button.Content == ui::EGameContentType::None);
    // The row is captured by copy because the table is gone after the loop. The copy still refers
    // to the same button of the view.
    _subscriptions += button.Button.OnClick([this, button] { Press(button); });
    // A press on a button that is still disabled ends up here, so the player gets an answer
    // instead of silence.
    _subscriptions += button.Button.Pointer().Refused.Add(
        [this, content = button.Content](const ui::PointerEvent&) { _contents.TellIfLocked(content); });
    _subscriptions +=
        _bus.Subscribe<ui::SignalContentUnlocked>([button](const ui::SignalContentUnlocked& signal) {
          if (signal.GameContent.Key == button.Content) button.Button.SetInteractable(true);
        });
  }
  // Read after the loop, which has just set it from whether the window is bound. Without it, a
  // logout would bring up a button that has no window behind it.
  const bool hasLogin = View.LoginOfferButton.IsActiveSelf();
  _subscriptions += _bus.Subscribe<profile::SignalPlayerProfileAuthorized>(
      [this, hasLogin](const profile::SignalPlayerProfileAuthorized& signal) {
        View.LoginOfferButton.SetActive(hasLogin && !signal.IsAuthorized);
      });

  // Overrides the loop: this button stays away until a Referrals notification with a count above 0
  // arrives.
  View.ReferralButton.SetActive(false);

  // Has to follow the loop, because it looks at which of the menu's buttons have been made active.
  SetDropDown(false);
  _subscriptions += View.dropDownButton.OnClick([this] { SetDropDown(true); });
  _subscriptions += View.closeDropDownButton.OnClick([this] { SetDropDown(false); });
  _subscriptions += _bus.Subscribe<SignalDropdownOpen>([this] { SetDropDown(true); });

  const auto showIncome = [this](const core::BigInteger& income) {
    View.CoinIncomeText.Set(core::SIUtils::GetValueWithSuffix(income, true));
  };
  // Shows the present income at once; the subscription below then follows its changes.
  showIncome(_income.GetIncomePerSec());
  _subscriptions += _income.OnIncomePerS().Subscribe(showIncome);
  _subscriptions += _bus.Subscribe<SignalNotificationImage>(this, &HomeController::OnNotification);
  // Starts in the state without a drag: no bin, and the place for fast buying visible.
  OnDragging(false);
  _subscriptions += _bus.Subscribe<board::SignalTrashBinUse>([this] { View.SmokeExplode.Burst(); });
}

void HomeController::Press(const FeatureButton& button) {
  // Tests for an empty string by its first character, so a place may be "" but never null.
  if (*button.Place) _analytics.Event(net::EventKey::ClickButton, {{"place", button.Place}});
  if (button.Press) {
    button.Press();
  } else {
    ui::OpenWindow(_bus, button.Window);
  }
}

// With no active button in the menu, all three parts are hidden, whatever is asked for. Otherwise
// either the arrow is visible, or the container with its closing button.
void HomeController::SetDropDown(bool isOpen) {
  const bool hasButtons = View.BingoButton.IsActiveSelf() || View.CardsButton.IsActiveSelf() ||
                          View.SpinButton.IsActiveSelf() || View.DropdownLootboxButton.IsActiveSelf();
  View.dropDownContainer.SetActive(isOpen && hasButtons);
  View.closeDropDownButton.SetActive(isOpen && hasButtons);
  View.dropDownButton.SetActive(!isOpen && hasButtons);
}

// Cases that return concern this screen alone. Those that break go on to the home tab as well, so
// a new case has to choose between the two.
void HomeController::OnNotification(const SignalNotificationImage& signal) {
  switch (signal.Place) {
    case NotificationImagePlace::Spin:
      View.SpinNotification.SetCount(signal.Count);
      return;
    case NotificationImagePlace::Lootbox:
      View.LootboxNotification.SetCount(signal.Count);
      return;
    case NotificationImagePlace::SpeedBonus:
      View.SpeedBonusNotification.SetCount(signal.Count);
      return;
    case NotificationImagePlace::Referrals:
      View.ReferralButton.SetActive(signal.Count > 0);
      return;
    case NotificationImagePlace::UnitShop:
      View.UnitShopNotification.SetCount(signal.Count);
      // Kept because each signal brings only its own count, while the tab shows the sum. With 2
      // from the unit shop and then 3 from the cards, the second signal sends 5.
      _unitShopCount = signal.Count;
      break;
    case NotificationImagePlace::Card:
      View.ArsenalNotification.SetCount(signal.Count);
      View.DropdownTabNotification.SetCount(signal.Count);
      _cardsCount = signal.Count;
      break;
    default:
      return;
  }
  // The home tab tells of both while the player is elsewhere.
  _bus.Fire(SignalNotificationHud{EHudTab::Home, signal.Place, _unitShopCount + _cardsCount});
}

void HomeController::Tick() {
  // Rounded up, so that 0.3 seconds left still shows as 1 and the text is cleared only when the
  // boost is over. Without a boost service it stays 0.
  const int seconds = _speedBoost ? static_cast<int>(std::ceil(_speedBoost->TimeLeft())) : 0;
  // Stores the new value and compares the old one, so the text is set only when the whole second
  // changes and not on each tick.
  if (std::exchange(_boostSeconds, seconds) == seconds) return;
  View.SpeedBonusText.Set(seconds > 0
                              ? core::DateTimeHelper::ToString(std::chrono::seconds(seconds),
                                                               core::DateTimeHelper::TimeColon_HH_MM_SS)
                              : "");
}

void HomeController::OnDragging(bool isDragging) {
  View.Trashbin.SetActive(isDragging);
  View.FastBuyButton.SetActive(!isDragging);
}

void HomeController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Profile});
  for (IHomeListener* listener : _listeners) listener->OnShow();
}

void HomeController::OnHide() {
  // Folds the menu, so that it isn't still open when the player comes back.
  SetDropDown(false);
  for (IHomeListener* listener : _listeners) listener->OnHide();
}

}  // namespace home
