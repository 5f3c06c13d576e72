/*
 * Sets up the board at the start and afterwards carries changes of entities to listeners, the box
 * queue and the shown field. The initializing systems create the special hangars, store the
 * highest unit level and set the first game state. The reactive ones respond to components being
 * added or removed, and several of them treat a batch as one event. The field systems work from
 * the hangar's side: a hangar gaining or losing its ItemUid is what adds or removes an item on the
 * field.
 */
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/board/BoardEntities.h"
#include "features/board/BoardListeners.h"
#include "features/board/BoardSignals.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsFieldController.h"
#include "features/board/IHangarsService.h"
#include "features/board/inside/BoardSystems.h"
#include "features/profile/PlayerProfileContext.h"
#include "ui/CustomUiMapperManager.h"

namespace board {

namespace {

class HangarInitializeSystem : public ecs::System {
 public:
  explicit HangarInitializeSystem(IHangarsService& hangars) : _hangars(hangars) {}

  // Indexes are handed out in order of creation, so the boss fight hangars come before the gamble
  // one. If these are the first hangars, with 3 battle and 2 boss common platforms they get 0 to 4
  // and the gamble hangar gets 5.
  void Initialize() override {
    _hangars.CreateBossFightHangars();
    _hangars.CreateHangar(EHangarType::Gamble);
  }

 private:
  IHangarsService& _hangars;
};

class GameItemInitializeSystem : public ecs::System {
 public:
  GameItemInitializeSystem(engine::SignalBus& bus, ItemContext& items, profile::PlayerProfileContext& player,
                           const ItemsDatabase& catalogue)
      : _bus(bus), _items(items), _player(player), _catalogue(catalogue) {}

  void Initialize() override {
    const int highest = _catalogue.GetMaxLevel();
    _items.ReplaceMaxAvailableUnitLevel(highest);
    // During play this signal is fired for a merge that beats the player's record, which can't
    // happen any more at the top of the catalogue. It is therefore fired here at the start: with a
    // highest level of 50, a player at 50 gets it and one at 49 doesn't.
    if (_player.MaxUnitLevel().Value >= highest) _bus.Fire<SignalNewUnitMerged>();
  }

 private:
  engine::SignalBus& _bus;
  ItemContext& _items;
  profile::PlayerProfileContext& _player;
  const ItemsDatabase& _catalogue;
};

class GameStateInitializeSystem : public ecs::System {
 public:
  explicit GameStateInitializeSystem(GameContext& game) : _game(game) {}
  void Initialize() override { _game.ReplaceGameState(EGameState::Game); }

 private:
  GameContext& _game;
};

class GameStateAddedSystem : public ecs::ReactiveSystemPooled<GameEntity> {
 public:
  GameStateAddedSystem(GameContext& game, std::vector<IGameStateListener*> listeners)
      : ReactiveSystemPooled(game, {GameMatcher::GameState.Added()}), _listeners(std::move(listeners)) {}

 private:
  bool Filter(const GameEntity& game) override { return game.HasGameState() && !game.IsDestroyed(); }
  void Execute(GameEntity& game) override {
    // The state is read anew for each listener, so if one of them changes it, those after it are
    // given the changed state.
    for (IGameStateListener* listener : _listeners) listener->OnGameState(game.GameState().Value);
  }

  const std::vector<IGameStateListener*> _listeners;
};

class ItemBoxQueueAddedSystem : public ecs::ReactiveSystemPooled<ItemEntity> {
 public:
  ItemBoxQueueAddedSystem(ItemContext& items, IBoxService& boxes)
      : ReactiveSystemPooled(items, {ItemMatcher::ItemUid.Added()}), _boxes(boxes) {}

 private:
  bool Filter(const ItemEntity& item) override { return item.IsQueueBox() && !item.IsDestroyed(); }
  // One call for the batch, however many boxes were queued, because the service works through the
  // queue itself.
  void Execute(const ecs::Batch<ItemEntity>&) override { _boxes.SpawnBoxesFromQueue(); }

