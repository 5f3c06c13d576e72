/*
 * Ties a view to one entity. LinkTo registers the view and claims the listeners it adds, Leave
 * takes both away again, and OnEntityDestroyed forgets the entity without touching its lists.
 */
#include "ecs/LinkableView.h"

#include "engine/Log.h"

namespace ecs {

AnyLinkableView::~AnyLinkableView() {
  // The derived part is already gone here, so Clear can't be called.
  if (_entity) Leave();
}

void AnyLinkableView::LinkTo(ecs::Entity& entity) {
  if (_entity)
    throw std::logic_error(engine::TypeName(typeid(*this)) + " is still linked to " + _entity->ToString());
  if (!entity.IsEnabled()) throw std::logic_error("There is nothing to follow in " + entity.ToString());
  _entity = &entity;
  entity._views.push_back(this);

  const size_t before = entity._listeners.size();
  const auto claimListeners = [&] {
    for (size_t i = before; i < entity._listeners.size(); ++i) {
      if (!entity._listeners[i].View) entity._listeners[i].View = this;
    }
  };
  try {
    ListenTo(entity);
  } catch (...) {
    // Listeners added before the failure need their view too, or Leave wouldn't find them.
    claimListeners();
    Unlink();
    throw;
  }
  claimListeners();
}

void AnyLinkableView::Unlink() {
  if (!_entity) return;
  Leave();
  Clear();
}

void AnyLinkableView::Leave() {
  ecs::Entity& entity = *std::exchange(_entity, nullptr);
  std::erase(entity._views, this);
  for (size_t i = entity._listeners.size(); i-- > 0;) {
    if (entity._listeners[i].View == this) entity.RemoveListener(i);
  }
}

void AnyLinkableView::OnEntityDestroyed() {
  _entity = nullptr;
  engine::Guard(typeid(*this), [this] { Clear(); });
}

}  // namespace ecs
