#pragma once

namespace account {

// The window in which a player takes another name.
class IChangeNicknameController {
 public:
  virtual ~IChangeNicknameController() = default;
  // Asks the server for the price, too. A guest is offered an account instead.
  virtual void Open() = 0;
};

}  // namespace account
