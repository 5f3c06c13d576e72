#pragma once

namespace engine {

// Ctrl-C, a closed terminal, and the end of the desktop or the system end the event loop, as a closed window
// does. A second Ctrl-C ends the process at once.
void QuitOnSignals();

// One of them has come. Ask before starting the program anew: the new one wouldn't hear of it.
bool IsToldToQuit();

}  // namespace engine
