// The art of the mailbox and the feedback form.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Pairs each name and size with a ready-made look, without any drawing of its own, and hands the
// list to the atlas as a function. The two envelopes share one size, as do the two tall buttons,
// so states can be swapped without moving anything.
std::vector<Texture> textures() {
    return {
        {"ui_button_mail_new", 44, 44, badgeOf("新")},
        {"ui_button_mail_ read", 58, 32, stamped("已读", "#385886")},
        {"ui_mail_envelope_1", 315, 115, sideTab(false)},
        {"ui_mail_envelope_2", 315, 115, sideTab(true)},
        {"ui_mail_grid", 348, 100, parchmentPatch},
        {"ui_mail_watermark", 160, 160, pictured("letter")},
        {"ui_notice_watermark", 160, 160, pictured("speaker gold")},
        {"ui_button_mail", 89, 89, pictured("letter", .9)},
        {"ui_Feedback_button1", 68, 136, pressed({.kind = ButtonKind::lit, .radius = 13, .studs = false})},
        {"ui_Feedback_button2", 68, 136, pressed({.kind = ButtonKind::slate, .radius = 13, .studs = false})},
    };
}

const ListedAtlas atlas{"ui/ui_mail", textures};

}  // namespace
