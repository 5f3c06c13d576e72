/*
 * Keeps the units' sale types, prices, visibility and offers in step with the player's progress.
 * The best unit level is copied from the profile into the shop's context, where it decides how
 * units are sold and which are listed. A new sale type, bought count or discount recomputes a
 * price, and a new price may change the fast-buy unit. The systems pass this on through changed
 * components, not by calling each other, so a result is there only after the next system has run.
 */
#include "features/unit_shop/inside/UnitShopSystems.h"

#include "engine/Scope.h"
#include "features/ads/AdvertisementSettingsDatabase.h"
#include "features/ads/IAdsStateListener.h"
#include "features/board/ItemsDatabase.h"
#include "features/home/HomeSignals.h"
#include "features/profile/ProfileSystem.h"
#include "features/progress/CommandContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/unit_shop/IShopController.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "settings/GameSettingsDatabase.h"

namespace unit_shop {

namespace {

using Units = ecs::Batch<UnitShopEntity>;

// The wait for the next free unit is over.
class AddFreeShopItemSystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  AddFreeShopItemSystem(UnitShopContext& shop, ads::AdvertisementContext& ads,
                        const ads::AdvertisementSettingsDatabase& adsSettings,
                        quests::IGameEventManager* counters, engine::SignalBus& bus)
      : ReactiveSystemPooled(shop, {UnitShopMatcher::Timer.Removed()}),
        _shop(shop),
        _ads(ads),
        _adsSettings(adsSettings),
        _counters(counters),
        _bus(bus) {}

 private:
  // The entity is looked at again because a new timer may have been set, or the entity destroyed,
  // since the removal was noted.
  bool Filter(const UnitShopEntity& timer) override {
    return timer.IsFreeByAdsTimer() && !timer.HasTimer() && !timer.IsDestroyed();
  }
  void Execute(const Units&) override {
    UnitShopEntity* unit = _shop.FreeByAdsItemEntity();
    if (!unit) return;
    // IsVideoTurn() is asked first and may reset the counter, so a round of free units ends even
    // if a missing video or the tutorial then makes the unit free.
    const bool isForVideo = IsVideoTurn() && HasVideos(*unit) && !_shop.IsTutorialItem();
    unit->ReplaceShopItemType(isForVideo ? EShopItemType::Ads : EShopItemType::Free);
    _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::UnitShop, 1});
  }
  // After some free units comes one for a video, where there are videos.
  bool IsVideoTurn() {
    // Without counters there are no turns for videos. With a limit of 3, counts of 0 to 2 give a
    // free unit and 3 gives one for a video. At 4 the video unit has been taken, so the count
    // returns to 0 and the round begins again.
    if (!_counters) return false;
    const int limit = _adsSettings.GetAdsDataByType(_adsSettings.advertisementType).FreeUnitsAmountToShowAd;
    int taken = _counters->GetKeyValue(quests::EventLifeType::PlayerLife, FreeUnitsCount);
    if (taken > limit) {
      _counters->ResetValueCollector(quests::EventLifeType::PlayerLife, FreeUnitsCount);
      taken = 0;
    }
    return taken >= limit;
  }
  // A unit that is free already was so at the start, which knows only whether the server allows videos.
  bool HasVideos(const UnitShopEntity& unit) {
    // An Active state is enough by itself. NotActive passes only for a unit that is already Free
    // while the AdsActive flag is present and true; other states never pass.
    const ads::EAdsState state = PresentAdsState(_ads);
    const bool isStart = unit.ShopItemType().Value == EShopItemType::Free;
    const bool isAllowed = _ads.HasAdsActive() && _ads.AdsActive().Value;
    return state == ads::EAdsState::Active || (state == ads::EAdsState::NotActive && isStart && isAllowed);
  }

  UnitShopContext& _shop;
  ads::AdvertisementContext& _ads;
  const ads::AdvertisementSettingsDatabase& _adsSettings;
  quests::IGameEventManager* const _counters;
  engine::SignalBus& _bus;
};

