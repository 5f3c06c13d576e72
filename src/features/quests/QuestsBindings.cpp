#include "features/quests/QuestsBindings.h"

#include "features/quests/inside/DisplayEventStrategies.h"
#include "features/quests/inside/GameEventsCollector.h"

namespace quests {

void BindQuestsGame(engine::Scope& scope) {
  scope.Bind<GameEventManager>().As<IGameEventManager>().AsSelf();
  // After what lists the quests, so that a new day's list is there before its counters begin anew.
  scope.Bind<GameEventsCollector>();
  scope.Bind<WindowEventsCollector>();
  scope.Bind<SessionTimeDisplayEventStrategy>().As<IDisplayEventStrategy>();
}

}  // namespace quests
