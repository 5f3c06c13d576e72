#pragma once

#include "engine/Scope.h"

namespace ui {

// The texts and the current language, for every scene. Needs the stage, the device and the preferences.
void BindLocalizationProject(engine::Scope& scope);
// What puts the words into a scene's views.
void BindLocalizationScene(engine::Scope& scope);

}  // namespace ui
