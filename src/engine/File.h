#pragma once

#include <filesystem>
#include <string_view>

namespace engine {

// An open file of the system, for what streams can't do. Throws std::system_error when something fails.
class File {
 public:
  // The flags of open().
  File(const std::filesystem::path& path, int flags);
  File(const File&) = delete;
  ~File();

  // False when somebody else holds it. The system frees it when this process ends, however it ends.
  bool TryLock();
  void Write(std::string_view text);
  // Returns when it would survive a power cut.
  void Sync();

 private:
  [[noreturn]] void Throw(const std::string& action) const;

  const std::filesystem::path _path;
  const int _file;
};

}  // namespace engine
