/*
 * Asks the server for the bingo data, sends crafts, and turns the answers into commands and
 * signals. The data counts as outdated from the question until a successful answer, and a timer
 * repeats the question meanwhile. A craft is noted in the journal before it is sent, and its
 * result goes further only if the journal books it. If the craft was still awaited, commands
 * change gems and items; otherwise fresh data is asked for. Initialize has to run first, since it
 * makes the subscriptions that all this hangs on.
 */
#include "features/bingo/inside/BingoService.h"

#include "features/bingo/inside/RecipeEvent.h"
#include "features/economy/NuvelUtils.h"
#include "ui/GameContent.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace bingo {

namespace {

// What the journal keeps: only that there was a craft, since gems and items are the server's.
struct Craft {
  int RecipeId = 0;
  JSON_FIELDS(RecipeId)
};
constexpr const char* Kind = "bingo";

// In seconds: whether the server's last answer was any help.
constexpr double CheckEvery = 30;

}  // namespace

void BingoService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalBingoCraftResult>(this, &BingoService::OnCraftResult);
  _subscriptions += _bus.Subscribe<SignalBingoData>(this, &BingoService::OnData);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // The signal comes for other requests too, so only the id of the last craft ends the waiting.
    if (signal.Id == _craft) _isCrafting.Set(false);
  });
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) AskForData();
      });
  _subscriptions += _timers.Every(CheckEvery, [this] {
    // Without a timer nobody else would notice that the season has gone on.
    if (_isOutdated || !_items.CurrentSeasonEntity()->HasTimer()) AskForData();
  });
  _journal.Undelivered<Craft>(Kind);
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key != ui::EGameContentType::Bingo) return;
        // Announce keeps quiet until this is set, so it has to come first.
        _isUnlocked = true;
        Announce();
      });

  // Recipes are created here only for a season that runs already; for a later one, OnData sends
  // the recipe ids along with its command.
  if (_items.BingoSeasonState().Value != ESeasonState::InProgress) return;
  for (const BingoRecipeVo& recipe : _seasons.GetSeasonVo(_items.CurrentSeason().Value).RecipeVos) {
    CreateRecipe(_recipes, recipe);
  }
}

void BingoService::AskForData() {
  // Raised before the question goes out, so that an answer that never comes also leaves it to the
  // timer to ask again.
  _isOutdated = true;
  _webSockets.GetBingoData();
}

void BingoService::OnData(const SignalBingoData& signal) {
  _isOutdated = !signal.Value.status.IsSuccess();
  if (_isOutdated) return;
  // From here on only what Playable returns counts, not the season as the server sent it.
  const BingoSeasonInfo season = Playable(signal.Value.BingoSeasonInfo, _seasons, _itemSettings);
  std::vector<int> recipes;
  // A season that the settings don't know leaves the list empty.
  for (const BingoSeasonVo& known : _seasons.BingoSeasonsSettings) {
    if (known.SeasonId != season.SeasonId) continue;
    for (const BingoRecipeVo& recipe : known.RecipeVos) recipes.push_back(recipe.RecipeId);
  }
  // What earlier answers of this frame gave and took is in these amounts already.
  for (progress::CommandEntity& change : _uncounted) change.IsDestroyed(true);
  _commands.CreateEntity().AddUpdateBingoReceiptAndBingoItems(signal.Value.BingoItems, std::move(recipes),
                                                              season);
  // Kept even while the bingo is locked, so that the unlocking has a season to announce.
  _season = season;
  Announce();
}

void BingoService::Announce() {
  if (_isUnlocked) _bus.Fire(SignalBingoSeasonInfo{_season});
}

void BingoService::CraftBingo(int recipeId) {
  // A craft that can't be noted isn't sent, as OnCraftResult pays only for what the journal books.
  if (!_journal.Note(Kind, Craft{recipeId})) return;
  _craft = _webSockets.CraftBingoRecipe(recipeId);
  _isCrafting.Set(true);
}

void BingoService::OnCraftResult(const SignalBingoCraftResult& signal) {
  const CraftBingoRecipeValues& craft = signal.Values;
  if (!craft.status.IsSuccess()) {
    _bus.Fire(net::SignalWebsocketsError{craft.status});
    AskForData();
    return;
  }
  // Read before the signals below go out, as their handlers could change it.
  const bool isAwaited = _isCrafting.Value();
  // A result that can't be booked ends here, without window, reward or event.
  if (!_journal.Book<Craft>(craft.RequestId)) return;
  const engine::Decimal jackpot =
      craft.JackpotRewardAmount.empty() ? 0 : economy::NuvelUtils::ToDecimal(craft.JackpotRewardAmount);
  // A jackpot of 200 and a hard reward of 50 are shown and paid as one sum, 250; an empty jackpot
  // string counts as 0.
  const engine::Decimal reward = jackpot + economy::NuvelUtils::ToDecimal(craft.HardRewardAmount);
  _bus.Fire(ui::SignalRewardClaim{"SpinHardCurrencyWin", "x" + reward.ToString()});
  ui::OpenWindow<ui::CongratulationWindow>(_bus);
  if (isAwaited) {
    Pay(craft, reward);
  } else {
    // The answer had been lost. What the server tells now has gems and items as they are after the craft.
    AskForData();
  }
  if (jackpot > 0) _webSockets.GetBingoJackpotPool();
  TellOfRecipe(_analytics, net::EventKey::BingoCrafted, _items.CurrentSeason().Value, craft.BingoReceiptId);
}

// The item commands belong to the group that OnData destroys when newer amounts arrive; the reward
// command doesn't.
void BingoService::Pay(const CraftBingoRecipeValues& craft, const engine::Decimal& reward) {
  _commands.CreateEntity().AddBingoCraftReward(reward);
  for (const BingoRecipeItemVo& item : _seasons.GetRecipeVo(craft.BingoReceiptId).RecipeItemVos) {
    _commands.CreateEntity().AddRemoveBingoNftItem(item.ItemId, item.NeededAmount);
  }
}

}  // namespace bingo
