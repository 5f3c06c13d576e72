/*
 * Decides whether a single appearance condition of an offer holds, with one strategy for each
 * kind. Most strategies wait for a signal and the location one compares on each tick; either way
 * the callback carries no answer and only makes the listener go through its offers again. The
 * wanted value comes as text from the offer's settings and is parsed anew with each question.
 */
#pragma once

#include "core/BigDecimal.h"
#include "core/ITimeService.h"
#include "core/TimeSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/BoardSignals.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/MembershipSignals.h"
#include "features/offers/OfferDatabases.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"

// What offers wait for.
namespace offers {

// The listener picks the strategy by its key and takes the first match, so a second one with the
// same key would never be asked. A new kind of condition needs a strategy here and a place in the
// listener's list.
class IOfferConditionStrategy {
 public:
  virtual ~IOfferConditionStrategy() = default;
  virtual EOfferAppearanceCondition OfferAppearanceCondition() const = 0;
  // Calls back whenever the answer may be another one.
  virtual void Initialize(std::function<void()> callback) = 0;
  // Throws when the value is no whole number.
  virtual bool IsSatisfied(const std::string& value) const = 0;
};

// Text that can't be parsed throws instead of counting as 0, because a minimum of 0 would hold for
// nearly everybody and show the offer at once.
inline std::int64_t ParseCondition(const std::string& value) {
  if (const auto number = core::BigInteger::Parse(value)) return number->To<std::int64_t>();
  throw std::invalid_argument("\"" + value + "\" is no whole number");
}

// Asks again with each signal of this type.
template <EOfferAppearanceCondition Key, class TSignal>
class AOfferConditionStrategy : public IOfferConditionStrategy {
 public:
  explicit AOfferConditionStrategy(engine::SignalBus& bus) : _bus(bus) {}

  // Comes from the template argument and is final, so that the key and the signal are chosen
  // together in the base class list.
  EOfferAppearanceCondition OfferAppearanceCondition() const final { return Key; }
  void Initialize(std::function<void()> callback) final {
    // The signal's content isn't read. IsSatisfied looks at the current state instead, so whoever
    // fires the signal must have updated that state first. There is one subscription member, hence
    // one callback for each strategy.
    _signal = _bus.Subscribe<TSignal>([callback = std::move(callback)](const TSignal&) { callback(); });
  }

 private:
  engine::SignalBus& _bus;
  engine::Subscription _signal;
};

// A minimum for the highest unit level: with "5", levels 5 and 6 pass and 4 doesn't.
class CatLevelOfferConditionStrategy
    : public AOfferConditionStrategy<EOfferAppearanceCondition::CatLevel, board::SignalNewUnitLevel> {
 public:
  CatLevelOfferConditionStrategy(engine::SignalBus& bus, profile::PlayerProfileContext& player)
      : AOfferConditionStrategy(bus), _player(player) {}
  bool IsSatisfied(const std::string& value) const override {
    return _player.MaxUnitLevel().Value >= ParseCondition(value);
  }

 private:
  profile::PlayerProfileContext& _player;
};

// A minimum as well, so a player who gains several levels before the next question still passes.
class ProfileLevelOfferConditionStrategy
    : public AOfferConditionStrategy<EOfferAppearanceCondition::ProfileLevel, profile::SignalLevelUp> {
 public:
  ProfileLevelOfferConditionStrategy(engine::SignalBus& bus, profile::PlayerProfileContext& player)
      : AOfferConditionStrategy(bus), _player(player) {}
  bool IsSatisfied(const std::string& value) const override {
    return _player.PlayerLevel().Value >= ParseCondition(value);
  }

 private:
  profile::PlayerProfileContext& _player;
};

// No signal tells of every move.
class LocationLevelOfferConditionStrategy : public IOfferConditionStrategy, public engine::ITickable {
 public:
  explicit LocationLevelOfferConditionStrategy(profile::PlayerProfileContext& player) : _player(player) {}

  EOfferAppearanceCondition OfferAppearanceCondition() const override {
    return EOfferAppearanceCondition::LocationLevel;
  }
  // Must run before a tick that sees a new level, since calling an empty std::function throws.
  void Initialize(std::function<void()> callback) override { _callback = std::move(callback); }
  bool IsSatisfied(const std::string& value) const override {
    return _player.LocationLevel().Value >= ParseCondition(value);
  }
  void Tick() override {
    // No location level counts as 0, which is also the starting value of _level, so nothing is
    // reported until a level other than 0 turns up.
    const int level = _player.HasLocationLevel() ? _player.LocationLevel().Value : 0;
    // The exchange stores the new level and yields the old one. Going from 0 to 3 calls back once;
    // the next tick compares 3 with 3 and stays quiet. A fall in level is reported too.
    if (std::exchange(_level, level) != level) _callback();
  }

 private:
  profile::PlayerProfileContext& _player;
  std::function<void()> _callback;
  int _level = 0;
};

// Equality, not a minimum: with "2", status 3 fails. Losing the status later doesn't hide the
// offer, because the listener only asks about those that aren't active yet.
class ExactStatusOfferConditionStrategy
    : public AOfferConditionStrategy<EOfferAppearanceCondition::ExactStatus,
                                     memberships::SignalStatusChange> {
 public:
  ExactStatusOfferConditionStrategy(engine::SignalBus& bus, memberships::IMembershipService& memberships)
      : AOfferConditionStrategy(bus), _memberships(memberships) {}
  bool IsSatisfied(const std::string& value) const override {
    return _memberships.CurrentStatus().Id == ParseCondition(value);
  }

 private:
  memberships::IMembershipService& _memberships;
};

// Compares ids as ranks, so it relies on a higher status having a higher id. With "2", statuses 2
// and 3 pass.
class MinimalStatusOfferConditionStrategy
    : public AOfferConditionStrategy<EOfferAppearanceCondition::MinimalStatus,
                                     memberships::SignalStatusChange> {
 public:
  MinimalStatusOfferConditionStrategy(engine::SignalBus& bus, memberships::IMembershipService& memberships)
      : AOfferConditionStrategy(bus), _memberships(memberships) {}
  bool IsSatisfied(const std::string& value) const override {
    return _memberships.CurrentStatus().Id >= ParseCondition(value);
  }

 private:
  memberships::IMembershipService& _memberships;
};

// The player has left the game after this moment, in server milliseconds.
class OfflineTimeOfferConditionStrategy
    : public AOfferConditionStrategy<EOfferAppearanceCondition::OfflineTime, core::SignalTimeUpdated> {
 public:
  OfflineTimeOfferConditionStrategy(engine::SignalBus& bus, core::ITimeService& time)
      : AOfferConditionStrategy(bus), _time(time) {}
  bool IsSatisfied(const std::string& value) const override {
    // The value is a point in time and not a length: with "1000", a LoadTime of 1,000 passes and
    // 999 doesn't.
    return _time.LoadTime() >= ParseCondition(value);
  }

 private:
  core::ITimeService& _time;
};

}  // namespace offers
