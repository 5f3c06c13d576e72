/*
 * Carries changes of items and season over to the bingo window, the inventory and the signals. Two
 * systems link and unlink single items as their entities come and go, others refill or empty the
 * grid when season or state changes, and the rest sort, count new items and pass on the time left.
 * The last system watches the season's timer and decides what follows when it runs out. The season
 * entity has to exist before these systems are initialized, because one of them dereferences it.
 */
#include "core/IGameRestart.h"
#include "core/ITimeProvider.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/IBingoController.h"
#include "features/bingo/inside/BingoEntities.h"
#include "features/bingo/inside/BingoSystems.h"
#include "features/bingo/inside/IBingoInventoryService.h"
#include "features/home/HomeSignals.h"
#include "features/tutorial/TutorialContext.h"
#include "net/IWebSockets.h"
#include "ui/IPopUpQueueService.h"
#include "ui/WindowNames.h"

namespace bingo {

namespace {

using Items = ecs::Batch<BingoNFTEntity>;

// Items: all lie in the inventory, those of the running season in the grid too

class BingoNFTInitializeSystem : public ecs::System {
 public:
  BingoNFTInitializeSystem(BingoNFTContext& items, IBingoController& window,
                           IBingoInventoryService& inventory)
      : _items(items), _all(GetBingoNFTGroup(items)), _window(window), _inventory(inventory) {}

  void Initialize() override {
    for (BingoNFTEntity& item : _all) {
      if (IsInGrid(_items, item)) _window.LinkBingoNft(item);
      // Added without an update, so that the window gets one sorted list at the end and not one
      // for each item.
      _inventory.AddBingoNftEntity(item, false);
    }
    _inventory.SortSeasons();
  }

 private:
  BingoNFTContext& _items;
  const ecs::Group<BingoNFTEntity> _all;
  IBingoController& _window;
  IBingoInventoryService& _inventory;
};

class LinkBingoNFTSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  LinkBingoNFTSystem(BingoNFTContext& items, IBingoController& window, IBingoInventoryService& inventory)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::NftCard.Added()}),
        _items(items),
        _window(window),
        _inventory(inventory) {}

 private:
  bool Filter(const BingoNFTEntity& item) override {
    // An item that was created and destroyed before this check isn't linked at all.
    return !item.IsDestroyed() && item.IsNftCard() && item.HasId() && item.HasIndex();
  }
  void Execute(BingoNFTEntity& item) override {
    if (IsInGrid(_items, item)) _window.LinkBingoNft(item);
    _inventory.AddBingoNftEntity(item, true);
  }

  BingoNFTContext& _items;
  IBingoController& _window;
  IBingoInventoryService& _inventory;
};

class UnlinkBingoNFTSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  UnlinkBingoNFTSystem(BingoNFTContext& items, IBingoController& window, IBingoInventoryService& inventory)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::Destroyed.Added()}),
        _items(items),
        _window(window),
        _inventory(inventory) {}

 private:
  bool Filter(const BingoNFTEntity& item) override {
    // An item that SetItem has taken back in the meantime is no longer destroyed, and keeps its
    // links.
    return item.IsDestroyed() && item.IsNftCard() && item.HasId() && item.HasIndex();
  }
  void Execute(BingoNFTEntity& item) override {
    if (IsInGrid(_items, item)) _window.UnlinkBingoNft(item);
    // Done for items of all seasons, as the inventory would otherwise keep a pointer to an entity
    // that is about to go.
    _inventory.RemoveBingoNftEntity(item);
  }

  BingoNFTContext& _items;
  IBingoController& _window;
  IBingoInventoryService& _inventory;
};

class SortingBingoInventoryItemsSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  SortingBingoInventoryItemsSystem(BingoNFTContext& items, IBingoInventoryService& inventory)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::Amount.Added()}), _inventory(inventory) {}

 private:
  bool Filter(const BingoNFTEntity& item) override {
    return !item.IsDestroyed() && item.HasAmount() && item.HasSeason();
  }
  // The entity is already in the list, and only its place may have changed.
  void Execute(BingoNFTEntity& item) override { _inventory.SortSeason(item.Season().Value); }

  IBingoInventoryService& _inventory;
};

class NotificationBingoNftSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  NotificationBingoNftSystem(BingoNFTContext& items, engine::SignalBus& bus)
      : ReactiveSystemPooled(items, {New.AddedOrRemoved()}), _new(items.GetGroup(New)), _bus(bus) {}

  void Initialize() override { Tell(); }

 private:
  // One that is used up isn't new any more.
  static constexpr auto New =
      BingoNFTMatcher::AllOf(BingoNFTMatcher::Notification).NoneOf(BingoNFTMatcher::Destroyed);

  // Everything passes, because an item that has just lost its flag changes the count as well.
  bool Filter(const BingoNFTEntity&) override { return true; }
  // Takes the whole batch, so ten new items cause one signal. The number comes from the group and
  // not from the batch, which may hold items that have left it.
  void Execute(const Items&) override { Tell(); }
  void Tell() { _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::Bingo, _new.Count()}); }

  const ecs::Group<BingoNFTEntity> _new;
  engine::SignalBus& _bus;
};

// The season

class ChangeBingoNftSeasonSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  ChangeBingoNftSeasonSystem(BingoNFTContext& items, IBingoController& window)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::CurrentSeason.Added()}),
        _items(items),
        _all(GetBingoNFTGroup(items)),
        _window(window) {}

 private:
  bool Filter(const BingoNFTEntity& season) override { return season.HasCurrentSeason(); }
  void Execute(BingoNFTEntity&) override {
    // The grid is emptied first, since the items linked so far may belong to the season before.
    // Unless the new season is in progress, IsInGrid then refuses every item and the grid stays
    // empty.
    _window.UnlinkAllNft();
    for (BingoNFTEntity& item : _all) {
      if (IsInGrid(_items, item)) _window.LinkBingoNft(item);
    }
  }

  BingoNFTContext& _items;
  const ecs::Group<BingoNFTEntity> _all;
  IBingoController& _window;
};

class ChangeBingoNftStateSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  ChangeBingoNftStateSystem(BingoNFTContext& items, IBingoController& window, engine::SignalBus& bus)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::BingoSeasonState.Added()}),
        _items(items),
        _window(window),
        _bus(bus) {}

  // Tells the window and the listeners the state that was set before this system began to listen.
  void Initialize() override { Tell(*_items.CurrentSeasonEntity()); }

 private:
  bool Filter(const BingoNFTEntity& season) override { return season.HasBingoSeasonState(); }
  void Execute(BingoNFTEntity& season) override {
    if (season.BingoSeasonState().Value == ESeasonState::Closed) _window.UnlinkAllNft();
    Tell(season);
  }
  void Tell(const BingoNFTEntity& season) {
    const ESeasonState state = season.BingoSeasonState().Value;
    // A closed season is passed on as 0, whatever id the entity carries.
    _window.SetBingoState(state == ESeasonState::Closed ? 0 : season.CurrentSeason().Value, state);
    _bus.Fire(SignalBingoSeasonState{state});
  }

  BingoNFTContext& _items;
  IBingoController& _window;
  engine::SignalBus& _bus;
};

class BingoNftTimerTickSystem : public ecs::System {
 public:
  BingoNftTimerTickSystem(BingoNFTContext& items, IBingoController& window)
      : _items(items), _window(window) {}

  void Update() override {
    const BingoNFTEntity* season = _items.CurrentSeasonEntity();
    if (!season || !season->HasTimerTimeLeft() || !season->HasBingoSeasonState()) return;
    const ESeasonState state = season->BingoSeasonState().Value;
    const std::int64_t left = season->TimerTimeLeft().Seconds;
    // Runs each frame but tells the window only when the whole second changes: while 59 seconds
    // are left, just the first frame gets through. When the season is closed, the exchange isn't
    // reached and the remembered second stays.
    if (state == ESeasonState::Closed || std::exchange(_previewTimeS, left) == left) return;
    if (state == ESeasonState::InProgress) {
      _window.SetTimerTime(left);
    } else {
      _window.SetNextSeasonTime(left);
    }
  }

