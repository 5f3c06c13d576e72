#pragma once

#include "engine/Json.h"

namespace ui {

// Times of popups, in seconds, and heights of their rows, in pixels.
struct GamePlaySettings {
  int CloseDelayGameContentUnlocked = 0;  // until the content-unlocked popup can be closed
  float DelayShowRateUs = 0;
  float LifeTimeGameplayNotification = 0;
  int BigHeightOfferRewardItem = 0;     // the first row of a membership's details
  int LittleHeightOfferRewardItem = 0;  // all others
  int BigHeightOfferRewardIconItem = 0;
  int LittleHeightOfferRewardIconItem = 0;
  float InAppWindowAutoScrollTime = 0;
  float DelayEnablePushNotifications = 0;
  float ShowAgainNotificationsCounter = 0;  // refusals until the push proposal offers not to come again

  JSON_FIELDS(CloseDelayGameContentUnlocked, DelayShowRateUs, LifeTimeGameplayNotification,
              BigHeightOfferRewardItem, LittleHeightOfferRewardItem, BigHeightOfferRewardIconItem,
              LittleHeightOfferRewardIconItem, InAppWindowAutoScrollTime, DelayEnablePushNotifications,
              ShowAgainNotificationsCounter)
};

}  // namespace ui
