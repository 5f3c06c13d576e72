#pragma once

namespace lootboxes {

class IJackpotInappPanelController {
 public:
  virtual ~IJackpotInappPanelController() = default;
  // From now on there is a pool to listen to.
  virtual void JackpotPoolListen() = 0;
};

}  // namespace lootboxes
