/*
 * Asks the player to accept the privacy policy, and offers a button to read it. Accepting stores
 * the consent, closes the window and, a moment later, fires the signal that
 * CheckPrivacyPolicyProcess waits for.
 */
#pragma once

#include "core/IDataService.h"
#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/Timers.h"
#include "settings/UrlSettings.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace session {

class PrivacyPolicyView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button OpenPrivacyPolicy{this, "openPrivacyPolicy"};
  ui::Button AcceptPrivacyPolicy{this, "acceptPrivacyPolicy"};
};

class PrivacyPolicyController : public ui::UiController<PrivacyPolicyView>, public engine::IInitializable {
 public:
  PrivacyPolicyController(PrivacyPolicyView& view, engine::SignalBus& bus, engine::Timers& timers,
                          const settings::UrlSettings& urls, core::IDataService& data,
                          engine::IDevice& device)
      : UiController(view), _bus(bus), _timers(timers), _urls(urls), _data(data), _device(device) {}

  void Initialize() override;

 private:
  // Saves before the signal is due, so a game that is closed in the 0.15 seconds between finds the
  // consent at its next start.
  void OnAccept();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const settings::UrlSettings& _urls;
  core::IDataService& _data;
  engine::IDevice& _device;
  // Holds the timer of OnAccept as well as the two clicks.
  engine::Subscriptions _subscriptions;
};

struct PrivacyPolicyWindow : ui::PopUpOf<ui::WindowNames::PRIVACY_POLICY, PrivacyPolicyController> {};

}  // namespace session
