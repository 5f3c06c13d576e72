// Skills that hand something out and are over. Those of features that aren't there hand out nothing.
#pragma once

#include "engine/SignalBus.h"
#include "features/board/IBoxService.h"
#include "features/cards/ICardService.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/inside/ISkillStrategy.h"

namespace skills {

// Base of the kinds that leave no entity. Apply and GetSkillPower read a TVariables record for the
// skill's id and level, then pass it to HandOut or Power, which each kind fills in. Kind and
// TVariables must belong together, since the table doesn't say which record a row holds.
template <ESkillStrategy Kind, class TVariables>
class AOneShotStrategy : public ISkillStrategy {
 public:
  explicit AOneShotStrategy(const SkillsVariablesDatabase& variables) : _variables(variables) {}

  ESkillStrategy Strategy() const final { return Kind; }
  // Throws before anything is handed out when the record is missing. The nullptr tells
  // SkillService::Apply that there is no entity to mark. The id stays free, so the same skill can
  // be cast again at once.
  SkillEntity* Apply(const SkillVo& skill) final {
    HandOut(_variables.Get<TVariables>(skill.id, skill.level));
    return nullptr;
  }
  // There is nothing to take back: what was handed out stays.
  void Remove(SkillEntity&, const SkillVo&) final {}
  // Reads the same record as Apply, so the text follows the numbers that a cast would use.
  std::string GetSkillPower(const SkillVo& skill) final {
    return Power(_variables.Get<TVariables>(skill.id, skill.level));
  }

 protected:
  // Called once for each Apply. The record is a temporary, so an override must not keep a
  // reference to it.
  virtual void HandOut(const TVariables& variables) = 0;
  virtual std::string Power(const TVariables& variables) = 0;

 private:
  // Held by reference, so the table must outlive the strategy. Each call looks the row up afresh.
  const SkillsVariablesDatabase& _variables;
};

// Queues boxes of one type. With an Amount of 3 the power is "+3" and three boxes are created.
class DropBoxStrategy : public AOneShotStrategy<ESkillStrategy::DropBox, DropBoxVariables> {
 public:
  DropBoxStrategy(board::IBoxService& boxes, const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _boxes(boxes) {}

 private:
  void HandOut(const DropBoxVariables& variables) override;
  std::string Power(const DropBoxVariables& variables) override {
    return "+" + std::to_string(variables.Amount);
  }

  board::IBoxService& _boxes;
};

// The income of some time that passes for the boosts and coaches too. An empty track is paid as by an offer.
class TimeTravelStrategy : public AOneShotStrategy<ESkillStrategy::TimeTravel, TimeTravelVariables> {
 public:
  TimeTravelStrategy(economy::IOfflineEarningService* earnings, economy::IBonusCatService& income,
                     profile::PlayerProfileContext& player, economy::ICurrencyService& currencies,
                     const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables),
        _earnings(earnings),
        _income(income),
        _player(player),
        _currencies(currencies) {}

 private:
  void HandOut(const TimeTravelVariables& variables) override;
  // The seconds aren't converted: 3600 gives "3600s".
  std::string Power(const TimeTravelVariables& variables) override {
    return std::to_string(variables.Seconds) + "s";
  }

  // May be nullptr, and then HandOut pays nothing, not even the fallback income.
  economy::IOfflineEarningService* const _earnings;
  // Used only when the fast-forward earns 0, together with the player's MaxUnitLevel.
  economy::IBonusCatService& _income;
  profile::PlayerProfileContext& _player;
  economy::ICurrencyService& _currencies;
};

// Pays a currency through the currency service. Amounts in Game are converted the same way for the
// payment and for the text, so the two agree.
class CurrencyAccrualStrategy
    : public AOneShotStrategy<ESkillStrategy::CurrencyAccrual, CurrencyAccrualVariables> {
 public:
  CurrencyAccrualStrategy(economy::ICurrencyService& currencies, const economy::NuvelUtils& nuvel,
                          const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _currencies(currencies), _nuvel(nuvel) {}

 private:
  void HandOut(const CurrencyAccrualVariables& variables) override;
  std::string Power(const CurrencyAccrualVariables& variables) override;

  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _nuvel;
};

// The present income of some hours.
class TimeTravelOfferStrategy
    : public AOneShotStrategy<ESkillStrategy::TimeTravelOffer, TimeTravelOfferVariables> {
 public:
  TimeTravelOfferStrategy(economy::IBonusCatService& income, profile::PlayerProfileContext& player,
                          engine::SignalBus& bus, const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _income(income), _player(player), _bus(bus) {}

 private:
  void HandOut(const TimeTravelOfferVariables& variables) override;
  // Names the time and not the income: 12 hours give "12h", whatever they are worth at present.
  std::string Power(const TimeTravelOfferVariables& variables) override {
    return std::to_string(variables.Hours) + "h";
  }

  economy::IBonusCatService& _income;
  profile::PlayerProfileContext& _player;
  // The way the income leaves this strategy, which has no currency service of its own.
  engine::SignalBus& _bus;
};

// Passes the lootbox id and the amount on in a single call. With a nullptr service the cast still
// goes through without an error, but gives nothing.
class AddLootboxStrategy : public AOneShotStrategy<ESkillStrategy::AddLootbox, LootboxVariables> {
 public:
  AddLootboxStrategy(lootboxes::ILootboxService* lootboxes, const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _lootboxes(lootboxes) {}

 private:
  void HandOut(const LootboxVariables& variables) override {
    if (_lootboxes) _lootboxes->AddLootbox(variables.LootBoxId, variables.Amount);
  }
  std::string Power(const LootboxVariables& variables) override {
    return "+" + std::to_string(variables.Amount);
  }

  lootboxes::ILootboxService* const _lootboxes;
};

// Gives experience to one card, and doesn't add cards: Amount is a number of points for CardId.
class AddCardStrategy : public AOneShotStrategy<ESkillStrategy::AddCard, CardVariables> {
 public:
  AddCardStrategy(cards::ICardService* cards, const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _cards(cards) {}

 private:
  void HandOut(const CardVariables& variables) override {
    if (_cards) _cards->AddCardExperience(variables.CardId, variables.Amount);
  }
  // Has no plus sign, unlike the power of boxes and lootboxes.
  std::string Power(const CardVariables& variables) override { return std::to_string(variables.Amount); }

  cards::ICardService* const _cards;
};

// Gives bingo items by way of a command entity that carries the id and the amount. Nothing is
// given within Apply itself; that is up to whatever takes the command.
class AddBingoItemRewardStrategy
    : public AOneShotStrategy<ESkillStrategy::AddBingoItem, BingoNFTItemVariables> {
 public:
  AddBingoItemRewardStrategy(progress::CommandContext& commands, const SkillsVariablesDatabase& variables)
      : AOneShotStrategy(variables), _commands(commands) {}

 private:
  void HandOut(const BingoNFTItemVariables& variables) override {
    _commands.CreateEntity().AddGiveOutBingoNftItem(variables.Id, variables.Amount);
  }
  std::string Power(const BingoNFTItemVariables& variables) override {
    return "+" + std::to_string(variables.Amount);
  }

  progress::CommandContext& _commands;
};

}  // namespace skills
