#include "session/startup/SceneLoadingService.h"

#include "session/saves/LoadSaveProcess.h"
#include "session/startup/SceneProcesses.h"
#include "session/startup/ServerProcesses.h"

namespace session {

void SceneLoadingService::Initialize() {
  _subscriptions += _bus.Subscribe<core::SignalError>([this] {
    // Until the new load scene is there, it is the old scene's trouble, and nobody would show it.
    constexpr size_t StepsToLoadScene = 2;
    if (!_processor || _processor->StepsDone() < StepsToLoadScene) return;
    // The player answers first; what still comes in for this start is too late.
    _processor->Stop();
  });
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (!signal.IsPause) _hasPlayed = true;
      });
  // Hours may have passed since an earlier step has asked for the time, and the player may have been
  // elsewhere.
  _subscriptions += _lifecycle.OnPause([this](bool isPause) {
    if (isPause || !_processor || !_processor->IsRunning()) return;
    // Nothing has been asked yet, and with a new minute of attempts after each look at another app nobody
    // would hear that the server is away.
    if (_processor->CurrentProcessClassName() == "WebsocketsApiInitializationProcess") return;
    _processor->Stop();
    Restart();
  });
}

void SceneLoadingService::LoadGameFromSplash() {
  _processor = std::make_unique<LoadingProcessor>(_bus);
  AddLoadScene();
  AddStart();
  _processor->DoProcess();
}

void SceneLoadingService::Restart() {
  if (_processor && _processor->IsRunning()) return;
  if (std::exchange(_hasPlayed, false)) _bus.Fire<core::SignalApplicationRestart>();
  _processor = std::make_unique<LoadingProcessor>(_bus);
  AddLoadScene();
  AddReset();
  AddStart();
  _processor->DoProcess();
}

template <class TProcess, class... TArgs>
void SceneLoadingService::Add(TArgs... args) {
  _processor->AddProcess(std::unique_ptr<IProcess>(engine::Construct<TProcess>(_project, args...)));
}

void SceneLoadingService::AddLoadScene() {
  Add<UpdateLoadingTextProcess>("Loading.Phrase1");
  Add<SceneLoadingProcess>("LoadScene", engine::ESceneMode::Single);
  Add<RunContextProcess>("LoadContext");
}

void SceneLoadingService::AddReset() {
  Add<UpdateLoadingTextProcess>("Loading.Phrase1");
  Add<ResetBootstrapProcess>();
}

void SceneLoadingService::AddStart() {
  Add<UpdateLoadingTextProcess>("Loading.Phrase1");
  Add<CheckInternetConnectionProcess>();
  Add<CheckServerStatusProcess>();
  Add<WebsocketsApiInitializationProcess>();
  Add<CheckClientVersionProcess>();
  Add<RetrieveUserIdProcess>();
  Add<CheckPrivacyPolicyProcess>();
  Add<SyncTimeProcess>();
  Add<LoadSaveProcess>();
  Add<LoadingApplicationSettingProcess>();
  Add<UpdateConfigsProcess>();
  Add<UpdateDataProcess>(net::EMessageListenerType::Default);
  Add<UpdateDataProcess>(net::EMessageListenerType::Authorized);
  Add<UpdateLoadingTextProcess>("Loading.Phrase2");
  Add<LoadTournamentInfoProcess>();
  Add<CheckReferrerIdProcess>();
  Add<LoadingBingoProcess>();
  Add<CardProgressRecoveryProcess>();
  Add<LootboxProgressRecoveryProcess>();
  Add<InitializeAfterGameLoadServicesProcess>();
  Add<UpdateLoadingTextProcess>("Loading.Phrase3");
  Add<SceneLoadingProcess>("GameScene", engine::ESceneMode::Additive);
  Add<UpdateLoadingTextProcess>("Loading.Phrase4");
  Add<SceneUnloadProcess>("LoadScene");
  Add<RunContextProcess>("GameContext");
  Add<UnpauseGameProcess>();
}

}  // namespace session
