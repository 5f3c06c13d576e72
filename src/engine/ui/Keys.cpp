/*
 * Watches the window's events and calls the subscribers with the text of each key press, unless it
 * auto-repeats or the focused item accepts an input method. No event is consumed, so Qt still gets
 * them all.
 */
#include "engine/ui/Keys.h"

#include <QKeyEvent>
#include <QQuickItem>
#include <QQuickWindow>

namespace ui {

Keys::Keys(QQuickWindow& window) : _window(window) { window.installEventFilter(this); }

bool Keys::eventFilter(QObject*, QEvent* event) {
  if (event->type() != QEvent::KeyPress) return false;
  const auto& press = static_cast<const QKeyEvent&>(*event);
  const QQuickItem* field = _window.activeFocusItem();
  const bool isWriting = field && field->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
  if (!isWriting && !press.isAutoRepeat()) _presses.Call(press.text().toStdString());
  return false;
}

}  // namespace ui
