/*
 * Runs the bingo window, a grid of item cards with craft buttons for its rows, its columns and the
 * whole card. Clicks turn into signals, opened windows or craft actions, so the game's state is
 * changed elsewhere. Items and recipes are handed in from outside, and each finds its card or
 * button by its index. SetBingoState switches between the running season and the closed view, and
 * has the season drawn beneath the items. Showing and hiding the window turn the listening for the
 * jackpot pool on and off.
 */
#include "features/bingo/view/BingoController.h"

#include "core/DateTimeHelper.h"
#include "core/Notation.h"
#include "core/StringExtensions.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/view/SeasonTheme.h"
#include "features/economy/EconomySignals.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/shop/ShopSignals.h"
#include "ui/GameContent.h"
#include "ui/NotificationSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowSignals.h"

namespace bingo {

// Makes 16 cards and 9 buttons. The order of the three loops gives a recipe's index its meaning: 0
// to 3 are the rows, 4 to 7 the columns, and 8 is the whole card.
BingoView::BingoView(ui::Node* parent) : UiView(parent) {
  for (int i = 0; i < Side * Side; ++i) NftCards.Create();
  for (int i = 0; i < Side; ++i) _recipes.push_back(&_rows.Create());
  for (int i = 0; i < Side; ++i) _recipes.push_back(&_columns.Create());
  _recipes.push_back(&_card.Create());
}

void BingoController::Initialize() {
  View.BingoInfoElementView.Initialize(_bus, "BingoInfo");
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  // The name is captured as a view, so it has to outlive the subscription, as the WindowNames
  // constants do.
  const auto opens = [this](ui::Button& button, std::string_view window) {
    _subscriptions += button.OnClick([this, window] { ui::OpenWindow(_bus, window); });
  };
  opens(View.BingoInfoButton, ui::WindowNames::BINGO_INFO);
  opens(View.InventoryButton, ui::WindowNames::BINGO_NFT_INVENTORY);
  opens(View.LeaderboardButton, ui::WindowNames::BINGO_LEADERBOARD);
  _subscriptions += View.LootboxesButton.OnClick([this] { OnLootboxes(); });
  for (const auto& cell : View.NftCards) {
    // The card is captured, not its item: cards are linked anew, and the entity has to be the one
    // at the time of the click.
    _subscriptions += cell->ItemButton.OnClick([this, item = cell.get()] {
      if (item->IsLinked()) return _bus.Fire(SignalOpenBingoNftDetail{item->Entity()});
      _bus.Fire(ui::SignalGameplayNotification{"Ui.Card.FindCapsules"});
    });
  }
  for (BingoCraftButtonView* button : View.Recipes()) {
    _subscriptions += button->CraftButton.OnClick([this, button] { OnCraft(*button); });
    // A refused press tells what is missing. If the recipe is ready, its items aren't the reason,
    // and no hint is shown.
    _subscriptions += button->CraftButton.Pointer().Refused.Add([this, button](const ui::PointerEvent&) {
      const BingoNFTRecipeEntity* recipe = button->Entity();
      if (!recipe || recipe->IsReadyForCraft()) return;
      _bus.Fire(ui::SignalGameplayNotification{recipe->IsJackpotRecipe() ? "Ui.Bingo.Info.Card.Text"
                                                                         : "Ui.Bingo.Info.Line.Text"});
    });
  }
  // All the buttons wait together, since only one craft can be under way.
  _subscriptions += _service.IsCrafting().Subscribe([this](bool isCrafting) {
    for (BingoCraftButtonView* button : View.Recipes()) button->SetWaiting(isCrafting);
  });
  // Texts are looked up when the state is set, so a new language needs it set once more.
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(
      [this] { SetBingoState(_items.CurrentSeason().Value, _items.BingoSeasonState().Value); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::Bingo) OnUnlocked();
      });
}

void BingoController::LinkBingoNft(BingoNFTEntity& item) {
  // The index counts row after row: 6 is the third card of the second row.
  BingoNftItemView& cell = View.NftCards[item.Index().Value];
  cell.SetIcon(_icons.GetSpriteById(item.Id().Value));
  cell.Relink(item);
}

void BingoController::UnlinkAllNft() {
  for (const auto& cell : View.NftCards) cell->Unlink();
}

void BingoController::AddBingoNftRecipe(BingoNFTRecipeEntity& recipe) {
  // Relink lets a new recipe take over a button that still shows an old one, in case the old one
  // is removed later.
  View.Recipe(recipe.Index().Value).Relink(recipe);
}

// By then another recipe may have the button.
void BingoController::RemoveBingoNftRecipe(const BingoNFTRecipeEntity& recipe) {
  BingoCraftButtonView& button = View.Recipe(recipe.Index().Value);
  if (button.Entity() == &recipe) button.Unlink();
}

// A button without a recipe does nothing. Otherwise this only states a wish;
// BingoReceiptValidationSystem checks the items and asks the player.
void BingoController::OnCraft(const BingoCraftButtonView& button) {
  if (button.BingoRecipeId() == BingoCraftButtonView::NoRecipe) return;
  _actions.CreateEntity().AddCraftBingoItem(button.BingoRecipeId());
}

