/*
 * Lays out one offer: the goods' cell on the left, the name above the price beside it, and the
 * tier's image at the lower right.
 */
#pragma once
#include "game/widgets/Kit.h"

// An `ExchangeEntry` on the ladder's exchange tab, 278 by 94.
class QorPvpEquipItemRender : public Row {
public:
    CONTROL(plate, Kit::row(278, 94));
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(6, 5).size(84, 84));
    // Inset by 5 on every side, so its 74 pixels are centred in the 84 of `ground` and `quality`.
    CONTROL(goods_Icon, make<Image>().at(11, 10).size(74, 74));
    CONTROL(quality, make<Image>().at(6, 5).size(84, 84));
    CONTROL(txt_name, label(21, Ink::value).at(98, 10).size(172, 34).left().bold().fit());
    CONTROL(honorMark, image("ui_pvp_rongyuzhibiaozhi").at(96, 48).size(34, 34));
    CONTROL(txt_horn, label(22, Ink::highlight).at(132, 48).size(80, 34).left().bold().fit());
    CONTROL(equipLv, make<Image>().at(216, 44).size(56, 44));

    void setData(const Value& v) override;
};
