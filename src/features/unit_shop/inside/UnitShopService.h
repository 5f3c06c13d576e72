/*
 * Declares the service that sells and gives away units. It keeps hardly any state of its own:
 * units, offers and the timer live in UnitShopContext, while money, boxes and hangars belong to
 * the services passed in. Public methods check and start a sale, private ones deliver it.
 * Initialize must run before hard-currency sales, since their delivery depends on the subscription
 * made there.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/BoardEntities.h"
#include "features/board/IBoxService.h"
#include "features/board/IFreeUpgradeController.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/UnitBuyTutorialSettings.h"
#include "features/unit_shop/IUnitShopService.h"
#include "net/IAnalyticsWrapper.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace unit_shop {

class UnitShopService : public IUnitShopService, public engine::IInitializable {
 public:
  UnitShopService(UnitShopContext& shop, progress::CommandContext& commands, engine::SignalBus& bus,
                  core::ITimeProvider& time, core::Random& random, net::IAnalyticsWrapper& analytics,
                  const economy::GameplayBonusesDatabase& bonuses,
                  const tutorial::UnitBuyTutorialSettings& tutorial, economy::ICurrencyService& currencies,
                  economy::IHardShopService* hardShop, board::IBoxService& boxes, board::IItemService& items,
                  board::IHangarsService& hangars, board::IFreeUpgradeController* freeUpgrade,
                  ui::ISoundsPoolManager& sounds, const settings::GameSettingsDatabase& settings,
                  board::ItemContext& boardItems)
      : _shop(shop),
        _commands(commands),
        _bus(bus),
        _time(time),
        _random(random),
        _analytics(analytics),
        _bonuses(bonuses),
        _tutorial(tutorial),
        _currencies(currencies),
        _hardShop(hardShop),
        _boxes(boxes),
        _items(items),
        _hangars(hangars),
        _freeUpgrade(freeUpgrade),
        _sounds(sounds),
        _settings(settings),
        _waitingBoxes(board::GetQueueBoxGroup(boardItems)),
        _catalogue(shop.GetGroup(UnitShopMatcher::Id)) {}

  void Initialize() override;

  bool BuyItem(UnitShopEntity& unit, economy::ECurrencyType currency, bool fastBuy,
               const std::string& what) override;
  bool IsAffordable(const UnitShopEntity& unit) override;
  void FreeItem(int id) override;
  void BuyByAds(int id) override;
  // No purchase is recorded: neither the unit's price nor the counter for free upgrades moves.
  void AddFreeBox(int id) override { AddBox(id, economy::ECurrencyType::Free); }
  bool HasFreeHangar() override;
  void SetByAdsTimer() override;
  void SetFastBuyUnit(UnitShopEntity& unit) override;
  UnitShopEntity* GetFastBuyUnit() const override { return _shop.FastBuyItemEntity(); }
  UnitShopEntity& GetUnitShopByLevel(int level) override;
  void UpdateProfits(int locationMultiplier) override;
  // This only leaves a command. ClearBuyedItemsCountSystem sets the counts to 0 when it runs, so
  // prices are still the old ones right after the call.
  void ClearBuyedItems() override { _commands.CreateEntity().IsClearBuyedItems(true); }
  void SetShowLowLevel(bool isShow) override { _shop.IsShowLowLevel(isShow); }
  bool ActivateTutorial() override;

 private:
  bool BuyForCoins(UnitShopEntity& unit, bool fastBuy);
  bool BuyForHardCurrency(UnitShopEntity& unit, const std::string& what);
  bool HasRoomForBox();
  // `paidWith` matters just for the upgrade: outside the tutorial, only a box bought with coins
  // can bring one.
  void AddBox(int id, economy::ECurrencyType paidWith);
  void AddUnit(int id);
  // Draws a random number, so two calls in a row may give different answers.
  bool IsUpgradeDue();
  void OpenFreeUpgradeBox(core::Uid boxUid);
  void OnHardPlace(const economy::SignalDebitHardPlace& signal);

  UnitShopContext& _shop;
  progress::CommandContext& _commands;
  engine::SignalBus& _bus;
  core::ITimeProvider& _time;
  core::Random& _random;
  net::IAnalyticsWrapper& _analytics;
  const economy::GameplayBonusesDatabase& _bonuses;
  const tutorial::UnitBuyTutorialSettings& _tutorial;
  economy::ICurrencyService& _currencies;
  // May be null; then every purchase in hard currency returns false.
  economy::IHardShopService* const _hardShop;
  board::IBoxService& _boxes;
  board::IItemService& _items;
  board::IHangarsService& _hangars;
  // Only tested for null. Without it no upgrade window opens and the purchase counter isn't set
  // back.
  board::IFreeUpgradeController* const _freeUpgrade;
  ui::ISoundsPoolManager& _sounds;
  const settings::GameSettingsDatabase& _settings;
  // The group follows the entities as they come and go, so its count is the present length of the
  // queue.
  const ecs::Group<board::ItemEntity> _waitingBoxes;
  // Entities with an Id, which means the units. The entity that carries the free-unit timer gets
  // no Id and stays out of the loops.
  const ecs::Group<UnitShopEntity> _catalogue;

  engine::Subscriptions _subscriptions;
};

}  // namespace unit_shop
