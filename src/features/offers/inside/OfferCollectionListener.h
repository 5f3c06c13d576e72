/*
 * Declares the link between the offer list, the condition strategies and the display. It owns none
 * of them: they come as references and raw pointers and must outlive it.
 */
#pragma once

#include "features/offers/inside/OfferConditions.h"
#include "features/offers/inside/OfferDisplayService.h"

namespace offers {

// Shows the player's offers as soon as their conditions hold, and ends those whose time is over.
class OfferCollectionListener : public engine::IInitializable {
 public:
  OfferCollectionListener(engine::SignalBus& bus, IOfferService& offers, OfferDisplayService& display,
                          OfferTimes& times, std::vector<IOfferConditionStrategy*> conditions)
      : _bus(bus), _offers(offers), _display(display), _times(times), _conditions(std::move(conditions)) {}

  void Initialize() override;

 private:
  using Show = void (OfferDisplayService::*)(const OfferSettingsVo&, const OfferTimeLeft&);

  // Takes the display method as a member pointer, so that both kinds of pass share one filter.
  void ShowAll(Show show);
  bool IsSatisfied(const OfferSettingsVo& offer) const;
  // More than a question: it stores the end, fills ExpireAt and TimeLeft, and may ask for the
  // offer to be refused.
  bool CheckTimer(OfferReactiveCollectionItemVo& item);

  engine::SignalBus& _bus;
  IOfferService& _offers;
  OfferDisplayService& _display;
  OfferTimes& _times;
  const std::vector<IOfferConditionStrategy*> _conditions;
  engine::Subscriptions _subscriptions;
};

}  // namespace offers
