/*
 * Walks the tree of displayed objects from the stage downwards and collects a sentence for each
 * misfit it meets. Hidden branches are left out, and what lies inside a scrolling container may
 * reach beyond the screen. Buttons are judged by their picture and texts by the area their letters
 * cover, both in stage coordinates.
 */
#include "tests/tours/Misfits.h"
#include <fmt/format.h>
#include "engine/controls/TextInput.h"
#include "engine/core/Text.h"
#include "engine/display/Button.h"
#include "game/framework/Constants.h"

namespace {

constexpr double smallestReadableFont = 13;
constexpr double clearRimOfButtons = 10;  // design units around a button's picture that are shadow or empty

// The pack marks the places for numbers and names with "*" and "&". Several in a row hide a forbidden word.
bool hasPlaceholder(const std::string& text) {
    for (char mark : {'*', '&'}) {
        // Jumps from run to run of the mark. In "还需*金币" the run is one long and counts as a
        // placeholder, while "**" is skipped. The minimum covers a run that reaches the end of the
        // text, where the search finds nothing.
        for (size_t at = text.find(mark); at != text.npos; at = text.find(mark, at)) {
            const size_t end = std::min(text.find_first_not_of(mark, at), text.size());
            if (end - at == 1) return true;
            at = end;
        }
    }
    return text == "lable" || text == "label";
}

std::string describe(const DisplayObject& object) {
    std::string where = className(typeid(object));
    // Plain sprites are left out, as their class says nothing about the place, and so is the root.
    for (auto* above = object.parent(); above && above->parent(); above = above->parent()) {
        if (typeid(*above) != typeid(Sprite)) where += " in " + className(typeid(*above));
    }
    const Box box = object.bounds();
    return fmt::format("{} at {:.0f}, {:.0f}", where, box.x, box.y);
}

class MisfitSearch {
public:
    explicit MisfitSearch(Stage& stage) : screen(stage.content()) { lookAt(stage, false); }
    std::vector<std::string> found;

private:
    void lookAt(DisplayObject& object, bool scrolls) {
        if (!object.visible || object.alpha() == 0) return;
        if (auto* field = dynamic_cast<TextField*>(&object)) return read(*field, scrolls);
        auto* button = dynamic_cast<Button*>(&object);
        if (button && !scrolls && button->skin().texture() && leavesScreen(button->skin().bounds(), clearRimOfButtons)) {
            found.push_back(fmt::format("{} lies beyond the screen", describe(object)));
        }
        auto* sprite = dynamic_cast<Sprite*>(&object);
        if (!sprite || dynamic_cast<TextInput*>(sprite)) return;  // an input holds whatever was typed
        // Once a container scrolls, everything below it is treated as scrolling too.
        for (int i = 0; i < sprite->count(); ++i)
            lookAt(sprite->at(i), scrolls || sprite->scrolls);
    }

    void read(const TextField& field, bool scrolls) {
        if (field.text().empty()) return;
        auto complain = [&](std::string_view what) {
            found.push_back(fmt::format("The text \"{:.40}\" {} ({})", field.text(), what, describe(field)));
        };
        const double size = field.format().size * field.shrunkBy();
        // A text that is cut off gets this one complaint, while the checks below can add several
        // for the same field.
        if (!field.fits()) return complain("does not fit its box");
        // A small font by design is accepted. At size 20 shrunk by 0.6 the result is 12, below the
        // limit of 13, and is reported.
        if (field.shrunkBy() < 1 && size < smallestReadableFont) complain(fmt::format("has shrunk to {:.0f}", size));
        // A quarter of the font size may stick out, which is 5 units at size 20.
        if (!scrolls && leavesScreen(field.toStage() * field.textBounds(), size / 4)) complain("lies beyond the screen");
        if (hasPlaceholder(field.text())) complain("has a placeholder");
    }

    bool leavesScreen(Box box, double allowed) const {
        // The allowance is in design units and the box in stage pixels: 10 units at a scale of 1.5
        // are 15 pixels.
        const double rim = allowed * constants().scale;
        return box.x < -rim || box.y < -rim || box.right() > screen.w + rim || box.bottom() > screen.h + rim;
    }

    Box screen;
};

}  // namespace

std::vector<std::string> misfitsOn(Stage& stage) { return MisfitSearch(stage).found; }
