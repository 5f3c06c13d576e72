/*
 * Wraps one file descriptor, owned from construction to destruction, and turns failed system calls
 * into exceptions that name the action and the path.
 */
#include "engine/File.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <system_error>

namespace engine {

// O_CLOEXEC keeps started programs from inheriting the descriptor, and with it the lock.
File::File(const std::filesystem::path& path, int flags)
    : _path(path), _file(open(path.c_str(), flags | O_CLOEXEC, 0600)) {
  if (_file < 0) Throw("open");
}

File::~File() { close(_file); }

bool File::TryLock() {
  if (flock(_file, LOCK_EX | LOCK_NB) == 0) return true;
  if (errno != EWOULDBLOCK) Throw("lock");
  return false;
}

void File::Write(std::string_view text) {
  while (!text.empty()) {
    const ssize_t count = write(_file, text.data(), text.size());
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) Throw("write");
    // write may take only a part: if it took 4 of 10 bytes, the next round sends 6.
    text.remove_prefix(static_cast<size_t>(count));
  }
}

void File::Sync() {
  if (fsync(_file) != 0) Throw("sync");
}

void File::Throw(const std::string& action) const {
  throw std::system_error(errno, std::generic_category(), "can't " + action + " " + _path.string());
}

}  // namespace engine
