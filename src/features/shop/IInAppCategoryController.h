#pragma once

#include "features/shop/ShopSignals.h"
#include "ui/UiCollections.h"

namespace shop {

// Where a category puts its cards, of whatever kind. They stand in rows.
class ShopShelf : public ui::UiListCollection<ui::UiView> {
 public:
  using UiListCollection::UiListCollection;

  template <class TCard, class... TArgs>
  TCard& Put(TArgs&&... args) {
    auto card = std::make_unique<TCard>(this, std::forward<TArgs>(args)...);
    TCard& put = *card;
    _views.push_back(std::move(card));
    put.Show();
    ShowCategory();
    return put;
  }
  void TakeAway(const ui::UiView& card) {
    Remove(card);
    ShowCategory();
  }
  // Without cards there is no category.
  void ShowCategory() { Parent()->SetActive(Count() > 0); }
};

// A category of the shop window. The feature whose things it sells binds one, and the window makes room for
// it.
class IInAppCategoryController {
 public:
  virtual ~IInAppCategoryController() = default;

  virtual EShopCategory Category() const = 0;
  virtual const char* TitleKey() const = 0;
  // Once, before the shop is first seen. The shelf lives as long as the game scene.
  virtual void Fill(ShopShelf& shelf) = 0;
  // Whenever the shop window comes and goes, also below a popup.
  virtual void OnShopShown() {}
  virtual void OnShopHidden() {}
};

}  // namespace shop
