#pragma once

#include <filesystem>
#include <vector>

namespace server {

// The rowids in a table of an SQLite file that may be damaged. SQLite ends a search at the first damaged
// page; this leaves it out and goes on. `root` is the table's first page.
std::vector<std::int64_t> FindRows(const std::filesystem::path& file, std::uint32_t root);

}  // namespace server
