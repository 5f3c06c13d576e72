/*
 * Joins the writer, which the base class receives, with the migrations that bring older saves up
 * to its version.
 */
#pragma once

#include "core/saves/PlayerProfileMigrations.h"
#include "core/saves/PlayerProfileWriter.h"
#include "engine/Inject.h"

namespace core {

// Between the player's entities and the JSON text of a save.
class PlayerProfileSerializationService : public SerializationService<PlayerMigratable> {
 public:
  // The hangar generator comes wrapped with its injection type, which tells it from other
  // IUidGenerator bindings. Only the plain reference is kept, so the generator must outlive this
  // service.
  PlayerProfileSerializationService(
      const Writer<PlayerMigratable>& writer, const economy::GameplayBonusesDatabase& bonuses,
      ITimeProvider& time, engine::Identified<IUidGenerator, EUidGeneratorInjectionType::Hangar> hangarUids)
      : SerializationService(writer), _bonuses(bonuses), _time(time), _hangarUids(hangarUids) {}

 protected:
  std::map<int, DataMigration> ResolveMigrations() override {
    return PlayerProfileMigrations(_bonuses, _time, _hangarUids);
  }

 private:
  const economy::GameplayBonusesDatabase& _bonuses;
  ITimeProvider& _time;
  IUidGenerator& _hangarUids;
};

}  // namespace core
