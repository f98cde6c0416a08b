#pragma once
#include "game/widgets/TabMenu.h"

// The colours of texts, by what they stand on.
namespace Ink {
inline constexpr unsigned title = 0xFFF0C8, tab = 0xFFE7D0, button = 0xFFFFCC;
inline constexpr unsigned label = 0xB9CBE6, value = 0xFFF3DC, highlight = 0xFFD76A;            // on slate
inline constexpr unsigned enough = 0x8BE85A, lacking = 0xFF6B5A;                               // on slate
inline constexpr unsigned paperTitle = 0x3D2C1C, paperText = 0x4A2F1C, paperValue = 0x8A3A1C;  // on parchment
inline constexpr unsigned paperSkills[] = {0xA82A18, 0x24528F, 0x6E3391};                      // the names of a hero's three
inline constexpr unsigned paperRule = 0xC99A5B, slateRule = 0x3A5580;                          // dividing lines
inline constexpr unsigned outline = 0x1C1020;                                                  // round numbers on pictures
inline constexpr unsigned lackingOnPicture = 0xFF9C8C;                                         // with that outline, 3 wide
}  // namespace Ink

// The parts that all screens are laid out from, so that they look alike. Places and sizes are those of what is seen:
// shadows and ornaments reach beyond them.
//
//     CONTROL(sheet, Kit::parchment(308, 288).at(288, 48));
//     CONTROL(btn_ok, Kit::mainButton(getLangue("OK")).at(235, 374));
namespace Kit {

Made<NineSlice> panel(double w, double h);      // slate with a golden edge and corner leaves
Made<NineSlice> well(double w, double h);       // sunk into a panel: under lists and slots
Made<NineSlice> parchment(double w, double h);  // for reading
Made<NineSlice> plate(double w, double h);      // dark with round ends, about 36 high: under a number
Made<NineSlice> row(double w, double h, bool chosen = false);
Ref<Texture> rowTexture(bool chosen);  // for a row that changes

Made<TextField> title(double size = 26);  // the lettering on a red ribbon
Made<TextField> paperTitle();             // the same lettering in ink, on parchment

// Buttons are 60 high. A screen has one main button, the others are slate.
enum ButtonWidth { narrow = 110, normal = 150, wide = 176, widest = 300 };
Made<Button> mainButton(std::string text, ButtonWidth width = normal);
Made<Button> slateButton(std::string text, ButtonWidth width = normal);
Made<Button> closeButton();  // placed by its centre

// Tabs of 148 by 60 side by side, at the top left of a full screen unless `at` says otherwise. None is selected yet.
Made<TabMenu> tabs(const std::vector<std::string>& texts);

// Says that a list is empty; give it the list's box and make it visible when it is.
Made<TextField> emptyNote(std::string_view text, double w, double h);

}  // namespace Kit
