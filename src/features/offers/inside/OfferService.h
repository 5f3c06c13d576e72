/*
 * Keeps the collection of live offers that buttons, cards and windows draw on, and takes
 * purchases, refusals and price questions for them by the offer's key. The constructor only binds
 * references, so whatever is passed in has to outlive the service. Callers learn little from the
 * calls themselves: they watch the collection for what follows.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/HolderContext.h"
#include "features/offers/IOfferRewardService.h"
#include "features/offers/IOfferService.h"
#include "features/offers/OfferSignals.h"
#include "features/offers/inside/OfferTimes.h"
#include "features/shop/InAppDatabase.h"
#include "features/shop/PurchaseSignals.h"
#include "features/skills/SkillsDatabase.h"
#include "net/Journal.h"

namespace offers {

class OfferService : public IOfferService, public engine::IInitializable {
 public:
  OfferService(engine::SignalBus& bus, engine::Timers& timers, net::Journal& journal,
               net::IWebSockets& webSockets, economy::HolderContext& holder, OfferTimes& times,
               const OfferSettingsDatabase& settings, const DependentOffersDatabase& dependents,
               const skills::SwitchableSkillsSettings& switches, const shop::InAppDatabase& catalogue,
               const settings::BuildSetting& build, shop::PhoneStore& store, IOfferRewardService& rewards)
      : _bus(bus),
        _timers(timers),
        _journal(journal),
        _webSockets(webSockets),
        _holder(holder),
        _times(times),
        _settings(settings),
        _dependents(dependents),
        _switches(switches),
        _catalogue(catalogue),
        _build(build),
        _store(store),
        _rewards(rewards) {}

  void Initialize() override;

  // Hands out the service's own collection, not a copy, so that a subscriber sees later changes.
  // OfferController closes its window when its offer is removed from here.
  core::ReactiveCollection<LiveOffer>& OfferCollection() override { return _offers; }
  // OfferController::Buy closes its window on false. On true the window stays open until the offer
  // leaves the collection or the player closes it.
  bool BuyProduct(const std::string& productKey) override;
  // There is no result to wait for: OfferController closes its window straight after the call.
  void RefuseOffer(const std::string& key) override;
  void ShowSwitchableSkillOffer(skills::ESwitchableSkillType type) override;
  // OfferPainter::ShowPrice asks on each repaint, for example for every card on view when the shop
  // is shown, so this has to stay cheap.
  shop::StorePrice GetOfferMetadata(const std::string& offerKey) const override;

 private:
  // What the journal keeps.
  struct Sale {
    std::string OfferKey;
    core::BigInteger Coins;  // that its hours of income were worth then; 0 in older entries
    JSON_FIELDS(OfferKey, Coins)
  };
  static constexpr const char* Kind = "offer";

  void Begin(const std::vector<std::string>& keys);
  void AskAgain();
  void CountDown(std::int64_t now);
  void OnBooked(const shop::SignalSaleBooked& signal);
  void Take(const std::string& key);
  void OnOffers(const SignalOffersAndBonuses& signal);
  void OnRefused(const SignalRefuseOffer& signal);
  void Remove(const std::string& key);
  std::string ProductOf(const std::string& offerKey) const;

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::Journal& _journal;
  net::IWebSockets& _webSockets;
  economy::HolderContext& _holder;
  OfferTimes& _times;
  const OfferSettingsDatabase& _settings;
  const DependentOffersDatabase& _dependents;
  const skills::SwitchableSkillsSettings& _switches;
  const shop::InAppDatabase& _catalogue;
  const settings::BuildSetting& _build;
  shop::PhoneStore& _store;
  IOfferRewardService& _rewards;
  // Members are destroyed in reverse order, so the subscriptions below go before this collection
  // does.
  core::ReactiveCollection<LiveOffer> _offers;
  std::vector<std::string> _atStart;             // what the server still sold when this scene began
  std::string _saleId, _onSale;                  // the sale under way, and its offer
  // Several refusals can wait here side by side, while the strings above have room for one sale.
  std::map<std::string, std::string> _refusals;  // offers, by the requests that are under way
  // Kept apart from _subscriptions so that it can be replaced or ended alone.
  engine::Subscription _balances;
  engine::Subscription _reconnected;
  engine::Subscriptions _subscriptions;
};

}  // namespace offers