  IBoxService& _boxes;
};

class ItemDraggingSystem : public ecs::ReactiveSystemPooled<ItemEntity> {
 public:
  ItemDraggingSystem(ItemContext& items, GameContext& game, std::vector<IGameUnitDraggingListener*> listeners)
      : ReactiveSystemPooled(items, {ItemMatcher::Dragging.AddedOrRemoved()}),
        _items(items),
        _game(game),
        _listeners(std::move(listeners)) {}

 private:
  // Lets every item through, since the end of a drag matters as much as its beginning and the item
  // may have been destroyed by then.
  bool Filter(const ItemEntity&) override { return true; }
  void Execute(const ecs::Batch<ItemEntity>&) override {
    // A boss fight may begin in the middle of a drag, which then ends for everybody.
    if (_items.IsDragging() && !IsGameState(_game, EGameState::Game)) return;
    // Listeners hear what is true now, not what happened: an item picked up and dropped before
    // this runs gives them a single false. The end of a drag is passed on in every game state, and
    // only a running drag is held back.
    for (IGameUnitDraggingListener* listener : _listeners) listener->OnDragging(_items.IsDragging());
  }

  ItemContext& _items;
  GameContext& _game;
  const std::vector<IGameUnitDraggingListener*> _listeners;
};

// The three that keep the shown board up to date. They look at what is true when they run, so a hangar that
// was emptied and filled again in one frame is never shown empty.
class AddHangarSystem : public ecs::ReactiveSystemPooled<HangarEntity> {
 public:
  AddHangarSystem(HangarContext& hangars, engine::SignalBus& bus, IHangarsFieldController& field)
      : ReactiveSystemPooled(hangars, {HangarMatcher::HangarUid.Added()}), _bus(bus), _field(field) {}

 private:
  bool Filter(const HangarEntity& hangar) override { return !hangar.IsDestroyed(); }
  void Execute(const ecs::Batch<HangarEntity>& hangars) override {
    // The field gets all the new hangars before the signal goes out. Three hangars in one batch
    // mean three calls of AddHangar and one signal.
    ReactiveSystemPooled::Execute(hangars);
    _bus.Fire<ui::SignalUpdateWindowUiElements>();
  }
  void Execute(HangarEntity& hangar) override { _field.AddHangar(hangar); }

  engine::SignalBus& _bus;
  IHangarsFieldController& _field;
};

class DeoccupySystem : public ecs::ReactiveSystemPooled<HangarEntity> {
 public:
  DeoccupySystem(HangarContext& hangars, IHangarsFieldController& field)
      : ReactiveSystemPooled(hangars, {HangarMatcher::ItemUid.Removed()}), _field(field) {}

 private:
  // A hangar that was refilled in the meantime is left to OccupySystem, so the field may get
  // AddHangarItem for it with no RemoveHangarItem before.
  bool Filter(const HangarEntity& hangar) override { return !hangar.IsDestroyed() && !hangar.HasItemUid(); }
  void Execute(HangarEntity& hangar) override { _field.RemoveHangarItem(hangar.HangarUid().Value); }

  IHangarsFieldController& _field;
};

class OccupySystem : public ecs::ReactiveSystemPooled<HangarEntity> {
 public:
  OccupySystem(HangarContext& hangars, ItemContext& items, IHangarsFieldController& field)
      : ReactiveSystemPooled(hangars, {HangarMatcher::ItemUid.Added()}), _items(items), _field(field) {}

 private:
  bool Filter(const HangarEntity& hangar) override { return !hangar.IsDestroyed() && hangar.HasItemUid(); }
  void Execute(HangarEntity& hangar) override {
    // The item may be gone by now, and then the field isn't told of it.
    if (ItemEntity* item = _items.GetEntityWithItemUid(hangar.ItemUid().Value)) {
      _field.AddHangarItem(*item, hangar.HangarUid().Value);
    }
  }

  ItemContext& _items;
  IHangarsFieldController& _field;
};

}  // namespace

void BindFieldSystems(engine::Scope& scope) {
  ecs::BindSystems<HangarInitializeSystem, GameItemInitializeSystem, GameStateInitializeSystem,
                   GameStateAddedSystem, ItemBoxQueueAddedSystem, ItemDraggingSystem, AddHangarSystem,
                   DeoccupySystem, OccupySystem>(scope);
}

}  // namespace board
