/*
 * Passes the beginning, the movement and the end of a drag on to the drag processors. The systems
 * share the loop and the filter of ADragSystem and differ in the component that triggers them and
 * the method they call. The drag entity belongs to this chain until the ending system destroys it.
 */
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/board/IDragProcessor.h"
#include "features/board/inside/BoardSystems.h"

namespace board {

namespace {

class ADragSystem : public ecs::ReactiveSystemPooled<InputEntity> {
 public:
  ADragSystem(InputContext& input, const ecs::Matcher<InputEntity>& trigger,
              std::vector<IDragProcessor*> processors)
      : ReactiveSystemPooled(input, {trigger.Added()}), _processors(std::move(processors)) {}

 protected:
  // What one of them throws doesn't keep the drag from ending for the others.
  template <class TCall>
  void Each(TCall call) {
    for (IDragProcessor* processor : _processors) {
      engine::Guard(typeid(*processor), [&] { call(*processor); });
    }
  }

 private:
  // Keeps a drag that has been ended and destroyed from reaching the processors again through
  // another system.
  bool Filter(const InputEntity& drag) override { return drag.IsDrag() && !drag.IsDestroyed(); }

  const std::vector<IDragProcessor*> _processors;
};

class InputDragEndedSystem : public ADragSystem {
 public:
  InputDragEndedSystem(InputContext& input, std::vector<IDragProcessor*> processors)
      : ADragSystem(input, InputMatcher::DragEnd, std::move(processors)) {}

 private:
  void Execute(InputEntity& drag) override {
    Each([&](IDragProcessor& processor) { processor.OnEndDrag(drag); });
    // Comes after the processors, since they still read the origin and the target from the drag.
    drag.IsDestroyed(true);
  }
};

// Triggered by Position, which DragAndDropService replaces at each drag event of the view.
class InputDragSystem : public ADragSystem {
 public:
  InputDragSystem(InputContext& input, std::vector<IDragProcessor*> processors)
      : ADragSystem(input, InputMatcher::Position, std::move(processors)) {}

 private:
  void Execute(InputEntity& drag) override {
    Each([&](IDragProcessor& processor) { processor.OnDrag(drag); });
  }
};

class InputDragAddedSystem : public ADragSystem {
 public:
  InputDragAddedSystem(InputContext& input, std::vector<IDragProcessor*> processors)
      : ADragSystem(input, InputMatcher::Drag, std::move(processors)) {}

 private:
  void Execute(InputEntity& drag) override {
    Each([&](IDragProcessor& processor) { processor.OnBeginDrag(drag); });
  }
};

}  // namespace

void BindDragSystems(engine::Scope& scope) {
  ecs::BindSystems<InputDragEndedSystem, InputDragSystem, InputDragAddedSystem>(scope);
}

}  // namespace board
