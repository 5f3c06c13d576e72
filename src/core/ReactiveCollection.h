#pragma once

#include "engine/Streams.h"

namespace core {

// A list that tells what joins and leaves it.
template <class T>
class ReactiveCollection {
 public:
  engine::Stream<T>& Added() { return _added; }
  engine::Stream<T>& Removed() { return _removed; }

  void Add(T item) {
    _items.push_back(std::move(item));
    // A copy, since a listener may change the list.
    _added.OnNext(T(_items.back()));
  }
  void RemoveAt(size_t index) {
    const T item = std::move(_items.at(index));
    _items.erase(_items.begin() + static_cast<std::ptrdiff_t>(index));
    _removed.OnNext(item);
  }

  size_t Size() const { return _items.size(); }
  const T& operator[](size_t index) const { return _items[index]; }
  auto begin() const { return _items.begin(); }
  auto end() const { return _items.end(); }

 private:
  std::vector<T> _items;
  engine::Subject<T> _added, _removed;
};

// -1 when there is none.
template <class T, class TPredicate>
int FindIndex(const ReactiveCollection<T>& collection, TPredicate predicate) {
  const auto found = std::find_if(collection.begin(), collection.end(), predicate);
  return found == collection.end() ? -1 : static_cast<int>(found - collection.begin());
}

// T() when there is none.
template <class T, class TPredicate>
T Find(const ReactiveCollection<T>& collection, TPredicate predicate) {
  const int index = FindIndex(collection, predicate);
  return index < 0 ? T() : collection[static_cast<size_t>(index)];
}

// Removes one after the other and tells `onNext` of each just before. Returns how many there were.
template <class T, class TPredicate>
int RemoveAll(ReactiveCollection<T>& collection, TPredicate predicate,
              const std::function<void(const std::type_identity_t<T>&)>& onNext = nullptr) {
  int count = 0;
  for (size_t i = 0; i < collection.Size();) {
    if (predicate(collection[i])) {
      if (onNext) onNext(collection[i]);
      collection.RemoveAt(i);
      ++count;
    } else {
      ++i;
    }
  }
  return count;
}

}  // namespace core
