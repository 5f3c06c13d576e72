#pragma once

#include "engine/Json.h"
#include "features/board/BoardEntities.h"
#include "settings/Rows.h"

// Auras were boosts that ran down with the frames. Skills have taken their place; saves of players who have
// been away for long still hold some.
namespace bonuses {

enum class AuraType { SpeedBoost, Income };

struct AuraState {
  AuraType Type = AuraType::SpeedBoost;
  float EndTime = 0;  // seconds that were left

  JSON_FIELDS(Type, EndTime)
};

struct AuraVo {
  AuraType Type = AuraType::SpeedBoost;
  bool IsStackable = false;
  float Duration = 0;   // in seconds, as Max
  float Frequency = 0;  // this and the next three are not in use
  float Power = 0;
  float Parameter = 0;
  float SubParameter = 0;
  float Max = 0;

  JSON_FIELDS(Type, IsStackable, Duration, Frequency, Power, Parameter, SubParameter, Max)
};

struct AuraDatabase {
  std::vector<AuraVo> Array;

  const AuraVo& Get(AuraType type) const {
    return settings::FindRow(Array, &AuraVo::Type, type, "[AuraDatabase] Can't find aura with type: ");
  }
  void SetMaxAmount(AuraType type, std::int64_t maxAmount) {
    Array[static_cast<size_t>(&Get(type) - Array.data())].Max = static_cast<float>(maxAmount);
  }

  void Describe(engine::json::Fields& f) { f("_array", Array); }
};

class Aura {
 public:
  explicit Aura(const AuraVo& model) : _model(model) {}
  Aura(const AuraVo& model, const AuraState& state)
      : _model(model), _endTime(state.EndTime), _isActive(true) {}

  bool IsActive() const { return _isActive; }
  float EndTime() const { return _endTime; }

  // Without a time of its own it lasts as long as the settings say.
  void Add(float duration) {
    _endTime = duration > 0 ? duration : _model.Duration;
    _isActive = true;
  }
  void Stack(float duration) {
    const bool isOwn = duration > 0 && _model.Type == AuraType::SpeedBoost;
    _endTime = std::min(_endTime + (isOwn ? duration : _model.Duration), _model.Max);
  }
  void Refresh(float deltaTime) {
    _endTime -= deltaTime;
    if (_endTime < 0) _isActive = false;
  }
  AuraState Serialize() const { return {_model.Type, _endTime}; }
  // What a speed boost has marked is as before.
  void Remove(board::ItemContext& items) const {
    if (_model.Type != AuraType::SpeedBoost) return;
    for (board::ItemEntity& cat : board::GetUnitGroup(items)) cat.IsBoosted(false);
  }

 private:
  AuraVo _model;
  float _endTime = 0;
  bool _isActive = false;
};

class AuraFactory {
 public:
  explicit AuraFactory(const AuraDatabase& settings) : _settings(settings) {}
  Aura Create(AuraType type) const { return Aura(_settings.Get(type)); }
  Aura Create(const AuraState& state) const { return {_settings.Get(state.Type), state}; }

 private:
  const AuraDatabase& _settings;
};

}  // namespace bonuses
