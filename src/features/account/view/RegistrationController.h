#pragma once

#include "features/account/view/RegistrationSteps.h"
#include "ui/UiController.h"

namespace account {

// Shows the page of the step that the flow is in. A covered window stays where it is; only one that was
// closed begins anew, unless a reply is still on its way.
class RegistrationController : public ui::UiController<RegistrationView>, public engine::IInitializable {
 public:
  RegistrationController(RegistrationView& view, engine::SignalBus& bus, RegistrationService& registration,
                         RegistrationEventService& events, std::vector<AStepHandler*> steps)
      : UiController(view),
        _bus(bus),
        _registration(registration),
        _events(events),
        _steps(std::move(steps)) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  AStepHandler* Find(ERegistrationStateType state) const;
  void OnStateStart(ERegistrationStateType state);

  engine::SignalBus& _bus;
  RegistrationService& _registration;
  RegistrationEventService& _events;
  const std::vector<AStepHandler*> _steps;
  AStepHandler* _step = nullptr;
  engine::Subscriptions _subscriptions;
};

}  // namespace account
