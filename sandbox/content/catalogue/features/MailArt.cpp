// The art of the mail.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void envelope(Pen pen, bool chosen, double w, double h) {
    const Colour paper = chosen ? "#ffe9ae" : "#f3dca6";
    if (chosen)
        glow(pen, box(8, 7, w - 16, h - 18, 8), 5, .9, "#ffb922");
    else
        shadow(pen, box(6, 6, w - 12, h - 14, 8), 3, 0, 2, .5);
    fill(pen, box(4, 3, w - 8, h - 10, 9), INK);
    fill(pen, box(5.6, 4.6, w - 11.2, h - 13.2, 8), vertical(0, h, {light(paper, .4), paper}));
    folds(pen, "8,8 " + std::to_string(w / 2) + "," + std::to_string(h * .44) + " " + std::to_string(w - 8) + ",8", "#b98740", 2,
          .5);
    cut(pen, ellipse(w - 44, h / 2, 21), "#f3342b", 2.1, 3, 1.2);
    fill(pen, star(w - 44, h / 2, 11, 5), "#9c141e");
}

std::vector<Texture> textures() {
    return {
        {"ui_button_mail_new", 56, 56, badgeOf("新")},
        {"ui_button_mail_ read", 84, 40, stamped("已读", "#7a8aa8")},
        {"ui_mail_envelope_1", 315, 115, [](Pen pen, double w, double h) { envelope(pen, false, w, h); }},
        {"ui_mail_envelope_2", 315, 115, [](Pen pen, double w, double h) { envelope(pen, true, w, h); }},
        {"ui_button_mail", 89, 89, pictured("letter")},
    };
}

const ListedAtlas atlas{"ui/ui_mail", textures};

}  // namespace
