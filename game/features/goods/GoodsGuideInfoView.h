#pragma once
#include "game/features/goods/GoodsGuideListRender.h"
#include "game/features/goods/GoodsPanel.h"

// The ten properties of a piece of equipment in two columns, then its sockets and its power.
class EquipPropertySheet : public Sprite {
public:
    EquipPropertySheet();
    void setData(const Goods& goods);

    CONTROL(txt_des1, label(18, Ink::paperTitle).size(270, 24).bold().text(Langue::getLangue("goods_Master_Properties")));
    CONTROL(txt_des2, label(18, Ink::paperTitle).at(0, 47).size(270, 24).bold().text(Langue::getLangue("goods_Subsidiary")));
    CONTROL(txt_des3,
            label(19, Ink::paperTitle).at(0, 164).size(84, 26).bold().left().text(Langue::getLangue("Equipment_slots")));
    CONTROL(txt_solt, label(20, Ink::paperValue).at(84, 164).size(38, 26).bold().right());
    CONTROL(txt_des4,
            label(19, Ink::paperTitle).at(148, 164).size(62, 26).bold().left().text(Langue::getLangue("goods_Fighting_force")));
    CONTROL(txt_power, label(20, Ink::paperValue).at(204, 164).size(66, 26).bold().right().fit());

private:
    std::vector<Ref<TextField>> values;  // in the order of the properties
};

// What stands on the sheet of anything but equipment: its description over its picture, and how many the player has.
class GoodsDescription : public Sprite {
public:
    CONTROL(txt_des, label(20, Ink::paperText).size(268, 84).left().top().fit());
    CONTROL(watermark, make<Image>().at(83, 56).size(100, 100).alpha(0.3));
    CONTROL(txt_owned, label(19, Ink::paperValue).at(0, 152).size(266, 28).bold().fit());
};

// What an item fetches, or what it is sold for.
class SalePriceLine : public Sprite {
public:
    CONTROL(txt_des5, label(20, Ink::label).at(56, 0).size(70, 30).right().text(Langue::getLangue("goods_Sale_price")));
    CONTROL(currency, image("ui_gongyong_money").at(130, 0).size(30, 30));
    CONTROL(txt_price, label(22, Ink::highlight).at(166, 0).size(146, 30).bold().left().fit());
};

// The controls of the item view.
class GoodsGuideInfoViewBase : public GoodsPanel {
public:
    CONTROL(grid, make<GoodsGuideListRender>().at(24, 20).untouchable());
    CONTROL(sheet, Kit::parchment(302, 204).at(24, 126));
    CONTROL(view_des, make<GoodsDescription>().at(42, 142).untouchable());
    CONTROL(view_equip, make<EquipPropertySheet>().at(40, 133));
    CONTROL(view_price, make<SalePriceLine>().at(12, 333));
    CONTROL(btn_ok, Kit::mainButton("").at(21, 366));
    CONTROL(btn_Swallow, Kit::slateButton(Langue::getLans("magicEquipSynthesis").at(2)).at(179, 366));
};

// One item: its card, its properties or its description, its price, and the button of the dialog that holds the view.
class GoodsGuideInfoView : public GoodsGuideInfoViewBase {
public:
    enum class Action { sell, forge, equip, replace, takeOff };

    Ref<HeroData> curr_data;  // with a hero the button serves his fifth seat
    const Ref<Goods>& data() const { return shown; }
    void setData(const Ref<Goods>& goods);
    void showHonorPrice(int honor);  // in place of the coins that a sale would bring
    Action action() const;           // what the button offers
    void updateBtnStatus();
    void hideButtons();  // the text takes their room

protected:
    void addListenerHandler() override;

private:
    void showDescription();
    void showPrice();
    void swallow();
    Ref<Goods> shown;
};
