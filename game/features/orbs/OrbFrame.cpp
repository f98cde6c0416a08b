/*
 * Fills the frame from the goods table, or empties it for an unknown type, and adds or removes the
 * looping glow of a selection.
 */
#include "game/features/orbs/OrbFrame.h"
#include "game/tables/Goods.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

void OrbFrame::showOrb(int type, std::string_view note) {
    auto kind = Goods::goods().getValue(type);
    picture->visible = bool(kind);
    rim->visible = bool(kind);
    txt_note->setText(note);
    if (kind) {
        Res::showGoods(*kind, *ground, *picture, *rim);
    } else {
        ground->setTexture(Res::getQualityGroundTexture(0));
    }
}

void OrbFrame::setGlowing(bool glowing) {
    // Repeated calls change nothing, so there is at most one glow, and the member is already null
    // when the old one is disposed of.
    if (glowing == bool(glow)) return;
    if (!glowing) return std::exchange(glow, nullptr)->dispose();
    glow = loopingEffect(selectionGlow);
    glow->setPlace(side / 2, side / 2);
    addUnder(glow, *txt_note);
}
