// The art of the chat and its banners.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Its arrow says that the channels unfold upwards.
void channelButton(Pen pen, double w, double h) {
    // The button goes down first and the arrow is cut over it. At a width of 186 the arrow spans
    // 142 to 162, with its tip at 20 above a base at 34.
    pressed(SLATE_BUTTON)(pen, w, h);
    cut(pen, polygon({{w - 44, 34}, {w - 34, 20}, {w - 24, 34}}), "#ffd76a", 1.5, 1.5, .7);
}

void speechButton(Pen pen, double w, double h) {
    Placed here(pen, {w / 2, h / 2 - 1, .93});
    // Gets a drawing that does nothing, because the bubble is cut afterwards in the same scaled
    // space, on top of the button.
    menuButton(
        pen, 0, 0, [](Pen) {}, "");
    cut(pen, curve("-15,-14 0,-15 15,-14 18,-3 15,8 -2,9! -12,17! -10,9! -16,7 -18,-3"), "#fff5d0", 2, 2.5, 1);
    // Radius 2.6 at a spacing of 8 leaves gaps of 2.8 between the dots.
    for (double x : {-8, 0, 8})
        fill(pen, ellipse(x, -3, 2.6), "#33507a");
}

std::vector<Texture> textures() {
    return {
        {"ui_chat_bottom", 723, 38, glass(18, .98)},
        {"ui_city_information_bar", 96, 121, glass(22, .85)},
        {"ui_chat_pull_ground", 64, 64, glass(14, 1)},
        {"ui_chat_input_bar", 478, 59, fieldGround},
        {"ui_button_chat1", 156, 56, pressed({.kind = ButtonKind::slate, .studs = false})},
        {"ui_button_chat3", 186, 65, channelButton},
        {"ui_button_chat_input", 146, 65, pressed({}, "发送")},
        {"ui_button_chat_selected", 104, 65, pressed({.kind = ButtonKind::lit, .studs = false})},
        {"ui_button_chat_selected2", 104, 65, pressed({.kind = ButtonKind::slate, .studs = false})},
        {"ui_button_chat_change1", 60, 62, speechButton},
        {"ui_icon_chat1", 48, 48, pictured("speaker")},
    };
}

const ListedAtlas atlas{"ui/ui_chat", textures};

}  // namespace
