/*
 * Declares the window with the notification switches, its view and its controller. The controller
 * keeps no copy of the choices: it changes them in the settings service and draws the switches
 * from there, both on showing and after each save.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/profile/ICareerController.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace notifications {

class NotificationSettingsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::ScrollArea Scroll{this, "scroll"};
  // Empty in the layout's terms until Initialize adds one switch for each kind and one for the
  // master.
  ui::UiListCollection<profile::CareerSwitchView> Switches{this, "switches"};
};

// What the player wants to be told. The first switch stands for all.
class NotificationSettingsController : public ui::UiController<NotificationSettingsView>,
                                       public engine::IInitializable {
 public:
  NotificationSettingsController(NotificationSettingsView& view, engine::SignalBus& bus,
                                 core::ISettingsService& settings, profile::ICareerController& career,
                                 const ui::SliderSwitcherDatabase& styles)
      : UiController(view), _bus(bus), _settings(settings), _career(career), _styles(styles) {}

  void Initialize() override;

 protected:
  // Reads the settings afresh, so a change made while the window was closed is seen.
  void OnShow() override { ShowSwitches(); }

 private:
  // Flips one kind, given as a pointer to its field, and works out the master anew. The master
  // itself goes through TurnAll.
  void Turn(bool core::StoredSettings::*kind);
  void TurnAll();
  void SetAll(bool isOn);
  void Save();
  void ShowSwitches();

  engine::SignalBus& _bus;
  core::ISettingsService& _settings;
  profile::ICareerController& _career;
  const ui::SliderSwitcherDatabase& _styles;
  engine::Subscriptions _subscriptions;
};

struct NotificationSettingsWindow
    : ui::PopUpOf<ui::WindowNames::NOTIFICATION_SETTINGS, NotificationSettingsController> {};

}  // namespace notifications
