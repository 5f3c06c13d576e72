/*
 * Declares the system that fills the parameter context and the reactive ones that carry single
 * parameters to other features. ParameterService changes the entities, and the systems here answer
 * to the changed component, so neither side calls the other.
 */
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "features/board/BoardEntities.h"
#include "features/board/IHangarAmountService.h"
#include "features/economy/ParameterContext.h"
#include "features/economy/inside/EconomySettings.h"
#include "features/unit_shop/UnitShopContext.h"

namespace economy {

// Has to run before anything looks a parameter up, UnitSpeedTrailSystem's Initialize included.
class InitializeParameterSystem : public ecs::System {
 public:
  InitializeParameterSystem(ParameterContext& parameters, const DefaultParametersDatabase& defaults)
      : _parameters(parameters), _defaults(defaults) {}
  void Initialize() override;

 private:
  ParameterContext& _parameters;
  const DefaultParametersDatabase& _defaults;
};

// Hands the discount over to every unit on sale.
class SetDiscountSystem : public ecs::ReactiveSystemPooled<ParameterEntity> {
 public:
  SetDiscountSystem(ParameterContext& parameters, unit_shop::UnitShopContext& shop)
      : ReactiveSystemPooled(parameters, {ParameterMatcher::Multiplier.Added()}),
        _onSale(shop.GetGroup(unit_shop::UnitShopMatcher::DiscountMultiplier)) {}

 private:
  bool Filter(const ParameterEntity& parameter) override;
  void Execute(ParameterEntity& parameter) override;

  // Holds only units that already have a DiscountMultiplier; the system gives none to the others.
  const ecs::Group<unit_shop::UnitShopEntity> _onSale;
};

// Watches Add alone, so a change of the Multiplier doesn't refresh the hangars. The new value
// isn't handed over, only the call to update.
class SetAdditionalHangarsSystem : public ecs::ReactiveSystemPooled<ParameterEntity> {
 public:
  SetAdditionalHangarsSystem(ParameterContext& parameters, board::IHangarAmountService* hangars)
      : ReactiveSystemPooled(parameters, {ParameterMatcher::Add.Added()}), _hangars(hangars) {}

 private:
  bool Filter(const ParameterEntity& parameter) override;
  void Execute(ParameterEntity&) override;

  // May be null, and then a change has no effect here.
  board::IHangarAmountService* const _hangars;
};

// Marks the units while speed is raised.
class UnitSpeedTrailSystem : public ecs::ReactiveSystemPooled<ParameterEntity> {
 public:
  UnitSpeedTrailSystem(ParameterContext& parameters, board::ItemContext& items)
      : ReactiveSystemPooled(parameters, {ParameterMatcher::Add.AddedOrRemoved(),
                                          ParameterMatcher::Multiplier.AddedOrRemoved()}),
        _parameters(parameters),
        _units(board::GetUnitGroup(items)) {}
  // Marks the units by the starting speed, without waiting for a change.
  void Initialize() override;

 private:
  bool Filter(const ParameterEntity& parameter) override;
  void Execute(ParameterEntity& speed) override;

  // Needed for the lookup in Initialize, where no trigger supplies the entity.
  ParameterContext& _parameters;
  const ecs::Group<board::ItemEntity> _units;
};

}  // namespace economy
