#pragma once

#include "ui/GameContent.h"

namespace content_unlocking {

class IGameContentUnlockedService {
 public:
  virtual ~IGameContentUnlockedService() = default;

  virtual bool CheckUnlockedContent(ui::EGameContentType contentType) const = 0;
  // Also says what is missing while it is closed, for a ui::SignalGameplayNotification: the notice and the
  // level in it.
  virtual bool CheckUnlockedContent(ui::EGameContentType contentType, std::string& errorKey,
                                    int& requiredLevel) const = 0;
};

}  // namespace content_unlocking
