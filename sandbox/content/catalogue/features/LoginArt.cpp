// The art of signing in and choosing a server.
#include "sandbox/content/catalogue/Looks.h"

#include <cmath>

namespace {

// A compass rose, faint as a watermark, for the corner that the servers leave free.
void compass(Pen pen, double w, double h) {
    // One colour serves for all; the differences come from the opacities alone, which stay at .16
    // or less for a single stroke or fill.
    const Colour pale = "#8fb0e0";
    // Taken from the height, so the texture should be square. At 236 it is 114, which leaves 4
    // free at the edge.
    const double radius = h / 2 - 4;
    Placed middle(pen, {w / 2, h / 2});
    for (double part : {.78, .7, .3}) {
        stroke(pen, ellipse(0, 0, radius * part), pale, 2, .13);
    }
    // Eight points in steps of 45 degrees, starting to the right. Even ones have the full length
    // and odd ones .6 of it, or 114 and 68.4 here.
    for (int point = 0; point < 8; ++point) {
        const double length = radius * (point % 2 ? .6 : 1), angle = point * TURN / 8;
        // Turns a position given along and beside the point into x and y. For point 2, at 90
        // degrees, 114 along and 0 aside becomes 0, 114, which is straight down. The angle is
        // captured by value for each point.
        auto at = [angle](double along, double aside) {
            return Outline::value_type{along * std::cos(angle) - aside * std::sin(angle),
                                       along * std::sin(angle) + aside * std::cos(angle)};
        };
        // Each point is two triangles that share the line from centre to tip. The one drawn at .16
        // and its mirror image at .07 look like the two sides of a fold.
        fill(pen, polygon({at(0, 0), at(length * .16, length * .14), at(length, 0)}), pale, .16);
        fill(pen, polygon({at(0, 0), at(length * .16, -length * .14), at(length, 0)}), pale, .07);
    }
}

// The gold goes from .8 at the left to nothing at the right edge, so the rule needs no end there.
// The lozenge is cut afterwards and covers the blunt start at 8.
void fadingRule(Pen pen, double w, double h) {
    const double y = h / 2;
    fill(pen, box(8, y - 1, w - 8, 2), linear(0, 0, w, 0, {{0, GOLD, .8}, {1, GOLD, 0}}));
    cut(pen, lozenge(10, y, 7, 4), GOLD, 1.2, 1, .6);
}

// The counterpart of the tick. It has no disc, or it would be taken for a button that empties the field.
void redCross(Pen pen, double w, double h) {
    // The outline below is an upright plus; an eighth of a turn makes a cross of it. Its farthest
    // corners are about 15.5 from the middle, so it fits into 40 by 40 at any angle.
    Placed here(pen, {.x = w / 2, .y = h / 2, .turn = TURN / 8});
    cut(pen, polygon("-4,-15 4,-15 4,-4 15,-4 15,4 4,4 4,15 -4,15 -4,4 -15,4 -15,-4 -4,-4"), "#f0402e", 1.8, 2, .8);
}

// Every name listed here stands in the pack below as well, so a texture that is renamed here must
// be renamed there too. The cross and the tick share one size, so either can take the other's
// place beside a field.
std::vector<Texture> textures() {
    return {
        {"ui_district_transparent_bottom1", 96, 96, sunk},
        {"ui_district_compass", 236, 236, compass},
        {"ui_district_rule", 540, 14, fadingRule},
        {"ui_district_transparent_bottom", 330, 56, glass(12, .68)},
        {"ui_yonghuzhuce_wenbentiao", 311, 55, fieldGround},
        {"ui_yonghuzhuce_button2", 230, 84, pressed()},
        {"ui_button_Password_back_Send1", 150, 56, pressed(SLATE_BUTTON)},
        {"ui_button_Password_back_Send2", 90, 32, lettered("发送", {"#ffffcc"}, SANS)},
        {"ui_button_Password_back_Send3", 32, 32, pictured("letter", 1.1)},
        {"ui_district_genghuanxuanqu", 130, 56, pressed(SLATE_BUTTON, "换区")},
        {"ui_district_iocn_xinqu", 60, 36, flag("新区", "#3f9c2a")},
        {"ui_district_iocn_huobao", 60, 36, flag("火爆", "#dd3427")},
        {"ui_district_iocn_jijiangkaifang", 96, 36, flag("即将开放", "#3d63b8")},
        {"ui_yonghuzhuce_yuanquan1", 40, 40, redCross},
        {"ui_yonghuzhuce_yuanquan2", 40, 40, [](Pen pen, double w, double h) { tick(pen, w / 2, h / 2, .86); }},
    };
}

const ListedAtlas atlas{"ui/ui_login", textures};

// These screens show before the folder ui/ is loaded, so their pack holds a copy of all that they need.
const CopiedAtlas pack{"loginUi/ui",
                       {
                           "ui_district_transparent_bottom",
                           "ui_district_transparent_bottom1",
                           "ui_district_compass",
                           "ui_district_rule",
                           "ui_kit_panel",
                           "ui_kit_ribbon",
                           "ui_kit_close",
                           "ui_district_genghuanxuanqu",
                           "ui_district_iocn_xinqu",
                           "ui_district_iocn_huobao",
                           "ui_district_iocn_jijiangkaifang",
                           "ui_yonghuzhuce_button2",
                           "ui_yonghuzhuce_wenbentiao",
                           "ui_yonghuzhuce_yuanquan1",
                           "ui_yonghuzhuce_yuanquan2",
                           "ui_kit_button_warm_150",
                           "ui_kit_button_slate_150",
                           "ui_button_tiebaomutouanjian",
                           "ui_button_tiebaomutouanjian_liang",
                           "ui_button_tiebaomutouanjian_chang",
                           "ui_wudixingyunxing_xingxing_goumaikuang1",
                           "ui_wudixingyunxing_xingxing_goumaikuang2",
                           "ui_gongyong_di_9gongge",
                           "ui_gongyong_dianquanheng_di",
                           "ui_gongyong_yibanmubanhentiao",
                           "ui_gongyong_hero_pub_9gongge_article",
                           "ui_button_Password_back_Send1",
                           "ui_button_Password_back_Send2",
                           "ui_button_Password_back_Send3",
                       }};

}  // namespace
