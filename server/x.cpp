// A lone declaration, which by itself adds no code to the program.
int ServerPlaceholder();
