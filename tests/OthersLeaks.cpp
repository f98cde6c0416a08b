// What other libraries keep to the end of the program, read by the leak check of every program that links this: the font
// libraries, libdbus where there is a display but no session bus, and the driver of the GPU, which loses some memory when it
// first links shaders. The driver never calls back into this program, so no leak of ours can hide behind its name.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\nleak:libpango\nleak:libdbus\nleak:libEGL_mesa\nleak:libgallium\n";
}
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }
// Following the thread-local storage of libraries loaded late, like the GPU's driver, now and then crashes the leak check itself.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }
