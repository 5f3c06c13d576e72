/*
 * Turns JSON text into a tree of Values and back, and converts single values between that tree and
 * the fields of records. On the way in, Parse lets the nlohmann parser send its events to a
 * TreeBuilder, which hangs each value under the innermost open one; Fields then finds members by
 * name and converts their stored text, while a chain of Places tells where something failed. On
 * the way out, values are appended straight to one string. Numbers stay text in the tree until the
 * type of the field is known, so long amounts aren't rounded in between.
 */
#include "engine/Json.h"

#include <QString>
#include <charconv>

#include <nlohmann/json.hpp>

#include "engine/Log.h"
#include "engine/ParseDouble.h"

namespace engine::json {
namespace {

// Open checks this before it adds a level: 64 nested lists pass, a 65th is refused. Writing a tree
// recurses once per level, so this bounds the stack, too.
constexpr size_t DeepestLevel = 64;

// std::to_chars ignores the locale and gives a float the shortest digits that read back as the
// same value of its own type: 0.1f becomes 0.1, while widening it to double first would give
// 0.10000000149011612. The longest 64-bit integer takes 20 characters and the longest double 24,
// so 32 suffice.
template <class T>
std::string Digits(T number) {
  char text[32];
  return std::string(text, std::to_chars(text, text + sizeof(text), number).ptr);
}

// The names stand in the order of EKind and are picked by its number, so a new kind needs its name
// at the same position.
const char* KindName(Value::EKind kind) {
  constexpr const char* names[] = {"null", "true or false", "a number", "a text", "a list", "an object"};
  return names[static_cast<int>(kind)];
}

// Null, lists and objects have no text of their own, so their kind is named instead. A text keeps
// its quotes even when it is empty, which tells "12" from 12 in a message.
std::string Shown(const Value& value) {
  constexpr size_t Longest = 40;
  std::string text = value.Text().substr(0, Longest);
  if (text.size() < value.Text().size()) text += "...";
  if (value.Kind() == Value::EKind::Text) return "\"" + text + "\"";
  return text.empty() ? KindName(value.Kind()) : text;
}

// Folds only A to Z; other bytes, such as those of UTF-8 letters, have to match exactly.
bool EqualsWithoutCase(std::string_view a, std::string_view b) {
  const auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + ('a' - 'A')) : c; };
  return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                    [&](char x, char y) { return lower(x) == lower(y); });
}

void WriteText(std::string& out, std::string_view text) {
  // fromUtf8 puts U+FFFD in place of what it can't decode, so the second call gets valid text and
  // the recursion ends after one step.
  if (!QByteArrayView(text).isValidUtf8()) return WriteText(out, QString::fromUtf8(text).toStdString());
  out += '"';
  for (const char c : text) {
    if (c == '"' || c == '\\') {
      (out += '\\') += c;
    } else if (c == '\n') {
      out += "\\n";
    } else if (static_cast<unsigned char>(c) < 0x20) {
      constexpr const char* hex = "0123456789abcdef";
      ((out += "\\u00") += hex[c >> 4]) += hex[c & 15];
    } else {
      out += c;
    }
  }
  out += '"';
}

template <class T>
void WriteFloat(std::string& out, T value) {
  // JSON has no notation for infinity or NaN. A field that is read back from the null keeps the
  // value it had, as nulls are skipped.
  if (std::isfinite(value)) {
    out += Digits(value);
  } else {
    Log::Error("[Json] A number that isn't finite is written as null");
    out += "null";
  }
}

}  // namespace

// Builds the tree from the parser's events, which still know the digits of numbers.
class TreeBuilder {
 public:
  explicit TreeBuilder(Value& root) : _root(root) {}

  bool null() { return Add(Value::EKind::Null, ""); }
  bool boolean(bool value) { return Add(Value::EKind::Bool, value ? "true" : "false"); }
  bool number_integer(std::int64_t value) { return Add(Value::EKind::Number, Digits(value)); }
  bool number_unsigned(std::uint64_t value) { return Add(Value::EKind::Number, Digits(value)); }
  // The parser also reports integers here that don't fit in 64 bits. Keeping the digits instead of
  // the double leaves them whole for a BigInteger or Decimal.
  bool number_float(double, const std::string& digits) { return Add(Value::EKind::Number, digits); }
  bool string(std::string& value) { return Add(Value::EKind::Text, std::move(value)); }
  bool binary(std::vector<std::uint8_t>&) { return false; }

