/*
 * Builds the shop window from its categories and scrolls to the one asked for. The first OnShow
 * sorts the category controllers, gives them shelves to fill and sets the titles; later ones keep
 * the shelves. A wanted category waits in _wanted until the window is active, then for the next
 * frame, before a tween moves the scroll area.
 */
#include "features/shop/view/InappController.h"

#include "engine/EnumNames.h"
#include "features/economy/EconomySignals.h"

namespace shop {

void InappController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalInAppStoreScroll>([this](const SignalInAppStoreScroll& signal) {
    _wanted = signal.Type;
    ScrollWhenLaidOut();
  });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowTitles(); });
}

void InappController::OnShow() {
  Fill();
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
  for (IInAppCategoryController* category : _categories) category->OnShopShown();
  ScrollWhenLaidOut();
}

void InappController::OnHide() {
  for (IInAppCategoryController* category : _categories) category->OnShopHidden();
}

// Late enough for every category to be ready.
void InappController::Fill() {
  // The shelves stay when the window is hidden; a second run would add them all again.
  if (View.Categories.Count() > 0) return;
  const auto place = [this](const IInAppCategoryController* category) {
    const auto row =
        std::find_if(_order.Categories.begin(), _order.Categories.end(),
                     [&](const ShopCategoryVo& vo) { return vo.CategoryType == category->Category(); });
    // With rows for Science at 0 and Qarn at 1, a category without a row gets the largest int and
    // comes third.
    return row == _order.Categories.end() ? std::numeric_limits<int>::max() : row->Order;
  };
  std::stable_sort(_categories.begin(), _categories.end(),
                   [&](const auto* a, const auto* b) { return place(a) < place(b); });
  for (IInAppCategoryController* category : _categories) {
    // Created outside the guard, so a category that fails to fill still has its view. ShowTitles
    // and Scroll rely on view i belonging to _categories[i].
    ShopShelf& shelf = View.Categories.Create().Shelf;
    engine::Guard(typeid(*category), [&] { category->Fill(shelf); });  // the others are sold all the same
    shelf.ShowCategory();
  }
  ShowTitles();
}

void InappController::ShowTitles() {
  for (int i = 0; i < View.Categories.Count(); ++i) {
    View.Categories[i].Title.Set(_texts.Find(_categories[static_cast<size_t>(i)]->TitleKey()));
  }
}

void InappController::ScrollWhenLaidOut() {
  if (_wanted != EShopCategory::None && IsActive()) _laidOut = _timers.NextFrame([this] { Scroll(); });
}

void InappController::Scroll() {
  // Taken out at once, or the next OnShow would scroll there again.
  const EShopCategory wanted = std::exchange(_wanted, EShopCategory::None);
  const auto found = std::find_if(_categories.begin(), _categories.end(),
                                  [&](const auto* category) { return category->Category() == wanted; });
  if (found == _categories.end()) {
    throw std::out_of_range("[InappView] Category with type " + engine::EnumName(wanted) + " not found");
  }
  const ui::Node& category = View.Categories[static_cast<int>(found - _categories.begin())];
  if (!category.IsActive()) return;
  // The upper edge, from the middle and the height: 300 and 100 give 250.
  const auto top = [](const ui::Node& node) { return node.ScreenPosition().Y - node.ScreenSize().Y / 2; };
  // The first time, the cards above find their heights only while the window comes.
  _scrolling =
      _tweens.Play(engine::Tween(0.0, 1.0, _settings.InAppWindowAutoScrollTime,
                                 [this, top, &category, done = 0.0](double progress) mutable {
                                   const double left = top(category) - top(View.ScrollRect);
                                   // The share of the way still left, which is measured anew at
                                   // each step. With 100 to go, progress 0.5 moves 50; progress
                                   // 0.75 then gives 0.25 / 0.5, half of the remaining 50. At 1
                                   // the whole rest is taken, without a division by zero should
                                   // `done` be 1 already.
                                   const double step = progress < 1 ? (progress - done) / (1 - done) : 1;
                                   View.ScrollRect.ScrollTo({0, View.ScrollRect.Offset().Y + left * step});
                                   done = progress;
                                 }));
}

}  // namespace shop
