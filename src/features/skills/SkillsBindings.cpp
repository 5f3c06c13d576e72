/*
 * Sets up the skills in two steps. The project step declares the removal signal, binds the tables,
 * the strategies and the service that picks among them, then the systems that cast and remove. The
 * game step adds the switchable skills and the systems for timers and display.
 */
#include "features/skills/SkillsBindings.h"

#include "features/skills/inside/LastingStrategies.h"
#include "features/skills/inside/OneShotStrategies.h"
#include "features/skills/inside/SkillService.h"
#include "features/skills/inside/SkillSystems.h"
#include "features/skills/inside/SwitchableSkillsService.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"

namespace skills {

void BindSkillsProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalRemoveSkill>();
  settings::BindAssets<SkillsDatabase, SkillsVariablesDatabase, SwitchableSkillsSettings>(scope);
  net::BindRemoteConfig<SkillsVariablesDatabase>(scope, net::EConfigType::SkillVariables);
  net::BindRemoteConfig<SkillsDatabase>(scope, net::EConfigType::Skills);
  // SkillService gets the strategies as a list and finds one by its Strategy(). A new kind needs a
  // line here, or StrategyOf throws when a row of that kind is cast.
  scope.Bind<DefaultSkillStrategy>().As<ISkillStrategy>();
  scope.Bind<DefaultLimitedSkillStrategy>().As<ISkillStrategy>();
  scope.Bind<DropBoxStrategy>().As<ISkillStrategy>();
  scope.Bind<TimeTravelStrategy>().As<ISkillStrategy>();
  scope.Bind<CurrencyAccrualStrategy>().As<ISkillStrategy>();
  scope.Bind<TimeTravelOfferStrategy>().As<ISkillStrategy>();
  scope.Bind<AutoMergeStrategy>().As<ISkillStrategy, IAutoMerge>();
  scope.Bind<AddLootboxStrategy>().As<ISkillStrategy>();
  scope.Bind<AddCardStrategy>().As<ISkillStrategy>();
  scope.Bind<AddBingoItemRewardStrategy>().As<ISkillStrategy>();
  scope.Bind<SkillService>().As<ISkillService>();
  BindSkillProjectSystems(scope);
}

void BindSkillsGame(engine::Scope& scope) {
  scope.Bind<SwitchableSkillsService>().As<ISwitchableSkillsService>();
  BindSkillGameSystems(scope);
}

}  // namespace skills
