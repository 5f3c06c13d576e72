#pragma once

#include "engine/Hooks.h"
#include "engine/Inject.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "engine/Tweens.h"

namespace engine {

class FrameLoop;

// A set of objects that live and end together, and find each other by the interfaces they are bound under.
// The project's scope lives as long as the process; each scene has one below it, which also finds everything
// of the project's.
//
//   scope.Bind<CardService>().As<ICardService>().Eager();
//   scope.Bind<SoundsManager>().AsSelf().InitializeOrder(-90);
//
// A class lists what it needs as its constructor's parameters, see Inject.h. One object is made for each
// binding: when it is first asked for, or when the scope starts if it is eager or has hooks (Hooks.h). Every
// scope also offers its own SignalBus, Timers and Tweens, itself, and the FrameLoop.
class Scope {
 public:
  Scope(std::string name, FrameLoop& loop);
  Scope(std::string name, Scope& parent);
  Scope(const Scope&) = delete;
  ~Scope();

  const std::string& Name() const { return _name; }
  SignalBus& Signals() { return _signals; }

  template <class T>
  class Binder;

  template <class T>
  Binder<T> Bind();

  // Binds an object that somebody else owns, under the named interfaces.
  template <class... TInterfaces, class T>
  void BindInstance(T& object);

  // Replaces whatever answers for TInterface in this scope.
  template <class TInterface, class T>
  void RebindInstance(T& object);

  // TInterface becomes what factory(scope) returns when it is first asked for; when that is nullptr, the
  // former object stays. The scope doesn't delete the new one.
  template <class TInterface, class TFactory>
  void RebindValue(TFactory factory);

  // Makes the eager objects and those with hooks, then initialises them. A class that can't be made ends the
  // start with an exception; what an Initialize throws is logged, and the next one runs.
  void Start();
  bool IsStarted() const { return _isStarted; }
  // Disposes in reverse, then deletes in reverse order of making. The destructor does it if nobody has.
  void End();

  template <class T>
  T& Get() {
    return *static_cast<T*>(Need(Key<T>()));
  }
  template <class T, class TId>
  T& Get(TId id) {
    return *static_cast<T*>(Need(Key<T>(id)));
  }
  // nullptr when nothing is bound.
  template <class T>
  T* Find() {
    return static_cast<T*>(Search(Key<T>()));
  }
  // All that is bound under T: the parents' first, each scope's in binding order.
  template <class T>
  std::vector<T*> All() {
    return AllAs<T>(Key<T>(), true);
  }
  template <class T, class TId>
  std::vector<T*> All(TId id) {
    return AllAs<T>(Key<T>(id), true);
  }
  // The same without the parents'.
  template <class T>
  std::vector<T*> AllOwn() {
    return AllAs<T>(Key<T>(), false);
  }

 private:
  friend class FrameLoop;

  static constexpr int NoId = -1;
  struct ContractKey {
    const std::type_info* Type;
    int Id;
    bool operator==(const ContractKey&) const = default;
  };
  struct ContractHash {
    size_t operator()(const ContractKey& key) const {
      return std::hash<const void*>()(key.Type) ^ (static_cast<size_t>(key.Id + 1) << 4);
    }
  };
  template <class T>
  static ContractKey Key() {
    return {&typeid(T), NoId};
  }
  template <class T, class TId>
  static ContractKey Key(TId id) {
    return {&typeid(T), static_cast<int>(id)};
  }

  // A class seen as one of its bases.
  using Cast = void* (*)(void*);
  template <class T, class TBase>
  static void* CastTo(void* object) {
    return static_cast<TBase*>(static_cast<T*>(object));
  }
  template <class T, class THook>
  static THook* HookOf(void* object) {
    if constexpr (std::is_base_of_v<THook, T>) {
      return static_cast<THook*>(static_cast<T*>(object));
    } else {
      return nullptr;
    }
  }
  struct ObjectHooks {
    IInitializable* Initialize = nullptr;
    ITickable* Tick = nullptr;
    IFixedTickable* FixedTick = nullptr;
    ILateTickable* LateTick = nullptr;
    IDisposable* Dispose = nullptr;
    ILateDisposable* LateDispose = nullptr;
  };
  template <class T>
  static ObjectHooks HooksOf(void* object) {
    return {HookOf<T, IInitializable>(object), HookOf<T, ITickable>(object),
            HookOf<T, IFixedTickable>(object), HookOf<T, ILateTickable>(object),
            HookOf<T, IDisposable>(object),    HookOf<T, ILateDisposable>(object)};
  }
  template <class T>
  static constexpr bool HasHooks =
      std::is_base_of_v<IInitializable, T> || std::is_base_of_v<ITickable, T> ||
      std::is_base_of_v<IFixedTickable, T> || std::is_base_of_v<ILateTickable, T> ||
      std::is_base_of_v<IDisposable, T> || std::is_base_of_v<ILateDisposable, T>;

  struct Binding {
    const std::type_info* Class = nullptr;
    std::function<void*(Scope&)> Create;
    void (*Delete)(void*) = nullptr;
    ObjectHooks (*Hooks)(void*) = nullptr;
    int Id = NoId;
    int InitializeOrder = 0;
    int Order = 0;
    bool IsEager = false;
    bool IsBeingMade = false;
    void* Object = nullptr;
  };
  struct Contract {
    Binding* Source;
    Cast As;
  };

