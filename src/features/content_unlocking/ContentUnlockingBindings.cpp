/*
 * Binds the unlocking service, its database and its window into the game's scope.
 */
#include "features/content_unlocking/ContentUnlockingBindings.h"

#include "features/content_unlocking/inside/GameContentUnlockedService.h"
#include "features/content_unlocking/view/ContentUnlockedController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace content_unlocking {

void BindContentUnlockingGame(engine::Scope& scope) {
  scope.Signals().Declare<ui::SignalContentUnlocked, SignalShowContentUnlocked>();
  settings::BindAssets<GameContentDatabase>(scope);
  // Its Initialize already fires SignalContentUnlocked for content reached earlier, so the order
  // decides which listeners hear that.
  scope.Bind<GameContentUnlockedService>()
      .As<IGameContentUnlockedService, profile::IPlayerLevelListener>()
      .InitializeOrder(999);
  ui::BindWindow<ContentUnlockedWindow>(scope);
  ui::BindUiView<ContentUnlockedController, ContentUnlockedView>(scope);
}

}  // namespace content_unlocking
