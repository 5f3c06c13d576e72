/*
 * Declares the service through which lootboxes are bought, opened and asked about. It follows each
 * purchase or opening from the action entity to the end of its server request, and holds what it
 * needs to tell a timely answer from a late one.
 */
#pragma once

#include "core/ActionContext.h"
#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/lootboxes/ILootboxRecoverySequence.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/inside/ILootboxRequests.h"
#include "features/lootboxes/inside/LootboxRewardService.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace lootboxes {

// The sending systems see it as ILootboxRequests and report the ids they send, which links an
// answer to its request. Initialize has to run before the first request, or its end would go
// unnoticed and IsWaiting would stay true.
class LootboxService : public ILootboxService, public ILootboxRequests, public engine::IInitializable {
 public:
  LootboxService(LootboxContext& lootboxes, progress::CommandContext& commands, core::ActionContext& actions,
                 const LootboxSettingsDatabase& settings, const JackpotsDatabase& jackpots,
                 ILootboxRecoverySequence& recovery, LootboxRewardService& rewards,
                 economy::ICurrencyService& currencies, const economy::NuvelUtils& prices,
                 core::ITimeProvider& time, net::IWebSockets& webSockets, net::IAnalyticsWrapper& analytics,
                 engine::IDevice& device, engine::Timers& timers, core::Random& random,
                 engine::SignalBus& bus)
      : _lootboxes(lootboxes),
        _commands(commands),
        _actions(actions),
        _unsent(actions.GetGroup(
            core::ActionMatcher::AnyOf(core::ActionMatcher::BuyLootbox, core::ActionMatcher::OpenLootbox)
                .NoneOf(core::ActionMatcher::Destroyed))),
        _settings(settings),
        _jackpots(jackpots),
        _recovery(recovery),
        _rewards(rewards),
        _currencies(currencies),
        _prices(prices),
        _time(time),
        _webSockets(webSockets),
        _analytics(analytics),
        _device(device),
        _timers(timers),
        _random(random),
        _bus(bus) {}

  void Initialize() override;

  // Goes through a command, which ShowLootboxInfoSystem turns into the window.
  void ShowLootboxInfo(int id) override { _commands.CreateEntity().AddShowLootboxInfo(id); }
  void BuyLootbox(int id, int amount) override;
  void OpenLootbox(int id, ELootboxRarity rarity) override;
  void AddLootbox(int lootboxId, int amount) override;
  std::pair<int, int> GetChanceRatio(const LootboxSettingsVo& cheapLootbox,
                                     const LootboxSettingsVo& currentLootbox) const override;

  void OnSent(const std::string& request) override { _sent.insert(request); }
  // True from the moment an action is created until its request ends. Both parts are needed: first
  // the action waits in the group, then its id is in the set. A request that a check refuses
  // leaves the group when it is marked destroyed.
  bool IsWaiting() const override { return !_sent.empty() || _unsent.Count() > 0; }

 private:
  void OnBought(const SignalLootboxBought& signal);
  void OnOpened(const SignalLootboxOpened& signal);
  void OnInfo(const SignalOnLootboxesInfo& signal);
  void OnTimes(const SignalStockRefreshTimeReceived& signal);
  void OnRequestEnded(const net::SignalRequestEnded& signal);
  // An answer that was given up before it came. What it tells of may be counted already, so the server is
  // asked.
  bool IsLate(const std::string& request);
  // Does nothing while a purchase or opening is still open or the connection is down. In that case
  // the doubt is kept for the next ended request or connection.
  void AskIfUncertain();
  void AskForLootboxes();
  void AskForEverything();
  void TellOfRewards(const OpenLootboxValue& rewards);

  LootboxContext& _lootboxes;
  progress::CommandContext& _commands;
  core::ActionContext& _actions;
  // Purchases and openings that no system has sent or refused yet.
  const ecs::Group<core::ActionEntity> _unsent;
  const LootboxSettingsDatabase& _settings;
  const JackpotsDatabase& _jackpots;
  ILootboxRecoverySequence& _recovery;
  LootboxRewardService& _rewards;
  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _prices;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  engine::IDevice& _device;
  engine::Timers& _timers;
  core::Random& _random;
  engine::SignalBus& _bus;

  // Raised by OpenLootbox and corrected by OnInfo. It goes with each opening, where it decides
  // whether the cooldown lasts until the period ends.
  int _alreadyOpenedFreeLootboxesAmount = 0;  // in this period
  // Stays 0 until the server's times arrive, so an opening before that counts as being past the
  // period and asks for them.
  std::int64_t _timeRefresh = 0;              // when the period ends, in server milliseconds
  // Ids of purchases and openings on their way, added by OnSent and removed when they end.
  std::set<std::string> _sent;
  std::set<std::string> _lost;       // may still be answered
  bool _isUncertain = false;         // what the player has, after a request that failed
  std::set<std::string> _questions;  // about it
  // The pending repeat after a failed question. Its callback holds this, as the handlers below do,
  // so neither may outlive the service.
  engine::Subscription _again;
  engine::Subscriptions _subscriptions;
};

}  // namespace lootboxes
