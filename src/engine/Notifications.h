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
  std::int64_t Time = 0;  // by the device's clock, in milliseconds since 1970
};

// What the desktop tells the player while he is elsewhere. There is one notification for each id. It all ends
// with the program: what would have come later is not told.
class Notifications {
 public:
  // A quiet one only keeps what is due.
  Notifications(bool isQuiet, FrameLoop& loop);

  // Does nothing when this one is scheduled, or was shown since the player left.
  void Schedule(int id, Notification notification);
  // One that is still to come.
  void Cancel(int id) { _due.erase(id); }
  void CancelAll() { _due.clear(); }
  // The player is back, and has seen them all.
  void ForgetDelivered() { _delivered.clear(); }
  ENotificationStatus StatusOf(int id) const;
  const std::map<int, Notification>& Due() const { return _due; }

 private:
  void ShowDue();

  const IClock& _clock;
  std::map<int, Notification> _due;
  std::set<int> _delivered;
  QTimer _timer;  // the frames rest while the game is in the background
};

}  // namespace engine
