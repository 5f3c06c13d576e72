#pragma once

#include "core/IDataService.h"
#include "core/ITimeService.h"
#include "features/economy/HolderContext.h"
#include "features/tutorial/TutorialContext.h"
#include "net/NetSignals.h"
#include "session/saves/PlayerProfileSerializationService.h"
#include "session/startup/RequestProcess.h"

namespace session {

// Leaves the player's saved progress for the game scene: the copy on this device or the server's, never a
// mix.
class LoadSaveProcess : public RequestProcess<net::SignalRetrieveServerProgress> {
 public:
  LoadSaveProcess(core::IDataService& data, core::ITimeService& times,
                  PlayerProfileSerializationService& serialization, economy::HolderContext& holder,
                  tutorial::TutorialContext& tutorials, engine::SignalBus& bus, net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets),
        _data(data),
        _times(times),
        _serialization(serialization),
        _holder(holder),
        _tutorials(tutorials) {}

 private:
  // A place that the progress may come from.
  struct Copy {
    bool IsServers;  // it becomes this device's own, with the time of the last play
    std::string Text;
    const char* DamagedKey;  // what couldn't be read is kept here, for whoever can mend it
  };

  void Send() override { WebSockets.RetrieveProgress(); }
  void OnReply(const net::RetrieveProgressValue& value) override;
  // False when there is progress that can't be read, and the player doesn't know it yet.
  bool LoadProfile(const net::RetrieveProgressValue& value);
  // The server has reset the player.
  void BeginAnew(const std::string& former);
  bool TryRead(const Copy& copy);
  void LoadTutorials(const std::string& text);

  core::IDataService& _data;
  core::ITimeService& _times;
  PlayerProfileSerializationService& _serialization;
  economy::HolderContext& _holder;
  tutorial::TutorialContext& _tutorials;
};

}  // namespace session
