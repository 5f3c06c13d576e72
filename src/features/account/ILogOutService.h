#pragma once

namespace account {

class ILogOutService {
 public:
  virtual ~ILogOutService() = default;
  // Saves the progress and gives the device back to the guest who played on it before. The game starts over
  // with his cats.
  virtual void LogOut() = 0;
};

}  // namespace account
