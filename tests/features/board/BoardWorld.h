/*
 * Sets up the board on the game's own bindings and lets a test play it without graphics. Hangars
 * are made from a list of numbers or from a save, actions go in as drag calls or command entities,
 * and nothing comes of them until Frame runs. Results can be read in two ways: Board() works from
 * the entities, while Field.Items holds what the services told the field to show, so comparing the
 * two finds a display that went out of step.
 */
#pragma once

#include "engine/SilentAudio.h"
#include "features/board/BoardEntities.h"
#include "features/board/BoardSignals.h"
#include "features/board/HangarsSettings.h"
#include "features/board/IBoxService.h"
#include "features/board/IDragAndDropService.h"
#include "features/board/IHangarAmountService.h"
#include "features/board/IHangarVisualService.h"
#include "features/board/IHangarsFieldController.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/ItemsDatabase.h"
#include "features/gamble/GambleBindings.h"
#include "session/saves/PlayerProfileInitializer.h"
#include "session/saves/PlayerProfileWriter.h"
#include "settings/Assets.h"
#include "tests/features/FeatureWorld.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/sound/SoundServices.h"

// The whole board as the game binds it, with a stand-in for what is shown.
namespace board {

// Keeps what the player would see: which item each hangar shows.
class ShownField : public IHangarsFieldController, public IHangarVisualService {
 public:
  // A new hangar starts with an empty entry, and the item calls below go through at(), which
  // throws for a hangar that was not added or is already removed. A wrong order of calls therefore
  // ends the test instead of quietly making an entry.
  void AddHangar(HangarEntity& hangar) override { Items[hangar.HangarUid().Value] = core::Uid::Empty; }
  void RemoveHangar(core::Uid hangarUid, EHangarType) override { Items.erase(hangarUid); }
  void AddHangarItem(ItemEntity& item, core::Uid hangarUid) override {
    Items.at(hangarUid) = item.ItemUid().Value;
  }
  void RemoveHangarItem(core::Uid hangarUid) override { Items.at(hangarUid) = core::Uid::Empty; }
  // The callback is kept rather than run, so a box stays in the middle of opening for as many
  // frames as the test wants, until FinishOpening.
  void UseBox(core::Uid, std::function<void()> callback) override { _opening.push_back(std::move(callback)); }
  engine::Tween FadeBossFightHangars(engine::Color, double) override { return {}; }
  void LookAtBossFightHangars(engine::Vector2, double) override {}
  void CheerInBossFight() override {}
  void SetCurrentBossFightUnit(int) override {}

  void FinishOpening() {
    // The list is emptied before the first callback runs. A callback that opens another box then
    // adds to the fresh list, not to the one being walked, and that box waits for the next call.
    for (const auto& callback : std::exchange(_opening, {})) callback();
  }

  std::map<core::Uid, core::Uid> Items;

 private:
  std::vector<std::function<void()>> _opening;
};

struct FrontWindow : ui::IWindowState {
  std::string_view CurrentWindowName() const override { return Name; }
  bool IsOpen(std::string_view name) const override { return name == Name; }
  std::string Name = "Home";
};

struct Target : IDragTargetView {
  Target(EDragTargetType type, core::Uid uid = core::Uid::Empty) : _type(type), _uid(uid) {}
  EDragTargetType Type() const override { return _type; }
  core::Uid TargetUid() const override { return _uid; }

 private:
  EDragTargetType _type;
  core::Uid _uid;
};

// Boards are written as what stands in the common hangars, in their order: a unit's level, 0 for a free
// hangar, and minus a unit's level for the box with that unit.
class BoardWorld : public FeatureWorld {
 public:
  // With a save, the number of hangars comes from it and `board` is normally empty, since each
  // number in `board` still creates a hangar of its own.
  explicit BoardWorld(const std::vector<int>& board, const progress::PlayerMigratable* save = nullptr) {
    Project.Bind<engine::SilentAudio>().As<engine::IAudio>();
    settings::BindAssets<ui::SoundsDatabase, memberships::StatusesMembershipDatabase>(Project);
    Project.Start();
    Contexts.PlayerProfile.ReplaceMaxUnitLevel(BestLevel);
    if (save) Contexts.Holder.SetPlayerMigratable(*save);

    Game.Signals().Declare<ui::SignalUpdateWindowUiElements>();
    Game.RebindInstance<ui::IWindowState>(Window);
    Game.Bind<ui::SoundsPoolsPoolManager>().As<ui::ISoundsPoolManager>();
    Game.Bind<session::PlayerProfileWriter>().As<core::Writer<progress::PlayerMigratable>>();
    Game.Bind<session::PlayerProfileInitializer>().As<progress::IPlayerProfileInitializer>();
    Game.BindInstance<IHangarsFieldController, IHangarVisualService>(Field);
    gamble::BindGambleGame(Game);
    BindBoardGame(Game);
    const std::ptrdiff_t hangars = save ? std::ssize(save->Hangars) : std::ssize(board);
    // Equal limits fix the amount: a board of {2, 0, -3} gives 3 and 3. They are set before Start,
    // so the game never starts with other limits.
    SetHangars(hangars, hangars);
    Start();
    Get<IDragAndDropService>().AddDragableView(Finger);

    for (const int item : board) Fill(Get<IHangarsService>().CreateHangar(EHangarType::Common), item);
    Frame();
  }

