// What the font libraries keep to the end of the program; read by the leak check of every program that links this.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libpango\n"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }
