#pragma once

#include "engine/SignalBus.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/home/inside/HudTabsStylesDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "ui/GameContent.h"
#include "ui/NotificationDotView.h"
#include "ui/UiView.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/SoundButton.h"

namespace home {

class HudTabView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Toggle openButton{this, "openButton"};  // on while the tab is selected
  ui::SoundButton openSound{&openButton, "Tab"};
  tutorial::SelectElementView SelectButton{&openButton};
  ui::Image tabImage{this, "tabImage"};
  ui::Text tabNameText{this, "tabNameText"};
  ui::Object Lock{this, "lock"};
  ui::NotificationDotView notification{this, "notification"};
};

struct HudTabRules {
  EHudTab Tab;
  std::string_view Window;
  std::vector<NotificationImagePlace> Places = {};            // what its badge counts
  ui::EGameContentType Content = ui::EGameContentType::None;  // locked until this has opened
};

// A tab of the bar: opens its window when it may, and wears its badge.
class HudTabHandler {
 public:
  HudTabHandler(const HudTabRules& rules, engine::SignalBus& bus, ui::ILocalizationProvider& texts,
                const content_unlocking::IGameContentUnlockedService& contents,
                net::IAnalyticsWrapper& analytics)
      : _rules(rules), _bus(bus), _texts(texts), _contents(contents), _analytics(analytics) {}
  virtual ~HudTabHandler() = default;

  EHudTab HudTab() const { return _rules.Tab; }
  std::string_view Window() const { return _rules.Window; }
  void Initialize(HudTabView& view, const HudTabVo& tab);
  // False when it opened nothing, or something else than its window. A locked one says when it opens.
  virtual bool TryOpen();
  void SetSelected(bool isSelected);

 protected:
  bool IsUnlocked() const { return _isUnlocked; }
  void OpenWindow(std::string_view name);

 private:
  void Press();
  void SetUnlocked(bool isUnlocked);
  void OnNotification(const SignalNotificationHud& signal);

  const HudTabRules _rules;
  engine::SignalBus& _bus;
  ui::ILocalizationProvider& _texts;
  const content_unlocking::IGameContentUnlockedService& _contents;
  net::IAnalyticsWrapper& _analytics;
  HudTabView* _view = nullptr;
  bool _isUnlocked = false;
  bool _isSelected = false;
  engine::Subscriptions _subscriptions;
};

// Money is only for those who are logged in.
class WithdrawHudTabHandler : public HudTabHandler {
 public:
  WithdrawHudTabHandler(engine::SignalBus& bus, ui::ILocalizationProvider& texts,
                        const content_unlocking::IGameContentUnlockedService& contents,
                        net::IAnalyticsWrapper& analytics, net::IWebSockets& webSockets,
                        profile::PlayerProfileContext& profile);
  bool TryOpen() override;

 private:
  net::IWebSockets& _webSockets;
  profile::PlayerProfileContext& _profile;
};

}  // namespace home
