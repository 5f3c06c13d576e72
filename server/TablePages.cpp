#include "server/TablePages.h"

#include <bit>
#include <set>

namespace server {

namespace {

constexpr std::uint32_t Size = 4096;            // of each page; the file may not tell it any more
constexpr std::uint64_t Branch = 5, Leaf = 13;  // a page's first byte

// Nothing in a damaged page can be relied on: reading past its end throws std::out_of_range.
std::uint64_t Number(const std::string& page, size_t place, int bytes) {
  std::uint64_t number = 0;
  for (int i = 0; i < bytes; ++i) number = number << 8 | static_cast<unsigned char>(page.at(place + i));
  return number;
}
std::uint32_t PageNumber(const std::string& page, size_t place) {
  return static_cast<std::uint32_t>(Number(page, place, 4));
}

// Seven bits in each byte; the last one has its highest bit clear. Moves the place behind it.
std::uint64_t LongNumber(const std::string& page, size_t& place) {
  std::uint64_t number = 0;
  char byte;
  do {
    byte = page.at(place++);
    number = number << 7 | (byte & 0x7F);
  } while (byte & 0x80);
  return number;
}

// A record begins with the kinds of its values.
QVariantList ReadValues(const std::string& record, std::uint64_t rowid) {
  size_t kinds = 0;
  const std::uint64_t end = LongNumber(record, kinds);
  if (end > record.size()) throw std::out_of_range("a record's size");
  size_t place = end;
  QVariantList values;
  while (kinds < end) {
    constexpr int Sizes[] = {0, 1, 2, 3, 4, 6, 8, 8, 0, 0};
    constexpr std::uint64_t Null = 0, Real = 7, Zero = 8, One = 9, Blob = 12;
    const std::uint64_t kind = LongNumber(record, kinds);
    const std::uint64_t size = kind >= Blob ? (kind - Blob) / 2 : Sizes[std::min(kind, One)];
    if (size > record.size() - place) throw std::out_of_range("a value");
    if (kind >= Blob) {
      values.push_back(QByteArray(record.data() + place, static_cast<qsizetype>(size)));
    } else if (kind == Real) {
      values.push_back(std::bit_cast<double>(Number(record, place, 8)));
    } else if (kind == Null) {
      values.push_back(static_cast<qlonglong>(rowid));  // only the column that is the rowid is left empty
    } else if (kind >= Zero) {
      values.push_back(static_cast<qlonglong>(kind - Zero));
    } else {
      const int unused = 64 - 8 * static_cast<int>(size);
      const std::uint64_t number = Number(record, place, static_cast<int>(size)) << unused;
      values.push_back(static_cast<qlonglong>(number) >> unused);  // with its sign
    }
    place += size;
  }
  if (place != record.size()) throw std::out_of_range("a record");
  return values;
}

}  // namespace

TablePages::TablePages(const std::filesystem::path& file)
    : _file(file, std::ios::binary),
      _count(static_cast<std::uint32_t>(std::filesystem::file_size(file) / Size)) {}

std::vector<std::uint32_t> TablePages::LeavesOf(std::uint32_t root) {
  std::vector<std::uint32_t> leaves;
  std::vector<std::uint32_t> pages{root};
  std::set<std::uint32_t> known{root};
  const auto add = [&](std::uint32_t next) {
    if (known.insert(next).second) pages.push_back(next);
  };
  for (size_t i = 0; i < pages.size(); ++i) {
    const std::string page = Read(pages[i]);
    try {
      const std::uint64_t kind = Number(page, 0, 1);
      if (kind == Leaf) leaves.push_back(pages[i]);
      if (kind != Branch) continue;
      const std::uint64_t count = Number(page, 3, 2);
      for (std::uint64_t cell = 0; cell < count; ++cell)
        add(PageNumber(page, Number(page, 12 + 2 * cell, 2)));
      add(PageNumber(page, 8));
    } catch (const std::out_of_range&) {
      // What the page has told so far may still be right.
    }
  }
  return leaves;
}

std::vector<std::uint32_t> TablePages::AllLeaves() {
  // Free pages still hold what was deleted. Their list has pages of its own.
  std::set<std::uint32_t> lists, free;
  for (std::uint32_t list = PageNumber(Read(1), 32); lists.insert(list).second;) {
    const std::string page = Read(list);
    const std::uint32_t count = std::min(PageNumber(page, 4), Size / 4 - 2);
    for (std::uint32_t i = 0; i < count; ++i) free.insert(PageNumber(page, 8 + 4 * i));
    list = PageNumber(page, 0);
  }
  std::vector<std::pair<std::uint64_t, std::uint32_t>> leaves;  // by the first rowid
  for (std::uint32_t i = 2; i <= _count; ++i) {
    const std::string page = Read(i);
    if (page[0] != Leaf || free.contains(i)) continue;
    try {
      size_t place = Number(page, 8, 2);
      LongNumber(page, place);  // the row's size
      leaves.emplace_back(LongNumber(page, place), i);
    } catch (const std::out_of_range&) {
      leaves.emplace_back(0, i);
    }
  }
  std::sort(leaves.begin(), leaves.end());
  std::vector<std::uint32_t> pages;
  for (const auto& [rowid, page] : leaves) pages.push_back(page);
  return pages;
}

std::vector<QVariantList> TablePages::Rows(std::uint32_t leaf) {
  std::vector<QVariantList> rows;
  const std::string page = Read(leaf);
  const std::uint64_t count = Number(page, 3, 2);
  for (std::uint64_t cell = 0; cell < count; ++cell) {
    try {
      size_t place = Number(page, 8 + 2 * cell, 2);
      const std::uint64_t size = LongNumber(page, place);
      const std::uint64_t rowid = LongNumber(page, place);
      rows.push_back(ReadValues(ReadRecord(page, place, size), rowid));
    } catch (const std::out_of_range&) {
      // This row is damaged.
    }
  }
  return rows;
}

std::string TablePages::Read(std::uint32_t page) {
  std::string bytes(Size, '\0');
  _file.clear();
  _file.seekg((page - std::int64_t(1)) * Size);
  _file.read(bytes.data(), Size);
  return bytes;
}

// What is too long for the page goes on in others.
std::string TablePages::ReadRecord(const std::string& page, size_t place, std::uint64_t size) {
  const std::uint64_t most = Size - 35, least = (Size - 12) * 32 / 255 - 23;
  if (size <= most) return page.substr(place, size);
  if (size / Size > _count) throw std::out_of_range("a size");
  const std::uint64_t fitting = least + (size - least) % (Size - 4);
  const std::uint64_t here = fitting <= most ? fitting : least;
  std::string record = page.substr(place, here);
  std::uint32_t next = PageNumber(page, place + here);
  while (record.size() < size) {
    if (next == 0 || next > _count) throw std::out_of_range("a page");
    const std::string more = Read(next);
    record += more.substr(4, size - record.size());
    next = PageNumber(more, 0);
  }
  if (next != 0) throw std::out_of_range("a record");
  return record;
}

}  // namespace server