 private:
  BingoNFTContext& _items;
  IBingoController& _window;
  std::int64_t _previewTimeS = 0;
};

// At the end of a phase the server says how it goes on. After the pause the game starts anew, for the new
// season, once the player has nothing else before him: it takes nobody out of a fight or a video. Whoever is
// busy for longer has the season without a start, when BingoService asks again.
class BingoNftSeasonTimeOutSystem : public ecs::ReactiveSystemPooled<BingoNFTEntity> {
 public:
  BingoNftSeasonTimeOutSystem(BingoNFTContext& items, tutorial::TutorialContext& tutorials,
                              const ui::IWindowState& windows, const ui::IPopUpQueueService& popUps,
                              core::ITimeProvider& time, net::IWebSockets& webSockets,
                              core::IGameRestart& restart)
      : ReactiveSystemPooled(items, {BingoNFTMatcher::Timer.AddedOrRemoved()}),
        _items(items),
        _tutorials(tutorials),
        _windows(windows),
        _popUps(popUps),
        _time(time),
        _webSockets(webSockets),
        _restart(restart) {}

  // The timer may have been set before this system began to listen. Without its end, a later
  // removal would be compared with 0 and would pass for a timer that ran out.
  void Initialize() override {
    const BingoNFTEntity* season = _items.CurrentSeasonEntity();
    if (season && season->HasTimer()) _end = season->Timer().Seconds;
  }
  void Update() override {
    // Goes first, so that a timer change in this frame can order a restart or call it off before
    // the check below.
    ReactiveSystemPooled::Update();
    if (!_isRestartDue || !IsPlayerFree()) return;
    // Cleared before the call, so that one timeout asks for one restart.
    _isRestartDue = false;
    _restart.Restart();
  }

 private:
  bool IsPlayerFree() const {
    const std::string_view window = _windows.CurrentWindowName();
    // Free means on the home or bingo window, with no pop-up waiting and no tutorial active. This
    // is asked anew each frame while a restart is due.
    return (window == ui::WindowNames::HOME || window == ui::WindowNames::BINGO) && _popUps.Count() == 0 &&
           !_tutorials.IsTutorialActive();
  }
  bool Filter(const BingoNFTEntity& season) override {
    return season.HasCurrentSeason() && season.HasBingoSeasonState() && !season.IsDestroyed();
  }
  void Execute(BingoNFTEntity& season) override {
    // A change of the timer calls off a restart that is still waiting; only a pause that has run
    // out orders it again below.
    _isRestartDue = false;
    // The end is noted while the timer exists, as it can't be read after the removal. With an end
    // of 1000, a removal at 990 does nothing. At 1000 or later it means a timeout: after the pause
    // a restart becomes due, and in another state the server is asked for the bingo data.
    if (season.HasTimer()) {
      _end = season.Timer().Seconds;
    } else if (_time.NetworkTimeS().Value() < _end) {
      // It didn't run out: the server has told of another phase.
    } else if (season.BingoSeasonState().Value == ESeasonState::AfterActivity) {
      _isRestartDue = true;
    } else {
      _webSockets.GetBingoData();
    }
  }

  BingoNFTContext& _items;
  tutorial::TutorialContext& _tutorials;
  const ui::IWindowState& _windows;
  const ui::IPopUpQueueService& _popUps;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  core::IGameRestart& _restart;
  // End of the last timer seen, in seconds of network time.
  std::int64_t _end = 0;
  bool _isRestartDue = false;
};

}  // namespace

void BindBingoItemSystems(engine::Scope& game) {
  // LinkBingoNFTSystem stands before the sorting system: a new item also triggers the sorting by
  // its amount, and its season has to be in the inventory by then.
  ecs::BindSystems<BingoNFTInitializeSystem, LinkBingoNFTSystem, BingoNftTimerTickSystem,
                   SortingBingoInventoryItemsSystem, NotificationBingoNftSystem, UnlinkBingoNFTSystem,
                   ChangeBingoNftSeasonSystem, ChangeBingoNftStateSystem, BingoNftSeasonTimeOutSystem>(game);
}

}  // namespace bingo
