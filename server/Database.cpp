#include "server/Database.h"

#include <QSqlError>
#include <atomic>

namespace server {

Database::Database(const std::filesystem::path& file) {
  static std::atomic<int> last = 0;
  _database = QSqlDatabase::addDatabase("QSQLITE", "world " + QString::number(++last));
  _database.setDatabaseName(QString::fromStdString(file.string()));
  if (!_database.open()) {
    throw std::runtime_error(file.string() + ": " + _database.lastError().text().toStdString());
  }
  Run("PRAGMA journal_mode = WAL");
  Run("PRAGMA synchronous = FULL");
}

Database::~Database() {
  const QString name = _database.connectionName();
  _database = {};  // Qt forgets a connection only when nobody holds it
  QSqlDatabase::removeDatabase(name);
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