void BingoController::OnLootboxes() {
  shop::OpenShop(_bus, shop::EShopCategory::LootBoxes);
  _analytics.Event(net::EventKey::LootboxShop, {{"place", "bingo"}});
}

void BingoController::SetBingoState(int seasonId, ESeasonState state) {
  const bool isActive = state == ESeasonState::InProgress;
  // Set in any state, and replaced by SetNextSeasonTime when a countdown is known.
  View.BingoClosedText.Set(_texts.Find("Ui.GameplayHud.Coming"));
  View.BingoClosedContainer.SetActive(!isActive);
  View.BingoJackpot.SetActive(isActive);
  View.LeaderboardButton.SetActive(isActive);
  View.BingoTimer.SetActive(isActive);
  // The button opens the shop, so it also needs the shop's window to be there in this scope.
  View.LootboxesButton.SetActive(isActive && ui::HasWindow(_scope, ui::WindowNames::IN_APP));
  for (const auto& cell : View.NftCards) cell->SetActive(isActive);
  for (BingoCraftButtonView* button : View.Recipes()) button->SetActive(isActive);
  if (isActive) {
    DrawSeason(seasonId);
  } else {
    View.BingoTimer.Set("");
  }
}

// Also the shadows of what the player doesn't have yet.
void BingoController::DrawSeason(int seasonId) {
  View.Theme.Set(GetTheme(_texts, seasonId));
  std::map<int, int> needed;
  for (const BingoRecipeVo& recipe : _seasons.GetSeasonVo(seasonId).RecipeVos) {
    for (const BingoRecipeItemVo& item : recipe.RecipeItemVos) {
      // An item can be in several recipes, and the largest need counts, not the sum: with 1 for a
      // row and 3 for a column the card gets 3.
      needed[item.ItemId] = std::max(needed[item.ItemId], item.NeededAmount);
    }
  }
  for (int i = 0; i < View.NftCards.Count(); ++i) {
    const BingoItemVo& item = _itemSettings.GetBingoItemByIndex(seasonId, i);
    View.NftCards[i].SetIcon(_icons.GetSpriteById(item.Id));
    View.NftCards[i].SetStyle(_styles.GetStyleByRarity(item.Rarity));
    // An item that no recipe needs gets 0 here, as the map makes the missing entry.
    View.NftCards[i].SetNeeded(needed[item.Id]);
  }
}

void BingoController::SetTimerTime(std::int64_t seconds) {
  constexpr std::int64_t MostDays = 99;
  // Only the largest unit is shown, rounded down: 90000 seconds are 1500 minutes, 25 hours and 1
  // day, so the text says 1 day. 3599 seconds give 59 minutes, and more than 99 days stay at 99.
  const std::int64_t minutes = seconds / 60, hours = minutes / 60, days = hours / 24;
  View.BingoTimer.Set(days > 0      ? std::to_string(std::min(days, MostDays)) + core::Notation::Write('d')
                      : hours > 0   ? std::to_string(hours) + core::Notation::Write('h')
                      : minutes > 0 ? std::to_string(minutes) + core::Notation::Write('m')
                                    : std::to_string(seconds) + core::Notation::Write('s'));
}

// Unlike the season's timer, this shows all the units at once, in the text for the closed bingo.
void BingoController::SetNextSeasonTime(std::int64_t seconds) {
  const std::string time = core::DateTimeHelper::ToString(std::chrono::seconds(seconds), "{d}:{h}:{m}:{s}");
  View.BingoClosedText.Set(core::Format(_texts.Find("Ui.Bingo.NextSeasonTime"), {time}));
}

void BingoController::BingoJackpotPoolListen() {
  // The pool's entity has to exist by the time this is called.
  _jackpot.BingoJackpotPoolEntity()->AddBingoJackpotPoolAddedListener(*this);
}

void BingoController::OnBingoJackpotPoolAdded(BingoJackpotEntity&, const engine::Decimal& value) {
  View.BingoJackpotPool.Set(_prices.RoundValue(value).ToString());
}

void BingoController::OnShow() {
  SetListening(true);
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
  // The 0 is for the same image place that OnUnlocked gives a count for.
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::Bingo, 0});
}

void BingoController::OnHide() {
  // A hide without a show before it ends here, so the command isn't made twice. The notifications
  // go when the window closes, and stay while it is open.
  if (!_isListening) return;
  SetListening(false);
  _commands.CreateEntity().IsBingoRemoveItemsNotification(true);
}

// A popup over the window shows it once more.
void BingoController::SetListening(bool isListening) {
  // The exchange stores the new value and gives back the old one, so two shows in a row send a
  // single signal.
  if (std::exchange(_isListening, isListening) == isListening) return;
  _bus.Fire(lootboxes::SignalGetBingoJackpotPool{isListening});
}

// Brings the count of items with a notification to the home screen as soon as the bingo is
// unlocked.
void BingoController::OnUnlocked() {
  _bus.Fire(home::SignalNotificationHud{home::EHudTab::Bingo, home::NotificationImagePlace::Bingo,
                                        _items.GetGroup(BingoNFTMatcher::Notification).Count()});
}

}  // namespace bingo
