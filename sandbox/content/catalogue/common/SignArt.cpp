// Small pictures that many screens share: currencies, properties, marks, digits.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// On a reward that waits.
void claimBadge(Pen pen, double w, double h) {
    // The box keeps 3 free at the left, top and right and 4 at the foot. At 77 by 32 it is 71 by
    // 25 and its middle lies at 15.5, a little above h / 2, which is why the words are raised too.
    cut(pen, box(3, 3, w - 6, h - 7, 12), "#4fa524", 1.8, 2.4, 1.1);
    raisedText(pen, "领取", w / 2, h / 2 - 1, 19, WHITE);
}

void jobBadge(Pen pen, int job, double w, double h) {
    struct Job {
        Colour colour;
        const char* tool;  // none for the priest, whose sign is a cross
    };
    // fighter, archer, mage, guard, assassin, priest, tinkerer
    static const Job jobs[] = {{"#df3d2c", "sword"},  {"#43a23d", "bow"},   {"#7d4bcb", "staff"}, {ROOF_BLUE, "shield"},
                               {"#5d5478", "dagger"}, {"#e7a113", nullptr}, {"#2f8f9c", "hammer"}};
    // Jobs count from 1, so job must be 1 to 7; any other number would read outside the table. The
    // loop in textures passes i + 1 for i from 0 to 6.
    auto& [colour, tool] = jobs[job - 1];
    // The 3 units kept free hold the dark rim, which is 1.4 wider than the gold. A 44 by 44 badge
    // has a radius of 19 and a rim that reaches 20.4.
    const double radius = std::min(w, h) / 2 - 3;
    Placed here(pen, {w / 2, h / 2});
    fill(pen, ellipse(0, 0, radius + 1.4), INK);
    fill(pen, ellipse(0, 0, radius), goldEdge(-radius, -radius, 0, radius));
    fill(pen, ellipse(0, 0, radius - 2.2), radial(0, 0, radius, {light(colour, .75), light(colour, .35), shade(colour, .15)}));
    // This adds to the placement above, so 0,0 is still the middle of the badge. At a radius of 19
    // the scale is .475, and the cross, which reaches 26 units out, covers about 12 pixels each
    // way.
    Placed inside(pen, {.scale = radius / 40});
    // The test has to come before the lookup, because the entry without a tool holds a null
    // pointer and no name.
    if (tool)
        icon(tool)(pen);
    else
        cut(pen, polygon("-8,-26 8,-26 8,-8 26,-8 26,8 8,8 8,26 -8,26 -8,8 -26,8 -26,-8 -8,-8"), TEETH, 4, 0, 0);
}

void qualityGem(Pen pen, int quality, double w, double h) {
    // All shapes below are written around the middle in units of 1/44 of the shorter side. At 44
    // by 44 they are drawn at their own size, and the outer circle of 20.4 leaves 1.6 free.
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 44});
    fill(pen, ellipse(0, 0, 20.4), INK);
    fill(pen, ellipse(0, 0, 19), goldEdge(-19, -19, 0, 19));
    // Quality counts from 1 here, hence the - 1; a quality of 0 would read before the table.
    fill(pen, ellipse(0, 0, 16), shade(QUALITY[quality - 1], .6));
    cut(pen, polygon("-6,-10 6,-10 12,-3 0,12 -12,-3"), QUALITY[quality - 1], 1.6, 0, 0);
    // The two pale facets go over the finished gem: the flat top is lightest and the left side
    // less so, while the rest keeps the plain colour. That makes the light come from the upper
    // left. Their corners repeat those of the outline and must move with it.
    fill(pen, polygon("-6,-10 6,-10 4,-3 -4,-3"), light(QUALITY[quality - 1], .6));
    fill(pen, polygon("-12,-3 -4,-3 0,12"), light(QUALITY[quality - 1], .25));
}

