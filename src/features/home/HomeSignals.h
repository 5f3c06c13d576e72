#pragma once

// Requests to the home screen and its tab bar, from everywhere in the game scene.
namespace home {

enum class EHudTab { Shop, Event, Home, Arsenal, Withdraw, Quest, Bingo, Tournament };

// Opens a tab's window and marks the tab. Does nothing for a tab that is locked, or that doesn't exist yet.
struct SignalOpenTab {
  EHudTab HudTab = EHudTab::Home;
};

// Where something new is waiting.
enum class NotificationImagePlace {
  Spin,
  UnitShop,
  Quest,
  Referrals,
  Card,
  Bingo,
  Lootbox,
  SpeedBonus,
  ProfileIcon,
  Polls,
  News,
};
// The badge of one button.
struct SignalNotificationImage {
  NotificationImagePlace Place = NotificationImagePlace::Spin;
  int Count = 0;
};
// The badge of a tab. `Place` says what it is about; each tab counts only some.
struct SignalNotificationHud {
  EHudTab HudTab = EHudTab::Home;
  NotificationImagePlace Place = NotificationImagePlace::Spin;
  int Counter = 0;
};

// Shows the buttons behind the arrow.
struct SignalDropdownOpen {};

}  // namespace home
