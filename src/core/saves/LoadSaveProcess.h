#pragma once

#include "core/IDataService.h"
#include "core/saves/PlayerProfileSerializationService.h"
#include "core/startup/IProcess.h"
#include "engine/SignalBus.h"
#include "features/economy/HolderContext.h"
#include "features/tutorial/TutorialContext.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace core {

// Leaves the player's saved progress for the game scene: the copy on this device or the server's, never a
// mix.
class LoadSaveProcess : public IProcess {
 public:
  LoadSaveProcess(engine::SignalBus& bus, IDataService& data, net::IWebSockets& webSockets,
                  PlayerProfileSerializationService& serialization, economy::HolderContext& holder,
                  tutorial::TutorialContext& tutorials)
      : _bus(bus),
        _data(data),
        _webSockets(webSockets),
        _serialization(serialization),
        _holder(holder),
        _tutorials(tutorials) {}

  void Do(Callback complete) override;

 private:
  // A place that the progress may come from.
  struct Copy {
    const char* Name;
    std::string Text;
    const char* DamagedKey;  // what couldn't be read is kept here, for whoever can mend it
  };

  void OnProgress(const net::RetrieveProgressValue& value);
  // False when there is progress, but none that can be read.
  bool LoadProfile(const net::RetrieveProgressValue& value);
  bool TryRead(const Copy& copy);
  void LoadTutorials(const std::string& text);

  engine::SignalBus& _bus;
  IDataService& _data;
  net::IWebSockets& _webSockets;
  PlayerProfileSerializationService& _serialization;
  economy::HolderContext& _holder;
  tutorial::TutorialContext& _tutorials;
  Callback _complete;
  engine::Subscription _subscription;
};

}  // namespace core
