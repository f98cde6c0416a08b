#include "game/features/tavern/MercenaryIconRender.h"
#include "game/framework/Langue.h"
#include "game/protocol/Heroes.h"
#include "game/tables/Arena.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

std::string mercenaryWord(MercenaryWord word) { return Langue::getLans("Mercenary_Icon_Value").at(size_t(word)); }

void MercenaryIconRender::setData(const Value& v) {
    constexpr unsigned forHireColour = 0x30D8F1;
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

    bool forHire = offer->state == MercenaryState::forHire;
    bool hired = offer->state == MercenaryState::hired;
    setVisible({lock, lockShade}, !forHire && !hired);
    if (lock->visible) {
        txt_state->setText(std::to_string(row->pointID) + mercenaryWord(MercenaryWord::stage));
        txt_state->setColour(Ink::lackingOnPicture);
    } else {
        txt_state->setText(mercenaryWord(hired ? MercenaryWord::hired : MercenaryWord::forHire));
        txt_state->setColour(hired ? Ink::enough : forHireColour);
    }
}
