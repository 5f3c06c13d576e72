#include "features/offers/inside/OfferService.h"

#include "core/PreferenceKeys.h"
#include "features/ads/AdsSignals.h"
#include "features/offers/view/OfferController.h"
#include "ui/WindowSignals.h"

namespace offers {

void OfferService::Initialize() {
  _subscriptions += _bus.Subscribe<shop::SignalSaleBooked>(this, &OfferService::OnBooked);
  if (!_holder.HasAvailableOffers()) {
    throw std::logic_error("[OfferService] Available offers shouldnt be null");
  }
  _atStart = _holder.AvailableOffers().Value;
  // By the first frame everything that shows offers is ready.
  _subscriptions += _timers.NextFrame([this] { Begin(_holder.AvailableOffers().Value); });
}

void OfferService::Begin(const std::vector<std::string>& keys) {
  _subscriptions += _bus.Subscribe<SignalOffersAndBonuses>(this, &OfferService::OnOffers);
  _subscriptions += _bus.Subscribe<SignalRefuseOffer>(this, &OfferService::OnRefused);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(
      [this](const net::SignalRequestEnded& signal) { _refusals.erase(signal.Id); });
  _subscriptions += _bus.Subscribe<ads::SignalGetAdsOffer>([this] {
    if (const LiveOffer item = GetAvailableOffer("disable_ads_offer")) {
      _bus.Fire(SignalActivateAdsOffer{item->Offer, item->TimeLeft});
    }
  });
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) _reconnected = _timers.NextFrame([this] { AskAgain(); });
      });

  for (const std::string& key : keys) {
    engine::Guard(typeid(OfferService), [&] {
      GetOfferMetadata(key);  // throws for what the store doesn't sell
      _offers.Add(std::make_shared<OfferReactiveCollectionItemVo>(
          OfferReactiveCollectionItemVo{.Offer = _settings.GetOfferByKey(key), .TimeLeft = nullptr}));
    });
  }
  _bus.Fire(SignalOffersInitialized{});
  _subscriptions += _times.OnSecond([this](std::int64_t now) { CountDown(now); });
  for (const Sale& sale : _journal.Undelivered<Sale>(Kind)) {
    _rewards.CreditWhatIsKeptHere(sale.OfferKey, sale.Coins);
  }
}

// What was said while nobody could hear it is lost: the end of an offer, and what became of a sale. The
// journal asks for sales first.
void OfferService::AskAgain() {
  for (const LiveOffer& item : _offers) {
    if (item->HasEnded()) RefuseOffer(item->Offer.Key);
  }
  if (!_saleId.empty()) _webSockets.GetOffersAndBonuses();
}

void OfferService::CountDown(std::int64_t now) {
  // A copy, since the end of one may change the list.
  for (const LiveOffer& item : std::vector<LiveOffer>(_offers.begin(), _offers.end())) {
    if (item->TimeLeft) item->TimeLeft->Set(item->ExpireAt - now);
  }
}

bool OfferService::BuyProduct(const std::string& productKey) {
  if (productKey.empty()) {
    engine::Log::Error("[OfferService] BuyProduct: product key is empty");
    return false;
  }
  const LiveOffer item = GetAvailableOffer(productKey);
  if (!item || item->HasEnded() || !_store.IsOpen()) return false;
  if (!_saleId.empty()) return true;
  const std::string id = shop::PhoneStore::NewSaleId();
  // The news may come when his boosts are over.
  Sale sale{productKey, 0};
  for (const OfferItemVo& offered : item->Offer.Items) sale.Coins += _rewards.GetCoins(offered);
  if (!_journal.NoteSale(id, Kind, sale)) return true;  // he may make room and try again
  _saleId = id;
  _onSale = productKey;
  if (!_store.Buy(ProductOf(productKey), _saleId)) _saleId.clear();
  return true;
}

