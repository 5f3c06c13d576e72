#pragma once

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QTimer>
#include <functional>

#include "engine/FrameLoop.h"

namespace ui {

// Says when the frames run. While something moves they come sixty times a second; while nothing does, the
// program rests until a timer is due. What a finger does and what another thread hands over doesn't wait for
// that.
class Pace : public QObject {
 public:
  // Begins at once.
  Pace(QQuickWindow& window, const engine::FrameLoop& loop, std::function<void()> frame);

 private:
  bool eventFilter(QObject* receiver, QEvent* event) override;
  void Run();
  void OnDrawn();
  void Wake(int milliseconds);
  void ContinueIn(int milliseconds);

  const engine::FrameLoop& _loop;
  const std::function<void()> _frame;
  QTimer _timer;
  QElapsedTimer _sinceFrame;
  bool _hasDrawn = false;
  int _restlessness = 0;
};

}  // namespace ui