// Marks which units are visible and gives the window the sorted list, whenever the switch or the
// best level changes. Without a window the marks are still written, and ActivateTutorial searches
// by them.
class SetVisibleLowLevelItemsSystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  SetVisibleLowLevelItemsSystem(UnitShopContext& shop, const settings::GameSettingsDatabase& settings,
                                IShopController* window)
      : ReactiveSystemPooled(shop, {UnitShopMatcher::ShowLowLevel.AddedOrRemoved(),
                                    UnitShopMatcher::MaxUnitLevel.AddedOrRemoved()}),
        _shop(shop),
        _settings(settings),
        _window(window),
        _catalogue(shop.GetGroup(UnitShopMatcher::ShopItemType)) {}

 private:
  // The switch is an entity that is gone when it is off.
  bool Filter(const UnitShopEntity&) override { return true; }
  void Execute(const Units&) override {
    // With a best level of 20 and a setting of 5, level 15 is the lowest one shown. Early in the
    // game the result may be negative, which hides nothing.
    const int lowest =
        _shop.IsShowLowLevel() ? 0 : _shop.MaxUnitLevel().Value - _settings.GameSetting.LowerCatLevelIfHide;
    std::vector<UnitShopEntity*> visible;
    for (UnitShopEntity& unit : _catalogue) {
      unit.IsVisibleItem(unit.Level().Value >= lowest);
      if (unit.IsVisibleItem()) visible.push_back(&unit);
    }
    // Sorted here because the window lists the units in the order in which it gets them.
    std::sort(visible.begin(), visible.end(), [](const UnitShopEntity* a, const UnitShopEntity* b) {
      return a->Level().Value < b->Level().Value;
    });
    if (_window) _window->SetVisibleItems(std::move(visible));
  }

  UnitShopContext& _shop;
  const settings::GameSettingsDatabase& _settings;
  IShopController* const _window;
  const ecs::Group<UnitShopEntity> _catalogue;
};

// Writes how every unit is sold, anew for each best unit of the player.
class ChangeShopItemStatusSystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  ChangeShopItemStatusSystem(UnitShopContext& shop, const ShopDatabase& statuses,
                             const board::ItemsDatabase& items, IUnitShopService& service)
      : ReactiveSystemPooled(shop, {UnitShopMatcher::MaxUnitLevel.Added()}),
        _shop(shop),
        _statuses(statuses),
        _items(items),
        _service(service),
        _catalogue(shop.GetGroup(UnitShopMatcher::ShopItemType)) {}

 private:
  bool Filter(const UnitShopEntity& best) override { return best.HasMaxUnitLevel() && !best.IsDestroyed(); }
  void Execute(const Units&) override {
    const board::ItemVo& best = _items.GetByLevel(_shop.MaxUnitLevel().Value);
    // The profile tells of the same one again in the first frame.
    const int former = std::exchange(_best, best.Level);
    if (former == best.Level) return;
    // At a start, the offers that the save has brought back go on.
    const bool isNew = former != 0 || !_service.GetFastBuyUnit();
    // Every unit is first set to coins or closed, then the table's rows are laid over that. The
    // other way round, this loop would wipe out the special offers.
    for (UnitShopEntity& unit : _catalogue) {
      unit.ReplaceShopItemType(unit.Level().Value > best.Level ? EShopItemType::Closed
                                                               : EShopItemType::ByCoin);
    }
    for (const ItemStatus& status : _statuses.GetShopItem(best.Id).ItemStatuses) {
      // The result of the lookup is used unchecked, so each row of the table must name a unit that
      // exists in the shop.
      Apply(status.Type, *_shop.GetEntityWithId(status.Id), isNew);
    }
    // Comes last so that the tutorial's unit stays free, whatever the loop and the table have made
    // of it.
    if (UnitShopEntity* unit = _shop.TutorialItemEntity()) unit->ReplaceShopItemType(EShopItemType::Free);
  }
  void Apply(EShopItemType type, UnitShopEntity& unit, bool isNew) {
    if (type == EShopItemType::ByNuvel || type == EShopItemType::Locked) {
      unit.ReplaceShopItemType(type);
    } else if (type == EShopItemType::FastBuy) {
      if (!isNew) return;
      // A weaker one earns half as much at the most, and comes back only if it costs a third less.
      const UnitShopEntity* present = _service.GetFastBuyUnit();
      const bool isWeaker = present && unit.Level().Value < present->Level().Value;
      // Multiplied out to stay in whole numbers. If the present unit costs 900, a weaker one at
      // 599 replaces it (1797 < 1800), while one at 600 doesn't.
      if (!isWeaker || 3 * unit.CurrentCurrency().Value < 2 * present->CurrentCurrency().Value) {
        _service.SetFastBuyUnit(unit);
      }
    } else if (type == EShopItemType::Free) {
      // The mark moves, so one unit at a time is the next to become free.
      if (UnitShopEntity* previous = _shop.FreeByAdsItemEntity()) previous->IsFreeByAdsItem(false);
      unit.IsFreeByAdsItem(true);
      // A new best unit starts a full wait. After a load the saved wait goes on, and a timer
      // entity without a Timer means that it was already over.
      if (isNew) {
        _service.SetByAdsTimer();
      } else if (!_shop.FreeByAdsTimerEntity()->HasTimer()) {
        unit.ReplaceShopItemType(EShopItemType::Free);  // at once, or the home screen might sell it
      }
    }
  }

  UnitShopContext& _shop;
  const ShopDatabase& _statuses;
  const board::ItemsDatabase& _items;
  IUnitShopService& _service;
  const ecs::Group<UnitShopEntity> _catalogue;
  // The best level handled last. It is 0 until the first run, which is how Execute tells a start
  // from progress in play.
  int _best = 0;
};

