#pragma once

namespace notifications {

// Asks a player who has switched all notifications off whether he wants them after all.
class IEnablePushNotificationsService {
 public:
  virtual ~IEnablePushNotificationsService() = default;
  // One more refusal. Returns how many there were.
  virtual int UpdatePushNotificationsCounter() = 0;
  // After a moment; not at all when the player has said never again.
  virtual void ShowPushNotificationsProposal() = 0;
};

}  // namespace notifications
