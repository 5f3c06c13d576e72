#pragma once

#include "core/Random.h"

namespace server {

// One of the rows, each as often as its Weight says. nullptr when there is none.
template <class TRow>
const TRow* DrawByWeight(core::Random& random, const std::vector<TRow>& rows) {
  float sum = 0;
  for (const TRow& row : rows) sum += row.Weight;
  float place = random.Value() * sum;
  for (const TRow& row : rows) {
    place -= row.Weight;
    if (place < 0) return &row;
  }
  return rows.empty() ? nullptr : &rows.back();
}

}  // namespace server
