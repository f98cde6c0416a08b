// Panels, grounds, bars and plates that many screens share. Pieces that a screen sets side by side are parts of one picture.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// One board of the wall behind wide windows; its right end meets its own mirror image.
void board(Pen pen, double w, double h) {
    fill(pen, box(0, 0, w, h), vertical(0, h, {"#27426c", "#1d3459", "#172a4a"}));
    fill(pen, box(0, 0, w, 1.6), "#4a6c9d", .7);
    fill(pen, box(0, h - 2.4, w, 2.4), "#0b1630");
    Dice chance(5);
    for (int i = 0; i < 7; ++i) {
        double x = chance.uniform(0, w - 120), y = chance.uniform(12, h - 12), length = chance.uniform(60, 190);
        line(pen, {{x, y}, {x + length / 2, y + chance.uniform(-3, 3)}, {x + length, y + chance.uniform(-2, 2)}}, "#0e1d3a", 1.3,
             .45);
    }
    fill(pen, ellipse(14, h / 2, 3.6), "#0b1630");
    fill(pen, ellipse(13.6, h / 2 - .5, 2.6), GOLD);
}

void starTile(Pen pen, double, double) { starCloth(pen, 325, 165); }

// A band across the whole screen with a golden line above and below. The lower one is thinner: where the band stands at the foot
// of the screen, that line lies just beyond the edge.
void band(Pen pen, double w, double h) {
    fill(pen, box(0, 0, w, h), vertical(0, h, {"#2c4773", "#101e3e"}));
    fill(pen, box(0, 0, w, 4), INK);
    fill(pen, box(0, .5, w, 2.6), GOLD);
    fill(pen, box(0, h - 3, w, 3), INK);
    fill(pen, box(0, h - 2.5, w, 2), GOLD);
}

void barRim(Pen pen, double w, double h) {
    fillBetween(pen, box(0, 0, w, h, 9), box(6, 6, w - 12, h - 12, 5), INK);
    fillBetween(pen, box(1.6, 1.6, w - 3.2, h - 3.2, 8), box(4.6, 4.6, w - 9.2, h - 9.2, 6), goldEdge(0, 0, w * .4, h));
}

void pointer(Pen pen, double w, double h) { cut(pen, polygon({{3, h - 1}, {w / 2, 3}, {w - 3, h - 1}}), "#4e74a6", 1.6, 0, 1); }

// Two chains, for a sign that hangs from the upper edge.
void chains(Pen pen, double w, double h) {
    for (double x : {w * .25, w * .75}) {
        for (double y = 2; y < h + 6; y += 13) {
            const Shape link = ellipse(x, y, 4.2, 7);
            stroke(pen, link, INK, 6.4);
            stroke(pen, link, BLADE, 3);
        }
    }
}

std::vector<Texture> textures() {
    return {
        {"ui_wudixingyunxing_xingxing_goumaikuang1", 102, 400, window(560, 400)},
        {"ui_wudixingyunxing_xingxing_goumaikuang2", 356, 400, levelFrom(101, window(560, 400))},
        {"ui_gongyong_di_9gongge", 85, 83, sunk},
        {"ui_gongyong_hero_pub_9gongge_article", 61, 60, rowGround},
        {"ui_gongyong_hero_pub_9gongge_article1", 42, 19, pointer},

        {"ui_gongyong_dianquanheng_di", 325, 165, starTile},
        {"ui_gongyong_yibanmubanhentiao", 490, 73, board},
        {"ui_gongyong_wupingkuang_baozaodibian_xiao_di", 960, 107, band},

        {"ui_gongyong_mulianpaizi_lianzi_xiao", 70, 60, chains},

        {"ui_gongyong_zhucheng_xinxidikuang", 200, 55, roundPlate},
        {"ui_gongyong_xinjingbidi", 183, 59, roundPlate},

        {"ui_gongyong_9gongge_vip_tiao", 83, 35, barRim},
        {"ui_gongyong_9gongge_vip_tiao1", 44, 24, fillOf(GOLD)},
        {"ui_gongyong_9gongge_vip_tiao2", 44, 24, fillOf("#bc58f2")},
        {"ui_gongyong_jingyantiao_baidi1", 158, 15, fillOf(EXPERIENCE)},
        {"ui_gongyong_jingyantiao_heidi2", 577, 13, fillOf(GOLD)},
    };
}

const ListedAtlas atlas{"ui/ui_frames", textures};

}  // namespace
