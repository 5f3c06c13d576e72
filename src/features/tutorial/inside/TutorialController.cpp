/*
 * Starts "Intro" at the first focus of the home window and records tutorials as they end. A start
 * goes out as a command entity, and the end comes back as SignalTutorialComplete; IsTutorialActive
 * is raised in between. Only an end that carries a name reaches the saved list and the server.
 */
#include "features/tutorial/inside/TutorialController.h"

#include "features/tutorial/TutorialSaveVo.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tutorial {

void TutorialSaveService::Save(const std::string& tutorialName) {
  TutorialSaveVo completed;
  if (_tutorials.HasCompletedTutorials()) completed.Name = _tutorials.CompletedTutorials().Value;
  // A repeated name changes neither the context nor the server.
  if (std::find(completed.Name.begin(), completed.Name.end(), tutorialName) != completed.Name.end()) {
    engine::Log::Error("[TutorialSaveService] Tutorial " + tutorialName + " has already been saved");
    return;
  }
  completed.Name.push_back(tutorialName);
  _tutorials.ReplaceCompletedTutorials(completed.Name);
  // Sends the whole list, earlier names included, not just the new one.
  _webSockets.SaveTutorialProgress(engine::json::Write(completed));
}

void TutorialController::Initialize() {
  _firstHome = _bus.Subscribe<ui::SignalFocusWindow>(ui::EWindowLayer::Local,
                                                     [this](const ui::SignalFocusWindow& signal) {
                                                       if (signal.Window->Name() != ui::WindowNames::HOME)
                                                         return;
                                                       // One home focus is enough, whether or not the
                                                       // player is new, so a later return home does not
                                                       // start "Intro".
                                                       _firstHome.End();
                                                       if (IsNewPlayer()) StartTutorial("Intro");
                                                     });
  _subscriptions += _bus.Subscribe<SignalTutorialComplete>(this, &TutorialController::OnComplete);
}

bool TutorialController::IsNewPlayer() const {
  // A list that does not exist yet counts as not new; it has to be there and be empty.
  return _tutorials.HasCompletedTutorials() && _tutorials.CompletedTutorials().Value.empty() &&
         _player.PlayerLevel().Value == 1 && _player.PlayerExperience().Value == 0 &&
         _player.MaxUnitLevel().Value == 1;
}

void TutorialController::StartTutorial(const std::string& tutorialName) {
  // The last save until its end: the cat that has brought it stays, though the player leaves.
  _progress.MakeSaves();
  _tutorials.IsTutorialActive(true);
  _bus.Fire(SignalTutorialStart{tutorialName});
  _commands.CreateEntity().AddStartTutorial(tutorialName);
}

void TutorialController::OnComplete(const SignalTutorialComplete& signal) {
  _tutorials.IsTutorialActive(false);
  engine::Log::Info("[WindowsManager] Complete tutorial: " + signal.Name);
  // An empty name comes from a tutorial that an error has ended; it is not recorded.
  if (signal.Name.empty()) return;
  _saves.Save(signal.Name);
  _progress.MakeSaves();
}

}  // namespace tutorial
