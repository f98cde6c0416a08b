/*
 * Builds the grounds, buttons, titles and tabs that screens share. The pictures have a margin
 * round the part that is seen; the pivots push it outside, so a caller gives the place and size of
 * the visible part alone. Grounds go through `stretchedGround` and the two text buttons through
 * `footerButton`, which differ just in texture and numbers.
 */
#include "game/widgets/Kit.h"
#include <fmt/format.h>

namespace {

constexpr unsigned captionShade = 0x2E0F10;

// A stretched ground whose texture has a margin for its shadow, and `corner` inside that which keeps its size.
Made<NineSlice> stretchedGround(std::string_view name, double margin, double corner, double w, double h) {
    auto texture = getTexture(name);
    // For the panel this is 16 + 40 = 56 on each side, while a width of 300 becomes 332 with both
    // margins.
    double border = margin + corner;
    // A texture that is not there gives an empty box, since its size can't be read.
    Box centre = texture ? Box{border, border, texture->width() - 2 * border, texture->height() - 2 * border} : Box{};
    return make<NineSlice>(texture, centre)
        .size(w + 2 * margin, h + 2 * margin)
        .set(&NineSlice::setPivotX, margin)
        .set(&NineSlice::setPivotY, margin);
}

Made<Button> footerButton(std::string_view colour, std::string text, Kit::ButtonWidth width) {
    constexpr double marginX = 3, marginY = 2, lip = 5;
    // The number of the enum is part of the name, as in "ui_kit_button_warm_150", so a new width
    // needs a picture of its own in both colours.
    auto skin = fmt::format("ui_kit_button_{}_{}", colour, int(width));
    auto made = button(skin, std::move(text)).font(26, Ink::button).outline(captionShade, 1);
    made.it->setPivotX(marginX);
    made.it->setPivotY(marginY);
    // The lower edge takes 5 and the margin 2, so the label goes up by 3.
    made.it->label()->setY(-lip + marginY);  // in the middle of the face
    return made;
}

}  // namespace

namespace Kit {

Made<NineSlice> panel(double w, double h) { return stretchedGround("ui_kit_panel", 16, 40, w, h); }
Made<NineSlice> well(double w, double h) { return stretchedGround("ui_kit_well", 2, 14, w, h).untouchable(); }
Made<NineSlice> parchment(double w, double h) { return stretchedGround("ui_kit_parchment", 8, 28, w, h).untouchable(); }
Made<NineSlice> plate(double w, double h) { return stretchedGround("ui_kit_plate", 5, 17, w, h).untouchable(); }
Made<NineSlice> row(double w, double h, bool chosen) {
    // The grid comes from the plain texture and stays when the chosen one replaces it, so both
    // pictures need the same size and corners.
    return stretchedGround("ui_kit_row", 6, 12, w, h).set(&NineSlice::setTexture, rowTexture(chosen));
}
Ref<Texture> rowTexture(bool chosen) { return getTexture(chosen ? "ui_kit_row_chosen" : "ui_kit_row"); }

Made<TextField> title(double size) {
    constexpr unsigned ribbonShade = 0x5A1410;
    const TextFormat serif{.font = serifFont, .size = size, .colour = Ink::title, .bold = true};
    return label(size, Ink::title).set(&TextField::setFormat, serif).outline(ribbonShade, 1).fit();
}

// The outline made for the ribbon is taken off again by a width of 0.
Made<TextField> paperTitle() { return title(28).set(&TextField::setColour, Ink::paperTitle).outline(0, 0); }

Made<Button> mainButton(std::string text, ButtonWidth width) { return footerButton("warm", std::move(text), width); }
Made<Button> slateButton(std::string text, ButtonWidth width) { return footerButton("slate", std::move(text), width); }
Made<Button> closeButton() {
    return button("ui_kit_close")
        .set(&Button::setPivotX, 30)
        .set(&Button::setPivotY, 29)
        .set(&Button::doubleTapTime, DoubleTaps::inARow);
}

Made<TabMenu> tabs(const std::vector<std::string>& texts) {
    constexpr double step = 152;
    std::vector<Ref<TabButton>> buttons;
    for (auto& text : texts) {
        auto one = tab("ui_kit_tab", "ui_kit_tab_lit", text).it;
        one->setFormat({.size = 28, .colour = Ink::tab, .bold = true, .outline = captionShade, .outlineWidth = 1});
        one->setTextBounds({16, 3, 120, 53});
        one->setPivotX(2);
        one->setPivotY(2);
        // Counted before the tab is added: the first stands at 0, the second at 152, which leaves
        // 4 between tabs 148 wide.
        one->setX(step * double(buttons.size()));
        buttons.push_back(one);
    }
    return tabMenu(std::move(buttons)).at(50, 46);
}

Made<TextField> emptyNote(std::string_view text, double w, double h) {
    return label(22, Ink::label).size(w, h).bold().alpha(0.8).text(text).hidden();
}

}  // namespace Kit
