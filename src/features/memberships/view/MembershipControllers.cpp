/*
 * Decides which memberships are offered and keeps the windows in step with them. A list filtered
 * by looks, amounts and the store feeds the comparison table, while a signal with a status id
 * fills the details window. Both ask the membership service again for the state when availability
 * or the player's status changes, and a click on buy goes to that service with the store's product
 * id. Initialize has to run before the windows can react to a click or a signal.
 */
#include "features/memberships/view/MembershipControllers.h"

#include "core/StringExtensions.h"
#include "engine/Log.h"
#include "ui/WindowSignals.h"

namespace memberships {

// Button and StateKey are never shown together: the button is for Available, the reason for the
// rest. AlreadyHave keeps full opacity though it can't be bought; the other states fade to 0.8.
// None has no text and ends in the throw.
void AMembershipView::SetState(EShopStatusState state) {
  const bool isShown = state == EShopStatusState::Available || state == EShopStatusState::AlreadyHave;
  Look.SetOpacity(isShown ? 1 : 0.8);
  Button.SetActive(state == EShopStatusState::Available);
  StateKey.SetActive(state != EShopStatusState::Available);
  switch (state) {
    case EShopStatusState::Available:
      return;
    case EShopStatusState::NotAvailable:
      return StateKey.Set("Ui.Membership.HigherStatus");
    case EShopStatusState::AlreadyHave:
      return StateKey.Set("Ui.Membership.Active");
    case EShopStatusState::SoldOut:
      return StateKey.Set("Ui.Membership.SoldOut");
    case EShopStatusState::None:
      break;
  }
  throw std::out_of_range("state");
}

std::vector<StatusMembershipVo> MembershipProducts::OnSale() const {
  std::vector<StatusMembershipVo> rows = _memberships.OnSale();
  // isShown turns true only at the end of the guarded block, so a row whose look, amount or
  // product lookup fails is dropped and the others remain. The first two lookups are made just for
  // their failure. erase_if keeps the order of the rest.
  std::erase_if(rows, [this](const StatusMembershipVo& row) {
    bool isShown = false;
    engine::Guard(typeid(*this), [&] {
      _looks.GetModel(row.Id);
      _amount.GetMembershipAmountById(row.Id);
      isShown = _store.Sells(IdOf(row.Type));
    });
    return !isShown;
  });
  return rows;
}

void MembershipsTablesController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += _bus.Subscribe<SignalAvailableMembership>([this] { ShowStates(); });
  _subscriptions += _bus.Subscribe<SignalStatusChange>([this] { ShowStates(); });
}

void MembershipsTablesController::OnShow() {
  // Rows are built at the first show and kept, so later shows refresh just their states. While
  // OnSale yields nothing, the next show tries again.
  if (_rows.empty()) Fill();
  ShowStates();
}

void MembershipsTablesController::Fill() {
  _rows = _products.OnSale();
  for (const StatusMembershipVo& row : _rows) {
    MembershipTablesItemView& view = View.MembershipTablesCollectionView.Create();
    view.Initialize(row, _looks.GetModel(row.Id), _products.PriceOf(row.Type));
    view.OfflineIncomeDescription.Set(BonusText(row.OfflineEarning));
    view.Button.SetInteractable(_products.IsOpen());
    // The handler runs long after the loop, so it copies id and type instead of holding on to row.
    _subscriptions += view.Button.OnClick(
        [this, id = row.Id, type = row.Type] { _service.BuyStatus(id, _products.IdOf(type)); });
  }
}

void MembershipsTablesController::ShowStates() {
  for (size_t i = 0; i < _rows.size(); ++i) {
    // Views are matched to rows by index, which relies on Fill creating them in the order of
    // _rows.
    View.MembershipTablesCollectionView[static_cast<int>(i)].SetState(
        _service.GetStatusActivity(_rows[i].Id));
  }
}

