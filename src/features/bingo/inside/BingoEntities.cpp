/*
 * Builds and changes the entities of items, recipes and the season for the systems and the
 * recovery sequence. Amounts, seasons and states are written with Replace calls, and reactive
 * systems elsewhere answer to those. The season has to be set before items are created or the
 * timer is replaced, since both read it from the context. Whether an item was looked at is kept in
 * the data service, so it doesn't depend on the entity.
 */
#include "features/bingo/inside/BingoEntities.h"

#include "core/PreferenceKeys.h"

namespace bingo {

namespace {

// One key for each item id. MarkAsSeen writes it, and SetItem asks only whether it exists, not for
// its value.
std::string SeenKey(int itemId) {
  return core::PreferenceKeys::BingoNFTNotification + std::to_string(itemId);
}

}  // namespace

ecs::Group<BingoNFTEntity> GetBingoNFTGroup(BingoNFTContext& items) {
  using Matcher = BingoNFTMatcher;
  // An item leaves the group once it is marked as destroyed, even while its entity still exists.
  return items.GetGroup(
      Matcher::AllOf(Matcher::NftCard, Matcher::Id, Matcher::Index).NoneOf(Matcher::Destroyed));
}

ecs::Group<BingoNFTEntity> GetBingoNotificatedGroup(BingoNFTContext& items) {
  using Matcher = BingoNFTMatcher;
  return items.GetGroup(Matcher::AllOf(Matcher::NftCard, Matcher::Id, Matcher::Index, Matcher::Notification)
                            .NoneOf(Matcher::Destroyed));
}

ecs::Group<BingoNFTRecipeEntity> GetRecipeGroup(BingoNFTRecipeContext& recipes) {
  using Matcher = BingoNFTRecipeMatcher;
  return recipes.GetGroup(
      Matcher::AllOf(Matcher::NftRecipe, Matcher::Id, Matcher::Items).NoneOf(Matcher::Destroyed));
}

ecs::Group<BingoNFTRecipeEntity> GetRecipesReadyForCraftGroup(BingoNFTRecipeContext& recipes) {
  using Matcher = BingoNFTRecipeMatcher;
  return recipes.GetGroup(Matcher::AllOf(Matcher::NftRecipe, Matcher::ReadyForCraft));
}

bool IsInGrid(BingoNFTContext& items, const BingoNFTEntity& item) {
  return items.BingoSeasonState().Value == ESeasonState::InProgress &&
         item.Season().Value == items.CurrentSeason().Value;
}

void SetItem(BingoNFTContext& items, const BingoItemVo& item, int amount, core::IDataService& data) {
  // Only the amount changes for an item that has an entity. Its notification flag stays as it is,
  // so getting more of it doesn't make it new again.
  if (BingoNFTEntity* known = items.GetEntityWithId(item.Id)) {
    // It may have been given up in this very frame.
    known->IsDestroyed(false);
    known->ReplaceAmount(amount);
    return;
  }
  // Compares with the season set at this moment: an item of season 3 created while the context
  // still says 2 wouldn't be marked.
  const bool isNew = item.Season == items.CurrentSeason().Value && !data.Has(SeenKey(item.Id));
  // NftCard is set after the data, so whoever reacts to it finds id, season and index in place.
  items.CreateEntity()
      .AddId(item.Id)
      .AddName(item.Name)
      .AddAmount(amount)
      .AddSeason(item.Season)
      .AddIndex(item.Index)
      .AddRarity(item.Rarity)
      .IsNotification(isNew)
      .IsNftCard(true);
}

void MarkAsSeen(BingoNFTEntity& item, core::IDataService& data) {
  data.SetInt(SeenKey(item.Id().Value), 1);
  item.IsNotification(false);
}

BingoNFTRecipeEntity& CreateRecipe(BingoNFTRecipeContext& recipes, const BingoRecipeVo& recipe) {
  RecipeItems items;
  for (const BingoRecipeItemVo& item : recipe.RecipeItemVos) {
    // The map is keyed by item id, and a failed insertion means that the recipe lists the item
    // twice. The 0 is the amount counted so far.
    if (!items.emplace(item.ItemId, BingoNFTStoreVo{item.ItemId, 0, item.NeededAmount}).second) {
      throw std::invalid_argument("the bingo recipe " + std::to_string(recipe.RecipeId) +
                                  " names an item twice");
    }
  }
  return recipes.CreateEntity()
      .AddId(recipe.RecipeId)
      .AddItems(std::move(items))
      .AddIndex(recipe.Index)
      .IsNftRecipe(true)
      .IsJackpotRecipe(recipe.IsJackpot);
}

BingoSeasonInfo Playable(const BingoSeasonInfo& season, const BingoSeasonsDatabase& seasons,
                         const BingoItemsDatabase& items) {
  const std::vector<BingoSeasonVo>& known = seasons.BingoSeasonsSettings;
  // A row for the season is enough; the recipes in it aren't counted.
  const bool hasRecipes = std::any_of(
      known.begin(), known.end(), [&](const BingoSeasonVo& row) { return row.SeasonId == season.SeasonId; });
  return hasRecipes && !items.GetBingoItemsBySeason(season.SeasonId).empty() ? season : BingoSeasonInfo();
}

void SetSeason(BingoNFTContext& items, const BingoSeasonInfo& season) {
  // One entity carries season, state and timer, and is used again for each later season.
  BingoNFTEntity* entity = items.CurrentSeasonEntity();
  if (!entity) entity = &items.CreateEntity();
  // HasCurrentSeason is asked first, as a fresh entity has no values to compare.
  const bool isKnown = entity->HasCurrentSeason() && entity->CurrentSeason().Value == season.SeasonId &&
                       entity->BingoSeasonState().Value == season.SeasonState;
  // The same again would be told as news.
  if (isKnown) return;
  // Both are replaced even if just one differs, so the systems that watch the season and those
  // that watch the state all react.
  entity->ReplaceCurrentSeason(season.SeasonId).ReplaceBingoSeasonState(season.SeasonState);
}

void ReplaceSeasonTimer(BingoNFTContext& items, const BingoSeasonInfo& season, std::int64_t nowS) {
  const std::int64_t phase =
      season.SeasonState == ESeasonState::AfterActivity ? season.SeasonStartDelayMs : season.SeasonDurationMs;
  // Each part is cut to whole seconds by itself: 10900 ms and 5900 ms give 10 + 5 = 15, not 16. An
  // end equal to `nowS` counts as passed.
  const std::int64_t end = season.LastUpdateTimeMs / 1000 + phase / 1000;
  BingoNFTEntity& entity = *items.CurrentSeasonEntity();
  if (end > nowS) {
    entity.ReplaceTimer(end);
    return;
  }
  // BingoNftSeasonTimeOutSystem reacts to this removal. Without the time left,
  // BingoNftTimerTickSystem stops telling the window.
  if (entity.HasTimer()) entity.RemoveTimer();
  if (entity.HasTimerTimeLeft()) entity.RemoveTimerTimeLeft();
}

}  // namespace bingo
