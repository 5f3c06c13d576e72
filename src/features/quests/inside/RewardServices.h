// What quests and achievements pay, once the server has agreed.
#pragma once

#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/quests/inside/AchievementsService.h"
#include "features/quests/inside/QuestsService.h"

namespace quests {

class TaskRewardService {
 public:
  TaskRewardService(engine::SignalBus& bus, economy::ICurrencyService& currencies,
                    const economy::NuvelUtils& prices, const board::ItemsDatabase& cats,
                    profile::PlayerProfileContext& player)
      : _bus(bus), _currencies(currencies), _prices(prices), _cats(cats), _player(player) {}

  static bool Pays(economy::ERewardType type);
  // What the player gets for this amount at the moment, as he reads it.
  std::string GetText(economy::ERewardType type, std::int64_t amount) const;
  // Capsules are no matter of the balances.
  void Credit(economy::ERewardType type, std::int64_t amount);
  void Celebrate(const std::string& icon, const std::string& text);

 private:
  // Coins are paid in laps of the player's best cat.
  core::BigDecimal Coins(std::int64_t laps) const;

  engine::SignalBus& _bus;
  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _prices;
  const board::ItemsDatabase& _cats;
  profile::PlayerProfileContext& _player;
};

class QuestRewardService : public engine::IInitializable {
 public:
  QuestRewardService(engine::SignalBus& bus, engine::Timers& timers, net::Journal& journal,
                     QuestsService& quests, const QuestsRewardsDatabase& rewards, TaskRewardService& pay,
                     net::IWebSockets& webSockets, lootboxes::ILootboxService* lootboxes)
      : _bus(bus),
        _timers(timers),
        _journal(journal),
        _quests(quests),
        _rewards(rewards),
        _pay(pay),
        _webSockets(webSockets),
        _lootboxes(lootboxes) {}

  void Initialize() override;

 private:
  void Deliver(const QuestClaim& claim);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::Journal& _journal;
  QuestsService& _quests;
  const QuestsRewardsDatabase& _rewards;
  TaskRewardService& _pay;
  net::IWebSockets& _webSockets;
  lootboxes::ILootboxService* const _lootboxes;
  engine::Subscriptions _subscriptions;
};

class AchievementRewardService : public engine::IInitializable {
 public:
  AchievementRewardService(engine::SignalBus& bus, engine::Timers& timers, net::Journal& journal,
                           AchievementsService& achievements, TaskRewardService& pay)
      : _bus(bus), _timers(timers), _journal(journal), _achievements(achievements), _pay(pay) {}

  void Initialize() override;
  static economy::ERewardType TypeOf(ERewardType type) {
    return type == ERewardType::Hard ? economy::ERewardType::Hard_Currency
                                     : economy::ERewardType::Soft_Currency;
  }

 private:
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::Journal& _journal;
  AchievementsService& _achievements;
  TaskRewardService& _pay;
  engine::Subscriptions _subscriptions;
};

}  // namespace quests
