#pragma once
#include "engine/controls/Layout.h"
#include "game/tables/Goods.h"
#include "game/widgets/Kit.h"

// The last entry of a list of equipment: it leads to the dialog that tells where better pieces come from.
struct GetGoodsRow : Record {
    int type = 0;   // the sort of equipment
    int level = 0;  // of the hero who wants it
    FIELDS(type, level)
};

// The controls of the item tile: a frame of 90 by 90 with the name below it.
class NewEquipRenderBase : public Row {
public:
    static constexpr double frameSize = 90;

    CONTROL(ground, image("ui_gongyong_90wupingkuang").untouchable());
    CONTROL(ico_equip, make<Image>().at(5, 5).size(80, 80).untouchable());
    CONTROL(tag_bg, button("ui_gongyong_90wupingkuang0"));
    CONTROL(tag_selected, image("ui_item_chosen").at(-5, -5).untouchable().hidden());
    CONTROL(txt_name, label(18, Ink::button).at(-3, 91).size(96, 30).fit());
    CONTROL(tag_isEquip, image("ui_item_worn").at(-2, -2).untouchable().hidden());
    CONTROL(txt_count, label(19).at(10, 57).size(72, 28).bold().left().fit().outline(Ink::outline, 3));
    CONTROL(txt_needLevel, label(20, Ink::lackingOnPicture).at(3, 3).size(84, 30).bold().fit().outline(Ink::outline, 3));
    CONTROL(txt_get, label(22, Ink::enough).at(5, 12).size(80, 64).bold());
    CONTROL(tag_fusion, image("ui_strengthen_jianglilingqu").at(34, -3).untouchable().hidden());
};

// Shows goods, an item of the bag, a recipe or a `GetGoodsRow`, in a list or alone. Every tap tells the bus of the goods.
class NewEquipRender : public NewEquipRenderBase {
public:
    explicit NewEquipRender(bool canSelect = false) : canSelect(canSelect) {}
    const bool canSelect;  // whether it ever shows the selection mark

    void setData(const Value& item) override;
    void setSelected(bool selected) override;
    void setSelectedTagStatus(bool shown);
    Ref<Goods> goods() const;  // none when it shows something else, or an empty place

private:
    void showCount(const Goods& goods);
};
