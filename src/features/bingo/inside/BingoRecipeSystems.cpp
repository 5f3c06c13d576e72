/*
 * Keeps the craft recipes in step with the player's items and lets a craft begin. A changed amount
 * goes into the counts of the recipes that need the item and marks them for recalculation, which
 * derives the ready flags from all the counts. A change of the ready flag is then announced on the
 * bus. Other systems hand new recipes to the window and take destroyed ones away. The wish to
 * craft arrives as an action entity, is checked against the amounts and ends in a confirmation,
 * whose callback calls the service.
 */
#include "core/ActionContext.h"
#include "core/PreferenceKeys.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/bingo/BingoJackpotContext.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/IBingoController.h"
#include "features/bingo/IBingoService.h"
#include "features/bingo/inside/BingoEntities.h"
#include "features/bingo/inside/BingoSystems.h"
#include "features/bingo/inside/RecipeEvent.h"
#include "features/economy/NuvelUtils.h"
#include "ui/VibrationService.h"

namespace bingo {

namespace {

using Recipes = ecs::Batch<BingoNFTRecipeEntity>;

// Tells the recipes how many of their items the player has. It knows which recipes need which item, so that a
// new item doesn't cost a look at all of them.
class BingoRecipeRequirementUpdateSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  BingoRecipeRequirementUpdateSystem(BingoNFTContext& items, BingoNFTRecipeContext& recipes,
                                     const BingoItemsDatabase& settings, engine::SignalBus& bus)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::Amount.Added()}),
        _items(items),
        _allItems(GetBingoNFTGroup(items)),
        _allRecipes(GetRecipeGroup(recipes)),
        _settings(settings),
        _refresh(bus.Subscribe<SignalRefreshBingoNftRecipes>([this] { SetRecipesDictionary(); })) {}

  void Initialize() override {
    // Outside a running season the map stays empty, and UpdateRecipe returns at its lookup until
    // the refresh signal builds it.
    if (_items.BingoSeasonState().Value == ESeasonState::InProgress) SetRecipesDictionary();
  }

 private:
  // Builds the map anew from the current season's items and the recipes that exist now. It has to
  // run again when recipes are replaced, as the map refers to the entities themselves. The amounts
  // are counted in at the end, since new recipes would otherwise wait for the next change of each
  // item.
  void SetRecipesDictionary() {
    _recipesByItem.clear();
    const int season = _items.CurrentSeason().Value;
    for (const BingoItemVo& item : _settings.GetBingoItemsBySeason(season)) {
      // This makes an entry even for an item that no recipe needs; UpdateRecipe then walks an
      // empty list.
      std::vector<ecs::Ref<BingoNFTRecipeEntity>>& recipes = _recipesByItem[item.Id];
      for (BingoNFTRecipeEntity& recipe : _allRecipes) {
        if (recipe.Items().Value.contains(item.Id)) recipes.emplace_back(recipe);
      }
    }
    for (const BingoNFTEntity& item : _allItems) {
      // The group may hold items of other seasons, and only this season's ids were indexed above.
      if (item.Season().Value == season) UpdateRecipe(item);
    }
  }

  // One that was taken away counts too, with its 0.
  bool Filter(const BingoNFTEntity& item) override { return item.HasAmount() && item.HasId(); }
  void Execute(BingoNFTEntity& item) override { UpdateRecipe(item); }

  void UpdateRecipe(const BingoNFTEntity& item) {
    const auto found = _recipesByItem.find(item.Id().Value);
    if (found == _recipesByItem.end()) return;
    for (const ecs::Ref<BingoNFTRecipeEntity>& recipe : found->second) {
      // The map can outlast the recipes it was built from, so an empty reference is passed over.
      if (!recipe) continue;
      // The count is changed in a copy, and the whole set is put back through ReplaceItems.
      RecipeItems counts = recipe->Items().Value;
      // The id has to be there: a recipe is listed under an item only if its Items contained that
      // id.
      counts.at(item.Id().Value).CurrentCount = item.Amount().Value;
      // Raising the flag is what wakes RecalculateBingoRecipeRequirementSystem; new counts alone
      // would leave the ready flags as they were.
      recipe->ReplaceItems(std::move(counts)).IsRecalculateRequirement(true);
    }
  }

  BingoNFTContext& _items;
  const ecs::Group<BingoNFTEntity> _allItems;
  const ecs::Group<BingoNFTRecipeEntity> _allRecipes;
  const BingoItemsDatabase& _settings;
  // From item id to the recipes that need it: if recipes 1 and 5 both list item 7, the entry for 7
  // holds the two of them.
  std::map<int, std::vector<ecs::Ref<BingoNFTRecipeEntity>>> _recipesByItem;
  // Its callback uses the members above, so they are declared, and thus built, before it.
  engine::Subscription _refresh;
};

