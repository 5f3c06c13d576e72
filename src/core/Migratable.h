#pragma once

#include "engine/Json.h"

// Records that outlive the version of the game that wrote them.
namespace core {

// The base of every such record, which lists its own fields by JSON_FIELDS_WITH.
struct Migratable {
  int Version = 0;

  void Describe(engine::json::Fields& f) { f("__version", Version); }
};

// Makes the record from the game's state.
template <class TRecord>
class Writer {
 public:
  static constexpr int MinVersion = 1;

  virtual ~Writer() = default;
  virtual int Version() const = 0;
  TRecord Serialize() const {
    TRecord record = WriteData();
    record.Version = Version();
    return record;
  }

 protected:
  virtual TRecord WriteData() const = 0;
};

// Turns the JSON of one version into that of the next.
using DataMigration = std::function<std::string(const std::string& oldJson)>;

template <class TRecord>
class SerializationService {
 public:
  explicit SerializationService(const Writer<TRecord>& writer) : _writer(writer) {
    CheckVersion(writer.Version());
  }
  virtual ~SerializationService() = default;

  TRecord SerializeProfile() const { return _writer.Serialize(); }

  // Fills the record from a text of any version; what the text lacks stays as it is. Throws when the text
  // can't be read.
  void DeseializeProfile(TRecord& record, std::string json) {
    int version = engine::json::Value::Parse(json).template Get<int>("__version");
    CheckVersion(version);
    if (version < _writer.Version() && _migrations.empty()) _migrations = ResolveMigrations();
    for (; version < _writer.Version(); ++version) json = _migrations.at(version)(json);
    engine::json::Read(json, record);
  }

  void CheckVersion(int current) const {
    if (current < _writer.MinVersion) {
      throw std::runtime_error("[SerializationManager] Current version can't be less 1");
    }
  }

 protected:
  // By the version that each one starts from.
  virtual std::map<int, DataMigration> ResolveMigrations() = 0;

 private:
  const Writer<TRecord>& _writer;
  std::map<int, DataMigration> _migrations;
};

}  // namespace core
