/*
 * Declares what surrounds a tutorial's run: the controller announces its start and hears of its
 * end, and the save service keeps the list of finished names. The steps themselves are run by
 * TutorialService, which the controller reaches only through a command.
 */
#pragma once

#include "core/IProgressSaveService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/ITutorialController.h"
#include "features/tutorial/TutorialContext.h"
#include "features/tutorial/TutorialSignals.h"
#include "net/IWebSockets.h"

namespace tutorial {

// Tells the server which tutorials are done.
class TutorialSaveService {
 public:
  TutorialSaveService(TutorialContext& tutorials, net::IWebSockets& webSockets)
      : _tutorials(tutorials), _webSockets(webSockets) {}

  // Adds the name to the completed list and sends the list; a name already in it is only logged as
  // an error.
  void Save(const std::string& tutorialName);

 private:
  TutorialContext& _tutorials;
  net::IWebSockets& _webSockets;
};

// Starts "Intro" for whoever has just begun, and remembers what is done.
class TutorialController : public ITutorialController, public engine::IInitializable {
 public:
  TutorialController(engine::SignalBus& bus, TutorialContext& tutorials,
                     profile::PlayerProfileContext& player, progress::CommandContext& commands,
                     TutorialSaveService& saves, core::IProgressSaveService& progress)
      : _bus(bus),
        _tutorials(tutorials),
        _player(player),
        _commands(commands),
        _saves(saves),
        _progress(progress) {}

  void Initialize() override;
  // Creates a command and returns; the first step comes when StartTutorialSystem handles it.
  void StartTutorial(const std::string& tutorialName) override;

 private:
  bool IsNewPlayer() const;
  void OnComplete(const SignalTutorialComplete& signal);

  engine::SignalBus& _bus;
  TutorialContext& _tutorials;
  profile::PlayerProfileContext& _player;
  progress::CommandContext& _commands;
  TutorialSaveService& _saves;
  core::IProgressSaveService& _progress;
  // Kept apart from the other subscriptions because it ends itself at the first home focus, while
  // they stay.
  engine::Subscription _firstHome;
  engine::Subscriptions _subscriptions;
};

}  // namespace tutorial
