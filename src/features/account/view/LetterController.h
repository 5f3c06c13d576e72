/*
 * Declares the letter window, its view and the controller that fills it. The controller hears of a
 * letter by signal and opens the window itself, so the sender of the signal needs to know nothing
 * of the window.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/account/AccountSignals.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/localization/ILocalization.h"

namespace account {

class LetterView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Message{this, "message"};
  // Holds the bare secret and nothing else, since the Copy button passes its value on as it is.
  ui::Text Secret{this, "secret"};
  ui::Button Copy{this, "copy"};
  ui::Button Close{this, "close"};
};

// Stands in for a mailbox. Stays until the player has closed it.
class LetterWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return "Letter"; }
  void AddControllers() override;
};

class LetterController : public ui::UiController<LetterView>, public engine::IInitializable {
 public:
  LetterController(LetterView& view, engine::SignalBus& bus, engine::Timers& timers,
                   ui::ILocalizationProvider& texts, engine::IDevice& device)
      : UiController(view), _bus(bus), _timers(timers), _texts(texts), _device(device) {}

  void Initialize() override;

 private:
  void OnLetter(const SignalLetter& letter);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  ui::ILocalizationProvider& _texts;
  engine::IDevice& _device;
  // A single handle for the timer, assigned anew by the next letter. The timer's handler uses
  // this, so the controller keeps it.
  engine::Subscription _delivery;
  engine::Subscriptions _subscriptions;
};

}  // namespace account
