#include "core/CoreBindings.h"

#include "core/DataService.h"
#include "core/SettingsService.h"
#include "core/TimeProvider.h"
#include "core/TimeSignals.h"

namespace core {

void BindCore(engine::Scope& scope) {
  scope.Signals().Declare<SignalServerTimeSuccess, SignalTimeUpdated>();
  scope.Bind<SettingsVo>().AsSelf();
  scope.Bind<SettingsService>().As<ISettingsService>();
  scope.Bind<TimeProvider>().As<ITimeProvider>();
  scope.Bind<DataService>().As<IDataService>();
}

}  // namespace core
