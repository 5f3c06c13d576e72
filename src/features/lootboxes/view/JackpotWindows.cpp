/*
 * Fills two kinds of pop-up: a table of the jackpot chance for each lootbox, and a list of recent
 * winners. The chances are built from the settings each time the window is shown. The winners
 * arrive by signals, which may come before or after the window opens, so each handler stores its
 * list and then calls OnShow to draw it. One winners controller class serves both the jackpot and
 * the bingo window and picks its list by which window is open.
 */
#include "features/lootboxes/view/JackpotWindows.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace lootboxes {

void JackpotChancesController::Initialize() {
  _closing = View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void JackpotChancesController::OnShow() {
  View.Collection.Clear();
  for (const LootboxSettingsVo& lootbox : _settings.LootboxSettingsVos) {
    // The server's table may have one that is younger than this version of the game.
    engine::Guard(typeid(*this), [&] {
      // Looked up before the row is created, so a lookup that throws leaves no blank row in the
      // list.
      const std::string& icon = _styles.GetLootboxStyle(lootbox.Id).LootboxSprite;
      JackpotChanceItemView& row = View.Collection.Create();
      row.LootboxIcon.Set(icon);
      row.ChanceText.Set(ChanceOf(lootbox));
    });
  }
}

std::string JackpotChancesController::ChanceOf(const LootboxSettingsVo& lootbox) const {
  const auto [one, openings] = _service.GetChanceRatio(_settings.GetCheapLootbox(), lootbox);
  // Zero openings means that there is no ratio to print, so a text without numbers is shown.
  if (openings == 0) return _texts.Find("Ui.Jackpot.NoChance");
  return core::Format(_texts.Find("Ui.Jackpot.Chance"), {std::to_string(one), std::to_string(openings)});
}

void JackpotWinnersController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += _bus.Subscribe<SignalJackpotWinners>([this](const SignalJackpotWinners& signal) {
    _winners = signal.Value.Winners;
    // The earliest win comes first, and wins with equal dates keep the order in which they
    // arrived.
    std::stable_sort(_winners.begin(), _winners.end(),
                     [](const JackpotWinner& a, const JackpotWinner& b) { return a.WinDate < b.WinDate; });
    OnShow();
  });
  _subscriptions += _bus.Subscribe<SignalBingoWinners>([this](const SignalBingoWinners& signal) {
    // Bingo winners are not sorted by date, only reversed: A, B, C is kept as C, B, A.
    _bingoWinners.assign(signal.Value.Winners.rbegin(), signal.Value.Winners.rend());
    OnShow();
  });
}

void JackpotWinnersController::OnShow() {
  Show(_windows.IsOpen(ui::WindowNames::BINGO_LEADERBOARD) ? _bingoWinners : _winners);
}

void JackpotWinnersController::Show(const std::vector<JackpotWinner>& winners) {
  View.Nobody.SetActive(winners.empty());
  // Rows are reused while there are enough winners to fill them. With 3 rows and 5 winners, 3 are
  // rewritten and 2 created; with 5 rows and 3 winners, all are cleared first, so no stale row
  // stays below.
  if (std::ssize(winners) < View.Collection.Count()) View.Collection.Clear();
  for (int i = 0; i < std::ssize(winners); ++i) {
    const JackpotWinner& winner = winners[static_cast<size_t>(i)];
    JackpotWinnerItemView& row = i < View.Collection.Count() ? View.Collection[i] : View.Collection.Create();
    row.MembershipIcon.Set(IconOf(winner.StatusId));
    // Cuts the nick at the first '#': "Ann#12" shows as "Ann". Without a '#', find gives npos and
    // substr keeps the whole nick.
    row.NickName.Set(winner.Nick.substr(0, winner.Nick.find('#')));
    row.RewardAmount.Set(core::SIUtils::GetValue(winner.Reward.Round().WholePart()));
  }
}

// A status that this version of the game doesn't know looks like the standard one.
const std::string& JackpotWinnersController::IconOf(int statusId) const {
  const auto& all = _statuses.Statuses;
  auto status = std::find_if(all.begin(), all.end(), [&](const auto& row) { return row.Id == statusId; });
  if (status == all.end()) {
    status = std::find_if(all.begin(), all.end(),
                          [](const auto& row) { return row.Type == memberships::StatusType::Standard; });
  }
  // The fallback needs a Standard row in the table, since its iterator is used here without
  // another check.
  return _icons.Get(status->Icon);
}

}  // namespace lootboxes
