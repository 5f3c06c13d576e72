#pragma once

#include <optional>
#include <string>

namespace tutorial {

struct CurrentTutorialInfoVo {
  std::string Tutorial;
  std::string Step;
};

class ITutorialService {
 public:
  virtual ~ITutorialService() = default;
  // Nothing while none is running.
  virtual std::optional<CurrentTutorialInfoVo> CurrentTutorial() const = 0;
};

}  // namespace tutorial
