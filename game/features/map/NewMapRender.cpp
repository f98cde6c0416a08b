/*
 * Builds a page from its layout in the constructor, from back to front: touch mask, ground,
 * scenery, trail, buttons. The order of the `add` calls is the drawing order. Stages are found
 * again by the button names that `buttonName` makes.
 */
#include "game/features/map/NewMapRender.h"

namespace {

std::string buttonName(int stage) { return "tag_" + std::to_string(stage); }

Made<Image> pictureOf(const MapPiece& piece) {
    auto picture = image(piece.art.texture).at(piece.x, piece.y).size(piece.art.width, piece.art.height).untouchable();
    // The flags are separate bits, so a piece can be turned both ways.
    if (piece.flip & MapPiece::acrossX) picture.mirrored();
    if (piece.flip & MapPiece::acrossY) picture.flipped();
    return picture;
}

}  // namespace

NewMapRender::NewMapRender(const PageLayout& layout) {
    Ref<Sprite> view_bg = group().named("view_bg").untouchable();
    for (auto& strip : layout.strips)
        view_bg->add(pictureOf(strip).sharp());  // smoothed edges would show where they overlap

    // A page may be wider than the screen.
    Ref<Quad> mask = quad(std::max<double>(constants().virtualWidth, view_bg->width()), constants().virtualHeight).alpha(0);
    // Invisible, but it takes the touches; the pictures above it are untouchable and let them
    // through.
    click_target = mask.get();
    add(mask);
    add(view_bg);

    for (auto& piece : layout.scenery)
        add(pictureOf(piece));
    for (auto& stones : layout.trail)
        add(pictureOf(stones));

    // Numbers follow the order of the table: a first stage of 13 names the buttons "tag_13",
    // "tag_14" and so on.
    int stage = layout.firstStage;
    for (auto& mark : layout.stages) {
        auto& [texture, width, height] = mark.art;
        add(button(texture).named(buttonName(stage++)).at(mark.x - width / 2, mark.y - height / 2).size(width, height));
    }
}

Button* NewMapRender::buttonOf(int stage) const { return dynamic_cast<Button*>(child(buttonName(stage))); }
