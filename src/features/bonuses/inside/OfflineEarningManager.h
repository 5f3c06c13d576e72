#pragma once

#include "core/ITimeProvider.h"
#include "core/ITimeService.h"
#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/ads/IAdsProvider.h"
#include "features/board/BoardListeners.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/bonuses/OfflineEarningDatabase.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialContext.h"
#include "ui/IPopUpQueueService.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace bonuses {

// Each save of the progress says since when an absence counts, and what was offered then: so whatever ends
// the game, the next start offers that again, with what no save holds yet, and nothing else.
//
// A fight drops the offer, and an absence during one makes none, since its victory takes all that the old
// location has earned. What was dropped still counts as earned. Nothing is saved until then: after a kill the
// offer stands again.
class OfflineEarningManager : public IOfflineEarningManager,
                              public engine::IInitializable,
                              public board::IGameStateListener {
 public:
  OfflineEarningManager(engine::SignalBus& bus, core::ITimeProvider& time, const core::ITimeService& times,
                        economy::IOfflineEarningService& earnings, const OfflineEarningDatabase& settings,
                        ui::IPopUpQueueService& popUps, ui::ISoundsPoolManager& sounds,
                        progress::CommandContext& commands, tutorial::TutorialContext& tutorials,
                        economy::WorkingUnitContext& workingUnits, profile::PlayerProfileContext& player,
                        const ads::IAdsProvider* videos)
      : _bus(bus),
        _time(time),
        _times(times),
        _earnings(earnings),
        _settings(settings),
        _popUps(popUps),
        _sounds(sounds),
        _commands(commands),
        _tutorials(tutorials),
        _workingUnits(workingUnits),
        _player(player),
        _videos(videos) {}

  void Initialize() override;

  economy::CurrencyVo OfflineEarnings() const override { return {economy::ECurrencyType::Soft, _offer}; }
  void CalculateOfflineEarning() override;
  bool ConfirmEarning(OfflineEarningType type) override;
  std::string Receipt() const override;
  void OnGameState(board::EGameState state) override;

 private:
  void OnPause(const core::SignalApplicationPause& signal);
  // Before the progress is saved for the last time.
  void PayAtOnce();
  void Queue();
  void OnSold(const economy::SignalDebitHardPlace& signal);
  void Pay(const core::BigInteger& amount);

  engine::SignalBus& _bus;
  core::ITimeProvider& _time;
  const core::ITimeService& _times;
  economy::IOfflineEarningService& _earnings;
  const OfflineEarningDatabase& _settings;
  ui::IPopUpQueueService& _popUps;
  ui::ISoundsPoolManager& _sounds;
  progress::CommandContext& _commands;
  tutorial::TutorialContext& _tutorials;
  economy::WorkingUnitContext& _workingUnits;
  profile::PlayerProfileContext& _player;
  const ads::IAdsProvider* const _videos;

  std::int64_t _offlineDate = -1;  // server milliseconds; -1 when that absence is paid
  bool _isAway = false;
  bool _isFighting = false;
  core::BigInteger _formerOffer;  // before this start
  core::BigInteger _offer;
  std::int64_t _offeredAt = 0;
  bool _isQueued = false;
  bool _isOpened = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace bonuses
