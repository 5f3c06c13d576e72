#pragma once

#include <condition_variable>
#include <cstdint>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <string>
#include <thread>
#include <variant>

namespace engine {

class File;

// Another running game keeps its data there.
struct FolderInUse : std::runtime_error {
  using runtime_error::runtime_error;
};

// The device's key-value store: texts, whole numbers and floats, kept in one file of the given folder. For
// the main thread; a thread of its own writes the file.
class Preferences {
 public:
  // Throws FolderInUse, or another exception when nothing can be stored there.
  explicit Preferences(const std::filesystem::path& folder);
  Preferences(const Preferences&) = delete;
  // Stores what is not stored yet.
  ~Preferences();

  // The default answers for an absent key, and for a value of another kind.
  std::string GetText(const std::string& key, const std::string& defaultValue = "") const {
    return Get(key, defaultValue);
  }
  std::int32_t GetInt(const std::string& key, std::int32_t defaultValue = 0) const {
    return Get(key, defaultValue);
  }
  float GetFloat(const std::string& key, float defaultValue = 0) const { return Get(key, defaultValue); }

  void SetText(const std::string& key, std::string value) { Set(key, std::move(value)); }
  void SetInt(const std::string& key, std::int32_t value) { Set(key, value); }
  void SetFloat(const std::string& key, float value) { Set(key, value); }

  bool Has(const std::string& key) const { return _entries.contains(key); }
  void Delete(const std::string& key);
  void DeleteAll();
  // Puts everything away under one name, where no getter finds it, and takes out what was put away under the
  // other. Without a name to go under, it is deleted.
  void Exchange(const std::string& putAway, const std::string& takeOut);

  // Has everything set so far written soon, and returns at once.
  void Flush();
  // Returns when the disk has it, which may take a second: for the pause and the quit. What can't be written
  // is logged and tried again at the next flush.
  void FlushAndWait();
  // The same, and the last good file holds it too: for what mustn't be lost with a damaged file.
  void FlushTwice();
  // Whether the last flush couldn't be written.
  bool HasFailed() const;

 private:
  using Value = std::variant<std::string, std::int32_t, float>;
  using Entries = std::map<std::string, Value>;
  using Changes = std::map<std::string, std::optional<Value>>;  // nothing for a deleted key

  template <class T>
  T Get(const std::string& key, const T& defaultValue) const {
    const auto entry = _entries.find(key);
    const T* value = entry == _entries.end() ? nullptr : std::get_if<T>(&entry->second);
    return value ? *value : defaultValue;
  }
  void Set(const std::string& key, Value value);
  static std::unique_ptr<File> Lock(const std::filesystem::path& folder);
  Entries Load() const;
  static Entries Parse(std::string_view text);
  static std::string Print(const Entries& entries);
  void WriteWhenAsked(Entries entries);
  void Write(const Entries& entries) const;

  const std::filesystem::path _folder;
  const std::filesystem::path _file;
  const std::filesystem::path _lastGoodFile;
  const std::unique_ptr<File> _lock;
  Entries _entries;
  Changes _changes;  // since the last flush

  mutable std::mutex _mutex;  // guards what follows
  std::condition_variable _asked, _answered;
  Changes _flushed;  // not yet taken by the writer
  std::uint64_t _flushes = 0;
  std::uint64_t _finishedFlushes = 0;
  bool _isWriteDue = false;  // even without changes
  bool _hasFailed = false;
  bool _isEnding = false;

  std::thread _writer;
};

}  // namespace engine
