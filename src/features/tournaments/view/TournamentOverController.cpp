/*
 * Shows the results of ended tournaments one at a time and keeps the unseen ones on the device.
 * OnReward adds a result to the end of the list and opens the window or queues it. When the window
 * is shown, OnShowWindow takes the oldest result off the list, records it as shown and queues the
 * next. Continue then leads from the place to the rank and, if something was won, to the reward.
 * The stored list is written again after each change to the one in memory.
 */
#include "features/tournaments/view/TournamentOverController.h"

#include "core/PreferenceKeys.h"
#include "core/StringExtensions.h"
#include "engine/Log.h"

namespace tournaments {

namespace {

// 1st, 2nd, 3rd, and "th" for all others.
std::string WithEnding(std::string text, int place) {
  const char* const endings[] = {"st", "nd", "rd"};
  // Places outside 1 to 3 keep the text as it came.
  if (place < 1 || place > 3) return text;
  // For place 2, "{0}th" becomes "{0}nd". An ending has two letters like "th", so the search goes
  // on right behind it.
  for (size_t at = text.find("th"); at != std::string::npos; at = text.find("th", at + 2)) {
    text.replace(at, 2, endings[place - 1]);
  }
  return text;
}

}  // namespace

void GroupTournamentOverController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalOnGetTournamentReward>(this, &GroupTournamentOverController::OnReward);
  _subscriptions += _bus.Subscribe<ui::SignalShowWindow>(ui::EWindowLayer::Local, this,
                                                         &GroupTournamentOverController::OnShowWindow);
  _subscriptions += View.ContinueButton.OnClick([this] { Continue(); });
  // Results that can't be read are logged and the list stays empty, so the start goes on.
  try {
    _unseen = _data.GetObject<std::vector<UnseenResult>>(core::PreferenceKeys::TournamentResultsUnseen);
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[GroupTournamentOverController] The results can't be read: ") +
                       error.what());
  }
  // Results left from an earlier visit get their popup here.
  Queue();
}

// The server tells the result again for as long as the next tournament runs.
void GroupTournamentOverController::OnReward(const SignalOnGetTournamentReward& signal) {
  const GroupTournamentEntity* running = _tournament.ActiveTournamentEntity();
  // The running tournament's id is what tells a repeat from a new result, so without one nothing
  // is stored.
  if (!running) return;
  const int toldIn = running->TournamentId().Value;
  // The newest unseen result is the last one told; with none unseen, it is the one recorded as
  // shown, or -1 if there was none. If the last was told in 7, another in 7 is dropped and one in
  // 8 is added.
  const int lastToldIn =
      _unseen.empty() ? _data.GetInt(core::PreferenceKeys::TournamentResultShown, -1) : _unseen.back().ToldIn;
  if (toldIn == lastToldIn) return;
  // Added at the back, because the front is the next to be shown and the back is compared above.
  _unseen.push_back({toldIn, signal.Value});
  _data.SetObject(core::PreferenceKeys::TournamentResultsUnseen, _unseen);
  _data.Save();
  // A player who watches the race sees its end at once.
  if (!_isQueued && _windows.CurrentWindowName() == ui::WindowNames::TOURNAMENT) {
    // This goes past the queue, so _isQueued stays false. OnShowWindow picks up the result either
    // way.
    ui::OpenWindow<GroupTournamentOverWindow>(_bus);
  } else {
    Queue();
  }
}

void GroupTournamentOverController::Queue() {
  // The exchange sets the flag and returns its old value, so one popup at most waits, however many
  // results there are. With an empty list the flag isn't touched.
  if (_unseen.empty() || std::exchange(_isQueued, true)) return;
  _popUps.AddPopUp<GroupTournamentOverWindow>();
}

