// The art of daily rewards and the lucky stars.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Where the highlight runs over the prizes of a wheel.
void runningFrame(Pen pen, double w, double h) {
    // The inset of 13 leaves room outside the line for the glow, which the edge of the texture
    // would otherwise cut off.
    Shape rim = box(13, 13, w - 26, h - 26, 12);
    soft(
        pen, [&](Pen p) { stroke(p, rim, WHITE, 9); }, 5, 0, 0, 1, "#ffd433", CAIRO_OPERATOR_OVER);
    stroke(pen, rim, "#fff6b0", 5);
    stroke(pen, rim, "#ffb21a", 2);
}

// A leaf of the calendar on two rings, with a coloured head for the day's name.
Look calendarLeaf(Colour head, bool splendid) {
    // Head and splendid are copied into the look, since it is drawn after this call has returned.
    return [=](Pen pen, double w, double h) {
        Shape leaf = box(6, 9, w - 12, h - 15, 10);
        shadow(pen, leaf, 3, 0, 3, .55);
        stroke(pen, leaf, INK, 4);
        // The paper's colours start at 46, where the coloured head ends.
        fill(pen, leaf, vertical(46, h, {PARCHMENT[0], PARCHMENT[1], splendid ? Colour("#f8b131") : PARCHMENT[2]}));
        {
            // The clip gives the head and the rays the leaf's round corners. It ends with this
            // block, because the rings below stick out over the top edge.
            Clipped inside(pen, leaf);
            if (splendid) fan(pen, w / 2, 96, 130, {12, .26}, "#ffb21a", .3);
            fill(pen, ellipse(w / 2, 128, 40, 8), shade(PARCHMENT[2], .3), .4);
            fill(pen, box(0, 46, w, 4), shade(PARCHMENT[1], .3), .7);
            fill(pen, box(0, 0, w, 46), vertical(9, 46, {light(head, .25), head, shade(head, .2)}));
            fill(pen, box(0, 44, w, 2), GOLD);
        }
        if (splendid) stroke(pen, box(7, 10, w - 14, h - 17, 9), goldEdge(0, 0, w, h), 3);
        // Each ring goes over a dark hole drawn just before it. On a leaf 124 wide they sit at 22
        // and 102.
        for (double x : {22., w - 22}) {
            fill(pen, ellipse(x, 17, 4), INK);
            cut(pen, box(x - 2.5, 3, 5, 15, 2.5), GOLD, 1.3, 1.2, .7);
        }
    };
}

// Two strings of pennants that hang from the title to the corners.
void bunting(Pen pen, double w, double) {
    constexpr Colour colours[] = {RED_CLOTH, SUN_YELLOW, SAPPHIRE, EMERALD};
    constexpr double length = 330, sag = 26;
    // A parabola for the sagging string: 6 at both ends and 6 + 26 = 32 in the middle. A pennant
    // is 27 long, so the lowest tip stays near 59, within the 66 of the texture.
    auto heightAt = [](double x) { return 6 + 4 * sag * x / length * (1 - x / length); };
    for (bool right : {false, true}) {
        // The right string is the left one mirrored about the right edge, so x runs inwards from
        // the corner in both.
        Placed side(pen, {.x = right ? w : 0, .mirror = right});
        for (int i = 0; i < 9; ++i) {
            double x = 26 + 34 * i;
            // The drop over one unit of x stands in for the angle of the string. It is about .26
            // at the first pennant and turns negative past the middle, so each pennant hangs
            // square to its string.
            Placed here(pen, {.x = x, .y = heightAt(x), .turn = heightAt(x + 1) - heightAt(x)});
            cut(pen, polygon("-12,0 12,0 0,27"), colours[i % 4], 1.4, 2.6, 1);
        }
        // The string goes over the tops of the pennants. Three points are enough, since line()
        // bends a smooth curve through them.
        line(pen, {{0, heightAt(0)}, {length / 2, heightAt(length / 2)}, {length, heightAt(length)}}, "#f0d9a0", 2);
    }
}

