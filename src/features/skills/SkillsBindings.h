#pragma once

namespace engine {
class Scope;
}

namespace skills {

// Skills and their settings live as long as the program.
void BindSkillsProject(engine::Scope& scope);
void BindSkillsGame(engine::Scope& scope);

}  // namespace skills
