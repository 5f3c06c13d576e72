#pragma once

#include "engine/Json.h"

namespace tutorial {

// The completed tutorials in their order, as the server keeps them.
struct TutorialSaveVo {
  std::vector<std::string> Name;

  JSON_FIELDS(Name)
};

}  // namespace tutorial
