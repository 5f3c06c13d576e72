#pragma once

#include "engine/Hooks.h"
#include "engine/Scope.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/tutorial/ITutorialService.h"
#include "features/tutorial/inside/SpecialSteps.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/IUiFilterService.h"

namespace tutorial {

// Leads through a tutorial step by step: points at something, lets the player touch only that, and waits
// until he has done it. While a tutorial runs nothing is saved, so an error ends it.
class TutorialService : public ITutorialService, public engine::IInitializable {
 public:
  TutorialService(engine::Scope& scope, engine::SignalBus& bus, engine::Timers& timers,
                  const TutorialBase& tutorials, SpecialSteps& specialSteps,
                  quests::IGameEventManager& events, ui::CustomUiMapperManager& elements,
                  ui::IUiFilterService& touches, const ui::IWindowState& windows,
                  profile::PlayerProfileContext& player,
                  const content_unlocking::IGameContentUnlockedService& contents)
      : _scope(scope),
        _bus(bus),
        _timers(timers),
        _tutorials(tutorials),
        _specialSteps(specialSteps),
        _events(events),
        _elements(elements),
        _touches(touches),
        _windows(windows),
        _player(player),
        _contents(contents) {}

  void Initialize() override;
  void StartTutorial(const std::string& name);
  std::optional<CurrentTutorialInfoVo> CurrentTutorial() const override;

 private:
  struct CurrentStep {
    StepVo Step;
    FingerStepDataVo Way;
  };

  template <class TAction>
  void EndOnError(TAction action);
  bool IsDone(const std::string& name) const;
  void NextTutorialStep();
  void ListenStepActions();
  void DisableCurrentStep();
  void Point();
  void TutorialComplete(const std::string& name);

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const TutorialBase& _tutorials;
  SpecialSteps& _specialSteps;
  quests::IGameEventManager& _events;
  ui::CustomUiMapperManager& _elements;
  ui::IUiFilterService& _touches;
  const ui::IWindowState& _windows;
  profile::PlayerProfileContext& _player;
  const content_unlocking::IGameContentUnlockedService& _contents;

  std::optional<TutorialDataVo> _currentTutorial;
  int _stepIndex = -1;
  std::optional<CurrentStep> _step;  // while it waits for the player
  engine::Subscription _waiting;     // for the window of a step, then for its event
  engine::Subscription _pointing;
  engine::Subscriptions _subscriptions;
};

}  // namespace tutorial