// Turns the counts into the ready flags. A single item that isn't ready is enough to make the
// whole recipe not ready.
class RecalculateBingoRecipeRequirementSystem : public ecs::ReactiveSystemPooled<BingoNFTRecipeEntity> {
 public:
  RecalculateBingoRecipeRequirementSystem(BingoNFTRecipeContext& recipes, ui::IVibrationService& vibration,
                                          engine::SignalBus& bus)
      : ReactiveSystemPooled(recipes, {BingoNFTRecipeMatcher::RecalculateRequirement.Added()}),
        _vibration(vibration),
        _bus(bus) {}

 private:
  // The flag is looked at again here, as it may have been lowered between the trigger and this
  // pass.
  bool Filter(const BingoNFTRecipeEntity& recipe) override {
    return !recipe.IsDestroyed() && recipe.IsRecalculateRequirement() && recipe.HasItems();
  }
  void Execute(BingoNFTRecipeEntity& recipe) override {
    const RecipeItems& items = recipe.Items().Value;
    // With no items at all this is true, as all_of holds for an empty range.
    const bool isReady =
        std::all_of(items.begin(), items.end(), [](const auto& item) { return item.second.IsReady(); });
    // Lowering the request flag lets the next change of a count raise it anew. ReadyForCraft is
    // what BingoRecipeReadyForCraftSystem reacts to, and the jackpot flag needs both conditions.
    recipe.IsRecalculateRequirement(false).IsReadyForCraft(isReady).IsReadyForCraftJackpotRecipe(
        isReady && recipe.IsJackpotRecipe());
    // An ordinary recipe ends here; the signal for all lines and the long vibration belong to the
    // jackpot recipe.
    if (!recipe.IsReadyForCraftJackpotRecipe()) return;
    _bus.Fire<SignalBingoAllLinesCollect>();
    _vibration.StartVibration(ui::EVibrationType::Long);
  }

  ui::IVibrationService& _vibration;
  engine::SignalBus& _bus;
};

// Announces a ready recipe once, and again only after it has ceased to be ready.
class BingoRecipeReadyForCraftSystem : public ecs::ReactiveSystemPooled<BingoNFTRecipeEntity> {
 public:
  BingoRecipeReadyForCraftSystem(BingoNFTRecipeContext& recipes, BingoNFTContext& items,
                                 core::IDataService& data, net::IAnalyticsWrapper& analytics,
                                 engine::SignalBus& bus)
      : ReactiveSystemPooled(recipes, {BingoNFTRecipeMatcher::ReadyForCraft.AddedOrRemoved()}),
        _ready(GetRecipesReadyForCraftGroup(recipes)),
        _items(items),
        _data(data),
        _analytics(analytics),
        _bus(bus) {}

 private:
  bool Filter(const BingoNFTRecipeEntity& recipe) override { return !recipe.IsDestroyed() && recipe.HasId(); }
  // Whether any recipe is ready is told once for the whole batch, also when the last one has
  // ceased to be. The base class then calls the other Execute for each recipe.
  void Execute(const Recipes& recipes) override {
    _bus.Fire(SignalBingoReadyForCraft{!_ready.IsEmpty()});
    ReactiveSystemPooled::Execute(recipes);
  }
  void Execute(BingoNFTRecipeEntity& recipe) override {
    // The mark lies in the data service under the recipe's id, not in the entity, so an entity
    // created anew for the same recipe finds it and stays quiet.
    const std::string key =
        core::PreferenceKeys::BingoRecipeReadyForCraft + std::to_string(recipe.Id().Value);
    if (!recipe.IsReadyForCraft()) {
      _data.Delete(key);
    } else if (!_data.Has(key)) {
      _bus.Fire<SignalBingoLineCollect>();
      TellOfRecipe(_analytics, net::EventKey::BingoReadyForCraft, _items.CurrentSeason().Value,
                   recipe.Id().Value);
      // Without this mark the next time the flag is raised would be announced again, even if the
      // recipe was only rebuilt.
      _data.SetBool(key, true);
    }
  }

  const ecs::Group<BingoNFTRecipeEntity> _ready;
  BingoNFTContext& _items;
  core::IDataService& _data;
  net::IAnalyticsWrapper& _analytics;
  engine::SignalBus& _bus;
};

// The craft buttons

class BingoNFTRecipeInitializeSystem : public ecs::System {
 public:
  BingoNFTRecipeInitializeSystem(BingoNFTRecipeContext& recipes, IBingoController& window)
      : _all(GetRecipeGroup(recipes)), _window(window) {}

  // Takes in the recipes that were there before the systems began; those made later come through
  // LinkBingoNFTRecipeSystem.
  void Initialize() override {
    for (BingoNFTRecipeEntity& recipe : _all) _window.AddBingoNftRecipe(recipe);
  }

 private:
  const ecs::Group<BingoNFTRecipeEntity> _all;
  IBingoController& _window;
};

