/*
 * Advertises other games to the player in a window of pages. Init first lets a new set of pages
 * lift an earlier refusal, then the build setting, the refusal and the unit level decide whether
 * the timetable is asked for a turn. OnShow picks and sorts the pages, and Fill puts picture,
 * texts and link into one of them. The refusal lives in the player's settings, where the toggle
 * flips it.
 */
#include "features/community/view/GameAppsAdController.h"

#include "core/PreferenceKeys.h"
#include "ui/WindowSignals.h"

namespace community {

void GameAppsAdController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.DontShowToggle->Button.OnClick([this] {
    // A reference, so the flip lands in the setting itself, and both Save and ShowToggle work with
    // the new value.
    bool& isUnwanted = _player.GetSetting().DontShowAd;
    isUnwanted = !isUnwanted;
    _player.Save();
    ShowToggle();
  });
  View.PageScrollStepper->Follow(View.PageScroller);
  _subscriptions += _bus.Subscribe<ui::SignalShowWindow>(
      ui::EWindowLayer::Local, [this](const ui::SignalShowWindow& signal) {
        if (signal.Window->Name() == ui::WindowNames::PELLORAD) View.ConfettiParticle.Burst();
      });
}

void GameAppsAdController::Init(profile::PlayerProfileContext& profile) {
  // Goes first, since it may clear DontShowAd, which the toggle and the check below read.
  TakeNewPages();
  ShowToggle();
  if (_build.HideOffersOnStart || _player.GetSetting().DontShowAd) return;
  const int needed = _products.GetProductAdsSettingByType(EProductAdsType::GameApps).NeedUnitLevel;
  if (profile.MaxUnitLevel().Value < needed) return;
  _timetable.TakeTurn(EProductAdsType::GameApps, core::PreferenceKeys::NextAppsAdAppearance,
                      typeid(GameAppsAdWindow));
}

// A player who didn't want to see the old ones may like these.
void GameAppsAdController::TakeNewPages() {
  if (_data.GetString(core::PreferenceKeys::GameAppsAdKey) == _pages.Key) return;
  _player.GetSetting().DontShowAd = false;
  _data.Delete(core::PreferenceKeys::NextAppsAdAppearance);
  _data.SetString(core::PreferenceKeys::GameAppsAdKey, _pages.Key);
}

// Each time, since the language may be another.
void GameAppsAdController::OnShow() {
  std::vector<GameAppsAdContentVo> pages;
  for (const GameAppsAdContentVo& page : _pages.Adds) {
    if (static_cast<int>(page.GameAppAdType) == _settings.GameSetting.GameAdKey) pages.push_back(page);
  }
  // Lower numbers come first and equal ones keep their order from the database: priorities 2, 1, 2
  // become 1, 2, 2.
  std::stable_sort(
      pages.begin(), pages.end(),
      [](const GameAppsAdContentVo& a, const GameAppsAdContentVo& b) { return a.Priority < b.Priority; });
  const int count = static_cast<int>(pages.size());
  View.PageScroller.Show(count, [this, pages = std::move(pages)](GameAppsAdContentPageItemView& page,
                                                                 int index) { Fill(page, pages[index]); });
}

void GameAppsAdController::Fill(GameAppsAdContentPageItemView& page, const GameAppsAdContentVo& content) {
  page.PageImage.Set(content.AppImage);
  page.DescriptionText.Set(_texts.Find(content.AppDescription));
  page.ButtonText.Set(ui::WithCase(_texts.Find(content.ButtonText), ui::TextCase::Upper));
  page.Click = page.ButtonUrl.OnClick([this, link = content.UrlPropertyName] {
    _analytics.Event(net::EventKey::GameAppsAd, {{"GameAdPopUp", link}});
    // UrlPropertyName is the name of a field, so the settings are turned into JSON to look it up.
    // With an empty address nothing opens, though the event has been sent.
    const auto links = engine::json::Value::Parse(engine::json::Write(_urls));
    const auto url = links.Get<std::string>(link);
    if (!url.empty()) _device.OpenLink(url);
  });
}

}  // namespace community
