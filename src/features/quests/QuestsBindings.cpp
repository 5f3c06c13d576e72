/*
 * Registers the tables, services, collectors and windows of quests in two steps, one for the
 * project's scope and one for the game's. The quest and reward tables come with the first,
 * achievements and styles with the second. The order of the bindings in the second matters, since
 * a new day's list has to be in place before the counters are cleared.
 */
#include "features/quests/QuestsBindings.h"

#include "features/quests/inside/DisplayEventStrategies.h"
#include "features/quests/inside/GameEventsCollector.h"
#include "features/quests/view/QuestsController.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace quests {

void BindQuestsProject(engine::Scope& scope) {
  settings::BindAssets<QuestsDatabase, QuestsRewardsDatabase>(scope);
  net::BindRemoteConfig<QuestsRewardsDatabase>(scope, net::EConfigType::QuestRewards);
}

void BindQuestsGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalGoalsChanged, SignalQuestRewardAppNotification, SignalEngageOmbrel,
               SignalOpenDailyQuests>();
  settings::BindAssets<AchievementsDatabase, QuestStylesDatabase>(scope);
  // Bound under its own type as well, because GameEventsCollector calls ClearAllCollectors, which
  // the interface doesn't have.
  scope.Bind<GameEventManager>().As<IGameEventManager>().AsSelf();
  scope.Bind<QuestsService>().AsSelf();
  scope.Bind<AchievementsService>().AsSelf();
  scope.Bind<TaskRewardService>().AsSelf();
  scope.Bind<QuestRewardService>();
  scope.Bind<AchievementRewardService>();
  // After what lists the quests, so that a new day's list is there before its counters begin anew.
  scope.Bind<GameEventsCollector>();
  scope.Bind<WindowEventsCollector>();
  scope.Bind<SessionTimeDisplayEventStrategy>().As<IDisplayEventStrategy>();

  scope.Bind<GoalCards>().AsSelf();
  scope.Bind<QuestRoads>().AsSelf();
  ui::BindWindow<QuestsWindow>(scope);
  ui::BindUiTabView<QuestsTab>(scope, &QuestsView::QuestsTab);
  ui::BindUiTabView<AchievementsTab>(scope, &QuestsView::AchievementsTab);
  ui::BindUiView<QuestsController, QuestsView>(scope);
}

}  // namespace quests
