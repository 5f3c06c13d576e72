#pragma once

namespace engine {
class Scope;
}

namespace profile {

void BindProfileGame(engine::Scope& scope);

}  // namespace profile
