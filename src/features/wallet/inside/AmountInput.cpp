/*
 * Checks amounts while they are typed and turns them into decimals. Both functions first read a
 * comma as a point, so the patterns need to know only one separator.
 */
#include "features/wallet/inside/AmountInput.h"

#include <QRegularExpression>

namespace wallet {

namespace {

QString WithPoint(const std::string& text) { return QString::fromStdString(text).replace(',', '.'); }

}  // namespace

bool IsAllowed(const std::string& text, DepositContext& limits) {
  static const QRegularExpression number(R"(^\s*([+-]\s*)?(\d+\.?\d*|\.\d+)([eE][+-]?\d+)?\s*[+-]?\s*$)");
  const QString candidate = WithPoint(text);
  if (candidate.size() > limits.MaxInputCharacters().Value || !number.match(candidate).hasMatch())
    return false;
  // With 3 integer and 2 fraction characters allowed, 123.45 has its point at index 3 and 6 - 3 -
  // 1 = 2 characters behind it, so it may stay.
  const qsizetype point = candidate.indexOf('.');
  if (point < 0) return candidate.size() <= limits.MaxIntegerCharacters().Value;
  return point <= limits.MaxIntegerCharacters().Value &&
         candidate.size() - point - 1 <= limits.MaxFractionCharacters().Value;
}

std::optional<engine::Decimal> ReadAmount(const std::string& text) {
  static const QRegularExpression number(R"(^\s*([+-]?)\s*(\d+\.?\d*|\.\d+)\s*([+-]?)\s*$)");
  const auto parts = number.match(WithPoint(text));
  // A sign may stand on one end only: 5- gives -5, but -5- gives nothing. An exponent doesn't
  // match either.
  if (!parts.hasMatch() || (!parts.captured(1).isEmpty() && !parts.captured(3).isEmpty()))
    return std::nullopt;
  const auto amount = engine::Decimal::Parse(parts.captured(2).toStdString());
  return amount && (parts.captured(1) + parts.captured(3)) == "-" ? -*amount : amount;
}

}  // namespace wallet
