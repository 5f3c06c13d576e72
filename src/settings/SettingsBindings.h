#pragma once

#include "engine/Scope.h"

namespace settings {

// The settings that several features share.
void BindSettings(engine::Scope& scope);

}  // namespace settings