// The save has the units that were ever bought, also those whose price fell back.
class UnitShopBoughtCountAddedSystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  explicit UnitShopBoughtCountAddedSystem(UnitShopContext& shop)
      : ReactiveSystemPooled(shop, {UnitShopMatcher::BoughtCount.Added()}) {}

 private:
  // A count that is set back to 0 doesn't pass, so IsBought stays once it is set and outlives
  // ClearBuyedItems.
  bool Filter(const UnitShopEntity& unit) override {
    return !unit.IsDestroyed() && unit.BoughtCount().Value > 0;
  }
  void Execute(UnitShopEntity& unit) override { unit.IsBought(true); }
};

// Carries out the command that UnitShopService::ClearBuyedItems leaves. Writing a count of 0 wakes
// RecalculateCurrentCurrencySystem, which brings each price back to its base, less the discount.
class ClearBuyedItemsCountSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  ClearBuyedItemsCountSystem(progress::CommandContext& commands, UnitShopContext& shop)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::ClearBuyedItems.Added()}),
        _catalogue(shop.GetGroup(UnitShopMatcher::BoughtCount)) {}

 private:
  bool Filter(const progress::CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(const ecs::Batch<progress::CommandEntity>& commands) override {
    // The command is marked as destroyed because Filter passes over marked ones, so one request
    // clears the counts once.
    for (progress::CommandEntity& command : commands) command.IsDestroyed(true);
    for (UnitShopEntity& unit : _catalogue) unit.ReplaceBoughtCount(0);
  }

  const ecs::Group<UnitShopEntity> _catalogue;
};

// Works out the price in coins from the base price each time, so neither growth nor discount is
// applied twice. A base of 1000 after two purchases goes to 1170, then 1357; a discount multiplier
// of 0.5 makes that 678.5, of which 678 is kept.
class RecalculateCurrentCurrencySystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  explicit RecalculateCurrentCurrencySystem(UnitShopContext& shop)
      : ReactiveSystemPooled(
            shop, {UnitShopMatcher::BoughtCount.Added(), UnitShopMatcher::DiscountMultiplier.Added(),
                   UnitShopMatcher::ShopItemType.Added()}) {}

 private:
  bool Filter(const UnitShopEntity& unit) override { return !unit.IsDestroyed(); }
  void Execute(UnitShopEntity& unit) override {
    const core::BigInteger price = PriceAfterPurchases(unit.SoftCurrency().Value, unit.BoughtCount().Value);
    // The sale type has no part in the sum, yet it triggers this system: writing the price, even
    // unchanged, wakes ChangeFastBuyUnitSystem, whose choice does depend on the type.
    unit.ReplaceCurrentCurrency((unit.DiscountMultiplier().Value * price).GetWholePart());
  }
};

