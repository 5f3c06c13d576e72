#include "features/account/ReferralBindings.h"

#include "features/account/inside/ReferralServices.h"

namespace account {

void BindReferralsProject(engine::Scope& scope) {
  scope.Bind<GoogleDynamicLinkService>().As<IDynamicLinkWrapper>();
  scope.Bind<ReferralService>();
}

}  // namespace account
