#pragma once

#include "features/board/InputContext.h"

namespace board {

// Everyone bound under this takes part in each drag. The first OnDrag comes before OnBeginDrag.
class IDragProcessor {
 public:
  virtual ~IDragProcessor() = default;
  virtual void OnBeginDrag(InputEntity& drag) = 0;
  virtual void OnDrag(InputEntity&) {}
  virtual void OnEndDrag(InputEntity& drag) = 0;
};

}  // namespace board
