/*
 * Sets up a small player together with what writes him to text and reads him back, so that a test
 * gets it all by declaring one variable. The constructor fills the player context, the bonuses and
 * the settings; the writer is built over the contexts, and the serializer over the writer, the
 * bonuses, the clock and the id generator. Load runs saved text through that serializer into a new
 * record. The remaining members are a store in a temporary folder, a frame loop driven by a manual
 * clock, and a signal bus.
 */
#pragma once

#include <QTemporaryDir>

#include "app/Contexts.h"
#include "core/DataService.h"
#include "core/PreferenceKeys.h"
#include "core/UidGenerator.h"
#include "engine/FrameLoop.h"
#include "engine/Preferences.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "session/saves/PlayerProfileSerializationService.h"
#include "tests/core/ManualTime.h"
#include "tests/net/RecordingWebSockets.h"

// A player of level 3 whose best cat is of level 5, and what saves and loads him.
struct SavedPlayer {
  SavedPlayer() {
    // The experience has 30 digits, more than a 64-bit integer can hold, so it is parsed from
    // text.
    Contexts.PlayerProfile.CreateEntity()
        .IsPlayerProfile(true)
        .AddPlayerLevel(3)
        .AddLocationLevel(2)
        .AddMaxUnitLevel(5)
        .AddStreakRewardDay(20000)
        .AddMembershipId(3)
        .AddPlayerExperience(*engine::BigInteger::Parse("123456789012345678901234567890"))
        .AddTotalEarningSoftCurrency(700);
    auto& bonuses = Bonuses.Bonuses;
    bonuses.SpeedBonus.SpeedBonusSkillId = 11;
    bonuses.SpeedBonus.SpeedBonusPaidSkillLevel = 2;
    bonuses.MewBonus.MewBonusTypes = {
        {.Type = economy::ERewardType::IncomeBoost, .SkillId = 12, .PaidSkillLevel = 4}};
    Settings.GameSetting.BoxQueueSaveLimit = 2;
    Settings.GameSetting.GameSaveFrequency = 10;
  }

  progress::PlayerMigratable Load(const std::string& text) {
    progress::PlayerMigratable record;
    Serialization.DeseializeProfile(record, text);
    return record;
  }

  // Members are built in the order they stand in: the contexts, settings, bonuses and clock must
  // come before Writer, and Writer before Serialization.
  app::Contexts Contexts;
  settings::GameSettingsDatabase Settings;
  economy::GameplayBonusesDatabase Bonuses;
  ManualTime Time;
  core::UidGenerator HangarUids;
  session::PlayerProfileWriter Writer{Contexts.PlayerProfile,
                                      Contexts.Hangar,
                                      Contexts.Item,
                                      Contexts.WorkingUnit,
                                      Contexts.UnitShop,
                                      Contexts.Currency,
                                      Contexts.Skill,
                                      Contexts.Card,
                                      Settings,
                                      Time};
  session::PlayerProfileSerializationService Serialization{
      Writer, Bonuses, Time,
      engine::Identified<core::IUidGenerator, core::EUidGeneratorInjectionType::Hangar>(HangarUids)};

  QTemporaryDir Folder;
  // Folder stands before Preferences, so it exists when its path is asked for and is removed only
  // after Preferences is gone.
  engine::Preferences Preferences{Folder.path().toStdString()};
  core::DataService Data{Preferences};
  engine::ManualClock Clock;
  engine::FrameLoop Loop{Clock};
  engine::Timers Timers{Loop};
  engine::SignalBus Bus;
  RecordingWebSockets WebSockets;
};
