#pragma once

#include <filesystem>

#include "engine/Json.h"
#include "engine/Scope.h"

// The game's data: content/settings/ holds a JSON file for each database, named after it. A database is a
// plain record that lists its fields (engine/Json.h) and may offer look-ups.
//
// Services take `const ItemsDatabase&` and read it at the moment of use. They don't keep the address of a
// row: the remote configuration may replace the whole content, by assigning to the one object that the scope
// holds.
namespace settings {

namespace detail {
// Reads the file, has a record filled from it and written again, and compares the two. Errors name file and
// field.
void ReadStrictly(const std::filesystem::path& file,
                  const std::function<std::string(const engine::json::Value&)>& fill);
std::filesystem::path AssetFile(const std::string& name);
std::string AssetName(const std::type_info& database);
}  // namespace detail

// Every field must be there, unless it is a std::optional, and nothing else may. Throws engine::json::Error.
template <class TDatabase>
TDatabase ReadAsset(const std::filesystem::path& file) {
  TDatabase database{};
  detail::ReadStrictly(file, [&](const engine::json::Value& asset) {
    engine::json::Read(asset, database);
    return engine::json::Write(database);
  });
  return database;
}

// auto items = settings::Load<ItemsDatabase>();
template <class TDatabase>
TDatabase Load(const std::string& name = detail::AssetName(typeid(TDatabase))) {
  return ReadAsset<TDatabase>(detail::AssetFile(name));
}

// Each is read when it is first asked for.
template <class... TDatabases>
void BindAssets(engine::Scope& scope) {
  (scope.Bind<TDatabases>().AsSelf().From([](engine::Scope&) { return new TDatabases(Load<TDatabases>()); }),
   ...);
}

}  // namespace settings
