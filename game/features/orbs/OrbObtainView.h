#pragma once
#include <array>
#include "game/features/orbs/OrbBag.h"
#include "game/features/orbs/OrbTab.h"
#include "game/protocol/Items.h"
#include "game/protocol/Orbs.h"
#include "game/widgets/BatchSaleButton.h"

// A level of the ladder on which orbs are drawn: its button over its price, and the arrow that leads to it from the left.
class OrbRung : public Sprite {
public:
    explicit OrbRung(int level);

    CONTROL(up, image("ui_zhuangshi_baozhuhuoqu_jiantou2").at(-24, 36).size(26, 28).untouchable());
    CONTROL(btn_draw, make<Button>().size(100, 100));
    CONTROL(mask, image("ui_button_baozhuhuoquanniu_yinying").untouchable());
    CONTROL(currency, make<Image>().at(6, 103).size(28, 28).untouchable());
    CONTROL(txt_price, label(20, Ink::value).at(36, 101).size(70, 32).bold().left().fit());

    const int level;
    bool isOpen() const { return !mask->visible; }
    void setOpen(bool open);  // the first level always is
};

// The controls of the obtain tab, below the bag.
class MagicObrGetViewBase : public OrbTab {
public:
    CONTROL(ground, Kit::well(878, 146).at(40, 466));
    CONTROL(rung1, make<OrbRung>(1).at(50, 474));
    CONTROL(rung2, make<OrbRung>(2).at(171, 474));
    CONTROL(rung3, make<OrbRung>(3).at(292, 474));
    CONTROL(rung4, make<OrbRung>(4).at(413, 474));
    CONTROL(rung5, make<OrbRung>(5).at(534, 474));
    CONTROL(btn_automatic, Kit::mainButton(getLangue("magicAutomatic")).at(650, 509));
    CONTROL(sale, make<BatchSaleButton>().at(824, 490));
};

// The obtain tab: draws an orb at one of five levels, of which each draw may open the next, and sells orbs in batches.
class OrbObtainView : public MagicObrGetViewBase {
public:
    explicit OrbObtainView(OrbBag* bag) : bag(bag) {}
    void enterTab() override;
    void leaveTab() override { endSale(); }

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void statesTold(Ref<SMagicOrbsState> reply);
    void setOpen(int level, bool open);
    OrbRung& highestOpen() const;
    void drawAt(const OrbRung& rung);
    void drawn(Ref<SGetMagicOrbs> reply);

    void sellPressed();
    void tickChanged() { sale->showMarked(bag->marking() == OrbBag::forSale && !bag->ticked().empty()); }
    void endSale();
    void sold(Ref<SOversellItem> reply);
    void flyToPurse(Ref<ViewWidget> picture);

    Weak<OrbBag> bag;
    std::array<Ref<OrbRung>, 5> ladder{rung1, rung2, rung3, rung4, rung5};
    Ref<SpriterClip> openAction;  // marks the highest open level above the first
    bool knowsStates = false;
    int drawnLevel = 0;                           // of the draw that waits for its reply
    std::vector<Ref<ViewWidget>> picturesOnSale;  // of the orbs whose sale waits for its reply: those may leave the bag before it
};
