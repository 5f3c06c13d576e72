#pragma once

#include <functional>
#include <string>

namespace account {

// What the store knows about the link that the game was installed through. Only phones have this.
class IInstallReferrer {
 public:
  struct Answer {
    std::string Referrer;
    bool HasFailed = false;
    int ResponseCode = 0;
    std::string Exception;  // with a failure, if there was one
  };
  virtual ~IInstallReferrer() = default;
  // The answer may come on any thread.
  virtual void Ask(std::function<void(Answer)> answer) = 0;
};

}  // namespace account
