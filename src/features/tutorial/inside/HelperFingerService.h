#pragma once

#include "core/ISettingsService.h"
#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/Stage.h"
#include "features/board/IHangarsService.h"
#include "features/board/ItemContext.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/tutorial/TutorialContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/IWindow.h"

namespace tutorial {

enum class HelpersFingerType { None, Merge, Track, Buy, Return };

struct HelperFingerDataVo {
  HelpersFingerType Type = HelpersFingerType::None;
  std::string From;  // elements
  std::string To;
};

// Knows what would be wise to do next on the home screen.
class HelperFingerInfo {
 public:
  HelperFingerInfo(board::ItemContext& items, board::IHangarsService& hangars,
                   economy::IWorkingUnitService& track, economy::ICurrencyService& currencies,
                   unit_shop::IUnitShopService& unitShop, const ui::IWindowState& windows)
      : _items(items),
        _hangars(hangars),
        _track(track),
        _currencies(currencies),
        _unitShop(unitShop),
        _windows(windows) {}

  HelperFingerDataVo GetHelpersFinger();

 private:
  // Those that stand in hangars or belong there, the best first.
  std::vector<board::ItemEntity*> Units();

  board::ItemContext& _items;
  board::IHangarsService& _hangars;
  economy::IWorkingUnitService& _track;
  economy::ICurrencyService& _currencies;
  unit_shop::IUnitShopService& _unitShop;
  const ui::IWindowState& _windows;
};

// Shows the next move to a player who does nothing for a while. One hint, then none until he has touched the
// screen.
class HelperFingerService : public profile::IPlayerLevelListener,
                            public engine::IInitializable,
                            public engine::ITickable {
 public:
  HelperFingerService(engine::SignalBus& bus, ui::Stage& stage, const engine::FrameLoop& loop,
                      core::ISettingsService& player, const settings::GameSettingsDatabase& settings,
                      TutorialContext& tutorial, HelperFingerInfo& info)
      : _bus(bus),
        _stage(stage),
        _loop(loop),
        _player(player),
        _settings(settings),
        _tutorial(tutorial),
        _info(info) {}

  void Initialize() override;
  void OnPlayerLevelUpdate(int playerLevel) override;
  void Tick() override;

 private:
  void Show();
  void Hide();
  void BeginAnew();

  engine::SignalBus& _bus;
  ui::Stage& _stage;
  const engine::FrameLoop& _loop;
  core::ISettingsService& _player;
  const settings::GameSettingsDatabase& _settings;
  TutorialContext& _tutorial;
  HelperFingerInfo& _info;

  double _lastTouch = 0;  // in game time
  float _interval = 0;
  std::optional<HelpersFingerType> _hint;  // that is out
  engine::Subscriptions _subscriptions;
};

}  // namespace tutorial
