/*
 * Checks two collections of views: a list that removes views for good, and a pool that hides them
 * and hands them out again. Both are compared through the numbers of their active children, in the
 * order of the children.
 */
#include "ui/UiCollections.h"

#include <gtest/gtest.h>

namespace {

class ItemView : public ui::UiView {
 public:
  explicit ItemView(ui::Node* parent, int number = 0) : UiView(parent), Number(number) {}
  int Number;
};

// The cast is unchecked, so the collection may hold nothing but ItemViews.
std::vector<int> Shown(const ui::Node& collection) {
  std::vector<int> numbers;
  for (const ui::Node* view : collection.Children()) {
    if (view->IsActive()) numbers.push_back(static_cast<const ItemView*>(view)->Number);
  }
  return numbers;
}

TEST(UiListCollectionTest, HoldsItsViewsInTheOrderOfTheirCreation) {
  ui::UiListCollection<ItemView> list(nullptr, "list");
  ItemView& first = list.Create(1);
  list.Create(2);
  list.Create(3);
  EXPECT_EQ(Shown(list), (std::vector{1, 2, 3}));
  EXPECT_EQ(list[1].Number, 2);

  list.Remove(first);
  // After the first removal the list is {2, 3}, so index 1 means view 3.
  list.RemoveAt(1);
  EXPECT_EQ(Shown(list), (std::vector{2}));
  ItemView stranger(nullptr);
  EXPECT_THROW(list.Remove(stranger), std::out_of_range);
  EXPECT_THROW(list.RemoveAt(1), std::out_of_range);
  EXPECT_EQ(list.Count(), 1);
  list.Clear();
  EXPECT_EQ(list.Count(), 0);
}

TEST(UiPooledCollectionTest, HandsOutAgainWhatItReceivedFirst) {
  ui::UiPooledCollection<ItemView> pool(nullptr, "pool");
  for (const int number : {1, 2, 3}) pool.Create().Number = number;
  pool.Despawn(pool[1]);
  pool.Despawn(pool[0]);
  EXPECT_EQ(Shown(pool), (std::vector{3}));
  EXPECT_EQ(pool.Create().Number, 2);
  EXPECT_EQ(Shown(pool), (std::vector{3, 2})) << "a view that comes again comes last";
  pool.Clear();
  EXPECT_EQ(pool.Count(), 0);
  // View 1 was already waiting when Clear added the others, so it is first in the queue.
  EXPECT_EQ(pool.Create().Number, 1);
}

}  // namespace
