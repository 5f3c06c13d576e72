#include "server/Database.h"

#include <QSqlError>
#include <QSqlRecord>
#include <atomic>

#include "engine/Log.h"
#include "server/TablePages.h"

namespace server {

namespace fs = std::filesystem;

namespace {

// SQLite keeps the statements that make the tables in the file's first page, which may be lost.
constexpr const char* MakeTables = "CREATE TABLE IF NOT EXISTS tables (statement BLOB PRIMARY KEY)";

// Sometimes SQLite reports an I/O error instead.
bool IsFull(const QSqlError& error, const fs::path& disk) {
  constexpr int IoError = 10, Full = 13;  // SQLite's codes
  const int code = error.nativeErrorCode().toInt() & 0xff;
  std::error_code ignored;
  return code == Full || (code == IoError && fs::space(disk, ignored).available == 0);
}

}  // namespace

Database::Database(const fs::path& file) : Database() {  // so that it is closed when this throws
  const fs::path whole = file.string() + ".repaired";    // complete as soon as it has this name
  if (!fs::exists(whole)) {
    Open(file);
    if (IsDamaged()) {
      Close();
      Repair(file, whole);
    }
  }
  if (fs::exists(whole)) {
    Replace(file, whole);
    Open(file);
  }
  Run("PRAGMA journal_mode = WAL");
  Run("PRAGMA synchronous = FULL");
  // What hundreds of players use in turn. By itself SQLite keeps 2 MB and reads the rest anew each time.
  Run("PRAGMA cache_size = -65536");  // in KB
  Run(MakeTables);
}

Database::~Database() { Close(); }

void Database::MakeTable(const std::string& name, const std::string& columns) {
  const std::string statement = "CREATE TABLE IF NOT EXISTS " + name + " (" + columns + ")";
  Run(statement.c_str());
  Run("INSERT OR IGNORE INTO tables VALUES (?)", statement);
}

void Database::Open(const fs::path& file) {
  static std::atomic<int> last = 0;
  _database = QSqlDatabase::addDatabase("QSQLITE", "world " + QString::number(++last));
  _database.setDatabaseName(QString::fromStdString(file.string()));
  if (!_database.open()) {
    throw std::runtime_error(file.string() + ": " + _database.lastError().text().toStdString());
  }
  // Also copies that were put back. What SQLite makes beside the file gets the same rights.
  std::error_code ignored;  // ":memory:" is no file, and most have nothing beside them
  for (const char* companion : {"", "-wal", "-shm"}) {
    fs::permissions(file.string() + companion, fs::perms::owner_read | fs::perms::owner_write, ignored);
  }
}

void Database::Close() {
  _statements.clear();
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

// Until the new file is complete, the damaged one stays where the next start looks for it.
void Database::Repair(const fs::path& damaged, const fs::path& whole) {
  engine::Log::Error("[Database] " + damaged.string() + " is damaged. Bringing back what it still holds");
  const fs::path unfinished = damaged.string() + ".unfinished";
  fs::remove(unfinished);
  try {
    Copy(damaged, unfinished);
  } catch (const std::exception& error) {
    fs::remove(unfinished);  // it may have filled the disk
    throw std::runtime_error(damaged.string() + " is damaged and can't be repaired: " + error.what());
  }
  fs::rename(unfinished, whole);
}

void Database::Copy(const fs::path& damaged, const fs::path& whole) {
  Database from, to;
  from.Open(damaged);
  to.Open(whole);
  to.Run("PRAGMA journal_mode = OFF");  // a copy that isn't finished is thrown away
  to.Run("BEGIN");

  // What can't be read is left out; what can't be written throws.
  TablePages pages(damaged);
  const std::vector<std::uint32_t> all = pages.AllLeaves();
  std::map<std::string, std::vector<std::uint32_t>> known;  // by table
  std::vector<std::string> statements;
  QSqlQuery table(from._database);
  table.exec("PRAGMA writable_schema = ON");  // SQLite overlooks more then
  table.exec("SELECT name, rootpage, sql FROM sqlite_schema WHERE type = 'table'");
  while (table.next()) {
    known[table.value(0).toString().toStdString()] = pages.LeavesOf(table.value(1).toUInt());
    statements.push_back(table.value(2).toString().toStdString());
  }

  to.Run(MakeTables);
  to.Fill("tables", pages, known.contains("tables") ? known["tables"] : all);
  for (const Row& row : to.Run("SELECT statement FROM tables")) statements.push_back(Text(row, 0));
  for (const std::string& statement : statements) {
    // A damaged one is no statement any more, and most come twice.
    if (QSqlQuery(to._database).prepare(statement.c_str())) to.Run(statement.c_str());
  }

  const auto tables = to.Run("SELECT name FROM sqlite_schema WHERE type = 'table' AND name <> 'tables'");
  std::set<std::uint32_t> found;
  for (const Row& row : tables) found.insert(known[Text(row, 0)].begin(), known[Text(row, 0)].end());
  std::vector<std::uint32_t> lost = all;  // those to which no table leads any more
  std::erase_if(lost, [&](std::uint32_t leaf) { return found.contains(leaf); });
  for (const Row& row : tables) {
    const std::string name = Text(row, 0);
    // A lost page goes to each table that it fits. What is in a wrong one has a key that nobody asks for.
    to.Fill(name, pages, lost);
    to.Fill(name, pages, known[name]);
    const std::int64_t count = Number(to.Run(("SELECT count(*) FROM " + name).c_str()).front(), 0);
    engine::Log::Info("[Database] " + std::to_string(count) + " " + name + " are back");
  }
  to.Run("COMMIT");
}

void Database::Fill(const std::string& table, TablePages& pages, const std::vector<std::uint32_t>& leaves) {
  std::vector<bool> areBlobs;
  for (const Row& column : Run(("PRAGMA table_info(" + table + ")").c_str())) {
    areBlobs.push_back(Text(column, 2) == "BLOB");
  }
  const QString places = QStringList(std::ssize(areBlobs), "?").join(",");
  const std::string insertion = "INSERT OR REPLACE INTO " + table + " VALUES (" + places.toStdString() + ")";
  const auto fits = [](const QVariant& value, bool isBlob) {
    return (value.typeId() == QMetaType::QByteArray) == isBlob;
  };
  for (const std::uint32_t leaf : leaves) {
    for (const Row& row : pages.Rows(leaf)) {
      if (!std::equal(row.begin(), row.end(), areBlobs.begin(), areBlobs.end(), fits)) continue;
      Execute(insertion.c_str(), row);
    }
  }
}

// A start that was killed here goes on here.
void Database::Replace(const fs::path& damaged, const fs::path& whole) {
  if (fs::exists(damaged)) {
    const fs::path aside = damaged.string() + ".damaged-" + std::to_string(std::time(nullptr));
    fs::rename(damaged, aside);
    engine::Log::Info("[Database] The damaged file is kept as " + aside.string());
  }
  // They belong to the damaged file and would spoil the new one.
  for (const char* companion : {"-wal", "-shm"}) fs::remove(damaged.string() + companion);
  fs::rename(whole, damaged);
}

std::vector<Database::Row> Database::Execute(const char* statement, const QVariantList& arguments) {
  const auto [kept, isNew] = _statements.try_emplace(statement, _database);
  QSqlQuery& query = kept->second;
  if (isNew) query.setForwardOnly(true);
  const bool isPrepared = !isNew || query.prepare(statement);
  for (const QVariant& argument : arguments) query.addBindValue(argument);
  std::vector<Row> rows;
  if (isPrepared && query.exec()) {
    const int columns = query.record().count();
    while (query.next()) {
      Row& row = rows.emplace_back();
      for (int i = 0; i < columns; ++i) row.push_back(query.value(i));
    }
  }
  if (query.lastError().isValid()) {  // also at a later row, behind which there may be more
    const QSqlError error = query.lastError();
    _statements.erase(kept);
    const std::string file = _database.databaseName().toStdString();
    if (IsFull(error, file)) throw std::runtime_error("the disk with " + file + " is full");
    throw std::runtime_error(file + ": " + error.text().toStdString() + " (" + statement + ")");
  }
  query.finish();
  return rows;
}

}  // namespace server
