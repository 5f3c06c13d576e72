/*
 * Answers questions about a Linux desktop from Qt, /proc and /sys, and keeps an id and secrets in
 * a private folder. Construction prepares the folder, opens the store in it and settles the id, so
 * the other methods can rely on both. System files that can't be read give empty text, a fallback
 * or -1.
 */
#include "engine/Device.h"

#include <QClipboard>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QLocale>
#include <QNetworkInterface>
#include <QSysInfo>
#include <QUrl>
#include <QUuid>
#include <fstream>

#include "engine/Log.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

std::string FirstLine(const fs::path& path) {
  std::string line;
  std::ifstream file(path);
  std::getline(file, line);
  return line;
}

std::string Processor() {
  std::ifstream file("/proc/cpuinfo");
  for (std::string line; std::getline(file, line);) {
    // The line has the form "model name : X", with a tab before the colon; adding 2 skips the
    // colon and the space after it. Where no line starts like this, the architecture is returned
    // instead.
    if (line.starts_with("model name")) return line.substr(line.find(':') + 2);
  }
  return QSysInfo::currentCpuArchitecture().toStdString();
}

}  // namespace

fs::path MakePrivate(const fs::path& folder) {
  // create_directories is true only when it made the folder, so an existing one keeps its
  // permissions.
  if (fs::create_directories(folder)) fs::permissions(folder, fs::perms::owner_all);
  return folder;
}

Device::Device(const fs::path& folder) : _store(MakePrivate(folder)) {
  _id = _store.GetText("id");
  const bool isNew = _id.empty();
  if (isNew) _id = QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString();
  // The server knows the player by it: written at each start, it is in both of the store's files, whichever
  // of them was damaged since the last one.
  _store.SetText("id", _id);
  if (isNew) {
    _store.FlushTwice();
  } else {
    _store.Flush();
  }
}

std::string Device::Locale() const {
  const QString name = QLocale::system().name();
  return name == "C" ? "en-US" : QString(name).replace('_', '-').toStdString();
}

DeviceFacts Device::Facts() const {
  return {QSysInfo::machineHostName().toStdString(), FirstLine("/sys/class/dmi/id/product_name"), "Linux",
          QSysInfo::prettyProductName().toStdString(), Processor()};
}

EReachability Device::Reachability() const {
  for (const QNetworkInterface& link : QNetworkInterface::allInterfaces()) {
    const auto flags = link.flags();
    const bool isUp =
        flags.testFlag(QNetworkInterface::IsRunning) && !flags.testFlag(QNetworkInterface::IsLoopBack);
    if (isUp && !link.addressEntries().isEmpty()) return EReachability::LocalNetwork;
  }
  return EReachability::None;
}

double Device::BatteryLevel() const {
  std::error_code error;
  // With the error code, a missing directory gives an empty loop and so -1 instead of an
  // exception.
  for (const auto& supply : fs::directory_iterator("/sys/class/power_supply", error)) {
    if (FirstLine(supply.path() / "type") != "Battery") continue;
    const int percent = std::atoi(FirstLine(supply.path() / "capacity").c_str());
    // atoi gives 0 for empty text too, so 0 moves on to the next supply; 87 returns 0.87.
    if (percent > 0) return percent / 100.0;
  }
  return -1;
}

void Device::OpenLink(const std::string& url) {
  const QUrl address(QString::fromStdString(url));
  // A link may come from the server, and opening anything else may run it.
  const bool isSafe = QStringList{"http", "https", "tg"}.contains(address.scheme());
  // QUrl gives the scheme in lower case, so "HTTPS" passes too; a text without a scheme is refused
  // before openUrl is reached.
  if (!isSafe || !QDesktopServices::openUrl(address)) {
    Log::Warning("[Device] Can't open the link " + url);
  }
}

void Device::CopyText(const std::string& text) {
  QGuiApplication::clipboard()->setText(QString::fromStdString(text));
}

std::string Device::GetSecret(const std::string& key) const { return _store.GetText("secret." + key); }

void Device::SetSecret(const std::string& key, const std::string& value) {
  // The prefix keeps a secret named "id" apart from the device's own id.
  _store.SetText("secret." + key, value);
  _store.Flush();
}

}  // namespace engine
