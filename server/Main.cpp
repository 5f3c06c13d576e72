#include <QCommandLineParser>
#include <QCoreApplication>
#include <QStandardPaths>
#include <clocale>
#include <iostream>

#include "server/LocalServer.h"

namespace {

// Nobody here can deliver mail. The console is for the eyes of whoever runs the server.
void PrintLetter(const server::Letter& letter) {
  std::cout << "letter to " << letter.Address << (letter.IsPassword ? ": one-time password " : ": code ")
            << letter.Secret << std::endl;
}

}  // namespace

int main(int argc, char** argv) {
  QCoreApplication application(argc, argv);
  std::setlocale(LC_NUMERIC, "C");  // Qt has just switched to the user's, in which 12.50 may read 12,50
  QCoreApplication::setApplicationName("hangar-cats-server");

  QCommandLineParser parser;
  parser.setApplicationDescription(
      "The game server of Hangar Cats. The game starts one itself; run this one to share it between "
      "devices.");
  parser.addHelpOption();
  parser.addOptions({
      {"data", "Keep the world in <folder>, which nobody else may open then.", "folder",
       QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)},
      {"address", "Listen on this network address.", "address", "127.0.0.1"},
      {"port", "The game's port; 0 lets the system choose.", "port", "8470"},
      {"http-port", "The port for status, pictures and the log; 0 lets the system choose.", "port", "8471"},
      {"certificate", "Speak TLS with the certificate in this PEM file.", "file"},
      {"key", "The certificate's private key, a PEM file.", "file"},
  });
  parser.process(application);
  const auto port = [&](const char* option) {
    bool isPort;
    const int number = parser.value(option).toUShort(&isPort);
    if (!isPort) throw std::runtime_error(std::string("--") + option + " takes a number up to 65535");
    return number;
  };

  try {
    const server::LocalServer server({
        .Data = parser.value("data").toStdString(),
        .Game = {.Address = parser.value("address").toStdString(),
                 .Port = port("port"),
                 .Certificate = parser.value("certificate").toStdString(),
                 .Key = parser.value("key").toStdString()},
        .HttpPort = port("http-port"),
        .Outside = {.Post = PrintLetter},
    });
    const server::ServerAddresses& addresses = server.Addresses();
    std::cout << "game       " << addresses.Game << "\nstatus     " << addresses.Status << "\npictures   "
              << addresses.Storage << "\naddress    " << addresses.ExternalIp << "\nlog        "
              << addresses.Log << std::endl;
    return QCoreApplication::exec();
  } catch (const std::exception& error) {
    std::cerr << error.what() << std::endl;
    return 1;
  }
}
