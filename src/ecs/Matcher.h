#pragma once

#include <cstdint>

namespace ecs {

// One bit for each component of a context.
using ComponentMask = std::uint64_t;

constexpr ComponentMask Bit(int component) { return ComponentMask{1} << component; }

enum class EGroupEvent { Added, Removed, AddedOrRemoved };

// Which entities are meant: those with all of some components, any of others and none of yet others.
struct AnyMatcher {
  ComponentMask All = 0;
  ComponentMask Any = 0;
  ComponentMask None = 0;

  constexpr bool Matches(ComponentMask components) const {
    return (components & All) == All && (Any == 0 || (components & Any) != 0) && (components & None) == 0;
  }
  constexpr bool operator==(const AnyMatcher&) const = default;
};

// What a system waits for: entities that begin to match, or cease to. A component that is replaced counts as
// both.
struct AnyTrigger {
  AnyMatcher Watched;
  EGroupEvent Event;
};
template <class TEntity>
struct Trigger : AnyTrigger {};

template <class TEntity>
struct Matcher : AnyMatcher {
  // CardMatcher::AllOf(CardMatcher::Id, CardMatcher::Active).NoneOf(CardMatcher::Destroyed)
  template <class... TMatchers>
  constexpr Matcher AnyOf(const TMatchers&... matchers) const {
    return {All, Any | (matchers.All | ...), None};
  }
  template <class... TMatchers>
  constexpr Matcher NoneOf(const TMatchers&... matchers) const {
    return {All, Any, None | (matchers.All | ...)};
  }

  constexpr Trigger<TEntity> Added() const { return {*this, EGroupEvent::Added}; }
  constexpr Trigger<TEntity> Removed() const { return {*this, EGroupEvent::Removed}; }
  constexpr Trigger<TEntity> AddedOrRemoved() const { return {*this, EGroupEvent::AddedOrRemoved}; }
};

// What the matchers of every context begin with.
template <class TEntity>
struct Matchers {
  static constexpr Matcher<TEntity> Of(int component) { return {Bit(component), 0, 0}; }
  template <class... TMatchers>
  static constexpr Matcher<TEntity> AllOf(const TMatchers&... matchers) {
    return {(matchers.All | ...), 0, 0};
  }
  template <class... TMatchers>
  static constexpr Matcher<TEntity> AnyOf(const TMatchers&... matchers) {
    return {0, (matchers.All | ...), 0};
  }
};

}  // namespace ecs