// The quality goes on unchanged, and textures passes 0 to 6, whereas the gem and the filled
// sockets get 1 to 7. The height is ignored: the size comes from w alone, 88 for a texture of 90,
// with 1 left at the edge.
Look groundUnder(int quality) {
    return [=](Pen pen, double w, double) { itemGround(pen, 1, 1, w - 2, quality); };
}

// Uses the same inset and the same count from 0 as groundUnder, so that a frame and a ground of
// equal quality fit over each other.
Look frameOver(int quality) {
    return [=](Pen pen, double w, double) { itemFrame(pen, 1, 1, w - 2, quality); };
}

void socket(Pen pen, int quality, double w, double h) {  // 0 is empty
    // The test keeps 0 away from the index, where it would read QUALITY[-1]. Filled sockets use 1
    // to 7.
    const Colour rim = quality ? QUALITY[quality - 1] : Colour("#6f86ad");
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 60});
    // Three hexagons lie one on another, each leaving a ring of the one below. Their tips are at
    // 29, 26 and 20, so 3 units of ink and 6 of edge stay visible at the tips. In a texture of 60
    // the outermost tip is 1 from the border.
    fill(pen, polygon("0,-29 25,-14 25,14 0,29 -25,14 -25,-14"), INK);
    fill(pen, polygon("0,-26 22.5,-12.6 22.5,12.6 0,26 -22.5,12.6 -22.5,-12.6"), qualityEdge(rim, 40));
    fill(pen, polygon("0,-20 17.5,-10 17.5,10 0,20 -17.5,10 -17.5,-10"), radial(0, 0, 24, {shade(rim, .45), "#0c1630"}));
}

