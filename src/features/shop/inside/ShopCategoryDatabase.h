/*
 * Gives the shop's categories their places; InappController sorts by Order and puts a category
 * without a row last.
 */
#pragma once

#include "engine/Json.h"
#include "features/shop/ShopSignals.h"

namespace shop {

struct ShopCategoryVo {
  EShopCategory CategoryType = EShopCategory::None;
  int Order = 0;  // 0 is the first

  JSON_FIELDS(CategoryType, Order)
};

struct ShopCategoryDatabase {
  std::vector<ShopCategoryVo> Categories;

  void Describe(engine::json::Fields& f) { f("categories", Categories); }
};

}  // namespace shop
