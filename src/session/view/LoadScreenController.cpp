/*
 * Passes the progress of the current start on to the slider and the text, but only when it has
 * changed.
 */
#include "session/view/LoadScreenController.h"

namespace session {

void LoadScreenController::Tick() {
  const LoadingProcessor* processor = _loading.CurrentProcessor();
  // The text waits for this too: a new key shows only with the next change of progress.
  if (!processor || processor->Progress() == _currentProgress) return;
  _currentProgress = processor->Progress();
  View.ProgressSlider.SetFill(_currentProgress);
  if (!_loading.LoadingTextKey().empty()) View.LoadingText.Set(_texts.Find(_loading.LoadingTextKey()));
}

}  // namespace session
