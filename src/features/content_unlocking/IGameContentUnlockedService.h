#pragma once

#include "ui/GameContent.h"

namespace content_unlocking {

class IGameContentUnlockedService {
 public:
  virtual ~IGameContentUnlockedService() = default;

  virtual bool CheckUnlockedContent(ui::EGameContentType contentType) const = 0;
  // Also says what is missing while it is closed: the text and the level in it.
  virtual bool CheckUnlockedContent(ui::EGameContentType contentType, std::string& errorKey,
                                    int& requiredLevel) const = 0;
  // For what the player has just pressed: while it is closed, a notice says when it opens.
  virtual bool TellIfLocked(ui::EGameContentType contentType) const = 0;
};

}  // namespace content_unlocking
