#pragma once

#include <deque>

#include "ui/UiView.h"

namespace ui {

// Item views of one kind below an element of a view:
//
//   ui::UiListCollection<QuestView> quests{this, "quests"};
//
// In the template it's an ObjectElement, whose `content` (a Column, a Grid ...) lays the items out. For
// hundreds of items take a LongList.
template <class TView>
class UiCollectionBase : public Object {
 public:
  using Object::Object;
  ~UiCollectionBase() override {
    for (const auto& view : _views) view->OnDestroy();
  }

  int Count() const { return static_cast<int>(_views.size()); }
  TView& operator[](int index) const { return *_views.at(static_cast<size_t>(index)); }
  // for (const auto& quest : View.quests) quest->...
  auto begin() const { return _views.begin(); }
  auto end() const { return _views.end(); }

 protected:
  std::unique_ptr<TView> Take(const TView& view) {
    const auto found =
        std::find_if(_views.begin(), _views.end(), [&](const auto& own) { return own.get() == &view; });
    if (found == _views.end()) throw std::out_of_range("The collection doesn't hold this view");
    std::unique_ptr<TView> taken = std::move(*found);
    _views.erase(found);
    return taken;
  }

  std::vector<std::unique_ptr<TView>> _views;
};

template <class TView>
class UiListCollection : public UiCollectionBase<TView> {
 public:
  using UiCollectionBase<TView>::UiCollectionBase;

  // What is given here goes to the view's constructor, after its parent.
  template <class... TArgs>
  TView& Create(TArgs&&... args) {
    auto& view = *this->_views.emplace_back(std::make_unique<TView>(this, std::forward<TArgs>(args)...));
    view.Show();
    return view;
  }
  void Remove(const TView& view) { Destroy(this->Take(view)); }
  void RemoveAt(int index) { Remove((*this)[index]); }
  void Clear() {
    for (auto& view : std::exchange(this->_views, {})) Destroy(std::move(view));
  }
};

// Keeps the views that are given back, for items that come and go all the time.
template <class TView>
class UiPooledCollection : public UiCollectionBase<TView> {
 public:
  using UiCollectionBase<TView>::UiCollectionBase;
  ~UiPooledCollection() override {
    for (const auto& view : _pool) view->OnDestroy();
  }

  TView& Create() {
    if (_pool.empty()) {
      this->_views.push_back(std::make_unique<TView>(this));
    } else {
      this->_views.push_back(std::move(_pool.front()));
      _pool.pop_front();
    }
    TView& view = *this->_views.back();
    view.SetOrder(0);
    view.Show();
    return view;
  }
  void Despawn(const TView& view) {
    _pool.push_back(this->Take(view));
    _pool.back()->Hide();
  }
  void Clear() {
    while (this->Count() > 0) Despawn((*this)[0]);
  }

 private:
  std::deque<std::unique_ptr<TView>> _pool;  // the first to come is the first to go out again
};

// One view inside another, always shown. In the template it's an ObjectElement too.
template <class TView>
class Nested : public Object {
 public:
  explicit Nested(Node* parent, const char* name) : Object(parent, name) { _view.Show(); }
  ~Nested() override { _view.OnDestroy(); }

  TView& operator*() { return _view; }
  TView* operator->() { return &_view; }

 private:
  TView _view{this};
};

}  // namespace ui
