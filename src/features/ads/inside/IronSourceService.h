/*
 * Lets the game ask for a rewarded video without knowing the network behind it. Initialize must
 * run before the first request, as it connects the network's calls and, if ads are active, starts
 * it. ShowRewardedAd keeps the reward until the network reports a watched video; then OnReward
 * pays it, asks for a save and loads the next video.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/ads/AdvertisementContext.h"
#include "features/ads/AdvertisementSettingsDatabase.h"
#include "features/ads/IAdsProvider.h"
#include "features/ads/inside/IVideoNetwork.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/quests/IGameEventManager.h"

namespace ads {

// Shows the network's videos, one at a time.
class IronSourceService : public IAdsProvider, public engine::IInitializable {
 public:
  IronSourceService(engine::SignalBus& bus, IVideoNetwork& network, AdvertisementContext& ads,
                    profile::PlayerProfileContext& player, progress::CommandContext& commands,
                    quests::IGameEventManager& counters, const AdvertisementSettingsDatabase& settings)
      : _bus(bus),
        _network(network),
        _ads(ads),
        _player(player),
        _commands(commands),
        _counters(counters),
        _settings(settings) {}

  void Initialize() override;
  void ShowRewardedAd(std::function<void()> onReward, std::function<void()> onError) override;
  bool IsPlaying() const override { return _network.IsPlaying(); }

 private:
  void OnReward();
  // After every third video the player is offered a game without them.
  void CheckAdsOffer();

  engine::SignalBus& _bus;
  IVideoNetwork& _network;
  AdvertisementContext& _ads;
  profile::PlayerProfileContext& _player;
  progress::CommandContext& _commands;
  quests::IGameEventManager& _counters;
  const AdvertisementSettingsDatabase& _settings;
  // Waits for the Rewarded call. After a video closed early it stays here until the next shown
  // video replaces it.
  std::function<void()> _onReward;
  engine::Subscriptions _subscriptions;
};

}  // namespace ads
