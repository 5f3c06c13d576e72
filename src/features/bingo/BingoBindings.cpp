/*
 * Registers the bingo with two scopes. The project gets the season and item tables, the signals
 * about season and crafting, the recovery sequence and the command systems. The game gets the
 * looks, the services, the recipe and item systems, the card viewer and the windows.
 */
#include "features/bingo/BingoBindings.h"

#include "features/bingo/inside/BingoInventoryService.h"
#include "features/bingo/inside/BingoNftRecoverySequence.h"
#include "features/bingo/inside/BingoService.h"
#include "features/bingo/inside/BingoSystems.h"
#include "features/bingo/view/BingoController.h"
#include "features/bingo/view/BingoNftCardViewerView.h"
#include "features/bingo/view/BingoNftDetailController.h"
#include "features/bingo/view/BingoNftInventoryController.h"
#include "features/bingo/view/BingoPopups.h"
#include "features/bingo/view/ConfirmCraftController.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace bingo {

void BindBingoProject(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalBingoSeasonInfo, SignalBingoSeasonState, SignalBingoReadyForCraft,
               SignalRefreshBingoNftRecipes, SignalBingoLineCollect, SignalBingoAllLinesCollect>();
  settings::BindAssets<BingoSeasonsDatabase, BingoItemsDatabase>(scope);
  // The season table alone is tied to a remote config besides its asset; the items have only the
  // asset here.
  net::BindRemoteConfig<BingoSeasonsDatabase>(scope, net::EConfigType::BingoSeasons);
  scope.Bind<BingoNftRecoverySequence>().As<IBingoNftRecoverySequence>();
  BindBingoCommandSystems(scope);
}

void BindBingoGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalOpenBingoNftDetail, SignalConfirmCraftAlert>();
  settings::BindAssets<BingoItemIconsDatabase, BingoItemStyleDatabase, BingoInfoContentDatabase>(scope);
  scope.Bind<BingoService>().As<IBingoService>();
  scope.Bind<BingoInventoryService>().As<IBingoInventoryService>();
  BindBingoRecipeSystems(scope);
  BindBingoItemSystems(scope);

  // The viewer is built under the Ui canvas, and whoever shows it moves it with
  // CardTransform().SetParent. The cast hands Construct a plain ui::Node pointer as the parent.
  scope.Bind<BingoNftCardViewerView>().As<IBingoNftCardViewerView>().From([](engine::Scope& own) {
    return engine::Construct<BingoNftCardViewerView>(own,
                                                     static_cast<ui::Node*>(&own.Get<ui::Canvases>().Ui));
  });
  // Each window is bound together with its controller and view, so a new one needs both lines.
  ui::BindWindow<BingoWindow>(scope);
  // Also bound as IBingoController, through which the systems can fill the window without knowing
  // its controller.
  ui::BindUiView<BingoController, BingoView>(scope).As<IBingoController>();
  ui::BindWindow<BingoNftInventoryWindow>(scope);
  ui::BindUiView<BingoNftInventoryController, BingoNftInventoryView>(scope)
      .As<IBingoNftInventoryController>();
  ui::BindWindow<BingoNftDetailWindow>(scope);
  ui::BindUiView<BingoNftDetailController, BingoNftDetailView>(scope);
  ui::BindWindow<ConfirmCraftWindow>(scope);
  ui::BindUiView<ConfirmCraftController, ConfirmCraftView>(scope);
  ui::BindWindow<BingoInfoWindow>(scope);
  ui::BindUiView<BingoInfoController, BingoInfoView>(scope);
  ui::BindWindow<BingoSeasonStartWindow>(scope);
  ui::BindUiView<BingoSeasonStartController, BingoSeasonStartView>(scope);
}

}  // namespace bingo
