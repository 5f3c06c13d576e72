#pragma once

#include "engine/Json.h"

namespace tutorial {

// The completed tutorials in their order, as the server keeps them.
struct TutorialSaveVo {
  std::vector<std::string> Name;

  void Describe(engine::json::Fields& f) { f("Name", Name); }
};

}  // namespace tutorial
