#pragma once

namespace engine {
class Scope;
}

namespace boss_fight {

void BindBossFightProject(engine::Scope& scope);

}  // namespace boss_fight
