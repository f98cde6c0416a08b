/*
 * Draws one tile of the mercenary strip: portrait, quality frame, stars and a word for the state,
 * looked up in the tables by the offer's id. The table rows are used unchecked, so the list may
 * hold only offers that the tables know, which EngageView::offersCame sees to.
 */
#include "game/features/tavern/MercenaryIconRender.h"
#include "engine/core/Log.h"
#include "game/framework/Langue.h"
#include "game/protocol/Heroes.h"
#include "game/tables/Arena.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

// The enum's value is the index into the language list, so `joined` reads entry 3; both must keep
// the same order.
std::string mercenaryWord(MercenaryWord word) { return Langue::getLans("Mercenary_Icon_Value").at(size_t(word)); }

void MercenaryIconRender::setData(const Value& v) {
    constexpr double starScale = 0.5;
    constexpr Point starsFoot{50, 92};
    Row::setData(v);
    auto offer = v.as<Ref<GateHero>>();
    if (!offer) return;
    auto row = MercenaryData::hash().getValue(offer->id);
    imageIcon->setTexture(Res::getHeroIcoPhoto(HeroData::hero().getValue(row->heroID)->show));
    qualitybg->setTexture(HeroLook::frame(row->quality));
    starGround->visible = row->star > 0;
    stars->updataStar(row->star, starScale);
    stars->standOn(starsFoot.x, starsFoot.y);
    showState(offer->state, row->pointID);
}

void MercenaryIconRender::showState(int state, int stage) {
    constexpr unsigned forHireColour = 0x30D8F1;
    auto say = [this](const std::string& words, unsigned colour) {
        txt_state->setText(words);
        txt_state->setColour(colour);
    };
    // Tests for the two open states rather than for `locked`, so an unknown state gets the lock as
    // well.
    setVisible({lock, lockShade}, state != MercenaryState::forHire && state != MercenaryState::hired);
    switch (state) {
        case MercenaryState::forHire:
            return say(mercenaryWord(MercenaryWord::forHire), forHireColour);
        case MercenaryState::hired:
            return say(mercenaryWord(MercenaryWord::hired), Ink::enough);
        case MercenaryState::locked:
            return say(std::to_string(stage) + mercenaryWord(MercenaryWord::stage), Ink::lackingOnPicture);
        default:
            logDebug("A mercenary is in the unknown state {}", state);
            txt_state->setText("");
    }
}
