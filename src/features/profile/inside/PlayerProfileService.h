/*
 * Hears server replies on the signal bus and writes them to the player's profile and to the holder
 * of bonuses and offers. No reply is heard until Initialize has subscribed the private handlers.
 * The service keeps only references and a pointer to its collaborators, so they have to outlive
 * it.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/account/AccountSignals.h"
#include "features/economy/HolderContext.h"
#include "features/gamble/GambleSignals.h"
#include "features/gamble/SpinRewardsDatabase.h"
#include "features/offers/OfferSignals.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "features/profile/inside/ClaimedMove.h"

namespace profile {

// Fills the profile from what the server replies.
class PlayerProfileService : public engine::IInitializable {
 public:
  PlayerProfileService(engine::SignalBus& bus, PlayerProfileContext& profile, economy::HolderContext& holder,
                       const LevelLocationsDatabase& locations, ClaimedMove& claimedMove,
                       const gamble::SpinRewardsDatabase* spins)
      : _bus(bus),
        _profile(profile),
        _holder(holder),
        _locations(locations),
        _claimedMove(claimedMove),
        _spins(spins) {}

  void Initialize() override;

 private:
  void OnUserInfo(const account::SignalUserInfo& signal);
  void OnNickname(const account::SignalOnUserNickname& signal);
  void OnOffersAndBonuses(const offers::SignalOffersAndBonuses& signal);
  void OnLocation(const SignalAdventureMapStats& signal);
  void OnSpins(const gamble::SignalSpinRewardsGame& signal);

  engine::SignalBus& _bus;
  PlayerProfileContext& _profile;
  economy::HolderContext& _holder;
  const LevelLocationsDatabase& _locations;
  // OnLocation asks it whether a move is under way before it gives it the server's level to
  // settle.
  ClaimedMove& _claimedMove;
  // May be null, and then OnSpins leaves the free spin count alone.
  const gamble::SpinRewardsDatabase* const _spins;
  engine::Subscriptions _subscriptions;
};

}  // namespace profile
