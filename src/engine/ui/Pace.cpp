#include "engine/ui/Pace.h"

#include <QCoreApplication>

#include "engine/HandedOver.h"

namespace ui {

namespace {

constexpr int FrameMs = 16;
constexpr int RestMs = 50;
// What moves may stand still for some frames. But what takes a single step now and then, as a cloud does, is
// at rest.
constexpr int MostRestlessness = 6;

}  // namespace

Pace::Pace(QQuickWindow& window, std::function<void()> frame) : _frame(std::move(frame)) {
  _timer.setSingleShot(true);
  _timer.setTimerType(Qt::PreciseTimer);
  _timer.callOnTimeout(this, [this] { Run(); });
  connect(&window, &QQuickWindow::frameSwapped, this, [this] { OnDrawn(); });
  qApp->installEventFilter(this);
  _sinceFrame.start();
  _timer.start(0);
}

bool Pace::eventFilter(QObject*, QEvent* event) {
  if (event->isInputEvent()) ContinueIn(FrameMs);
  if (event->type() == engine::HandedOver) ContinueIn(0);
  return false;
}

void Pace::Run() {
  _sinceFrame.start();
  _restlessness = std::clamp(_restlessness + (std::exchange(_hasDrawn, false) ? 1 : -1), 0, MostRestlessness);
  _frame();
  ContinueIn(_restlessness > 0 ? FrameMs : RestMs);
}

void Pace::OnDrawn() {
  _hasDrawn = true;
  ContinueIn(FrameMs);
}

void Pace::ContinueIn(int milliseconds) {
  const int left = std::max(milliseconds - static_cast<int>(_sinceFrame.elapsed()), 0);
  if (!_timer.isActive() || _timer.remainingTime() > left) _timer.start(left);
}

}  // namespace ui
