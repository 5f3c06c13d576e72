/*
 * Registers the events feature with a scope: its databases, the button handlers, the window and
 * the view with its controller.
 */
#include "features/events/EventsBindings.h"

#include "features/events/view/EventsController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace events {

void BindEventsGame(engine::Scope& scope) {
  settings::BindAssets<EventsTypeDatabase, EventsStyleDatabase>(scope);
  // Bound under the shared interface, so whoever takes IEventsElement need not know the handler
  // classes.
  scope.Bind<SpinButtonEventHandler>().As<IEventsElement>();
  scope.Bind<TournamentButtonEventHandler>().As<IEventsElement>();
  scope.Bind<BingoButtonEventHandler>().As<IEventsElement>();
  ui::BindWindow<EventsWindow>(scope);
  ui::BindUiView<EventsController, EventsView>(scope);
}

}  // namespace events
