/*
 * Keeps the entries in memory and has a second thread mirror them to a file with a checksum. Each
 * change goes into _entries for the getters and into _changes for the file. Flush hands the
 * changes over under the mutex; the writer applies them to its own copy of the entries and writes
 * that copy whole. So _entries and _changes belong to the main thread and need no lock. Two
 * counters, flushes asked for and flushes finished, tell a waiting caller when the writer is done.
 */
#include "engine/Preferences.h"

#include <fcntl.h>

#include <boost/crc.hpp>
#include <charconv>
#include <fstream>

#include "engine/File.h"
#include "engine/Log.h"
#include "engine/ParseDouble.h"

namespace engine {

namespace fs = std::filesystem;

namespace {

std::string ReadFile(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("it can't be opened");
  return std::string(std::istreambuf_iterator<char>(file), {});
}

std::string Checksum(std::string_view text) {
  boost::crc_32_type crc;
  crc.process_bytes(text.data(), text.size());
  return std::to_string(crc.checksum());
}

// The next part of a file, which ends with a space or a line end.
std::string_view Take(std::string_view& rest, size_t length) {
  // One more character must follow the part, its separator. TakeWord passes npos when it finds
  // none, which ends here as well.
  if (length >= rest.size()) throw std::runtime_error("it ends too early");
  const std::string_view taken = rest.substr(0, length);
  rest.remove_prefix(length + 1);
  return taken;
}
std::string_view TakeWord(std::string_view& rest) { return Take(rest, rest.find_first_of(" \n")); }

template <class T>
T ToNumber(std::string_view text) {
  T number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The whole text must be used up, so "12a" fails, as does a number too large for T.
  if (error != std::errc() || end != text.data() + text.size()) {
    throw std::runtime_error("'" + std::string(text) + "' is no number");
  }
  return number;
}

float ToFloat(std::string_view text) {
  if (const std::optional<double> number = ParseDouble(text)) {
    const float narrow = static_cast<float>(*number);
    // A finite double beyond the range of float, such as 1e39, would turn into infinity here and
    // is refused.
    if (std::isinf(narrow) == std::isinf(*number)) return narrow;
  }
  throw std::runtime_error("'" + std::string(text) + "' is no number");
}

// std::to_chars writes a float with as few digits as still read back to the same value.
template <class T>
std::string PrintNumber(T number) {
  char text[64];
  return std::string(text, std::to_chars(text, text + sizeof text, number).ptr);
}

constexpr std::string_view Heading = "preferences-1";

// Begins the keys of what was put away under a name.
std::string AwayPrefix(const std::string& name) { return "away\n" + name + "\n"; }

}  // namespace

// The members are made in the order of their declaration, and that order matters: the folder is
// locked before Load reads or renames anything in it, and the thread starts last, when the mutex
// and the counters exist.
Preferences::Preferences(const fs::path& folder)
    : _folder(folder),
      _file(folder / "preferences"),
      _lastGoodFile(folder / "preferences.last-good"),
      _lock(Lock(folder)),
      _entries(Load()),
      _writer([this, entries = _entries]() mutable { WriteWhenAsked(std::move(entries)); }) {}

// The last flush is counted before _isEnding is set, and the writer leaves only when no flush is
// open, so it still handles this one. The join must come before the members it uses are gone.
Preferences::~Preferences() {
  Flush();
  {
    std::lock_guard lock(_mutex);
    _isEnding = true;
  }
  _asked.notify_one();
  _writer.join();
}

std::unique_ptr<File> Preferences::Lock(const fs::path& folder) {
  fs::create_directories(folder);
  auto file = std::make_unique<File>(folder / "lock", O_RDWR | O_CREAT);
  if (!file->TryLock()) throw FolderInUse("The game is already running with the data in " + folder.string());
  return file;
}

void Preferences::Set(const std::string& key, Value value) {
  // Copied first and moved second; the other way round, _changes would get an emptied value.
  _changes.insert_or_assign(key, value);
  _entries.insert_or_assign(key, std::move(value));
}

void Preferences::Delete(const std::string& key) {
  // An absent key leaves no change behind, so deleting it causes no write.
  if (_entries.erase(key) > 0) _changes.insert_or_assign(key, std::nullopt);
}

void Preferences::DeleteAll() {
  for (const auto& [key, value] : _entries) _changes.insert_or_assign(key, std::nullopt);
  _entries.clear();
}

void Preferences::Exchange(const std::string& putAway, const std::string& takeOut) {
  // A copy, since DeleteAll empties the entries. It also marks every key as deleted, and Set then
  // replaces the mark for those that stay. With "a" put away and "b" taken out, "coins" becomes
  // "away\na\ncoins", and "away\nb\ncoins" becomes "coins".
  const Entries former = _entries;
  DeleteAll();
  const std::string back = AwayPrefix(takeOut);
  for (const auto& [key, value] : former) {
    if (key.starts_with(back)) {
      Set(key.substr(back.size()), value);
    } else if (key.starts_with("away\n")) {
      Set(key, value);
    } else if (!putAway.empty()) {
      Set(AwayPrefix(putAway) + key, value);
    }
  }
}

void Preferences::Flush() {
  {
    std::lock_guard lock(_mutex);
    _changes.merge(_flushed);  // where both know a key, the newer change stays
    _flushed = std::exchange(_changes, {});
    // Counted even without changes, so that FlushAndWait gets its answer and a failed write is
    // tried again.
    ++_flushes;
  }
  _asked.notify_one();
}

void Preferences::FlushAndWait() {
  Flush();
  std::unique_lock lock(_mutex);
  // Also returns after a failed write; HasFailed tells the difference.
  _answered.wait(lock, [this] { return _finishedFlushes == _flushes; });
}

void Preferences::FlushTwice() {
  FlushAndWait();
  {
    std::lock_guard lock(_mutex);
    // The first flush brought the content into the main file. Writing once more moves that file to
    // the last good name, but without changes the writer would skip it, hence the flag.
    _isWriteDue = true;
  }
  FlushAndWait();
}

bool Preferences::HasFailed() const {
  std::lock_guard lock(_mutex);
  return _hasFailed;
}

void Preferences::WriteWhenAsked(Entries entries) {
  std::unique_lock lock(_mutex);
  while (true) {
    _asked.wait(lock, [this] { return _isEnding || _finishedFlushes != _flushes; });
    if (_finishedFlushes == _flushes) return;
    // More flushes may come while the lock is released. If 3 is handled here and 4 arrives
    // meanwhile, the counters still differ afterwards and the loop goes round again.
    const std::uint64_t flush = _flushes;
    const Changes changes = std::exchange(_flushed, {});
    bool isWriteDue = std::exchange(_isWriteDue, false) || !changes.empty();
    // The disk work runs without the lock, so that Flush needn't wait for it.
    lock.unlock();

    for (const auto& [key, value] : changes) {
      if (value) {
        entries.insert_or_assign(key, *value);
      } else {
        entries.erase(key);
      }
    }
    if (isWriteDue) {
      Guard(typeid(Preferences), [&] {
        Write(entries);
        // Reached only when Write hasn't thrown. Otherwise the flag stays set and goes back to
        // _isWriteDue; the changes are already in entries, so the next flush needs nothing else to
        // try again.
        isWriteDue = false;
      });
    }

    lock.lock();
    _isWriteDue |= isWriteDue;
    _hasFailed = isWriteDue;
    _finishedFlushes = flush;
    _answered.notify_all();
  }
}

// Killed at any point, this leaves the old content or the new one: complete, under one of the two names that
// Load knows.
void Preferences::Write(const Entries& entries) const {
  const fs::path newFile = _folder / "preferences.new";
  {
    File file(newFile, O_WRONLY | O_CREAT | O_TRUNC);
    file.Write(Print(entries));
    // The content must be on the disk before the file gets its final name, or a power cut could
    // leave that name on an incomplete file.
    file.Sync();
  }
  // Between the two renames only the last good file exists; Load then passes over the missing one.
  if (fs::exists(_file)) fs::rename(_file, _lastGoodFile);
  fs::rename(newFile, _file);
  // Makes the renames themselves last, since they are changes to the folder.
  File(_folder, O_RDONLY | O_DIRECTORY).Sync();
}

Preferences::Entries Preferences::Load() const {
  for (const fs::path& file : {_file, _lastGoodFile}) {
    if (!fs::exists(file)) continue;
    std::error_code ignored;
    // A copy that was put back may be open to others.
    fs::permissions(file, fs::perms::owner_read | fs::perms::owner_write, ignored);
    try {
      return Parse(ReadFile(file));
    } catch (const std::exception& error) {
      // Moved aside so that the next Write doesn't rename the damaged file over the last good one.
      // When neither file can be read, the store begins empty.
      const fs::path aside = file.string() + ".damaged-" + std::to_string(std::time(nullptr));
      fs::rename(file, aside, ignored);  // what can't be renamed can't be overwritten either
      Log::Error("[Preferences] " + file.string() + " is damaged: " + error.what() + ". Kept as " +
                 aside.string());
    }
  }
  return {};
}

// A heading with the checksum of all that follows; then, for each entry, a line with its kind and its lengths
// and a line with key and value. So nothing needs escaping, and a person can still read it.
std::string Preferences::Print(const Entries& entries) {
  std::string body;
  for (const auto& [name, value] : entries) {
    const std::string& key = name;  // clang can't capture the binding itself
    const auto add = [&](const char* kind, const std::string& text) {
      // Lengths count bytes: the text "Ann" under the key "name" becomes "text 4 3", then "name
      // Ann" on the next line.
      body += kind + std::to_string(key.size()) + " " + std::to_string(text.size()) + "\n" + key + " " +
              text + "\n";
    };
    if (const auto* text = std::get_if<std::string>(&value)) add("text ", *text);
    if (const auto* number = std::get_if<std::int32_t>(&value)) add("int ", PrintNumber(*number));
    if (const auto* number = std::get_if<float>(&value)) add("float ", PrintNumber(*number));
  }
  return std::string(Heading) + " " + Checksum(body) + "\n" + body;
}

Preferences::Entries Preferences::Parse(std::string_view rest) {
  if (TakeWord(rest) != Heading) throw std::runtime_error("it begins with something else");
  const std::string_view checksum = TakeWord(rest);
  // Both words of the heading are taken by now, so the rest is exactly the body that Print summed
  // up.
  if (checksum != Checksum(rest)) throw std::runtime_error("its checksum differs");
  Entries entries;
  while (!rest.empty()) {
    const std::string_view kind = TakeWord(rest);
    const auto keyLength = ToNumber<size_t>(TakeWord(rest));
    const auto valueLength = ToNumber<size_t>(TakeWord(rest));
    // The key must be taken before the value, as both come from the same shrinking rest. An entry
    // that fails below does no harm, since the exception discards the whole map.
    Value& value = entries[std::string(Take(rest, keyLength))];
    const std::string_view text = Take(rest, valueLength);
    if (kind == "text") {
      value = std::string(text);
    } else if (kind == "int") {
      value = ToNumber<std::int32_t>(text);
    } else if (kind == "float") {
      value = ToFloat(text);
    } else {
      throw std::runtime_error("it has an entry of the unknown kind " + std::string(kind));
    }
  }
  return entries;
}

}  // namespace engine
