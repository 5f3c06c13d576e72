#pragma once

#include <QTimer>
#include <map>
#include <set>
#include <string>

#include "engine/FrameLoop.h"

namespace engine {

enum class ENotificationStatus { Unknown, Scheduled, Delivered };

struct Notification {
  std::string Title;
  std::string Text;
  std::int64_t Time = 0;     // by the device's clock, in milliseconds since 1970
  std::string CallbackData;  // what TakeOpened says when the player presses it
};

// What the desktop tells the player while he is elsewhere. There is one notification for each id. It all ends
// with the program: what would have come later is not told.
class Notifications : public QObject {
  Q_OBJECT

 public:
  // A quiet one only keeps what is due.
  Notifications(bool isQuiet, FrameLoop& loop);

  // Does nothing when this one is scheduled, or still stands on the desktop.
  void Schedule(int id, Notification notification);
  // One that is still to come.
  void Cancel(int id) { _due.erase(id); }
  // Those on the desktop, too.
  void CancelAll();
  // The player is back, and has seen them all.
  void ForgetDelivered() { _delivered.clear(); }
  ENotificationStatus StatusOf(int id) const;
  const std::map<int, Notification>& Due() const { return _due; }

  // By which the player has come back; empty when by none. Told once.
  std::string TakeOpened() { return std::exchange(_opened, {}); }

 private:
  void WaitForNext();
  void ShowDue();
  void Show(int id, const Notification& notification);
  // The desktop tells every program of everything, by numbers of its own.
  Q_SLOT void OnPressed(uint number, const QString& action);
  Q_SLOT void OnClosed(uint number, uint reason);

  struct Shown {
    int Id = 0;
    std::string CallbackData;
  };

  const IClock& _clock;
  std::map<int, Notification> _due;
  std::set<int> _delivered;
  std::map<uint, Shown> _shown;
  std::string _opened;
  QTimer _timer;  // the frames rest while the game is in the background
};

}  // namespace engine
