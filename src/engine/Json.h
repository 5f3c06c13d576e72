#pragma once

#include <concepts>

#include "engine/Numbers.h"

// Records as JSON. A record lists its fields once, in the order in which they are written:
//
//   struct RewardVo {
//     std::int32_t Id = 0;
//     std::vector<BigInteger> Amounts;
//     JSON_FIELDS(Id, Amounts)
//   };
//   std::string text = engine::json::Write(reward);
//   engine::json::Read(text, reward);
//
// Each field has its member's name, so a renamed member is renamed in saves and on the server, too: what is
// stored under the old name is lost. A record with other names describes itself:
//
//     void Describe(engine::json::Fields& f) {
//       f("id", Id);
//       f("Amounts", Amounts);
//     }
//
// A field may be a bool, a number of any kind, an enumeration (a number), a text, another record, a
// json::Value, and std::optional, std::vector and std::map<std::string, T> of these. BigInteger is written as
// text in quotes, Decimal as a number with exactly its digits. A class that is a single bare value in JSON
// has `T ToJson() const` and `static TClass FromJson(T)` instead.
#define JSON_FIELDS(...) \
  void Describe(engine::json::Fields& f) { f.Each(#__VA_ARGS__, __VA_ARGS__); }
// For a record that is another one with more fields, which come after those of its base.
#define JSON_FIELDS_WITH(Base, ...)        \
  void Describe(engine::json::Fields& f) { \
    Base::Describe(f);                     \
    f.Each(#__VA_ARGS__, __VA_ARGS__);     \
  }

namespace engine::json {

// What can't be read. The message begins with the place: "Configs[2].id: ...".
class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class Fields;

// A parsed text. Independent of the text and of any thread: parse it where it arrives, hand it over, fill
// records later.
class Value {
 public:
  enum class EKind : std::uint8_t { Null, Bool, Number, Text, Array, Object };

  // Throws Error; more than 64 levels are refused.
  static Value Parse(std::string_view text);

  EKind Kind() const { return _kind; }
  bool IsNull() const { return _kind == EKind::Null; }
  // A text's characters, a number's digits as they came, "true" or "false".
  const std::string& Text() const { return _text; }
  // An array's items or an object's members, in their order.
  const std::vector<Value>& Items() const { return _items; }
  // A member's own name.
  const std::string& Name() const { return _name; }

  // The member of this name, or else one that differs only in upper and lower case; nullptr when there is
  // none or when this is no object.
  const Value* Find(std::string_view name) const;
  // A peek at one member: the fallback when it is absent or null.
  template <class T>
  T Get(std::string_view name, T fallback = {}) const;

 private:
  friend class TreeBuilder;

  EKind _kind = EKind::Null;
  std::string _name;
  std::string _text;
  std::vector<Value> _items;
};

// A value on its way into a field, and where it stands.
struct Place {
  const Value& Item;
  const Place* Parent = nullptr;
  int Index = -1;

  [[noreturn]] void Fail(const std::string& reason) const;
  std::string Path() const;
};

template <class T>
concept IsRecord = requires(T& record, Fields& fields) {
  record.Describe(fields);
};
template <class T>
concept IsBareValue = requires(const T& value) {
  T::FromJson(value.ToJson());
};

// What a record describes itself to. It writes or reads, one field after the other.
class Fields {
 public:
  explicit Fields(std::string& out) : _out(&out) {}
  explicit Fields(const Place& place) : _place(&place) {}

  bool IsReading() const { return _place != nullptr; }

  template <class T>
  void operator()(std::string_view name, T& field) {
    if (_out) {
      WriteName(name);
      Write(*_out, field);
    } else if (const Value* item = Next(name); item && !item->IsNull()) {
      Read(Place{*item, _place}, field);
    }
  }

  // For JSON_FIELDS. The names stand in one text, with a comma between them.
  template <class... T>
  void Each(std::string_view names, T&... fields) {
    ((*this)(TakeName(names), fields), ...);
  }

  template <class T>
  static void Write(std::string& out, const T& value) {
    if constexpr (std::is_enum_v<T>) {
      Write(out, static_cast<std::underlying_type_t<T>>(value));
    } else if constexpr (std::is_same_v<T, bool> || std::is_floating_point_v<T>) {
      WriteValue(out, value);
    } else if constexpr (std::is_integral_v<T>) {
      WriteValue(out,
                 static_cast<std::conditional_t<std::is_signed_v<T>, std::int64_t, std::uint64_t>>(value));
    } else if constexpr (IsBareValue<T>) {
      Write(out, value.ToJson());
    } else if constexpr (IsRecord<T>) {
      out += '{';
      Fields fields(out);
      const_cast<T&>(value).Describe(fields);  // which only looks while it writes
      out += '}';
    } else {
      WriteValue(out, value);
    }
  }

  template <class T>
  static void Read(const Place& place, T& value) {
    if constexpr (std::is_enum_v<T>) {
      std::underlying_type_t<T> number{};
      Read(place, number);
      value = static_cast<T>(number);
    } else if constexpr (std::is_same_v<T, bool> || std::is_floating_point_v<T>) {
      ReadValue(place, value);
    } else if constexpr (std::is_signed_v<T>) {
      value =
          static_cast<T>(ReadInteger(place, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    } else if constexpr (std::is_unsigned_v<T>) {
      value = static_cast<T>(ReadUnsigned(place, std::numeric_limits<T>::max()));
    } else if constexpr (IsBareValue<T>) {
      auto bare = value.ToJson();
      Read(place, bare);
      value = T::FromJson(std::move(bare));
    } else if constexpr (IsRecord<T>) {
      Expect(place, Value::EKind::Object);
      Fields fields(place);
      value.Describe(fields);
    } else {
      ReadValue(place, value);
    }
  }

 private:
  static std::string_view TakeName(std::string_view& names);
  void WriteName(std::string_view name);
  const Value* Next(std::string_view name);
  static void Expect(const Place& place, Value::EKind kind);

  static void WriteValue(std::string& out, bool value);
  static void WriteValue(std::string& out, std::int64_t value);
  static void WriteValue(std::string& out, std::uint64_t value);
  static void WriteValue(std::string& out, float value);
  static void WriteValue(std::string& out, double value);
  static void WriteValue(std::string& out, const std::string& value);
  static void WriteValue(std::string& out, const BigInteger& value);
  static void WriteValue(std::string& out, const Decimal& value);
  static void WriteValue(std::string& out, const Value& value);
  template <class T>
  static void WriteValue(std::string& out, const std::optional<T>& value) {
    if (value) {
      Write(out, *value);
    } else {
      out += "null";
    }
  }
  template <class T>
  static void WriteValue(std::string& out, const std::vector<T>& items) {
    out += '[';
    for (size_t i = 0; i < items.size(); ++i) {
      if (i > 0) out += ',';
      Write<T>(out, items[i]);
    }
    out += ']';
  }
  template <class T>
  static void WriteValue(std::string& out, const std::map<std::string, T>& items) {
    out += '{';
    Fields fields(out);
    for (const auto& [name, item] : items) {
      fields.WriteName(name);
      Write(out, item);
    }
    out += '}';
  }

  static std::int64_t ReadInteger(const Place& place, std::int64_t smallest, std::int64_t largest);
  static std::uint64_t ReadUnsigned(const Place& place, std::uint64_t largest);
  static void ReadValue(const Place& place, bool& value);
  static void ReadValue(const Place& place, float& value);
  static void ReadValue(const Place& place, double& value);
  static void ReadValue(const Place& place, std::string& value);
  static void ReadValue(const Place& place, BigInteger& value);
  static void ReadValue(const Place& place, Decimal& value);
  static void ReadValue(const Place& place, Value& value) { value = place.Item; }
  template <class T>
  static void ReadValue(const Place& place, std::optional<T>& value) {
    if (!value) value.emplace();
    Read(place, *value);
  }
  // A list is replaced as a whole; a null in it stands for an item without any field set.
  template <class T>
  static void ReadValue(const Place& place, std::vector<T>& items) {
    Expect(place, Value::EKind::Array);
    std::vector<T> result;
    result.reserve(place.Item.Items().size());
    for (const Value& value : place.Item.Items()) {
      T item{};
      if (!value.IsNull()) Read(Place{value, &place, static_cast<int>(result.size())}, item);
      result.push_back(std::move(item));
    }
    items = std::move(result);
  }
  template <class T>
  static void ReadValue(const Place& place, std::map<std::string, T>& items) {
    Expect(place, Value::EKind::Object);
    std::map<std::string, T> result;
    for (const Value& value : place.Item.Items()) {
      T& item = result[value.Name()];
      if (!value.IsNull()) Read(Place{value, &place}, item);
    }
    items = std::move(result);
  }

  std::string* _out = nullptr;
  const Place* _place = nullptr;
  size_t _count = 0;  // fields written, or the member to look at next
};

// Without blanks. A float that isn't finite becomes null and a log line; broken UTF-8 becomes U+FFFD.
template <class T>
std::string Write(const T& value) {
  std::string text;
  Fields::Write(text, value);
  return text;
}

// Fills what is there: absent and null fields keep their value. Throws Error for a wrong type or a number out
// of range; the fields before that one are then filled already.
template <class T>
void Read(const Value& source, T& value) {
  Fields::Read(Place{source}, value);
}
template <class T>
void Read(std::string_view text, T& value) {
  Read(Value::Parse(text), value);
}
template <class T, class TSource>
T Read(const TSource& source) {
  T value{};
  Read(source, value);
  return value;
}

template <class T>
T Value::Get(std::string_view name, T fallback) const {
  if (const Value* item = Find(name); item && !item->IsNull()) Fields::Read(Place{*item}, fallback);
  return fallback;
}

}  // namespace engine::json
