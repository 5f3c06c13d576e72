#pragma once

#include "engine/Hooks.h"
#include "features/account/inside/AuthorizationStates.h"

namespace account {

// Moves one flow through its states.
template <class T>
class AStateMachineService : public engine::IInitializable, public engine::IDisposable {
 public:
  void Initialize() override {
    _subscriptions += _events.OnStateValidationError.Add([this](const auto& error) { GoBack(error.Type); });
    _subscriptions += _events.OnStateError.Add([this](const auto& error) { GoBack(error.Type); });
    for (const auto& [state, work] : _works) {
      _subscriptions += _states.at(state)->OnEnd.Add([this, state = state] { GoOn(state); });
    }
    _currentState = _states.at(T::Default);
    _events.OnStateStart.Call({T::Default});
  }
  void Dispose() override { _subscriptions.Clear(); }

  T CurrentState() const { return _currentState->Type(); }
  // Refused while a state is left only by its reply.
  void Reset() { StartState(T::Default); }

 protected:
  // Where the success and the failure of a state that checks or sends lead.
  struct Work {
    T Next;
    T Back;
    int Starts = 0;
  };

  AStateMachineService(AuthorizationEventService<T>& events, const std::vector<IState<T>*>& states,
                       std::map<T, Work> works)
      : _events(events), _works(std::move(works)) {
    for (IState<T>* state : states) {
      if (!_states.emplace(state->Type(), state).second) throw std::logic_error("two states of one type");
    }
  }

  void StartState(T type, const std::any& args = {}) {
    const std::vector<T> transitions = _currentState->TransitionsTo();
    if (std::find(transitions.begin(), transitions.end(), type) == transitions.end()) {
      _events.OnTransitionError.Call({type});
      return;
    }
    _events.OnStateEnd.Call({CurrentState()});
    _currentState->Exit();
    _currentState = _states.at(type);
    _currentState->Enter(args);
    _events.OnStateStart.Call({type});
  }
  void StartWork(T type, const std::any& args) {
    ++_works.at(type).Starts;
    StartState(type, args);
  }

 private:
  // A start that was refused counts too: then the flow is asked to go on once more than it can.
  void GoOn(T type) {
    Work& work = _works.at(type);
    for (int starts = std::exchange(work.Starts, 0); starts > 0; --starts) StartState(work.Next);
  }
  void GoBack(T type) {
    Work& work = _works.at(type);
    work.Starts = std::max(0, work.Starts - 1);
    StartState(work.Back);
  }

  AuthorizationEventService<T>& _events;
  std::map<T, IState<T>*> _states;
  std::map<T, Work> _works;
  IState<T>* _currentState = nullptr;
  engine::Subscriptions _subscriptions;
};

}  // namespace account
