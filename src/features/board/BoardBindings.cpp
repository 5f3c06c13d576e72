/*
 * Registers the board's signals, settings, services and systems with a scope, in two steps. The
 * project part binds the settings and pictures with the hangar, item and box services. The game
 * part adds what play needs, such as dragging, merging and airdrops, and last the field, command
 * and drag systems.
 */
#include "features/board/BoardBindings.h"

#include "engine/ContentFolder.h"
#include "features/board/BoardSignals.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/board/inside/AutoMergeService.h"
#include "features/board/inside/BoardSystems.h"
#include "features/board/inside/BoxService.h"
#include "features/board/inside/BoxTimers.h"
#include "features/board/inside/DragServices.h"
#include "features/board/inside/HangarAmountService.h"
#include "features/board/inside/HangarsService.h"
#include "features/board/inside/ItemInteractService.h"
#include "features/board/inside/ItemService.h"
#include "features/board/inside/UpgradeItemService.h"
#include "features/board/inside/UseItemService.h"
#include "settings/Assets.h"

namespace board {

void BindBoardProject(engine::Scope& scope) {
  // Declared with the project, so it can be used before the game part is bound.
  scope.Signals().Declare<SignalOpenBox>();
  settings::BindAssets<ItemsDatabase, HangarsSettings, BoxesSettings, BoxesChances>(scope);
  // ReadAsset gives a plain list of sprites, which has to be wrapped in the database type by hand.
  scope.Bind<SpriteUnitsDatabase>().AsSelf().From([](engine::Scope&) {
    const auto file = engine::ContentFolder() / "pictures" / "cats.json";
    return new SpriteUnitsDatabase{settings::ReadAsset<std::vector<SpriteVo>>(file)};
  });
  scope.Bind<HangarsService>().As<IHangarsService>();
  scope.Bind<ItemService>().As<IItemService>();
  scope.Bind<BoxService>().As<IBoxService>();
}

void BindBoardGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalMergeUnit, SignalNewUnitLevel, SignalNewUnitMerged, SignalHangarUprgade,
               SignalTrashBinUse, SignalUnclockAutoMergeSwitcher>();
  // Bound as a listener too, so that changes of the player's level can reach it.
  scope.Bind<HangarAmountService>().As<IHangarAmountService, profile::IPlayerLevelListener>();
  scope.Bind<UpgradeItemService>().As<IUpgradeItemService>();
  scope.Bind<AirdropService>().Order(10);
  scope.Bind<BoxAutoOpeningService>();
  scope.Bind<DragAndDropService>().As<IDragAndDropService>();
  // ItemDragService is bound to the same interface below, so whoever uses IDragProcessor has to
  // expect more than one.
  scope.Bind<DragResolver>().As<IDragProcessor>();
  scope.Bind<HoverService>().As<IHoverService>();
  scope.Bind<ItemDragService>().As<IDragProcessor>();
  scope.Bind<UseItemService>().AsSelf();
  scope.Bind<ItemInteractService>().As<IItemInteractService>();
  scope.Bind<AutoMergeService>().AsSelf();

  BindFieldSystems(scope);
  BindCommandSystems(scope);
  BindDragSystems(scope);
}

}  // namespace board
