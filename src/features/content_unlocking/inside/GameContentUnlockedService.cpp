/*
 * Tells the game when content opens and starts the tutorial that belongs to it. Announce goes
 * through the rows, fires a signal for those newly reached and hands them to its caller, which may
 * add a pop-up or queue a tutorial. Queued tutorials wait until their window has the focus and
 * StartTutorial finds nothing in the way. The check methods don't depend on this: they compare the
 * player's levels with the row directly.
 */
#include "features/content_unlocking/inside/GameContentUnlockedService.h"

#include "engine/EnumNames.h"
#include "features/board/BoardSignals.h"
#include "features/content_unlocking/view/ContentUnlockedController.h"
#include "settings/Rows.h"
#include "ui/NotificationSignals.h"

namespace content_unlocking {

using ui::EGameContentType;
using ui::GameContentVo;

const GameContentVo* GameContentDatabase::Find(EGameContentType type) const {
  return settings::RowOrNull(Contents, &GameContentVo::Key, type);
}

const GameContentVo& GameContentDatabase::Get(const char* asked, EGameContentType type) const {
  // The asked word only tells in the message which lookup failed.
  if (const GameContentVo* content = Find(type)) return *content;
  throw std::runtime_error(std::string("[GameContentDatabase] Model not found ") + asked + ": " +
                           engine::EnumName(type));
}

void GameContentUnlockedService::Initialize() {
  _subscriptions += _bus.Subscribe<board::SignalNewUnitLevel>([this] { AnnounceNew(); });
  _subscriptions += _bus.Subscribe<ui::SignalFocusWindow>(
      ui::EWindowLayer::Local,
      [this](const ui::SignalFocusWindow& signal) { StartTutorial(signal.Window->Name()); });
  // From here on level updates count. Earlier ones are ignored, so content the player already had
  // isn't shown to him as new.
  _isStarted = true;
  // The first pass shows no pop-ups. It queues just those tutorials that are saveable and not yet
  // completed.
  Announce([this](const GameContentVo& content) {
    if (!content.Saveable || content.TutorialName.empty()) return;
    static const std::vector<std::string> none;
    const auto& done = _tutorials.HasCompletedTutorials() ? _tutorials.CompletedTutorials().Value : none;
    if (std::find(done.begin(), done.end(), content.TutorialName) == done.end()) Expect(content);
  });
  // The present window may have got its focus before the subscription above, so it is tried by
  // hand.
  StartTutorial(_windows.CurrentWindowName());
}

void GameContentUnlockedService::OnPlayerLevelUpdate(int) {
  if (_isStarted) AnnounceNew();
}

void GameContentUnlockedService::AnnounceNew() {
  Announce([this](const GameContentVo& content) {
    if (content.UnlockedShow) _popUps.AddPopUp<ContentUnlockedWindow>(SignalShowContentUnlocked{content});
    if (!content.TutorialName.empty()) Expect(content);
  });
}

template <class TOpened>
void GameContentUnlockedService::Announce(TOpened opened) {
  for (size_t i = 0; i < _contents.Contents.size(); ++i) {
    const GameContentVo& content = _contents.Contents[i];
    if ((_project.IsStaging && content.SkipStaging) || !IsReached(content)) continue;
    // Marked before the signal, so a nested call can't announce the row twice. Rows skipped above
    // stay unmarked and are tried again at the next level.
    if (!_announced.insert(i).second) continue;
    _bus.Fire(ui::SignalContentUnlocked{content});
    opened(content);
  }
}

void GameContentUnlockedService::Expect(const GameContentVo& content) {
  _expected.push_back({content.WindowsName, content.TutorialName, content.NeedAuthorization});
}

void GameContentUnlockedService::StartTutorial(std::string_view window) {
  const bool isPlaying = _game.HasGameState() && _game.GameState().Value == board::EGameState::Game;
  // Whatever stops it here, the tutorial stays queued and gets another chance at the next focus.
  if (!_tutorialController || _tutorials.IsTutorialActive() || !isPlaying || _popUps.Count() > 0) return;
  const auto next =
      std::find_if(_expected.begin(), _expected.end(), [&](const TutorialWindowStartVo& expected) {
        return expected.Window == window && (!expected.NeedAuthorization || _player.IsAuthorized());
      });
  if (next == _expected.end()) return;
  // Copied first, because the erase destroys the entry. The erase precedes the start, so a focus
  // change during the start can't find it again.
  const std::string tutorial = next->Tutorial;
  _expected.erase(next);
  _tutorialController->StartTutorial(tutorial);
}

bool GameContentUnlockedService::IsReached(const GameContentVo& content) const {
  return _player.MaxUnitLevel().Value >= content.UnitLevel &&
         _player.PlayerLevel().Value >= content.ProfileLevel;
}

bool GameContentUnlockedService::CheckUnlockedContent(EGameContentType contentType) const {
  return IsReached(_contents.GetGameContent(contentType));
}

bool GameContentUnlockedService::CheckUnlockedContent(EGameContentType contentType, std::string& errorKey,
                                                      int& requiredLevel) const {
  const GameContentVo& content = _contents.GetGameContent(contentType);
  errorKey = "";
  requiredLevel = 0;
  if (IsReached(content)) return true;
  // If both levels are missing, the unit level is named first. Where 10 and 5 are needed, a player
  // with 8 and 3 is told 10; once he has 10 and 3, he is told 5 for the profile.
  if (_player.MaxUnitLevel().Value < content.UnitLevel) {
    errorKey = "Ui.GameplayNotifications.UnlockedOn";
    requiredLevel = content.UnitLevel;
  } else {
    errorKey = "Ui.GameplayNotifications.UnlockedOn.Profile";
    requiredLevel = content.ProfileLevel;
  }
  return false;
}

// True means locked, the opposite of CheckUnlockedContent. Content without a row throws.
bool GameContentUnlockedService::TellIfLocked(EGameContentType contentType) const {
  std::string notice;
  int level = 0;
  if (CheckUnlockedContent(contentType, notice, level)) return false;
  _bus.Fire(ui::SignalGameplayNotification{notice, {std::to_string(level)}});
  return true;
}

}  // namespace content_unlocking
