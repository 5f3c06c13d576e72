#pragma once

namespace engine {

// Ctrl-C, a closed terminal, and the end of the desktop or the system end the event loop, as a closed window
// does. Who presses Ctrl-C again ends the process at once.
void QuitOnSignals();

// One of them has come. Who starts the program anew has to ask: the new one wouldn't hear of it.
bool IsToldToQuit();

}  // namespace engine
