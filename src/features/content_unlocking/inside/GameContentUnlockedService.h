/*
 * Declares the service that tells whether a content is unlocked and announces contents as they
 * open. Two events are its way in: Initialize and the player's level updates. The set of announced
 * rows and the list of tutorials waiting for a window are the memory between those events. The
 * queries are const and can't change these records, so asking about a content never marks it as
 * announced.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/GameContext.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tutorial/ITutorialController.h"
#include "features/tutorial/TutorialContext.h"
#include "net/Analytics.h"
#include "ui/IPopUpQueueService.h"
#include "ui/WindowSignals.h"

namespace content_unlocking {

// Announces each content once: at the start what is open already, later what the player's progress opens.
// Begins after all other services, so that they hear of it.
class GameContentUnlockedService : public IGameContentUnlockedService,
                                   public profile::IPlayerLevelListener,
                                   public engine::IInitializable {
 public:
  // Keeps references and owns none of these objects, so they must all outlive the service. The
  // tutorial controller comes as a pointer, the one dependency whose type allows null.
  GameContentUnlockedService(engine::SignalBus& bus, const GameContentDatabase& contents,
                             profile::PlayerProfileContext& player, board::GameContext& game,
                             tutorial::TutorialContext& tutorials, const ui::IWindowState& windows,
                             ui::IPopUpQueueService& popUps, const net::ProjectSettingsVo& project,
                             tutorial::ITutorialController* tutorialController)
      : _bus(bus),
        _contents(contents),
        _player(player),
        _game(game),
        _tutorials(tutorials),
        _windows(windows),
        _popUps(popUps),
        _project(project),
        _tutorialController(tutorialController) {}

  void Initialize() override;
  void OnPlayerLevelUpdate(int level) override;
  bool CheckUnlockedContent(ui::EGameContentType contentType) const override;
  bool CheckUnlockedContent(ui::EGameContentType contentType, std::string& errorKey,
                            int& requiredLevel) const override;
  bool TellIfLocked(ui::EGameContentType contentType) const override;

 private:
  struct TutorialWindowStartVo {
    std::string Window;
    std::string Tutorial;
    bool NeedAuthorization;
  };

  bool IsReached(const ui::GameContentVo& content) const;
  // Everything that is open and hasn't been announced.
  template <class TOpened>
  void Announce(TOpened opened);
  void AnnounceNew();
  void Expect(const ui::GameContentVo& content);
  // The window's name is only borrowed for the call: copy it into a std::string, as
  // TutorialWindowStartVo does, if it has to be kept.
  void StartTutorial(std::string_view window);

  engine::SignalBus& _bus;
  const GameContentDatabase& _contents;
  profile::PlayerProfileContext& _player;
  board::GameContext& _game;
  tutorial::TutorialContext& _tutorials;
  const ui::IWindowState& _windows;
  ui::IPopUpQueueService& _popUps;
  const net::ProjectSettingsVo& _project;
  tutorial::ITutorialController* const _tutorialController;

  bool _isStarted = false;
  // Holds indexes, not pointers, so an entry means something only while the table keeps its order.
  // Adding a row twice leaves one entry.
  std::set<size_t> _announced;                   // rows of the table
  std::vector<TutorialWindowStartVo> _expected;  // tutorials that wait for their window
  // Declared last and so destroyed first, while the records above still exist.
  engine::Subscriptions _subscriptions;
};

}  // namespace content_unlocking
