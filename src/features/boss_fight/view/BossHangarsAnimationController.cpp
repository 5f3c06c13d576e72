/*
 * Builds the tweens with which a unit attacks the boss: a jump, the landing, and a fireball that
 * grows, flies and shrinks. SetCurrentUnit has to come first, since the builders use its pointer
 * without a check. It also remembers the units it was given, once each, and
 * DisableAllAttackParticles later puts those back.
 */
#include "features/boss_fight/view/BossHangarsAnimationController.h"

#include "engine/Spline.h"

namespace boss_fight {

using engine::EEase;
using engine::Tween;

void BossHangarsAnimationController::SetCurrentUnit(board::IFightingUnit& unit) {
  _unit = &unit;
  _fighters.insert(&unit);
}

Tween BossHangarsAnimationController::JumpUnit(double height, double seconds) {
  return {0.0, height, seconds, [unit = _unit](double y) { unit->SetJump(y); }, EEase::OutCubic};
}

Tween BossHangarsAnimationController::ResetUnitPos(double height, double seconds) {
  return {height, 0.0, seconds, [unit = _unit](double y) { unit->SetJump(y); }, EEase::InQuart};
}

Tween BossHangarsAnimationController::FireballAppear(double size, double seconds) {
  ui::Particles* fire = &_unit->Fireball();
  return Tween()
      .Then([fire] {
        fire->SetEmitting(true);
        fire->SetScreenPosition(fire->Parent()->ScreenPosition());
      })
      .Append({0.0, size, seconds, [fire](double scale) { fire->SetScale(scale); }});
}

Tween BossHangarsAnimationController::ThrowFireball(engine::Vector2 bossPosition, double seconds) {
  ui::Particles* fire = &_unit->Fireball();
  // The path can't be built before the throw starts, so both steps share an empty slot that the
  // first one fills and the second one reads.
  const auto way = std::make_shared<std::optional<engine::Spline>>();
  return Tween()
      .Then([fire, way, bossPosition, bend = _random.Value()] {
        const engine::Vector2 start = fire->ScreenPosition();
        // With a start at Y 100, a boss at Y 300 and a bend of 0.25, the middle point keeps the
        // start's X and lies at Y 150.
        way->emplace(std::vector<engine::Vector2>{
            start, {start.X, start.Y + (bossPosition.Y - start.Y) * bend}, bossPosition});
      })
      .Append({0.0, 1.0, seconds,
               [fire, way](double progress) {
                 // Progress is turned into a distance: 0.5 on a path of length 400 asks for the
                 // point at 200.
                 fire->SetScreenPosition((*way)->PositionAt(progress * (*way)->Length()));
               },
               EEase::Linear});
}

Tween BossHangarsAnimationController::FireballDisappear(double seconds) {
  ui::Particles* fire = &_unit->Fireball();
  return Tween([fire] { return fire->Scale(); }, 0.0, seconds,
               [fire](double scale) { fire->SetScale(scale); })
      .Then([fire] { fire->SetEmitting(false); });
}

void BossHangarsAnimationController::DisableAllAttackParticles() {
  for (board::IFightingUnit* unit : _fighters) {
    unit->SetJump(0);
    unit->Fireball().SetEmitting(false);
  }
}

}  // namespace boss_fight
