/*
 * Keeps the ads state up to date: AdsService works it out and stores it in the context,
 * AdsStateSystem decides when and tells the listeners. They meet only through IAdsService and the
 * shared AdvertisementContext.
 */
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/ads/AdsSignals.h"
#include "features/ads/IAdsService.h"
#include "features/ads/IAdsStateListener.h"

namespace ads {

class AdsService : public IAdsService, public engine::IInitializable {
 public:
  AdsService(engine::SignalBus& bus, AdvertisementContext& ads) : _bus(bus), _ads(ads) {}

  void Initialize() override;
  void RefreshAdsState() override { _ads.ReplaceAdsState(CalculateState()); }

 private:
  EAdsState CalculateState() const;

  engine::SignalBus& _bus;
  AdvertisementContext& _ads;
  engine::Subscription _subscription;
};

// Tells everyone of the state whenever one of its switches is set.
class AdsStateSystem : public ecs::ReactiveSystemPooled<AdvertisementEntity> {
 public:
  AdsStateSystem(AdvertisementContext& ads, IAdsService& service, std::vector<IAdsStateListener*> listeners);

  // Gives AdsState a value and tells the listeners without waiting for a switch to change.
  void Initialize() override { Refresh(); }

 private:
  bool Filter(const AdvertisementEntity& entity) override { return !entity.IsDestroyed(); }
  // The batch is ignored, since the state depends on the switches together; listeners may hear the
  // same state twice in a row.
  void Execute(const ecs::Batch<AdvertisementEntity>&) override { Refresh(); }
  void Refresh();

  AdvertisementContext& _ads;
  IAdsService& _service;
  const std::vector<IAdsStateListener*> _listeners;
};

}  // namespace ads
