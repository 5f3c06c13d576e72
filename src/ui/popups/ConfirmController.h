/*
 * Declares the popup for yes-or-no questions and its controller, which holds one question at a
 * time.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/PopupSignals.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace ui {

class ConfirmView : public UiView {
 public:
  using UiView::UiView;
  Text QuestionText{this, "questionText"};
  Button YesButton{this, "yesButton"};
  Button NoButton{this, "noButton"};
};

class ConfirmController : public UiController<ConfirmView>, public engine::IInitializable {
 public:
  ConfirmController(ConfirmView& view, engine::SignalBus& bus, ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _texts(texts) {}

  void Initialize() override;

 private:
  void OnConfirmation(const SignalConfirmation& signal);
  void Answer(bool isAgreed);

  engine::SignalBus& _bus;
  ILocalizationProvider& _texts;
  // Set from the question until its answer and empty otherwise, so a second click on a button
  // calls nothing. A question may also come without one.
  std::function<void(bool)> _callback;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
