/*
 * Finds, makes and ends the objects of one scope. A request goes through Need or Search, which
 * climbs from this scope towards the root, and then to Make, which creates the object in the scope
 * that holds the binding. Start makes the eager objects and sorts their hooks into the lists that
 * the tick methods walk. End undoes this with the help of _hooked and _made, which keep the orders
 * of hooks and of making.
 */
#include "engine/Scope.h"

#include "engine/FrameLoop.h"

namespace engine {

Scope::Scope(std::string name, FrameLoop& loop)
    : _name(std::move(name)), _loop(loop), _parent(nullptr), _timers(loop) {
  BindOwnServices();
  BindInstance<FrameLoop>(loop);
  _loop.Join(*this);
}

// The parent has to outlive this scope: lookups and signals not declared here go up to it through
// plain pointers.
Scope::Scope(std::string name, Scope& parent)
    : _name(std::move(name)),
      _loop(parent._loop),
      _parent(&parent),
      _signals(&parent._signals),
      _timers(parent._loop) {
  BindOwnServices();
  _loop.Join(*this);
}

Scope::~Scope() { End(); }

// Bound instances get no Create, Delete or Hooks, so these members of the scope are neither hooked
// by Start nor deleted by End.
void Scope::BindOwnServices() {
  BindInstance<Scope>(*this);
  BindInstance<SignalBus>(_signals);
  BindInstance<Timers>(_timers);
  BindInstance<Tweens>(_tweens);
}

// Each Binding has its own allocation, so the pointers in contracts, _made and _hooked stay valid
// while _bindings grows.
Scope::Binding& Scope::AddBinding(const std::type_info& type) {
  _bindings.push_back(std::make_unique<Binding>());
  _bindings.back()->Class = &type;
  return *_bindings.back();
}

void* Scope::Make(Binding& binding) {
  if (binding.Object) return binding.Object;
  // The classes being made right now, for the text of an error.
  thread_local std::vector<const std::type_info*> path;
  const auto pathText = [] {
    std::string text;
    for (const std::type_info* type : path) text += TypeName(*type) + " -> ";
    return text;
  };
  // When A needs B and B needs A, the second request for A finds it still being made, and the text
  // reads "A -> B -> A".
  if (binding.IsBeingMade) {
    throw std::logic_error("[" + _name + "] Constructors need each other: " + pathText() +
                           TypeName(*binding.Class));
  }
  if (!binding.Create) {
    throw std::logic_error("[" + _name + "] " + TypeName(*binding.Class) +
                           " has no constructor that takes only what a scope supplies");
  }
  // The destructor also runs when a constructor throws, so the mark and the path are restored and
  // a later request can try again.
  struct Making {
    explicit Making(Binding& binding) : Of(binding) {
      Of.IsBeingMade = true;
      path.push_back(Of.Class);
    }
    ~Making() {
      Of.IsBeingMade = false;
      path.pop_back();
    }
    Binding& Of;
  } making(binding);
  binding.Object = binding.Create(*this);
  // Recorded after Create returns: whatever the constructor asked for stands earlier in _made and
  // so is deleted later than this object.
  _made.push_back(&binding);
  return binding.Object;
}

void* Scope::Search(ContractKey key) {
  for (Scope* scope = this; scope; scope = scope->_parent) {
    const auto found = scope->_contracts.find(key);
    if (found == scope->_contracts.end()) continue;
    // Only the nearest scope that knows the key counts. One binding here hides two in the parent,
    // but two here are an error.
    if (found->second.size() > 1) {
      throw std::logic_error("[" + scope->_name + "] " + TypeName(*key.Type) + " is bound " +
                             std::to_string(found->second.size()) + " times, but one was asked for");
    }
    const Contract& contract = found->second.front();
    // Made by the scope that owns the binding, so a parent's object gets its needs from the parent
    // and upwards, not from the scope that asked.
    return contract.As(scope->Make(*contract.Source));
  }
  return nullptr;
}

void* Scope::Need(ContractKey key) {
  void* object = Search(key);
  if (object) return object;
  std::string text = "[" + _name + "] Nothing is bound for " + TypeName(*key.Type);
  if (key.Id != NoId) text += " with the identifier " + std::to_string(key.Id);
  for (const auto& binding : _bindings) {
    if (binding->IsBeingMade) text += ", needed by " + TypeName(*binding->Class);
  }
  throw std::logic_error(text);
}

void Scope::Collect(ContractKey key, bool withParents, std::vector<void*>& found) {
  if (_parent && withParents) _parent->Collect(key, true, found);
  const auto contracts = _contracts.find(key);
  if (contracts == _contracts.end()) return;
  for (const Contract& contract : contracts->second) found.push_back(contract.As(Make(*contract.Source)));
}

void Scope::Start() {
  std::vector<Binding*> hooked;
  // Counted by index, since a constructor that gets the scope may bind more classes during Make;
  // the same loop reaches those too.
  for (size_t i = 0; i < _bindings.size(); ++i) {
    Binding& binding = *_bindings[i];
    if (binding.IsEager) Make(binding);
    if (binding.Object && binding.Hooks) hooked.push_back(&binding);
  }

  // Stable, so equal orders keep the order of binding.
  std::stable_sort(hooked.begin(), hooked.end(),
                   [](const Binding* a, const Binding* b) { return a->Order < b->Order; });
  for (const Binding* binding : hooked) {
    const Hook hook{binding->Class, binding->Hooks(binding->Object)};
    if (hook.Hooks.Tick) _ticks.push_back(hook);
    if (hook.Hooks.FixedTick) _fixedTicks.push_back(hook);
    if (hook.Hooks.LateTick) _lateTicks.push_back(hook);
  }

  // They end in the reverse of this order, not of that for initialising.
  _hooked = hooked;
  // With InitializeOrder(-90) alone, a class initialises before those at 0 but still ticks among
  // them, as its Order stays 0.
  std::stable_sort(hooked.begin(), hooked.end(), [](const Binding* a, const Binding* b) {
    return a->InitializeOrder < b->InitializeOrder;
  });
  for (const Binding* binding : hooked) {
    if (auto* object = binding->Hooks(binding->Object).Initialize) {
      Guard(*binding->Class, [object] { object->Initialize(); });
    }
  }
  _isStarted = true;
}

void Scope::End() {
  // Set before any work, so the destructor does nothing after an explicit End, nor does an End
  // called from a Dispose.
  if (std::exchange(_isEnded, true)) return;
  _loop.Leave(*this);
  for (auto binding = _hooked.rbegin(); binding != _hooked.rend(); ++binding) {
    if (auto* object = (*binding)->Hooks((*binding)->Object).Dispose) {
      Guard(*(*binding)->Class, [object] { object->Dispose(); });
    }
  }
  // A second pass, so every Dispose has run before the first LateDispose.
  for (auto binding = _hooked.rbegin(); binding != _hooked.rend(); ++binding) {
    if (auto* object = (*binding)->Hooks((*binding)->Object).LateDispose) {
      Guard(*(*binding)->Class, [object] { object->LateDispose(); });
    }
  }
  for (auto binding = _made.rbegin(); binding != _made.rend(); ++binding) {
    (*binding)->Delete(std::exchange((*binding)->Object, nullptr));
  }
  _made.clear();
}

// Each hook has its own Guard, so one that throws doesn't take the tick from those after it.
void Scope::Tick() {
  for (const Hook& hook : _ticks) Guard(*hook.Class, [&] { hook.Hooks.Tick->Tick(); });
}

void Scope::FixedTick() {
  for (const Hook& hook : _fixedTicks) Guard(*hook.Class, [&] { hook.Hooks.FixedTick->FixedTick(); });
}

void Scope::LateTick() {
  for (const Hook& hook : _lateTicks) Guard(*hook.Class, [&] { hook.Hooks.LateTick->LateTick(); });
}

}  // namespace engine
