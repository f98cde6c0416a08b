#pragma once
#include "game/features/blacksmith/EquipViewBase.h"
#include "game/features/blacksmith/NewStrengthenGrid.h"
#include "game/player/EquipMessage.h"
#include "game/tables/Forging.h"
#include "game/widgets/NewEquipRender.h"
#include "game/widgets/TapGuard.h"

// The controls of the strengthen tab: the item with its gains above, the stones with their chance below.
class NewStrengthenViewBase : public EquipViewBase {
public:
    CONTROL(ground, image("ui_blacksmith_wall").untouchable());
    CONTROL(light, image("ui_blacksmith_light").at(4, -4).size(150, 150).untouchable());
    CONTROL(strengthen_grid, make<NewEquipRender>().at(34, 26));

    CONTROL(sheet, Kit::parchment(270, 132).at(158, 14));
    CONTROL(txt_des1, label(22, Ink::paperTitle).at(170, 22).size(246, 34).bold().text(getLangue("strengthen_eq_leve")));
    CONTROL(attackIcon, image("ui_tubiao_gongjilitubiao").at(186, 62).untouchable());
    CONTROL(attackCaption, label(20, Ink::paperText).at(224, 62).size(60, 32).left().text(Langue::getLans("MAGICBALL").at(0)));
    CONTROL(txt_attack, label(22, Ink::paperValue).at(284, 62).size(116, 32).bold().right());
    CONTROL(hpIcon, image("ui_tubiao_xueliangtubiao").at(186, 100).untouchable());
    CONTROL(hpCaption, label(20, Ink::paperText).at(224, 100).size(60, 32).left().text(Langue::getLans("MAGICBALL").at(1)));
    CONTROL(txt_hp, label(22, Ink::paperValue).at(284, 100).size(116, 32).bold().right());

    CONTROL(rule, image("ui_background_intensify3").at(11, 155).size(420, 10).untouchable());
    CONTROL(grid0, make<NewStrengthenGrid>().at(14, 176));
    CONTROL(grid1, make<NewStrengthenGrid>().at(116, 176));
    CONTROL(grid2, make<NewStrengthenGrid>().at(218, 176));
    CONTROL(rateCaption, label(18, Ink::label).at(316, 172).size(118, 28).bold().text(getLangue("blacksmithRate")));
    CONTROL(txt_rate, label(30, Ink::highlight).at(316, 196).size(118, 44).bold());
    CONTROL(timeCaption, label(18, Ink::label).at(316, 240).size(118, 28).bold().text(getLangue("blacksmithCooling")).hidden());
    CONTROL(txt_time, label(22, Ink::value).at(316, 264).size(118, 32).bold());
};

// The strengthen tab: up to three stones give the chance of the worn item's next level. An attempt costs coins, and
// diamonds while the item still cools down from the last.
class StrengthenView : public NewStrengthenViewBase {
public:
    void resetView() override { setCurrWidget(nullptr); }
    Value::List getEquipList(const WidgetData&) override;  // a row for each kind of stone, with how many are free
    void setCurrWidget(const Ref<WidgetData>& item) override;
    void setData(const Ref<Goods>& picked) override;

    void sendStrengthenEquip();

protected:
    void init() override;
    void addListenerHandler() override;
    void hide() override { juggler().cancel(delayedCall); }

private:
    Ref<StrengthenData> nextStep() const;  // none at the limit, or when the tables do not know it
    void showGains();
    void countStones();
    void showStones();
    void showRate();
    void takeBack(NewStrengthenGrid& place);
    void showCooling();
    void countDown();
    void strengthened(Ref<StrengthenResult> result);
    bool hasItem() const { return curr_equip && curr_equip->id != 0; }
    bool isAtLimit() const { return hasItem() && curr_equip->level >= curr_equip->enhance_limit; }
    std::string getTipMsg() const;  // the id of what stops an attempt besides its price, or nothing

    Ref<WidgetData> curr_equip;
    std::vector<Ref<Goods>> kinds;       // of stones, which are the rows of the bag list
    std::vector<Ref<Goods>> list_stone;  // those chosen, each as often as it lies in a place
    int cost_moeny = 0, cost_diamond = 0;
    int cdTime = 0;  // seconds
    int delayedCall = 0;
    TapGuard stoneTaps{200};
};
