/*
 * Runs two pop-ups, the help and the news of a season. The help fills its pages when it is shown.
 * The news first decides in Announce whether to join the pop-up queue, and picks its picture and
 * theme later, in OnShow.
 */
#include "features/bingo/view/BingoPopups.h"

#include "core/PreferenceKeys.h"
#include "features/bingo/view/SeasonTheme.h"
#include "ui/GameContent.h"
#include "ui/WindowSignals.h"

namespace bingo {

void BingoInfoController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  // Tied together once; the pages themselves come with each show.
  View.PageScrollStepper->Follow(View.PageScroller);
}

// Each time, since the language may be another.
void BingoInfoController::OnShow() {
  View.PageScroller.Show(static_cast<int>(_pages.Infos.size()),
                         [this](BingoInfoPageItemView& page, int index) {
                           page.SetPageData(_pages.Infos.at(static_cast<size_t>(index)), _texts);
                         });
}

void BingoSeasonStartController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::Bingo) Announce();
      });
}

void BingoSeasonStartController::Announce() {
  // Nothing is stored on this way out, so the next unlock signal tries again.
  if (_build.HoldsPopUpsBack() || _player.GetSetting().DontShowNewBingoSeasonStart ||
      _items.BingoSeasonState().Value != ESeasonState::InProgress) {
    return;
  }
  // Each season has its own key: the one for season 3 ends in 3, so season 4 is announced anew.
  const std::string key =
      core::PreferenceKeys::IsBingoNewSeasonSeen + std::to_string(_items.CurrentSeason().Value);
  if (_data.Has(key)) return;
  _popUps.AddPopUp<BingoSeasonStartWindow>();
  // Stored on queueing, not on showing, so a second signal doesn't queue it twice.
  _data.SetInt(key, 1);
}

// The rarest item lures best.
void BingoSeasonStartController::OnShow() {
  const int season = _items.CurrentSeason().Value;
  const std::vector<BingoItemVo> items = _itemSettings.GetBingoItemsBySeason(season);
  // Of several equally rare items this takes the first.
  const auto prize =
      std::max_element(items.begin(), items.end(),
                       [](const BingoItemVo& a, const BingoItemVo& b) { return a.Rarity < b.Rarity; });
  if (prize != items.end()) View.Prize.Set(_icons.GetSpriteById(prize->Id));
  View.Theme.Set(GetTheme(_texts, season));
}

}  // namespace bingo
