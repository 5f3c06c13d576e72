#pragma once

#include "app/Contexts.h"
#include "app/EcsInstallers.h"
#include "core/IInitializeAfterGameLoad.h"
#include "core/UidGenerator.h"
#include "core/saves/PlayerProfileInitializer.h"
#include "core/saves/PlayerProfileWriter.h"
#include "engine/FrameLoop.h"
#include "engine/SilentAudio.h"
#include "features/board/BoardBindings.h"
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
#include "features/boss_fight/BossFightBindings.h"
#include "features/economy/EconomyBindings.h"
#include "features/gamble/GambleBindings.h"
#include "features/profile/ProfileBindings.h"
#include "net/Analytics.h"
#include "net/ResponseResolver.h"
#include "settings/Assets.h"
#include "settings/SettingsBindings.h"
#include "tests/core/ManualTime.h"
#include "tests/net/RecordingWebSockets.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/sound/SoundServices.h"

// The whole board as the game binds it, with a stand-in for what is shown.
namespace board {

// Keeps what the player would see: which item each hangar shows.
class ShownField : public IHangarsFieldController, public IHangarVisualService {
 public:
  void AddHangar(HangarEntity& hangar) override { Items[hangar.HangarUid().Value] = core::Uid::Empty; }
  void RemoveHangar(core::Uid hangarUid, EHangarType) override { Items.erase(hangarUid); }
  void AddHangarItem(ItemEntity& item, core::Uid hangarUid) override {
    Items.at(hangarUid) = item.ItemUid().Value;
  }
  void RemoveHangarItem(core::Uid hangarUid) override { Items.at(hangarUid) = core::Uid::Empty; }
  void UseBox(core::Uid, std::function<void()> callback) override { _opening.push_back(std::move(callback)); }

  void FinishOpening() {
    for (const auto& callback : std::exchange(_opening, {})) callback();
  }

  std::map<core::Uid, core::Uid> Items;

 private:
  std::vector<std::function<void()>> _opening;
};

struct PlayerSettings : core::ISettingsService {
  core::SettingsVo& GetSetting() override { return Setting; }
  void Save() override {}
  void Load() override {}
  void SetDefault() override {}
  core::SettingsVo Setting;
};

struct FrontWindow : ui::IWindowState {
  std::string_view CurrentWindowName() const override { return Name; }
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
class BoardWorld {
 public:
  explicit BoardWorld(const std::vector<int>& board, const core::PlayerMigratable* save = nullptr) {
    Settings.Setting.SetDefault();
    _project.Bind<ManualTime>().As<core::ITimeProvider>();
    _project.Bind<engine::SilentAudio>().As<engine::IAudio>();
    _project.Bind<RecordingWebSockets>().As<net::IWebSockets>();
    _project.Bind<net::ProjectSettingsVo>().AsSelf();
    _project.Bind<net::AnalyticsWrapper>().As<net::IAnalyticsWrapper>();
    _project.BindInstance<core::ISettingsService>(Settings);
    _project.BindInstance<core::Random>(_random);
    _project.BindInstance<ui::IWindowState>(Window);
    for (const auto id : {core::EUidGeneratorInjectionType::Hangar, core::EUidGeneratorInjectionType::Item}) {
      _project.Bind<core::UidGenerator>().WithId(id).As<core::IUidGenerator>();
    }
    net::DeclareReplySignals(_project.Signals());
    settings::BindSettings(_project);
    settings::BindAssets<ui::SoundsDatabase>(_project);
    boss_fight::BindBossFightProject(_project);
    BindBoardProject(_project);
    economy::BindEconomyProject(_project);
    profile::BindProfileProject(_project);
    app::InstallProjectEcs(_project, Contexts);
    _project.Start();
    for (auto* service : _project.All<core::IInitializeAfterGameLoad>()) service->InitializeAfterLoad();
    Contexts.PlayerProfile.ReplaceMaxUnitLevel(BestLevel);
    if (save) Contexts.Holder.SetPlayerMigratable(*save);

    _game.Signals().DeclareWithId<ui::SignalOpenWindow>(ui::EWindowLayer::Local);
    _game.Signals().Declare<ui::SignalUpdateWindowUiElements>();
    _game.Bind<ui::SoundsPoolsPoolManager>().As<ui::ISoundsPoolManager>();
    _game.Bind<core::PlayerProfileWriter>().As<core::Writer<core::PlayerMigratable>>();
    _game.Bind<core::PlayerProfileInitializer>().As<core::IPlayerProfileInitializer>();
    _game.BindInstance<IHangarsFieldController, IHangarVisualService>(Field);
    profile::BindProfileGame(_game);
    economy::BindEconomyGame(_game);
    gamble::BindGambleGame(_game);
    BindBoardGame(_game);
    app::InstallGameEcs(_game, Contexts);
    const std::ptrdiff_t hangars = save ? std::ssize(save->Hangars) : std::ssize(board);
    SetHangars(hangars, hangars);
    _game.Start();
    Get<IDragAndDropService>().AddDragableView(Finger);

    for (const int item : board) Fill(Get<IHangarsService>().CreateHangar(EHangarType::Common), item);
    Frame();
  }