// Takes no size: the numbers are made for a texture of 20 by 20, with the middle at 10,10.
void dot(Pen pen, bool lit) {
    fill(pen, ellipse(10, 10, 8.6), INK);
    // The shading runs from 3 to 17, which is exactly the height of the inner circle, 10 less and
    // 10 plus its radius of 7.
    fill(pen, ellipse(10, 10, 7),
         lit ? vertical(3, 17, {"#fff4a6", "#f8b131", "#a55e13"}) : vertical(3, 17, {"#46618d", "#22365c"}));
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_gongyong_90wupingkuang", 90, 90, emptySlot},
        {"ui_gongyong_100yingxiongkuang_kong", 101, 100, heroSlot(true)},
        {"ui_gongyong_100yingxiongkuang_kong1", 101, 100, heroSlot(false)},
        {"ui_gongyong_kexuanzhuangtai", 42, 42, [](Pen pen, double w, double h) { tick(pen, w / 2, h / 2 + 1, .92); }},
        {"ui_gongyong_baoshikuang", 60, 60, [](Pen pen, double w, double h) { socket(pen, 0, w, h); }},
        {"ui_gongyong_baoshikuang_lock", 60, 60,
         [](Pen pen, double w, double h) {
             // The socket goes first, as the padlock lies on top of it.
             socket(pen, 0, w, h);
             padlock(pen, w / 2, h / 2 + 1, .7);
         }},
        {"ui_gongyong_yemianqiehuan1", 20, 20, [](Pen pen, double, double) { dot(pen, true); }},
        {"ui_gongyong_yemianqiehuan2", 20, 20, [](Pen pen, double, double) { dot(pen, false); }},

        // currencies, small beside a number, then as things that are given
        {"ui_gongyong_jinbi", 40, 40, pictured("coin")},
        {"ui_gongyong_jinbi1", 44, 44, pictured("coin")},
        {"ui_gongyong_money", 40, 40, pictured("coin")},
        {"ui_gongyong_zuanshi", 40, 40, pictured("diamond")},
        {"ui_tubiao_zhuxianpilaozhi", 40, 40, pictured("energy", 1.05)},
        {"ui_zhandouli02_tubiao", 80, 80, pictured("swords")},
        {"ui_jinbi01_tubiao", 80, 80, pictured("coin")},
        {"ui_zuanshi01_tubiao", 80, 80, pictured("diamond")},
        {"ui_xingyunxing01_tubiao", 80, 80, pictured("star")},
        {"ui_tili01_tubiao", 80, 80, pictured("energy")},
        {"ui_yingxionghun_tubiao_02", 80, 80, pictured("soul")},
        {"ui_yingxionghun", 48, 48, pictured("soul")},
        {"ui_tubiao_jinbi_da", 89, 89, pictured("coins gold 6")},
        {"ui_tubiao_zuanshi_da", 89, 89, pictured("diamonds blue 4", 1.1)},

        // properties
        {"ui_tongyong_tubiao_gongji", 40, 40, pictured("sword")},
        {"ui_tongyong_tubiao_xueliang", 40, 40, pictured("heart")},
        {"ui_tongyong_tubiao_fangyu", 40, 40, pictured("shield")},
        {"ui_tongyong_tubiao_chuanci", 40, 40, pictured("thrust")},
        {"ui_tongyong_tubiao_mingzhong", 40, 40, pictured("target")},
        {"ui_tongyong_tubiao_shanbi", 40, 40, pictured("wing")},
        {"ui_tongyong_tubiao_baoji", 40, 40, pictured("burst")},
        {"ui_tongyong_tubiao_baoqiang", 40, 40, pictured("burst red 2")},
        {"ui_tongyong_tubiao_mianbao", 40, 40, pictured("guarded")},
        {"ui_tongyong_tubiao_renxing", 40, 40, pictured("anvil")},
        {"ui_tubiao_gongjilitubiao", 32, 32, pictured("sword", 1.1)},
        {"ui_tubiao_xueliangtubiao", 32, 32, pictured("heart", 1.1)},

        // marks
        {"ui_gongyong_jianglilingqu", 77, 32, claimBadge},
        {"ui_gongyong_husexingxing", 34, 34, loneStar(false, 14)},
    };
    // One pass serves seven qualities and also the seven jobs, but the names count differently.
    // For i = 0 the frames end in 0, while the ground, the socket and the job badge end in 1.
    for (int i = 0; i < 7; ++i) {
        const std::string n = std::to_string(i);
        all.push_back({"ui_gongyong_90wupingkuang" + n, 90, 90, frameOver(i)});
        all.push_back({"ui_item_ground" + std::to_string(i + 1), 90, 90, groundUnder(i)});
        all.push_back(
            {"ui_gongyong_100yingxiongkuang_" + n, 100, 100, [i](Pen pen, double w, double) { heroFrame(pen, 1, 1, w - 2, i); }});
        // These names run backwards: quality 1 is stored as _07 and quality 7 as _01.
        all.push_back({"ui_hero_yingxiongpinzhi_0" + std::to_string(7 - i), 44, 44,
                       [i](Pen pen, double w, double h) { qualityGem(pen, i + 1, w, h); }});
        all.push_back({"ui_gongyong_baoshikuang" + std::to_string(i + 1), 60, 60,
                       [i](Pen pen, double w, double h) { socket(pen, i + 1, w, h); }});
        all.push_back({"ui_gongyong_zheyetubiao" + std::to_string(i + 1), 44, 44,
                       [i](Pen pen, double w, double h) { jobBadge(pen, i + 1, w, h); }});
    }
    const std::vector<Colour> gilded{"#fff8d0", "#ffc233"}, silver{"#ffffff", "#b9cbe6"};
    // The literal is made a std::string before c is added, because a bare literal plus a char
    // would move a pointer instead of joining text.
    for (char c = '0'; c <= '9'; ++c) {
        all.push_back({std::string("ui_dengji") + c, 20, 28, digit(c, gilded, "#4f1c0c")});
        all.push_back({std::string("ui_shuzi") + c, 18, 26, digit(c, silver, "#18091d")});
        all.push_back(
            {std::string("ui_gongyong_xingyunxingshuzi") + c, 36, 50, digit(c, {"#fffbe0", "#ffd02e", "#ff8a12"}, "#7a1c0c")});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_signs", textures};

}  // namespace
