// Where offers hang in other features' windows.
#pragma once

#include "core/ISettingsService.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/offers/IOfferService.h"
#include "features/offers/view/OfferButtons.h"
#include "features/profile/ICareerController.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "ui/GameContent.h"

namespace offers {

// A player who hasn't got the switch yet is shown the offer that brings it.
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

// What waits for the player besides offers: capsules that he can open, once he collects what is in them, and
// the tournament of those who spend gems, once in each session.
class OfferSidebarHandler : public engine::IInitializable {
 public:
  OfferSidebarHandler(engine::SignalBus& bus, profile::PlayerProfileContext& player,
                      const content_unlocking::IGameContentUnlockedService& contents,
                      OfferGameplayHudController& buttons)
      : _bus(bus), _player(player), _contents(contents), _buttons(buttons) {}

  void Initialize() override;

 private:
  void Begin();
  void AddLootboxes();
  void AddTournament();

  engine::SignalBus& _bus;
  profile::PlayerProfileContext& _player;
  const content_unlocking::IGameContentUnlockedService& _contents;
  OfferGameplayHudController& _buttons;
  bool _hasStandings = false;
  bool _hasTournament = false;
  std::set<ui::EGameContentType> _closed{ui::EGameContentType::Coach, ui::EGameContentType::Collection};
  engine::Subscriptions _subscriptions;
};

}  // namespace offers
