/*
 * Finds the data folder at the first call and keeps it, so later changes to the environment have
 * no effect.
 */
#include "engine/ContentFolder.h"

#include <cstdlib>

namespace engine {

const std::filesystem::path& ContentFolder() {
  static const std::filesystem::path folder = [] {
    if (const char* given = std::getenv("HANGAR_CATS_CONTENT")) return std::filesystem::path(given);
    std::error_code error;
    const auto program = std::filesystem::read_symlink("/proc/self/exe", error).parent_path();
    if (std::filesystem::exists(program / "content", error)) return program / "content";
    return std::filesystem::path(SOURCE_FOLDER) / "content";
  }();
  return folder;
}

// Paths are compared as text, so another spelling of the same folder doesn't count.
bool RunsFromCheckout() { return ContentFolder() == std::filesystem::path(SOURCE_FOLDER) / "content"; }

}  // namespace engine