// The fairground cabinet round the prizes, with a ring of lamps.
void cabinet(Pen pen, double w, double h) {
    Shape body = box(5, 4, w - 10, h - 11, 24), inside = box(24, 23, w - 48, h - 49, 10);
    shadow(pen, body, 4, 0, 3, .55);
    cut(pen, body, "#c62a2c", 2.2, 4, 1.5);
    stroke(pen, box(6.5, 5.5, w - 13, h - 14, 23), goldEdge(0, 0, w, h), 2.4);
    fill(pen, inside, radial(w / 2, h / 2, w / 2, {"#8a3fc0", "#43207a", "#221247"}));
    {
        // The rays are as long as the cabinet is wide, so they need the clip to end at the
        // opening.
        Clipped within(pen, inside);
        fan(pen, w / 2, h / 2, w, {16, .2}, LAMP_LIGHT, .1);
    }
    innerShadow(pen, inside, 9, 5, 2, .6, SOFT_SHADOW);
    stroke(pen, inside, goldEdge(0, 0, w, h), 2.4);

    // Bright lamps get a halo that fades to nothing at 11; dim ones are just the orange bulb.
    auto lamp = [&](double x, double y, bool bright) {
        if (bright) fill(pen, ellipse(x, y, 11), radial(x, y, 11, {{0, "#ffe46c"}, {1, "#ffe46c", 0}}));
        fill(pen, ellipse(x, y, 4.4), radial(x - 1, y - 1, 5, {WHITE, bright ? "#ffe46c" : "#ff9f0f"}));
    };
    // These count the gaps, not the lamps: 18 gaps take 19 lamps. At a width of 578 they stand
    // (578 - 60) / 18, or nearly 29, apart.
    constexpr int across = 18, down = 11;
    for (int i = 0; i <= across; ++i)
        for (double y : {14., h - 17})
            lamp(30 + (w - 60) * i / across, y, i % 2 == 0);
    // Here the odd lamps are bright, so that each side starts with a dim one next to the bright
    // lamp at the top corner.
    for (int i = 0; i <= down; ++i)
        for (double x : {15., w - 15})
            lamp(x, 36 + (h - 75) * i / down, i % 2 == 1);
}

void startButton(Pen pen, double w, double h) {
    button(pen, 5, 4, w - 10, h - 10, {.kind = ButtonKind::lit, .radius = 20, .studs = false});
    // Half of the star's 48 is taken from the middle of the button to centre it.
    Placed here(pen, {w / 2 - 24, 9});
    pictured("star")(pen, 48, 48);
}

// The pot on a red cloth at the left; the rules are written to its right.
void potPanel(Pen pen, double w, double h) {
    well(pen, 1, 1, w - 2, h - 3);
    // The cloth is 256 wide whatever the panel's width, which leaves the rest of the well free.
    Shape cloth = box(9, 9, 256, h - 20, 9);
    cut(pen, cloth, "#9c1f33", 1.6, 3, 1.2);
    {
        Clipped within(pen, cloth);
        // The rays spread from behind the diamonds, whose middle is at 10 + 92 / 2 = 56.
        fan(pen, 56, h / 2, 240, {14, .22}, "#ffb21a", .14);
    }
    stroke(pen, cloth, goldEdge(0, 0, 256, h), 2);
    text(pen, "钻石奖池", 178, 36, 26, {.colour = {"#fff6c2", "#ffc545"}, .font = SERIF, .rim = "#4f1c0c"});
    plate(pen, 98, 60, 160, 58, 12);
    Placed here(pen, {10, h / 2 - 48});
    pictured("diamonds blue 4", 1.05)(pen, 92, 92);
}

void winnersTitle(Pen pen, double w, double h) {
    ruleBeside(116)(pen, w, h);
    text(pen, "获奖名单", w / 2, h / 2, 24, {.colour = {"#fff6c2", "#ffc545"}, .font = SERIF, .rim = "#4f1c0c"});
}

void listHeader(Pen pen, double w, double h) { fill(pen, box(0, 0, w, h, 6), vertical(0, h, {"#456a9e", "#2b4772"})); }

// One look can serve several entries, because it measures itself by the width and height it is
// given: runningFrame draws both the 120 and the 124 square.
std::vector<Texture> textures() {
    return {
        {"ui_xingyunxing_wenzidi1", 300, 32,
         [](Pen pen, double w, double h) { fill(pen, box(0, 1, w, h - 2, 6), "#0a1734", .55); }},
        {"ui_gongyong_xingyunchoujiangkuang", 120, 120, runningFrame},
        {"ui_gongyong_xingyunchoujiangkuang_xuanzhong", 124, 124, runningFrame},
        {"ui_wudixingyunxing_xingxing", 90, 90, pictured("star")},
        {"ui_xingyunxing_zhuanpan", 578, 374, cabinet},
        {"ui_xingyunxing_jiangchi", 570, 140, potPanel},
        {"ui_xingyunxing_biaotou", 300, 30, listHeader},
        {"ui_xingyunxing_biaoqian", 130, 56, pressed(SLATE_BUTTON)},
        {"ui_xingyunxing_biaoqian_liang", 130, 56, pressed(LIT)},
        {"ui_butten_sifanganniu", 104, 106, startButton},
        {"ui_qiandao_rili", 124, 184, calendarLeaf("#c62a2c", false)},
        {"ui_qiandao_rili_dajiang", 124, 184, calendarLeaf("#8a3fc0", true)},
        {"ui_qiandao_guangmang", 120, 108, chestLight},
        {"ui_qiandao_caiqi", 900, 66, bunting},
        {"ui_qiandao_fengexian", 640, 14, ruleBeside(150)},
        {"ui_reward_yilingqu", 84, 40, stamped("已领取", "#2f8f22")},
        {"ui_xingyunxing_huojiangmingdan", 311, 36, winnersTitle},
    };
}

const ListedAtlas atlas{"ui/ui_rewards", textures};

}  // namespace
