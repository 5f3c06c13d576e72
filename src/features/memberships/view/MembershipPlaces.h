// Where memberships hang in other features' windows.
#pragma once

#include "features/memberships/view/MembershipControllers.h"
#include "features/profile/ICareerController.h"
#include "features/shop/IInAppCategoryController.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"

namespace memberships {

// The memberships' category in the shop. Fill builds the cards; later signals only change their
// state.
class InAppMembershipCategoryController : public shop::IInAppCategoryController {
 public:
  InAppMembershipCategoryController(engine::SignalBus& bus, net::IWebSockets& webSockets,
                                    net::IAnalyticsWrapper& analytics, const settings::BuildSetting& build,
                                    const StatusesMembershipViewDatabase& looks,
                                    const MembershipProducts& products, const IMembershipService& service)
      : _bus(bus),
        _webSockets(webSockets),
        _analytics(analytics),
        _build(build),
        _looks(looks),
        _products(products),
        _service(service) {}

  shop::EShopCategory Category() const override { return shop::EShopCategory::Membership; }
  const char* TitleKey() const override { return "Ui.Shop.Memberships"; }
  // Meant for one call: it appends to _cards and _subscriptions and clears neither.
  void Fill(shop::ShopShelf& shelf) override;
  // Asks the server each time the shop is shown; the cards change once SignalAvailableMembership
  // is fired.
  void OnShopShown() override { _webSockets.GetAvailableMemberships(); }

 private:
  void ShowStates();
  // Reports the click to analytics, then hands the id to the details window.
  void Open(const StatusMembershipVo& membership);

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  const settings::BuildSetting& _build;
  const StatusesMembershipViewDatabase& _looks;
  const MembershipProducts& _products;
  const IMembershipService& _service;
  // The views aren't owned here and have to live as long as signals can reach ShowStates. The rows
  // are copies.
  std::vector<std::pair<StatusMembershipVo, MembershipItemView*>> _cards;
  engine::Subscriptions _subscriptions;
};

// The player's status in the career window. It leads to the shop.
class CareerMembershipRow : public engine::IInitializable {
 public:
  CareerMembershipRow(engine::SignalBus& bus, const ui::ILocalizationProvider& texts,
                      profile::ICareerController& career)
      : _bus(bus), _texts(texts), _career(career) {}

  // Adds the row once and then fills it from signals. The handlers keep a reference to that row,
  // which must stay valid.
  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  const ui::ILocalizationProvider& _texts;
  profile::ICareerController& _career;
  // The name from the last SignalStatusChange, kept so that a language change can translate it
  // again.
  std::string _status;
  engine::Subscriptions _subscriptions;
};

}  // namespace memberships
