/*
 * Joins a writer, which turns the entities into a record, to the migrations for older saves, and
 * leaves the conversion to and from text to the base class. The migrations are built from the
 * references held here, so the database, the clock and the id generator must outlive this service.
 */
#pragma once

#include "engine/Inject.h"
#include "session/saves/PlayerProfileMigrations.h"
#include "session/saves/PlayerProfileWriter.h"

namespace session {

// Between the player's entities and the JSON text of a save.
class PlayerProfileSerializationService : public core::SerializationService<progress::PlayerMigratable> {
 public:
  PlayerProfileSerializationService(
      const core::Writer<progress::PlayerMigratable>& writer, const economy::GameplayBonusesDatabase& bonuses,
      core::ITimeProvider& time,
      engine::Identified<core::IUidGenerator, core::EUidGeneratorInjectionType::Hangar> hangarUids)
      : SerializationService(writer), _bonuses(bonuses), _time(time), _hangarUids(hangarUids) {}

 protected:
  std::map<int, core::DataMigration> ResolveMigrations() override {
    return PlayerProfileMigrations(_bonuses, _time, _hangarUids);
  }

 private:
  const economy::GameplayBonusesDatabase& _bonuses;
  core::ITimeProvider& _time;
  core::IUidGenerator& _hangarUids;
};

}  // namespace session
