/*
 * Fills the window that lists referred friends and their transactions, and drives the offer to
 * invite friends together with its badge. A SignalReferralsList reply fills both lists at once,
 * while Select only decides which of them is visible. The offer keeps its state in one stored
 * preference: any of its buttons writes it, and ShowOffer then works out the badge again from that
 * preference, the authorization and the unlocked content.
 */
#include "features/account/view/ReferralControllers.h"

#include "core/PreferenceKeys.h"
#include "features/home/HomeSignals.h"
#include "features/profile/ProfileSignals.h"
#include "ui/WindowSignals.h"

namespace account {

void TransactionListController::Initialize() {
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  for (ui::Toggle* header : {&View.ReferralsListToggle, &View.TransactionsListToggle}) {
    // The pointer is captured by value, because the loop variable is gone when the click comes.
    _subscriptions += header->OnClick([this, header] { Select(*header); });
  }
  _subscriptions += _bus.Subscribe<SignalReferralsList>(this, &TransactionListController::SetLists);
  // Opens on the friends, with the headers hidden until a reply brings at least one transaction.
  Select(View.ReferralsListToggle);
  View.Headers.SetActive(false);
}

void TransactionListController::SetLists(const SignalReferralsList& signal) {
  // A failed reply changes nothing, so the rows already shown stay.
  if (!signal.Value.status.IsSuccess()) return;
  View.Headers.SetActive(!signal.Value.referralTransactions.empty());
  // The rows are copied into the callback, which therefore does not depend on how long the signal
  // lives.
  View.TransactionsListTab.Show(
      static_cast<int>(signal.Value.referralTransactions.size()),
      [rows = signal.Value.referralTransactions](TransactionListItemView& item, int index) {
        const ReferralTransaction& row = rows[static_cast<size_t>(index)];
        item.Date.Set(row.date);
        item.Nickname.Set(row.nickname);
        item.Sum.Set(row.amount.ToString());
      });
  View.ReferralsListTab.Show(static_cast<int>(signal.Value.referrals.size()),
                             [rows = signal.Value.referrals](ReferralsListItemView& item, int index) {
                               // Indexes start at 0, so the friend at index 0 is shown as number
                               // 1.
                               item.Number.Set(std::to_string(index + 1));
                               item.Nickname.Set(rows[static_cast<size_t>(index)].nickname);
                             });
  View.Nobody.SetActive(signal.Value.referrals.empty());
}

void TransactionListController::Select(const ui::Toggle& header) {
  // Compared by address, so the argument must be the view's own toggle and not a copy.
  const bool isTransactions = &header == &View.TransactionsListToggle;
  // Both toggles are set from one flag, so a click on the chosen header leaves it chosen.
  View.TransactionsListToggle.SetSilently(isTransactions);
  View.ReferralsListToggle.SetSilently(!isTransactions);
  View.TransactionsListTab.SetActive(isTransactions);
  View.ReferralsListTab.SetActive(!isTransactions);
}

void ReferralSuggestionController::Initialize() {
  for (ui::Button* button : {&View.Close, &View.Later}) {
    _subscriptions += button->OnClick([this] {
      ui::BackWindow(_bus);
      OnClose();
    });
  }
  _subscriptions += View.InvateFriend.OnClick([this] {
    ui::BackWindow(_bus);
    _bus.Fire(home::SignalOpenTab{home::EHudTab::Quest});
    _bus.Fire<SignalOpenReferral>();
    OnClose();
  });
  // The two signals may come in either order. Each makes ShowOffer test every condition anew.
  const auto show = [this] { ShowOffer(); };
  _subscriptions += _bus.Subscribe<ui::SignalContentUnlocked>(show);
  _subscriptions += _bus.Subscribe<profile::SignalPlayerProfileAuthorized>(show);
}

void ReferralSuggestionController::ShowOffer() {
  const bool isDue = _player.IsAuthorized() &&
                     _contents.CheckUnlockedContent(ui::EGameContentType::Referrals) &&
                     !_data.Has(core::PreferenceKeys::IsReferralOfferShown);
  // Zero is sent too, as that takes the badge away again. With an authorized player, unlocked
  // referrals and no stored key it sends 1, and after OnClose it sends 0.
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::Referrals, isDue ? 1 : 0});
}

void ReferralSuggestionController::OnClose() {
  // Must be stored before ShowOffer, which looks for this very key.
  _data.SetBool(core::PreferenceKeys::IsReferralOfferShown, true);
  ShowOffer();
}

}  // namespace account