// The home screen sells the unit that the table names, and once better ones cost less, the best of those.
class ChangeFastBuyUnitSystem : public ecs::ReactiveSystemPooled<UnitShopEntity> {
 public:
  ChangeFastBuyUnitSystem(UnitShopContext& shop, const ShopDatabase& statuses, IUnitShopService& service)
      : ReactiveSystemPooled(shop, {UnitShopMatcher::CurrentCurrency.Added()}),
        _shop(shop),
        _statuses(statuses),
        _service(service),
        _catalogue(shop.GetGroup(UnitShopMatcher::ShopItemType)) {}

 private:
  bool Filter(const UnitShopEntity& unit) override { return !unit.IsDestroyed(); }
  void Execute(const Units&) override {
    UnitShopEntity* const present = _service.GetFastBuyUnit();
    // Until the status system or the save has provided a first fast-buy unit, there is nothing to
    // improve on.
    if (!present) return;
    // Whichever has taken the named one's place keeps it, though its price grows, too: whoever has bought one
    // wants another to merge it with. At a new location all begins anew.
    UnitShopEntity& named = NamedUnit();
    // The search starts from the named unit while its count is 0, and from the present one after
    // it has been bought. Clearing the counts therefore brings the named unit back.
    UnitShopEntity* best = named.BoughtCount().Value > 0 ? present : &named;
    // Fixed before the loop, so candidates are measured against the starting unit and the highest
    // level wins, not the lowest price. From level 5 at 1000, with level 7 at 900 and level 8 at
    // 950, level 8 is chosen; level 9 at exactly 1000 is not.
    const core::BigInteger price = best->CurrentCurrency().Value;
    for (UnitShopEntity& unit : _catalogue) {
      const bool isBetter = unit.Level().Value > best->Level().Value;
      const bool isForCoins = unit.ShopItemType().Value == EShopItemType::ByCoin;
      if (isBetter && isForCoins && unit.CurrentCurrency().Value < price) best = &unit;
    }
    // Prices change often, and SetFastBuyUnit fires a signal each time, so it is called only for a
    // real change.
    if (best != present) _service.SetFastBuyUnit(*best);
  }
  // Goes from the best level to that unit's id, and from there to the table's row, which needs a
  // FastBuy entry for this to work.
  UnitShopEntity& NamedUnit() {
    const int best = _service.GetUnitShopByLevel(_shop.MaxUnitLevel().Value).Id().Value;
    return *_shop.GetEntityWithId(_statuses.GetShopItem(best).UnitSoldAs(EShopItemType::FastBuy));
  }

  UnitShopContext& _shop;
  const ShopDatabase& _statuses;
  IUnitShopService& _service;
  const ecs::Group<UnitShopEntity> _catalogue;
};

// Hands the location's multiplier to the service, which recomputes what each unit earns.
class PlayerProfileLocationMultiplierSystem : public profile::ProfileSystem {
 public:
  PlayerProfileLocationMultiplierSystem(profile::PlayerProfileContext& profile, IUnitShopService& service)
      : ProfileSystem(profile, profile::PlayerProfileMatcher::LocationMultiplier.Added()),
        _service(service) {}

 private:
  void OnChange() override { _service.UpdateProfits(_profile.LocationMultiplier().Value); }

  IUnitShopService& _service;
};

// Copies the best level into the shop's own context, since the systems above watch that context
// and not the profile.
class UnitShopMaxUnitLevelSystem : public profile::ProfileSystem {
 public:
  UnitShopMaxUnitLevelSystem(profile::PlayerProfileContext& profile, UnitShopContext& shop)
      : ProfileSystem(profile, profile::PlayerProfileMatcher::MaxUnitLevel.Added()), _shop(shop) {}

  // Copies the level once at the start, without waiting for a change, so the profile must already
  // have one by then.
  void Initialize() override { OnChange(); }

 private:
  void OnChange() override { _shop.ReplaceMaxUnitLevel(_profile.MaxUnitLevel().Value); }

  UnitShopContext& _shop;
};

}  // namespace

void BindUnitShopSystems(engine::Scope& scope) {
  ecs::BindSystems<AddFreeShopItemSystem, SetVisibleLowLevelItemsSystem, ChangeShopItemStatusSystem,
                   UnitShopBoughtCountAddedSystem, ClearBuyedItemsCountSystem,
                   RecalculateCurrentCurrencySystem, ChangeFastBuyUnitSystem,
                   PlayerProfileLocationMultiplierSystem, UnitShopMaxUnitLevelSystem>(scope);
}

}  // namespace unit_shop
