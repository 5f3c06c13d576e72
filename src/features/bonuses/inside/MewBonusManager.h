/*
 * Declares the owner of the visitor's cycle, which is driven wholly by signals, clicks and a
 * timer: after Initialize it has no public call of its own. The phase, the countdown and the open
 * window's flag are the state that its handlers share.
 */
#pragma once

#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/bonuses/view/MewBonusButtonView.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/IHardShopService.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialContext.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/VibrationService.h"

namespace bonuses {

// A visitor flies over the home screen now and then. Whoever catches him gets a bonus.
class MewBonusManager : public engine::IInitializable {
 public:
  MewBonusManager(engine::SignalBus& bus, engine::Timers& timers, core::Random& random,
                  MewBonusButtonView& visitor, const economy::GameplayBonusesDatabase& bonuses,
                  tutorial::TutorialContext& tutorials, progress::CommandContext& commands,
                  ui::IVibrationService& vibration, net::IAnalyticsWrapper& analytics)
      : _bus(bus),
        _timers(timers),
        _random(random),
        _visitor(visitor),
        _settings(bonuses.Bonuses.MewBonus),
        _tutorials(tutorials),
        _commands(commands),
        _vibration(vibration),
        _analytics(analytics) {}

  void Initialize() override;

 private:
  void OnSecond();
  void Show(bool isVisible);
  void ShowMewBonus();
  // The result refers into _settings and is not a copy.
  const economy::MewBonusTypeVo& Draw();
  void Give(const std::string& key, economy::ECurrencyType paidWith);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::Random& _random;
  MewBonusButtonView& _visitor;
  // One part of the bonuses database, held by reference, so the database must outlive the manager.
  const economy::MewBonusVo& _settings;
  tutorial::TutorialContext& _tutorials;
  progress::CommandContext& _commands;
  ui::IVibrationService& _vibration;
  net::IAnalyticsWrapper& _analytics;
  bool _isVisible = false;
  // Set by the click that opens the window and cleared by its close signal. While it is set, the
  // countdown rests.
  bool _isWindowOpen = false;
  int _secondsLeft = 0;  // until he comes or goes
  // Set only when the content is unlocked, apart from the other subscriptions, which Initialize
  // makes.
  engine::Subscription _clock;
  engine::Subscriptions _subscriptions;
};

}  // namespace bonuses