void MembershipDetailsController::Initialize() {
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  // Listener is read from _offer at the click, so a new offer takes over the button without
  // another subscription.
  _subscriptions += View.Button.OnClick([this] { _offer.Listener(); });
  _subscriptions +=
      _bus.Subscribe<SignalSetMembershipDetailsData>([this](const SignalSetMembershipDetailsData& signal) {
        SetOfferData(GetOfferData(_memberships.GetStatus(signal.StatusId)));
      });
  _subscriptions += _bus.Subscribe<SignalAvailableMembership>([this] { ShowState(); });
  _subscriptions += _bus.Subscribe<SignalStatusChange>([this] { ShowState(); });
}

offers::OfferDataVo MembershipDetailsController::GetOfferData(const StatusMembershipVo& row) const {
  const StatusMembershipViewModel& model = _looks.GetModel(row.Id);
  // row is copied into Listener, since the offer is stored and outlives this call. A row named
  // Gold is looked up as Ui.Membership.GoldStatus and shown in capitals.
  offers::OfferDataVo offer{
      .Id = row.Id,
      .Listener = [this, row] { _service.BuyStatus(row.Id, _products.IdOf(row.Type)); },
      .OfferImage = model.StatusIcon,
      .OfferIcon = model.StatusIcon,
      .ButtonText = _products.PriceOf(row.Type),
      .Header = ui::WithCase(_texts.Find(core::Format("Ui.Membership.{0}Status", {row.Name})),
                             ui::TextCase::Upper)};
  for (const StatusMembershipDailyRewardVo& reward : model.DailyRewardDetail) {
    const std::int64_t amount = _questRewards.GetQuestRewardByStatusLevel(reward.StatusLevel).RewardAmount;
    offer.ItemsData.push_back({reward.RewardImage,
                               _texts.Find(reward.RewardText) + " " + _texts.Find("Ui.Status.Daily"),
                               "x" + std::to_string(amount)});
  }
  offer.ItemsData.push_back({_icons.Get("MemberOfflineEarningBonus"),
                             _texts.Find("Ui.Membership.OfflineBonus"), BonusText(row.OfflineEarning)});
  offer.ItemsData.push_back({_icons.Get("MemberIncomeBonus"), _texts.Find("Ui.ActiveBonuses.Income.Title"),
                             BonusText(row.OnlineIncome)});
  if (row.Type == StatusType::Silver || row.Type == StatusType::Gold || row.Type == StatusType::Platinum) {
    offer.InfoText = _texts.Find(core::Format("Ui.Membership.{0}Status.Text", {row.Name}));
  }
  return offer;
}

void MembershipDetailsController::SetOfferData(offers::OfferDataVo offer) {
  // Stored first, because the lines below and ShowState read _offer.
  _offer = std::move(offer);
  const StatusMembershipViewModel& model = _looks.GetModel(_offer.Id);
  View.SetStatusData(model, _offer.ButtonText);
  View.StatusRibbonText.Set(_offer.Header);
  View.Button.SetInteractable(_products.IsOpen());
  View.CollectionView.Clear();
  for (const offers::OfferItemDataVo& item : _offer.ItemsData) {
    MembershipDetailsItemView& view = View.CollectionView.Create();
    view.BGColor.SetColor(model.DetailItemColor);
    view.RewardIcon.Set(item.RewardImage);
    view.RewardDescription.Set(item.Description);
    view.RewardAmount.Set(item.Bonus);
  }
  View.MembershipInfoText.Set(_offer.InfoText);
  ShowState();
}

void MembershipDetailsController::ShowState() {
  // An id of 0 means that no offer has been set; a status signal can arrive before the first one.
  if (_offer.Id != 0) View.SetState(_service.GetStatusActivity(_offer.Id));
}

void MembershipWarningController::Initialize() {
  _accept = View.AcceptButton.OnClick([this] { ui::BackWindow(_bus); });
}

}  // namespace memberships
