// The art of the chat.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void glassButton(Pen pen, double w, double h) {
    fill(pen, box(1, 1, w - 2, h - 2, 8), "#14284c", .85);
    stroke(pen, box(2, 2, w - 4, h - 4, 7), SLATE_RULE, 1.4, .8);
}

std::vector<Texture> textures() {
    return {
        {"ui_chat_bottom", 723, 38, glass},
        {"ui_button_chat1", 120, 44, glassButton},
        {"ui_button_chat3", 110, 48, glassButton},
        {"ui_button_chat_input", 110, 52, pressed({}, "发送")},
        {"ui_button_chat_selected", 100, 50, sideTab(true)},
        {"ui_button_chat_selected2", 100, 50, sideTab(false)},
        {"ui_button_chat_change1", 56, 56, roundIcon("speech")},
        {"ui_icon_chat1", 48, 48, pictured("speaker")},
    };
}

const ListedAtlas atlas{"ui/ui_chat", textures};

}  // namespace
