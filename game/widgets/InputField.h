#pragma once
#include "engine/controls/Layout.h"
#include "game/widgets/Kit.h"

// A strip of paper to write on, 55 high, and the input that lies 12 to the right of its corner and 1 below it.
namespace Kit {

inline Made<NineSlice> field(double width) {
    return nineSlice("ui_yonghuzhuce_wenbentiao", {24, 20, 263, 15}).size(width, 55).untouchable();
}
inline Made<TextInput> fieldInput(double width) { return input(width - 24, 51, {.size = 26, .colour = Ink::paperTitle}); }

}  // namespace Kit
