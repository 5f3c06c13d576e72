#include "core/StringExtensions.h"

#include <ctime>
#include <filesystem>

namespace core {

std::string AddPath(const std::string& s, const std::string& path) {
  return s + static_cast<char>(std::filesystem::path::preferred_separator) + path;
}

std::string FileName(std::string_view s) {
  s = s.substr(0, s.find_last_not_of("/\\") + 1);
  return std::string(s.substr(s.find_last_of("/\\") + 1));
}

std::string TruncateNumber(const std::string& s) { return s.substr(0, s.find('.')); }

engine::BigInteger ToBigInteger(const std::string& s) {
  const std::optional<engine::BigInteger> number = engine::BigInteger::Parse(TruncateNumber(s));
  if (!number) throw std::invalid_argument("\"" + s + "\" is no number");
  return *number;
}

std::string AddDateTime(const std::string& arg) {
  const std::time_t now = std::time(nullptr);
  std::tm local{};
  localtime_r(&now, &local);
  char text[128];
  text[std::strftime(text, sizeof(text), "<%x %X> ", &local)] = '\0';
  return text + arg;
}

}  // namespace core
