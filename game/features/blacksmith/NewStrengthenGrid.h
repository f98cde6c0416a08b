#pragma once
#include "game/tables/Goods.h"
#include "game/widgets/Kit.h"
#include "game/widgets/Res.h"

// One of the three places for a strengthening stone. Its item is the stone or none; a tap raises "triggered".
class NewStrengthenGrid : public Row {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(tag, image("ui_blacksmith_stone_place").at(15, 15).alpha(0.2).untouchable());
    CONTROL(ico_goods, make<Image>().at(5, 5).size(80, 80).hidden());
    CONTROL(rim, image("ui_gongyong_90wupingkuang0").untouchable().hidden());
    CONTROL(txt_name, label(18, Ink::button).at(-2, 91).size(94, 28).fit());

    void setData(const Value& item) override {
        Row::setData(item);
        auto* stone = item.object<Goods>();
        tag->visible = !stone;
        ico_goods->visible = stone;
        rim->visible = stone;
        txt_name->setText(stone ? stone->name : "");
        if (stone) {
            Res::showGoods(*stone, *ground, *ico_goods, *rim);
        } else {
            ground->setTexture(Res::getQualityGroundTexture(0));
        }
    }
    void setSelected(bool) override {}
};
