#pragma once

#include <QByteArray>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>
#include <filesystem>

namespace server {

// One SQLite file. What was committed survives a crash and a power cut. Belongs to the thread that makes it.
class Database {
 public:
  // A damaged file is replaced by a new one with all that can still be read, and kept beside it. Throws when
  // the file can't be opened for another reason, or the new one can't be written.
  explicit Database(const std::filesystem::path& file);
  Database(const Database&) = delete;
  ~Database();

  // Has a table made. It must keep its rowid, by which its rows are found in a damaged file.
  void MakeTable(const std::string& name, const std::string& columns) {
    Run(("CREATE TABLE IF NOT EXISTS " + name + " (" + columns + ")").c_str());
  }

  // Runs a statement with its arguments, texts and numbers, and throws when it fails. The result stands at
  // the first row, if there is one:
  //
  //   for (auto row = database.Run("SELECT name FROM cats WHERE level = ?", 3); row.isValid(); row.next())
  //     Meet(Database::Text(row, 0));
  template <class... TArguments>
  QSqlQuery Run(const char* statement, const TArguments&... arguments) {
    return Execute(statement, {ToVariant(arguments)...});
  }

  static std::string Text(const QSqlQuery& row, int column) {
    return row.value(column).toByteArray().toStdString();
  }
  static std::int64_t Number(const QSqlQuery& row, int column) { return row.value(column).toLongLong(); }

 private:
  // Texts are kept as BLOB: a TEXT column changes rare characters.
  static QVariant ToVariant(const std::string& text) { return QByteArray::fromStdString(text); }
  static QVariant ToVariant(std::int64_t number) { return QVariant::fromValue<qlonglong>(number); }

  Database() = default;
  QSqlQuery Execute(const char* statement, const QVariantList& arguments);
  void Open(const std::filesystem::path& file);
  void Close();
  bool IsDamaged();
  static void Repair(const std::filesystem::path& damaged, const std::filesystem::path& whole);
  static void Copy(const std::filesystem::path& damaged, const std::filesystem::path& whole);
  static void Replace(const std::filesystem::path& damaged, const std::filesystem::path& whole);

  QSqlDatabase _database;
};

}  // namespace server