  template <class T>
  T& Get() {
    return _game.Get<T>();
  }
  template <class TSignal, class TCallback>
  void On(TCallback callback) {
    _subscriptions += _game.Signals().Subscribe<TSignal>(std::move(callback));
  }
  template <class TCallback>
  void OnOpenWindow(TCallback callback) {
    _subscriptions +=
        _game.Signals().Subscribe<ui::SignalOpenWindow>(ui::EWindowLayer::Local, std::move(callback));
  }

  void Frame(double seconds = 1.0 / 60) {
    _clock.Advance(seconds);
    _loop.RunFrame();
  }

  // Whatever the player's level.
  void SetHangars(std::ptrdiff_t minimum, std::ptrdiff_t maximum) {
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

  std::vector<HangarEntity*> Hangars() {
    std::vector<HangarEntity*> hangars = GetDefaultHangarGroup(Contexts.Hangar).Entities();
    std::sort(hangars.begin(), hangars.end(), [](const HangarEntity* a, const HangarEntity* b) {
      return a->Index().Value < b->Index().Value;
    });
    return hangars;
  }
  // In the hangar with this number; nullptr when it is free.
  ItemEntity* Item(size_t hangar) { return ItemIn(*Hangars().at(hangar)); }
  ItemEntity* ItemIn(const HangarEntity& hangar) {
    return hangar.HasItemUid() ? Contexts.Item.GetEntityWithItemUid(hangar.ItemUid().Value) : nullptr;
  }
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
  core::Uid ItemUid(size_t hangar) { return Item(hangar)->ItemUid().Value; }
  Target OnHangar(size_t hangar) { return {EDragTargetType::Hangar, HangarUid(hangar)}; }
  Target OnItem(size_t hangar) { return {EDragTargetType::Item, ItemUid(hangar)}; }

  // The unit of this hangar, from the touch to the frame that shows what came of it.
  void Drag(size_t hangar, Target target) {
    const core::Uid unit = ItemUid(hangar);
    Finger.BeginDragHandler.Call(unit, {});
    Frame();
    Finger.EndDragHandler.Call(unit, target.Type() == EDragTargetType::Empty ? nullptr : &target);
    Frame();
  }
  bool IsOnTrack(const ItemEntity& unit) {
    return Contexts.WorkingUnit.GetEntityWithUnitUid(unit.ItemUid().Value) != nullptr;
  }
  void Use(size_t hangar) { Contexts.Command.CreateEntity().AddUseItem(ItemUid(hangar)); }

  static constexpr int BestLevel = 10;  // that the player ever had
  static constexpr int HighestLevel = 50;

  app::Contexts Contexts;
  ShownField Field;
  PlayerSettings Settings;
  FrontWindow Window;
  IDragView Finger;

 private:
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  core::Random _random{1};
  engine::Scope _project{"Project", _loop};
  engine::Scope _game{"Game", _project};
  engine::Subscriptions _subscriptions;
};

}  // namespace board
