#pragma once

namespace engine {
class Scope;
}

namespace gamble {

void BindGambleGame(engine::Scope& scope);

}  // namespace gamble
