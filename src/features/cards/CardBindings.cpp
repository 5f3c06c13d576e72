/*
 * Registers the cards feature in two steps. The project step declares the signals and binds the
 * tables, the service and the systems that go with them; the game step adds the windows, their
 * controllers and the systems that work with them. The game step builds on the first:
 * OnCardLevelUpSystem, for one, needs the CardsUpgradeDatabase bound there.
 */
#include "features/cards/CardBindings.h"

#include "engine/Scope.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardSignals.h"
#include "features/cards/CardStyles.h"
#include "features/cards/CoachSignals.h"
#include "features/cards/inside/CardRecoverySequence.h"
#include "features/cards/inside/CardService.h"
#include "features/cards/inside/CardSystems.h"
#include "features/cards/view/CardInfoController.h"
#include "features/cards/view/CardLevelUpController.h"
#include "features/cards/view/CardsListController.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace cards {

void BindCardsProject(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalSetCardLevelUp, SignalCardNotification, SignalCardsProgress,
               SignalAllCardsAvailableByType, SignalActivateCoach, SignalCoachSelected, SignalCoachActivated,
               SignalCoachEquiped>();
  settings::BindAssets<CardSettingsDatabase, CardsUpgradeDatabase, CoachTimersDatabase, CardStyleDatabase>(
      scope);
  // The styles have no such line: of the four tables, only these three are bound to a remote
  // config here.
  net::BindRemoteConfig<CardSettingsDatabase>(scope, net::EConfigType::CardsSettings);
  net::BindRemoteConfig<CardsUpgradeDatabase>(scope, net::EConfigType::CardsUpgrades);
  net::BindRemoteConfig<CoachTimersDatabase>(scope, net::EConfigType::CoachTimers);
  scope.Bind<CardRecoverySequence>().As<ICardRecoverySequence>();
  // Two interfaces, because the systems that check and send a level-up report back through
  // ICardLevelUp.
  scope.Bind<CardService>().As<ICardService, ICardLevelUp>();
  BindCardProjectSystems(scope);
  BindCardCommandProjectSystems(scope);
}

void BindCardsGame(engine::Scope& scope) {
  BindCardGameSystems(scope);
  BindCardCommandGameSystems(scope);
  ui::BindWindow<CardsListWindow>(scope);
  ui::BindWindow<CardInfoWindow>(scope);
  ui::BindWindow<CardLevelUpWindow>(scope);
  ui::BindUiView<CardsListController, CardsListView>(scope).As<ICardsListController>();
  ui::BindUiView<CardInfoController, CardInfoView>(scope).As<ICardInfoController>();
  // Needs no interface, since OnCardLevelUpSystem reaches this window by a signal and by its name.
  ui::BindUiView<CardLevelUpController, CardLevelUpView>(scope);
}

}  // namespace cards
