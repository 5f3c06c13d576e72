/*
 * Command entities become changes to the player's items, recipes and season here. A report from
 * the server takes two commands: the first sets the season and timer, updates what is known and
 * marks what is gone, and the second creates what had no entity. Gifts and removals adjust single
 * amounts, and an amount that falls below one makes a reactive system mark the item as destroyed.
 * The item context is where the systems meet: each finds there what the others have changed.
 */
#include "core/ITimeProvider.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/inside/BingoEntities.h"
#include "features/bingo/inside/BingoSystems.h"
#include "features/economy/ICurrencyService.h"
#include "features/progress/ACommandSystem.h"

namespace bingo {

namespace {

using progress::ACommandSystem;
using progress::CommandEntity;
using progress::CommandMatcher;

class UpdateBingoReceiptAndBingoItemsSystem : public ACommandSystem {
 public:
  UpdateBingoReceiptAndBingoItemsSystem(progress::CommandContext& commands, BingoNFTContext& items,
                                        BingoNFTRecipeContext& recipes, core::ITimeProvider& time)
      : ACommandSystem(commands, CommandMatcher::UpdateBingoReceiptAndBingoItems),
        _commands(commands),
        _items(items),
        _allItems(GetBingoNFTGroup(items)),
        _allRecipes(GetRecipeGroup(recipes)),
        _time(time) {}

  // There is no season until the server has told of one.
  void Initialize() override { SetSeason(_items, {}); }

 private:
  void Run(const CommandEntity& command) override {
    const auto [items, recipes, season] = command.UpdateBingoReceiptAndBingoItems();
    SetSeason(_items, season);
    // SetSeason has to come first, because ReplaceSeasonTimer dereferences the season entity that
    // SetSeason makes.
    if (season.SeasonState != ESeasonState::Closed) {
      ReplaceSeasonTimer(_items, season, _time.NetworkTimeS().Value());
    }
    // What goes is gone at the end of this frame, so what is new comes in the next.
    _commands.CreateEntity().AddCreateBingoNftItemsAndRecipe(UpdateItems(items), UpdateRecipes(recipes));
  }

  // Both return what has no entity yet.
  std::vector<BingoItem> UpdateItems(std::vector<BingoItem> owned) {
    // `owned` is a copy that shrinks with each match, so what is left at the end has no entity.
    // With entities 1 and 2 and a report of five of item 2 and one of item 3, item 1 is destroyed,
    // item 2 gets 5, and item 3 is returned.
    for (BingoNFTEntity& item : _allItems) {
      const auto found = std::find_if(owned.begin(), owned.end(),
                                      [&](const BingoItem& one) { return one.ItemId == item.Id().Value; });
      if (found == owned.end()) {
        item.IsDestroyed(true);
        // The entity lives on until the end of the frame, so whoever still reads it finds none
        // left.
        item.ReplaceAmount(0);
      } else {
        item.ReplaceAmount(found->Amount);
        owned.erase(found);
      }
    }
    return owned;
  }
  std::vector<int> UpdateRecipes(std::vector<int> recipes) {
    for (BingoNFTRecipeEntity& recipe : _allRecipes) {
      // std::erase returns how many entries it took out. Zero means that the report no longer
      // names this recipe. A recipe that is named keeps its entity untouched.
      if (std::erase(recipes, recipe.Id().Value) == 0) recipe.IsDestroyed(true);
    }
    return recipes;
  }

  progress::CommandContext& _commands;
  BingoNFTContext& _items;
  const ecs::Group<BingoNFTEntity> _allItems;
  const ecs::Group<BingoNFTRecipeEntity> _allRecipes;
  core::ITimeProvider& _time;
};

// Second half of a report. The amounts are totals, which SetItem writes over whatever is there and
// doesn't add.
class CreateBingoNftItemsAndRecipeSystem : public ACommandSystem {
 public:
  CreateBingoNftItemsAndRecipeSystem(progress::CommandContext& commands, BingoNFTContext& items,
                                     BingoNFTRecipeContext& recipes, const BingoItemsDatabase& itemSettings,
                                     const BingoSeasonsDatabase& seasons, core::IDataService& data,
                                     engine::SignalBus& bus)
      : ACommandSystem(commands, CommandMatcher::CreateBingoNftItemsAndRecipe),
        _items(items),
        _recipes(recipes),
        _itemSettings(itemSettings),
        _seasons(seasons),
        _data(data),
        _bus(bus) {}

 private:
  void Run(const CommandEntity& command) override {
    const auto [items, recipes] = command.CreateBingoNftItemsAndRecipe();
    for (const int id : recipes) {
      // Each row has a guard of its own, as GetRecipeVo throws for an id that the settings lack,
      // and CreateRecipe for a recipe that names an item twice.
      engine::Guard(typeid(*this), [&] { CreateRecipe(_recipes, _seasons.GetRecipeVo(id)); });
    }
    for (const BingoItem& item : items) {
      engine::Guard(typeid(*this), [&] {
        SetItem(_items, _itemSettings.GetBingoItemById(item.ItemId), item.Amount, _data);
      });
    }
    // Fired after both loops, so that listeners find the new recipes together with the new items.
    // It goes out even when both lists were empty.
    _bus.Fire<SignalRefreshBingoNftRecipes>();
  }

