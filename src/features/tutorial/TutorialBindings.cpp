#include "features/tutorial/TutorialBindings.h"

#include "features/tutorial/TutorialSignals.h"
#include "net/AnalyticsCollector.h"

namespace tutorial {

void BindTutorialGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalTutorialComplete, SignalTutorialSelect, SignalTutorialDrag>();
  net::BindAnalytics<SignalTutorialComplete>(scope, net::EventKey::Tutorial,
                                             [](const SignalTutorialComplete& signal) {
                                               return net::EventParameters{{signal.Name, "complete"}};
                                             });
}

}  // namespace tutorial