  // The name waits here until its value arrives and Add takes it.
  bool key(std::string& name) {
    _name = std::move(name);
    return true;
  }
  bool start_object(size_t) { return Open(Value::EKind::Object); }
  bool end_object() { return Close(); }
  bool start_array(size_t) { return Open(Value::EKind::Array); }
  bool end_array() { return Close(); }

  // Throws rather than returning false, so Parse needn't look at the result of sax_parse.
  bool parse_error(size_t position, const std::string&, const std::exception& error) {
    // The parser's own text begins with its codes: "[json.exception.parse_error.101] parse error at ...".
    std::string_view reason = error.what();
    reason.remove_prefix(std::min(reason.size(), reason.find("] ") + 2));
    throw Error("no valid JSON, byte " + std::to_string(position) + ": " + std::string(reason));
  }

 private:
  bool Add(Value::EKind kind, std::string text) {
    // An open value's list doesn't grow while one of its items is open, so the pointers hold.
    Value& value = _open.empty() ? _root : _open.back()->_items.emplace_back();
    value._kind = kind;
    value._text = std::move(text);
    // Taking the name also clears it, or the items of a list would get the name of the member that
    // holds the list.
    value._name = std::exchange(_name, {});
    _last = &value;
    return true;
  }
  bool Open(Value::EKind kind) {
    if (_open.size() == DeepestLevel)
      throw Error("nested deeper than " + std::to_string(DeepestLevel) + " levels");
    // Add has to come first: it points _last at the new value's place in the tree, and that
    // pointer goes on the stack. What follows lands in its items until Close.
    Add(kind, "");
    _open.push_back(_last);
    return true;
  }
  bool Close() {
    _open.pop_back();
    return true;
  }

  Value& _root;
  Value* _last = nullptr;
  std::vector<Value*> _open;
  std::string _name;
};

Value Value::Parse(std::string_view text) {
  Value root;
  TreeBuilder builder(root);
  nlohmann::json::sax_parse(text.begin(), text.end(), &builder);
  return root;
}

// Two passes, so an exact match wins wherever it stands: with "ID" before "id", asking for "id"
// gives the second. Of several exact matches the first is returned. The pointer leads into _items
// and holds only while those stay unchanged.
const Value* Value::Find(std::string_view name) const {
  if (_kind != EKind::Object) return nullptr;
  for (const Value& item : _items) {
    if (item._name == name) return &item;
  }
  for (const Value& item : _items) {
    if (EqualsWithoutCase(item._name, name)) return &item;
  }
  return nullptr;
}

// Goes from the outermost Place inwards. The root has no name and gives an empty path; then come
// "Configs", "Configs[2]" and, with a dot, "Configs[2].id".
std::string Place::Path() const {
  const std::string parent = Parent ? Parent->Path() : "";
  if (Index >= 0) return parent + "[" + std::to_string(Index) + "]";
  return parent.empty() ? Item.Name() : parent + "." + Item.Name();
}

void Place::Fail(const std::string& reason) const {
  const std::string path = Path();
  throw Error((path.empty() ? "the whole text" : path) + ": " + reason);
}

// Cuts off the first name and moves the caller's view past the comma and blanks: "Id, Amounts"
// gives "Id" and leaves "Amounts". At the last name there is no comma, so the rest is taken and
// the view becomes empty.
std::string_view Fields::TakeName(std::string_view& names) {
  const size_t end = names.find(',');
  const std::string_view name = names.substr(0, end);
  names.remove_prefix(std::min(names.find_first_not_of(", ", end), names.size()));
  return name;
}

void Fields::WriteName(std::string_view name) {
  if (_count++ > 0) *_out += ',';
  WriteText(*_out, name);
  *_out += ':';
}

const Value* Fields::Next(std::string_view name) {
  // Members mostly come in the order in which the record lists them.
  const std::vector<Value>& items = _place->Item.Items();
  const Value* found =
      _count < items.size() && items[_count].Name() == name ? &items[_count] : _place->Item.Find(name);
  // The next look starts behind the member just found. With members a, b, c and fields a, c: a
  // sets the count to 1, where b stands, so Find has to give c and the count becomes 3. An absent
  // field leaves the count alone, so the next one can still match at once.
  if (found) _count = static_cast<size_t>(found - items.data()) + 1;
  return found;
}

void Fields::Expect(const Place& place, Value::EKind kind) {
  if (place.Item.Kind() != kind) place.Fail(Shown(place.Item) + " instead of " + KindName(kind));
}

