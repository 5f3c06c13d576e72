/*
 * Runs one tutorial at a time. NextTutorialStep clears the last step, moves the index on and, if
 * the step needs another window, opens it and waits for focus. ListenStepActions then has
 * SpecialSteps complete a copy of the step, points at it and waits for its game event, which leads
 * back to NextTutorialStep. Passing the last step completes the tutorial by name, while an
 * exception completes it with an empty one.
 */
#include "features/tutorial/inside/TutorialService.h"

#include "features/tutorial/TutorialSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tutorial {

namespace {

constexpr int LastLevel = 14;  // nobody above it needs to be told

}  // namespace

void TutorialService::Initialize() {
  // The elements are looked up anew, and none is highlighted any more. By the next frame it is known whether
  // this has also ended the step.
  const auto pointAgain = [this] {
    _pointing = _timers.NextFrame([this] {
      // The step may have ended since the signal, and Point needs one.
      if (_step) EndOnError([this] { Point(); });
    });
  };
  _subscriptions += _bus.Subscribe<ui::SignalActiveWindow>(ui::EWindowLayer::Local, pointAgain);
  _subscriptions += _bus.Subscribe<ui::SignalUpdateWindowUiElements>(pointAgain);
}

std::optional<CurrentTutorialInfoVo> TutorialService::CurrentTutorial() const {
  if (!_currentTutorial || _stepIndex < 0) return std::nullopt;
  return CurrentTutorialInfoVo{_currentTutorial->Name, _currentTutorial->Steps[_stepIndex].Name};
}

void TutorialService::StartTutorial(const std::string& name) {
  if (_currentTutorial) {
    engine::Log::Error("[TutorialManager] Can't start tutorial '" + name + "' Current tutorial '" +
                       _currentTutorial->Name + "' not completed");
    return;
  }
  EndOnError([&] {
    // An unknown name throws here, which EndOnError turns into a nameless completion.
    _currentTutorial = _tutorials.Get(name);
    // From level 15 on, or when its goal is already reached, the tutorial completes by name
    // without showing a step, so it is recorded as done.
    if (_player.PlayerLevel().Value > LastLevel || IsDone(name)) {
      TutorialComplete(name);
    } else {
      NextTutorialStep();
    }
  });
}

template <class TAction>
void TutorialService::EndOnError(TAction action) {
  try {
    action();
  } catch (const std::exception& error) {
    engine::Log::Error("[TutorialService] A tutorial ends early: " + std::string(error.what()));
    // Comes first because TutorialComplete itself removes neither the touch filter nor the
    // highlight.
    DisableCurrentStep();
    TutorialComplete("");
  }
}

bool TutorialService::IsDone(const std::string& name) const {
  return (name == "Quests" && _player.IsAuthorized()) ||
         (name == "WithdrawalIntro" && _contents.CheckUnlockedContent(ui::EGameContentType::Withdrawal));
}

void TutorialService::NextTutorialStep() {
  DisableCurrentStep();
  // The index rests at -1, so the first call gives step 0. With 3 steps the fourth call reaches 3
  // and completes.
  if (++_stepIndex == static_cast<int>(_currentTutorial->Steps.size())) {
    // A copy, because TutorialComplete resets _currentTutorial before it uses the name.
    TutorialComplete(std::string(_currentTutorial->Name));
    return;
  }
  const std::string& window = _currentTutorial->Steps[_stepIndex].Window;
  if (window.empty() || _windows.CurrentWindowName() == window) {
    ListenStepActions();
    return;
  }
  if (!ui::HasWindow(_scope, window)) throw std::invalid_argument("there is no window " + window);
  // Subscribed before the window is opened, so that a focus signal fired during the opening is not
  // missed.
  _waiting = _bus.Subscribe<ui::SignalFocusWindow>(ui::EWindowLayer::Local,
                                                   [this] { EndOnError([this] { ListenStepActions(); }); });
  ui::OpenWindow(_bus, window);
}

void TutorialService::ListenStepActions() {
  CurrentStep current{_currentTutorial->Steps[_stepIndex], {}};
  if (!_specialSteps.Begin(current.Step, current.Way)) {
    // The wait for the window may still be on, and would call this method again with no tutorial
    // left.
    _waiting.End();
    TutorialComplete(std::string(_currentTutorial->Name));
    return;
  }
  _step = std::move(current);
  Point();
  const GameEventVo& event = _step->Step.Event;
  _waiting = _events.Subscribe(quests::EventLifeType::Session, event.Key,
                               [this, count = event.Count](const std::string&, int total) {
                                 // With a count of 3, totals of 1 and 2 are ignored.
                                 if (total >= count) EndOnError([this] { NextTutorialStep(); });
                               });
}

void TutorialService::DisableCurrentStep() {
  // Ended even without a _step, since there is none while a window is awaited.
  _waiting.End();
  if (!_step) return;
  _touches.DropFilter();
  _elements.Reset(_step->Step.ElementHighlight);
  _step.reset();
}

// While another window has opened by itself over what the step is about, the player is free to close it.
void TutorialService::Point() {
  _touches.DropFilter();
  const auto& [step, way] = *_step;
  std::vector<std::string> elements = step.Filter;
  if (!step.ElementHighlight.empty()) elements.push_back(step.ElementHighlight);
  const auto isKnown = [this](const std::string& element) { return _elements.Contains(element); };
  // The highlighted element is checked too, though it need not be in the filter. On the home
  // window the lookup below goes ahead regardless.
  if (_windows.CurrentWindowName() != ui::WindowNames::HOME &&
      !std::all_of(elements.begin(), elements.end(), isKnown)) {
    return;
  }
  std::vector<int> ids;
  for (const std::string& element : step.Filter) ids.push_back(_elements.GetElementId(element));
  _touches.SetFilter(ids);
  if (!step.ElementHighlight.empty()) {
    _elements.Highlight(step.ElementHighlight, way.StartPosition, way.EndPosition);
  }
}

// Without a name it has failed, and may come again.
void TutorialService::TutorialComplete(const std::string& name) {
  // Cleared before the signal, so a listener that asks finds no tutorial running.
  _currentTutorial.reset();
  _stepIndex = -1;
  _bus.Fire(SignalTutorialComplete{name});
}

}  // namespace tutorial
