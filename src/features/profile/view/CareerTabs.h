/*
 * Each tab is split into a view, which holds the interface elements, and a handler, which holds
 * the services and fills the view. The profile and stats views are also linked to the player's
 * entity and update their texts by themselves when it changes. The link is made in the handler's
 * Init, when the profile is handed over, while Initialize wires buttons and signals. The settings
 * tab needs no entity, as its switches work on the stored settings directly.
 */
#pragma once

#include "core/ISettingsService.h"
#include "ecs/LinkableView.h"
#include "engine/IDevice.h"
#include "features/account/ILogOutService.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/economy/BonuseStylesDatabase.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ParameterContext.h"
#include "features/profile/CareerRowViews.h"
#include "features/profile/ICareerController.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/IPlayerProfileListener.h"
#include "settings/UrlSettings.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/UiTabs.h"
#include "ui/VibrationService.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/SoundServices.h"

// The career window's three tabs, which ICareerController extends.
namespace profile {

// The common part of the tabs, which lets CareerController add a row or hand out a place without
// knowing which tab it has.
class CareerTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  ui::ScrollArea Scroll{this, "scroll"};
  // Filled by CareerController::AddRow, in the order of the calls.
  ui::UiListCollection<CareerRowView> Rows{this, "rows"};
  // Handed out by CareerController::Place for content other than rows.
  ui::Object Place{this, "place"};
};

// Shows the account and the level by listening to the player's entity. The level bar and the best
// cat are not part of that: CareerProfileTab sets them in ShowProgress.
class CareerProfileTabView : public CareerTabView,
                             public ecs::LinkableView<PlayerProfileEntity>,
                             public IAuthorizedAddedListener,
                             public IAuthorizedRemovedListener,
                             public IEmailAddedListener,
                             public INickAddedListener,
                             public IPlayerLevelAddedListener {
 public:
  using CareerTabView::CareerTabView;
  // Exactly one of this and the next container is active, as SetAuthorized sets them to opposite
  // states.
  ui::Object IsLoginActiveContainer{this, "isLoginActiveContainer"};
  ui::Object IsLoginNotActiveContainer{this, "isLoginNotActiveContainer"};
  ui::Text NickName{this, "nickName"};  // empty for a guest
  ui::Text EmailText{this, "emailText"};
  ui::Text PlayerLevel{this, "playerLevel"};
  ui::Image SliderLevel{this, "sliderLevel"};  // only its fill, for a bar
  ui::Image MaxUnitImage{this, "maxUnitImage"};
  ui::Text MaxUnitLevelText{this, "maxUnitLevelText"};
  ui::Button Login{this, "login"};
  ui::Button Registration{this, "registration"};
  ui::Button LogOut{this, "logOut"};
  ui::Button UrlTelegram{this, "urlTelegram"};
  ui::Button UrlTwitter{this, "urlTwitter"};
  ui::Button UrlDiscord{this, "urlDiscord"};
  ui::Button UrlOmbrel{this, "urlOmbrel"};

  // Authorization carries no value, so its presence is the state, and adding and removing it need
  // a handler each.
  void OnAuthorizedAdded(PlayerProfileEntity&) override { SetAuthorized(true); }
  void OnAuthorizedRemoved(PlayerProfileEntity&) override { SetAuthorized(false); }
  void OnEmailAdded(PlayerProfileEntity&, const std::string& value) override { EmailText.Set(value); }
  void OnNickAdded(PlayerProfileEntity&, const std::string& value) override { NickName.Set(value); }
  void OnPlayerLevelAdded(PlayerProfileEntity&, int value) override {
    PlayerLevel.Set(std::to_string(value));
  }

 private:
  // Runs when Init links the view to the player's entity; it fills the texts and adds the
  // listeners.
  void Listen(PlayerProfileEntity& player) override;
  void Clear() override {}
  void SetAuthorized(bool isAuthorized);
};

// Who the player is.
class CareerProfileTab : public ui::ATabHandler<CareerProfileTabView>,
                         public engine::IInitializable,
                         public IPlayerProfileListener {
 public:
  CareerProfileTab(CareerProfileTabView& view, engine::Scope& scope, engine::SignalBus& bus,
                   PlayerProfileContext& player, IPlayerLevelService& levels,
                   const board::SpriteUnitsDatabase& cats, const settings::UrlSettings& links,
                   engine::IDevice& device, account::ILogOutService* account)
      : ATabHandler(view),
        _scope(scope),
        _bus(bus),
        _player(player),
        _levels(levels),
        _cats(cats),
        _links(links),
        _device(device),
        _account(account) {}

  // Wires the buttons and the two signals that redraw the progress. It does not link the view,
  // which waits for Init.
  void Initialize() override;
  // Called with the profile once the level has been worked out, so the progress can be shown
  // straight away.
  void Init(PlayerProfileContext& profile) override;
  // Experience may have grown while the tab was hidden, so the progress is read afresh.
  void OnShow() override { ShowProgress(); }

 private:
  void OpensWindow(ui::Button& button, std::string_view window);
  void ShowProgress();

  // Asked whether a window exists before the button that opens it is shown.
  engine::Scope& _scope;
  engine::SignalBus& _bus;
  // Read for the best cat level; the nickname, email and player level reach the view through its
  // link instead.
  PlayerProfileContext& _player;
  IPlayerLevelService& _levels;
  const board::SpriteUnitsDatabase& _cats;
  const settings::UrlSettings& _links;
  engine::IDevice& _device;
  // Null when logging out is not offered; the button is hidden then.
  account::ILogOutService* const _account;
  engine::Subscriptions _subscriptions;
};

