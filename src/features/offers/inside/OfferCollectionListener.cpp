/*
 * Brings offers from the live list to the screen once their conditions hold and their time isn't
 * over. The signal that the list is filled starts the first pass, which shows offers in the way
 * meant for game start; later passes come from the condition strategies. IsActive on the shared
 * list item marks what has had its turn, so each pass skips it.
 */
#include "features/offers/inside/OfferCollectionListener.h"

#include "core/PreferenceKeys.h"

namespace offers {

void OfferCollectionListener::Initialize() {
  for (IOfferConditionStrategy* condition : _conditions) {
    condition->Initialize([this] { ShowAll(&OfferDisplayService::ActivateOffer); });
  }
  _subscriptions += _bus.Subscribe<SignalOffersInitialized>([this] {
    // The lambda reads IsActive because an offer that was never shown has no views to take down.
    _subscriptions += _offers.OfferCollection().Removed().Subscribe([this](const LiveOffer& item) {
      if (item->IsActive) _display.RemoveOffer(item->Offer);
    });
    ShowAll(&OfferDisplayService::InitializeOffer);
  });
}

// Of those that aren't shown yet.
void OfferCollectionListener::ShowAll(Show show) {
  const auto& offers = _offers.OfferCollection();
  // A copy of the shared pointers keeps the loop and its items valid when a step changes the list.
  for (const LiveOffer& item : std::vector<LiveOffer>(offers.begin(), offers.end())) {
    // An unknown condition or a malformed value throws; the guard confines that to this one offer.
    engine::Guard(typeid(OfferCollectionListener), [&] {
      // The timer comes last because CheckTimer stores an end time: an offer's time must not start
      // to run while its conditions still fail.
      if (item->IsActive || !IsSatisfied(item->Offer) || !CheckTimer(*item)) return;
      // Set before the call, so an offer whose display throws isn't tried again with each later
      // pass.
      item->IsActive = true;
      (_display.*show)(item->Offer, item->TimeLeft);
    });
  }
}

bool OfferCollectionListener::IsSatisfied(const OfferSettingsVo& offer) const {
  const auto& wanted = offer.Conditions.FirstAppearanceConditions;
  // An offer without conditions passes at once, since all_of is true for an empty list.
  return std::all_of(wanted.begin(), wanted.end(), [this](const AppearanceConditionVo& condition) {
    for (const IOfferConditionStrategy* strategy : _conditions) {
      if (strategy->OfferAppearanceCondition() == condition.Key)
        return strategy->IsSatisfied(condition.Value);
    }
    throw std::out_of_range("no such condition: " + engine::EnumName(condition.Key));
  });
}

// False when its time is over. It runs from the first time that the offer could be seen, even while nobody
// plays.
bool OfferCollectionListener::CheckTimer(OfferReactiveCollectionItemVo& item) {
  if (item.Offer.Type != EOfferType::Temporary) return true;
  const std::string& key = item.Offer.Key;
  const std::int64_t now = _times.Now();
  std::optional<std::int64_t> end =
      _times.Get(core::PreferenceKeys::OfferExpirationTime, key, item.Offer.Duration);
  // First sight: with now at 1,000 and a duration of 600 the end 1,600 is stored. A restart at
  // 1,200 finds it and leaves 400.
  if (!end) {
    end = now + item.Offer.Duration;
    _times.Set(core::PreferenceKeys::OfferExpirationTime, key, *end);
  }
  if (*end <= now) {
    _offers.RefuseOffer(key);
    return false;
  }
  item.ExpireAt = *end;
  item.TimeLeft = std::make_shared<engine::Property<std::int64_t>>(*end - now);
  // The count keeps falling below zero until the offer leaves the list, so the flag lets only the
  // first such value refuse it. The key is a copy, as the callback may outlast the item.
  _subscriptions += item.TimeLeft->Subscribe([this, key, hasEnded = false](std::int64_t left) mutable {
    if (left <= 0 && !std::exchange(hasEnded, true)) _offers.RefuseOffer(key);
  });
  return true;
}

}  // namespace offers
