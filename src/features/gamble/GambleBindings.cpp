#include "features/gamble/GambleBindings.h"

#include "engine/Scope.h"
#include "features/gamble/GambleSignals.h"

namespace gamble {

void BindGambleGame(engine::Scope& scope) { scope.Signals().Declare<SignalUnitGambleOpened>(); }

}  // namespace gamble