// A bonus of the whole game. It follows its parameter.
class ActiveBonusItemView : public ui::UiView,
                            public ecs::LinkableView<economy::ParameterEntity>,
                            public economy::IAddAddedListener,
                            public economy::IMultiplierAddedListener {
 public:
  using UiView::UiView;
  ui::Image Icon{this, "icon"};
  ui::Text TitleKey{this, "titleKey"};
  ui::Text Value{this, "value"};

  // The new value is not used by itself, because the text is made from the whole parameter, with
  // the addend and the multiplier together.
  void OnAddAdded(economy::ParameterEntity& bonus, const core::BigDecimal&) override { ShowValue(bonus); }
  void OnMultiplierAdded(economy::ParameterEntity& bonus, const core::BigDecimal&) override {
    ShowValue(bonus);
  }

 private:
  void Listen(economy::ParameterEntity& bonus) override;
  void Clear() override {}
  void ShowValue(const economy::ParameterEntity& bonus);
};

// Follows the player's total earnings through the entity. The income per second and the bonus rows
// come from CareerStatsTab.
class CareerStatsTabView : public CareerTabView,
                           public ecs::LinkableView<PlayerProfileEntity>,
                           public ITotalEarningSoftCurrencyAddedListener {
 public:
  using CareerTabView::CareerTabView;
  ui::Text EarningPerSec{this, "earningPerSec"};
  ui::Text TotalEarning{this, "totalEarning"};
  ui::UiListCollection<ActiveBonusItemView> ActiveBonusesCollection{this, "activeBonusesCollection"};

  // Also called by Listen, to show the total that is there at the moment of linking.
  void OnTotalEarningSoftCurrencyAdded(PlayerProfileEntity&, const core::BigInteger& value) override;

 private:
  void Listen(PlayerProfileEntity& player) override;
  void Clear() override {}
};

// What the cats are worth.
class CareerStatsTab : public ui::ATabHandler<CareerStatsTabView>,
                       public engine::IInitializable,
                       public IPlayerProfileListener {
 public:
  CareerStatsTab(CareerStatsTabView& view, economy::IBonusCatService& income,
                 economy::ParameterContext& parameters, const economy::BonuseStylesDatabase& styles,
                 const ui::IconsDatabase& icons)
      : ATabHandler(view), _income(income), _parameters(parameters), _styles(styles), _icons(icons) {}

  // Creates the bonus rows, so it must run just once; a second call would add each row again.
  void Initialize() override;
  // The entity is reached through its level, but the view reads the total earnings from it, so
  // both values have to sit on the same entity.
  void Init(PlayerProfileContext& profile) override { View.Relink(*profile.PlayerLevelEntity()); }

 private:
  economy::IBonusCatService& _income;
  economy::ParameterContext& _parameters;
  const economy::BonuseStylesDatabase& _styles;
  const ui::IconsDatabase& _icons;
  // Holds the subscription that keeps the income text current after the first value is shown.
  engine::Subscription _incomeChange;
};

// Adds a list of switches to the common rows, so switches and plain rows are kept apart.
class CareerSettingsTabView : public CareerTabView {
 public:
  using CareerTabView::CareerTabView;
  ui::UiListCollection<CareerSwitchView> Switches{this, "switches"};
};

// Joins each switch to a stored setting and to the service that applies it. Initialize adds the
// game's own switches, and other features add theirs through CareerController.
class CareerSettingsTab : public ui::ATabHandler<CareerSettingsTabView>, public engine::IInitializable {
 public:
  CareerSettingsTab(CareerSettingsTabView& view, engine::SignalBus& bus, core::ISettingsService& settings,
                    const ui::SliderSwitcherDatabase& styles, ui::SoundsManager& sounds,
                    ui::IVibrationService& vibration, ui::IThemeService& themes)
      : ATabHandler(view),
        _bus(bus),
        _settings(settings),
        _styles(styles),
        _sounds(sounds),
        _vibration(vibration),
        _themes(themes) {}

  void Initialize() override;
  // For a setting that is stored: the member pointer names the field to flip, and the tab does the
  // saving and redraws the switch. The row's Press is optional and runs after that.
  CareerSwitchView& AddSwitch(CareerRowVo row, bool core::StoredSettings::*setting);
  // For a state kept elsewhere: `isOn` is only the first position, and the caller looks after the
  // rest.
  CareerSwitchView& AddSwitch(CareerRowVo row, bool isOn);

 private:
  engine::SignalBus& _bus;
  // The reference from GetSetting is kept in click handlers, so the settings object must stay in
  // place as long as this tab.
  core::ISettingsService& _settings;
  const ui::SliderSwitcherDatabase& _styles;
  ui::SoundsManager& _sounds;
  ui::IVibrationService& _vibration;
  ui::IThemeService& _themes;
  // Holds the switches' click handlers, which refer to this tab and to the switch views.
  engine::Subscriptions _subscriptions;
};

}  // namespace profile
