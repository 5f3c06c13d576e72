/*
 * Splits the settings in three layers: the switches that are stored, the live record that adds
 * switches for the session, and the stored form that adds what Migratable holds. Both of the
 * latter derive from StoredSettings, so the switches can be copied between them as one slice.
 */
#pragma once

#include "core/Migratable.h"

namespace core {

// The player's switches that stay on the device.
struct StoredSettings {
  bool Sounds = false;
  bool Music = false;
  bool FingerHelper = false;
  bool DropBoxes = false;
  bool ShowLowLevelCats = false;
  bool DontShowSurveys = false;
  bool DontShowAd = false;
  bool DontShowTelegramAd = false;
  bool AutoMerge = false;
  bool DarkTheme = false;
  bool Vibration = false;
  bool AllNotification = false;
  bool LootboxNotification = false;
  bool OfflineEarning = false;
  bool SpinNotification = false;
  bool QuestsUpdated = false;
  bool Tournaments = false;
  bool ForgotReward = false;
  bool GroupTournaments = false;

  // A new switch must be named here too, or it is neither written nor read.
  JSON_FIELDS(Sounds, Music, FingerHelper, DropBoxes, ShowLowLevelCats, DontShowSurveys, DontShowAd,
              DontShowTelegramAd, AutoMerge, DarkTheme, Vibration, AllNotification, LootboxNotification,
              OfflineEarning, SpinNotification, QuestsUpdated, Tournaments, ForgotReward, GroupTournaments)
};

// The one record that every service reads and changes; ISettingsService stores it.
struct SettingsVo : StoredSettings {
  // These two last until the game ends.
  bool DontShowTwitterAd = false;
  bool DontShowNewBingoSeasonStart = false;

  void SetDefault() {
    // Switches not named here, such as AutoMerge and DarkTheme, fall back to false. The names must
    // follow the order of their declaration.
    static_cast<StoredSettings&>(*this) = {
        .Sounds = true,
        .Music = true,
        .FingerHelper = true,
        .DropBoxes = true,
        .Vibration = true,
        .AllNotification = true,
        .LootboxNotification = true,
        .OfflineEarning = true,
        .SpinNotification = true,
        .QuestsUpdated = true,
        .Tournaments = true,
        .ForgotReward = true,
        .GroupTournaments = true,
    };
    DontShowNewBingoSeasonStart = false;
  }
};

struct SettingsMigratable : Migratable, StoredSettings {
  // Both bases have a Describe, so this one joins their fields into one flat record.
  void Describe(engine::json::Fields& f) {
    Migratable::Describe(f);
    StoredSettings::Describe(f);
  }
};

}  // namespace core
