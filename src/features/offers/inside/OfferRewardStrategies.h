// What an offer's rewards are, by the kind of their skills.
#pragma once

#include "core/IDataService.h"
#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/ads/AdvertisementContext.h"
#include "features/economy/NuvelUtils.h"
#include "features/gamble/GambleContext.h"
#include "features/progress/CommandContext.h"
#include "features/skills/ISkillService.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "features/skills/SkillContext.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/SkillsDatabase.h"

namespace offers {

using skills::ESkillStrategy;
using skills::SkillVo;

// What one kind of skill does as a reward. OfferRewardService finds the strategy by its kind and
// passes the skill with each call, so one object serves all ids and levels of that kind. A new
// kind needs only a new strategy in the service's list.
class IOfferRewardStrategy {
 public:
  virtual ~IOfferRewardStrategy() = default;
  virtual ESkillStrategy OfferRewardSkillStrategy() const = 0;
  // Runs for items of a booked sale. When a sale is credited after a restart, only strategies that
  // answer true to IsKeptHere get this call.
  virtual void ApplyReward(const SkillVo& skill) = 0;
  // At each start, once it is the player's for good.
  virtual void RestoreReward(const SkillVo& skill) = 0;
  // The number in its text.
  virtual core::Decimal GetReward(const SkillVo& skill) = 0;
  // The server has no part in it.
  virtual bool IsKeptHere(const SkillVo&) const { return false; }
};

// By default the skill itself does it.
template <ESkillStrategy Kind>
class AOfferRewardStrategy : public IOfferRewardStrategy {
 public:
  explicit AOfferRewardStrategy(progress::CommandContext& commands) : _commands(commands) {}

  ESkillStrategy OfferRewardSkillStrategy() const final { return Kind; }
  void ApplyReward(const SkillVo& skill) override {
    // Only puts a use of the skill, by id and level, into the command context; the effect itself
    // isn't worked out here.
    _commands.CreateEntity().AddUseSkill(skill.id, skill.level);
  }
  // A virtual call, so a subclass that overrides ApplyReward has its own version run at each
  // restore too. The income multiplier relies on this to note restored skills for Dispose.
  void RestoreReward(const SkillVo& skill) override { ApplyReward(skill); }

 private:
  progress::CommandContext& _commands;
};

// Changes parameters as long as the game scene lasts; the next one restores it.
class OfferIncomeMultiplicatorRewardStrategy : public AOfferRewardStrategy<ESkillStrategy::Default>,
                                               public engine::IDisposable {
 public:
  OfferIncomeMultiplicatorRewardStrategy(progress::CommandContext& commands, skills::SkillContext& running)
      : AOfferRewardStrategy(commands), _running(running) {}

  void ApplyReward(const SkillVo& skill) override {
    AOfferRewardStrategy::ApplyReward(skill);
    // Noted so that Dispose knows which skills came from offers. Being a set, it holds an id once
    // however often the skill is applied.
    _applied.insert(skill.id);
  }
  // In percent.
  core::Decimal GetReward(const SkillVo& skill) override {
    // The first parameter is a factor: 1.5 becomes 150. The skill must have at least one
    // parameter.
    return (skill.parametersVo.at(0).value * 100).Round();
  }
  void Dispose() override {
    for (const int id : _applied) {
      // Touches only the skills applied through this strategy. The lookup may find no entity for
      // an id, hence the check.
      if (skills::SkillEntity* skill = _running.GetEntityWithId(id)) skill->IsApply(false);
    }
  }

 private:
  skills::SkillContext& _running;
  std::set<int> _applied;
};

// Gives currency, and the currency type decides the way. Soft currency is kept by the game alone
// and goes through a command; for the others the server's balance counts, so the skill service
// applies them.
class OfferHardRewardStrategy : public AOfferRewardStrategy<ESkillStrategy::CurrencyAccrual> {
 public:
  OfferHardRewardStrategy(progress::CommandContext& commands, skills::ISkillService& skills,
                          const skills::SkillsVariablesDatabase& variables, const economy::NuvelUtils& prices)
      : AOfferRewardStrategy(commands), _skills(skills), _variables(variables), _prices(prices) {}

  // The server's balance comes right behind the news of a sale and holds it already, so a command would count
  // it twice.
  void ApplyReward(const SkillVo& skill) override {
    if (IsKeptHere(skill)) {
      AOfferRewardStrategy::ApplyReward(skill);
    } else {
      _skills.Apply(skill.id, skill.level);
    }
  }
  core::Decimal GetReward(const SkillVo& skill) override {
    const auto variables = Variables(skill);
    // Game currency is converted by the price utilities for the text, while other currencies show
    // the amount as it is set.
    return variables.CurrencyType == economy::ECurrencyType::Game
               ? _prices.GetCalculatedValue(variables.Amount)
               : variables.Amount;
  }
  bool IsKeptHere(const SkillVo& skill) const override {
    // Keeps the replay of old sales right: soft currency is given again because the server doesn't
    // know it, and the rest is already in the server's balance.
    return Variables(skill).CurrencyType == economy::ECurrencyType::Soft;
  }

 private:
  // Looked up by id and level together, so two levels of a skill may differ in currency and
  // amount.
  skills::CurrencyAccrualVariables Variables(const SkillVo& skill) const {
    return _variables.Get<skills::CurrencyAccrualVariables>(skill.id, skill.level);
  }

