/*
 * Runs the server as a console program. It reads the options, raises the limit of open files,
 * starts a LocalServer, prints its addresses and waits in Qt's event loop until told to quit.
 * Players are served on the LocalServer's own thread, while this one just waits. Failures at the
 * start arrive as exceptions and end the program with 1.
 */
#include <sys/resource.h>

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QDateTime>
#include <QStandardPaths>
#include <clocale>
#include <iostream>

#include "engine/Log.h"
#include "engine/QuitOnSignals.h"
#include "server/Call.h"
#include "server/LocalServer.h"

namespace {

// Before each line on the console: the time, and the player whom it is about.
std::string Heading() {
  const std::string time = QDateTime::currentDateTime().toString("yyyy-MM-dd HH:mm:ss ").toStdString();
  return server::Caller.empty() ? time : time + server::Caller + " ";
}

// Nobody here can deliver mail. The console is for the eyes of whoever runs the server.
void PrintLetter(const server::Letter& letter) {
  std::cout.clear();  // one full disk would silence it for good
  std::cout << Heading() << "letter to " << letter.Address
            << (letter.IsPassword ? ": new password " : ": code ") << letter.Secret << std::endl;
}

// Each player takes one of the files that a process may open, and many systems allow no more than 1024 until
// they are asked.
void AllowFiles(int players) {
  // For 500 players needed is 700. A process that may already open 1024 keeps its limit.
  constexpr int Others = 200;  // the world, the log, and requests for status or pictures
  rlimit files;
  getrlimit(RLIMIT_NOFILE, &files);
  const rlim_t needed = static_cast<rlim_t>(players) + Others;
  if (files.rlim_cur >= needed) return;
  // Only the soft limit is raised. A process may do that by itself up to rlim_max; beyond it
  // setrlimit fails, and the message names that bound.
  files.rlim_cur = needed;
  if (setrlimit(RLIMIT_NOFILE, &files) != 0) {
    throw std::runtime_error("--players " + std::to_string(players) + " takes " + std::to_string(needed) +
                             " open files, and this system allows " + std::to_string(files.rlim_max));
  }
}

}  // namespace

int main(int argc, char** argv) {
  QCoreApplication application(argc, argv);
  std::setlocale(LC_NUMERIC, "C");  // Qt has just switched to the user's, in which 12.50 may read 12,50
  QCoreApplication::setApplicationName("hangar-cats-server");
  engine::Log::SetHeading(Heading);

  // Qt builds this path from the application's name, so the name must be set before.
  const QString data = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
  QCommandLineParser parser;
  parser.setApplicationDescription(
      R"(The game server of Hangar Cats. The game starts one itself; run this one to share it between devices.

Games on other machines reach it when it listens on an --address that they see (:: means all of them), and
find it by their content/settings/ConnectionSettingsDatabase.json. In each of these, prodDomain and
developDomain take the address beside it:
  mainDomainSettings          wss://HOST:PORT, with a --certificate that their machines trust
  statusServerDomainSettings  http://HOST:HTTP-PORT/status/
  storageDomainSettings       http://HOST:HTTP-PORT/pictures/

This server can't deliver mail: players' codes and new passwords appear on its console, and whoever has asked
for one waits until you pass it on. They open accounts, so take them out before you show its output to others.

Nor can it sell gems, memberships and offers: what stands in for the phone's store works only in a game that
starts the server itself.

All that players have is in world.db, in the --data folder. Without that option it is
  )" + data +
      R"(
While the server runs, a plain copy of that file lacks what is newest, or is damaged. This makes a whole one,
which other users can't read (sqlite3 is a package of its own):
  (umask 077; sqlite3 world.db ".backup copy.db")
To go back to a copy, end the server, delete world.db-wal and world.db-shm, which would mix with it, and put
it in the place of world.db.)");
  parser.addHelpOption();
  parser.addOptions({
      {"data", "Keep the world in <folder>. One that it makes is closed to other users.", "folder", data},
      {"address", "Listen on this network address.", "address", "127.0.0.1"},
      {"port", "The game's port; 0 lets the system choose.", "port", "8470"},
      {"http-port", "The port for status, pictures and the log; 0 lets the system choose.", "port", "8471"},
      {"players", "Let in this many players at a time.", "number", "500"},
      {"certificate", "Speak TLS with the certificate in this PEM file, and with any that replaces it.",
       "file"},
      {"key", "The certificate's private key, a PEM file.", "file"},
  });
  // Ends the program by itself after --help or an unknown option.
  parser.process(application);
  // No argument stands without an option, so a stray word shows the help and ends with 1.
  if (!parser.positionalArguments().isEmpty()) parser.showHelp(1);
  // Throws, so it may be called only within the try below. toUShort accepts 0 to 65535; 70000, -1
  // and an empty text are refused.
  const auto numberOf = [&](const char* option) {
    bool isNumber;
    const int number = parser.value(option).toUShort(&isNumber);
    if (!isNumber) throw std::runtime_error(std::string("--") + option + " takes a number up to 65535");
    return number;
  };

  try {
    // An empty name, as from a script's unset variable, would leave everything unencrypted.
    const bool isComplete = !parser.value("certificate").isEmpty() && !parser.value("key").isEmpty();
    // Both options absent means no TLS. One alone, or one with an empty value, stops the start.
    if (!isComplete && (parser.isSet("certificate") || parser.isSet("key"))) {
      throw std::runtime_error("--certificate and --key belong together");
    }
    // Before the server listens, so that the limit holds from the first player on.
    AllowFiles(numberOf("players"));
    // Lives in the try block and so ends before application does. Its end still answers what has
    // arrived, and that takes Qt's events.
    const server::LocalServer server({
        .Data = parser.value("data").toStdString(),
        .Game = {.Address = parser.value("address").toStdString(),
                 .Port = numberOf("port"),
                 .Certificate = parser.value("certificate").toStdString(),
                 .Key = parser.value("key").toStdString(),
                 .MostConnections = numberOf("players")},
        .HttpPort = numberOf("http-port"),
        .Outside = {.Post = PrintLetter},
    });
    // A signal has to make exec return: if it killed the process, the server's destructor wouldn't
    // run.
    engine::QuitOnSignals();
    const server::ServerAddresses& addresses = server.Addresses();
    // Taken from the server rather than from the options, because a port given as 0 is known only
    // once it listens.
    const std::pair<const char*, std::string> lines[] = {{"game       ", addresses.Game},
                                                         {"status     ", addresses.Status},
                                                         {"pictures   ", addresses.Storage},
                                                         {"address    ", addresses.ExternalIp},
                                                         {"log        ", addresses.Log}};
    for (const auto& [name, address] : lines) std::cout << Heading() << name << address << std::endl;
    return QCoreApplication::exec();
  } catch (const std::exception& error) {
    // Among others, a folder that another server has locked, a bad number or too low a file limit
    // ends here.
    std::cerr << Heading() << error.what() << std::endl;
    return 1;
  }
}