  Binding& AddBinding(const std::type_info& type);
  void AddContract(ContractKey key, Contract contract) { _contracts[key].push_back(contract); }
  void* Make(Binding& binding);
  void* Search(ContractKey key);
  void* Need(ContractKey key);
  template <class T>
  std::vector<T*> AllAs(ContractKey key, bool withParents) {
    std::vector<void*> found;
    Collect(key, withParents, found);
    std::vector<T*> result;
    result.reserve(found.size());
    for (void* object : found) result.push_back(static_cast<T*>(object));
    return result;
  }
  void Collect(ContractKey key, bool withParents, std::vector<void*>& found);
  void BindOwnServices();

  void Tick();
  void FixedTick();
  void LateTick();

  const std::string _name;
  FrameLoop& _loop;
  Scope* const _parent;
  SignalBus _signals;
  Timers _timers;
  Tweens _tweens;

  std::vector<std::unique_ptr<Binding>> _bindings;
  std::unordered_map<ContractKey, std::vector<Contract>, ContractHash> _contracts;
  std::vector<Binding*> _made;    // in the order they were made
  std::vector<Binding*> _hooked;  // by Order, then as they were bound
  struct Hook {
    const std::type_info* Class;
    ObjectHooks Hooks;
  };
  std::vector<Hook> _ticks, _fixedTicks, _lateTicks;
  bool _isStarted = false;
  bool _isEnded = false;
};

template <class T>
class Scope::Binder {
 public:
  Binder(Scope& scope, Binding& binding) : _scope(scope), _binding(binding) {}

  // Under these interfaces. With an identifier, name it first.
  template <class... TInterfaces>
  Binder& As() {
    static_assert((std::is_base_of_v<TInterfaces, T> && ...), "the class doesn't implement this interface");
    (_scope.AddContract({&typeid(TInterfaces), _binding.Id}, {&_binding, &CastTo<T, TInterfaces>}), ...);
    return *this;
  }
  Binder& AsSelf() { return As<T>(); }
  template <class TId>
  Binder& WithId(TId id) {
    _binding.Id = static_cast<int>(id);
    return *this;
  }
  Binder& Eager() {
    _binding.IsEager = true;
    return *this;
  }
  // For every hook of the class.
  Binder& Order(int order) {
    _binding.Order = order;
    _binding.InitializeOrder = order;
    return *this;
  }
  Binder& InitializeOrder(int order) {
    _binding.InitializeOrder = order;
    return *this;
  }
  // Given to the constructor before what the scope supplies.
  template <class... TArgs>
  Binder& With(TArgs... args) {
    _binding.Create = [args...](Scope& scope) -> void* { return Construct<T>(scope, args...); };
    return *this;
  }
  // Made by a function that gets the scope and returns a new object.
  template <class TFactory>
  Binder& From(TFactory factory) {
    _binding.Create = [factory](Scope& scope) -> void* { return static_cast<T*>(factory(scope)); };
    return *this;
  }

 private:
  Scope& _scope;
  Binding& _binding;
};

template <class T>
Scope::Binder<T> Scope::Bind() {
  Binding& binding = AddBinding(typeid(T));
  if constexpr (IsWired<T>) {
    binding.Create = [](Scope& scope) -> void* { return Construct<T>(scope); };
  }
  binding.Delete = [](void* object) { delete static_cast<T*>(object); };
  binding.Hooks = &HooksOf<T>;
  binding.IsEager = HasHooks<T>;
  return Binder<T>(*this, binding);
}

template <class... TInterfaces, class T>
void Scope::BindInstance(T& object) {
  Binding& binding = AddBinding(typeid(T));
  binding.Object = &object;
  (AddContract(Key<TInterfaces>(), {&binding, &CastTo<T, TInterfaces>}), ...);
}

template <class TInterface, class T>
void Scope::RebindInstance(T& object) {
  _contracts.erase(Key<TInterface>());
  BindInstance<TInterface>(object);
}

template <class TInterface, class TFactory>
void Scope::RebindValue(TFactory factory) {
  TInterface& former = Get<TInterface>();
  _contracts.erase(Key<TInterface>());
  Binding& binding = AddBinding(typeid(TInterface));
  binding.Create = [&former, factory](Scope& scope) -> void* {
    TInterface* made = factory(scope);
    return made ? made : &former;
  };
  binding.Delete = [](void*) {};
  AddContract(Key<TInterface>(), {&binding, &CastTo<TInterface, TInterface>});
}

namespace detail {
template <class T>
T& Supply<T>::Get(Scope& scope) {
  return scope.Get<T>();
}
template <class T>
T* Supply<T*>::Get(Scope& scope) {
  return scope.Find<T>();
}
template <class T>
std::vector<T*> Supply<std::vector<T*>>::Get(Scope& scope) {
  return scope.All<T>();
}
template <class T, auto Id>
Identified<T, Id> Supply<Identified<T, Id>>::Get(Scope& scope) {
  return Identified<T, Id>(scope.Get<T>(Id));
}
template <class T, auto Id>
IdentifiedList<T, Id> Supply<IdentifiedList<T, Id>>::Get(Scope& scope) {
  return IdentifiedList<T, Id>(scope.All<T>(Id));
}
template <class T>
Lazy<T> Supply<Lazy<T>>::Get(Scope& scope) {
  return Lazy<T>(scope);
}
template <class T>
Factory<T> Supply<Factory<T>>::Get(Scope& scope) {
  return Factory<T>(scope);
}
}  // namespace detail

template <class T>
T& Lazy<T>::operator*() const {
  if (!_object) _object = &_scope->Get<T>();
  return *_object;
}

}  // namespace engine
