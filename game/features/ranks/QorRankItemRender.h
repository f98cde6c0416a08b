/*
 * Lays out a rank row whose size is also the tile size of the list, and which serves for the
 * player's own row as well.
 */
#pragma once
#include "game/widgets/Kit.h"

// One row of a rank list. Its icon follows the kind of list that is shown.
class QorRankItemRender : public Row {
public:
    static constexpr double rowWidth = 646, rowHeight = 103;

    CONTROL(plate, Kit::row(rowWidth - 4, rowHeight - 5).at(2, 2));
    // Centred on x = 69 like the text below, since 34 + 35 = 12 + 57. setData shows one or the
    // other.
    CONTROL(rankNoImage, make<Image>().at(34, 17).size(70, 70));
    CONTROL(txt_rank, label(24, Ink::label).at(12, 32).size(114, 38).bold().fit());
    CONTROL(picture_icon, make<Image>().at(143, 11).size(80, 80));
    CONTROL(frame, image("ui_city_head1").at(136, 4).size(94, 94));
    CONTROL(txt_item_name, label(24, Ink::value).at(242, 32).size(196, 38).left().bold().shortened());
    // Has no place or size here, because showKindIcon sets both for each kind.
    CONTROL(goods_Icon, make<Image>());
    CONTROL(txt_rank_info, label(26, Ink::highlight).at(522, 32).size(112, 38).left().bold().fit());

    void setData(const Value& v) override;

private:
    void showKindIcon(int tier);
};
