#include "features/tutorial/TutorialBindings.h"

#include "features/tutorial/TutorialSignals.h"

namespace tutorial {

void BindTutorialGame(engine::Scope& scope) { scope.Signals().Declare<SignalTutorialComplete>(); }

}  // namespace tutorial
