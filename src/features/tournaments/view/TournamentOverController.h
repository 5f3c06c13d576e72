/*
 * Declares the controller that leads through a tournament's result and keeps a stored list of
 * results not yet seen. Results come in by signal, wait in _unseen, and move to _result when the
 * window is shown; the pages read only _result. A flag keeps the popup queue from holding more
 * than one entry of this window.
 */
#pragma once

#include "core/IDataService.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/TournamentPrizes.h"
#include "features/tournaments/view/TournamentVisuals.h"
#include "ui/IPopUpQueueService.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tournaments {

// Tells how a tournament ended, page by page: the place, the league, and what it brings.
class GroupTournamentOverController : public ui::UiController<GroupTournamentOverView>,
                                      public engine::IInitializable {
 public:
  GroupTournamentOverController(GroupTournamentOverView& view, engine::SignalBus& bus,
                                GroupTournamentContext& tournament, core::IDataService& data,
                                ui::IPopUpQueueService& popUps, const ui::IWindowState& windows,
                                TournamentRankVisualService& rankVisuals,
                                TournamentRewardVisualService& rewardVisuals, const TournamentPrizes& prizes,
                                const GroupTournamentLeaguesStyleDatabase& leagues,
                                const ui::ILocalizationProvider& texts, ui::IVibrationService& vibration,
                                ui::ISoundsPoolManager& sounds, engine::Timers& timers)
      : UiController(view),
        _bus(bus),
        _tournament(tournament),
        _data(data),
        _popUps(popUps),
        _windows(windows),
        _rankVisuals(rankVisuals),
        _rewardVisuals(rewardVisuals),
        _prizes(prizes),
        _leagues(leagues),
        _texts(texts),
        _vibration(vibration),
        _sounds(sounds),
        _timers(timers) {}

  void Initialize() override;

 private:
  // Continue goes through these in this order and leaves out Reward if nothing was won.
  enum class EPage { Result, Rank, Reward };
  // One stored result, along with the number by which a repeated message is recognised.
  struct UnseenResult {
    int ToldIn = 0;  // the tournament that ran when it came; the next may run when it is seen
    TournamentRewardValue Result;

    // Both fields are stored, so renaming one changes the form in which results are kept on the
    // device.
    JSON_FIELDS(ToldIn, Result)
  };

  void OnReward(const SignalOnGetTournamentReward& signal);
  // May be called at any time: it does nothing if the list is empty or a popup is already waiting.
  void Queue();
  // Gets signals for other windows as well and must pick out its own.
  void OnShowWindow(const ui::SignalShowWindow& signal);
  void Continue();
  // Switches the containers, fills the rank or reward page and starts the pause. It expects
  // _result to be set.
  void ShowPage(EPage page);
  // Compares the old and new league to choose the text and the animation for up, down or stay.
  void ShowRank();

  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  core::IDataService& _data;
  ui::IPopUpQueueService& _popUps;
  const ui::IWindowState& _windows;
  TournamentRankVisualService& _rankVisuals;
  TournamentRewardVisualService& _rewardVisuals;
  const TournamentPrizes& _prizes;
  const GroupTournamentLeaguesStyleDatabase& _leagues;
  const ui::ILocalizationProvider& _texts;
  ui::IVibrationService& _vibration;
  ui::ISoundsPoolManager& _sounds;
  engine::Timers& _timers;

  std::vector<UnseenResult> _unseen;  // the oldest first, on the device too: visits may be short
  // True from when a popup is added to the queue until this window is shown.
  bool _isQueued = false;
  // Moved out of the list, so results that arrive meanwhile don't change the open pages.
  TournamentRewardValue _result;  // the one that is shown
  EPage _page = EPage::Result;
  engine::Subscription _pause;  // in which the page can't be left
  // The last member, so it is destroyed before the state that its callbacks use.
  engine::Subscriptions _subscriptions;
};

// The type by which the window is opened, queued and closed, and by which OnShowWindow recognises
// it.
struct GroupTournamentOverWindow
    : ui::WindowOf<ui::WindowNames::TOURNAMENT_OVER, GroupTournamentOverController> {};

}  // namespace tournaments
