/*
 * Shows the player's items season by season. SetItems keeps the list and fits the rows to it, Fill
 * does the same for the cells of one row, and both reuse what is there before they create more. A
 * change of language fills everything again from the kept list.
 */
#include "features/bingo/view/BingoNftInventoryController.h"

#include "core/StringExtensions.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/view/SeasonTheme.h"
#include "features/economy/EconomySignals.h"
#include "ui/WindowSignals.h"

namespace bingo {

void BingoNftInventoryController::Initialize() {
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.Info.OnClick([this] { ui::OpenWindow(_bus, ui::WindowNames::BINGO_INFO); });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { SetItems(_seasons); });
}

void BingoNftInventoryController::SetItems(const std::vector<BingoNftSeasonVo>& seasons) {
  // On a change of language the argument is _seasons itself; assigning a vector to itself leaves
  // it as it was.
  _seasons = seasons;
  View.Nothing.SetActive(seasons.empty());
  while (View.Seasons.Count() > std::ssize(seasons)) View.Seasons.RemoveAt(View.Seasons.Count() - 1);
  for (int i = 0; i < std::ssize(seasons); ++i) {
    // With 2 rows and 3 seasons, the first two rows are refilled and a third is created.
    Fill(i < View.Seasons.Count() ? View.Seasons[i] : View.Seasons.Create(), seasons[static_cast<size_t>(i)]);
  }
}

void BingoNftInventoryController::Fill(SeasonNFTBingoView& row, const BingoNftSeasonVo& season) {
  row.SeasonText.Set(core::Format(_texts.Find("Ui.Bingo.Season"), {std::to_string(season.SeasonId)}));
  row.Theme.Set(GetTheme(_texts, season.SeasonId));
  // Cells are reused, so the clicks of the last filling have to go first. Otherwise a tap would
  // also open the item shown earlier.
  row.Clicks = {};
  while (row.Collection.Count() > std::ssize(season.Nfts))
    row.Collection.RemoveAt(row.Collection.Count() - 1);
  for (int i = 0; i < std::ssize(season.Nfts); ++i) {
    BingoNFTEntity& item = *season.Nfts[static_cast<size_t>(i)];
    BingoNftItemView& cell = i < row.Collection.Count() ? row.Collection[i] : row.Collection.Create();
    cell.SetIcon(_icons.GetSpriteById(item.Id().Value));
    cell.SetStyle(_styles.GetStyleByRarity(item.Rarity().Value));
    cell.Relink(item);
    // The click keeps the entity's address, so the item must live as long as the click does.
    row.Clicks += cell.ItemButton.OnClick([this, &item] { _bus.Fire(SignalOpenBingoNftDetail{&item}); });
  }
}

void BingoNftInventoryController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
}

}  // namespace bingo
