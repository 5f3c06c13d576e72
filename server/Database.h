#pragma once

#include <QByteArray>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>
#include <filesystem>

namespace server {

class TablePages;

// One SQLite file. What was committed survives a crash and a power cut. Belongs to the thread that makes it.
class Database {
 public:
  // A damaged file is replaced by a new one with all that can still be read, and kept beside it. Throws when
  // the file can't be opened for another reason, or the new one can't be written.
  explicit Database(const std::filesystem::path& file);
  Database(const Database&) = delete;
  ~Database();

  // Has a table made. It must keep its rowid, or its rows can't be brought back from a damaged file.
  void MakeTable(const std::string& name, const std::string& columns);

  using Row = QVariantList;

  // Runs a statement with its arguments, texts and numbers, and throws when it fails. Returns all that it
  // finds:
  //
  //   for (const auto& row : database.Run("SELECT name FROM cats WHERE level = ?", 3))
  //     Meet(Database::Text(row, 0));
  template <class... TArguments>
  std::vector<Row> Run(const char* statement, const TArguments&... arguments) {
    return Execute(statement, {ToVariant(arguments)...});
  }

  static std::string Text(const Row& row, int column) { return row.at(column).toByteArray().toStdString(); }
  static std::int64_t Number(const Row& row, int column) { return row.at(column).toLongLong(); }

 private:
  // Texts are kept as BLOB: a TEXT column changes rare characters.
  static QVariant ToVariant(const std::string& text) { return QByteArray::fromStdString(text); }
  static QVariant ToVariant(std::int64_t number) { return QVariant::fromValue<qlonglong>(number); }

  Database() = default;
  std::vector<Row> Execute(const char* statement, const QVariantList& arguments);
  void Open(const std::filesystem::path& file);
  void Close();
  bool IsDamaged();
  static void Repair(const std::filesystem::path& damaged, const std::filesystem::path& whole);
  static void Copy(const std::filesystem::path& damaged, const std::filesystem::path& whole);
  // With the rows of these pages, as far as they fit.
  void Fill(const std::string& table, TablePages& pages, const std::vector<std::uint32_t>& leaves);
  static void Replace(const std::filesystem::path& damaged, const std::filesystem::path& whole);

  QSqlDatabase _database;
  // Reading a statement takes longer than running it, so each is kept.
  std::unordered_map<std::string, QSqlQuery> _statements;
};

}  // namespace server
