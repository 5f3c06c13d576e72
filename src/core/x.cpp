// Only declares a function without parameters that returns an int.
int GamePlaceholder();
