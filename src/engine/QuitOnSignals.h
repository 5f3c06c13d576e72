#pragma once

namespace engine {

// Ctrl-C, a closed terminal, and the end of the desktop or the system end the event loop, as a closed window
// does. Who presses Ctrl-C again ends the process at once.
void QuitOnSignals();

}  // namespace engine
