#pragma once

#include "ecs/LinkableView.h"
#include "features/economy/CurrencyContext.h"

namespace economy {

struct CurrencyView {
  ECurrencyType Type;
  ecs::LinkableView<CurrencyEntity>& View;
};

// Has views that follow a balance each, as long as the game scene lives.
class ICurrencyObserver {
 public:
  virtual ~ICurrencyObserver() = default;
  virtual std::vector<CurrencyView> CurrencyViews() = 0;
};

}  // namespace economy
