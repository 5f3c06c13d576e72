/*
 * Puts a card for each membership on sale on the shop's shelf, and the player's status into the
 * career window. A click on a card first sends the details window its data by signal and then
 * opens it, while the career row leads to the shop's memberships. Cards and row are refreshed by
 * the status signals.
 */
#include "features/memberships/view/MembershipPlaces.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace memberships {

void InAppMembershipCategoryController::Fill(shop::ShopShelf& shelf) {
  // On Huawei the shelf stays empty and nothing is subscribed.
  if (_build.StoreType == settings::EStoreType::Huawei) return;
  for (const StatusMembershipVo& row : _products.OnSale()) {
    MembershipItemView& card = shelf.Put<MembershipItemView>();
    card.Initialize(row, _looks.GetModel(row.Id), _products.PriceOf(row.Type));
    _subscriptions += card.Button.OnClick([this, row] { Open(row); });
    _cards.emplace_back(row, &card);
  }
  ShowStates();
  _subscriptions += _bus.Subscribe<SignalAvailableMembership>([this] { ShowStates(); });
  _subscriptions += _bus.Subscribe<SignalStatusChange>([this] { ShowStates(); });
}

void InAppMembershipCategoryController::ShowStates() {
  for (const auto& [membership, card] : _cards) {
    const EShopStatusState state = _service.GetStatusActivity(membership.Id);
    card->SetState(state);
    // Fired on each refresh while a membership is held, so listeners can get it repeatedly.
    if (state == EShopStatusState::AlreadyHave) _bus.Fire(SignalMembershipReadyToUse{membership.Type});
  }
}

void InAppMembershipCategoryController::Open(const StatusMembershipVo& membership) {
  _analytics.Event(net::EventKey::StatusMembership, {{"statusType", membership.Name}});
  // Sent before the window opens, so that it appears with this membership's data.
  _bus.Fire(SignalSetMembershipDetailsData{membership.Id});
  ui::OpenWindow<MembershipDetailsWindow>(_bus);
}

void CareerMembershipRow::Initialize() {
  profile::CareerRowView& row = _career.AddRow(
      profile::ECareerTab::Profile,
      {"", "Ui.Career.Status", [this] { shop::OpenShop(_bus, shop::EShopCategory::Membership); }});
  const auto name = [this, &row] {
    // Without a status there is no key to look up, so a language change leaves the row alone.
    if (!_status.empty()) row.Value.Set(_texts.Find(core::Format("Ui.Status.{0}", {_status})));
  };
  _subscriptions += _bus.Subscribe<SignalStatusChange>([this, &row, name](const SignalStatusChange& signal) {
    row.Icon.Set(signal.Image);
    _status = signal.Name;
    name();
  });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(name);
}

}  // namespace memberships
