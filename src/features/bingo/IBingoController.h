#pragma once

namespace bingo {

class IBingoController {
 public:
  virtual ~IBingoController() = default;
  // From now on there is a pool to listen to.
  virtual void BingoJackpotPoolListen() = 0;
};

}  // namespace bingo
