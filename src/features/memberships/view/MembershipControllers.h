// The windows that tell of memberships.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/memberships/MembershipSignals.h"
#include "features/memberships/inside/MembershipAmount.h"
#include "features/memberships/view/MembershipViews.h"
#include "features/offers/OfferDataVo.h"
#include "features/quests/QuestDatabases.h"
#include "features/shop/InAppDatabase.h"
#include "features/shop/PhoneStore.h"
#include "ui/IconsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace memberships {

// The memberships as products of the phone's store.
class MembershipProducts {
 public:
  MembershipProducts(const StatusesMembershipDatabase& memberships,
                     const StatusesMembershipViewDatabase& looks, const MembershipAmount& amount,
                     const shop::InAppDatabase& catalogue, const settings::BuildSetting& build,
                     const shop::PhoneStore& store)
      : _memberships(memberships),
        _looks(looks),
        _amount(amount),
        _catalogue(catalogue),
        _build(build),
        _store(store) {}

  // In the order in which they are shown, without those that the store or this version of the game doesn't
  // know.
  std::vector<StatusMembershipVo> OnSale() const;
  // The enum's name is the catalogue's key, so renaming a StatusType value breaks the lookup
  // unless the catalogue follows. The same type can give another id in a build for another store.
  std::string IdOf(StatusType type) const {
    return _catalogue.GetProductIdByKey(engine::EnumName(type), _build.StoreType);
  }
  // Text for display, asked of the store at each call and not kept here.
  std::string PriceOf(StatusType type) const { return _store.GetPrice(IdOf(type)).Text(); }
  bool IsOpen() const { return _store.IsOpen(); }

 private:
  // The references are borrowed: their objects have to outlive this one.
  const StatusesMembershipDatabase& _memberships;
  const StatusesMembershipViewDatabase& _looks;
  // OnSale asks it just to learn whether a row has an amount.
  const MembershipAmount& _amount;
  const shop::InAppDatabase& _catalogue;
  const settings::BuildSetting& _build;
  const shop::PhoneStore& _store;
};

// All memberships side by side.
class MembershipsTablesController : public ui::UiController<MembershipsTablesView>,
                                    public engine::IInitializable {
 public:
  MembershipsTablesController(MembershipsTablesView& view, engine::SignalBus& bus,
                              const StatusesMembershipViewDatabase& looks, const MembershipProducts& products,
                              IMembershipService& service)
      : UiController(view), _bus(bus), _looks(looks), _products(products), _service(service) {}

  // Has to run before the window is used: it connects the close button and the two signals that
  // refresh the states.
  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Appends views without clearing, so it is only for an empty _rows.
  void Fill();
  // Asks the service for each row's state again. Before Fill there are no rows and it does
  // nothing.
  void ShowStates();

  engine::SignalBus& _bus;
  const StatusesMembershipViewDatabase& _looks;
  const MembershipProducts& _products;
  IMembershipService& _service;
  // The index of a row is also the index of its view.
  std::vector<StatusMembershipVo> _rows;  // as shown
  // Declared last and so destroyed first, while the members that the handlers use still exist.
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller, so that it can be opened by type.
struct MembershipsTablesWindow
    : ui::PopUpOf<ui::WindowNames::MEMBERSHIP_TABLES, MembershipsTablesController> {};

// One membership in detail. SignalSetMembershipDetailsData picks which, and the same controller is
// filled anew for each.
class MembershipDetailsController : public ui::UiController<MembershipDetailsView>,
                                    public engine::IInitializable {
 public:
  MembershipDetailsController(MembershipDetailsView& view, engine::SignalBus& bus,
                              const StatusesMembershipDatabase& memberships,
                              const StatusesMembershipViewDatabase& looks, const MembershipProducts& products,
                              const quests::QuestsRewardsDatabase& questRewards,
                              const ui::IconsDatabase& icons, const ui::ILocalizationProvider& texts,
                              IMembershipService& service)
      : UiController(view),
        _bus(bus),
        _memberships(memberships),
        _looks(looks),
        _products(products),
        _questRewards(questRewards),
        _icons(icons),
        _texts(texts),
        _service(service) {}

  void Initialize() override;

 private:
  // Gathers texts, price and rewards without touching the view; SetOfferData then shows them.
  offers::OfferDataVo GetOfferData(const StatusMembershipVo& row) const;
  void SetOfferData(offers::OfferDataVo offer);
  // Refreshes the state alone; the items and the price stay as SetOfferData left them.
  void ShowState();

  engine::SignalBus& _bus;
  const StatusesMembershipDatabase& _memberships;
  const StatusesMembershipViewDatabase& _looks;
  const MembershipProducts& _products;
  // Gives the amounts of the daily rewards, found by status level.
  const quests::QuestsRewardsDatabase& _questRewards;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  IMembershipService& _service;
  // Its Listener captures this, so the offer mustn't be handed to anything that outlives the
  // controller.
  offers::OfferDataVo _offer;  // what is shown, with the status' id
  engine::Subscriptions _subscriptions;
};

struct MembershipDetailsWindow
    : ui::PopUpOf<ui::WindowNames::MEMBERSHIP_DETAILS, MembershipDetailsController> {};

// One status has to end before the next can begin.
class MembershipWarningController : public ui::UiController<MembershipWarningView>,
                                    public engine::IInitializable {
 public:
  MembershipWarningController(MembershipWarningView& view, engine::SignalBus& bus)
      : UiController(view), _bus(bus) {}

  // Accepting just closes the window; nothing is bought or cancelled here.
  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  engine::Subscription _accept;
};

struct MembershipWarningWindow
    : ui::PopUpOf<ui::WindowNames::MEMBERSHIP_WARNING, MembershipWarningController> {};

}  // namespace memberships
