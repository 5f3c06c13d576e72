#include "engine/ui/Pace.h"

#include <QCoreApplication>

#include "engine/HandedOver.h"

namespace ui {

namespace {

constexpr int FrameMs = 16;
constexpr int RestMs = 50;
constexpr int LongestRestMs = 250;  // a longer frame would lose game time
// What a finger, a reply or a timer sets off may take some frames to show.
constexpr int FramesToSettle = 3;
// What moves may stand still for some frames. But what takes a single step now and then, as a cloud does, is
// at rest.
constexpr int MostRestlessness = 6;

}  // namespace

Pace::Pace(QQuickWindow& window, const engine::FrameLoop& loop, engine::Lifecycle& lifecycle,
           std::function<void()> frame)
    : _loop(loop), _lifecycle(lifecycle), _frame(std::move(frame)) {
  _timer.setSingleShot(true);
  _timer.setTimerType(Qt::PreciseTimer);
  _timer.callOnTimeout(this, [this] { Run(); });
  connect(&window, &QQuickWindow::frameSwapped, this, [this] { OnDrawn(); });
  qApp->installEventFilter(this);
  _pause = lifecycle.OnPause([this](bool isPaused) { isPaused ? _timer.stop() : Wake(0); });
  _sinceFrame.start();
  ContinueIn(0);
}

bool Pace::eventFilter(QObject*, QEvent* event) {
  if (event->isInputEvent()) Wake(FrameMs);
  if (event->type() == engine::HandedOver) Wake(0);
  return false;
}

void Pace::Wake(int milliseconds) {
  _restlessness = std::max(_restlessness, FramesToSettle);
  ContinueIn(milliseconds);
}

void Pace::Run() {
  _sinceFrame.start();
  _restlessness = std::clamp(_restlessness + (std::exchange(_hasDrawn, false) ? 1 : -1), 0, MostRestlessness);
  _frame();
  if (_restlessness > 0) return ContinueIn(FrameMs);
  const int rest = static_cast<int>(std::min(_loop.Rest() * 1000, double{LongestRestMs}));
  if (rest > RestMs && rest < LongestRestMs) _restlessness = FramesToSettle;
  ContinueIn(std::max(rest, RestMs));
}

void Pace::OnDrawn() {
  _hasDrawn = true;
  ContinueIn(FrameMs);
}

void Pace::ContinueIn(int milliseconds) {
  if (_lifecycle.IsPaused()) return;
  const int left = std::max(milliseconds - static_cast<int>(_sinceFrame.elapsed()), 0);
  if (!_timer.isActive() || _timer.remainingTime() > left) _timer.start(left);
}

}  // namespace ui
