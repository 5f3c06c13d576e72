#pragma once

#include <QVariant>
#include <filesystem>
#include <fstream>

namespace server {

// The pages of an SQLite file that may be damaged. SQLite ends a search at the first damaged page; here each
// page tells what it holds, whatever has become of the others.
class TablePages {
 public:
  explicit TablePages(const std::filesystem::path& file);

  // Where the rows of a table lie. `root` is the first page of its tree.
  std::vector<std::uint32_t> LeavesOf(std::uint32_t root);
  // Where any rows lie, the latest at the end.
  std::vector<std::uint32_t> AllLeaves();
  // The values of the rows in a page.
  std::vector<QVariantList> Rows(std::uint32_t leaf);

 private:
  std::string Read(std::uint32_t page);
  std::string ReadRecord(const std::string& page, size_t place, std::uint64_t size);

  std::ifstream _file;
  const std::uint32_t _count;
};

}  // namespace server
