#pragma once

// A key that was pressed.
struct Key {
    int code = 0;  // a letter as its capital; others below, or as SDL numbers them
    bool ctrl = false, shift = false;
    bool handled = false;  // keeps the system from acting on it; later listeners still hear it
    enum { back = 16777238, exit = 16777237, menu = 16777234, search = 16777247, tab = 9, enter = 13 };
};