  template <class T>
  T& Get() {
    return Game.Get<T>();
  }

  void Frame(double seconds = 1.0 / 60) {
    // The clock moves first, so whatever reads the time during the frame already sees these
    // seconds counted.
    Clock.Advance(seconds);
    FeatureWorld::Frame(static_cast<float>(seconds));
  }

  // Whatever the player's level.
  void SetHangars(std::ptrdiff_t minimum, std::ptrdiff_t maximum) {
    // This changes the limits alone. In a running game, IHangarAmountService::UpdateHangarsAmount
    // has to be called afterwards, as RandomPlayer does.
    for (HangarLevelVo& row : Get<HangarsSettings>().Level) {
      row.MinimalAmount = static_cast<int>(minimum);
      row.MaximalAmount = static_cast<int>(maximum);
    }
  }

  void Fill(HangarEntity& hangar, int item) {
    if (item == 0) return;
    auto& items = Get<IItemService>();
    Get<IHangarsService>().Occupy(
        hangar, item > 0 ? items.CreateUnitByLevel(item) : items.CreateBox(-item, EBoxType::Simple),
        EItemAdditionType::None);
  }

  std::vector<HangarEntity*> Hangars() { return InOrder(GetDefaultHangarGroup(Contexts.Hangar)); }
  // In the hangar with this number; nullptr when it is free.
  ItemEntity* Item(size_t hangar) { return ItemIn(*Hangars().at(hangar)); }
  ItemEntity* ItemIn(const HangarEntity& hangar) {
    return hangar.HasItemUid() ? Contexts.Item.GetEntityWithItemUid(hangar.ItemUid().Value) : nullptr;
  }
  // Reverses Fill. An item with a level gives that level, and one without is taken for a box and
  // gives minus its UnitModelId, so an untouched {2, 0, -3} reads back the same.
  std::vector<int> Board() {
    std::vector<int> board;
    for (const HangarEntity* hangar : Hangars()) {
      const ItemEntity* item = ItemIn(*hangar);
      board.push_back(!item                  ? 0
                      : item->HasItemLevel() ? item->ItemLevel().Value
                                             : -item->UnitModelId().Value);
    }
    return board;
  }

  core::Uid HangarUid(size_t hangar) { return Hangars().at(hangar)->HangarUid().Value; }
  // The hangar must hold an item, because Item() gives nullptr for a free one. OnItem, Drag and
  // Use go through here and need the same.
  core::Uid ItemUid(size_t hangar) { return Item(hangar)->ItemUid().Value; }
  Target OnHangar(size_t hangar) { return {EDragTargetType::Hangar, HangarUid(hangar)}; }
  Target OnItem(size_t hangar) { return {EDragTargetType::Item, ItemUid(hangar)}; }

  // The unit of this hangar, from the touch to the frame that shows what came of it.
  void Drag(size_t hangar, Target target) {
    // The uid is taken before the touch, since afterwards the hangar may hold something else.
    // `target` is handed over by address and has to outlive the last Frame, in which the drop is
    // handled.
    const core::Uid unit = ItemUid(hangar);
    Finger.BeginDragHandler.Call(unit, {});
    Frame();
    Finger.EndDragHandler.Call(unit, target.Type() == EDragTargetType::Empty ? nullptr : &target);
    Frame();
  }
  bool IsOnTrack(const ItemEntity& unit) {
    return Contexts.WorkingUnit.GetEntityWithUnitUid(unit.ItemUid().Value) != nullptr;
  }
  // Only queues the command; the caller runs Frame to have it carried out.
  void Use(size_t hangar) { Contexts.Command.CreateEntity().AddUseItem(ItemUid(hangar)); }

  static constexpr int BestLevel = 10;  // that the player ever had
  static int HighestLevel() { return settings::Load<ItemsDatabase>().GetMaxLevel(); }

  ShownField Field;
  FrontWindow Window;
  IDragView Finger;
};

}  // namespace board
