#pragma once

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QTimer>
#include <functional>

namespace ui {

// Says when the frames run. While something moves they come sixty times a second; while nothing does, the
// program rests for longer between them. What a finger does and what another thread hands over doesn't wait
// for that.
class Pace : public QObject {
 public:
  // Begins at once.
  Pace(QQuickWindow& window, std::function<void()> frame);

 private:
  bool eventFilter(QObject* receiver, QEvent* event) override;
  void Run();
  void OnDrawn();
  void ContinueIn(int milliseconds);

  const std::function<void()> _frame;
  QTimer _timer;
  QElapsedTimer _sinceFrame;
  bool _hasDrawn = false;
  int _restlessness = 0;
};

}  // namespace ui
