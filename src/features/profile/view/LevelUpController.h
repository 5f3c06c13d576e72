/*
 * Declares the window that tells of a new level, with its views and the controller between them
 * and the signal bus. The controller looks up what the level brings in settings it only reads, and
 * the list of rewards is rebuilt for each signal. Since it ticks as well, the sound can wait until
 * the window is in focus.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/HangarsSettings.h"
#include "features/economy/IncomeSettings.h"
#include "features/profile/ProfileSignals.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace profile {

class RewardByLevelView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Sprite{this, "sprite"};
  ui::Text Count{this, "count"};
  ui::Text Name{this, "name"};
};

class LevelUpView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Text OldLevel{this, "oldLevel"};
  ui::Text NewLevel{this, "newLevel"};
  ui::UiListCollection<RewardByLevelView> CollectorView{this, "collectorView"};
};

// Shows the new level and what it brings. Of several levels gained at once only the last one counts.
class LevelUpController : public ui::UiController<LevelUpView>,
                          public engine::IInitializable,
                          public engine::ITickable {
 public:
  LevelUpController(LevelUpView& view, engine::SignalBus& bus, const economy::IncomeSettings& income,
                    const board::HangarsSettings& hangars, ui::ISoundsPoolManager& sounds,
                    const ui::IconsDatabase& icons, const ui::ILocalizationProvider& texts)
      : UiController(view),
        _bus(bus),
        _income(income),
        _hangars(hangars),
        _sounds(sounds),
        _icons(icons),
        _texts(texts) {}

  void Initialize() override;
  void Tick() override;

 private:
  void OnLevelUp(const SignalLevelUp& signal);
  // icon is a key in _icons and name a key in _texts; count is shown as it comes.
  void AddReward(const std::string& icon, const std::string& name, std::string count);

  engine::SignalBus& _bus;
  const economy::IncomeSettings& _income;
  const board::HangarsSettings& _hangars;
  ui::ISoundsPoolManager& _sounds;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  // Set by OnLevelUp and cleared by the Tick that plays the sound; a second signal before that
  // still gives a single sound.
  bool _isToBeHeard = false;
  engine::Subscriptions _subscriptions;
};

struct LevelUpWindow : ui::WindowOf<ui::WindowNames::LEVEL_UP, LevelUpController> {};

}  // namespace profile
