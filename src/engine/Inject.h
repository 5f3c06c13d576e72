#pragma once

#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

// What a constructor may ask a scope for:
//
//   IFoo&                       the object bound under IFoo; the scope doesn't start without it
//   IFoo*                       the same, or nullptr when nothing is bound
//   std::vector<IFoo*>          all of them, in binding order
//   Identified<IFoo, EId::A>    the one bound with this identifier
//   IdentifiedList<IFoo, EId::A>
//   Lazy<IFoo>                  asked for at first use: the way out of a circle
//   Factory<Foo>                makes new objects later: Create(arguments...) wires the other parameters

namespace engine {

class Scope;

template <class T, auto Id>
class Identified {
 public:
  explicit Identified(T& object) : _object(&object) {}
  operator T&() const { return *_object; }
  T& operator*() const { return *_object; }
  T* operator->() const { return _object; }

 private:
  T* _object;
};

template <class T, auto Id>
class IdentifiedList : public std::vector<T*> {
 public:
  explicit IdentifiedList(std::vector<T*> objects) : std::vector<T*>(std::move(objects)) {}
};

template <class T>
class Lazy {
 public:
  explicit Lazy(Scope& scope) : _scope(&scope) {}
  T& operator*() const;
  T* operator->() const { return &**this; }

 private:
  Scope* _scope;
  mutable T* _object = nullptr;
};

template <class T>
class Factory {
 public:
  explicit Factory(Scope& scope) : _scope(&scope) {}
  template <class... TArgs>
  std::unique_ptr<T> Create(TArgs&&... args) const;

 private:
  Scope* _scope;
};

namespace detail {

// How a parameter of each kind is supplied; the bodies stand in Scope.h.
template <class T>
struct Supply {
  static constexpr bool ByValue = false;
  static T& Get(Scope& scope);
};
template <class T>
struct Supply<T*> {
  static constexpr bool ByValue = true;
  static T* Get(Scope& scope);
};
template <class T>
struct Supply<std::vector<T*>> {
  static constexpr bool ByValue = true;
  static std::vector<T*> Get(Scope& scope);
};
template <class T, auto Id>
struct Supply<Identified<T, Id>> {
  static constexpr bool ByValue = true;
  static Identified<T, Id> Get(Scope& scope);
};
template <class T, auto Id>
struct Supply<IdentifiedList<T, Id>> {
  static constexpr bool ByValue = true;
  static IdentifiedList<T, Id> Get(Scope& scope);
};
template <class T>
struct Supply<Lazy<T>> {
  static constexpr bool ByValue = true;
  static Lazy<T> Get(Scope& scope);
};
template <class T>
struct Supply<Factory<T>> {
  static constexpr bool ByValue = true;
  static Factory<T> Get(Scope& scope);
};

// Stands for one constructor parameter and turns into whatever that parameter is.
template <class TOwner>
struct Parameter {
  Scope& Source;

  template <class T>
  requires(!Supply<std::remove_const_t<T>>::ByValue && !std::is_same_v<std::remove_const_t<T>, TOwner>)
  operator T&() const {
    return Supply<std::remove_const_t<T>>::Get(Source);
  }
  template <class T>
  requires(Supply<T>::ByValue) operator T() const { return Supply<T>::Get(Source); }
};

constexpr int MostParameters = 40;

template <class T, class TIndices, class... TArgs>
constexpr bool Accepts = false;
template <class T, size_t... Indices, class... TArgs>
constexpr bool Accepts<T, std::index_sequence<Indices...>, TArgs...> =
    std::is_constructible_v<T, TArgs...,
                            decltype(static_cast<void>(Indices), std::declval<Parameter<T>>())...>;

// How many parameters the constructor takes after the given arguments; -1 when none fits.
template <class T, int Count, class... TArgs>
constexpr int CountParameters() {
  if constexpr (std::is_aggregate_v<T>) {
    return 0;  // a plain record: C++20 would fill its fields too
  } else if constexpr (Accepts<T, std::make_index_sequence<Count>, TArgs...>) {
    return Count;
  } else if constexpr (Count < MostParameters) {
    return CountParameters<T, Count + 1, TArgs...>();
  } else {
    return -1;
  }
}

template <class T, size_t... Indices, class... TArgs>
T* ConstructWith(Scope& scope, std::index_sequence<Indices...>, TArgs&&... args) {
  (void)scope;
  // Braces, so that parameters are supplied from left to right.
  return new T{std::forward<TArgs>(args)..., (static_cast<void>(Indices), Parameter<T>{scope})...};
}

}  // namespace detail

template <class T>
constexpr bool IsWired = detail::CountParameters<T, 0>() >= 0;

template <class T, class... TArgs>
T* Construct(Scope& scope, TArgs&&... args) {
  constexpr int count = detail::CountParameters<T, 0, TArgs&&...>();
  static_assert(count >= 0,
                "no constructor of this class takes these arguments and then only what a scope supplies");
  return detail::ConstructWith<T>(scope, std::make_index_sequence<static_cast<size_t>(count)>(),
                                  std::forward<TArgs>(args)...);
}

template <class T>
template <class... TArgs>
std::unique_ptr<T> Factory<T>::Create(TArgs&&... args) const {
  return std::unique_ptr<T>(Construct<T>(*_scope, std::forward<TArgs>(args)...));
}

}  // namespace engine
