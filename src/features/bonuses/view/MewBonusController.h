/*
 * Declares the bonus window's view, its controller and the window type that ties them to a name.
 * The controller is driven from three sides: clicks on the view, signals on the bus and changes of
 * the ads state. What they share is _reward, which the latest bonus signal sets and the take and
 * buy paths read.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/bonuses/BonusSignals.h"
#include "features/bonuses/view/BonusPayments.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/skills/ISkillService.h"
#include "features/skills/SkillVariables.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bonuses {

class MewBonusView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text RewardCount{this, "rewardCount"};
  ui::Text RewardSignature{this, "rewardSignature"};
  ui::Nested<ui::RibbonedButtonView> FreeButton{this, "freeButton"};
  ui::Nested<ui::RibbonedButtonView> AdButton{this, "adButton"};
  ui::Nested<ui::RibbonedButtonView> AdOfferButton{this, "adOfferButton"};
  ui::Nested<ui::RibbonedButtonView> NuvelButton{this, "nuvelButton"};
  // Points at FreeButton and gets its bus and element name only in Initialize.
  tutorial::SelectElementView FreeButtonElement{&FreeButton};
};

class MewBonusController : public ui::UiController<MewBonusView>,
                           public engine::IInitializable,
                           public ads::IAdsStateListener {
 public:
  // Keeps references only, so everything passed in has to outlive the controller, the bonuses
  // database included.
  MewBonusController(MewBonusView& view, engine::SignalBus& bus, BonusPayments& payments,
                     const economy::GameplayBonusesDatabase& bonuses, skills::ISkillService& skills,
                     skills::SkillContext& running, const skills::SkillsVariablesDatabase& variables,
                     const ui::IconsDatabase& icons, net::IAnalyticsWrapper& analytics,
                     const ui::ILocalizationProvider& texts)
      : UiController(view),
        _bus(bus),
        _payments(payments),
        _settings(bonuses.Bonuses.MewBonus),
        _skills(skills),
        _running(running),
        _variables(variables),
        _icons(icons),
        _analytics(analytics),
        _texts(texts) {}

  void Initialize() override;
  // Shows the ad button or the offer button, or neither when the state is something else.
  void SetAdsState(ads::EAdsState state) override;

 private:
  void OnBonus(const SignalMewBonusDate& signal);
  // Valid only for a reward of boxes, since it looks up DropBoxVariables for the reward's skill.
  int Boxes(int level) const;
  // "+8" boxes, or "600 SEC".
  std::string Amount(int level) const;
  void TakeFree();
  void TakeForVideo(bool isWatched);
  // The common end of the free and video paths; a purchase doesn't pass through it.
  void Take(economy::ECurrencyType paidWith);
  void Close();

  engine::SignalBus& _bus;
  BonusPayments& _payments;
  const economy::MewBonusVo& _settings;
  skills::ISkillService& _skills;
  skills::SkillContext& _running;
  const skills::SkillsVariablesDatabase& _variables;
  const ui::IconsDatabase& _icons;
  net::IAnalyticsWrapper& _analytics;
  const ui::ILocalizationProvider& _texts;
  // Holds default values until the first SignalMewBonusDate.
  economy::MewBonusTypeVo _reward;
  // Its handlers capture this. As the last field it is destroyed first, while the others still
  // exist.
  engine::Subscriptions _subscriptions;
};

// Close also uses this type to tell the bus which window to shut.
struct MewBonusWindow
    : ui::PopUpOf<ui::WindowNames::MEW_BONUS, MewBonusController, ui::EScreenPart::TutorialFinger> {};

}  // namespace bonuses
