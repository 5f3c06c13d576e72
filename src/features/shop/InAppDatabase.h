/*
 * Holds the store catalogue as read from JSON and answers questions about one store at a time.
 * Every getter filters the rows through Of and returns copies in their original order. The two
 * lookups between ids and keys search Products alone, not Items or Statuses.
 */
#pragma once

#include "settings/BuildSetting.h"

namespace shop {

// What the phone's store sells, by the game's own names: an offer's key or a membership's type.
struct InAppProduct {
  std::string ProductId;
  // A row left at Editor is never found, because Of looks for GooglePlay instead when asked for
  // Editor.
  settings::EStoreType StoreType = settings::EStoreType::Editor;
  std::string ProductKey;

  JSON_FIELDS(ProductId, StoreType, ProductKey)
};

struct InAppItem {
  std::string ProductId;
  settings::EStoreType StoreType = settings::EStoreType::Editor;
  std::string Icon;
  int RewardId = 0;
  int Discount = 0;  // percent on top

  JSON_FIELDS(ProductId, StoreType, Icon, RewardId, Discount)
};

// The catalogue of the phone's stores. The editor sees Google's.
struct InAppDatabase {
  std::vector<InAppProduct> Products;
  std::vector<InAppItem> Items;  // packs of hard currency
  std::vector<InAppItem> Statuses;

  std::vector<InAppProduct> Get(settings::EStoreType store) const { return Of(Products, store); }
  std::vector<InAppItem> GetItems(settings::EStoreType store) const { return Of(Items, store); }
  std::vector<InAppItem> GetStatuses(settings::EStoreType store) const { return Of(Statuses, store); }

  // The first match wins if a key occurs twice within a store. A missing key throws, so callers
  // must ask for one that this store has.
  std::string GetProductIdByKey(const std::string& key, settings::EStoreType store) const {
    for (const InAppProduct& product : Get(store)) {
      if (product.ProductKey == key) return product.ProductId;
    }
    throw std::out_of_range("[InAppDatabase] Product with key: " + key + " not found");
  }
  // The reverse of GetProductIdByKey, with the same rules.
  std::string GetProductKeyById(const std::string& id, settings::EStoreType store) const {
    for (const InAppProduct& product : Get(store)) {
      if (product.ProductId == id) return product.ProductKey;
    }
    throw std::out_of_range("[InAppDatabase] Product with id: " + id + " not found");
  }

  void Describe(engine::json::Fields& f) {
    f("_products", Products);
    f("_inappItems", Items);
    f("_inappStatuses", Statuses);
  }

 private:
  template <class TRow>
  static std::vector<TRow> Of(const std::vector<TRow>& rows, settings::EStoreType store) {
    if (store == settings::EStoreType::Editor) store = settings::EStoreType::GooglePlay;
    std::vector<TRow> found;
    std::copy_if(rows.begin(), rows.end(), std::back_inserter(found),
                 [store](const TRow& row) { return row.StoreType == store; });
    // An unknown store gives an empty list, not an error.
    return found;
  }
};

}  // namespace shop
