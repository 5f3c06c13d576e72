/*
 * Wires the top bar's buttons to windows and shop categories, and turns signals into what the bar
 * shows. Initialize makes the subscriptions, Init fills in the level and experience at once, and
 * the end of the experience effect refreshes them later. Balances are not written here:
 * CurrencyViews hands out their views, and FixedTick passes the ticks on to them.
 */
#include "features/economy/view/AllCurrenciesScoreController.h"

#include "core/StringExtensions.h"
#include "features/memberships/MembershipSignals.h"
#include "features/profile/CareerSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/shop/ShopSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace economy {

void AllCurrenciesScoreController::Initialize() {
  View.SelectProfile.Initialize(_bus, "GameplayHudAvatar");
  const auto onClick = [this](ui::Button& button, std::string_view window, const char* place, auto open) {
    // Checked once, when the bar is set up: a button whose window is not in the scope cannot be
    // pressed.
    button.SetInteractable(ui::HasWindow(_scope, window));
    // The handler outlives this call, so it copies place and open. The pointer in place stays
    // valid because string literals are passed.
    _subscriptions += button.OnClick([this, place, open] {
      _analytics.Event(net::EventKey::ClickButton, {{"place", place}});
      open();
    });
  };
  using namespace ui::WindowNames;
  onClick(View.ProfileButton, CAREER, "proffile", [this] {
    _bus.Fire<profile::SignalOpenProfileCareerTab>();
    ui::OpenWindow(_bus, CAREER);
  });
  onClick(View.BuyHard, IN_APP, "qarnshop", [this] { shop::OpenShop(_bus, shop::EShopCategory::Qarn); });
  onClick(View.BuyScience, IN_APP, "scienceshop",
          [this] { shop::OpenShop(_bus, shop::EShopCategory::Science); });

  // Bound without onClick, so this click sends no analytics event from here and the button's
  // interactable state is left as it is.
  _subscriptions += View.BuyStatus.OnClick([this] { ui::OpenWindow(_bus, MEMBERSHIP_TABLES); });
  _subscriptions +=
      _bus.Subscribe<memberships::SignalStatusChange>([this](const memberships::SignalStatusChange& signal) {
        View.StatusIcon.Set(signal.Image);
        View.StatusText.Set(core::Format("Ui.Status.{0}", {signal.Name}));
      });

  _subscriptions += _bus.Subscribe<SignalShowCurrencies>(this, &AllCurrenciesScoreController::ShowCurrencies);
  _subscriptions += _bus.Subscribe<profile::SignalExperienceFxFinish>(
      this, &AllCurrenciesScoreController::OnExperienceFxFinish);
  _subscriptions +=
      _bus.Subscribe<home::SignalNotificationImage>([this](const home::SignalNotificationImage& signal) {
        // The same signal carries counts for other places, such as the spin badge, which must not
        // end up on the profile icon.
        if (signal.Place == home::NotificationImagePlace::ProfileIcon)
          View.Notification.SetCount(signal.Count);
      });
}

void AllCurrenciesScoreController::FixedTick() {
  View.SoftCurrency.score.FixedTick();
  View.ScienceCurrency.score.FixedTick();
  View.StreakFreezeCurrency.score.FixedTick();
  View.HardCurrency.score.FixedTick();
}

// Pairs each currency type with the view that shows it. Note that the Game type belongs to the
// hard currency view.
std::vector<CurrencyView> AllCurrenciesScoreController::CurrencyViews() {
  return {{ECurrencyType::Soft, View.SoftCurrency},
          {ECurrencyType::Game, View.HardCurrency},
          {ECurrencyType::Science, View.ScienceCurrency},
          {ECurrencyType::StreakFreeze, View.StreakFreezeCurrency}};
}

// Profile shows the profile and status parts, Freeze shows science and streak freeze, and any
// other type shows science and status. The soft and hard balances are not touched.
void AllCurrenciesScoreController::ShowCurrencies(const SignalShowCurrencies& signal) {
  View.ProfileContainer.SetActive(signal.Type == ECurrenciesHudType::Profile);
  View.StatusContainer.SetActive(signal.Type != ECurrenciesHudType::Freeze);
  View.ScienceContainer.SetActive(signal.Type != ECurrenciesHudType::Profile);
  View.StreakFreezeContainer.SetActive(signal.Type == ECurrenciesHudType::Freeze);
}

// Sets the bar without animation. The argument is not needed, as ShowLevel reads the profile given
// to the constructor.
void AllCurrenciesScoreController::Init(profile::PlayerProfileContext&) {
  ShowLevel();
  View.Experience.SetFill(_levels.GetLevelProgress());
}

void AllCurrenciesScoreController::OnExperienceFxFinish() {
  ShowLevel();
  // Runs from the fill shown now to the new progress, so the bar moves on without a jump. The
  // texts already show the final values meanwhile.
  _growing = _tweens.Play(engine::Tween([this] { return View.Experience.Fill(); }, _levels.GetLevelProgress(),
                                        0.5, [this](double value) { View.Experience.SetFill(value); }));
}

void AllCurrenciesScoreController::ShowLevel() {
  // The progress is a float: without the nudge 29% would read 28%.
  const int percent = static_cast<int>(_levels.GetLevelProgress() * 100 + 1e-4);
  View.levelPercentage.Set(std::to_string(percent) + "%");
  View.playerLevel.Set(std::to_string(_profile.PlayerLevel().Value));
}

}  // namespace economy
