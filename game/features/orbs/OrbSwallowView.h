#pragma once
#include "game/features/orbs/OrbBag.h"
#include "game/features/orbs/OrbTab.h"
#include "game/protocol/Orbs.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/TapGuard.h"

// The orb that is fed: its bar of experience, and what it adds now and at the next level.
class OrbTargetPanel : public Sprite {
public:
    static constexpr Box barCentre{15, 6, 14, 6};

    CONTROL(frame, make<OrbFrame>().at(62, 482));
    CONTROL(txt_name, label(18, Ink::value).at(44, 574).size(126, 30).fit());

    CONTROL(text_Lv2, label(20, Ink::value).at(164, 478).size(72, 32).bold().fit());
    CONTROL(bg, nineSlice("ui_baozhu_jingyantiao1", {20, 10, 20, 6}).at(236, 481).size(420, 26));
    CONTROL(bgCurrentExp, nineSlice("ui_baozhu_jingyantiao2", barCentre).at(243, 485));
    CONTROL(bgNextExp, nineSlice("ui_baozhu_jingyantiao3", barCentre).at(243, 485));
    CONTROL(text_currentExp, label(17).at(236, 480).size(420, 28).bold().outline(Ink::outline));
    CONTROL(text_Lv3, label(20, Ink::highlight).at(660, 478).size(90, 32).bold().fit());

    CONTROL(sheet, Kit::parchment(408, 82).at(176, 519));
    CONTROL(text_CurrentLevel,
            label(20, Ink::paperText).at(200, 527).size(110, 32).left().text(Langue::getLangue("CurrentLevel")));
    CONTROL(text_attack1, label(20, Ink::paperTitle).at(320, 527).size(70, 32).bold().left());
    CONTROL(text_currentProperty, label(22, Ink::paperValue).at(390, 527).size(170, 32).bold().right().fit());
    CONTROL(text_NextLevel, label(20, Ink::paperText).at(200, 561).size(110, 32).left().text(Langue::getLangue("NextLevel")));
    CONTROL(text_attack2, label(20, Ink::paperTitle).at(320, 561).size(70, 32).bold().left());
    CONTROL(text_nextProperty, label(22, Ink::paperValue).at(390, 561).size(170, 32).bold().right().fit());

    void showOrb(const WidgetData& orb, int food);  // as it would be with so much more experience

private:
    void showBars(double own, double added);  // as parts of the whole
};

// The controls of the swallow tab, below the bag.
class MagicSwallowViewBase : public OrbTab {
public:
    CONTROL(ground, Kit::well(878, 146).at(40, 466));
    CONTROL(target, make<OrbTargetPanel>().untouchable());

    CONTROL(btn_addOrb, button("ui_orb_add").at(62, 482));
    CONTROL(text_addOrb, label(18, Ink::value).at(44, 574).size(126, 30).text(getLangue("add_OrbMagic")));
    CONTROL(text_Prompt, label(22, Ink::label).at(176, 466).size(606, 146).bold());

    CONTROL(txt_howTo, label(17, Ink::label).at(592, 519).size(156, 82).text(getLangue("orbSwallowHint")));
    CONTROL(text_useup, label(20, Ink::label).at(604, 525).size(140, 32).left().text(getLangue("useup")));
    CONTROL(moneyIco, image("ui_gongyong_money").at(602, 560).size(34, 34).untouchable());
    CONTROL(text_money, label(24).at(640, 559).size(106, 36).bold().left().fit());

    CONTROL(btn_Select, Kit::mainButton(getLangue("selectMagic")).at(756, 509));
    CONTROL(btn_Fix, Kit::mainButton(getLangue("fixEngulfMagic")).at(756, 475));
    CONTROL(cancel, Kit::slateButton(getLangue("CANCEL")).at(756, 544));
};

// The swallow tab: the orb with the bag's focus is fed the ticked ones, for coins, and grows by their experience.
class OrbSwallowView : public MagicSwallowViewBase {
public:
    explicit OrbSwallowView(OrbBag* bag) : bag(bag) {}

    int openingOrb = 0;  // the target at every entry, while it is in the bag
    Ref<WidgetData> targetOrb() const { return WidgetData::hash().getValue(bag->focusId()); }
    void enterTab() override { bag->focusOn(openingOrb); }
    void leaveTab() override { endChoosing(); }

protected:
    void init() override;
    void addListenerHandler() override;

private:
    struct Food {
        int exp = 0, coins = 0;
        bool isKnown = true;  // the tables have the price of every orb
    };
    Food tickedFood() const;
    bool isChoosing() const { return bag->marking() == OrbBag::asFood; }

    void showState();
    void startChoosing();
    void tickChanged(const GetMagicOrbs& cell);
    void endChoosing();
    void feed();
    void fed(Ref<SJewelry> reply);

    Weak<OrbBag> bag;
    bool wasBeyondTop = false;  // before the last tick
    int fedOrb = 0;             // of the request that waits for its reply
    TapGuard buttonTaps;        // the buttons take each other's place
};
