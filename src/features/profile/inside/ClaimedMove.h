#pragma once

#include "core/IDataService.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace profile {

// The player's moves to new locations, kept on the device until the server knows of them. The call that tells
// of one names no location, so it is never sent without asking first where the server has the player: he may
// have beaten the same boss on another device.
class ClaimedMove : public engine::IInitializable {
 public:
  ClaimedMove(engine::SignalBus& bus, core::IDataService& data, net::IWebSockets& webSockets,
              engine::Timers& timers, core::Random& random)
      : _bus(bus), _data(data), _webSockets(webSockets), _timers(timers), _random(random) {}

  void Initialize() override;

  void Claim(int location);
  // Its answer is still to come; until then nothing that the server says about locations counts.
  bool IsUnderWay() const { return !_request.empty(); }
  // Where the player is when the server says this. Tells it of the move if it doesn't know.
  int Settle(int serverLocation);
  // After a move and after a reconnect; then again until it knows.
  void AskServer();

 private:
  struct Record {
    std::string Player;
    int Location = 0;
    int Known = 0;  // the last location that the server is sure to have heard of

    JSON_FIELDS(Player, Location, Known)
  };
  std::optional<Record> Find() const;
  void Store(const Record& record);
  void OnAnswer(bool isSuccess);
  void AskAgainLater();
  void Forget();

  engine::SignalBus& _bus;
  core::IDataService& _data;
  net::IWebSockets& _webSockets;
  engine::Timers& _timers;
  core::Random& _random;
  std::string _request;
  engine::Subscription _again;
  engine::Subscription _ends;
};

}  // namespace profile
