/*
 * Reads settings from JSON and rejects a file whose fields don't match its record. ReadStrictly
 * parses the file, lets fill make a record of it and write that back as JSON, and Compare walks
 * through both side by side. AssetName and AssetFile derive the name and the path.
 */
#include "settings/Assets.h"

#include <fstream>

#include "engine/ContentFolder.h"
#include "engine/Log.h"

namespace settings::detail {

namespace {

using engine::json::Place;
using engine::json::Value;

// Returns the first match as a pointer into the object, which has to outlive it.
const Value* FindExactly(const Value& object, const std::string& name) {
  const auto& items = object.Items();
  const auto found =
      std::find_if(items.begin(), items.end(), [&](const Value& item) { return item.Name() == name; });
  return found == items.end() ? nullptr : &*found;
}

// What the record writes shows which fields it has.
void Compare(const Place& asset, const Value& written) {
  const std::vector<Value>& items = asset.Item.Items();
  if (asset.Item.IsNull() && !written.IsNull()) asset.Fail("null is no value");
  if (asset.Item.Kind() == Value::EKind::Array) {
    for (size_t i = 0; i < items.size(); ++i) {
      Compare(Place{items[i], &asset, static_cast<int>(i)}, written.Items().at(i));
    }
  } else if (asset.Item.Kind() == Value::EKind::Object) {
    for (const Value& item : items) {
      const Place place{item, &asset};
      const Value* field = FindExactly(written, item.Name());
      if (!field) place.Fail("there is no such field");
      // The search stops at the first item of a name. If it returns another item than this one,
      // the name has occurred before.
      if (FindExactly(asset.Item, item.Name()) != &item) place.Fail("stands here twice");
      Compare(place, *field);
    }
    for (const Value& field : written.Items()) {
      // A field that the record writes as null may be left out of the file.
      if (!field.IsNull() && !FindExactly(asset.Item, field.Name())) asset.Fail("lacks " + field.Name());
    }
  }
}

}  // namespace

void ReadStrictly(const std::filesystem::path& file, const std::function<std::string(const Value&)>& fill) {
  try {
    std::ifstream stream(file, std::ios::binary);
    if (!stream) throw engine::json::Error("can't be opened");
    const Value asset = Value::Parse(std::string(std::istreambuf_iterator<char>(stream), {}));
    Compare(Place{asset}, Value::Parse(fill(asset)));
  } catch (const std::exception& error) {
    // Adds the path to errors from opening, parsing, fill and Compare alike.
    throw engine::json::Error(file.string() + ": " + error.what());
  }
}

std::filesystem::path AssetFile(const std::string& name) {
  return engine::ContentFolder() / "settings" / (name + ".json");
}

std::string AssetName(const std::type_info& database) {
  const std::string name = engine::TypeName(database);
  // Without a colon, rfind gives npos, and npos + 1 is 0, so the whole name is kept; "a::B"
  // becomes "B".
  return name.substr(name.rfind(':') + 1);
}

}  // namespace settings::detail
