/*
 * Registers the referral feature in two scopes: the project gets the install link and the service
 * for it, the game gets the signals, the rewards and two windows with their controllers.
 */
#include "features/account/ReferralBindings.h"

#include "features/account/inside/ReferralRewardService.h"
#include "features/account/inside/ReferralServices.h"
#include "features/account/view/ReferralControllers.h"
#include "ui/UiBindings.h"

namespace account {

void BindReferralsProject(engine::Scope& scope) {
  scope.Bind<GoogleDynamicLinkService>().As<IDynamicLinkWrapper>();
  // Bound without As or AsSelf, unlike the link service above.
  scope.Bind<ReferralService>();
}

void BindReferralsGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalOpenReferral, SignalReferralReward>();
  scope.Bind<ReferralRewardService>();
  ui::BindWindow<TransactionsListWindow>(scope);
  ui::BindUiView<TransactionListController, TransactionListView>(scope);
  ui::BindWindow<ReferralSuggestionWindow>(scope);
  ui::BindUiView<ReferralSuggestionController, ReferralSuggestionView>(scope);
}

}  // namespace account