  skills::ISkillService& _skills;
  const skills::SkillsVariablesDatabase& _variables;
  const economy::NuvelUtils& _prices;
};

// Shows one of the skill's variables.
template <ESkillStrategy Kind, class TVariables, int TVariables::*Amount>
class AOfferAmountRewardStrategy : public AOfferRewardStrategy<Kind> {
 public:
  AOfferAmountRewardStrategy(progress::CommandContext& commands,
                             const skills::SkillsVariablesDatabase& variables)
      : AOfferRewardStrategy<Kind>(commands), _variables(variables) {}

  core::Decimal GetReward(const SkillVo& skill) override {
    // The member pointer from the template arguments picks the field, so a subclass only names its
    // variables type and an int in it. With Hours at 4 the reward reads 4.
    return _variables.Get<TVariables>(skill.id, skill.level).*Amount;
  }

 private:
  const skills::SkillsVariablesDatabase& _variables;
};

// The number is more than text here: OfferRewardService::GetCoins takes it as hours when it works
// out the coins, so another unit would change what the player is paid.
class OfferTimeWarpRewardStrategy
    : public AOfferAmountRewardStrategy<ESkillStrategy::TimeTravelOffer, skills::TimeTravelOfferVariables,
                                        &skills::TimeTravelOfferVariables::Hours> {
 public:
  using AOfferAmountRewardStrategy::AOfferAmountRewardStrategy;
  // Lets a warp without coins reach its command when only local rewards are credited.
  bool IsKeptHere(const SkillVo&) const override { return true; }
};

// Keeps the default answer of IsKeptHere, so a sale from before this start doesn't add the boxes
// again.
class OfferLootboxRewardStrategy
    : public AOfferAmountRewardStrategy<ESkillStrategy::AddLootbox, skills::LootboxVariables,
                                        &skills::LootboxVariables::Amount> {
 public:
  using AOfferAmountRewardStrategy::AOfferAmountRewardStrategy;
};

// Left to the server in the same way. After a sale in this run the command shows the cards first,
// and the server's list is asked for on the next frame.
class OfferAddCardRewardStrategy
    : public AOfferAmountRewardStrategy<ESkillStrategy::AddCard, skills::CardVariables,
                                        &skills::CardVariables::Amount> {
 public:
  using AOfferAmountRewardStrategy::AOfferAmountRewardStrategy;
};

// Brings the switch in the settings.
class OfferAutoMergeRewardStrategy : public IOfferRewardStrategy {
 public:
  // Stands apart from the command-based strategies: it works on the switch service, the settings
  // and the stored data directly, so it needs no command context.
  OfferAutoMergeRewardStrategy(engine::SignalBus& bus, core::ISettingsService& settings,
                               core::IDataService& data, const skills::SkillsVariablesDatabase& variables,
                               const skills::SwitchableSkillsSettings& switches,
                               skills::ISwitchableSkillsService& service)
      : _bus(bus),
        _settings(settings),
        _data(data),
        _variables(variables),
        _switches(switches),
        _service(service) {}

  ESkillStrategy OfferRewardSkillStrategy() const override { return ESkillStrategy::OfferAutoMerge; }
  void ApplyReward(const SkillVo& skill) override;
  // Whoever has switched it off on this device finds it off.
  void RestoreReward(const SkillVo& skill) override;
  // The seconds between two merges.
  core::Decimal GetReward(const SkillVo&) override {
    // Ignores the skill, so each level shows the same interval from the switch settings.
    return _switches.GetByType(skills::ESwitchableSkillType::AutoMerge).Interval;
  }

 private:
  // Finds the switch type that belongs to the skill and adds it to the list of switchable skills.
  // Each call adds an entry, so a grant or a restore calls it once.
  skills::ESwitchableSkillType Own(const SkillVo& skill);
  // Overwrites the player's setting with on, so a restore may use it only when auto-merge is new
  // here.
  void SwitchOn(skills::ESwitchableSkillType type);

  engine::SignalBus& _bus;
  core::ISettingsService& _settings;
  core::IDataService& _data;
  const skills::SkillsVariablesDatabase& _variables;
  const skills::SwitchableSkillsSettings& _switches;
  skills::ISwitchableSkillsService& _service;
};

// Sets a flag that stays set.
template <ESkillStrategy Kind, class TContext, auto Flag>
class AOfferFlagStrategy : public IOfferRewardStrategy {
 public:
  explicit AOfferFlagStrategy(TContext& context) : _context(context) {}

  ESkillStrategy OfferRewardSkillStrategy() const final { return Kind; }
  // Calls the setter named by the template argument with true. Nothing here passes false, and a
  // restore is the same call again.
  void ApplyReward(const SkillVo&) final { (_context.*Flag)(true); }
  void RestoreReward(const SkillVo& skill) final { ApplyReward(skill); }
  // A flag has no number to show.
  core::Decimal GetReward(const SkillVo&) final { return 0; }

 private:
  TContext& _context;
};

using OfferDisableAdsRewardStrategy =
    AOfferFlagStrategy<ESkillStrategy::DisableAds, ads::AdvertisementContext,
                       &ads::AdvertisementContext::ReplaceAdsOffer>;
using OfferAdditionalDiceStrategy = AOfferFlagStrategy<ESkillStrategy::AdditionalDice, gamble::GambleContext,
                                                       &gamble::GambleContext::ReplaceAdditionalDice>;
using OfferAdditionalRollStrategy = AOfferFlagStrategy<ESkillStrategy::AdditionalRoll, gamble::GambleContext,
                                                       &gamble::GambleContext::ReplaceAdditionalRoll>;

}  // namespace offers
