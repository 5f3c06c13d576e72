#pragma once

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QTimer>
#include <functional>

#include "engine/FrameLoop.h"
#include "engine/Lifecycle.h"

namespace ui {

// Says when the frames run. While something moves they come sixty times a second; while nothing does, the
// program rests until a timer is due. What a finger does and what another thread hands over doesn't wait for
// that. A paused game has no frames: what its cats earn meanwhile is paid when the player comes back.
class Pace : public QObject {
 public:
  // Begins at once.
  Pace(QQuickWindow& window, const engine::FrameLoop& loop, engine::Lifecycle& lifecycle,
       std::function<void()> frame);

 private:
  bool eventFilter(QObject* receiver, QEvent* event) override;
  void Run();
  void OnDrawn();
  void Wake(int milliseconds);
  void ContinueIn(int milliseconds);

  const engine::FrameLoop& _loop;
  const engine::Lifecycle& _lifecycle;
  const std::function<void()> _frame;
  QTimer _timer;
  QElapsedTimer _sinceFrame;
  bool _hasDrawn = false;
  int _restlessness = 0;
  engine::Subscription _pause;
};

}  // namespace ui
