#include "core/CoreBindings.h"

#include "core/ApplicationPlayerInitialization.h"
#include "core/DataService.h"
#include "core/LifecycleSignals.h"
#include "core/Random.h"
#include "core/SettingsService.h"
#include "core/StartupSignals.h"
#include "core/TimeProvider.h"
#include "core/TimeSignals.h"
#include "core/UidGenerator.h"
#include "core/saves/PlayerProfileSerializationService.h"
#include "core/saves/ProgressSaveService.h"
#include "core/saves/TimeService.h"

namespace core {

void BindCore(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalServerTimeSuccess, SignalTimeUpdated, SignalAppFocus, SignalApplicationQuit,
               SignalApplicationPause, SignalApplicationRestart, SignalError, SignalShowPrivacyPolicy,
               SignalPrivacyPolicyAgreement, SignalUseSkill>();
  scope.Bind<SettingsVo>().AsSelf();
  scope.Bind<SettingsService>().As<ISettingsService>();
  scope.Bind<TimeProvider>().As<ITimeProvider>();
  scope.Bind<DataService>().As<IDataService>();
  scope.Bind<ApplicationPlayerInitialization>();
  scope.Bind<TimeService>().As<ITimeService>();
  scope.Bind<PlayerProfileWriter>().As<Writer<PlayerMigratable>>();
  scope.Bind<PlayerProfileSerializationService>().AsSelf();
  scope.Bind<Random>().AsSelf().With(std::random_device()());
  for (const auto id : {EUidGeneratorInjectionType::Skill, EUidGeneratorInjectionType::Hangar,
                        EUidGeneratorInjectionType::Item}) {
    scope.Bind<UidGenerator>().WithId(id).As<IUidGenerator>();
  }
}

}  // namespace core
