#pragma once
#include "game/features/orbs/OrbFrame.h"
#include "game/features/orbs/OrbTab.h"
#include "game/protocol/Items.h"
#include "game/tables/Goods.h"
#include "game/widgets/MenuFactory.h"

// The controls of the composite tab: the grades beside their kinds, and below them the recipe of the chosen kind.
class MagicCompositeViewBase : public OrbTab {
public:
    CONTROL(grades, make<MenuFactory>().at(40, 124));
    CONTROL(listGround, Kit::well(736, 294).at(182, 118));
    CONTROL(list_magic, list(720, 290).at(190, 120));

    CONTROL(ground, Kit::well(878, 188).at(40, 424));
    CONTROL(light, image("ui_blacksmith_light").at(193, 424).size(160, 160).untouchable());
    CONTROL(needNumber, make<OrbFrame>().at(70, 459));
    CONTROL(txt_Need, label(20).at(55, 553).size(120, 32).bold());
    CONTROL(arrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(172, 480).untouchable());
    CONTROL(nextQuality, make<OrbFrame>().at(228, 459));
    CONTROL(txt_name, label(20, Ink::value).at(203, 553).size(140, 32).fit());

    CONTROL(sheet, Kit::parchment(380, 160).at(358, 438));
    CONTROL(txt_Rule, label(20, Ink::paperTitle).at(372, 450).size(352, 32).bold().fit());
    CONTROL(txt_Prompt, label(18, Ink::paperText).at(372, 484).size(352, 30).fit());
    CONTROL(rule, quad(332, 1, Ink::paperRule).at(382, 526).untouchable());
    CONTROL(rateCaption, label(20, Ink::paperText).at(392, 542).size(72, 36).left().text(getLangue("blacksmithRate")));
    CONTROL(txt_SuccessRate, label(24, Ink::paperValue).at(464, 542).size(80, 36).bold().left());
    CONTROL(priceCaption, label(20, Ink::paperText).at(560, 542).size(68, 36).left().text(getLangue("useup")));
    CONTROL(diamondIcon, image("ui_gongyong_zuanshi").at(620, 543).size(34, 34).untouchable());
    CONTROL(txt_Diamond, label(24, Ink::paperValue).at(658, 542).size(64, 36).bold().left().fit());

    CONTROL(btn_batch, Kit::slateButton(getLangue("magicSiphon")).at(754, 450));
    CONTROL(btn_Reform, Kit::mainButton(getLangue("magicReform")).at(754, 526));
};

// The composite tab: makes an orb of the next grade from lower ones, of the chosen kind or one of every kind that is ready.
class OrbCompositeView : public MagicCompositeViewBase {
public:
    void enterTab() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void listGrade(int quality, std::string_view ruleId);
    void showRecipe();
    void showStock();
    void composeOne();
    void composeAll();
    void compose(const std::vector<int>& types);
    void composed(Ref<SForge> reply);
    Goods* chosenKind() const { return list_magic->selectedItem().object<Goods>(); }

    bool isWaiting = false;  // for the reply to its own request
};
