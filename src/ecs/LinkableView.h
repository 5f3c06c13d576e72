#pragma once

#include "ecs/Entity.h"

namespace ecs {

// The untyped side of a linked view.
class AnyLinkableView {
 public:
  AnyLinkableView() = default;
  AnyLinkableView(const AnyLinkableView&) = delete;

  bool IsLinked() const { return _entity != nullptr; }
  void Unlink();

 protected:
  // Leaves the entity; what the view shows goes with the view.
  virtual ~AnyLinkableView();

  void LinkTo(ecs::Entity& entity);
  virtual void ListenTo(ecs::Entity& entity) = 0;
  // Empties what the view shows, when it is unlinked or its entity is destroyed.
  virtual void Clear() = 0;

  ecs::Entity* _entity = nullptr;

 private:
  friend class ecs::Entity;
  void OnEntityDestroyed();
  void Leave();
};

// Makes any object a view that follows one entity at a time, whatever it looks like:
//
//   class CardView : public ui::View, public ecs::LinkableView<CardEntity>, public ILevelAddedListener { ...
//   };
template <class TEntity>
class LinkableView : public AnyLinkableView {
 public:
  TEntity* Entity() const { return static_cast<TEntity*>(_entity); }

  // An error while the view is still linked.
  void Link(TEntity& entity) { LinkTo(entity); }
  // From whatever entity it was linked to, if any.
  void Relink(TEntity& entity) {
    Unlink();
    LinkTo(entity);
  }

 protected:
  // Adds the view as a listener of what it shows, and shows the present values. The listeners end with the
  // link.
  virtual void Listen(TEntity& entity) = 0;

 private:
  void ListenTo(ecs::Entity& entity) final { Listen(static_cast<TEntity&>(entity)); }
};

}  // namespace ecs
