#include "server/TablePages.h"

#include <fstream>
#include <set>

namespace server {

namespace {

// Nothing in a damaged page can be relied on: reading past its end throws std::out_of_range.
std::uint32_t Number(const std::string& page, size_t place, int bytes) {
  std::uint32_t number = 0;
  for (int i = 0; i < bytes; ++i) number = number << 8 | static_cast<unsigned char>(page.at(place + i));
  return number;
}

// Seven bits in each byte; the last one has its highest bit clear. Moves the place behind it.
std::int64_t LongNumber(const std::string& page, size_t& place) {
  std::uint64_t number = 0;
  char byte;
  do {
    byte = page.at(place++);
    number = number << 7 | (byte & 0x7F);
  } while (byte & 0x80);
  return static_cast<std::int64_t>(number);
}

}  // namespace

std::vector<std::int64_t> FindRows(const std::filesystem::path& path, std::uint32_t root) {
  constexpr std::uint32_t Branch = 5, Leaf = 13;  // a page's first byte
  std::ifstream file(path, std::ios::binary);
  std::string page(100, '\0');
  file.read(page.data(), std::ssize(page));
  const std::uint32_t size = Number(page, 16, 2);

  std::vector<std::int64_t> rows;
  std::vector<std::uint32_t> pages{root};
  std::set<std::uint32_t> known{root};
  const auto add = [&](std::uint32_t next) {
    if (known.insert(next).second) pages.push_back(next);
  };
  for (size_t i = 0; i < pages.size(); ++i) {
    page.resize(size);
    file.clear();
    file.seekg((pages[i] - std::int64_t(1)) * size);
    file.read(page.data(), size);
    page.resize(file.gcount());
    try {
      const std::uint32_t kind = Number(page, 0, 1);
      if (kind != Branch && kind != Leaf) continue;
      const std::uint32_t count = Number(page, 3, 2);
      for (std::uint32_t cell = 0; cell < count; ++cell) {
        size_t place = Number(page, (kind == Leaf ? 8 : 12) + 2 * cell, 2);
        if (kind == Branch) {
          add(Number(page, place, 4));
        } else {
          LongNumber(page, place);  // the row's length
          rows.push_back(LongNumber(page, place));
        }
      }
      if (kind == Branch) add(Number(page, 8, 4));
    } catch (const std::out_of_range&) {
      // What the page has told so far may still be right.
    }
  }
  return rows;
}

}  // namespace server
