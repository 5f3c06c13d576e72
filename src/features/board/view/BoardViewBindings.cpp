/*
 * Registers the board's views, controllers, settings and effects with the scope. Nothing is
 * created by hand here; each class names what it needs in its constructor.
 */
#include "features/board/view/BoardViewBindings.h"

#include "features/board/view/DragableHangarController.h"
#include "features/board/view/HangarsFieldController.h"
#include "features/board/view/HangarsFxController.h"
#include "features/board/view/UnitUnlockController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace board {

void BindBoardViews(engine::Scope& scope) {
  settings::BindAssets<ItemTintSettings, UnlockedUnitAnimationDatabase>(scope);
  scope.Bind<ui::FxPool<HiddenItemImagesView>>().AsSelf();
  // Bound under both its interface, which UseItemService asks for, and its own type.
  scope.Bind<HangarVisualService>().As<IHangarVisualService>().AsSelf();
  ui::BindUiView<HangarsFieldController, HangarsFieldView>(scope)
      .As<IHangarsFieldController, IHangarOfferButton, IGameStateListener>()
      .WithId(ui::EScreenPart::Hangars)
      .As<ui::AnyUiController>();
  // Both this controller and the hangars' one are bound as AnyUiController, so the screen part's
  // id tells them apart.
  ui::BindUiView<DragableHangarController, DragableHangarView>(scope)
      .As<IDragProcessor>()
      .WithId(ui::EScreenPart::DraggedUnit)
      .As<ui::AnyUiController>();
  scope.Bind<HangarsFxController>();
  scope.Bind<UnlockedUnitVisualService>().AsSelf();
  ui::BindWindow<UnitUnlockWindow>(scope);
  ui::BindUiView<UnitUnlockController, UnitUnlockView>(scope);
}

}  // namespace board
