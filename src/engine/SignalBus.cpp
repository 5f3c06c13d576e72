/*
 * Keeps a list of calls for each declared signal and finds the nearest one, from this bus upwards.
 */
#include "engine/SignalBus.h"

namespace engine {

void SignalBus::Declare(Key key) {
  // A new key gets an empty pointer here, which tells it from a declared one.
  auto& calls = _declared[key];
  if (calls) throw std::logic_error("Signal " + TypeName(*key.Signal) + " is declared twice in one scope");
  calls = std::make_unique<Calls>();
}

SignalBus::Calls& SignalBus::Find(Key key) {
  for (SignalBus* bus = this; bus; bus = bus->_parent) {
    if (const auto found = bus->_declared.find(key); found != bus->_declared.end()) return *found->second;
  }
  throw std::logic_error("Signal " + TypeName(*key.Signal) + " is not declared in this scope or above it");
}

}  // namespace engine