void OfferService::OnBooked(const shop::SignalSaleBooked& signal) {
  const auto sale = _journal.Book<Sale>(signal.Value.RequestId);
  if (!sale) return;
  if (signal.Value.RequestId == _saleId) _saleId.clear();
  _bus.Fire(SignalBuyQarnOrOffer{});
  if (std::find(_atStart.begin(), _atStart.end(), sale->OfferKey) == _atStart.end()) {
    // The game has started since, with all that the server had booked by then.
    _rewards.CreditWhatIsKeptHere(sale->OfferKey, sale->Coins);
    return;
  }
  _rewards.CreditOfferRewards(sale->OfferKey, sale->Coins);
  // By then the rewards are there, and what the server knows better replaces them.
  _balances = _timers.NextFrame([this] {
    _webSockets.GetMyBalancesWithRounding();
    _webSockets.GetUserInfo();
    _webSockets.GetUsersCards();
    _webSockets.GetLootboxesInfo();
  });
  Take(sale->OfferKey);
  _bus.Fire(SignalPurchaseOfferSuccess{sale->OfferKey});
}

void OfferService::Take(const std::string& key) {
  static const std::map<std::string, EOfferType> quests = {{"auto_merge", EOfferType::AutoMerge},
                                                           {"offline_earning", EOfferType::OfflineEarning},
                                                           {"2x_income", EOfferType::DoubleIncome}};
  if (const auto quest = quests.find(key); quest != quests.end()) {
    _bus.Fire(SignalOfferReadyToUse{quest->second});
  }
  Remove(key);
  if (key != "additional_hangar1") return;
  const DependentOffersVo* follower = _dependents.GetDependency(key);
  const LiveOffer next = follower ? GetAvailableOffer(follower->OfferKey) : nullptr;
  if (next) _bus.Fire(SignalAdditionalHangar{next});
}

// After each sale the server tells which offers are left, also when it was made on another device. One that
// it has booked is over by then.
void OfferService::OnOffers(const SignalOffersAndBonuses& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  _saleId.clear();
  const std::vector<std::string>& keys = signal.Value.Offers;
  for (const LiveOffer& item : std::vector<LiveOffer>(_offers.begin(), _offers.end())) {
    if (std::find(keys.begin(), keys.end(), item->Offer.Key) == keys.end()) Remove(item->Offer.Key);
  }
}

void OfferService::RefuseOffer(const std::string& key) {
  // The store may have the player's money by now.
  if (!_saleId.empty() && key == _onSale) return;
  const bool isUnderWay = std::any_of(_refusals.begin(), _refusals.end(),
                                      [&](const auto& refusal) { return refusal.second == key; });
  if (!isUnderWay) _refusals[_webSockets.RefuseOffer(key)] = key;
}

void OfferService::OnRefused(const SignalRefuseOffer& signal) {
  const auto refusal = _refusals.extract(signal.RequestId);
  if (!refusal) {
    engine::Log::Error("[OfferService] _refuseOffer null of empty");
    return;
  }
  Remove(refusal.mapped());
  _times.Forget(core::PreferenceKeys::OfferExpirationTime, refusal.mapped());
}

void OfferService::Remove(const std::string& key) {
  const int index = core::FindIndex(_offers, [&](const LiveOffer& item) { return item->Offer.Key == key; });
  if (index >= 0) _offers.RemoveAt(static_cast<size_t>(index));
}

void OfferService::ShowSwitchableSkillOffer(skills::ESwitchableSkillType type) {
  const std::string& key = _switches.GetByType(type).OfferKey;
  const LiveOffer item = GetAvailableOffer(key);
  if (!item) throw std::out_of_range("[CareerController] Can't find offer with key " + key);
  _bus.Fire(SignalShowOffer{item->Offer, item->TimeLeft});
  ui::OpenWindow<OfferWindow>(_bus);
}

shop::StorePrice OfferService::GetOfferMetadata(const std::string& offerKey) const {
  return _store.GetPrice(ProductOf(offerKey));
}

std::string OfferService::ProductOf(const std::string& offerKey) const {
  return _catalogue.GetProductIdByKey(offerKey, _build.StoreType);
}

}  // namespace offers
