#pragma once
#include <array>
#include "game/features/blacksmith/EquipViewBase.h"
#include "game/player/EquipMessage.h"
#include "game/player/HeroStrip.h"
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/HeroStripBand.h"

// The controls of the blacksmith: the bag list over the slot row on the left, the open tab over the action row on the right.
class NewBlacksmithDlgBase : public FullScreenDialog {
public:
    NewBlacksmithDlgBase() : FullScreenDialog(aboveStrip) {}

    CONTROL(bagGround, Kit::well(424, 276).at(40, 118));
    CONTROL(slotsGround, Kit::well(424, 104).at(40, 402));
    CONTROL(actionGround, Kit::well(442, 76).at(476, 430));
    CONTROL(band, make<HeroStripBand>());
    CONTROL(money, moneyPlates());
    CONTROL(tabMenu_hero, Kit::tabs(Langue::getLans("blacksmith")));

    CONTROL(freeCells, group().at(42, 120).untouchable());
    CONTROL(list_bag, list(422, 272).at(42, 120));
    CONTROL(txt_empty, Kit::emptyNote(getLangue("blacksmithNothing"), 424, 276).at(40, 118));
    CONTROL(list_equip, list(422, 104).at(42, 402));

    CONTROL(txt_hint, label(19, Ink::label).at(494, 450).size(256, 36).left().fit());
    CONTROL(tag_money, image("ui_gongyong_money").at(494, 450).size(36, 36).untouchable());
    CONTROL(txt_money, label(24).at(534, 450).size(104, 36).bold().left().fit());
    CONTROL(tag_diamond, image("ui_gongyong_zuanshi").at(642, 450).size(36, 36).untouchable());
    CONTROL(txt_diamond, label(24).at(682, 450).size(72, 36).bold().left().fit());
    CONTROL(btn_click, Kit::mainButton("").at(760, 438));

    CONTROL(heroList, make<NewHeroList>().at(53, 538).size(854, 101));
};

// Works on one equipment slot of one hero: puts items on, forges and strengthens them, sets orbs into them.
// Its parameter is a list of up to three: the tab, the hero or his place in the strip, the slot.
class BlacksmithDlg : public NewBlacksmithDlgBase {
public:
    enum Tab { EQUIP, FORGE, STRENGTHEN, GEM, tabCount };

    const Ref<HeroData>& currHero() const { return curr_hero; }
    bool isPicked(const Ref<Goods>& goods) const;  // whether the action button would act on this entry of the bag list

    Value backParam() const override;
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;
    void executeViewGuideFun(std::string_view name) override;
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    DisplayObject* part(std::string_view name) override;  // "view": the open tab

private:
    void tabChanged();
    void heroSelected(Ref<HeroData> hero);
    void listSlots(Ref<HeroData> hero);
    void slotSelected(Ref<WidgetData> item);
    void fillBagList();
    void showFreeCells(int taken);
    void goodsPicked(Ref<Goods> goods);
    void actionPressed();
    void putOn();
    void forged(bool isSuccess);
    void equipmentChanged(Ref<HeroData> hero);
    void strengthened(Ref<StrengthenResult> result);
    void goodsChanged();
    void stoneReturned(Ref<Goods> stone) { list_bag->refresh(stone); }
    void updateCostMoney(int coins, int diamonds);
    void showCost();
    void showAction();
    bool waitsForAPick() const { return currTab == EQUIP && !pickedGoods; }
    bool takesOff() const { return waitsForAPick() && slotItem && slotItem->type != 0; }
    Ref<EquipViewBase> makeView(Tab tab);
    DisplayObject* markCell(int cell);

    Tab currTab = EQUIP;
    std::array<Ref<EquipViewBase>, tabCount> views;  // each made when its tab is first opened
    Ref<EquipViewBase> currView;
    Ref<SpriterClip> slotGlow;

    Ref<HeroData> curr_hero;
    int slotIndex = 0;
    Ref<WidgetData> slotItem;
    Ref<Goods> pickedGoods;
    int coinCost = 0, diamondCost = 0;
};
