#pragma once

#include "engine/File.h"
#include "engine/WebSocketServer.h"
#include "engine/Worker.h"
#include "features/shop/PhoneStore.h"
#include "server/Outside.h"

namespace server {

struct LocalServerOptions {
  std::filesystem::path Data;  // the folder that holds the world's file
  engine::WebSocketServerOptions Game = {};
  int HttpPort = 0;              // 0: the system chooses one
  server::Outside Outside = {};  // called on the server's thread
};

// What the client's settings are filled with.
struct ServerAddresses {
  std::string Game;        // the WebSocket
  std::string Status;      // the application id is appended
  std::string Storage;     // a picture's path is appended
  std::string ExternalIp;  // answers a GET with the caller's address
  std::string Log;         // the log's path is appended
};

// The game server on a thread of its own, reached over sockets.
class LocalServer {
 public:
  // Listens when it returns. Throws when another server has the folder, when an address is taken, or when the
  // world or the certificate can't be read.
  explicit LocalServer(const LocalServerOptions& options);
  // What has arrived is still answered and kept.
  ~LocalServer();

  const ServerAddresses& Addresses() const { return _addresses; }

  // For the phone's store, which has no other way in. Returns at once; the players hear of it.
  void Book(const shop::StoreSale& sale);

  // While the game that has brought the server along is paused, nothing happens by itself, so that the device
  // can sleep. Whoever asks is still answered.
  void SetPaused(bool isPaused);

 private:
  class Sockets;

  engine::File _lock;
  ServerAddresses _addresses;
  std::unique_ptr<Sockets> _sockets;  // lives on the worker
  engine::Worker _worker;
};

}  // namespace server
