// Writes the classes of one context from its declaration:
//
//   ecs-generator SOURCE-FOLDER OUTPUT-FOLDER features/cards/Card.ecs
//
// gives OUTPUT-FOLDER/features/cards/CardContext.h and .cpp. What a declaration may say stands in
// src/ecs/Common.ecs.

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

namespace {

namespace fs = std::filesystem;
using std::string;

struct Field {
  string Type;  // as it stands in the generated code
  string Name;
  bool IsSmall;  // handed to listeners by value
};

struct Event {
  bool ToAny;
  bool OnRemoved;
};

// ReadComponent fills everything but Index, which stays 0 until the constructor of Writer has
// numbered all components together with the listener components.
struct Component {
  string Name;
  string FullName;
  std::vector<Field> Fields;
  std::vector<Event> Events;
  std::set<string> Includes;  // what its fields need
  bool IsUnique = false;
  bool IsKey = false;
  // Set for what Common.ecs declares. Such a component can land in several contexts, so the names
  // of its events carry the context's name.
  bool IsShared = false;

  int Index = 0;
  bool IsFlag() const { return Fields.empty(); }
  string Value() const { return "_" + string(1, static_cast<char>(std::tolower(Name[0]))) + Name.substr(1); }
};

struct Declaration {
  string Context;
  string Room;  // the namespace: the folder it stands in
  std::set<string> Includes;
  std::vector<Component> Components;
};

// An error of the page that is being read, with its place in it.
struct Mistake : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// The carriage return counts as a blank, so pages with Windows line ends read the same. Text of
// blanks alone gives an empty string.
string Trim(const string& text) {
  const size_t first = text.find_first_not_of(" \t\r");
  return first == string::npos ? "" : text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

// An enumeration by our naming: ECurrencyType, economy::ECurrencyType.
bool IsEnumeration(const string& type) {
  const size_t colon = type.rfind(':');
  const string name = colon == string::npos ? type : type.substr(colon + 1);
  return name.size() > 1 && name[0] == 'E' && std::isupper(name[1]);
}

// Reads one page line by line into the declaration it was given. The root and the declaration are
// held by reference and must outlive the reader; the line number and the group set by 'in' carry
// over from line to line.
class Reader {
 public:
  Reader(const fs::path& root, const string& page, Declaration& declaration)
      : _root(root), _page(page), _declaration(declaration) {}

  void Read(const std::map<string, Component>* shared) {
    _shared = shared;
    std::ifstream file(_root / _page);
    if (!file) throw Mistake("src/" + _page + ": can't be read");
    string line;
    while (std::getline(file, line)) {
      ++_line;
      try {
        // Everything from # on is dropped; without one, find gives npos and the whole line stays.
        ReadLine(line.substr(0, line.find('#')));
      } catch (const Mistake& mistake) {
        throw Mistake("src/" + _page + ":" + std::to_string(_line) + ": " + mistake.what());
      }
    }
  }

 private:
  void ReadLine(const string& line) {
    const string text = Trim(line);
    if (text.empty()) return;
    // Asks the untrimmed line, since indentation alone tells a component from a keyword: an
    // indented 'share' is read as a component's name.
    if (std::isspace(static_cast<unsigned char>(line[0]))) return Add(ReadComponent(text));

    std::istringstream words(text);
    string word;
    words >> word;
    if (word == "context") {
      words >> _declaration.Context;
    } else if (word == "include") {
      words >> word;
      if (word.size() < 3 || word.front() != '"' || word.back() != '"')
        throw Mistake("include needs a \"File.h\"");
      word = word.substr(1, word.size() - 2);
      const bool isOwn = word.find('/') == string::npos;
      // A name without a slash belongs to the page's folder: "CardType.h" in
      // features/cards/Card.ecs becomes features/cards/CardType.h. One with a slash is kept as it
      // stands.
      _declaration.Includes.insert(isOwn ? (fs::path(_page).parent_path() / word).string() : word);
    } else if (word == "share") {
      while (words >> word) {
        const auto found = _shared->find(word);
        if (found == _shared->end()) throw Mistake("Common.ecs has no component '" + word + "'");
        Add(found->second);
      }
    } else if (word == "in") {
      // The group stays in force for the components below until the next 'in'. It goes into their
      // full names, not into the generated identifiers.
      words >> _group;
    } else {
      throw Mistake("'" + word + "' is none of: context, include, share, in (components are indented)");
    }
    if (words >> word) throw Mistake("'" + word + "' is too much here");
  }

  void Add(const Component& component) {
    for (const Component& other : _declaration.Components) {
      // Compares the bare names, not the full ones: the generated members are called by the bare
      // name, so two groups can't both have a Timer.
      if (other.Name == component.Name) throw Mistake("'" + component.Name + "' is there twice");
    }
    // Headers come with the components that are taken, so a shared component left out brings none.
    _declaration.Includes.insert(component.Includes.begin(), component.Includes.end());
    _declaration.Components.push_back(component);
  }

  // The name ends at the first blank or parenthesis. Then the field list is cut out, and what
  // remains is read as marks. For 'Timer (float Duration) on Added' the name is Timer, the field
  // list is 'float Duration' and the marks are 'on Added'.
  Component ReadComponent(const string& text) {
    Component component;
    const size_t nameEnd = std::min(text.find_first_of(" \t("), text.size());
    component.Name = text.substr(0, nameEnd);
    component.FullName = (_group.empty() ? "" : _group + ".") + component.Name + "Component";
    component.IsShared = !_shared;

    string marks = text.substr(nameEnd);
    if (const size_t open = marks.find('('); open != string::npos) {
      const size_t close = marks.rfind(')');
      if (close == string::npos) throw Mistake("')' is missing");
      ReadFields(marks.substr(open + 1, close - open - 1), component);
      marks.erase(open, close - open + 1);
    }

    static const std::map<string, Event> events = {{"Added", {false, false}},
                                                   {"Removed", {false, true}},
                                                   {"AnyAdded", {true, false}},
                                                   {"AnyRemoved", {true, true}}};
    std::istringstream words(marks);
    string word;
    // Once seen, 'on' holds to the end of the line; unique and key are still taken after it, while
    // an event word before it is an error.
    bool isAfterOn = false;
    while (words >> word) {
      if (word == "unique") {
        component.IsUnique = true;
      } else if (word == "key") {
        component.IsKey = true;
      } else if (word == "on") {
        isAfterOn = true;
      } else if (const auto event = events.find(word); isAfterOn && event != events.end()) {
        component.Events.push_back(event->second);
      } else {
        throw Mistake("'" + word + "' is none of: unique, key, on Added Removed AnyAdded AnyRemoved");
      }
    }
    // The generated code sets and looks up a key by a single value, cast to int.
    if (component.IsKey && component.Fields.size() != 1) throw Mistake("a key has one field");
    return component;
  }

  void ReadFields(const string& text, Component& component) {
    int depth = 0;
    string field;
    // The added comma closes the last field like the others. Commas inside angle brackets don't
    // split, so 'std::map<int, float> Prices' stays one field; its last blank then parts the type
    // 'std::map<int, float>' from the name.
    for (const char c : text + ",") {
      if (c == '<') ++depth;
      if (c == '>') --depth;
      if (c != ',' || depth > 0) {
        field += c;
        continue;
      }
      field = Trim(field);
      const size_t space = field.find_last_of(" \t");
      if (space == string::npos) throw Mistake("'" + field + "' needs a type and a name");
      component.Fields.push_back(MakeField(Trim(field.substr(0, space)), field.substr(space + 1), component));
      field.clear();
    }
  }

  Field MakeField(const string& type, const string& name, Component& component) {
    // An array asks this method again for its element, which also notes the element's header:
    // 'Uid[]' gives std::vector<::core::Uid>, and 'int[][]' nests two vectors. Vectors go to
    // listeners by reference.
    if (type.ends_with("[]")) {
      return {"std::vector<" + MakeField(Trim(type.substr(0, type.size() - 2)), name, component).Type + ">",
              name, false};
    }
    struct Known {
      const char* Type;
      const char* Include;
    };
    static const std::map<string, Known> known = {
        {"bool", {"bool", ""}},
        {"int", {"int", ""}},
        {"long", {"std::int64_t", ""}},
        {"float", {"float", ""}},
        {"string", {"std::string", ""}},
        {"Uid", {"::core::Uid", "core/Uid.h"}},
        {"BigInteger", {"::engine::BigInteger", "engine/Numbers.h"}},
        {"Decimal", {"::engine::Decimal", "engine/Numbers.h"}},
        {"BigDecimal", {"::core::BigDecimal", "core/BigDecimal.h"}}};
    if (const auto found = known.find(type); found != known.end()) {
      if (*found->second.Include) component.Includes.insert(found->second.Include);
      return {found->second.Type, name, std::islower(type[0]) ? type != "string" : type == "Uid"};
    }
    // Named from the outermost namespace, since components may be called like types.
    const bool isQualified = type.substr(0, type.find('<')).find("::") != string::npos;
    const bool isSmall = IsEnumeration(type) || type.ends_with("*");
    return {(isQualified ? "::" : "::" + _declaration.Room + "::") + type, name, isSmall};
  }

  const fs::path& _root;
  const string _page;
  Declaration& _declaration;
  const std::map<string, Component>* _shared = nullptr;
  string _group;
  int _line = 0;
};

// One event of one context, with the names that follow from it.
struct NamedEvent {
  // Points into the Writer's components, which must not be sorted, added to or removed once the
  // events are collected.
  const Component* Of;
  Event Mark;
  string Name;      // CardTimerAdded
  string Callback;  // OnTimerAdded
  int Listeners = 0;
  string Interface() const { return "I" + Name + "Listener"; }
};

// Turns a declaration into the text of a header and of a source. The constructor settles order,
// names and indices; Header and Source only write them out, through one shared stream that each
// empties first. Both texts rely on the same indices, so they belong together.
class Writer {
 public:
  explicit Writer(Declaration declaration) : _declaration(std::move(declaration)) {
    auto& components = _declaration.Components;
    // Must come before the events are collected: they keep pointers to components, and sorting
    // afterwards would put other components behind them.
    std::sort(components.begin(), components.end(),
              [](const Component& a, const Component& b) { return a.Name < b.Name; });
    std::vector<std::pair<string, int*>> order;
    for (const Component& component : components) {
      std::vector<Event> marks = component.Events;
      std::sort(marks.begin(), marks.end(),
                [](const Event& a, const Event& b) { return a.OnRemoved < b.OnRemoved; });
      for (const Event& mark : marks) {
        const string change = mark.OnRemoved ? "Removed" : "Added";
        const string any = mark.ToAny ? "Any" : "";
        // In the context Card, a shared Timer marked AnyAdded gives AnyCardTimerAdded with the
        // callback OnAnyTimerAdded; a Timer of Card's own gives AnyTimerAdded with the same
        // callback.
        _events.push_back({&component, mark,
                           any + (component.IsShared ? _declaration.Context : "") + component.Name + change,
                           "On" + any + component.Name + change});
      }
    }
    // Components and listener components are numbered together by full name. Take Id and Timer,
    // both the context's own and in no group, with Timer marked Added: IdComponent gets 0,
    // TimerAddedListenerComponent 1 and TimerComponent 2, as A sorts before C. A new component or
    // mark can therefore shift the others.
    for (Component& component : components) order.emplace_back(component.FullName, &component.Index);
    for (NamedEvent& event : _events) order.emplace_back(event.Name + "ListenerComponent", &event.Listeners);
    std::sort(order.begin(), order.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    for (size_t i = 0; i < order.size(); ++i) *order[i].second = static_cast<int>(i);
    _count = static_cast<int>(order.size());
    // ComponentMask has 64 bits, one for each index, so the last usable index is 63.
    if (_count > 64)
      throw Mistake(std::to_string(_count) + " components, with those of listeners, are more than 64");
    _entity = _declaration.Context + "Entity";
    // The context class uses this form, because a method made for a unique component may hide the
    // plain name: a unique Card in the context Card makes a method CardEntity.
    _qualified = "::" + _declaration.Room + "::" + _entity;
  }

  string Header(const string& page) {
    _out.str("");
    _out << "// Made from src/" << page
         << ": change that page.\n#pragma once\n\n#include \"ecs/Context.h\"\n";
    for (const string& include : _declaration.Includes) _out << "#include \"" << include << "\"\n";
    // The listeners take the entity by reference, so a forward declaration will do for them. The
    // entity must be complete before the context, whose inline methods cast to it and call it.
    _out << "\nnamespace " << _declaration.Room << " {\n\nclass " << _entity << ";\n\n";
    for (const NamedEvent& event : _events) WriteListener(event);
    WriteEntity();
    WriteMatcher();
    WriteContext();
    _out << "}  // namespace " << _declaration.Room << "\n";
    return _out.str();
  }

  string Source(const string& header) {
    _out.str("");
    _out << "#include \"" << header << "\"\n\nnamespace " << _declaration.Room << " {\n\nnamespace {\n\n";
    WriteInfo();
    _out << "}  // namespace\n\n"
         << "void " << _entity << "::CopyValue(int component, ecs::Entity& target) const {\n"
         << "  auto& to = static_cast<" << _entity << "&>(target);\n  switch (component) {\n";
    // Only declared components get a case, so for the index of a listener component the generated
    // CopyValue does nothing.
    for (const Component& component : _declaration.Components) {
      _out << "    case " << component.Index << ":\n      to.";
      if (component.IsFlag()) {
        _out << "Is" << component.Name << "(true);\n";
      } else {
        _out << "Replace" << component.Name << "("
             << Join(component, [&](const Field& field) { return component.Value() + "." + field.Name; })
             << ");\n";
      }
      _out << "      break;\n";
    }
    _out << "  }\n}\n\n"
         << _declaration.Context << "Context::" << _declaration.Context
         << "Context() : Context(contextInfo) {}\n\n}  // namespace " << _declaration.Room << "\n";
    return _out.str();
  }

 private:
  template <class TText>
  static string Join(const Component& component, TText text) {
    string joined;
    for (const Field& field : component.Fields) joined += (joined.empty() ? "" : ", ") + text(field);
    return joined;
  }
  static string Parameters(const Component& component) {
    return Join(component, [](const Field& field) { return field.Type + " new" + field.Name; });
  }
  static string Moved(const Component& component) {
    return Join(component, [](const Field& field) { return "std::move(new" + field.Name + ")"; });
  }
  // WriteListener and WriteEventInfo both ask this, which keeps the parameters of a callback and
  // the arguments of its call alike. A removal hands over the entity alone.
  static bool HasValues(const NamedEvent& event) { return !event.Mark.OnRemoved && !event.Of->IsFlag(); }

  void WriteListener(const NamedEvent& event) {
    _out << "class " << event.Interface() << " {\n public:\n  virtual ~" << event.Interface()
         << "() = default;\n  virtual void " << event.Callback << "(" << _entity << "& entity";
    if (HasValues(event)) {
      for (const Field& field : event.Of->Fields) {
        string name = field.Name;
        name[0] = static_cast<char>(std::tolower(name[0]));
        _out << ", " << (field.IsSmall ? field.Type + " " : "const " + field.Type + "& ") << name;
      }
    }
    _out << ") = 0;\n};\n\n";
  }

  void WriteEntity() {
    _out << "class " << _entity << " final : public ecs::Entity {\n public:\n";
    for (const Component& component : _declaration.Components) {
      if (component.IsFlag()) {
        WriteFlag(component);
      } else {
        WriteValue(component);
      }
    }
    for (const NamedEvent& event : _events) {
      for (const char* change : {"Add", "Remove"}) {
        // The address of this very interface is what the function from WriteEventInfo casts back
        // from void*, so the two must name the same type.
        _out << "  void " << change << event.Name << "Listener(" << event.Interface() << "& listener) { "
             << change << "Listener(" << event.Listeners << ", &listener); }\n";
      }
    }
    if (!_events.empty()) _out << "\n";
    // The default mask has all bits set, so it leaves no component out. Of a given matcher only
    // All is passed on; its Any and None have no effect.
    _out << "  // Fails when the other one already has one of the components.\n"
         << "  void CopyTo(" << _entity << "& target) const { CopyAll(target); }\n"
         << "  void CopyTo(" << _entity
         << "& target, bool replaceExisting,\n              const ecs::Matcher<" << _entity
         << ">& which = {~ecs::ComponentMask{0}, 0, 0}) const {\n    CopyAll(target, replaceExisting, "
            "which.All);\n  }\n"
         << "\n private:\n  void CopyValue(int component, ecs::Entity& target) const override;\n\n";
    for (const Component& component : _declaration.Components) {
      if (!component.IsFlag()) _out << "  " << component.Name << "Component " << component.Value() << ";\n";
    }
    _out << "};\n\n";
  }

  void WriteFlag(const Component& component) {
    const string name = "Is" + component.Name;
    const string index = std::to_string(component.Index);
    // Known by its name. Its getter also answers true for an entity that isn't enabled, and its
    // setter returns nothing, so it can't be chained like those of other flags.
    if (component.Name == "Destroyed") {
      _out << "  // True for the flagged ones, which go at the end of the frame, and for those that are "
              "gone.\n"
           << "  bool IsDestroyed() const { return !IsEnabled() || Holds(" << index << "); }\n"
           << "  void IsDestroyed(bool value) {\n    if (value != IsDestroyed()) SetFlag(" << index
           << ", value);\n  }\n\n";
      return;
    }
    _out << "  bool " << name << "() const { return Holds(" << index << "); }\n"
         << "  " << _entity << "& " << name << "(bool value) {\n    SetFlag(" << index
         << ", value);\n    return *this;\n  }\n\n";
  }

  void WriteValue(const Component& component) {
    const string type = component.Name + "Component";
    const string index = std::to_string(component.Index);
    const string key = "new" + component.Fields[0].Name;
    // Stands before Attach and Exchange in the generated methods, because their arguments move the
    // parameter away. The field's type must convert to int by static_cast, or the generated code
    // doesn't compile.
    const string setKey =
        component.IsKey ? "    SetKey(" + index + ", static_cast<int>(" + key + "));\n" : "";
    _out << "  struct " << type << " {\n";
    for (const Field& field : component.Fields) _out << "    " << field.Type << " " << field.Name << "{};\n";
    _out << "  };\n"
         << "  const " << type << "& " << component.Name << "() const { return Read(" << index << ", "
         << component.Value() << "); }\n"
         << "  bool Has" << component.Name << "() const { return Holds(" << index << "); }\n"
         << "  " << _entity << "& Add" << component.Name << "(" << Parameters(component) << ") {\n"
         << (component.IsKey ? "    CheckAbsent(" + index + ");\n" : "") << setKey << "    Attach(" << index
         << ", " << component.Value() << ", {" << Moved(component) << "});\n    return *this;\n  }\n"
         << "  " << _entity << "& Replace" << component.Name << "(" << Parameters(component) << ") {\n"
         << setKey << "    Exchange(" << index << ", " << component.Value() << ", {" << Moved(component)
         << "});\n    return *this;\n  }\n"
         << "  void Remove" << component.Name << "() { Detach(" << index << "); }\n\n";
  }

  void WriteMatcher() {
    const string name = _declaration.Context + "Matcher";
    _out << "struct " << name << " : ecs::Matchers<" << _entity << "> {\n";
    for (const Component& component : _declaration.Components) {
      _out << "  static constexpr ecs::Matcher<" << _entity << "> " << component.Name << " = Of("
           << component.Index << ");\n";
    }
    _out << "};\n\n";
  }

  void WriteContext() {
    const string name = _declaration.Context + "Context";
    _out << "class " << name << " final : public ecs::Context<" << _entity << "> {\n public:\n"
         << "  using MatcherType = " << _declaration.Context << "Matcher;\n  " << name << "();\n";
    for (const Component& component : _declaration.Components) {
      if (component.IsKey) {
        // Casts to int just as the argument of SetKey does in WriteValue; with another conversion
        // here the lookup could miss.
        _out << "\n  // nullptr when there is none.\n  " << _qualified << "* GetEntityWith" << component.Name
             << "(" << component.Fields[0].Type << " value) const {\n    return static_cast<" << _qualified
             << "*>(FindByKey(" << component.Index << ", static_cast<int>(value)));\n  }\n";
      }
      if (component.IsUnique) WriteUnique(component);
    }
    _out << "};\n\n";
  }

  // The context speaks for the one entity that has the component.
  void WriteUnique(const Component& component) {
    const string& name = component.Name;
    const string index = std::to_string(component.Index);
    _out << "\n  " << _qualified << "* " << name << "Entity() { return static_cast<" << _qualified
         << "*>(Single(" << index << ")); }\n";
    if (component.IsFlag()) {
      // Turning the flag on creates an entity for it, and turning it off destroys that entity with
      // whatever else it holds. The early return keeps a second 'true' from creating a second
      // entity.
      _out << "  bool Is" << name << "() { return Single(" << index << ") != nullptr; }\n"
           << "  void Is" << name << "(bool value) {\n    if (value == Is" << name << "()) return;\n"
           << "    if (value) {\n      CreateEntity().Is" << name
           << "(true);\n    } else {\n      NeedSingle(" << index << ").Destroy();\n    }\n  }\n";
      return;
    }
    // Set goes through CheckNoSingle and adds to a new entity; Replace takes the entity that is
    // there and creates one only when there is none.
    _out << "  const " << _qualified << "::" << name << "Component& " << name
         << "() {\n    return static_cast<" << _qualified << "&>(NeedSingle(" << index << "))." << name
         << "();\n  }\n"
         << "  bool Has" << name << "() { return Single(" << index << ") != nullptr; }\n"
         << "  " << _qualified << "& Set" << name << "(" << Parameters(component) << ") {\n    CheckNoSingle("
         << index << ");\n    return CreateEntity().Add" << name << "(" << Moved(component) << ");\n  }\n"
         << "  " << _qualified << "& Replace" << name << "(" << Parameters(component) << ") {\n    "
         << _qualified << "* entity = " << name
         << "Entity();\n    return (entity ? *entity : CreateEntity()).Replace" << name << "("
         << Moved(component) << ");\n  }\n"
         << "  // With the whole entity.\n  void Remove" << name << "() { NeedSingle(" << index
         << ").Destroy(); }\n";
  }

  void WriteInfo() {
    std::vector<string> rows(static_cast<size_t>(_count));
    string keys;
    // Stays -1 in contextInfo when the context has no component called Destroyed.
    int destroyed = -1;
    for (const Component& component : _declaration.Components) {
      // A row's place is the component's index. The constructor gave out 0 to _count - 1 without
      // gaps, so components and listeners together fill each row once.
      rows[static_cast<size_t>(component.Index)] =
          "{\"" + component.Name + "\", \"" + component.FullName + "\"}";
      if (component.IsKey) keys += (keys.empty() ? "" : ", ") + std::to_string(component.Index);
      if (component.Name == "Destroyed") destroyed = component.Index;
    }
    for (const NamedEvent& event : _events) {
      const string name = event.Name + "Listener";
      rows[static_cast<size_t>(event.Listeners)] = "{\"" + name + "\", \"" + name + "Component\"}";
    }
    _out << "constexpr ecs::ComponentInfo components[] = {\n";
    for (const string& row : rows) _out << "    " << row << ",\n";
    _out << "};\n\n";
    // C++ has no arrays of length zero, so without events or keys that table isn't written and
    // contextInfo gets {} in its place.
    if (!_events.empty()) {
      _out << "constexpr ecs::EventInfo events[] = {\n";
      for (const NamedEvent& event : _events) WriteEventInfo(event);
      _out << "};\n\n";
    }
    if (!keys.empty()) _out << "constexpr int keys[] = {" << keys << "};\n\n";
    _out << "constexpr ecs::ContextInfo contextInfo = {\"" << _declaration.Context << "\", components, "
         << (_events.empty() ? "{}" : "events") << ", " << (keys.empty() ? "{}" : "keys") << ", " << destroyed
         << "};\n\n";
  }

  void WriteEventInfo(const NamedEvent& event) {
    _out << "    {\"" << event.Name << "\", " << event.Of->Index << ", " << event.Listeners << ", "
         << (event.Mark.OnRemoved ? "true" : "false") << ", " << (event.Mark.ToAny ? "true" : "false")
         << ",\n     [](ecs::Entity& changed, void* listener) {\n       auto& entity = static_cast<"
         << _entity << "&>(changed);\n       static_cast<" << event.Interface() << "*>(listener)->"
         << event.Callback << "(entity";
    // The values are read from the entity when the listener is called, in the order of the fields,
    // which is also the order of the parameters in WriteListener.
    if (HasValues(event)) {
      for (const Field& field : event.Of->Fields)
        _out << ", entity." << event.Of->Name << "()." << field.Name;
    }
    _out << ");\n     }},\n";
  }

  Declaration _declaration;
  std::vector<NamedEvent> _events;
  int _count = 0;
  string _entity;
  string _qualified;
  std::ostringstream _out;
};

// An unchanged file keeps its time, and what includes it isn't compiled again.
void WriteIfChanged(const fs::path& path, const string& text) {
  // A file that isn't there counts as empty, so it differs from the text and gets written.
  std::ostringstream present;
  if (std::ifstream file(path); file) present << file.rdbuf();
  if (present.str() == text) return;
  fs::create_directories(path.parent_path());
  std::ofstream file(path);
  // Flushes here because an error while closing in the destructor would go unnoticed.
  if (!(file << text) || !file.flush()) throw Mistake(path.string() + " can't be written");
}

}  // namespace

int main(int argc, char** argv) {
  if (argc != 4) {
    std::cerr << "usage: ecs-generator SOURCE-FOLDER OUTPUT-FOLDER PAGE\n";
    return 1;
  }
  const fs::path root = argv[1], output = argv[2];
  const string page = argv[3];
  try {
    Declaration common;
    // Read with nullptr, so that its components are marked as shared. Only they are taken over:
    // include lines of the common page don't reach the context, but the headers of known field
    // types travel inside the components.
    Reader(root, "ecs/Common.ecs", common).Read(nullptr);
    std::map<string, Component> shared;
    for (const Component& component : common.Components) shared.emplace(component.Name, component);

    Declaration declaration;
    // features/cards/Card.ecs gives cards. Set before reading, since MakeField puts it in front of
    // unqualified types.
    declaration.Room = fs::path(page).parent_path().filename().string();
    Reader(root, page, declaration).Read(&shared);
    if (declaration.Context.empty()) throw Mistake("src/" + page + ":1: 'context NAME' is missing");

    // Formed before the declaration is moved into the writer. The files are called after the
    // context, whatever the page is called.
    const string name = (fs::path(page).parent_path() / (declaration.Context + "Context")).string();
    Writer writer(std::move(declaration));
    WriteIfChanged(output / (name + ".h"), writer.Header(page));
    WriteIfChanged(output / (name + ".cpp"), writer.Source(name + ".h"));
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
  return 0;
}