void Fields::WriteValue(std::string& out, bool value) { out += value ? "true" : "false"; }
void Fields::WriteValue(std::string& out, std::int64_t value) { out += Digits(value); }
void Fields::WriteValue(std::string& out, std::uint64_t value) { out += Digits(value); }
void Fields::WriteValue(std::string& out, float value) { WriteFloat(out, value); }
void Fields::WriteValue(std::string& out, double value) { WriteFloat(out, value); }
void Fields::WriteValue(std::string& out, const std::string& value) { WriteText(out, value); }
void Fields::WriteValue(std::string& out, const BigInteger& value) {
  ((out += '"') += value.ToString()) += '"';
}
void Fields::WriteValue(std::string& out, const Decimal& value) { out += value.ToString(); }
void Fields::WriteValue(std::string& out, const Value& value) {
  switch (value.Kind()) {
    case Value::EKind::Text:
      WriteText(out, value.Text());
      break;
    case Value::EKind::Array:
      WriteValue(out, value.Items());
      break;
    case Value::EKind::Object: {
      out += '{';
      Fields fields(out);
      for (const Value& item : value.Items()) {
        fields.WriteName(item.Name());
        WriteValue(out, item);
      }
      out += '}';
      break;
    }
    default:
      // Null has no text, so its word is written here; the stored text of a number or bool is
      // valid JSON already.
      out += value.Kind() == Value::EKind::Null ? "null" : value.Text();
  }
}

namespace {

// 12.0 and 1.2e1 count as whole numbers too.
template <class T>
T ReadWhole(const Place& place, T smallest, T largest) {
  const std::string& text = place.Item.Text();
  T value{};
  // Plain digits are done here. 12.0 stops at the point, and -5 fails at its sign when T is
  // unsigned; both then go through Decimal.
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc() || end != text.data() + text.size()) {
    const std::optional<Decimal> decimal = Decimal::Parse(text);
    const BigInteger whole = decimal ? decimal->WholePart() : BigInteger();
    // 12.5 differs from its whole part 12, and an empty optional differs from any Decimal, so both
    // fail. The range is checked before To<T>, since 1e30 wouldn't fit.
    if (decimal != Decimal(whole, 0)) place.Fail(text + " instead of a whole number");
    if (whole < smallest || whole > largest) place.Fail(text + " is out of range");
    value = whole.To<T>();
  }
  // The bounds may be narrower than T: for a std::uint8_t field, 300 is parsed without trouble and
  // refused here.
  if (value < smallest || value > largest) place.Fail(text + " is out of range");
  return value;
}

}  // namespace

std::int64_t Fields::ReadInteger(const Place& place, std::int64_t smallest, std::int64_t largest) {
  Expect(place, Value::EKind::Number);
  return ReadWhole(place, smallest, largest);
}
std::uint64_t Fields::ReadUnsigned(const Place& place, std::uint64_t largest) {
  Expect(place, Value::EKind::Number);
  return ReadWhole(place, std::uint64_t{0}, largest);
}
void Fields::ReadValue(const Place& place, bool& value) {
  Expect(place, Value::EKind::Bool);
  value = place.Item.Text() == "true";
}
void Fields::ReadValue(const Place& place, double& value) {
  Expect(place, Value::EKind::Number);
  // Too large a number doesn't get past the parser, so what doesn't fit here is as good as zero.
  value = ParseDouble(place.Item.Text()).value_or(0);
}
void Fields::ReadValue(const Place& place, float& value) {
  double wide = 0;
  ReadValue(place, wide);
  if (std::abs(wide) > std::numeric_limits<float>::max()) place.Fail(place.Item.Text() + " is out of range");
  value = static_cast<float>(wide);
}
void Fields::ReadValue(const Place& place, std::string& value) {
  Expect(place, Value::EKind::Text);
  value = place.Item.Text();
}
// Servers write large amounts and prices both with and without quotes.
void Fields::ReadValue(const Place& place, BigInteger& value) {
  // Checks only the kind; whether a quoted text holds a number is for Parse to find out.
  if (place.Item.Kind() != Value::EKind::Number) Expect(place, Value::EKind::Text);
  const std::optional<BigInteger> number = BigInteger::Parse(place.Item.Text());
  if (!number) place.Fail(Shown(place.Item) + " instead of a whole number");
  value = *number;
}
void Fields::ReadValue(const Place& place, Decimal& value) {
  if (place.Item.Kind() != Value::EKind::Number) Expect(place, Value::EKind::Text);
  // Parsed from the digits the tree kept, not by way of a double, so a price of 0.1 stays exactly
  // that.
  const std::optional<Decimal> number = Decimal::Parse(place.Item.Text());
  if (!number) place.Fail(Shown(place.Item) + " instead of a decimal number");
  value = *number;
}

}  // namespace engine::json