  BingoNFTContext& _items;
  BingoNFTRecipeContext& _recipes;
  const BingoItemsDatabase& _itemSettings;
  const BingoSeasonsDatabase& _seasons;
  core::IDataService& _data;
  engine::SignalBus& _bus;
};

class BingoCraftRewardSystem : public ACommandSystem {
 public:
  BingoCraftRewardSystem(progress::CommandContext& commands, economy::ICurrencyService& currencies)
      : ACommandSystem(commands, CommandMatcher::BingoCraftReward), _currencies(currencies) {}

 private:
  void Run(const CommandEntity& command) override {
    _currencies.Addition(economy::FractionalCurrency{economy::ECurrencyType::Game,
                                                     command.BingoCraftReward().HardRewardAmount});
  }

  economy::ICurrencyService& _currencies;
};

// The player has seen them all.
class BingoRemoveItemsNotificationSystem : public ACommandSystem {
 public:
  BingoRemoveItemsNotificationSystem(progress::CommandContext& commands, BingoNFTContext& items,
                                     core::IDataService& data)
      : ACommandSystem(commands, CommandMatcher::BingoRemoveItemsNotification),
        _new(GetBingoNotificatedGroup(items)),
        _data(data) {}

 private:
  void Run(const CommandEntity&) override {
    // MarkAsSeen clears the very flag by which this group is chosen, so the loop changes the
    // membership of what it walks.
    for (BingoNFTEntity& item : _new) MarkAsSeen(item, _data);
  }

  const ecs::Group<BingoNFTEntity> _new;
  core::IDataService& _data;
};

class RemoveBingoNftItemSystem : public ACommandSystem {
 public:
  RemoveBingoNftItemSystem(progress::CommandContext& commands, BingoNFTContext& items)
      : ACommandSystem(commands, CommandMatcher::RemoveBingoNftItem), _items(items) {}

 private:
  void Run(const CommandEntity& command) override {
    const auto& [id, amount] = command.RemoveBingoNftItem();
    // An id without an entity is passed over. The amount may reach zero or less here: 3 owned
    // minus 3 leaves 0, and RemoveBingoNftSystem then marks the item as destroyed.
    if (BingoNFTEntity* item = _items.GetEntityWithId(id)) item->ReplaceAmount(item->Amount().Value - amount);
  }

  BingoNFTContext& _items;
};

// Adds to what the player has. It marks its command as destroyed by itself, and only once it goes
// ahead, so that a command can wait over several frames.
class GiveOutBingoNftItemSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  GiveOutBingoNftItemSystem(progress::CommandContext& commands, BingoNFTContext& items,
                            const BingoItemsDatabase& settings, core::IDataService& data)
      : ReactiveSystemPooled(commands, {CommandMatcher::GiveOutBingoNftItem.Added()}),
        _coming(commands.GetGroup(CommandMatcher::AllOf(CommandMatcher::CreateBingoNftItemsAndRecipe)
                                      .NoneOf(CommandMatcher::Destroyed))),
        _items(items),
        _settings(settings),
        _data(data) {}

 private:
  bool Filter(const CommandEntity& command) override {
    return !command.IsDestroyed() && command.HasGiveOutBingoNftItem();
  }
  void Execute(CommandEntity& command) override {
    const auto [id, amount] = command.GiveOutBingoNftItem();
    // Say the player has no such item, a report brings 5 and a gift brings 2. Given at once, the 2
    // would be overwritten by the 5; given after the report, they make 7. Replacing the component
    // with the same values triggers this system again.
    if (_coming.Count() > 0) {
      // What the server has just told comes in the next frame, and would replace this.
      command.ReplaceGiveOutBingoNftItem(id, amount);
      return;
    }
    // Marked before the lookup, so a command whose item can't be looked up isn't tried again.
    command.IsDestroyed(true);
    const BingoNFTEntity* item = _items.GetEntityWithId(id);
    // SetItem takes a total, so the present amount is added first: 4 owned and 2 given make 6.
    // Without an entity the count starts from 0.
    SetItem(_items, _settings.GetBingoItemById(id), (item ? item->Amount().Value : 0) + amount, _data);
  }

  // Reports whose new items and recipes have yet to be created.
  const ecs::Group<CommandEntity> _coming;
  BingoNFTContext& _items;
  const BingoItemsDatabase& _settings;
  core::IDataService& _data;
};

// What the player has used up.
class RemoveBingoNftSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  explicit RemoveBingoNftSystem(BingoNFTContext& items)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::Amount.Added()}) {}

 private:
  bool Filter(const BingoNFTEntity& item) override {
    // Looks at the present amount, not at the change: an item that fell to 0 and was raised again
    // before this check stays. Negative amounts count as used up too.
    return !item.IsDestroyed() && item.IsNftCard() && item.HasAmount() && item.Amount().Value < 1;
  }
  void Execute(BingoNFTEntity& item) override { item.IsDestroyed(true); }
};

}  // namespace

void BindBingoCommandSystems(engine::Scope& project) {
  // The order matters. The creating system stands before the updating one, so a command made by
  // the latter waits for the next frame. Gifts come after both and can see that it is waiting, and
  // RemoveBingoNftSystem comes last to judge the amounts that the others leave.
  ecs::BindSystems<CreateBingoNftItemsAndRecipeSystem, UpdateBingoReceiptAndBingoItemsSystem,
                   BingoCraftRewardSystem, BingoRemoveItemsNotificationSystem, RemoveBingoNftItemSystem,
                   GiveOutBingoNftItemSystem, RemoveBingoNftSystem>(project);
}

}  // namespace bingo
