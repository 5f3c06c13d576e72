#pragma once

#include "ecs/LinkableView.h"
#include "features/economy/CurrencyContext.h"

namespace economy {

struct CurrencyView {
  ECurrencyType Type;
  ecs::LinkableView<CurrencyEntity>& View;
};

// Has views that each follow a balance for as long as the game scene lives.
class ICurrencyObserver {
 public:
  virtual ~ICurrencyObserver() = default;
  virtual std::vector<CurrencyView> CurrencyViews() = 0;
};

}  // namespace economy