// Hands a recipe to the window when it gets its NftRecipe mark. The index is required because the
// window picks the button by it.
class LinkBingoNFTRecipeSystem : public ecs::ReactiveSystemPooled<BingoNFTRecipeEntity> {
 public:
  LinkBingoNFTRecipeSystem(BingoNFTRecipeContext& recipes, IBingoController& window)
      : ReactiveSystemPooled(recipes, {BingoNFTRecipeMatcher::NftRecipe.Added()}), _window(window) {}

 private:
  bool Filter(const BingoNFTRecipeEntity& recipe) override {
    return !recipe.IsDestroyed() && recipe.IsNftRecipe() && recipe.HasId() && recipe.HasIndex();
  }
  void Execute(BingoNFTRecipeEntity& recipe) override { _window.AddBingoNftRecipe(recipe); }

  IBingoController& _window;
};

// Reacts to the Destroyed mark, while the entity still has the index by which the window finds its
// button.
class UnlinkBingoNFTRecipeSystem : public ecs::ReactiveSystemPooled<BingoNFTRecipeEntity> {
 public:
  UnlinkBingoNFTRecipeSystem(BingoNFTRecipeContext& recipes, IBingoController& window)
      : ReactiveSystemPooled(recipes, {BingoNFTRecipeMatcher::Destroyed.Added()}), _window(window) {}

 private:
  bool Filter(const BingoNFTRecipeEntity& recipe) override {
    return recipe.IsDestroyed() && recipe.IsNftRecipe() && recipe.HasId() && recipe.HasIndex();
  }
  void Execute(BingoNFTRecipeEntity& recipe) override { _window.RemoveBingoNftRecipe(recipe); }

  IBingoController& _window;
};

// A craft that the player wants: he is asked to confirm it when he still has the items.
class BingoReceiptValidationSystem : public ecs::ReactiveSystemPooled<core::ActionEntity> {
 public:
  BingoReceiptValidationSystem(core::ActionContext& actions, BingoNFTContext& items,
                               BingoJackpotContext& jackpot, IBingoService& service,
                               const BingoSeasonsDatabase& seasons, engine::SignalBus& bus)
      : ReactiveSystemPooled(actions, {core::ActionMatcher::CraftBingoItem.Added()}),
        _items(items),
        _jackpot(jackpot),
        _service(service),
        _seasons(seasons),
        _bus(bus) {}

 private:
  bool Filter(const core::ActionEntity& action) override {
    return !action.IsDestroyed() && action.HasCraftBingoItem();
  }
  void Execute(core::ActionEntity& action) override {
    // The wish is used up whatever comes of it, so a refused one isn't tried again. This is only a
    // mark: the component is still read below.
    action.IsDestroyed(true);
    // One craft at a time: a wish made while a request is under way is dropped, not queued.
    if (_service.IsCrafting().Value()) return;
    const BingoRecipeVo& recipe = _seasons.GetRecipeVo(action.CraftBingoItem().RecipeId);
    const bool hasAll = std::all_of(recipe.RecipeItemVos.begin(), recipe.RecipeItemVos.end(),
                                    [this](const BingoRecipeItemVo& item) { return HasEnough(item); });
    if (!hasAll) return;
    // The callback runs when the player has answered, long after this call, so it takes the id by
    // value. It also uses the system itself, which has to live until then. Without a jackpot pool
    // the alert gets 0.
    _bus.Fire(SignalConfirmCraftAlert{
        .SuccessCallback = [this, id = recipe.RecipeId] { _service.CraftBingo(id); },
        .DescriptionKey = "Ui.Bingo.ConfirmCraft.Description",
        .HardReward = economy::NuvelUtils::ToDecimal(recipe.CraftReward),
        .IsJackpot = recipe.IsJackpot,
        .JackpotHardReward =
            _jackpot.HasBingoJackpotActualPool() ? _jackpot.BingoJackpotActualPool().Value : 0});
  }
  // An item without an entity counts as not enough. With 2 needed, an amount of 1 fails and 2
  // passes.
  bool HasEnough(const BingoRecipeItemVo& needed) const {
    const BingoNFTEntity* item = _items.GetEntityWithId(needed.ItemId);
    return item && item->Amount().Value >= needed.NeededAmount;
  }

  BingoNFTContext& _items;
  BingoJackpotContext& _jackpot;
  IBingoService& _service;
  const BingoSeasonsDatabase& _seasons;
  engine::SignalBus& _bus;
};

}  // namespace

void BindBingoRecipeSystems(engine::Scope& game) {
  // The classes are in an unnamed namespace, so other sources can reach them only through this
  // function.
  ecs::BindSystems<BingoRecipeRequirementUpdateSystem, BingoNFTRecipeInitializeSystem,
                   LinkBingoNFTRecipeSystem, UnlinkBingoNFTRecipeSystem, BingoRecipeReadyForCraftSystem,
                   RecalculateBingoRecipeRequirementSystem, BingoReceiptValidationSystem>(game);
}

}  // namespace bingo
