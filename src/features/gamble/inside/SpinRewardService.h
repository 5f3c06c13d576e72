#pragma once

#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/NuvelUtils.h"
#include "features/gamble/GambleSignals.h"
#include "features/progress/CommandContext.h"
#include "features/skills/ISkillService.h"
#include "features/skills/SkillVariables.h"
#include "net/Journal.h"
#include "ui/localization/ILocalization.h"

namespace gamble {

// What the journal keeps of a spin.
struct Spin {
  static constexpr const char* Kind = "spin";
  std::string Key;  // of the prize, as soon as it is known

  JSON_FIELDS(Key)
};

// Gives what the wheel has brought, when it has come to rest.
class SpinRewardService : public engine::IInitializable {
 public:
  SpinRewardService(engine::SignalBus& bus, engine::Timers& timers, net::Journal& journal,
                    net::IWebSockets& webSockets, progress::CommandContext& commands,
                    skills::ISkillService& skills, const skills::SkillsVariablesDatabase& variables,
                    const SpinRewardsDatabase& rewards, const economy::GameRewardsDatabase& gameRewards,
                    const economy::NuvelUtils& prices, const ui::ILocalizationProvider& texts)
      : _bus(bus),
        _timers(timers),
        _journal(journal),
        _webSockets(webSockets),
        _commands(commands),
        _skills(skills),
        _variables(variables),
        _rewards(rewards),
        _gameRewards(gameRewards),
        _prices(prices),
        _texts(texts) {}

  // From the server's answer until the prize is there. By then the wheel has to stand still.
  static constexpr double Suspense = 3;

  void Initialize() override;
  // As it stands on the wheel: "x3".
  std::string GetRewardText(const SpinRewardVo& reward) const;

 private:
  struct Waiting {
    std::string RequestId;
    SpinRewardVo Reward;
    engine::Subscription Timer;
  };

  void OnSpinReward(const SignalSpinRewardWin& signal);
  void Give(const std::string& requestId);
  // The player leaves: the profile is saved right after this.
  void GiveAtOnce();
  core::Decimal GetRewardValue(const SpinRewardVo& reward) const;
  bool Book(const Waiting& prize);
  void Celebrate(const SpinRewardVo& reward);
  void AskWhatChanged(const SpinRewardVo& reward);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::Journal& _journal;
  net::IWebSockets& _webSockets;
  progress::CommandContext& _commands;
  skills::ISkillService& _skills;
  const skills::SkillsVariablesDatabase& _variables;
  const SpinRewardsDatabase& _rewards;
  const economy::GameRewardsDatabase& _gameRewards;
  const economy::NuvelUtils& _prices;
  const ui::ILocalizationProvider& _texts;
  std::vector<Waiting> _waiting;
  engine::Subscriptions _subscriptions;
};

}  // namespace gamble
