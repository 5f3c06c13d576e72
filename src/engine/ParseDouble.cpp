#include "engine/ParseDouble.h"

#include <QByteArrayView>

namespace engine {

std::optional<double> ParseDouble(std::string_view text) {
  const bool isNegative = text.starts_with('-');
  if (isNegative) text.remove_prefix(1);
  // Qt would accept a sign here, and blanks around the number.
  if (text.starts_with('-') || text.starts_with('+') || text.find_first_of(" \t\n\v\f\r") != text.npos) {
    return std::nullopt;
  }
  bool isNumber = false;
  const double value = QByteArrayView(text.data(), static_cast<qsizetype>(text.size())).toDouble(&isNumber);
  if (!isNumber) return std::nullopt;
  return isNegative ? -value : value;
}

}  // namespace engine
