#pragma once

#include "engine/SignalBus.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/ICardService.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/ParameterContext.h"
#include "features/progress/ACommandSystem.h"
#include "features/skills/SkillContext.h"
#include "features/unit_shop/UnitShopContext.h"

namespace bonuses {

class OfflineEarningService : public economy::IOfflineEarningService {
 public:
  OfflineEarningService(engine::SignalBus& bus, economy::IBonusCatService& income,
                        economy::ParameterContext& parameters, economy::WorkingUnitContext& workingUnits,
                        unit_shop::UnitShopContext& shop, skills::SkillContext& skills,
                        cards::CardContext& cards, cards::ICardService& coaches,
                        const cards::CoachTimersDatabase& coachTimers);

  economy::CurrencyVo FastForward(std::int64_t seconds) override;
  economy::CurrencyVo CalculateOfflineReward(std::int64_t seconds) override;

 private:
  // What lasts for a time. What is left of it is still what it was when the absence began.
  struct Ending {
    std::int64_t TimeLeft = 0;
    skills::SkillEntity* Skill = nullptr;
    cards::CardEntity* Coach = nullptr;
  };
  // In the order in which they come; a skill before a coach.
  std::vector<Ending> FindEndings() const;
  void End(const Ending& ending);
  void Rest(cards::CardEntity& coach);
  economy::CurrencyVo Multiply(const core::BigDecimal& amount) const;

  engine::SignalBus& _bus;
  economy::IBonusCatService& _income;
  economy::ParameterContext& _parameters;
  unit_shop::UnitShopContext& _shop;
  skills::SkillContext& _skills;
  cards::ICardService& _coaches;
  const cards::CoachTimersDatabase& _coachTimers;
  const ecs::Group<economy::WorkingUnitEntity> _units;
  const ecs::Group<skills::SkillEntity> _runningSkills;
  const ecs::Group<cards::CardEntity> _activeCoaches;
};

// The start of the game scene asks for the time since the last visit. By now everything is back that a save
// holds.
struct SignalCalculateOfflineEarning {};

class OfflineEarningCalculateSystem : public progress::ACommandSystem {
 public:
  OfflineEarningCalculateSystem(progress::CommandContext& commands, engine::SignalBus& bus)
      : ACommandSystem(commands, progress::CommandMatcher::OfflineEarningCalculate), _bus(bus) {}

 private:
  void Run(const progress::CommandEntity&) override { _bus.Fire<SignalCalculateOfflineEarning>(); }

  engine::SignalBus& _bus;
};

}  // namespace bonuses
