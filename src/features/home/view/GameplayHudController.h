/*
 * Builds a row of tabs and keeps track of the selected one. Initialize drops the handlers whose
 * window isn't bound, then goes through the styles in order and gives a new view to the handler it
 * finds for a style. After that a SignalOpenTab moves the selection, but only if the handler's
 * TryOpen returns true.
 */
#pragma once

#include "engine/Scope.h"
#include "features/board/BoardListeners.h"
#include "features/home/view/HudTabHandler.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"

namespace home {

class GameplayHudView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::UiListCollection<HudTabView> hudTabsCollection{this, "hudTabsCollection"};
};

// The tab bar, which all windows of its tabs share.
class GameplayHudController : public ui::UiController<GameplayHudView>,
                              public engine::IInitializable,
                              public board::IGameUnitDraggingListener {
 public:
  GameplayHudController(GameplayHudView& view, const HudTabsStylesDatabase& tabs,
                        std::vector<HudTabHandler*> handlers, engine::Scope& scope)
      : UiController(view), _tabs(tabs), _handlers(std::move(handlers)), _scope(scope) {}

  void Initialize() override;
  void OnDragging(bool isDragging) override;

 private:
  // Null when no handler is left for this tab; both callers check it.
  HudTabHandler* Find(EHudTab tab) const;
  void OnOpenTab(const SignalOpenTab& signal);

  const HudTabsStylesDatabase& _tabs;
  std::vector<HudTabHandler*> _handlers;
  engine::Scope& _scope;
  // Null until a tab has first been opened.
  HudTabHandler* _selected = nullptr;
  engine::Subscriptions _subscriptions;
};

}  // namespace home