// Not in OnShow, which also runs when a popup above this one closes.
void GroupTournamentOverController::OnShowWindow(const ui::SignalShowWindow& signal) {
  // The cast gives null for other windows, and the check for an empty list protects front() below.
  if (!dynamic_cast<const GroupTournamentOverWindow*>(signal.Window) || _unseen.empty()) return;
  // Must be reset before Queue is called below, which would otherwise return without adding the
  // next popup.
  _isQueued = false;
  _result = std::move(_unseen.front().Result);
  // Recorded before the entry is erased. Once the list is empty, OnReward knows a repeat by this
  // number alone.
  _data.SetInt(core::PreferenceKeys::TournamentResultShown, _unseen.front().ToldIn);
  _unseen.erase(_unseen.begin());
  _data.SetObject(core::PreferenceKeys::TournamentResultsUnseen, _unseen);
  // Each further result gets a popup of its own, added only when the one before it is shown.
  Queue();
  const std::string place = ui::WithCase(
      WithEnding(_texts.Find("UI.TournamentOver.PlaceDescription"), _result.place), ui::TextCase::Upper);
  View.PlaceInfoText.Set(core::Format(place, {std::to_string(_result.place)}));
  // With no reward the picture is that of the league played in, otherwise the medal for the place.
  View.PlaceImage.Set(_result.tournamentReward.empty()
                          ? _leagues.GetLeagueSettings(_result.oldLeagueType).Sprite
                          : _prizes.Medal(_result.place));
  ShowPage(EPage::Result);
  _vibration.StartVibration(ui::EVibrationType::Long);
  if (!_result.tournamentReward.empty()) _sounds.PlaySound("Reward");
  _bus.Fire(SignalNewTournamentLeague{_result.oldLeagueType, _result.newLeagueType, _result.place});
}

void GroupTournamentOverController::Continue() {
  // Taps are ignored until the pause of the current page is over.
  if (_pause.IsActive()) return;
  if (_page == EPage::Result) return ShowPage(EPage::Rank);
  // Without a reward the rank is the last page, and the code below closes the window.
  if (_page == EPage::Rank && !_result.tournamentReward.empty()) return ShowPage(EPage::Reward);
  _rewardVisuals.Stop();
  ui::CloseWindow<GroupTournamentOverWindow>(_bus);
}

void GroupTournamentOverController::ShowPage(EPage page) {
  _page = page;
  // By then the player sees what is new on it, however hurriedly he taps.
  constexpr double Pause = 1.2;
  // The callback is empty because only IsActive matters. Each page replaces the subscription and
  // so starts a pause of its own.
  _pause = _timers.After(Pause, [] {});
  View.ResultContainer.SetActive(page == EPage::Result);
  View.RibbonContainer.SetActive(page != EPage::Result);
  View.RankContainer.SetActive(page == EPage::Rank);
  View.RewardContainer.SetActive(page == EPage::Reward);
  const bool hasRisen = _result.newLeagueType > _result.oldLeagueType;
  // Places 1 to 3 are celebrated on the first page and a rise on the second; the reward page has
  // no feast.
  View.Feast.SetActive(page == EPage::Result ? _result.place <= 3 : page == EPage::Rank && hasRisen);
  if (page == EPage::Rank) ShowRank();
  if (page == EPage::Reward) {
    View.RibbonText.Set(ui::WithCase(_texts.Find("UI.General.Reward"), ui::TextCase::Upper));
    // Items from a result shown earlier would otherwise stay in the list.
    View.Rewards.Clear();
    for (const RewardValue& reward : _result.tournamentReward) {
      GroupTournamentRewardItemView& item = View.Rewards.Create();
      item.RewardImage.Set(_prizes.Picture(_result.rewardType, reward));
      item.RewardText.Set(_prizes.Text(_result.rewardType, reward));
    }
    _rewardVisuals.PlayRewardAnimation(View);
  }
}

void GroupTournamentOverController::ShowRank() {
  const GroupTournamentLeagueStyleVo& league = _leagues.GetLeagueSettings(_result.newLeagueType);
  View.RibbonText.Set(ui::WithCase(_texts.Find("Ui.GameplayHud.Rank"), ui::TextCase::Upper));
  View.RankText.Set(_texts.Find(league.LocalizationKey));
  // Prepares the animation with the old league's picture, before one of the three calls below
  // plays it.
  _rankVisuals.SetupAnimation(View, _leagues.GetLeagueSettings(_result.oldLeagueType).Sprite);
  // Relies on higher leagues having greater values in the league type.
  if (_result.newLeagueType > _result.oldLeagueType) {
    View.MoodText.Set(_texts.Find("UI.TournamentOver.Up"));
    _rankVisuals.PlayRankUpAnimation(View, league);
    _sounds.PlaySound("LevelUp");
  } else if (_result.newLeagueType < _result.oldLeagueType) {
    View.MoodText.Set(_texts.Find("UI.TournamentOver.Down"));
    _rankVisuals.PlayRankDownAnimation(View, league);
  } else {
    View.MoodText.Set(_texts.Find("UI.TournamentOver.Stay"));
    _rankVisuals.PlayRankStayAnimation(View);
  }
}

}  // namespace tournaments
