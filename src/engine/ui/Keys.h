#pragma once

#include <QObject>

#include "engine/Subscription.h"

class QQuickWindow;

namespace ui {

// The keyboard, while nobody writes with it.
class Keys : public QObject {
 public:
  explicit Keys(QQuickWindow& window);

  // The callback gets what the key writes: "p".
  template <class TCallback>
  engine::Subscription OnPress(TCallback callback) {
    return _presses.Add(std::move(callback));
  }

 private:
  bool eventFilter(QObject* watched, QEvent* event) override;

  QQuickWindow& _window;
  engine::CallList<const std::string&> _presses;
};

}  // namespace ui
