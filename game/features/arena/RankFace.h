#pragma once
#include "game/framework/View.h"
#include "game/player/ArenaDareData.h"
#include "game/widgets/Kit.h"

// One place of the arena's rank list; without an entry, the heading of its columns.
class RankItemRender : public Row {
public:
    static constexpr double rowWidth = 657, rowHeight = 66;

    CONTROL(plate, Kit::row(rowWidth, rowHeight));
    CONTROL(medal, make<Image>().at(30, 4).size(60, 60));
    CONTROL(noTxt, label(24).at(15, 14).size(90, 38).bold().fit());
    CONTROL(nameTxt, label(24).at(120, 14).size(240, 38).bold().shortened());
    CONTROL(expTxt, label(24).at(372, 14).size(120, 38).bold().fit());
    CONTROL(FightingTxt, label(24).at(508, 14).size(130, 38).bold().fit());

    void setData(const Value& v) override;
};

// The best of the arena, asked for at every showing, and the daily chest of the first hundred.
class RankFace : public Clickable {
public:
    CONTROL(well, Kit::well(673, 388));
    CONTROL(ranks, list(668, 384).at(2, 2));
    CONTROL(sheet, Kit::parchment(193, 388).at(685, 0));
    CONTROL(boxTitle, label(24, Ink::paperTitle).at(697, 22).size(169, 36).bold().fit().text(getLangue("arena_box_title")));
    CONTROL(rule, quad(153, 1, Ink::paperRule).at(705, 66));
    CONTROL(light, image("ui_arena_light").at(706, 88).untouchable());
    CONTROL(boxButton, button("ui_arena_chest3").at(726, 108));
    CONTROL(boxNote, label(19, Ink::paperText).at(701, 250).size(161, 110).fit().text(getLangue("arena_box_note")));

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void ranksArrived(Ref<SArena_rank> reply);
    void showBox();
    void onBox();

    Ref<ArenaDareData> state = ArenaDareData::get();
};
