/*
 * Declares the speed boost window and its controller, which also answers to other features through
 * two economy interfaces. They can ask for the time left and whether the free boost is ready, and
 * they report when the skill starts and stops. Initialize has to run once before the window is of
 * use; after that, Tick follows the running boost, and signals and network time follow the
 * cooldowns.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/bonuses/inside/BoostCooldown.h"
#include "features/bonuses/view/BonusPayments.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ISpeedBoost.h"
#include "features/economy/ISpeedBoostController.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"
#include "features/skills/SkillVariables.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bonuses {

// AdButton, AdCooldownButton and AdOfferButton share a label and cooldown, and at most one of them
// is visible.
class SpeedBoostView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Image TimeLeft{this, "timeLeft"};
  ui::Text Timer{this, "timer"};
  ui::Nested<ui::RibbonedButtonView> FreeButton{this, "freeButton"};
  ui::Nested<ui::RibbonedButtonView> AdButton{this, "adButton"};
  ui::Nested<ui::RibbonedButtonView> AdCooldownButton{this,
                                                      "adCooldownButton"};  // says when there is a video
  ui::Nested<ui::RibbonedButtonView> AdOfferButton{this, "adOfferButton"};
  ui::Nested<ui::RibbonedButtonView> NuvelButton{this, "nuvelButton"};
  tutorial::SelectElementView SelectFree{&FreeButton};
};

// Makes all cats on the track faster for some minutes.
class SpeedBoostController : public ui::UiController<SpeedBoostView>,
                             public engine::IInitializable,
                             public engine::ITickable,
                             public economy::ISpeedBoost,
                             public economy::ISpeedBoostController,
                             public ads::IAdsStateListener {
 public:
  SpeedBoostController(SpeedBoostView& view, engine::SignalBus& bus, BonusPayments& payments,
                       const economy::GameplayBonusesDatabase& bonuses,
                       const skills::SkillsVariablesDatabase& variables, skills::SkillContext& skills,
                       progress::CommandContext& commands, core::IDataService& data,
                       core::ITimeProvider& time, net::IWebSockets& webSockets,
                       net::IAnalyticsWrapper& analytics, const ui::ILocalizationProvider& texts);

  void Initialize() override;
  void Tick() override;
  void SetAdsState(ads::EAdsState state) override;
  float TimeLeft() const override;
  // Asks for both an ended cooldown and room on the running boost, so it can be false with no
  // cooldown left.
  bool IsFreeReady() const override { return IsReady(_free, _settings.SpeedBonusFreeSkillLevel); }
  // The entity itself isn't kept: TimeLeft finds it by skill id each time, and the flag only says
  // whether to look.
  void ListenSpeedBoostSkill(skills::SkillEntity&) override { _isRunning = true; }
  void UnlistenSpeedBoostSkill(skills::SkillEntity&) override { _isRunning = false; }

 protected:
  void OnShow() override;

 private:
  void UseFree();
  void UseForVideo();
  void OnAdClick();
  void Cast(int level);
  skills::BonusDurationVariables DurationOf(int level) const;
  // Whether another cast would bring its whole time.
  bool HasRoom(int level) const;
  // The level matters because each one brings its own duration, and so needs its own room.
  bool IsReady(const BoostCooldown& cooldown, int level) const {
    return cooldown.TimeLeft() == 0 && HasRoom(level);
  }
  void ShowCooldowns();
  void SetBadge(int count);

  engine::SignalBus& _bus;
  BonusPayments& _payments;
  // Has to stay above _free and _ad: fields are initialized in the order of declaration, and those
  // two read their lengths from it.
  const economy::SpeedBonusVo& _settings;
  const skills::SkillsVariablesDatabase& _variables;
  skills::SkillContext& _skills;
  progress::CommandContext& _commands;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  const ui::ILocalizationProvider& _texts;
  // Separate cooldowns, so using the free boost doesn't hold back the one for a video.
  BoostCooldown _free;
  BoostCooldown _ad;
  bool _isRunning = false;
  // What ShowCooldowns saw last time, kept to notice when a cooldown begins or ends.
  bool _isFreeCooling = false;
  bool _isAdCooling = false;
  // No real time is negative, so the first Tick always draws, even with 0 seconds left.
  float _shownTimeLeft = -1;
  // Handlers capture this; being last, the field is destroyed before the cooldowns they use.
  engine::Subscriptions _subscriptions;
};

struct SpeedBoostWindow
    : ui::PopUpOf<ui::WindowNames::SPEED_BOOST, SpeedBoostController, ui::EScreenPart::TutorialFinger> {};

}  // namespace bonuses
