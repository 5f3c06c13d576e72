// What registration, log-in and the forgotten password have in common. Each is a flow of states: some wait
// for the player, some check what was typed, some wait for the server. A flow's states are declared in one
// table, with where each may lead:
//
//   using LogInWaitingState = PassiveState<LogInWaiting, LogInValidation, Default>;
#pragma once

#include <any>

#include "engine/Scope.h"
#include "features/account/ValidationService.h"
#include "features/account/inside/IAuthorizationConfigurator.h"

namespace account {

template <class T>
struct AEventData {
  T Type;  // the state that it is about
};
template <class T>
struct AuthorizationErrorEventData : AEventData<T> {
  int ErrorCode;  // a net::ErrorCode
};
template <class T>
struct ValidationErrorEventData : AEventData<T> {
  EValidationErrorType ErrorType;
};

// What is heard of a flow. A state may be left again before it is told that it began: when Validation's start
// arrives, the flow is already further on or back. And after an error the flow is where the player can try
// again before anybody hears of it.
template <class T>
struct AuthorizationEventService {
  engine::CallList<const AEventData<T>&> OnStateStart;
  engine::CallList<const AEventData<T>&> OnStateEnd;
  engine::CallList<const AuthorizationErrorEventData<T>&> OnStateError;  // the server said no
  engine::CallList<const ValidationErrorEventData<T>&> OnStateValidationError;
  engine::CallList<const AEventData<T>&> OnTransitionError;  // the flow can't go to this state now
};

template <class T>
class IState {
 public:
  virtual ~IState() = default;
  virtual T Type() const = 0;
  virtual std::vector<T> TransitionsTo() const = 0;
  // A state that checks or sends gets a record of what to work with.
  virtual void Enter(const std::any& stateStartArgs) = 0;
  virtual void Exit() = 0;

  engine::CallList<> OnEnd;  // its work has succeeded
};

// Where the flow waits for the player.
template <auto Own, auto... To>
class PassiveState : public IState<decltype(Own)> {
 public:
  decltype(Own) Type() const override { return Own; }
  std::vector<decltype(Own)> TransitionsTo() const override { return {To...}; }
  void Enter(const std::any&) override {}
  void Exit() override {}
};

template <class TArgs, auto Own, auto... To>
class ValidationState : public PassiveState<Own, To...> {
 public:
  using Events = AuthorizationEventService<decltype(Own)>;

  ValidationState(Events& events, const ValidationService& validation)
      : Validation(validation), _events(events) {}

  void Enter(const std::any& stateStartArgs) override {
    const EValidationErrorType error = Check(std::any_cast<const TArgs&>(stateStartArgs));
    if (error == EValidationErrorType::None) {
      this->OnEnd.Call();
    } else {
      _events.OnStateValidationError.Call({{Own}, error});
    }
  }

 protected:
  virtual EValidationErrorType Check(const TArgs& args) const = 0;

  const ValidationService& Validation;

 private:
  Events& _events;
};

// Its replies are those of one list. One that comes after the state was left reaches nobody.
template <class TArgs, auto Own, auto... To>
class SendState : public PassiveState<Own, To...> {
 public:
  using Events = AuthorizationEventService<decltype(Own)>;

  void Enter(const std::any& stateStartArgs) override {
    _reply = _replies.Add([this](const AuthorizationReply& reply) {
      if (reply.IsSuccess) {
        this->OnEnd.Call();
      } else {
        _events.OnStateError.Call({{Own}, reply.ErrorCode});
      }
    });
    const auto& args = std::any_cast<const TArgs&>(stateStartArgs);
    if (const EValidationErrorType error = Check(args); error != EValidationErrorType::None) {
      _events.OnStateValidationError.Call({{Own}, error});
    } else {
      Send(args);
    }
  }
  void Exit() override { _reply.End(); }

 protected:
  SendState(Events& events, IAuthorizationConfigurator& server, IAuthorizationConfigurator::Replies& replies)
      : Server(server), _events(events), _replies(replies) {}

  virtual EValidationErrorType Check(const TArgs&) const { return EValidationErrorType::None; }
  virtual void Send(const TArgs& args) = 0;

  IAuthorizationConfigurator& Server;

 private:
  Events& _events;
  IAuthorizationConfigurator::Replies& _replies;
  engine::Subscription _reply;
};

// A flow needs each of its states once.
template <class... TStates>
void BindStates(engine::Scope& scope) {
  (scope.Bind<TStates>().template As<IState<decltype(std::declval<TStates>().Type())>>(), ...);
}

}  // namespace account
