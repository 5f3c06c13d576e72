/*
 * Registers the economy's signals, settings, services and systems in a scope. The work is split by
 * lifetime and use: the project part holds what lasts as long as the program, the game part what
 * acts during play, and the shop part what sells for hard currency. Classes bound with As are
 * asked for by their interface, those with AsSelf by their own name.
 */
#include "features/economy/EconomyBindings.h"

#include "features/economy/BonuseStylesDatabase.h"
#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/NuvelConversionSettingsDatabase.h"
#include "features/economy/PurchaseSettings.h"
#include "features/economy/inside/BonusCatService.h"
#include "features/economy/inside/CurrencyService.h"
#include "features/economy/inside/CurrencySystems.h"
#include "features/economy/inside/EconomySettings.h"
#include "features/economy/inside/GameHolderInitializeSystem.h"
#include "features/economy/inside/HardCurrencyUseService.h"
#include "features/economy/inside/HardShopService.h"
#include "features/economy/inside/NuvelCoefficientService.h"
#include "features/economy/inside/ParameterService.h"
#include "features/economy/inside/ParameterSystems.h"
#include "features/economy/inside/RewardServices.h"
#include "features/economy/inside/SciencePurchase.h"
#include "features/economy/inside/TrackSystems.h"
#include "features/economy/inside/WorkingUnitService.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"

namespace economy {

// What is bound here outlives a game, so it should not take anything in its constructors that only
// the two functions below bind.
void BindEconomyProject(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalTrackUnit, SignalTrackIsFull, SignalOfflineEarningClaimed, SignalNotEnoughHard,
               SignalNotEnoughScience, SignalEarnScience, SignalSpendScience, SignalEarnQarn, SignalSpendQarn,
               SignalBalanceWithRoundingUpdate>();
  // Nine settings tables come from assets. A new table has to be added to this list before a
  // service can ask for it.
  settings::BindAssets<IncomeSettings, DefaultParametersDatabase, DefaultCurrencyValuesDatabase,
                       HardCurrencyKeysDatabase, GameplayBonusesDatabase, NuvelConversionSettingsDatabase,
                       SkillPurchaseDatabase, ScienceExchangeDatabase, GameRewardsDatabase>(scope);
  // Four of the tables above are also tied to a remote config, each under its own type. The other
  // five, such as IncomeSettings, have only their asset here.
  net::BindRemoteConfig<GameplayBonusesDatabase>(scope, net::EConfigType::MergeBonus);
  net::BindRemoteConfig<NuvelConversionSettingsDatabase>(scope, net::EConfigType::NuvelConversion);
  net::BindRemoteConfig<ScienceExchangeDatabase>(scope, net::EConfigType::SciencePurchases);
  net::BindRemoteConfig<GameRewardsDatabase>(scope, net::EConfigType::ItemRewards);
  scope.Bind<WorkingUnitService>().As<IWorkingUnitService>();
  scope.Bind<NuvelUtils>().AsSelf();
  scope.Bind<NuvelCoefficientService>().AsSelf();
  // Bound under two interfaces: callers use the first, and the second lets it take part in the
  // step after the game is loaded.
  scope.Bind<BonusCatService>().As<IBonusCatService, core::IInitializeAfterGameLoad>();
  scope.Bind<CurrencyService>().As<ICurrencyService>();
  scope.Bind<ParameterService>().As<IParameterService>();

  ecs::BindSystems<WorkingUnitInitializeSystem, InitializeParameterSystem, CurrencyInitializeSystem,
                   GameBalanceAddedSystem, WalletBalanceAddedSystem, TotalBalanceAddedSystem>(scope);
}

void BindEconomyGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalItemProfit, SignalShowCurrencies, SignalDebitHardPlace, SignalScienceBought>();
  // The bonus icons are bound with the game, not with the project's tables, so project services
  // should not count on them.
  settings::BindAssets<BonuseStylesDatabase>(scope);
  scope.Bind<LevelUpRewardService>().AsSelf();
  scope.Bind<TrivialRewardService>().AsSelf();
  scope.Bind<HardCurrencyUseService>().As<IHardCurrencyUseService>();

  ecs::BindSystems<GameHolderInitializeSystem, GameCurrencyInitializeSystem, AddWorkingUnitSystem,
                   WorkingUnitBusyPlaceSystem, WorkingUnitsProgressSystem, RecalculateWorkingUnitIncomeSystem,
                   RemoveWorkingUnitSystem, PlayerLevelUpSystem, SetDiscountSystem,
                   SetAdditionalHangarsSystem, UnitSpeedTrailSystem>(scope);
}

void BindHardShop(engine::Scope& scope) {
  scope.Bind<HardShopService>().As<IHardShopService>();
  // Can be asked for both by its interface and as the class itself, unlike HardShopService, which
  // is bound by interface alone.
  scope.Bind<SciencePurchaseService>().As<ISciencePurchaseService>().AsSelf();
  ecs::BindSystems<CheckHardOnSciencePurchaseSystem, SciencePurchaseSystem>(scope);
}

}  // namespace economy
