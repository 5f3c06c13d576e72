#include "server/Database.h"

#include <QSqlError>
#include <QSqlRecord>
#include <atomic>

#include "engine/Log.h"

namespace server {

namespace fs = std::filesystem;

Database::Database(const fs::path& file) {
  Open(file);
  if (IsDamaged()) {
    Close();
    SetAside(file);
    Open(file);
  }
  Run("PRAGMA journal_mode = WAL");
  Run("PRAGMA synchronous = FULL");
}

Database::~Database() { Close(); }

void Database::Open(const fs::path& file) {
  static std::atomic<int> last = 0;
  _database = QSqlDatabase::addDatabase("QSQLITE", "world " + QString::number(++last));
  _database.setDatabaseName(QString::fromStdString(file.string()));
  if (!_database.open()) {
    throw std::runtime_error(file.string() + ": " + _database.lastError().text().toStdString());
  }
}

void Database::Close() {
  const QString name = _database.connectionName();
  _database = {};  // Qt forgets a connection only when nobody holds it
  QSqlDatabase::removeDatabase(name);
}

// A disk that is full or that can't be read just now is no damage.
bool Database::IsDamaged() {
  constexpr int Corrupt = 11, NotADatabase = 26;  // SQLite's codes
  QSqlQuery check(_database);
  if (check.exec("PRAGMA quick_check(1)") && check.next()) return check.value(0) != "ok";
  const int code = check.lastError().nativeErrorCode().toInt() & 0xff;
  return code == Corrupt || code == NotADatabase;
}

void Database::SetAside(const fs::path& file) {
  const fs::path aside = file.string() + ".damaged-" + std::to_string(std::time(nullptr));
  engine::Log::Error("[Database] " + file.string() + " is damaged. Kept as " + aside.string());
  fs::rename(file, aside);
  for (const char* companion : {"-wal", "-shm"}) {
    if (fs::exists(file.string() + companion)) {
      fs::rename(file.string() + companion, aside.string() + companion);
    }
  }
  _damaged = aside;
}

void Database::MakeTable(const std::string& name, const std::string& columns) {
  Run(("CREATE TABLE IF NOT EXISTS " + name + " (" + columns + ")").c_str());
  if (_damaged.empty()) return;
  try {
    _database.transaction();
    BringBack(name);
    _database.commit();
  } catch (const std::exception& error) {
    _database.rollback();
    engine::Log::Error("[Database] The table " + name + " begins empty: " + error.what());
  }
}

// Row by row from both ends, since reading stops at the damage.
void Database::BringBack(const std::string& table) {
  Database damaged;
  damaged.Open(_damaged);
  damaged.Run("PRAGMA writable_schema = ON");  // SQLite overlooks more then
  for (const char* direction : {"ASC", "DESC"}) {
    QSqlQuery row(damaged._database);
    row.setForwardOnly(true);
    row.exec(QString::fromStdString("SELECT * FROM " + table + " ORDER BY rowid " + direction));
    while (row.next()) {
      QVariantList values;
      for (int i = 0; i < row.record().count(); ++i) values.push_back(row.value(i));
      const QString places = QStringList(values.size(), "?").join(",");
      Execute(("INSERT OR IGNORE INTO " + table + " VALUES (" + places.toStdString() + ")").c_str(), values);
    }
    if (!row.lastError().isValid()) break;
  }
}

QSqlQuery Database::Execute(const char* statement, const QVariantList& arguments) {
  QSqlQuery query(_database);
  query.setForwardOnly(true);
  bool isFine = query.prepare(statement);
  for (const QVariant& argument : arguments) query.addBindValue(argument);
  isFine = isFine && query.exec();
  if (!isFine) {
    throw std::runtime_error(std::string(statement) + ": " + query.lastError().text().toStdString());
  }
  query.next();
  return query;
}

}  // namespace server
