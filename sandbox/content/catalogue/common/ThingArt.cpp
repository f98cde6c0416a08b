// The pictures that the tables name: goods, skills, avatars.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/figures/Heads.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/figures/Portraits.h"
#include "sandbox/content/icons/Icons.h"
#include "sandbox/content/icons/SkillIcons.h"
#include "sandbox/tables/Table.h"

#include <fstream>
#include <sstream>

namespace {

// Side of the square goods icons only; the skills and avatars below give their own sizes.
constexpr int SIZE = 89;

// Reads the whole file into memory and parses it in one go. A file that cannot be opened inserts
// nothing, so readTables then gets an empty text.
Tables writtenGoods() {
    std::stringstream text;
    text << std::ifstream(SANDBOX_FOLDER "tables/goods.txt").rdbuf();
    return readTables(text.str());
}

// A hero's soul: his face in a crystal of the colour that he is seen on.
void soul(Pen pen, const Hero& hero) {
    // The same outline serves the glow, the body, the clip and the last stroke. The facets below
    // repeat its corners, so a change here has to be made there as well.
    const Shape crystal = polygon("0,-38 27,-24 33,8 18,32 0,39 -18,32 -33,8 -27,-24");
    glow(pen, crystal, 5, .7, light(hero.ground, .4));
    cut(pen, crystal, hero.ground, 2.5, 0, 0);
    {
        // The block limits the clip and the placement of the face. The head may be larger than the
        // crystal and is cut at its edge, while the facets and the outline after the block are
        // drawn in the crystal's own coordinates.
        Clipped inside(pen, crystal);
        flood(pen, radial(-4, -10, 44, {light(hero.ground, .75), light(hero.ground, .2), shade(hero.ground, .35)}));
        Placed face(pen, {1, 4, .6});
        wholeHead(pen, hero);
    }
    // Pale strips on the upper left and the left, and a dark one on the right, make the light come
    // from the left. They go over the face, like the surface of a stone.
    for (auto& facet : {"0,-38 -27,-24 -22,-19 0,-31", "-27,-24 -33,8 -26,7 -22,-19"})
        fill(pen, polygon(facet), WHITE, .7);
    fill(pen, polygon("27,-24 33,8 26,7 22,-19"), shade(hero.ground, .4), .55);
    stroke(pen, crystal, light(hero.ground, .7), 1.3, .8);
}

Look inFrame(const std::string& art) { return pictured(art, .93); }

std::vector<Texture> goods() {
    std::vector<Texture> all;
    auto add = [&](const std::string& type, Look look) { all.push_back({"icon_" + type, SIZE, SIZE, std::move(look)}); };
    const Tables written = writtenGoods();
    for (auto one : written.at("item"))
        add(one.text("type"), inFrame(one.text("art")));
    for (auto one : written.at("orbs")) {
        for (int grade = 1; grade <= 5; ++grade) {
            // The table holds the type of grade 1 and the others follow it. A type of 500 would
            // give icon_500 to icon_504, and grade 3 would be icon_502, drawn from the art's name
            // with " 3" after it.
            add(std::to_string(one.number("type") + grade - 1), inFrame(one.text("art") + " " + std::to_string(grade)));
        }
    }
    for (auto one : written.at("equipment")) {
        // The type is built from a base, the sort and the level. For sort 2, level 15 gives 100000
        // + 2000 + 15 = 102015.
        const int first = 1000 * one.number("sort");
        auto step = [&](int type, int grade) {
            add(std::to_string(type), inFrame(one.text("art") + " gold " + std::to_string(grade)));
        };
        // The grade is the position in the list of levels, 1 to 6, so the order of the levels
        // decides the picture. Grade 7 stands outside the loop because it has another base: for
        // sort 2 it is 202050.
        int grade = 0;
        for (int level : {1, 15, 30, 45, 60, 75})
            step(100000 + first + level, ++grade);
        step(200000 + first + 50, 7);
    }
    // what layouts show until they know what
    for (auto [type, art] : {std::pair("002", "sword"),
                             {"10101", "sword"},
                             {"101037", "sword gold 3"},
                             {"1201", "potion"},
                             {"300010", "relic gold 3"}}) {
        add(type, inFrame(art));
    }
    for (auto& [type, hero] : HEROES) {
        // Both limits are kept: 30000 and 40000 themselves would get a soul.
        if (type < 30000 || type > 40000) continue;
        // The look holds a reference to the entry in HEROES, not a copy, so that entry must still
        // exist when the icon is drawn.
        add(std::to_string(type), [&hero = hero](Pen pen, double w, double h) {
            // Half of 90 leaves room for the crystal, which reaches 39 from its middle, and some
            // of its glow.
            Placed here(pen, {w / 2, h / 2, w / 90});
            soul(pen, hero);
        });
    }
    return all;
}

std::vector<Texture> skills() {
    std::vector<Texture> all;
    for (auto& [number, draw] : skillPictures()) {
        // The pictures are drawn without placing or scaling, so they must fit 80 by 80 by
        // themselves.
        all.push_back({"icon_skill_" + std::to_string(number), 80, 80, [draw = draw](Pen pen, double, double) { draw(pen); }});
    }
    return all;
}

// Faces that players choose for themselves; 0 is shown until they have.
std::vector<Texture> avatars() {
    std::vector<Texture> all;
    // The first hero stands twice on purpose of the count: number 0 and number 1 show the same
    // face, and the choices start at 1. A new face belongs at the end, or the numbers of those
    // after it shift.
    for (int number = 0; int hero : {30005, 30005, 30006, 30007, 30009, 30011, 30012, 30013, 30014}) {
        // Only the hero's number is kept; the hero is looked up when the portrait is drawn.
        all.push_back({"ui_pvp_renwutouxiang" + std::to_string(number++), 100, 100,
                       [hero](Pen pen, double w, double) { portrait(pen, sitter(HEROES.at(hero)), w, 10); }});
    }
    return all;
}

const ListedAtlas goodsAtlas{"icon/icons", goods};
const ListedAtlas skillAtlas{"icon/icon_skills", skills};
const ListedAtlas avatarAtlas{"photo/avatars", avatars};

}  // namespace
