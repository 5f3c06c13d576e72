/*
 * Names the shop's categories and opens the shop at one of them by two signals.
 */
#pragma once

#include "engine/SignalBus.h"
#include "features/home/HomeSignals.h"

namespace shop {

enum class EShopCategory {
  None,
  Qarn,  // hard currency
  Membership,
  SpecialOffers,
  WinterOffers,
  BeginnerOffers,
  SummerOffers,
  SpringOffers,
  AutumnOffers,
  LootBoxes,
  Science,
  Jackpot,
};

struct SignalInAppStoreScroll {
  EShopCategory Type = EShopCategory::None;
};

// InappController keeps the category until its window is active, then scrolls to it.
inline void OpenShop(engine::SignalBus& bus, EShopCategory category) {
  bus.Fire(home::SignalOpenTab{home::EHudTab::Shop});
  bus.Fire(SignalInAppStoreScroll{category});
}

}  // namespace shop
