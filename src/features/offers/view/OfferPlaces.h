// Where offers hang in other features' windows.
#pragma once

#include "core/ISettingsService.h"
#include "features/offers/IOfferService.h"
#include "features/offers/view/OfferButtons.h"
#include "features/profile/ICareerController.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "ui/GameContent.h"

namespace offers {

// Who hasn't got the switch yet is shown the offer that brings it.
class CareerAutoMergeSwitch : public engine::IInitializable {
 public:
  CareerAutoMergeSwitch(profile::ICareerController& career, core::ISettingsService& settings,
                        skills::ISwitchableSkillsService& skills, IOfferService& offers)
      : _career(career), _settings(settings), _skills(skills), _offers(offers) {}

  void Initialize() override;

 private:
  void Press();

  profile::ICareerController& _career;
  core::ISettingsService& _settings;
  skills::ISwitchableSkillsService& _skills;
  IOfferService& _offers;
  engine::Subscription _state;
};

// Capsules that can be opened stand beside the offers, once the player collects what is in them.
class OfferSidebarHandler : public engine::IInitializable {
 public:
  OfferSidebarHandler(engine::SignalBus& bus, OfferGameplayHudController& buttons)
      : _bus(bus), _buttons(buttons) {}

  void Initialize() override;

 private:
  void Begin();
  void AddLootboxes();

  engine::SignalBus& _bus;
  OfferGameplayHudController& _buttons;
  std::set<ui::EGameContentType> _closed{ui::EGameContentType::Coach, ui::EGameContentType::Collection};
  engine::Subscriptions _subscriptions;
};

}  // namespace offers
